// Counters on cards.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;

// Remaining turns of an amulet in play. A change flashes.
void ShowChantCount(BattleCardView&, int count);
Vfx ShowChantCountVfx(BattleCardView&, int count);
Vfx ChangeChantCountVfx(BattleCardView&, int count);
void RemoveChantCount(BattleCardView&);                      // when the amulet leaves play
Vfx ChangeWhiteRitualCountVfx(BattleCardView&, int change);  // the size of a stack
}  // namespace battle
