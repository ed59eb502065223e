// A battle that others play or have played: the player looks on, pauses, goes step by step and leaves when he likes.
// Whoever feeds it (records on this device, messages of a server) calls what is here; it knows no files.
#pragma once
#include <vector>

#include "battle/model/vfx.h"
#include "engine/core/event.h"

namespace battle {
struct WatchedBattle {
    virtual ~WatchedBattle() = default;

    // ---- pace
    bool isStopReplay = false;     // paused
    bool isForwardReplay = false;  // one more step while it is

    // ---- the exchange of first cards (watch_phases.cpp): the numbers of the cards in a hand, in order
    using Hand = std::vector<int>;
    engine::Event<void(const Hand& own, const Hand& others)> OnReceiveDeal;
    engine::Event<Vfx(const Hand&)> OnReceivePlayerMulligan, OnReceiveOpponentMulligan;  // as they are afterwards
    engine::Event<Vfx()> OnEndMulligan;                                                  // the first turn comes
};
}  // namespace battle
