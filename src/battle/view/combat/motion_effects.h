// Small movements of cards around fights and landings, and of what follows a finger. Bodies: motion_effects.cpp.
#pragma once
#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;

Vfx AttackFloatUpVfx(BattleCardView&);  // off the table, before it strikes
Vfx AttackFloatDownVfx(BattleCardView&, int numberOfAttacksLeft, bool isTargetDead);
Vfx FallToGroundVfx(engine::GameObject& card);  // it bounces and wobbles; ends at once
Vfx AttackVfx(BattleCardView& attacker, BattleCardView& target);

// Called with each movement of the finger: half the way there, tilted towards it.
struct DragMotion {
    static void MoveArrow(engine::GameObject& arrowHead, engine::Vec3 position);
    static void MoveCard(engine::GameObject& card, engine::Vec3 position);
};
}  // namespace battle
