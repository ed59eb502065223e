// Damage and healing, cards destroyed, banished, returned and discarded, wins.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const SkillRow> DamageSkills() { return {}; }
}  // namespace battle
