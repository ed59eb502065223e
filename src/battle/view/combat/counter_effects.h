// Counters on cards and notes beside the table. Bodies: counter_effects.cpp.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;

// How many turns an amulet has left; only in play. A change flashes.
void ShowChantCount(BattleCardView&, int count);
Vfx ShowChantCountVfx(BattleCardView&, int count);
Vfx ChangeChantCountVfx(BattleCardView&, int count);
void RemoveChantCount(BattleCardView&);                      // it has left the row
Vfx ChangeWhiteRitualCountVfx(BattleCardView&, int change);  // its stack
}  // namespace battle
