// How cards change their look when they are put into play or evolve, and the cue that a side can evolve.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;
class BattlePlayerViewBase;

Vfx MaskCardInPlayVfx(BattleCardView&);            // changes from the full card to the small form in play
Vfx EvolveUnitMaskCardInPlayVfx(BattleCardView&);  // shows the evolved form
Vfx EvolveEffectBattleVfx(BattleCardView&);        // plays the card's own evolution effect, if it has one
Vfx TurnStartEvolveVfx(BattlePlayerViewBase&, bool firstEvolve);  // tells that this side can now evolve a card
}  // namespace battle
