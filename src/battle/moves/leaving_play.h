// What a card does and remembers when it leaves play or the hand. Its side moves it (card_movements.h) and calls these.
#pragma once
#include "battle/model/card/battle_card_base.h"

namespace battle {
Vfx DestroyInPlay(BattleCardBase&, SkillProcessor&, Vfx lastWords = {});
Vfx DestroyInHand(BattleCardBase&, SkillProcessor&);
VfxWithLoading BanishInHand(BattleCardBase&, SkillProcessor&);
Vfx BanishInDeck(BattleCardBase&, SkillProcessor&);
Vfx GetOn(BattleCardBase&, BattleCardBase& vehicleCard, SkillProcessor&);
Vfx UniteInPlay(BattleCardBase&, SkillProcessor&, SkillBase*);
VfxWithLoading FusionMaterialized(BattleCardBase&, SkillProcessor&, BattleCardBase& fusionCard);
Vfx Metamorphose(BattleCardBase&, SkillProcessor&);
Vfx RemoveFromInPlayAfter(BattleCardBase&, SkillProcessor&, bool isReturn = false);

void SetDestroyedBySkillList(BattleCardBase&, SkillBase*);
void SetBanishedInfo(BattleCardBase&, BanishPlace);
void FlagCardAsDestroyedByKiller(BattleCardBase&);
void ResetFlagCardAsDestroyed(BattleCardBase&);
void ReviveCard(BattleCardBase&);  // as good as new
}  // namespace battle
