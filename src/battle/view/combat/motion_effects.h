// Small movements of cards around fights, landings and under a finger. Bodies: motion_effects.cpp.
#pragma once
#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;

Vfx FallToGroundVfx(engine::GameObject& card);  // it bounces and wobbles; ends at once
Vfx AttackVfx(BattleCardView& attacker, BattleCardView& target);

// Called with each movement of the finger that drags the card: half the way there, tilted towards it.
void CardMove(BattleCardView&, engine::Vec3 position);
}  // namespace battle
