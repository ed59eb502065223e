// Skills that give, call, copy or take skills.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const SkillRow> AttachSkills() { return {}; }
}  // namespace battle
