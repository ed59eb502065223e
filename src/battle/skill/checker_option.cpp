/*
 * Each body only passes its own qualified name to NotBuilt. The methods with a result have no
 * return statement, so they rely on that call not coming back.
 */
#include "battle/rules.h"

namespace battle {
std::string_view DamageInfo::DamageKind() const { NotBuilt("DamageInfo::DamageKind"); }
SkillConditionCheckerOption SkillConditionCheckerOption::ShallowCopy() const {
    NotBuilt("SkillConditionCheckerOption::ShallowCopy");
}
std::vector<std::string> SkillConditionCheckerOption::PopSkillTargetCondition() {
    NotBuilt("SkillConditionCheckerOption::PopSkillTargetCondition");
}
void SkillConditionCheckerOption::SetCheckerOptionTransientValue(BattlePlayerBase&) {
    NotBuilt("SkillConditionCheckerOption::SetCheckerOptionTransientValue");
}
}  // namespace battle
