// Conditions asked before a skill runs, and values it stores.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const PreprocessRow> ConditionPreprocesses() { return {}; }
}  // namespace battle
