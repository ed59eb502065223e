// Things to press, switch and slide.
#pragma once
#include <optional>

#include "engine/input/picking.h"
#include "events.h"
#include "widget.h"

namespace engine {
// Says which control runs its callbacks, as long as it lives: Speaking<Button> const speaking(button);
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
    Ref<Widget> target;  // what changes its look; none: the widget beside it, or the first one below
    // Without a colour of their own: the normal one is the target's, the others are made from it.
    std::optional<Color> normal, hover, pressed, disabledColor;
    float duration = 0.1f;
    std::string normalSprite, hoverSprite, pressedSprite, disabledSprite;  // "": the normal one
    bool pixelSnap = false;  // a changed sprite takes its picture's own size
    float pressedScale = 1;
    std::string sound;      // played by OnAnySound when it is clicked
    Event<void()> onClick;  // in the order they were added

    bool IsEnabled() const;
    void SetIsEnabled(bool);  // off: it hears nothing and looks so
    enum class State { Normal, Hover, Pressed, Disabled };
    void SetState(State, bool immediately);
    State GetState() const { return state_; }
    void SetNormalSprite(std::string_view name);  // shown at once where the button looks normal
    Color ColorOf(State) const;

    static Button* Current() { return Speaking<Button>::Now(); }  // whose callbacks run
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
    std::string before_;  // the sprite it had before it was pressed
    std::string unlit_;   // likewise, while its lit twin is shown
    Vec3 scale_{1};       // likewise
};

class Toggle : public PointerTarget {
public:
    bool startsActive = false;  // and what it is at present
    bool optionCanBeNone = false;
    int group = 0;  // of one group only one is on; 0: none
    Ref<Widget> activeSprite;
    Event<void()> onChange;          // once with the first state, then whenever it changes
    Callback<bool(bool)> validator;  // may refuse a change

    bool Value() const { return startsActive; }
    void Set(bool, bool notify = true);  // before it was first shown: the state it begins with
    static Toggle* Current() { return Speaking<Toggle>::Now(); }
    static Toggle* GetActiveToggle(int group);

    void OnEnable() override;
    void OnDisable() override;
    void Start() override;
    void OnClick() override { Set(!Value()); }
    void Fields(Binder&) override;

private:
    void Take(bool value, bool notify);
    const Toggle* startedAs_ = nullptr;  // a copy starts anew, with the present state
};

class Slider : public PointerTarget {  // or a gauge, without a collider
public:
    enum class Direction { LeftToRight, RightToLeft, BottomToTop, TopToBottom };
    Ref<Widget> background, foreground, thumb;  // those with colliders of their own can be taken hold of
    Direction direction = Direction::LeftToRight;
    int numberOfSteps = 0;
    Event<void()> onChange;  // once with the first value, then whenever it changes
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
    float PointerPart() const;  // of the track, from the left or the bottom
    float value_ = 0;
    const Slider* startedAs_ = nullptr;  // a copy starts anew, with the present value
    bool isHeld_ = false;
};
using ProgressBar = Slider;

class ScrollBar : public Slider {  // its thumb is the foreground
public:
    float barSize = 1;  // part of the track that the thumb fills
    void SetBarSize(float);
    void SetAlpha(float);
    void OnPress(bool) override;
    void Fields(Binder&) override;

protected:
    void Show() override;
    float PointerValue() const override;

private:
    float Length() const;  // of the thumb, as a part of the track
    float grip_ = 0;       // where in the thumb it is held
};

class DragDropItem : public PointerTarget {
public:
    bool cloneOnDrag = false;                            // another one like it stays in its place
    Event<void(GameObject* surface)> onDragDropRelease;  // none: dropped on nothing
    bool IsDragging() const { return isDragging_; }
    void StopDragging(GameObject* surface = nullptr);  // as if it had been let go

    void OnDisable() override;
    void OnDragStart() override;
    void OnDrag(Vec2) override;
    void OnDragEnd() override;
    void Fields(Binder&) override;

protected:
    // Kinds of their own extend these. Its collider is off on the way, so that what lies below can be seen.
    virtual void OnDragDropStart();
    virtual void OnDragDropMove(Vec2 pixels);
    virtual void OnDragDropRelease(GameObject* surface);  // it goes back where it came from

private:
    Ref<GameObject> parent_;
    Vec3 home_{0};
    bool isDragging_ = false;
};
}  // namespace engine
