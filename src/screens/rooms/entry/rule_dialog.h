// The player sets the rules of the room that he is about to make: kind, format, how many wins decide it, who may watch.
// What he chose is there again the next time.
#pragma once
#include <functional>
#include <memory>

#include "game/ui/ui_host.h"
#include "net/rooms/room_rules.h"

namespace quivel::RoomMatch {
struct RoomRuleSelect {
    using OnDecide = std::function<void(const RoomRuleSetting&)>;
    // isSelectBaseRule: he may also choose between built and drafted decks.
    static void Open(bool is2pick, bool isSelectBaseRule, OnDecide);

    static RoomBattleRule GetLastRule(bool is2pick);
    static std::vector<RoomBattleRule> GetRuleList(const RoomRuleSetting&);
    static void CheckDefaultSetting(RoomRuleSetting&);  // nothing stays chosen that isn't on offer
};
}  // namespace quivel::RoomMatch
