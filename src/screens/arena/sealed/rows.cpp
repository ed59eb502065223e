#include "screens/rows.h"

namespace quivel {
ScreenRows ArenaSealedRows() { return {}; }
}  // namespace quivel
