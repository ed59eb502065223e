/*
 * Passes each member's name to NotBuilt, which must not return, because CallStart promises a Vfx.
 */
#include "battle/rules.h"

namespace battle {
Vfx SkillBase::CallStart(SkillProcessor&, SkillConditionCheckerOption&, SkillResultInfo&, ProcessCallType, bool) {
    NotBuilt("SkillBase::CallStart");
}
void SkillBase::AddLastTarget(CallParameter&, const CardList&) const { NotBuilt("SkillBase::AddLastTarget"); }
}  // namespace battle
