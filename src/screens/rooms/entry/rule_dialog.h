// Sets the rules of a new room: mode, format, number of wins, and who may watch. The choices are stored for the next
// room.
#pragma once
#include <functional>
#include <memory>

#include "game/ui/ui_host.h"
#include "net/rooms/room_rules.h"

namespace quivel::RoomMatch {
struct RoomRuleSelect {
    using OnDecide = std::function<void(const RoomRuleSetting&)>;
    // isSelectBaseRule: the player can also choose between own and drafted decks.
    static void Open(bool is2pick, bool isSelectBaseRule, OnDecide);

    static RoomBattleRule GetLastRule(bool is2pick);
    static std::vector<RoomBattleRule> GetRuleList(const RoomRuleSetting&);
    static void CheckDefaultSetting(RoomRuleSetting&);  // replaces choices that aren't available
};
}  // namespace quivel::RoomMatch
