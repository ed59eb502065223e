// Battles that were broken off: what the server knows of one over the net, and that the player doesn't go on with one.
#pragma once
#include "net/requests/request.h"

namespace quivel {
inline constexpr Request<void()> RecoveryTask{ApiType::BattleRecovery};
inline constexpr Request<void()> AbortRecoveryTask{ApiType::BattleAbortRecovery};
inline constexpr Request<void()> AbortSoloPlayRecoveryTask{ApiType::AbortSoloPlayRecovery};
}  // namespace quivel
