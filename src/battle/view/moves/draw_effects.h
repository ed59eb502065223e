// Cards that come from a deck into a hand. Bodies: draw_effects.cpp.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace battle {
class BattleCardView;
class ShownBattle;

// All of a draw, of either side; isOpen: both players see the cards. What a full hand cannot take is destroyed.
Vfx DrawCardsVfx(ShownBattle&, const CardList&, bool isOpen, bool isSkipShuffle = false);

// ---- its parts
Vfx PlayerDrawCardVfx(ShownBattle&, const CardList&, bool isOpenDrawSkill);  // before the player's eyes
Vfx PlayerEndDrawVfx(ShownBattle&, const CardList&);                         // and into his hand
Vfx OpponentDrawCardVfx(ShownBattle&, const CardList&, bool isOpen);         // out of the deck
Vfx OpponentDrawCardToHandVfx(ShownBattle&, const CardList&, float inHandTime, bool isOpenDrawSkill, bool skipShuffle);
Vfx PlayerDrawCardToHandVfx(BattleCardView&);                    // one card
engine::Vec3 DrawPosition(int index, int count, bool isPlayer);  // where it is seen, on the table
}  // namespace battle
