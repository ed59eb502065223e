// A battle that the player watches, live or as a replay. The player can pause, take single steps and leave. The source
// (recorded files or messages of a server) raises the events.
#pragma once
#include <vector>

#include "battle/model/vfx.h"
#include "engine/core/event.h"

namespace battle {
class ShownBattle;
class TouchControl;

struct WatchedBattle {
    virtual ~WatchedBattle() = default;

    // ---- speed (the buttons are in replay_controls.h)
    bool isStopReplay = false;     // paused
    bool isForwardReplay = false;  // one more step while paused
    bool isSkipReplay = false;     // plays the rest of the turn faster

    // ---- the mulligan (watch_mulligan_mgr.h); a Hand has the indexes of its cards, in order
    using Hand = std::vector<int>;
    engine::Event<void(const Hand& own, const Hand& others)> OnReceiveDeal;
    engine::Event<Vfx(const Hand&)> OnReceivePlayerMulligan, OnReceiveOpponentMulligan;  // the hands after the mulligan
    engine::Event<Vfx()> OnEndMulligan;                                                  // the first turn begins
};
std::unique_ptr<TouchControl> MakeWatchTouchControl(ShownBattle&);  // allows only reading cards
void LeaveWatchedBattle(ShownBattle&);                              // returns to the screen that the setup names
}  // namespace battle
