// Shows cards that leave a deck: they lie face down on the pile, fly to where the player sees them, and turn over.
// Positions are those of the table.
#pragma once
#include "battle/model/vfx.h"
#include "engine/tween/tween.h"

namespace battle {
class BattleCardView;
class ShownBattle;

// These functions hide the card when they are called, long before the effect is played.
Vfx PlayerOpenCardVfx(BattleCardView&, engine::Vec3 position, bool isLegend);
Vfx OpponentOpenCardVfx(BattleCardView&, engine::Vec3 position, bool isLegend);  // only admin spectators see it open
Vfx OpenDrawSkillVfx(BattleCardView&, bool isLegend);  // in the middle of the table, for both players
Vfx ShowDeckCardVfx(BattleCardView&);                  // only the first part: the card is shown face up

struct OpenCardVfx {
    static constexpr float CARD_MOVE_TIME = 0.4f, CARD_TURN_TIME = 0.39f, CARD_CENTER_STOP_TIME = 0.3f;
    static constexpr engine::Vec3 CARD_TRANSFORM_POSITION{0, -50, -300};
    static void RotateToAndShowCardName(BattleCardView&, engine::TweenArgs);
};

// Change how many cards the piles show.
Vfx DummyDeckChangeCardVfx(ShownBattle&, bool isPlayer, int changeCount);
Vfx DummyDeckRemoveCardVfx(ShownBattle&, bool isPlayer, int num);
}  // namespace battle
