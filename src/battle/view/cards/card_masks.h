// What is seen of evolutions on the cards themselves, and the cue that a side may evolve one. Bodies: card_masks.cpp.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;
class BattlePlayerViewBase;

Vfx MaskCardInPlayVfx(BattleCardView&);                           // from the whole card to the small one in play
Vfx EvolveUnitMaskCardInPlayVfx(BattleCardView&);                 // it shows its evolved face
Vfx EvolveEffectBattleVfx(BattleCardView&);                       // the card's own, where it has one; takes its time
Vfx TurnStartEvolveVfx(BattlePlayerViewBase&, bool firstEvolve);  // the side may evolve a card now
}  // namespace battle
