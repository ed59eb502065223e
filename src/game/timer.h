// Countdowns. Their owner must update them once a frame. They pause with the game's time. Routines that wait
// (engine::Seconds) need no owner, and are used everywhere else.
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
    bool IsEnd = false;  // it has ended or was cancelled
    engine::Event<void()> onEndEvent;

    virtual void Update();
    void CallEvent();  // calls the event now and changes nothing else; throws if it has no subscribers
    void Cancel() { IsEnd = true; }

    // Calls `process` after this many seconds. Any component can start it.
    static engine::Routine DelayMethod(float waitTime, std::function<void()> process);

protected:
    bool Advance();  // returns true if its time has just ended
};

// Repeats. Its own event can't cancel it, but other code can.
class RepeatTimer : public Timer {
public:
    RepeatTimer(float time, std::function<void()> onEnd) : Timer(time, std::move(onEnd)), interval(time) {}
    const float interval;
    void Update() override;
    void OnFinish();  // acts as if the time had just ended

private:
    void Restart() { IsEnd = false, RemainTimeSec = interval; }
};

// Updates timers together and removes those that have ended. Keep the pointer to cancel a timer.
class TimerMgr {
public:
    using Shared = std::shared_ptr<Timer>;
    std::vector<Shared> timerList;

    void Add(Shared timer) { timerList.push_back(std::move(timer)); }
    void Remove(const Shared&);
    void Update();
    void Flush();  // calls all events, also of timers that have ended; those with the least time left come first
    void Dispose() { timerList.clear(); }
};
}  // namespace quivel
