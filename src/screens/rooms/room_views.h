// Which view a room has. Rules whose view isn't there are not offered.
#pragma once
#include <string_view>

#include "game/player/battle_parameter.h"

namespace quivel::RoomMatch {
std::string_view ViewOf(const BattleParameter&);  // its template
}  // namespace quivel::RoomMatch
