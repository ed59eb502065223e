#pragma once
#include "battle/memory/card_list.h"
#include "battle/model/battle_context.h"

namespace battle {
// Returns the zone of a card, as messages name it.
NetworkCardPlaceState GetCardPlaceState(const BattlePlayerBase&, int index);
}  // namespace battle
