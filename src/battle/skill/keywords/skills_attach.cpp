// Skills that give, call, copy or take skills.
#include "battle/rule_types.h"
#include "battle/skill/keywords/skill_rows.h"

namespace battle {
std::span<const SkillRow> AttachSkills() { return {}; }
}  // namespace battle
