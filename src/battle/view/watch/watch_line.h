// Joins a running battle as a spectator and receives its messages.
//   BeginToWatch(std::move(back));            // uses the open connection of a room in which a battle is played
//   BeginToWatch(std::move(back), battleId);  // opens a new connection
// The server must have allowed this player to watch (docs/online.md). The battle opens in its current state. When it
// ends, or the player leaves, or an error occurs, the previous screen returns.
#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "game/ui/view_scene.h"

namespace battle {
struct WatchRights {                // rights of a spectator who sees both hands
    std::map<int, int> OthersDeck;  // the opponent's card ids by card number
    bool HasAuthAdmin = false;      // event staff: new messages arrive without the usual delay
};
void BeginToWatch(std::shared_ptr<const quivel::WayBack> back, std::string battleId = {}, WatchRights = {});
void TellThatWatchingEnds(std::string_view text);  // text: id of the text; returns to the previous screen afterwards
}  // namespace battle
