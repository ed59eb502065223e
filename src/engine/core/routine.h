// A flow that goes on over later frames. Its first step runs inside the call that starts it; it ends for good with
// its host object, and whatever it holds is released by destructors. Parameters by value, no capturing lambdas.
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

// What a routine can wait for. Anything with such a shape can be awaited.
struct Wait {
    enum class Kind : unsigned char { Frame, Scaled, Real, EndOfFrame, FixedStep, Until } kind = Kind::Frame;
    float seconds = 0;
    std::function<bool()> done;  // asked once a frame
};
inline Wait NextFrame() { return {}; }
inline Wait Seconds(float scaled) { return {Wait::Kind::Scaled, scaled, {}}; }  // 0: the next frame
inline Wait RealSeconds(float seconds) { return {Wait::Kind::Real, seconds, {}}; }
inline Wait EndOfFrame() { return {Wait::Kind::EndOfFrame, 0, {}}; }
inline Wait FixedStep() { return {Wait::Kind::FixedStep, 0, {}}; }
inline Wait Until(std::function<bool()> done) { return {Wait::Kind::Until, 0, std::move(done)}; }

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
    ~Routine();
    explicit operator bool() const { return bool(handle_); }

    struct Awaiter;
    Awaiter operator co_await() &&;  // another routine: part of this one, so it ends with it

private:
    friend class RoutineList;
    Handle handle_;
};

// Names a started routine. Stopping one that has ended does nothing; a wait for it ends in any case.
class RunningRoutine {
public:
    bool IsDone() const;
    void Stop() const;

private:
    friend class RoutineList;
    struct State;
    std::weak_ptr<State> state_;
};
}  // namespace engine
