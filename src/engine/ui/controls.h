// Things to press, switch, slide and write into.
#pragma once
#include "engine/input/picking.h"
#include "events.h"
#include "widget.h"

namespace engine {
class Button : public PointerTarget {
public:
    Ref<Widget> target;  // what changes its look; none: the widget beside it
    Color normal, hover{1, 1, 1, 1}, pressed{0.75f, 0.75f, 0.75f, 1}, disabledColor{0.5f, 0.5f, 0.5f, 1};
    float duration = 0.1f;
    std::string normalSprite, pressedSprite, disabledSprite;  // "": the look stays
    float pressedScale = 1;
    std::string sound;  // played by onAnySound when it is clicked
    Event<void()> onClick;  // in the order they were added

    bool IsEnabled() const;
    void SetIsEnabled(bool);  // off: it hears nothing and looks so
    enum class State { Normal, Hover, Pressed, Disabled };
    void SetState(State, bool immediately);
    State GetState() const { return state_; }

    static Button* Current();  // whose callbacks run
    static Event<void(const std::string& sound, Button&)>& OnAnySound();

    void Awake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnPress(bool) override;
    void OnHover(bool) override;
    void OnClick() override;
    void Fields(Binder&) override;

private:
    State state_ = State::Normal;
    Vec3 scale_{0};
};

class Toggle : public PointerTarget {
public:
    bool startsActive = false, optionCanBeNone = false;
    int group = 0;  // of one group only one is on; 0: none
    Ref<Widget> activeSprite;
    Event<void()> onChange;              // once with the first state, then whenever it changes
    std::function<bool(bool)> validator;  // may refuse a change

    bool Value() const { return started_ ? value_ : startsActive; }
    void Set(bool, bool notify = true);
    static Toggle* Current();
    static Toggle* GetActiveToggle(int group);

    void OnEnable() override;
    void OnDisable() override;
    void Start() override;
    void OnClick() override;
    void Fields(Binder&) override;

private:
    void Show();
    bool value_ = false, started_ = false;
};

class Slider : public PointerTarget {  // or a gauge, without a collider
public:
    enum class Direction { LeftToRight, RightToLeft, BottomToTop, TopToBottom };
    Ref<Widget> foreground, thumb;
    Direction direction = Direction::LeftToRight;
    int numberOfSteps = 0;
    Event<void()> onChange;  // once with the first value, then whenever it changes
    Event<void()> onDragFinished;

    float Value() const;
    void SetValue(float, bool notify = true);
    static Slider* Current();

    void Start() override;
    void OnPress(bool) override;
    void OnDrag(Vec2) override;
    void OnDragEnd() override;
    void Fields(Binder&) override;

protected:
    virtual void Show();
    float PointerValue() const;
    Rect Track() const;
    bool IsHorizontal() const { return direction < Direction::BottomToTop; }
    bool IsInverted() const { return direction == Direction::RightToLeft || direction == Direction::TopToBottom; }
    float value_ = 0;
    bool started_ = false;
};
using ProgressBar = Slider;

class ScrollBar : public Slider {
public:
    float barSize = 1;  // part of the track that the thumb fills
    void SetBarSize(float);
    void Fields(Binder&) override;

protected:
    void Show() override;
};

class TextInput : public PointerTarget {
public:
    enum class InputType { Standard, Password };
    enum class Validation { None, Integer, Alphanumeric, Username, Name };
    Ref<Label> label;
    InputType inputType = InputType::Standard;
    Validation validation = Validation::None;
    int characterLimit = 0;  // 16-bit units; 0: none
    bool multiline = false;
    std::string defaultText;
    Color activeTextColor, inactiveColor{0.6f, 0.6f, 0.6f, 1};
    Event<void()> onChange, onSubmit;
    std::function<bool(std::string_view)> onValidate;  // of one character

    const std::string& Value() const { return value_; }
    void SetValue(std::string_view);
    bool IsSelected() const;
    void Submit();
    static TextInput* Current();  // whose callbacks run

    void Start() override;
    void Update() override;
    void OnSelect(bool) override;
    void OnText(std::string_view) override;
    void OnKey(Key) override;
    void Fields(Binder&) override;

private:
    void Show();
    void Insert(std::string_view);
    std::string value_;
    std::size_t caret_ = 0;
    bool allSelected_ = false, blink_ = false;
};

class DragDropItem : public PointerTarget {
public:
    bool cloneOnDrag = false;
    Event<void(GameObject* surface)> onDragDropRelease;  // none: dropped on nothing
    void OnDragStart() override;
    void OnDrag(Vec2) override;
    void OnDragEnd() override;
    void Fields(Binder&) override;

private:
    Vec3 home_{0};
};
}  // namespace engine
