// Counters, random arrays, stored values and affiliations.
#include "battle/rule_types.h"
#include "battle/skill/keywords/skill_rows.h"

namespace battle {
std::span<const SkillRow> CounterSkills() { return {}; }
}  // namespace battle
