#include "screens/rows.h"

namespace quivel {
ScreenRows ArenaDraftRows() { return {}; }
}  // namespace quivel
