// The buttons of a battle that is played back: pause, one step, and the rest of a turn at five times the speed. Bodies:
// replay_controls.cpp.
#pragma once
#include "battle/view/watch/watched_battle.h"
#include "engine/ui/controls.h"
#include "engine/ui/widget.h"

namespace battle {
class ReplayControls {
public:
    static constexpr float NORMAL_SPEED = 1, SKIP_SPEED = 5;
    ReplayControls(ShownBattle&, WatchedBattle&);  // the battle's panels are there; the buttons are hidden
    ~ReplayControls();                             // time runs as usual again
    ReplayControls(const ReplayControls&) = delete;

    void SetActiveReplayButton(bool);
    void SetStop(bool isStopped);
    void Forward();  // one step, where it is paused
    void Skip();     // to the turn's end, or no longer
    void ResetSkipStatus();
    void HideStopAndForward();  // something else takes their place
    engine::Event<void()> OnChange;

    // What such buttons look like now.
    static void ShowState(engine::Button& stop, engine::Button& forward, bool isStopped);

private:
    void ShowSkip();
    ShownBattle& battle_;
    WatchedBattle& watched_;
    engine::Ref<engine::Button> StopReplayBtn, ReplayForwardBtn, ReplaySkipBtn;
};
}  // namespace battle
