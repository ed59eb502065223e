// The screen of missions for new players.
#pragma once
#include "engine/core/component.h"

namespace quivel {
const engine::ComponentType& BeginnerMissionType();  // for this folder's table, in mission.cpp
}
