// Between the faces of a card: from the whole one in the hand to the small one in play, and on to the evolved one. Also
// the cues around evolutions. Bodies: card_masks.cpp.
#pragma once
#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace battle {
class BattleCardView;
class BattlePlayerViewBase;

Vfx MaskCardInPlayVfx(BattleCardView&);        // followers and amulets; spells have no such face
Vfx EvolveUnitMaskCardInPlayVfx(BattleCardView&);
Vfx EvolveEffectBattleVfx(BattleCardView&, std::function<engine::Vec3()> getTargetPosition);  // the card's own; takes its time
Vfx TurnStartEvolveVfx(BattlePlayerViewBase&, bool firstEvolve);  // the side may evolve a card now
}  // namespace battle
