// The parts of this folder's table (mail.cpp).
#pragma once
#include "engine/core/component.h"

namespace quivel {
const engine::ComponentType& LoginBonusType();
const engine::ComponentType& LoginBonusItemType();
}  // namespace quivel
