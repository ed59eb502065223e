// A reference that may outlive what it refers to: it then reads as none, and throws when it is used.
#pragma once
#include <concepts>
#include <cstdint>
#include <stdexcept>

namespace engine {
struct NoneError : std::runtime_error {
    using std::runtime_error::runtime_error;
};
[[noreturn]] void ThrowNone();  // a reference to nothing, or to something destroyed, was followed

struct Handle {
    std::uint32_t slot = 0, life = 0;
    bool operator==(const Handle&) const = default;
};

// Base of scene objects, components and loaded assets. Main thread only.
class Referable {
public:
    Handle GetHandle() const { return handle_; }
    static bool IsAlive(Handle h) { return lives_[h.slot] == h.life && h.slot; }

protected:
    Referable();
    Referable(const Referable&) : Referable() {}
    Referable& operator=(const Referable&) { return *this; }
    virtual ~Referable();
    void Retire();  // from now on every reference reads as none

private:
    Handle handle_;
    static std::uint32_t* lives_;  // by slot; slot 0 is none. Never freed: statics may go after it.
};

template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* to) : to_(to), handle_(to ? to->GetHandle() : Handle{}) {}
    Ref(T& to) : Ref(&to) {}
    template <class U>
    requires std::convertible_to<U*, T*> Ref(const Ref<U>& other) : Ref(static_cast<T*>(other.Get())) {}

    T* Get() const { return Referable::IsAlive(handle_) ? to_ : nullptr; }
    T& operator*() const {
        if (!Referable::IsAlive(handle_)) ThrowNone();
        return *to_;
    }
    T* operator->() const { return &**this; }
    explicit operator bool() const { return Referable::IsAlive(handle_); }
    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
    friend bool operator==(const Ref& a, std::nullptr_t) { return !a; }

private:
    T* to_ = nullptr;
    Handle handle_;
};
}  // namespace engine
