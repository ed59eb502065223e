#include "battle/rules.h"

namespace battle {
Vfx CardManagement(BattleCardBase&, SkillProcessor&, CARD_MANAGEMENT, SkillBase*, bool, bool) {
    NotBuilt("CardManagement");
}
Vfx DestroyManagement(const CardList&, SkillProcessor&, bool, SkillBase*) { NotBuilt("DestroyManagement"); }
Vfx DestroyManagement(BattleCardBase&, SkillProcessor&, bool, SkillBase*) { NotBuilt("DestroyManagement"); }
Vfx DestroyCard(BattleCardBase&, SkillProcessor*, bool, SkillBase*) { NotBuilt("DestroyCard"); }
Vfx BanishManagement(BattleCardBase&, SkillProcessor&, SkillBase*, bool, bool, bool) { NotBuilt("BanishManagement"); }
Vfx ReturnCardManagement(BattleCardBase&, SkillProcessor&, SkillBase*) { NotBuilt("ReturnCardManagement"); }
Vfx DisCards(BattlePlayerBase&, const CardList&, const CardList&, SkillProcessor&, SkillBase*) { NotBuilt("DisCards"); }
Vfx HandCardAddList(BattleCardBase&, NetworkCardPlaceState, SkillBase*, bool) { NotBuilt("HandCardAddList"); }
Vfx CardToCemetery(BattleCardBase&, SkillBase*, CEMETERY_TYPE, bool) { NotBuilt("CardToCemetery"); }
Vfx CardToBanishZone(BattleCardBase&, SkillBase*, bool, bool, bool) { NotBuilt("CardToBanishZone"); }
Vfx PickCard(BattleCardBase&, SkillBase*, SUMMON_TYPE, bool, bool) { NotBuilt("PickCard"); }
void HandCardToField(BattleCardBase&, SkillBase*) { NotBuilt("HandCardToField"); }
void DeckCardToField(BattleCardBase&, SkillBase*) { NotBuilt("DeckCardToField"); }
void DestroyedToField(BattleCardBase&, SkillBase*) { NotBuilt("DestroyedToField"); }
bool TokenToField(BattleCardBase&, SkillBase*, bool, bool) { NotBuilt("TokenToField"); }
Vfx ReplaceInPlay(BattleCardBase&, BattleCardBase&, SkillProcessor&, bool) { NotBuilt("ReplaceInPlay"); }
Vfx ReplaceInHand(BattleCardBase&, BattleCardBase&, SkillProcessor&) { NotBuilt("ReplaceInHand"); }
}  // namespace battle
