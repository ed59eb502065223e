#include "screens/rows.h"

namespace quivel {
ScreenRows ArenaColosseumRows() { return {}; }
}  // namespace quivel
