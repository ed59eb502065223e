#pragma once
#include "engine/core/component.h"

namespace quivel {
const engine::ComponentType& BeginnerMissionType();  // the screen, for this folder's table
}
