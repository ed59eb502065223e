#include "battle/rules.h"

namespace battle {
Vfx ActionProcessor::SetSkillConditionCheckeroptionSelectCards(BattleCardBase&, SkillConditionCheckerOption&,
                                                               const CardList&, bool, const std::vector<int>&, bool) {
    NotBuilt("ActionProcessor::SetSkillConditionCheckeroptionSelectCards");
}
}  // namespace battle
