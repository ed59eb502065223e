#include "battle/rules.h"

namespace battle {
bool SkillBase::CheckCondition(const SkillConditionCheckerOption&, bool) { NotBuilt("SkillBase::CheckCondition"); }
bool SkillBase::VisualCheckCondition(const SkillConditionCheckerOption&, bool) {
    NotBuilt("SkillBase::VisualCheckCondition");
}
void SkillBase::SetScanCondition(const SkillConditionCheckerOption&, bool) { NotBuilt("SkillBase::SetScanCondition"); }
CardList SkillBase::GetSelectableCards(const SkillConditionCheckerOption&, bool, const CardList&) {
    NotBuilt("SkillBase::GetSelectableCards");
}
CardList SkillBase::CalcApplyTargets(const SkillConditionCheckerOption&, bool) {
    NotBuilt("SkillBase::CalcApplyTargets");
}
int SkillBase::GetSkillSelectCount() const { NotBuilt("SkillBase::GetSkillSelectCount"); }
bool SkillBase::IsUserSelectType() const { NotBuilt("SkillBase::IsUserSelectType"); }
bool SkillBase::IsEmptyHandedUserSelectType() const { NotBuilt("SkillBase::IsEmptyHandedUserSelectType"); }
bool SkillBase::IsBurialRite() const { NotBuilt("SkillBase::IsBurialRite"); }
bool SkillBase::IsDeckSelfSkill() const { NotBuilt("SkillBase::IsDeckSelfSkill"); }
bool SkillBase::IsEnhance() const { NotBuilt("SkillBase::IsEnhance"); }
bool SkillBase::IsHaveLastTarget() const { NotBuilt("SkillBase::IsHaveLastTarget"); }
bool SkillBase::IsReferencePreviousSkill() const { NotBuilt("SkillBase::IsReferencePreviousSkill"); }
}  // namespace battle
