/*
 * Each function passes its own name to NotBuilt and touches neither its arguments nor a zone.
 * Those with a result have no return statement, so they rely on NotBuilt not coming back.
 */
#include "battle/rules.h"

namespace battle {
bool CemeteryConsumption(BattlePlayerBase&, int, BattleCardBase&, SkillProcessor&) { NotBuilt("CemeteryConsumption"); }
Vfx GainCemetery(BattlePlayerBase&, int) { NotBuilt("GainCemetery"); }
Vfx DummyCardToCemetery(BattlePlayerBase&, BattleCardBase&, SkillBase*) { NotBuilt("DummyCardToCemetery"); }
Vfx ClearDestroyedCardList(BattlePlayerBase&, SkillBase*) { NotBuilt("ClearDestroyedCardList"); }
Vfx RemoveSpellCardFromHand(BattleCardBase&) { NotBuilt("RemoveSpellCardFromHand"); }
Vfx AddSpellCardToCemetery(BattleCardBase&) { NotBuilt("AddSpellCardToCemetery"); }
void ClearBattleCount(BattlePlayerBase&) { NotBuilt("ClearBattleCount"); }
}  // namespace battle
