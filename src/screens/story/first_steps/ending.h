#pragma once
#include "engine/core/component.h"

namespace quivel {
const engine::ComponentType& EndingType();
}
