/*
 * The two condition checks and the three card and target queries of this base class compute
 * nothing: each body leaves its arguments unnamed and passes its own name to NotBuilt. No return
 * statement follows, so control must not come back from that call.
 */
#include "battle/rules.h"

namespace battle {
bool ExecutionInfoCreatorBase::CheckCondition(SkillBase&, const SkillConditionCheckerOption&, bool) {
    NotBuilt("ExecutionInfoCreatorBase::CheckCondition");
}
bool ExecutionInfoCreatorBase::CheckScanCondition(SkillBase&, const SkillConditionCheckerOption&, bool) {
    NotBuilt("ExecutionInfoCreatorBase::CheckScanCondition");
}
CardList ExecutionInfoCreatorBase::CalcApplyTargets(SkillBase&, const SkillConditionCheckerOption&, bool) {
    NotBuilt("ExecutionInfoCreatorBase::CalcApplyTargets");
}
FixedTargets ExecutionInfoCreatorBase::FixedSkillApplyTarget(SkillBase&, const SkillConditionCheckerOption&) {
    NotBuilt("ExecutionInfoCreatorBase::FixedSkillApplyTarget");
}
CardList ExecutionInfoCreatorBase::GetSelectableCards(SkillBase&, const SkillConditionCheckerOption&, bool,
                                                      const CardList&) {
    NotBuilt("ExecutionInfoCreatorBase::GetSelectableCards");
}
}  // namespace battle
