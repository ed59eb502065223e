/*
 * Both functions only pass their names to NotBuilt and read no argument.
 */
#include "battle/rules.h"

namespace battle {
CopySkillInfo CopySkill(BattleCardBase&, BattleCardBase&, std::string_view, bool) { NotBuilt("CopySkill"); }
Vfx LoseSkill(BattleCardBase&, SkillBase*, SkillProcessor*) { NotBuilt("LoseSkill"); }
}  // namespace battle
