// Small movements of cards around fights, landings and under a finger. Bodies: motion_effects.cpp.
#pragma once
#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;

Vfx FallToGroundVfx(engine::GameObject& card);  // it bounces and wobbles; ends at once
Vfx AttackVfx(BattleCardView& attacker, BattleCardView& target);

// A card in its row throws itself at somebody, or is thrown back: tilted, and above its neighbours for a moment.
struct Throw {
    float aside = 0, up = 0;  // how far, in the table's units
    float degrees;            // how it tilts against the clock
    float there, stay, back;  // seconds
    float grows = 0;          // who strikes draws back first, and comes nearer by this part of his size
};
void ThrowCard(BattleCardView&, const Throw&);

// Where an attacker drives into a card, seen from its middle.
engine::Vec3 ContactWith(const BattleCardView&);

// Called with each movement of the finger that drags the card: half the way there, tilted towards it.
void CardMove(BattleCardView&, engine::Vec3 position);
}  // namespace battle
