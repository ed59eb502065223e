#include "screens/rows.h"

namespace quivel {
ScreenRows ShopExchangeRows() { return {}; }
}  // namespace quivel
