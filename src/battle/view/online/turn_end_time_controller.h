// How long the player's turn may last in an online battle. In the last seconds the button that ends it shakes harder and
// harder; then the turn ends by itself, whatever he holds or chooses. Who lets a turn pass without a touch gets less
// time for the next one. Bodies: turn_end_time_controller.cpp.
#pragma once
#include <optional>
#include <string>

#include "battle/show/vfx_mgr.h"
#include "battle/time_limits.h"
#include "engine/core/event.h"
#include "engine/core/ref.h"

namespace quivel {
class Effect;
}

namespace battle {
class OnlineBattle;
class ShownBattle;

float SecondsSince(double serverTime);  // by the server's clock, in seconds since 1970; 0: it isn't known

class TurnEndAlert {  // the light over the button that ends a turn, in its last seconds
public:
    static constexpr float ALERT_TIME = 20;
    bool Show(ShownBattle&, float secondsLeft);  // once a frame. True: now it begins
    void Stop();
    static float GetEffectScaleByTime(float secondsLeft);

private:
    bool _isAlertEffect = false;
    engine::Ref<quivel::Effect> _alertEffect;
};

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
    void UpdateTimeoutTurnEnd();
    void SetDecrementFlag(bool isDecrement);  // of the next turn
    bool IsOver() const;                      // or about to be
    bool CompulsionTurnEnd();                 // false: not yet

    // Its own diary, which is only handed on if the time was counted when it was not the player's turn.
    void AddTurnEndTimerLog(const std::string& text);
    void BattleEndToTraceLog();
    std::string _opponentTurnTurnEndLogMessage;
    bool _isOpponentTurnTimerUpdateLog = false, _isTurnStartTimeCheckLog = false;
    int _logAddNum = 0;

    ShownBattle& battle_;
    OnlineBattle* online_;
    double _startTicks = 0;
    TurnTime& time_;
    bool _isMovingTurnEndTimer = false;
    TurnEndAlert alert_;
    TIMEOUT_TURNEND_SCENE _timeoutTurnEndScene = TIMEOUT_TURNEND_SCENE::NONE;
    std::optional<TouchLock> _canNotTouchVfx;
    engine::Event<void()>::Token active_, pushed_;
};
}  // namespace battle
