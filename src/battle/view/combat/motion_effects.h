// Short movements of cards: attacks, landings, and dragging.
#pragma once
#include <optional>

#include "battle/model/vfx.h"
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;
class ShownBattle;

Vfx FallToGroundVfx(engine::GameObject& card);  // the card bounces and wobbles; the effect itself ends at once
Vfx AttackVfx(BattleCardView& attacker, BattleCardView& target);
engine::GameObject* ShadeBehindFighters(const ShownBattle&);  // it darkens the stage during a fight
bool IsFightShown(const ShownBattle&);                        // two cards fight, and all others are in the shade
float ShadeOfFight(const ShownBattle&);                       // from 0 (no fight) to 1
// For texts that fights hide: their time doesn't count.
Vfx WaitOutsideFightsVfx(const ShownBattle&, float seconds);

// Throws a card of a row forward, or back when it is hit. It tilts and is drawn above its neighbours for a moment.
// Without a way, it stays in its row, but above the shade that darkens all others.
struct Throw {
    float aside = 0, up = 0;        // distance in units of the table
    float degrees;                  // tilt, counterclockwise
    float shakes = 0;               // degrees, in both directions
    float there, stay, back;        // seconds
    float grows = 0;                // only for attackers: they first draw back and then grow by this part of their size
    std::optional<int> order = {};  // sorting order, if not the usual one
};
constexpr int AboveLeadersLife = 131;  // sorting order
void ThrowCard(BattleCardView&, const Throw&);

// Where an attacker touches a card, relative to its middle.
engine::Vec3 ContactWith(const BattleCardView&);

// Drags a card: moves it half the way to the finger and tilts it in that direction.
void CardMove(BattleCardView&, engine::Vec3 position);
}  // namespace battle
