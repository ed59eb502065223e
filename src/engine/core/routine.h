// A function that continues over several frames. Its first step runs inside the call that starts it. It ends when
// its host's object is hidden or destroyed, but not when only the host itself is disabled. Destructors then release
// what it holds. Pass parameters by value, and use no capturing lambdas.
//     Routine FadeOut(Ref<DialogBase> d) { co_await Seconds(0.3f); d->Close(); }
//     host.StartRoutine(FadeOut(dialog));
#pragma once
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <utility>

namespace engine {
class Component;
struct RoutineState;

// What a routine can wait for.
struct Wait {
    enum class Kind : unsigned char { Frame, Scaled, Real, EndOfFrame, FixedStep, Until, Other } kind = Kind::Frame;
    float seconds = 0;
    std::function<bool()> done;  // checked once a frame
};
inline Wait NextFrame() { return {}; }
inline Wait Seconds(float scaled) { return {Wait::Kind::Scaled, scaled, {}}; }  // 0: waits for the next frame
inline Wait RealSeconds(float seconds) { return {Wait::Kind::Real, seconds, {}}; }
inline Wait EndOfFrame() { return {Wait::Kind::EndOfFrame, 0, {}}; }
inline Wait FixedStep() { return {Wait::Kind::FixedStep, 0, {}}; }
inline Wait Until(std::function<bool()> done) { return {Wait::Kind::Until, 0, std::move(done)}; }

// A handle to a started routine. Stopping it after its end does nothing. Waiting for it always ends.
class RunningRoutine {
public:
    bool IsDone() const;
    void Stop() const;

private:
    friend class RoutineList;
    friend class Routine;
    std::weak_ptr<RoutineState> state_;
};

class Routine {
public:
    struct promise_type;
    using Handle = std::coroutine_handle<promise_type>;

    Routine() = default;
    explicit Routine(Handle handle) : handle_(handle) {}
    Routine(Routine&& other) noexcept : handle_(std::exchange(other.handle_, nullptr)) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(handle_, other.handle_);
        return *this;
    }
    ~Routine() {
        if (handle_) handle_.destroy();
    }
    explicit operator bool() const { return bool(handle_); }

private:
    friend class RoutineList;
    struct WaitAwaiter;    // for a Wait
    struct OtherAwaiter;   // for another started routine
    struct NestedAwaiter;  // for a nested routine, which ends with this one and passes its exceptions on
    Handle handle_;
};

struct Routine::WaitAwaiter {
    RoutineState* state;
    bool await_ready() const noexcept { return false; }
    void await_suspend(std::coroutine_handle<>) const noexcept {}
    void await_resume() const;  // rethrows an exception of the condition
};

struct Routine::OtherAwaiter {
    RoutineState* state;
    std::weak_ptr<RoutineState> other;
    bool await_ready() const noexcept;
    void await_suspend(std::coroutine_handle<>) const;
    void await_resume() const noexcept {}
};

struct Routine::NestedAwaiter {
    Routine nested;
    bool await_ready() const noexcept { return !nested.handle_; }
    void await_suspend(Handle caller) const noexcept;
    void await_resume() const;
};

struct Routine::promise_type {
    RoutineState* state = nullptr;  // of the started routine that this belongs to
    Handle caller;                  // the routine that waits for this one
    std::exception_ptr error;

    struct Final {
        bool await_ready() const noexcept { return false; }
        void await_suspend(Handle) const noexcept;
        void await_resume() const noexcept {}
    };
    Routine get_return_object() { return Routine(Handle::from_promise(*this)); }
    std::suspend_always initial_suspend() const noexcept { return {}; }
    Final final_suspend() const noexcept { return {}; }
    void return_void() const noexcept {}
    void unhandled_exception() noexcept { error = std::current_exception(); }

    WaitAwaiter await_transform(Wait);
    NestedAwaiter await_transform(Routine nested) { return {std::move(nested)}; }
    OtherAwaiter await_transform(const RunningRoutine& other) { return {state, other.state_}; }
    // Any work with an isDone flag, such as the loading of a scene.
    template <class T>
    requires requires(const T& work) { bool(work.isDone); }
    WaitAwaiter await_transform(std::shared_ptr<T> work) {
        return await_transform(Until([work = std::move(work)] { return !work || bool(work->isDone); }));
    }
};
}  // namespace engine
