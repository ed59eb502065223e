// Cards that turn over: while they do, they show their back or their face, whichever looks at the player.
#pragma once
#include "engine/tween/tween.h"

namespace battle {
class BattleCardView;

struct CardTurns {
    static void TurnTo(BattleCardView&, engine::TweenArgs);    // as tween::RotateTo
    static void TurnFrom(BattleCardView&, engine::TweenArgs);  // as tween::RotateFrom
    static void TurnBy(BattleCardView&, engine::TweenArgs);    // as tween::RotateBy
    static void LieOnFace(BattleCardView&);                    // its back looks up, whatever it showed before
};
}  // namespace battle
