// Through which phases a battle goes that was broken off: while first cards were exchanged, or later.
#pragma once
#include "battle/view/manager/battle_contents.h"

namespace battle {
extern const PhaseRow RecoverySingleBattleMulliganPhases, RecoverySingleBattleMainPhases;
extern const PhaseRow RecoveryNetworkMulliganPhases, RecoveryNetworkMainPhases;  // against another player
}  // namespace battle
