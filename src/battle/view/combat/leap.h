// An attacker's figure leaps at its target, and returns. Its stand follows it on the stage (ThrowCard).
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
bool LeapOut(BattleCardView& attacker, const Leap&);  // returns false if the card has no free figure
bool IsOutOfCard(const BattleCardView&);
void KnockBack(const BattleCardView& hit);  // a figure that is still off its stand returns at once
}  // namespace battle
