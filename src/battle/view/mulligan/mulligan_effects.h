// Effects of the mulligan: cards are dealt, replaced and moved to the hands.
#pragma once
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace battle {
class BattleCardView;
class MulliganInfoControl;
class ShownBattle;

struct ExchangedCards {  // drawn[i] replaces given[i] and lies in slots[i]
    CardList drawn, given;
    std::vector<int> slots;
};
Vfx PlayerMulliganDrawVfx(ShownBattle&, const CardList& cardsDrawn, MulliganInfoControl&);
Vfx EnemyMulliganDrawVfx(ShownBattle&, const CardList& cardsDrawn);
Vfx PlayerMulliganSwapVfx(ShownBattle&, const ExchangedCards&);
Vfx EnemyMulliganSwapVfx(ShownBattle&, const ExchangedCards&);
Vfx MulliganEndVfx(ShownBattle&, MulliganInfoControl&);  // moves both hands from this screen to the table

engine::Vec3 MulliganSpot(int index, int count);  // where dealt cards turn over on the table

// Moves a card to a place on the mulligan screen. Takes 0.3 seconds.
Vfx MoveCardToMulliganZone(BattleCardView&, MulliganInfoControl&, int posIndex, bool isAbandon);
}  // namespace battle
