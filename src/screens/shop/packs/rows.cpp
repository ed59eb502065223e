#include "screens/rows.h"

namespace quivel {
ScreenRows ShopPackRows() { return {}; }
}  // namespace quivel
