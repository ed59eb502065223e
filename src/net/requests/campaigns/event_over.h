#pragma once
#include "net/engine/network_task.h"

namespace quivel {
// The server has refused the request, because the campaign has ended. Its screen should then lead home.
inline bool IsEventOver(const NetworkTask& task) { return task.GetResultCode() == 5515; }
}  // namespace quivel
