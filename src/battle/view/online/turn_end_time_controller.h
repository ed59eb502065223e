// How long the player's turn may last in an online battle. In the last seconds the button that ends it shakes harder and
// harder; then the turn ends by itself, whatever he holds or chooses. Who lets a turn pass without a touch gets less
// time for the next one. Bodies: turn_end_time_controller.cpp.
#pragma once
#include <optional>
#include <string_view>

#include "battle/show/vfx_mgr.h"
#include "battle/time_limits.h"
#include "battle/view/online/turn_end_alert.h"
#include "battle/view/online/turn_time_diary.h"
#include "engine/core/event.h"

namespace battle {
class OnlineBattle;
class ShownBattle;

float SecondsSince(double serverTime);  // by the server's clock, in seconds since 1970; 0: it isn't known

// How much of it the player has: it goes on after a break as it was.
struct TurnTime {
    bool IsShort = false, IsNextShort = true;  // unless he touches anything
};

class TurnEndTimeController {
public:
    static constexpr float MaxSecond = TURN_TIME_LIMIT, DecrementSecond = 20, ALERT_TIME = TurnEndAlert::ALERT_TIME;
    // No OnlineBattle: against the computer, nobody else hears of it.
    TurnEndTimeController(ShownBattle&, OnlineBattle*, TurnTime&);
    void Update();                              // once a frame
    void StartCountDown(std::string_view why);  // for the diary
    void EndCountDown(std::string_view why);
    bool IsCountdownRunning() const { return _isMovingTurnEndTimer; }
    float GetMaxSecond() const { return time_.IsShort ? DecrementSecond : MaxSecond; }

private:
    enum class TIMEOUT_TURNEND_SCENE { NONE, TURNEND_OPERATION, EFFECT_STOP };
    void UpdateTimerCountDown();
    void ShowTimeLeft(float seconds);
    void UpdateTimeoutTurnEnd();
    void SetDecrementFlag(bool isDecrement);  // of the next turn
    bool IsOver() const;                      // or about to be
    bool CompulsionTurnEnd();                 // false: not yet

    ShownBattle& battle_;
    OnlineBattle* online_;
    double _startTicks = 0;
    TurnTime& time_;
    bool _isMovingTurnEndTimer = false;
    bool _isTurnStartTimeCheckLog = false;  // the diary knows how much he has
    TurnEndAlert alert_;
    TurnTimeDiary diary_;
    TIMEOUT_TURNEND_SCENE _timeoutTurnEndScene = TIMEOUT_TURNEND_SCENE::NONE;
    std::optional<TouchLock> _canNotTouchVfx;
    engine::Event<void()>::Token active_, pushed_;
};
}  // namespace battle
