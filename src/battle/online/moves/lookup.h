// Finds cards that messages name. Card numbers are the same on both clients.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/model/battle_context.h"

namespace battle {
NetworkCardPlaceState GetCardPlaceState(const BattlePlayerBase&, int index);
}  // namespace battle
