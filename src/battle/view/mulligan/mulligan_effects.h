// How first cards are dealt, exchanged and taken into the hands. Bodies: mulligan_effects.cpp.
#pragma once
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace battle {
class BattleCardView;
class MulliganInfoControl;
class ShownBattle;

struct ExchangedCards {  // each new one lies in the place of the old one beside it
    CardList drawn, given;
    std::vector<int> slots;
};
Vfx PlayerMulliganDrawVfx(ShownBattle&, const CardList& cardsDrawn, MulliganInfoControl&);
Vfx EnemyMulliganDrawVfx(ShownBattle&, const CardList& cardsDrawn);
Vfx PlayerMulliganSwapVfx(ShownBattle&, const ExchangedCards&);
Vfx EnemyMulliganSwapVfx(ShownBattle&, const ExchangedCards&);
Vfx MulliganEndVfx(ShownBattle&, MulliganInfoControl&);  // both hands as they are now

engine::Vec3 MulliganSpot(int index, int count);  // where dealt cards turn over, on the table

// Into a place of the exchange screen; takes 0.3 seconds.
Vfx MoveCardToMulliganZone(BattleCardView&, MulliganInfoControl&, int posIndex, bool isAbandon);
}  // namespace battle
