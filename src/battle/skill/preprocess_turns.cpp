// Skills that end with a turn or after a number of turns.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const PreprocessRow> TurnPreprocesses() { return {}; }
}  // namespace battle
