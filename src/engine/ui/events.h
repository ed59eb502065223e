// What an object hears of the pointer and the keys. The topmost enabled collider under the pointer gets it; whoever
// wants to hear adds to, replaces or clears the slots of the object's one listener.
#pragma once
#include "engine/core/event.h"
#include "engine/core/game_object.h"
#include "engine/input/input.h"

namespace engine {
class Label;
class World;

// A single callback that may answer. As with events, copies start without it.
template <class Signature>
class Callback : public std::function<Signature> {
public:
    using std::function<Signature>::function;
    using std::function<Signature>::operator=;
    Callback() = default;
    Callback(const Callback&) : std::function<Signature>() {}
    Callback& operator=(const Callback&) { return *this; }
};

class EventListener : public Component {
public:
    static EventListener& Get(GameObject& object) { return object.NeedComponent<EventListener>(); }
    Event<void(GameObject&)> onClick, onDoubleClick, onDragStart, onDragEnd, onSubmit;
    Event<void(GameObject&, bool)> onPress, onHover, onSelect;
    Event<void(GameObject&, Vec2)> onDrag;  // in pixels
    // While something is dragged over this one, itself included.
    Event<void(GameObject&, GameObject&dragged)> onDragOver, onDragOut, onDrop;
    Event<void(GameObject&, float)> onScroll;
    Event<void(GameObject&, Key)> onKey;
    void Start() override;
};

// A component that hears the same for its object, before the listener's slots.
class PointerTarget : public Component {
public:
    virtual void OnPress(bool /*isPressed*/) {}
    virtual void OnClick() {}
    virtual void OnDoubleClick() {}
    virtual void OnHover(bool /*isOver*/) {}
    virtual void OnDragStart() {}
    virtual void OnDrag(Vec2 /*pixels*/) {}
    virtual void OnDragEnd() {}
    virtual void OnDragOver(GameObject& /*dragged*/) {}
    virtual void OnDragOut(GameObject& /*dragged*/) {}
    virtual void OnDrop(GameObject& /*dragged*/) {}
    virtual void OnScroll(float) {}
    virtual void OnSelect(bool /*isSelected*/) {}
    virtual void OnKey(Key) {}
    virtual void OnText(std::string_view) {}
};

// Tells objects what the player does. One for all.
class UiEvents {
public:
    static UiEvents& Get();
    void Install(World&);  // takes part in its frames
    void Step();

    // As if the player had done it; whether the object heard of it.
    bool Click(GameObject&);
    void Select(GameObject*);
    GameObject* Selected() const { return selected_.Get(); }
    GameObject* Pressed() const { return pressed_.Get(); }
    // While callbacks run: who caused them.
    GameObject* Current() const { return current_.Get(); }
    void CancelClick() { isClickable_ = false; }  // the present press has become something else

    Event<void(GameObject&)> onAnyClick;  // before the object's own
    // Pixels. What listens to drags is no longer clicked once it was dragged so far.
    float dragThreshold = 10, clickThreshold = 40;

private:
    void Hover(GameObject*);
    void Begin(GameObject*);
    void Move();
    void Over(GameObject*);
    void End(bool isCanceled);
    void Keys();
    template <class To, class Slot>
    void Tell(GameObject&, To&&, Slot&&);
    Ref<GameObject> hovered_, pressed_, dragged_, over_, selected_, current_, lastClicked_;
    Vec2 travelled_{0};
    double lastClick_ = -1;
    int idle_ = 0;
    bool isClickable_ = false;
};

// The link of a label's text under the pointer; "" if there is none.
std::string UrlUnderPointer(const Label&);
}  // namespace engine
