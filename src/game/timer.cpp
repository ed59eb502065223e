/*
 * Counts timers down by each frame's time and calls their events when it runs out. Advance is the
 * shared step; a plain timer then stays ended, while a repeating one starts over. TimerMgr updates
 * its list and drops the ended ones.
 */
#include "timer.h"

#include <algorithm>

#include "engine/core/ref.h"
#include "engine/core/world.h"

namespace quivel {
Timer::Timer(float time, std::function<void()> onEnd) : RemainTimeSec(time) {
    // A null function isn't added, because CallEvent relies on an empty event to detect missing
    // subscribers.
    if (onEnd) onEndEvent.Add(std::move(onEnd));
}

void Timer::CallEvent() {
    if (!onEndEvent) engine::ThrowNone();
    onEndEvent();
}

bool Timer::Advance() {
    if (IsEnd) return false;
    RemainTimeSec -= engine::World::Get().clock().deltaTime;
    // With 0.01 seconds left and a frame of 0.016, the rest is -0.006 and the timer ends.
    return IsEnd = RemainTimeSec <= 0;
}
void Timer::Update() {
    if (Advance()) CallEvent();
}

engine::Routine Timer::DelayMethod(float waitTime, std::function<void()> process) {
    co_await engine::Seconds(waitTime);
    if (process) process();
}

void RepeatTimer::Update() {
    if (!Advance()) return;
    CallEvent();
    Restart();
}
void RepeatTimer::OnFinish() {
    CallEvent();
    Restart();
}

void TimerMgr::Remove(const Shared& timer) {
    auto const at = std::ranges::find(timerList, timer);
    if (at != timerList.end()) timerList.erase(at);
}

void TimerMgr::Update() {
    // Events can add and remove timers, so this loops over a copy, from the last to the first.
    auto const now = timerList;
    for (auto timer = now.rbegin(); timer != now.rend(); ++timer) {
        // An event earlier in this pass may have removed this timer.
        if (std::ranges::find(timerList, *timer) == timerList.end()) continue;
        (*timer)->Update();
        // A repeating timer has already cleared IsEnd, so it stays.
        if ((*timer)->IsEnd) Remove(*timer);
    }
}

void TimerMgr::Flush() {
    auto now = timerList;
    std::ranges::stable_sort(now, {}, [](auto& timer) { return timer->RemainTimeSec; });
    for (auto& timer : now) timer->CallEvent();
    timerList.clear();
}
}  // namespace quivel
