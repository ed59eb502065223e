// Cards that both players see while they move: from play to the hand, out of a deck, or out of the opponent's hand.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace battle {
class BattleCardView;
class ShownBattle;

// Followers and amulets line up, one row for each side, and move to their owners' hands.
Vfx ReturnCardVfx(ShownBattle&, const CardList& playerCardsToReturn, const CardList& enemyCardsToReturn);
engine::Vec3 GetLineUpPosition(int indexInLine, int totalNumberOfCardsInLine, bool isPlayer, bool isOtherSideThere);

Vfx BanishDeckCardVfx(BattleCardView&);
Vfx OpenCardFromHandVfx(BattleCardView&, bool isLegend);  // the card stays there until another effect moves it
}  // namespace battle
