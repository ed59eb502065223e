// Countdowns that their owner advances once a frame. They stand still while the game's time does. Routines that wait
// (engine::Seconds) need no owner, and do this everywhere else.
#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/core/event.h"
#include "engine/core/routine.h"

namespace quivel {
class Timer {
public:
    Timer(float time, std::function<void()> onEnd);
    virtual ~Timer() = default;

    float RemainTimeSec;
    bool IsEnd = false;  // it has fired, or was cancelled
    engine::Event<void()> onEndEvent;

    virtual void Update();
    void CallEvent();  // now; nothing else changes. Throws without anybody to call.
    void Cancel() { IsEnd = true; }

    // For any component to start: process comes after that many seconds.
    static engine::Routine DelayMethod(float waitTime, std::function<void()> process);

protected:
    bool Advance();  // true: its time has just run out
};

// Fires again and again. Its own event cannot cancel it, others can.
class RepeatTimer : public Timer {
public:
    RepeatTimer(float time, std::function<void()> onEnd) : Timer(time, std::move(onEnd)), interval(time) {}
    const float interval;
    void Update() override;
    void OnFinish();  // as if the time had run out now

private:
    void Restart() { IsEnd = false, RemainTimeSec = interval; }
};

// Advances timers together and drops those that have ended. Whoever made one may keep it, to cancel it.
class TimerMgr {
public:
    using Shared = std::shared_ptr<Timer>;
    std::vector<Shared> timerList;

    void Add(Shared timer) { timerList.push_back(std::move(timer)); }
    void Remove(const Shared&);
    void Update();
    void Flush();  // fires all, those with the least time first, whether they have ended or not
    void Dispose() { timerList.clear(); }
};
}  // namespace quivel
