// Events of the pointer and keys for an object. The topmost enabled collider under the pointer receives them. Each
// object has one EventListener, to which code adds its callbacks.
#pragma once
#include "engine/core/event.h"
#include "engine/core/game_object.h"
#include "engine/input/input.h"

namespace engine {
class Label;
class World;

// A single callback, which can return a value. Copies start without it, as with events.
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
    // When another object is dragged over this one. Also raised for the dragged object itself.
    Event<void(GameObject&, GameObject&dragged)> onDragOver, onDragOut, onDrop;
    Event<void(GameObject&, float)> onScroll;
    Event<void(GameObject&, Key)> onKey;
    void Start() override;
};

// A component that receives the events of its object, before the EventListener does.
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

// Sends the player's input to objects. There is one for the program.
class UiEvents {
public:
    static UiEvents& Get();
    void Install(World&);  // adds it to the world's frames
    void Step();

    // Acts as if the player had clicked the object. Returns false if it is inactive or has no enabled collider.
    bool Click(GameObject&);
    void Select(GameObject*);
    GameObject* Selected() const { return selected_.Get(); }
    GameObject* Pressed() const { return pressed_.Get(); }
    // During callbacks: the object that caused them.
    GameObject* Current() const { return current_.Get(); }
    void CancelClick() { isClickable_ = false; }  // the current press no longer counts as a click

    Event<void(GameObject&)> onAnyClick;  // raised before the object's own callbacks
    // In pixels: from here on a press is a drag; from here on an object that listens to drags can't be clicked.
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

// Returns the link in a label's text under the pointer, or "".
std::string UrlUnderPointer(const Label&);
}  // namespace engine
