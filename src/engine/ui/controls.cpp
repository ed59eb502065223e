#include "controls.h"

#include <algorithm>
#include <cmath>

#include "engine/data/numbers.h"
#include "engine/tween/tweener.h"
#include "lists.h"

namespace engine {
// ---- buttons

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
    if (isEnabled || !gameObject().GetComponent<BoxCollider>()) SetEnabled(isEnabled);
    SetState(isEnabled ? State::Normal : State::Disabled, true);
}

void Button::Awake() {
    if (!target) target = gameObject().GetComponent<Widget>();
    if (!target) target = gameObject().GetComponentInChildren<Widget>(true);
    if (target && !normal) normal = target->color;
}
void Button::OnEnable() { SetState(IsEnabled() ? State::Normal : State::Disabled, true); }
void Button::OnDisable() {
    if (state_ == State::Pressed || state_ == State::Hover) SetState(State::Normal, true);
}

Color Button::ColorOf(State state) const {
    const Color plain = normal.value_or(Color());
    const auto darker = [&](float part) { return Color{plain.r * part, plain.g * part, plain.b * part, plain.a}; };
    switch (state) {
        case State::Hover:
            return hover.value_or(plain);
        case State::Pressed:
            return pressed.value_or(darker(0.75f));
        case State::Disabled:
            return disabledColor.value_or(darker(0.5f));
        default:
            return plain;
    }
}

// The common buttons "btn_common_…_off" have a second picture for their pressed state.
static std::string LitTwin(const std::string& name) {
    const bool hasOne = name.starts_with("btn_common_") && name.ends_with("_off");
    return hasOne ? name.substr(0, name.size() - 3) + "on" : "";
}

void Button::ShowSprite() {
    auto* sprite = dynamic_cast<Sprite*>(target.Get());
    if (!sprite) return;
    std::string& shown = sprite->spriteName;
    if (const std::string dark = std::exchange(unlit_, ""); !dark.empty() && shown == LitTwin(dark)) shown = dark;
    const std::string* const own[] = {&normalSprite, &hoverSprite, &pressedSprite, &disabledSprite};
    const std::string* name = own[int(state_)];
    if (name->empty()) name = &normalSprite;
    if (name->empty()) name = &before_;
    if (!name->empty() && shown != *name) {
        if (before_.empty()) before_ = shown;
        shown = *name;
        if (pixelSnap) sprite->MakePixelPerfect();
    }
    if (state_ != State::Pressed || !pressedSprite.empty()) return;
    const std::string lit = LitTwin(shown);
    const auto* atlas = sprite->atlas.Get();
    if (!lit.empty() && atlas && atlas->Find(lit)) unlit_ = std::exchange(shown, lit);
}

void Button::SetNormalSprite(std::string_view name) {
    normalSprite = name;
    ShowSprite();
}

// Makes a pressed button smaller. This can't be a tween of the object, because a click may stop all of these, and the
// button would stay small. It can't be a ScaleTween either, because screens play those of their layouts.
namespace {
struct PressedSize : Tweener {
    Vec3 from{1}, to{1};
    static PressedSize& Of(GameObject& object) {
        if (auto* known = object.GetComponent<PressedSize>()) return *known;
        auto& made = object.AddComponent<PressedSize>();
        made.ease = Ease::OutQuad;
        made.ignoreTimeScale = true;
        made.SetEnabled(false);
        return made;
    }

protected:
    void Apply(float t) override { gameObject().SetLocalScale(from + (to - from) * t); }
};
}  // namespace

void Button::SetState(State state, bool immediately) {
    const bool wasPressed = state_ == State::Pressed, isPressed = state == State::Pressed;
    state_ = state;
    if (pressedScale != 1 && wasPressed != isPressed) {
        auto& change = PressedSize::Of(gameObject());
        // After a quick second tap, the button may still be growing. Its normal size is known then.
        if (isPressed && !change.IsPlaying()) scale_ = gameObject().LocalScale();
        change.from = gameObject().LocalScale(), change.to = isPressed ? scale_ * pressedScale : scale_;
        change.duration = duration;
        change.PlayForward();
        change.ResetToBeginning();
        if (immediately) change.Finish();
    }
    if (!target) return;
    ShowSprite();
    const Color to = ColorOf(state);
    auto* running = target->gameObject().GetComponent<ColorTween>();
    if (target->color == to && !(running && running->IsPlaying())) return;
    ColorTween::Begin(target->gameObject(), immediately ? 0 : duration, to).ignoreTimeScale = true;
}

void Button::OnPress(bool isPressed) {
    if (IsEnabled()) SetState(isPressed ? State::Pressed : State::Normal, false);
}
void Button::OnHover(bool isOver) {
    if (IsEnabled() && state_ != State::Pressed) SetState(isOver ? State::Hover : State::Normal, false);
}
void Button::OnDragOver(GameObject& dragged) {
    if (IsEnabled() && &dragged == &gameObject()) SetState(State::Pressed, false);
}
void Button::OnDragOut(GameObject& dragged) {
    if (IsEnabled() && &dragged == &gameObject()) SetState(State::Normal, false);
}

void Button::OnClick() {
    if (!IsEnabled()) return;
    const Speaking<Button> speaking(*this);
    if (!sound.empty()) OnAnySound()(sound, *this);
    onClick();
}

void Button::Fields(Binder& b) {
    b.Optional("target", target);
    const auto color = [&](std::string_view name, std::optional<Color>& field) {
        const Color before = field.value_or(Color{-1, -1, -1, -1});
        Color now = before;
        b(name, now);
        if (now != before) field = now;
    };
    color("normal", normal);
    color("hover", hover);
    color("pressed", pressed);
    color("disabledColor", disabledColor);
    b("duration", duration);
    b("normalSprite", normalSprite);
    b("hoverSprite", hoverSprite);
    b("pressedSprite", pressedSprite);
    b("disabledSprite", disabledSprite);
    b("pixelSnap", pixelSnap);
    b("pressedScale", pressedScale);
    b("sound", sound);
}

// ---- toggles

static std::vector<Toggle*>& AllToggles() {
    static std::vector<Toggle*> all;
    return all;
}
Toggle* Toggle::GetActiveToggle(int group) {
    for (auto* toggle : AllToggles())
        if (toggle->group == group && toggle->Value()) return toggle;
    return nullptr;
}
void Toggle::OnEnable() { AllToggles().push_back(this); }
void Toggle::OnDisable() { std::erase(AllToggles(), this); }

void Toggle::Start() {
    if (std::exchange(startedAs_, this) == this) return;
    Take(startsActive, true);
}

void Toggle::Set(bool value, bool notify) {
    if (startedAs_ != this) {
        startsActive = value;
        return;
    }
    if (value == Value() || (!value && group != 0 && !optionCanBeNone) || (validator && !validator(value))) return;
    Take(value, notify);
}

void Toggle::Take(bool value, bool notify) {
    startsActive = value;
    if (activeSprite && &activeSprite->gameObject() == &gameObject())
        activeSprite->SetEnabled(value);  // with an alpha of 0, the toggle itself couldn't be touched any more
    else if (activeSprite)
        activeSprite->alpha = value ? 1 : 0;
    if (value && group != 0)
        for (auto* other : std::vector<Toggle*>(AllToggles()))
            if (other != this && other->group == group && other->startedAs_ == other && other->Value())
                other->Take(false, notify);
    if (!notify) return;
    const Speaking<Toggle> speaking(*this);
    onChange();
}

void Toggle::Fields(Binder& b) {
    b("startsActive", startsActive);
    b("optionCanBeNone", optionCanBeNone);
    b("group", group);
    b.Optional("activeSprite", activeSprite);
}

// ---- sliders

float Slider::Value() const {
    return numberOfSteps > 1 ? std::round(value_ * float(numberOfSteps - 1)) / float(numberOfSteps - 1) : value_;
}

void Slider::Start() {
    if (std::exchange(startedAs_, this) == this) return;
    isHeld_ = false;
    const Ref<Slider> self = this;
    for (auto* part : {background.Get(), foreground.Get(), thumb.Get()}) {
        if (!part || &part->gameObject() == &gameObject() || !part->gameObject().GetComponent<BoxCollider>()) continue;
        auto& listener = EventListener::Get(part->gameObject());
        listener.onPress.Add([self](GameObject&, bool isPressed) {
            if (self) self->OnPress(isPressed);
        });
        listener.onDrag.Add([self](GameObject&, Vec2 way) {
            if (self) self->OnDrag(way);
        });
    }
    Show();
    const Speaking<Slider> speaking(*this);
    onChange();
}

void Slider::SetValue(float value, bool notify) {
    const float before = Value();
    value_ = std::isnan(value) ? 0 : std::clamp(value, 0.0f, 1.0f);
    if (before == Value()) return;
    Show();
    if (startedAs_ != this || !notify) return;
    const Speaking<Slider> speaking(*this);
    onChange();
}

Rect Slider::Track() const {
    if (auto* widget = gameObject().GetComponent<Widget>()) return widget->LocalRect();
    if (background) return background->LocalRect();
    if (auto* box = gameObject().GetComponent<BoxCollider>()) {
        const Bounds b = box->LocalBounds();
        return {b.Min().x, b.Min().y, b.size.x, b.size.y};
    }
    return foreground ? foreground->LocalRect() : Rect{0, 0, 1, 1};
}

float Slider::PointerPart() const {
    const Vec2 at = ScreenToLocal(gameObject(), Input::Get().position);
    const Rect track = Track();
    return IsHorizontal() ? (at.x - track.x) / std::max(track.width, 1.0f)
                          : (at.y - track.y) / std::max(track.height, 1.0f);
}
float Slider::PointerValue() const { return IsInverted() ? 1 - PointerPart() : PointerPart(); }

void Slider::Show() {
    const Rect track = Track();
    const float shown = Value(), part = IsInverted() ? 1 - shown : shown;
    if (auto* sprite = dynamic_cast<Sprite*>(foreground.Get()); sprite && sprite->type == Sprite::Type::Filled) {
        sprite->fillAmount = shown;
    } else if (foreground && &foreground->gameObject() != &gameObject()) {
        if (IsHorizontal())
            foreground->SetSize(int(std::lround(track.width * shown)), foreground->height);
        else
            foreground->SetSize(foreground->width, int(std::lround(track.height * shown)));
        foreground->SetEnabled(shown > 0.001f);
    }
    if (!thumb) return;
    Vec3 at = thumb->gameObject().LocalPosition();
    if (IsHorizontal())
        at.x = track.x + track.width * part;
    else
        at.y = track.y + track.height * part;
    thumb->gameObject().SetLocalPosition(at);
}

void Slider::OnPress(bool isPressed) {
    if (!Enabled()) return;
    if (isPressed) SetValue(PointerValue());
    if (std::exchange(isHeld_, isPressed) && !isPressed) onDragFinished();
}
void Slider::OnDrag(Vec2) {
    if (isHeld_ && Enabled()) SetValue(PointerValue());
}

void Slider::Fields(Binder& b) {
    b.Optional("background", background);
    b.Optional("foreground", foreground);
    b.Optional("thumb", thumb);
    b("value", value_);
    b("numberOfSteps", numberOfSteps);
    b("direction", direction, {"LeftToRight", "RightToLeft", "BottomToTop", "TopToBottom"});
}

// ---- scroll bars

float ScrollBar::Length() const {
    const Rect track = Track();
    const float all = std::max(IsHorizontal() ? track.width : track.height, 1.0f);
    return std::clamp(std::max(barSize, 20 / all), 0.0f, 1.0f);
}

void ScrollBar::SetBarSize(float size) {
    barSize = std::clamp(size, 0.0f, 1.0f);
    Show();
}

void ScrollBar::SetAlpha(float alpha) {
    if (auto* widget = gameObject().GetComponent<Widget>())
        widget->alpha = alpha;
    else
        for (auto* part : {background.Get(), foreground.Get()})
            if (part) part->alpha = alpha;
}

void ScrollBar::OnPress(bool isPressed) {
    if (isPressed) {  // if the finger is on the thumb, hold it there; otherwise move its middle to the finger
        const float length = Length(), part = IsInverted() ? 1 - Value() : Value();
        grip_ = PointerPart() - (1 - length) * part;
        if (grip_ < 0 || grip_ > length) grip_ = length / 2;
    }
    Slider::OnPress(isPressed);
}

float ScrollBar::PointerValue() const {
    const float free = 1 - Length(), part = free > 0 ? (PointerPart() - grip_) / free : 0;
    return IsInverted() ? 1 - part : part;
}

void ScrollBar::Show() {
    if (!foreground) return;
    const Rect track = Track();
    const float part = IsInverted() ? 1 - Value() : Value();
    Vec3 at = foreground->gameObject().LocalPosition();
    const Vec2 pivot = PivotPoint(foreground->pivot);
    const float all = IsHorizontal() ? track.width : track.height, length = all * Length();
    if (IsHorizontal()) {
        foreground->SetSize(ToWhole(length), foreground->height);
        at.x = track.x + (all - length) * part + length * pivot.x;
    } else {
        foreground->SetSize(foreground->width, ToWhole(length));
        at.y = track.y + (all - length) * part + length * pivot.y;
    }
    foreground->gameObject().SetLocalPosition(at);
}

void ScrollBar::Fields(Binder& b) {
    Slider::Fields(b);
    b("barSize", barSize);
}

// ---- objects to drag

void DragDropItem::OnDragStart() {
    if (!Enabled() || isDragging_) return;
    if (cloneOnDrag) {
        auto& left = Instantiate(gameObject(), gameObject().Parent());
        left.name = gameObject().name;
        left.SetSiblingIndex(gameObject().SiblingIndex());
    }
    parent_ = gameObject().Parent();
    home_ = gameObject().LocalPosition();
    isDragging_ = true;
    UiEvents::Get().CancelClick();
    if (auto* box = gameObject().GetComponent<BoxCollider>()) box->SetEnabled(false);
    OnDragDropStart();
}
void DragDropItem::OnDrag(Vec2 pixels) {
    if (isDragging_) OnDragDropMove(pixels);
}
void DragDropItem::OnDragEnd() {
    const auto hits = HitsAt(Input::Get().position);
    StopDragging(hits.empty() ? nullptr : hits[0].object);
}
void DragDropItem::OnDisable() { StopDragging(); }

void DragDropItem::StopDragging(GameObject* surface) {
    if (!std::exchange(isDragging_, false)) return;
    if (auto* box = gameObject().GetComponent<BoxCollider>()) box->SetEnabled(true);
    const Ref<DragDropItem> alive = this;
    OnDragDropRelease(surface);
    if (!alive) return;
    onDragDropRelease(surface);
    if (alive && cloneOnDrag) gameObject().Destroy();
}

void DragDropItem::OnDragDropStart() {}
void DragDropItem::OnDragDropMove(Vec2 pixels) {
    auto& o = gameObject();
    const Vec2 now = Input::Get().position;
    const Vec2 way = ScreenToLocal(o, now) - ScreenToLocal(o, now - pixels);
    o.SetLocalPosition(o.LocalPosition() + o.LocalRotation() * (Vec3(way, 0) * o.LocalScale()));
}
void DragDropItem::OnDragDropRelease(GameObject*) {
    if (gameObject().Parent() != parent_.Get() && parent_) gameObject().SetParent(parent_.Get());
    gameObject().SetLocalPosition(home_);
    if (!parent_) return;
    if (auto* grid = parent_->GetComponent<Grid>()) grid->repositionNow = true;
    if (auto* table = parent_->GetComponent<Table>()) table->repositionNow = true;
}
void DragDropItem::Fields(Binder& b) { b("cloneOnDrag", cloneOnDrag); }
}  // namespace engine
