// Component types for this folder's table, which is in mail.cpp.
#pragma once
#include "engine/core/component.h"

namespace quivel {
const engine::ComponentType& LoginBonusType();
const engine::ComponentType& LoginBonusItemType();
}  // namespace quivel
