// A battle that others play or have played: the player looks on, pauses, goes step by step and leaves when he likes.
// Whoever feeds it (records on this device, messages of a server) calls what is here; it knows no files.
#pragma once
#include <vector>

#include "battle/model/vfx.h"
#include "engine/core/event.h"

namespace battle {
class ShownBattle;
class TouchControl;

struct WatchedBattle {
    virtual ~WatchedBattle() = default;

    // ---- pace (replay_controls.h has the buttons)
    bool isStopReplay = false;     // paused
    bool isForwardReplay = false;  // one more step while it is
    bool isSkipReplay = false;     // the rest of the turn, faster

    // ---- the exchange of first cards (watch_mulligan_mgr.h): the numbers of the cards in a hand, in order
    using Hand = std::vector<int>;
    engine::Event<void(const Hand& own, const Hand& others)> OnReceiveDeal;
    engine::Event<Vfx(const Hand&)> OnReceivePlayerMulligan, OnReceiveOpponentMulligan;  // as they are afterwards
    engine::Event<Vfx()> OnEndMulligan;                                                  // the first turn comes
};
std::unique_ptr<TouchControl> MakeWatchTouchControl(ShownBattle&);  // cards can be read, and nothing else
void LeaveWatchedBattle(ShownBattle&);                              // to where its setup says
}  // namespace battle
