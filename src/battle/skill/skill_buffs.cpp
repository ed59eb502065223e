/*
 * Passes each function's own name to NotBuilt. That call must not return, because no return
 * statement follows in the functions that promise a value.
 */
#include "battle/rules.h"

namespace battle {
BuffInfo* SkillBase::AddBuffInfoIfNeeded(BattleCardBase&, BattleCardBase*) {
    NotBuilt("SkillBase::AddBuffInfoIfNeeded");
}
bool SkillBase::IsAddLogIfResident(const BattleCardBase&, bool) const { NotBuilt("SkillBase::IsAddLogIfResident"); }
BuffInfoContainer& SkillBase::AddBuffInfo(BattleCardBase&) { NotBuilt("SkillBase::AddBuffInfo"); }
BuffInfoContainer* SkillBase::GetBuffInfo(const BattleCardBase&) const { NotBuilt("SkillBase::GetBuffInfo"); }
void SkillBase::Forget(BuffInfoContainer&) { NotBuilt("SkillBase::Forget"); }
}  // namespace battle
