#include "screens/rows.h"

namespace quivel {
ScreenRows ShopOpeningRows() { return {}; }
}  // namespace quivel
