/*
 * Defines the functions that attach, remove and clone skills given by other cards, and Combine;
 * each body only passes its name to NotBuilt.
 */
#include "battle/rules.h"

namespace battle {
SkillBase* AttachSkill(BattleCardBase&, SkillBuildInfo&, const AttachedSkill&, bool) { NotBuilt("AttachSkill"); }
void RemoveSkill(BattleCardBase&, SkillBase&, const BattleCardBase&, std::int64_t, SkillBase*, int) {
    NotBuilt("RemoveSkill");
}
SkillBase* CloneAttachSkill(BattleCardBase&, BattleCardBase&, SkillBase&) { NotBuilt("CloneAttachSkill"); }
void Combine(BattleCardBase&, const BattleCardBase&) { NotBuilt("Combine"); }
}  // namespace battle
