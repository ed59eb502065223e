// The plate of a card in the hand, which repeats its attack and defense. Its place depends on the hand's layout, so
// hand_control.cpp calculates it.
#pragma once

namespace battle {
class BattleCardView;

// The numbers are in the lower corners of the card, as on all other screens. If the next card covers the right corner,
// the defense moves to the left.
void PlacePlate(const BattleCardView&);
}  // namespace battle
