// The phases of a resumed battle, depending on whether it was interrupted during the mulligan or later.
#pragma once
#include "battle/view/manager/battle_contents.h"

namespace battle {
extern const PhaseRow RecoverySingleBattleMulliganPhases, RecoverySingleBattleMainPhases;
extern const PhaseRow RecoveryNetworkMulliganPhases, RecoveryNetworkMainPhases;  // against another player
}  // namespace battle
