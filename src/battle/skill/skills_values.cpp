// Attack and life, costs, play points and evolution points.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const SkillRow> ValueSkills() { return {}; }
}  // namespace battle
