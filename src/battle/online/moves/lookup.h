// Where cards are that messages name. Their numbers are the same on both devices.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/model/battle_context.h"

namespace battle {
NetworkCardPlaceState GetCardPlaceState(const BattlePlayerBase&, int index);
}  // namespace battle
