// An attacker's figure leaps off its stand at its target, and returns.
#pragma once
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;

struct Leap {
    engine::Vec3 place;       // of the figure's middle when it strikes: from the card's middle, in the card's units
    float degrees;            // how far it bends over its target, counterclockwise
    float grows;              // by this factor
    float there, stay, back;  // seconds. The blow lands after the first
    int order;                // sorting order
};
bool LeapOut(BattleCardView& attacker, BattleCardView& target, const Leap&);  // false: the card has no free figure
bool IsOutOfCard(const BattleCardView&);
engine::Vec3 FigureFromStand(const BattleCardView&);  // how far its figure is from its stand now
// Where the card is with which this one fights: -1 at its left, 1 at its right. 0: no figure leaps at either.
int SideOfRival(const BattleCardView&);
void KnockBack(const BattleCardView& hit);  // a figure that is still off its stand returns at once
}  // namespace battle
