// The turn timer of online battles. In the last seconds the button that ends the turn shakes. Then the turn ends,
// whatever the player is doing. A player who doesn't touch the screen during a turn gets less time for the next one.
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

float SecondsSince(double serverTime);  // serverTime: seconds since 1970 on the server's clock, 0 if unknown

// Which time limit applies. It is restored after an interruption.
struct TurnTime {
    bool IsShort = false, IsNextShort = true;  // IsNextShort becomes false when the player touches the screen
};

class TurnEndTimeController {
public:
    static constexpr float MaxSecond = TURN_TIME_LIMIT, DecrementSecond = 20, ALERT_TIME = TurnEndAlert::ALERT_TIME;
    // Without an OnlineBattle, the opponent is an AI and no messages are sent.
    TurnEndTimeController(ShownBattle&, OnlineBattle*, TurnTime&);
    void Update();                              // call it once a frame
    void StartCountDown(std::string_view why);  // `why` is only logged
    void EndCountDown(std::string_view why);
    bool IsCountdownRunning() const { return _isMovingTurnEndTimer; }
    float GetMaxSecond() const { return time_.IsShort ? DecrementSecond : MaxSecond; }

private:
    enum class TIMEOUT_TURNEND_SCENE { NONE, TURNEND_OPERATION, EFFECT_STOP };
    void UpdateTimerCountDown();
    void ShowTimeLeft(float seconds);
    void UpdateTimeoutTurnEnd();
    void SetDecrementFlag(bool isDecrement);  // whether the next turn is shorter
    bool IsOver() const;                      // the battle has ended or is about to end
    bool CompulsionTurnEnd();                 // false: the turn can't be ended yet

    ShownBattle& battle_;
    OnlineBattle* online_;
    double _startTicks = 0;
    TurnTime& time_;
    bool _isMovingTurnEndTimer = false;
    bool _isTurnStartTimeCheckLog = false;  // the time limit of this turn has been logged
    TurnEndAlert alert_;
    TurnTimeDiary diary_;
    TIMEOUT_TURNEND_SCENE _timeoutTurnEndScene = TIMEOUT_TURNEND_SCENE::NONE;
    std::optional<TouchLock> _canNotTouchVfx;
    engine::Event<void()>::Token active_, pushed_;
};
}  // namespace battle
