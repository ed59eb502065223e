#include "screens/rows.h"

namespace quivel {
ScreenRows ArenaCompetitionRows() { return {}; }
}  // namespace quivel
