// Cards put into play, evolved, fused, ridden, united and transformed.
#include "battle/rules.h"
#include "battle/skill/skill_rows.h"

namespace battle {
std::span<const SkillRow> SummonSkills() { return {}; }
}  // namespace battle
