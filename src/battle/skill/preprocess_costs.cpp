// What running a skill costs.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const PreprocessRow> CostPreprocesses() { return {}; }
}  // namespace battle
