// Cards that move from a deck to a hand.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace battle {
class BattleCardView;
class ShownBattle;

// The whole draw of either side. isOpen: both players see the cards. Cards that don't fit into the hand are destroyed.
Vfx DrawCardsVfx(ShownBattle&, const CardList&, bool isOpen, bool isSkipShuffle = false);

// ---- its parts
Vfx PlayerDrawCardVfx(ShownBattle&, const CardList&, bool isOpenDrawSkill);  // shows the cards to the player
Vfx PlayerEndDrawVfx(ShownBattle&, const CardList&);                         // moves them into the player's hand
Vfx OpponentDrawCardVfx(ShownBattle&, const CardList&, bool isOpen);         // moves them out of the deck
Vfx OpponentDrawCardToHandVfx(ShownBattle&, const CardList&, float inHandTime, bool isOpenDrawSkill, bool skipShuffle);
Vfx PlayerDrawCardToHandVfx(BattleCardView&);                    // one card
engine::Vec3 DrawPosition(int index, int count, bool isPlayer);  // where a drawn card is shown on the table
}  // namespace battle
