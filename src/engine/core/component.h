// Behaviour of an object. The frame loop only calls hooks that the class overrides.
#pragma once
#include <any>
#include <span>
#include <string_view>

#include "binder.h"
#include "ref.h"
#include "routine.h"

namespace engine {
class GameObject;
class World;

class Component : public Referable {
public:
    Component() = default;
    ~Component() override;

    GameObject& gameObject() const { return *object_; }
    bool Enabled() const { return enabled_; }
    void SetEnabled(bool);
    bool IsActiveAndEnabled() const;
    void Destroy();  // at the end of the frame

    // Life cycle. Awake and OnEnable run inside the call that creates the component if its object is active, otherwise
    // when the object is first activated. Start runs once before the first update, never inside the creating call, so
    // that the caller can configure the component first.
    virtual void Awake() {}
    virtual void OnEnable() {}
    virtual void Start() {}
    virtual void FixedUpdate() {}
    virtual void Update() {}
    virtual void LateUpdate() {}
    virtual void OnDisable() {}
    virtual void OnDestroy() {}
    virtual void OnApplicationPause(bool /*paused*/) {}
    virtual void OnApplicationFocus(bool /*focused*/) {}
    virtual void OnApplicationQuit() {}

    virtual void Fields(Binder&) {}

    // Operations that can be called by name.
    struct Call {
        std::string_view name;
        void (*run)(Component&, const std::any& argument);
    };
    virtual std::span<const Call> Calls() const { return {}; }
    bool SendMessage(std::string_view name, const std::any& argument = {});  // returns true if this operation exists
    // Calls the operation after `delay` seconds, before that frame's updates. If `repeat` is above 0, continues to call
    // it, with that many seconds between.
    void Invoke(std::string_view name, float delay, float repeat = -1);
    void CancelInvoke(std::string_view name = {});  // "": all

    RunningRoutine StartRoutine(Routine);  // if the object is inactive, starts nothing and logs a warning
    void StopAllRoutines();

protected:
    // A copy keeps the field values, but has its own object, subscribers and routines.
    Component(const Component& other) : Referable(other), enabled_(other.enabled_) {}
    Component& operator=(const Component&) = delete;

private:
    friend class GameObject;
    friend class World;
    friend void BindFields(Component&);
    friend void SkipBinding(Component&);
    friend class RoutineList;
    friend struct Copier;
    friend struct HookLists;
    void Settle();  // calls the hooks that its state requires
    void End();     // calls the last hooks, only once
    void Remove();  // removes it for good; the memory is freed at the end of the frame
    GameObject* object_ = nullptr;
    const ComponentType* type_ = nullptr;
    int places_[3] = {-1, -1, -1};  // index in each list of per-frame hooks
    int routines_ = 0;
    bool bound_ = false;  // its fields were filled from a template
    // running_: between OnEnable and OnDisable; doomed_: will be destroyed at the end of the frame; ending_: End was
    // called; queued_: waits for Start
    bool enabled_ = true, awake_ = false, started_ = false, running_ = false, doomed_ = false, ending_ = false,
         queued_ = false;
};

// What the engine knows about a component class.
struct ComponentType {
    enum Hook : unsigned { FixedUpdate = 1, Update = 2, LateUpdate = 4, Pause = 8, Focus = 16, Quit = 32 };
    Component* (*make)();
    Component* (*copy)(const Component&);
    bool (*is)(const Component&);
    unsigned hooks;
};

namespace detail {
// True for a hook that nobody has overridden: &T::Update then still has Component's type, not the type of T.
template <class Hook>
inline constexpr bool IsInherited = false;
template <class... A>
inline constexpr bool IsInherited<void (Component::*)(A...)> = true;
}  // namespace detail

template <class T>
const ComponentType& TypeOf() {
    static constexpr auto make = []() -> Component* {
        if constexpr (std::is_default_constructible_v<T> && !std::is_abstract_v<T>)
            return new T;
        else
            return nullptr;
    };
    static constexpr auto copy = [](const Component& other) -> Component* {
        if constexpr (std::is_copy_constructible_v<T> && !std::is_abstract_v<T>)
            return new T(static_cast<const T&>(other));
        else
            return nullptr;
    };
    static constexpr auto is = [](const Component& c) {
        if constexpr (std::is_same_v<T, Component>)
            return true;
        else
            return dynamic_cast<const T*>(&c) != nullptr;
    };
    static constexpr unsigned hooks =
        (detail::IsInherited<decltype(&T::FixedUpdate)> ? 0u : ComponentType::FixedUpdate) |
        (detail::IsInherited<decltype(&T::Update)> ? 0u : ComponentType::Update) |
        (detail::IsInherited<decltype(&T::LateUpdate)> ? 0u : ComponentType::LateUpdate) |
        (detail::IsInherited<decltype(&T::OnApplicationPause)> ? 0u : ComponentType::Pause) |
        (detail::IsInherited<decltype(&T::OnApplicationFocus)> ? 0u : ComponentType::Focus) |
        (detail::IsInherited<decltype(&T::OnApplicationQuit)> ? 0u : ComponentType::Quit);
    static constexpr ComponentType type{make, copy, is, hooks};
    return type;
}
}  // namespace engine
