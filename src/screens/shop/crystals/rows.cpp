#include "screens/rows.h"

namespace quivel {
ScreenRows ShopCrystalRows() { return {}; }
}  // namespace quivel
