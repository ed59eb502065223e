// Buttons, toggles, sliders and objects to drag.
#pragma once
#include <optional>

#include "engine/input/picking.h"
#include "events.h"
#include "widget.h"

namespace engine {
// Marks the control whose callbacks run, as long as this object exists: Speaking<Button> const speaking(button);
template <class T>
class Speaking {
public:
    explicit Speaking(T& control) : former_(std::exchange(now_, Ref<T>(control))) {}
    ~Speaking() { now_ = former_; }
    Speaking(const Speaking&) = delete;
    Speaking& operator=(const Speaking&) = delete;
    static T* Now() { return now_.Get(); }

private:
    static inline Ref<T> now_;
    Ref<T> former_;
};

class Button : public PointerTarget {
public:
    Ref<Widget> target;  // the widget whose look changes; null: the one on the same object, or the first one below
    // If unset, `normal` is the target's colour, and the others are calculated from it.
    std::optional<Color> normal, hover, pressed, disabledColor;
    float duration = 0.1f;
    std::string normalSprite, hoverSprite, pressedSprite, disabledSprite;  // "": the normal one
    bool pixelSnap = false;  // a new sprite sets the size to that of its picture
    float pressedScale = 1;
    std::string sound;      // OnAnySound plays it after a click
    Event<void()> onClick;  // called in the order in which they were added

    bool IsEnabled() const;
    void SetIsEnabled(bool);  // a disabled button looks disabled and ignores touches
    enum class State { Normal, Hover, Pressed, Disabled };
    void SetState(State, bool immediately);
    State GetState() const { return state_; }
    void SetNormalSprite(std::string_view name);  // visible at once if the button looks normal
    Color ColorOf(State) const;

    static Button* Current() { return Speaking<Button>::Now(); }  // the button whose callbacks run
    static Event<void(const std::string& sound, Button&)>& OnAnySound();

    void Awake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnPress(bool) override;
    void OnHover(bool) override;
    void OnDragOver(GameObject&) override;
    void OnDragOut(GameObject&) override;
    void OnClick() override;
    void Fields(Binder&) override;

private:
    void ShowSprite();
    State state_ = State::Normal;
    std::string before_;  // the sprite before it was pressed
    std::string unlit_;   // the unlit sprite while the lit one is shown
    Vec3 scale_{1};       // the scale before it was pressed
};

class Toggle : public PointerTarget {
public:
    bool startsActive = false;  // the first state; after the start, the current one
    bool optionCanBeNone = false;
    int group = 0;  // only one toggle of a group can be on; 0: no group
    Ref<Widget> activeSprite;
    Event<void()> onChange;          // raised for the first state, then for each change
    Callback<bool(bool)> validator;  // can refuse a change

    bool Value() const { return startsActive; }
    void Set(bool, bool notify = true);  // before the toggle was shown, this sets its first state
    static Toggle* Current() { return Speaking<Toggle>::Now(); }
    static Toggle* GetActiveToggle(int group);

    void OnEnable() override;
    void OnDisable() override;
    void Start() override;
    void OnClick() override { Set(!Value()); }
    void Fields(Binder&) override;

private:
    void Take(bool value, bool notify);
    const Toggle* startedAs_ = nullptr;  // lets a copy start again, with the current state
};

class Slider : public PointerTarget {  // also a gauge, if it has no collider
public:
    enum class Direction { LeftToRight, RightToLeft, BottomToTop, TopToBottom };
    Ref<Widget> background, foreground, thumb;  // parts with their own collider can be dragged
    Direction direction = Direction::LeftToRight;
    int numberOfSteps = 0;
    Event<void()> onChange;  // raised for the first value, then for each change
    Event<void()> onDragFinished;

    float Value() const;
    void SetValue(float, bool notify = true);
    static Slider* Current() { return Speaking<Slider>::Now(); }

    void Start() override;
    void OnPress(bool) override;
    void OnDrag(Vec2) override;
    void Fields(Binder&) override;

protected:
    virtual void Show();
    virtual float PointerValue() const;
    Rect Track() const;
    bool IsHorizontal() const { return direction < Direction::BottomToTop; }
    bool IsInverted() const { return direction == Direction::RightToLeft || direction == Direction::TopToBottom; }
    float PointerPart() const;  // position on the track, from the left or the bottom, 0 to 1
    float value_ = 0;
    const Slider* startedAs_ = nullptr;  // lets a copy start again, with the current value
    bool isHeld_ = false;
};
using ProgressBar = Slider;

class ScrollBar : public Slider {  // its foreground is the thumb
public:
    float barSize = 1;  // length of the thumb, as a part of the track
    void SetBarSize(float);
    void SetAlpha(float);
    void OnPress(bool) override;
    void Fields(Binder&) override;

protected:
    void Show() override;
    float PointerValue() const override;

private:
    float Length() const;  // the visible length of the thumb, as a part of the track
    float grip_ = 0;       // where the finger holds the thumb
};

class DragDropItem : public PointerTarget {
public:
    bool cloneOnDrag = false;                            // a copy stays in its place
    Event<void(GameObject* surface)> onDragDropRelease;  // null: dropped on nothing
    bool IsDragging() const { return isDragging_; }
    void StopDragging(GameObject* surface = nullptr);  // the same as if the player had dropped it

    void OnDisable() override;
    void OnDragStart() override;
    void OnDrag(Vec2) override;
    void OnDragEnd() override;
    void Fields(Binder&) override;

protected:
    // Subclasses can extend these. The collider is off during the drag, so that objects below can be found.
    virtual void OnDragDropStart();
    virtual void OnDragDropMove(Vec2 pixels);
    virtual void OnDragDropRelease(GameObject* surface);  // returns the object to where it was

private:
    Ref<GameObject> parent_;
    Vec3 home_{0};
    bool isDragging_ = false;
};
}  // namespace engine
