// What those who look on see of the other player's hand. Its cards stay secret to the rules, as on the device of the
// player above whose shoulder they look; who may see both hands is told their faces.
#pragma once
namespace quivel {
struct CardParameter;
}

namespace battle {
class BattleCardBase;
const quivel::CardParameter* FaceOf(const BattleCardBase&);    // none: only its back can be seen
const quivel::CardParameter* ToldFace(const BattleCardBase&);  // only where the rules don't know the card
}  // namespace battle
