#include "controls.h"

#include <algorithm>
#include <cmath>

#include "engine/core/world.h"
#include "engine/text/unicode.h"
#include "engine/tween/tween.h"

namespace engine {
namespace {
// Who runs callbacks at the moment.
template <class T> struct Now {
    static inline Ref<T> current;
    explicit Now(T& t) : former(std::exchange(current, Ref<T>(t))) {}
    ~Now() { current = former; }
    Ref<T> former;
};
// Pixels of the pointer, in the space of an object.
Vec2 Inside(const GameObject& object, Vec2 screenPoint) {
    auto* camera = Camera::ForLayer(object.layer);
    if (!camera) return Vec2(0);
    Vec3 const depth = camera->WorldToScreenPoint(object.Position());
    Vec3 const p = object.InverseTransformPoint(camera->ScreenToWorldPoint({screenPoint.x, screenPoint.y, depth.z}));
    return {p.x, p.y};
}
}  // namespace

// ---- buttons
Button* Button::Current() { return Now<Button>::current.Get(); }
Event<void(const std::string&, Button&)>& Button::OnAnySound() {
    static Event<void(const std::string&, Button&)> event;
    return event;
}
bool Button::IsEnabled() const {
    auto* box = gameObject().GetComponent<BoxCollider>();
    return Enabled() && (!box || box->Enabled());
}
void Button::SetIsEnabled(bool isEnabled) {
    if (auto* box = gameObject().GetComponent<BoxCollider>()) box->SetEnabled(isEnabled);
    else SetEnabled(isEnabled);
    SetState(isEnabled ? State::Normal : State::Disabled, true);
}
void Button::Awake() {
    if (!target) target = gameObject().GetComponent<Widget>();
    if (!target) target = gameObject().GetComponentInChildren<Widget>(true);
    if (target && normal == Color()) normal = target->color;
}
void Button::OnEnable() { SetState(IsEnabled() ? State::Normal : State::Disabled, true); }
void Button::OnDisable() {
    if (state_ == State::Pressed) SetState(State::Normal, true);
}
void Button::SetState(State state, bool immediately) {
    if (scale_ == Vec3(0)) scale_ = gameObject().LocalScale();
    if (pressedScale != 1 && (state == State::Pressed) != (state_ == State::Pressed))
        tween::ScaleTo(gameObject(), {.vector = scale_ * (state == State::Pressed ? pressedScale : 1.0f),
                                      .time = immediately ? 0 : duration, .ease = Ease::OutQuad, .ignoreTimeScale = true});
    state_ = state;
    if (!target) return;
    static constexpr int names[] = {0, 0, 1, 2};
    std::string const* sprites[] = {&normalSprite, &pressedSprite, &disabledSprite};
    if (auto* sprite = dynamic_cast<Sprite*>(target.Get()); sprite && !sprites[names[int(state)]]->empty())
        sprite->spriteName = *sprites[names[int(state)]];
    Color const factor = state == State::Pressed ? pressed : state == State::Disabled ? disabledColor : hover;
    Color const to = state == State::Normal ? normal : normal * factor;
    tween::Stop(target->gameObject(), "button");
    if (immediately || duration <= 0) {
        target->color = to;
        return;
    }
    Ref<Widget> const widget = target;
    Color const from = target->color;
    tween::ValueTo(target->gameObject(), {.from = 0, .to = 1, .time = duration, .ease = Ease::Linear,
                                          .ignoreTimeScale = true, .name = "button",
                                          .onUpdate = [widget, from, to](float t) { widget->color = Lerp(from, to, t); }});
}
void Button::OnPress(bool isPressed) {
    if (IsEnabled()) SetState(isPressed ? State::Pressed : State::Normal, false);
}
void Button::OnHover(bool isOver) {
    if (IsEnabled() && state_ != State::Pressed) SetState(isOver ? State::Hover : State::Normal, false);
}
void Button::OnClick() {
    if (!IsEnabled()) return;
    Now<Button> const now(*this);
    if (!sound.empty()) OnAnySound()(sound, *this);
    onClick();
}
void Button::Fields(Binder& b) {
    b.Optional("target", target);
    b("normal", normal), b("hover", hover), b("pressed", pressed), b("disabledColor", disabledColor);
    b("duration", duration), b("pressedScale", pressedScale), b("sound", sound);
    b("normalSprite", normalSprite), b("pressedSprite", pressedSprite), b("disabledSprite", disabledSprite);
}

// ---- toggles
static std::vector<Toggle*>& AllToggles() {
    static std::vector<Toggle*> all;
    return all;
}
Toggle* Toggle::Current() { return Now<Toggle>::current.Get(); }
Toggle* Toggle::GetActiveToggle(int group) {
    for (auto* toggle : AllToggles())
        if (toggle->group == group && toggle->Value()) return toggle;
    return nullptr;
}
void Toggle::OnEnable() { AllToggles().push_back(this); }
void Toggle::OnDisable() { std::erase(AllToggles(), this); }
void Toggle::Show() {
    if (activeSprite) activeSprite->alpha = value_ ? 1 : 0;
}
void Toggle::Start() {
    if (started_) return;
    started_ = true;
    value_ = !startsActive;
    bool const can = std::exchange(optionCanBeNone, true);
    Set(startsActive);
    optionCanBeNone = can;
}
void Toggle::Set(bool value, bool notify) {
    if (!started_) {
        startsActive = value;
        return;
    }
    if (value == value_ || (validator && !validator(value))) return;
    if (!value && group != 0 && !optionCanBeNone) return;
    value_ = value;
    Show();
    if (value && group != 0)
        for (auto* other : std::vector<Toggle*>(AllToggles()))
            if (other != this && other->group == group && other->value_) {
                bool const can = std::exchange(other->optionCanBeNone, true);
                other->Set(false, notify);
                other->optionCanBeNone = can;
            }
    if (!notify) return;
    Now<Toggle> const now(*this);
    onChange();
}
void Toggle::OnClick() { Set(!value_); }
void Toggle::Fields(Binder& b) {
    b("startsActive", startsActive), b("optionCanBeNone", optionCanBeNone), b("group", group);
    b.Optional("activeSprite", activeSprite);
}

// ---- sliders
Slider* Slider::Current() { return Now<Slider>::current.Get(); }
float Slider::Value() const {
    return numberOfSteps > 1 ? std::round(value_ * float(numberOfSteps - 1)) / float(numberOfSteps - 1) : value_;
}
void Slider::Start() {
    if (std::exchange(started_, true)) return;
    Show();
    Now<Slider> const now(*this);
    onChange();
}
void Slider::SetValue(float value, bool notify) {
    float const before = Value();
    value_ = std::clamp(value, 0.0f, 1.0f);
    if (!started_ || before == Value()) return;
    Show();
    if (!notify) return;
    Now<Slider> const now(*this);
    onChange();
}
Rect Slider::Track() const {
    if (auto* widget = gameObject().GetComponent<Widget>()) return widget->LocalRect();
    if (auto* box = gameObject().GetComponent<BoxCollider>()) {
        Bounds const b = box->LocalBounds();
        return {b.Min().x, b.Min().y, b.size.x, b.size.y};
    }
    return foreground ? foreground->LocalRect() : Rect{0, 0, 1, 1};
}
float Slider::PointerValue() const {
    Vec2 const at = Inside(gameObject(), Input::Get().position);
    Rect const track = Track();
    float const part = IsHorizontal() ? (at.x - track.x) / std::max(track.width, 1.0f)
                                      : (at.y - track.y) / std::max(track.height, 1.0f);
    return IsInverted() ? 1 - part : part;
}
void Slider::Show() {
    Rect const track = Track();
    float const shown = Value(), part = IsInverted() ? 1 - shown : shown;
    if (auto* sprite = dynamic_cast<Sprite*>(foreground.Get()); sprite && sprite->type == Sprite::Type::Filled) {
        sprite->fillAmount = shown;
    } else if (foreground && &foreground->gameObject() != &gameObject()) {
        if (IsHorizontal()) foreground->SetSize(int(std::lround(track.width * shown)), foreground->height);
        else foreground->SetSize(foreground->width, int(std::lround(track.height * shown)));
        foreground->gameObject().SetActive(shown > 0.001f);
    }
    if (!thumb) return;
    Vec3 at = thumb->gameObject().LocalPosition();
    if (IsHorizontal()) at.x = track.x + track.width * part;
    else at.y = track.y + track.height * part;
    thumb->gameObject().SetLocalPosition(at);
}
void Slider::OnPress(bool isPressed) {
    if (isPressed) SetValue(PointerValue());
    else onDragFinished();
}
void Slider::OnDrag(Vec2) { SetValue(PointerValue()); }
void Slider::OnDragEnd() { onDragFinished(); }
void Slider::Fields(Binder& b) {
    b.Optional("foreground", foreground), b.Optional("thumb", thumb);
    b("value", value_), b("numberOfSteps", numberOfSteps);
    b("direction", direction, {"LeftToRight", "RightToLeft", "BottomToTop", "TopToBottom"});
}
void ScrollBar::SetBarSize(float size) {
    barSize = std::clamp(size, 0.0f, 1.0f);
    Show();
}
void ScrollBar::Show() {
    if (!foreground) return;
    Rect const track = Track();
    float const part = IsInverted() ? 1 - Value() : Value();
    Vec3 at = foreground->gameObject().LocalPosition();
    Vec2 const pivot = PivotPoint(foreground->pivot);
    if (IsHorizontal()) {
        float const length = std::max(20.0f, track.width * barSize);
        foreground->SetSize(int(length), foreground->height);
        at.x = track.x + (track.width - length) * part + length * pivot.x;
    } else {
        float const length = std::max(20.0f, track.height * barSize);
        foreground->SetSize(foreground->width, int(length));
        at.y = track.y + (track.height - length) * part + length * pivot.y;
    }
    foreground->gameObject().SetLocalPosition(at);
}
void ScrollBar::Fields(Binder& b) { Slider::Fields(b), b("barSize", barSize); }

// ---- text
TextInput* TextInput::Current() { return Now<TextInput>::current.Get(); }
bool TextInput::IsSelected() const { return UiEvents::Get().Selected() == &gameObject(); }
void TextInput::Start() {
    if (!label) label = gameObject().GetComponentInChildren<Label>(true);
    if (label && defaultText.empty()) defaultText = label->text;
    if (label) label->supportEncoding = false;
    Show();
}
void TextInput::SetValue(std::string_view value) {
    std::string text(value);
    if (characterLimit > 0) text = Utf16Substring(text, 0, std::size_t(characterLimit));
    if (text == value_) return;
    value_ = text;
    caret_ = value_.size();
    Show();
    Now<TextInput> const now(*this);
    onChange();
}
void TextInput::Submit() {
    Now<TextInput> const now(*this);
    onSubmit();
}
void TextInput::Update() {
    bool const blink = IsSelected() && int(World::Get().clock().unscaledTime * 2) % 2 == 0;
    if (blink != std::exchange(blink_, blink)) Show();
}
void TextInput::Show() {
    if (!label) return;
    bool const isEmpty = value_.empty() && !IsSelected();
    std::string shown = inputType == InputType::Password ? std::string(Utf16Length(value_), '*') : value_;
    std::size_t const caret = inputType == InputType::Password ? shown.size() : std::min(caret_, shown.size());
    if (IsSelected() && blink_) shown.insert(caret, "|");
    label->text = isEmpty ? defaultText : shown;
    label->color = isEmpty ? inactiveColor : activeTextColor;
}
void TextInput::OnSelect(bool isSelected) {
    if (isSelected) caret_ = value_.size();
    allSelected_ = false;
    Show();
    if (!isSelected) Submit();
}
void TextInput::Insert(std::string_view text) {
    std::string next = allSelected_ ? std::string() : value_;
    std::size_t at = allSelected_ ? 0 : caret_;
    allSelected_ = false;
    for (std::size_t i = 0; i < text.size();) {
        std::size_t end = i + 1;
        while (end < text.size() && (static_cast<unsigned char>(text[end]) & 0xC0) == 0x80) ++end;
        std::string_view const one = text.substr(i, end - i);
        i = end;
        unsigned char const c = static_cast<unsigned char>(one[0]);
        if (c < 32 && !(multiline && c == '\n')) continue;
        if (validation == Validation::Integer && !(std::isdigit(c) || (c == '-' && at == 0))) continue;
        if ((validation == Validation::Alphanumeric || validation == Validation::Username) && !std::isalnum(c)) continue;
        if (onValidate && !onValidate(one)) continue;
        std::string longer = next;
        longer.insert(at, one);
        if (characterLimit > 0 && int(Utf16Length(longer)) > characterLimit) break;
        next = std::move(longer);
        at += one.size();
    }
    bool const isChanged = next != value_;
    value_ = std::move(next);
    caret_ = at;
    Show();
    if (!isChanged) return;
    Now<TextInput> const now(*this);
    onChange();
}
void TextInput::OnText(std::string_view text) { Insert(text); }
void TextInput::OnKey(Key key) {
    auto before = [&](std::size_t at) {
        if (at == 0) return at;
        do --at;
        while (at > 0 && (static_cast<unsigned char>(value_[at]) & 0xC0) == 0x80);
        return at;
    };
    auto after = [&](std::size_t at) {
        if (at >= value_.size()) return value_.size();
        do ++at;
        while (at < value_.size() && (static_cast<unsigned char>(value_[at]) & 0xC0) == 0x80);
        return at;
    };
    switch (key) {
        case Key::Left: caret_ = before(caret_); break;
        case Key::Right: caret_ = after(caret_); break;
        case Key::Home: caret_ = 0; break;
        case Key::End: caret_ = value_.size(); break;
        case Key::SelectAll: allSelected_ = true; return;
        case Key::Enter:
            if (multiline) return Insert("\n");
            UiEvents::Get().Select(nullptr);  // which submits it
            return;
        case Key::Backspace:
        case Key::Delete: {
            if (allSelected_) return Insert("");
            std::size_t const from = key == Key::Backspace ? before(caret_) : caret_;
            std::size_t const to = key == Key::Backspace ? caret_ : after(caret_);
            if (from == to) return;
            value_.erase(from, to - from);
            caret_ = from;
            Show();
            Now<TextInput> const now(*this);
            return onChange();
        }
        default: return;
    }
    allSelected_ = false;
    Show();
}
void TextInput::Fields(Binder& b) {
    b.Optional("label", label);
    b("inputType", inputType, {"Standard", "Password"});
    b("validation", validation, {"None", "Integer", "Alphanumeric", "Username", "Name"});
    b("characterLimit", characterLimit), b("multiline", multiline), b("defaultText", defaultText);
    b("activeTextColor", activeTextColor), b("inactiveColor", inactiveColor);
}

// ---- things to carry away
void DragDropItem::OnDragStart() {
    home_ = gameObject().LocalPosition();
    if (cloneOnDrag) Instantiate(gameObject(), gameObject().Parent()).name = gameObject().name;
    if (auto* box = gameObject().GetComponent<BoxCollider>()) box->SetEnabled(false);  // to see what lies below it
}
void DragDropItem::OnDrag(Vec2 pixels) {
    Vec2 const now = Input::Get().position;
    Vec2 const way = Inside(gameObject(), now) - Inside(gameObject(), now - pixels);
    gameObject().SetLocalPosition(gameObject().LocalPosition() + Vec3(way * Vec2(gameObject().LocalScale()), 0));
}
void DragDropItem::OnDragEnd() {
    if (auto* box = gameObject().GetComponent<BoxCollider>()) box->SetEnabled(true);
    GameObject* surface = nullptr;
    for (auto& hit : HitsAt(Input::Get().position))
        if (!surface && hit.object != &gameObject()) surface = hit.object;
    Ref<DragDropItem> const alive = this;
    onDragDropRelease(surface);
    if (!alive) return;
    if (cloneOnDrag) gameObject().Destroy();
    else gameObject().SetLocalPosition(home_);
}
void DragDropItem::Fields(Binder& b) { b("cloneOnDrag", cloneOnDrag); }
}  // namespace engine
