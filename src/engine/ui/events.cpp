#include "events.h"

#include <cmath>

#include "engine/core/hooks.h"
#include "engine/core/world.h"
#include "engine/input/picking.h"
#include "engine/render/camera.h"
#include "widget.h"

namespace engine {
UiEvents& UiEvents::Get() {
    static UiEvents events;
    return events;
}

void UiEvents::Install(World& world) {
    *this = UiEvents();
    Input::Get().Reset();
    world.AddPhase(World::Phase::Input, [this] {
        Input::Get().Step();
        Step();
    });
}

template <class To, class Slot>
void UiEvents::Tell(GameObject& object, To&& to, Slot&& slot) {
    if (!object.ActiveInHierarchy()) return;
    const Ref<GameObject> alive = object, former = std::exchange(current_, Ref<GameObject>(object));
    std::vector<Ref<PointerTarget>> targets;
    for (auto& c : object.Components())
        if (auto* target = dynamic_cast<PointerTarget*>(c.get()); target && target->Enabled())
            targets.push_back(*target);
    for (auto& target : targets)
        if (target) Guarded(*target, "an input event", [&] { to(*target); });
    auto* listener = alive ? object.GetComponent<EventListener>() : nullptr;
    if (listener && listener->Enabled()) Guarded(*listener, "an input event", [&] { slot(*listener); });
    current_ = former;
}

bool UiEvents::Click(GameObject& object) {
    auto* box = object.GetComponent<BoxCollider>();
    if (!object.ActiveInHierarchy() || !box || !box->Enabled()) return false;
    const Ref<GameObject> alive = object;
    onAnyClick(object);
    if (alive)
        Tell(
            object, [](auto& t) { t.OnClick(); }, [&](auto& l) { l.onClick(object); });
    return true;
}

void UiEvents::Select(GameObject* object) {
    if (selected_.Get() == object) return;
    const Ref<GameObject> former = std::exchange(selected_, Ref<GameObject>(object));
    if (former)
        Tell(
            *former, [](auto& t) { t.OnSelect(false); }, [&](auto& l) { l.onSelect(*former, false); });
    if (object && selected_.Get() == object)
        Tell(
            *object, [](auto& t) { t.OnSelect(true); }, [&](auto& l) { l.onSelect(*object, true); });
}

void UiEvents::Hover(GameObject* top) {
    if (hovered_.Get() == top) return;
    const Ref<GameObject> former = std::exchange(hovered_, Ref<GameObject>(top));
    if (former)
        Tell(
            *former, [](auto& t) { t.OnHover(false); }, [&](auto& l) { l.onHover(*former, false); });
    if (hovered_)
        Tell(
            *top, [](auto& t) { t.OnHover(true); }, [&](auto& l) { l.onHover(*top, true); });
}

void UiEvents::Begin(GameObject* under) {
    pressed_ = under;
    travelled_ = Vec2(0);
    isClickable_ = true;
    if (selected_ && selected_.Get() != under) Select(nullptr);
    if (pressed_)
        Tell(
            *under, [](auto& t) { t.OnPress(true); }, [&](auto& l) { l.onPress(*under, true); });
}

void UiEvents::Move() {
    Vec2 way = Input::Get().delta;
    if (!pressed_ || way == Vec2(0)) return;
    travelled_ += way;
    if (!dragged_) {
        if (glm::length(travelled_) < dragThreshold) return;  // a finger that is held still trembles
        way = travelled_;
        auto& started = *(dragged_ = pressed_);
        Tell(
            started, [](auto& t) { t.OnDragStart(); }, [&](auto& l) { l.onDragStart(started); });
        Over(&started);
    }
    if (!dragged_) return;
    auto& dragged = *dragged_;
    if (glm::length(travelled_) > clickThreshold)
        if (auto* listener = dragged.GetComponent<EventListener>(); listener && listener->onDrag) CancelClick();
    Tell(
        dragged, [&](auto& t) { t.OnDrag(way); }, [&](auto& l) { l.onDrag(dragged, way); });
}

void UiEvents::Over(GameObject* under) {
    if (!dragged_ || over_.Get() == under) return;
    const Ref<GameObject> former = std::exchange(over_, Ref<GameObject>(under));
    auto& dragged = *dragged_;
    if (former)
        Tell(
            *former, [&](auto& t) { t.OnDragOut(dragged); }, [&](auto& l) { l.onDragOut(*former, dragged); });
    if (over_ && dragged_)
        Tell(
            *over_, [&](auto& t) { t.OnDragOver(dragged); }, [&](auto& l) { l.onDragOver(*over_, dragged); });
}

// A pressed button gets smaller, so a finger at its edge may no longer be on it. This checks a point that is a tenth of
// the way nearer to its middle.
static bool HasShrunkAway(const GameObject& pressed) {
    auto* const box = pressed.GetComponent<BoxCollider>();
    auto* const camera = box ? Camera::ForLayer(pressed.layer) : nullptr;
    if (!camera) return false;
    const Vec2 middle(camera->WorldToScreenPoint(pressed.TransformPoint(box->LocalBounds().center)));
    const auto hits = HitsAt(glm::mix(Input::Get().position, middle, 0.1f));
    return !hits.empty() && hits[0].object == &pressed;
}

void UiEvents::End(bool isCanceled) {
    const Ref<GameObject> over = over_;
    Over(nullptr);
    const Ref<GameObject> pressed = std::exchange(pressed_, nullptr), dragged = std::exchange(dragged_, nullptr);
    if (dragged && over && !isCanceled && over != dragged) {
        auto& dropped = *dragged;
        Tell(
            *over, [&](auto& t) { t.OnDrop(dropped); }, [&](auto& l) { l.onDrop(*over, dropped); });
    }
    if (dragged)
        Tell(
            *dragged, [](auto& t) { t.OnDragEnd(); }, [&](auto& l) { l.onDragEnd(*dragged); });
    if (pressed)
        Tell(
            *pressed, [](auto& t) { t.OnPress(false); }, [&](auto& l) { l.onPress(*pressed, false); });
    if (!pressed || isCanceled || !isClickable_) return;
    if (hovered_ != pressed && (dragged || !HasShrunkAway(*pressed))) return;
    const double now = World::Get().clock().unscaledTime;
    const bool isDouble = lastClicked_ == pressed && now - lastClick_ < 0.35;
    lastClicked_ = isDouble ? nullptr : pressed;
    lastClick_ = now;
    Select(pressed.Get());
    if (pressed) Click(*pressed);
    if (isDouble && pressed)
        Tell(
            *pressed, [](auto& t) { t.OnDoubleClick(); }, [&](auto& l) { l.onDoubleClick(*pressed); });
}

void UiEvents::Keys() {
    const auto& input = Input::Get();
    if (selected_ && !selected_->ActiveInHierarchy()) Select(nullptr);
    if (selected_ && !input.text.empty()) {
        const std::string text = input.text;
        Tell(
            *selected_, [&](auto& t) { t.OnText(text); }, [](auto&) {});
    }
    for (const Key key : std::vector<Key>(input.typed)) {
        if (!selected_) return;
        auto& object = *selected_;
        Tell(
            object, [&](auto& t) { t.OnKey(key); },
            [&](auto& l) {
                const Ref<EventListener> listener = l;
                l.onKey(object, key);
                if (key == Key::Enter && listener) l.onSubmit(object);
            });
    }
}

// A touchpad turns the wheel in small steps. Lists follow each step, but turning a page takes a whole notch.
static float WholeNotches(float wheel) {
    static float turned = 0;
    if (turned * wheel < 0) turned = 0;
    const float notches = std::trunc(turned += wheel);
    turned -= notches;
    return notches;
}

void UiEvents::Step() {
    auto& input = Input::Get();
    const bool isIdle = input.delta == Vec2(0) && input.phase == TouchPhase::None && input.wheel == 0;
    // Objects that move under a resting pointer are only checked every few frames.
    if (!isIdle || idle_++ % 8 == 0) {
        const auto hits = HitsAt(input.position);
        Hover(hits.empty() ? nullptr : hits[0].object);
    }
    if (!isIdle) idle_ = 1;
    if (input.WentDown()) Begin(hovered_.Get());
    Move();
    if (dragged_) Over(hovered_.Get());
    if (input.WentUp()) End(input.phase == TouchPhase::Canceled);
    if (input.wheel != 0 && hovered_) {
        const float wheel = input.wheel, notches = WholeNotches(wheel);
        auto& object = *hovered_;
        Tell(
            object, [&](auto& t) { t.OnScroll(wheel); },
            [&](auto& l) {
                if (notches != 0) l.onScroll(object, notches);
            });
    }
    Keys();
}

std::string UrlUnderPointer(const Label& label) {
    return label.UrlAt(ScreenToLocal(label.gameObject(), Input::Get().position));
}
}  // namespace engine
