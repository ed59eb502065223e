#include "battle/rules.h"

namespace battle {
std::pair<Vfx, std::optional<ProcessInfo>> PlayCard(BattleCardBase&, SkillProcessor&,
                                                    const SkillConditionCheckerOption&, bool, BattleCardBase*) {
    NotBuilt("PlayCard");
}
std::optional<ProcessInfo> PlayChoiceCard(BattleCardBase&, SkillProcessor&, const SkillConditionCheckerOption&) {
    NotBuilt("PlayChoiceCard");
}
Vfx FinishWhenPlaySkill(BattleCardBase&) { NotBuilt("FinishWhenPlaySkill"); }
VfxWithLoading SkillPlayCard(BattleCardBase&, SUMMON_TYPE, SkillProcessor&, SkillBase*, bool, bool) {
    NotBuilt("SkillPlayCard");
}
void AddSpellChargeCount(BattleCardBase&, int) { NotBuilt("AddSpellChargeCount"); }
void IncrementSkillActivatedCount(BattleCardBase&) { NotBuilt("IncrementSkillActivatedCount"); }
std::vector<SkillBase*> GetSelectSkillsNoDuplication(const std::vector<SkillBase*>&) {
    NotBuilt("GetSelectSkillsNoDuplication");
}
}  // namespace battle
