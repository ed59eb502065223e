// How often a skill runs, and what counts its runs.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const PreprocessRow> LimitPreprocesses() { return {}; }
}  // namespace battle
