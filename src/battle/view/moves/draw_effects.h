// Cards that come and go between zones. Each call is an effect: zones change when it is played. Bodies:
// draw_effects.cpp for draws, play_effects.cpp for plays.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"

namespace battle {
class ShownBattle;

Vfx DrawCardsVfx(ShownBattle&, const CardList&, bool isOpen);  // from the deck into the hand; too many burn
Vfx StartPickCardVfx(ShownBattle&, BattleCardBase&);           // a played card: from the queue to the row, or cast
Vfx SummonCardsVfx(ShownBattle&, const CardList&);             // tokens and the like, into the row
}  // namespace battle
