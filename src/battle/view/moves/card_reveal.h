// Cards that leave their deck: put on the pile face down, flown to where the player sees them, turned over. Positions
// are those of the table. Bodies: card_reveal.cpp.
#pragma once
#include "battle/model/vfx.h"
#include "engine/tween/tween.h"

namespace battle {
class BattleCardView;
class ShownBattle;

// Each hides its card at once, long before its turn comes.
Vfx PlayerOpenCardVfx(BattleCardView&, engine::Vec3 position, bool isLegend);
Vfx OpponentOpenCardVfx(BattleCardView&, engine::Vec3 position, bool isLegend);
Vfx OpenDrawSkillVfx(BattleCardView&, bool isLegend);  // in the middle, for both players
Vfx ShowDeckCardVfx(BattleCardView&);                  // its first part: there it lies, face up

struct OpenCardVfx {
    static constexpr float CARD_MOVE_TIME = 0.4f, CARD_TURN_TIME = 0.39f, CARD_CENTER_STOP_TIME = 0.3f;
    static constexpr engine::Vec3 CARD_TRANSFORM_POSITION{0, -50, -300};
    static void RotateToAndShowCardName(BattleCardView&, engine::TweenArgs);
};

// The piles show how many cards a deck has.
Vfx DummyDeckChangeCardVfx(ShownBattle&, bool isPlayer, int changeCount);
Vfx DummyDeckRemoveCardVfx(ShownBattle&, bool isPlayer, int num);
}  // namespace battle
