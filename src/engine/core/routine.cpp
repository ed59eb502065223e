#include "hooks.h"
#include "world_inside.h"

namespace engine {
// ---- co_await

Routine::WaitAwaiter Routine::promise_type::await_transform(Wait wait) {
    const Clock& clock = World::Get().clock();
    // The small difference makes up for rounding, which could cost a frame.
    state->due = (wait.kind == Wait::Kind::Real ? clock.unscaledTime : clock.time) + double(wait.seconds) - 1e-5;
    state->frame = clock.frameCount;
    state->wait = std::move(wait);
    return {state};
}

void Routine::WaitAwaiter::await_resume() const {
    if (state->error) std::rethrow_exception(std::exchange(state->error, nullptr));
}

bool Routine::OtherAwaiter::await_ready() const noexcept {
    auto const it = other.lock();
    return !it || it->ended || it.get() == state;
}

void Routine::OtherAwaiter::await_suspend(std::coroutine_handle<>) const {
    state->wait = {Wait::Kind::Other, 0, {}};
    other.lock()->waiters.push_back(state->weak_from_this());
}

void Routine::NestedAwaiter::await_suspend(Handle caller) const noexcept {
    auto& promise = nested.handle_.promise();
    promise.caller = caller;
    promise.state = caller.promise().state;
    promise.state->top = nested.handle_;
    promise.state->again = true;
}

void Routine::NestedAwaiter::await_resume() const {
    if (nested.handle_ && nested.handle_.promise().error) std::rethrow_exception(nested.handle_.promise().error);
}

void Routine::promise_type::Final::await_suspend(Handle handle) const noexcept {
    auto& promise = handle.promise();
    promise.state->top = promise.caller;
    promise.state->again = bool(promise.caller);
}

// ---- the list of routines

RoutineList& RoutineList::Get() { return World::Get().inside().routines; }

bool RunningRoutine::IsDone() const {
    auto const state = state_.lock();
    return !state || state->ended;
}
void RunningRoutine::Stop() const {
    if (auto const state = state_.lock()) RoutineList::Get().Stop(state);
}

RunningRoutine RoutineList::Start(Component& host, Routine routine) {
    RunningRoutine running;
    if (!routine) return running;
    auto state = std::make_shared<RoutineState>();
    state->top = routine.handle_;
    state->top.promise().state = state.get();
    state->root = std::move(routine);
    state->host = &host;
    ++host.routines_;
    all_.push_back(state);
    running.state_ = state;
    Resume(state);
    return running;
}

void RoutineList::Resume(const std::shared_ptr<RoutineState>& state) {
    state->running = true;
    do {
        state->again = false;
        state->top.resume();
    } while (state->again && !state->ended);
    state->running = false;
    if (state->ended) {  // it stopped itself
        state->root = {};
        return;
    }
    if (state->top) return;
    auto const error = state->root.handle_.promise().error;
    Component& host = *state->host;
    End(*state);
    if (error) Guarded(host, "routine", [&] { std::rethrow_exception(error); });
}

void RoutineList::End(RoutineState& state) {
    state.ended = true;
    ++ended_;
    --state.host->routines_;
    ready_.insert(ready_.end(), state.waiters.begin(), state.waiters.end());
    state.waiters.clear();
    if (!state.running) Routine(std::move(state.root));
}

void RoutineList::Stop(const std::shared_ptr<RoutineState>& state) {
    if (!state->ended) End(*state);
}

void RoutineList::StopAll(const Component& host) {
    for (std::size_t i = 0; host.routines_ && i < all_.size(); ++i)
        if (auto const state = all_[i]; state->host == &host) Stop(state);
}

template <class IsReady>
void RoutineList::Pass(IsReady isReady) {
    for (std::size_t i = 0, count = all_.size(); i < count; ++i)
        if (auto* state = all_[i].get(); !state->ended && isReady(*state) && !state->ended)
            Resume(std::shared_ptr(all_[i]));
    while (!ready_.empty())
        for (auto& waiter : std::exchange(ready_, {}))
            if (auto const state = waiter.lock(); state && !state->ended) Resume(state);
    if (ended_ > 0) {
        std::erase_if(all_, [](auto& state) { return state->ended; });
        ended_ = 0;
    }
}

void RoutineList::Run() {
    Pass([this](RoutineState& s) {
        if (s.frame == clock_.frameCount) return false;
        switch (s.wait.kind) {
            case Wait::Kind::Frame:
                return true;
            case Wait::Kind::Scaled:
                return clock_.time >= s.due;
            case Wait::Kind::Real:
                return clock_.unscaledTime >= s.due;
            case Wait::Kind::Until:
                try {
                    return !s.wait.done || s.wait.done();
                } catch (...) {
                    s.error = std::current_exception();
                    return true;
                }
            default:
                return false;
        }
    });
}

void RoutineList::Run(Wait::Kind kind) {
    Pass([kind](RoutineState& s) { return s.wait.kind == kind; });
}
}  // namespace engine
