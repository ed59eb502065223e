// A reference that becomes null when its target is destroyed. Using a null reference throws.
#pragma once
#include <concepts>
#include <cstdint>
#include <stdexcept>

namespace engine {
struct NoneError : std::runtime_error {
    using std::runtime_error::runtime_error;
};
[[noreturn]] void ThrowNone();  // called when a null reference is used

struct Handle {
    std::uint32_t slot = 0, life = 0;
    bool operator==(const Handle&) const = default;
};

// Base class of scene objects, components and loaded assets. Main thread only.
class Referable {
public:
    Handle GetHandle() const { return handle_; }
    static bool IsAlive(Handle h) { return lives_[h.slot] == h.life && h.slot; }

protected:
    Referable();
    Referable(const Referable&) : Referable() {}
    Referable& operator=(const Referable&) { return *this; }
    virtual ~Referable();
    void Retire();  // makes all references to it null

private:
    Handle handle_;
    // by slot; slot 0 means null. Never freed, because static objects may be destroyed later.
    static std::uint32_t* lives_;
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
