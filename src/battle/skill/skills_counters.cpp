// Counters, random arrays, stored values and affiliations.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const SkillRow> CounterSkills() { return {}; }
}  // namespace battle
