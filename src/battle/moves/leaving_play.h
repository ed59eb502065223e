// What happens to a card when it leaves the board or the hand. card_movements.h moves the card and calls these
// functions.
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
void ReviveCard(BattleCardBase&);  // resets the card
}  // namespace battle
