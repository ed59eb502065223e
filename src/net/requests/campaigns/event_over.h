#pragma once
#include "net/engine/network_task.h"

namespace quivel {
// The server has refused it because the campaign ended meanwhile: its screen leads home then.
inline bool IsEventOver(const NetworkTask& task) { return task.GetResultCode() == 5515; }
}  // namespace quivel
