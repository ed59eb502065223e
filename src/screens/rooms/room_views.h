// The view of each room mode. Modes without a view aren't offered.
#pragma once
#include <string_view>

#include "game/player/battle_parameter.h"

namespace quivel::RoomMatch {
std::string_view ViewOf(const BattleParameter&);  // name of the template
}  // namespace quivel::RoomMatch
