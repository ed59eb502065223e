// Cards that are shown to both players on their way: back from play, out of a deck, out of the opponent's hand.
// Bodies: return_effects.cpp.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace battle {
class BattleCardView;
class ShownBattle;

// Followers and amulets of both sides line up, one row a side, and go into their owners' hands.
Vfx ReturnCardVfx(ShownBattle&, const CardList& playerCardsToReturn, const CardList& enemyCardsToReturn);
engine::Vec3 GetLineUpPosition(int indexInLine, int totalNumberOfCardsInLine, bool isPlayer, bool isOtherSideThere);

Vfx BanishDeckCardVfx(BattleCardView&);
Vfx OpenCardFromHandVfx(BattleCardView&, bool isLegend);  // it stays there until something takes it back
}  // namespace battle
