// Abilities given and taken, bans and forced states.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const SkillRow> AbilitySkills() { return {}; }
}  // namespace battle
