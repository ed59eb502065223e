/*
 * Passes each function's own name to NotBuilt and does nothing else: no player, card list or
 * processor is read or changed, so nothing is queued from here. The parameters have no names
 * because no body uses them. The functions that promise a Vfx have no return statement, so they
 * rely on NotBuilt not returning.
 */
#include "battle/rules.h"

namespace battle {
Vfx StartSkillWhenChangeInplay(BattlePlayerBase&, const CardList*, const CardList*, SkillProcessor&, bool,
                               const TimingMask&, const SkillConditionCheckerOption*, bool) {
    NotBuilt("StartSkillWhenChangeInplay");
}
void StartSkillWhenChangeInplaySelfHand(BattlePlayerBase&, const CardList&, SkillProcessor&) {
    NotBuilt("StartSkillWhenChangeInplaySelfHand");
}
void StartSkillWhenSummonOther(BattlePlayerBase&, BattleCardBase&, SkillProcessor&, bool, const CardList&) {
    NotBuilt("StartSkillWhenSummonOther");
}
void StartSkillWhenDestroyOther(BattlePlayerBase&, BattleCardBase&, SkillProcessor&) {
    NotBuilt("StartSkillWhenDestroyOther");
}
void StartSkillWhenBanishOther(BattlePlayerBase&, BattleCardBase&, SkillProcessor&, bool) {
    NotBuilt("StartSkillWhenBanishOther");
}
void StartSkillWhenReturnOther(BattlePlayerBase&, BattleCardBase&, SkillProcessor&) {
    NotBuilt("StartSkillWhenReturnOther");
}
void StartSkillWhenReturnSkillActivate(BattlePlayerBase&, const CardList&, SkillProcessor&) {
    NotBuilt("StartSkillWhenReturnSkillActivate");
}
void StartSkillWhenAddToHand(BattlePlayerBase&, SkillProcessor&, const SkillConditionCheckerOption&) {
    NotBuilt("StartSkillWhenAddToHand");
}
void StartSkillWhenShortageDeck(BattlePlayerBase&, SkillProcessor&) { NotBuilt("StartSkillWhenShortageDeck"); }
void StartSkillWhenChangeClassLife(BattlePlayerBase&, SkillProcessor&) { NotBuilt("StartSkillWhenChangeClassLife"); }
void StartSkillWhenChangePPTotal(BattlePlayerBase&, SkillProcessor&) { NotBuilt("StartSkillWhenChangePPTotal"); }
void StartSkillWhenPpHealing(BattlePlayerBase&, SkillProcessor&) { NotBuilt("StartSkillWhenPpHealing"); }
Vfx StartSkillWhenBattleStart(BattlePlayerBase&, SkillProcessor&) { NotBuilt("StartSkillWhenBattleStart"); }
Vfx StartSkillWhenPlayOtherEnhanceAndAccelerateAndCrystallize(BattlePlayerBase&, BattleCardBase&, bool,
                                                              SkillProcessor&) {
    NotBuilt("StartSkillWhenPlayOtherEnhanceAndAccelerateAndCrystallize");
}
void StartSkillWhenFusionOther(BattlePlayerBase&, const CardList&, SkillProcessor&) {
    NotBuilt("StartSkillWhenFusionOther");
}
void StartSkillWhenHealingSelfAndOther(BattlePlayerBase&, const CardList&, SkillProcessor&) {
    NotBuilt("StartSkillWhenHealingSelfAndOther");
}
void StartSkillWhenDamageSelfAndOther(BattlePlayerBase&, SkillBase*, const CardList&, SkillProcessor&, int, int) {
    NotBuilt("StartSkillWhenDamageSelfAndOther");
}
void StartSkillWhenBurialRiteOther(BattlePlayerBase&, BattleCardBase&, SkillProcessor&) {
    NotBuilt("StartSkillWhenBurialRiteOther");
}
void StartSkillWhenResonanceStart(BattlePlayerBase&, SkillProcessor&, const CardList&) {
    NotBuilt("StartSkillWhenResonanceStart");
}
void StartSkillWhenBuffDebuffSelfAndOther(BattlePlayerBase&, const CardList&, const CardList&, SkillProcessor&) {
    NotBuilt("StartSkillWhenBuffDebuffSelfAndOther");
}
void StartSkillWhenBuffSelfAndOther(BattlePlayerBase&, const CardList&, const CardList&, SkillProcessor&) {
    NotBuilt("StartSkillWhenBuffSelfAndOther");
}
void StartSkillWhenDebuffSelfAndOther(BattlePlayerBase&, const CardList&, const CardList&, SkillProcessor&) {
    NotBuilt("StartSkillWhenDebuffSelfAndOther");
}
void Necromance(BattlePlayerBase&, BattleCardBase&, SkillProcessor&, int) { NotBuilt("Necromance"); }
void GetTurnEndSkillProcess(BattlePlayerBase&, SkillProcessor&) { NotBuilt("GetTurnEndSkillProcess"); }
void SkillsEndProcess(BattlePlayerBase&) { NotBuilt("SkillsEndProcess"); }
void OnCallOneSkillProcess(BattlePlayerBase&) { NotBuilt("OnCallOneSkillProcess"); }
}  // namespace battle
