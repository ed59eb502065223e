// The buttons of a replay: pause, a single step, and the rest of a turn at five times the speed.
#pragma once
#include "battle/view/watch/watched_battle.h"
#include "engine/ui/controls.h"
#include "engine/ui/widget.h"

namespace battle {
class ReplayControls {
public:
    static constexpr float NORMAL_SPEED = 1, SKIP_SPEED = 5;
    // call it when the battle's panels exist; the buttons are hidden at first
    ReplayControls(ShownBattle&, WatchedBattle&);
    ~ReplayControls();  // restores the normal speed
    ReplayControls(const ReplayControls&) = delete;

    void SetActiveReplayButton(bool);
    void SetStop(bool isStopped);
    void Forward();  // plays one step while paused
    void Skip();     // skips to the end of the turn; a second call stops it
    void ResetSkipStatus();
    void HideStopAndForward();  // other buttons replace them
    engine::Event<void()> OnChange;

    // Shows the state on the given buttons.
    static void ShowState(engine::Button& stop, engine::Button& forward, bool isStopped);

private:
    void ShowSkip();
    ShownBattle& battle_;
    WatchedBattle& watched_;
    engine::Ref<engine::Button> StopReplayBtn, ReplayForwardBtn, ReplaySkipBtn;
};
}  // namespace battle
