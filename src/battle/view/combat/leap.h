// An attacker's figure leaps off its stand at its target, and returns.
#pragma once
#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;

struct Leap {
    engine::Vec3 way;         // in units of the table
    float degrees;            // how far it leans, counterclockwise
    float grows;              // by this factor
    float there, stay, back;  // seconds
    int order;                // sorting order
};
bool LeapOut(BattleCardView& attacker, BattleCardView& target, const Leap&);  // false: the card has no free figure
bool IsOutOfCard(const BattleCardView&);
// Where the figure is that leaps at this card: -1 at its left, 1 at its right. 0: there is none.
int SideOfAttacker(const BattleCardView& target);
void KnockBack(const BattleCardView& hit);  // a figure that is still off its stand returns at once
}  // namespace battle
