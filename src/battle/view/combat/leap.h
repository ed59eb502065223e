// An attacker's figure leaps off its stand at its target, and returns.
#pragma once
#include <optional>

#include "engine/core/game_object.h"

namespace battle {
class BattleCardView;

struct Leap {
    engine::Vec3 place;       // of the figure's middle when it strikes, from the card's middle, in the card's units
    float side;               // where it strikes from: -1 for left, 1 for right
    float degrees;            // how far it leans towards its target then
    float grows;              // by this factor
    float there, stay, back;  // seconds. The blow lands at the end of `there`
    int order;                // sorting order
};
bool LeapOut(BattleCardView& attacker, BattleCardView& target, const Leap&);  // false: the card has no free figure
bool IsLeaping(const BattleCardView&);                // also while its figure strikes and returns
engine::Vec3 FigureFromStand(const BattleCardView&);  // how far its figure is from its stand now
// Returns on which side of this card the other fighter is: -1 for left, 1 for right, 0 if neither of them leaps.
int SideOfRival(const BattleCardView&);
struct Weapon {
    engine::Vec3 place;                  // where it touches its target, on the table
    engine::Ref<engine::GameObject> in;  // the attacker's picture. It is gone when the attacker falls or returns
};
std::optional<Weapon> WeaponAt(const BattleCardView& target);
void KnockBack(const BattleCardView& hit);  // if its figure is leaping, it soon tumbles back to its stand
}  // namespace battle
