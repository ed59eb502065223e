// What spectators see of the opponent's hand. The rules don't know its cards, as on the watched player's device. Admin
// spectators receive the cards' faces separately.
#pragma once
namespace quivel {
struct CardParameter;
}

namespace battle {
class BattleCardBase;
const quivel::CardParameter* FaceOf(const BattleCardBase&);    // none: only the back may be shown
const quivel::CardParameter* ToldFace(const BattleCardBase&);  // only for cards that the rules don't know
}  // namespace battle
