// A dialog that lists what the player has received recently, and when.
#pragma once
#include "engine/core/component.h"

namespace quivel {
void OpenItemHistory();
const engine::ComponentType& ItemHistoryType();
}  // namespace quivel
