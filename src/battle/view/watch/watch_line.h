// The way into a battle that others play just now, and the line over which it comes. Bodies: watch_line.cpp.
//     BeginToWatch(std::move(back));            // on the open line of a room, in which a battle is played
//     BeginToWatch(std::move(back), battleId);  // on a line of its own
// The server must have let this player in (docs/online.md). The battle opens as it stands, and its end, the player's
// wish and all that goes wrong lead back.
#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "game/ui/view_scene.h"

namespace battle {
struct WatchRights {                // of who may see both hands
    std::map<int, int> OthersDeck;  // the cards of the player above, by their numbers
    bool HasAuthAdmin = false;      // he watches over the event: he sees everything at once
};
void BeginToWatch(std::shared_ptr<const quivel::WayBack> back, std::string battleId = {}, WatchRights = {});
void TellThatWatchingEnds(std::string_view text);  // its key; then the way back
}  // namespace battle
