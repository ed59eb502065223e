#include "screens/rows.h"

namespace quivel {
ScreenRows ShopSeriesRows() { return {}; }
}  // namespace quivel
