#include "events.h"

#include "engine/core/hooks.h"
#include "engine/core/world.h"
#include "engine/input/picking.h"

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

template <class To, class Slot> void UiEvents::Tell(GameObject& object, To&& to, Slot&& slot) {
    Ref<GameObject> const alive = object, former = std::exchange(current_, Ref<GameObject>(object));
    std::vector<Ref<PointerTarget>> targets;
    for (auto& c : object.Components())
        if (auto* target = dynamic_cast<PointerTarget*>(c.get()); target && target->Enabled()) targets.push_back(*target);
    for (auto& target : targets)
        if (target) Guarded(*target, "an input event", [&] { to(*target); });
    if (auto* listener = alive ? object.GetComponent<EventListener>() : nullptr)
        Guarded(*listener, "an input event", [&] { slot(*listener); });
    current_ = former;
}

bool UiEvents::Click(GameObject& object) {
    auto* box = object.GetComponent<BoxCollider>();
    if (!object.ActiveInHierarchy() || !box || !box->Enabled()) return false;
    onAnyClick(object);
    Tell(object, [](auto& t) { t.OnClick(); }, [&](auto& l) { l.onClick(object); });
    return true;
}
void UiEvents::Select(GameObject* object) {
    if (selected_.Get() == object) return;
    Ref<GameObject> const former = std::exchange(selected_, Ref<GameObject>(object));
    if (former) Tell(*former, [](auto& t) { t.OnSelect(false); }, [&](auto& l) { l.onSelect(*former, false); });
    if (object && selected_.Get() == object)
        Tell(*object, [](auto& t) { t.OnSelect(true); }, [&](auto& l) { l.onSelect(*object, true); });
}

void UiEvents::Begin(GameObject* under) {
    pressed_ = under;
    pressedAt_ = Input::Get().position;
    travelled_ = Vec2(0);
    isClickable_ = true;
    if (selected_ && selected_.Get() != under) Select(nullptr);
    if (!under) return;
    Tell(*under, [](auto& t) { t.OnPress(true); }, [&](auto& l) { l.onPress(*under, true); });
}
void UiEvents::Move() {
    auto& input = Input::Get();
    if (!pressed_ || input.delta == Vec2(0)) return;
    travelled_ += input.delta;
    float const way = glm::length(travelled_);
    if (way > clickThreshold) isClickable_ = false;
    if (!dragged_) {
        if (way < 4) return;  // a still finger trembles
        dragged_ = pressed_;
        Tell(*dragged_, [](auto& t) { t.OnDragStart(); }, [&](auto& l) { l.onDragStart(*dragged_); });
    }
    if (!dragged_) return;
    auto& dragged = *dragged_;
    Vec2 const delta = input.delta;
    Tell(dragged, [&](auto& t) { t.OnDrag(delta); }, [&](auto& l) { l.onDrag(dragged, delta); });
}
void UiEvents::End(bool isCanceled) {
    Ref<GameObject> const pressed = pressed_, dragged = dragged_, over = over_;
    pressed_ = dragged_ = over_ = nullptr;
    if (dragged) {
        if (over && !isCanceled && over != dragged)
            Tell(*over, [&](auto& t) { t.OnDrop(*dragged); }, [&](auto& l) { l.onDrop(*over, *dragged); });
        if (dragged) Tell(*dragged, [](auto& t) { t.OnDragEnd(); }, [&](auto& l) { l.onDragEnd(*dragged); });
    }
    if (!pressed) return;
    Tell(*pressed, [](auto& t) { t.OnPress(false); }, [&](auto& l) { l.onPress(*pressed, false); });
    if (!pressed || isCanceled || !isClickable_ || hovered_ != pressed) return;
    double const now = World::Get().clock().unscaledTime;
    bool const isDouble = lastClicked_ == pressed && now - lastClick_ < 0.35;
    lastClicked_ = pressed;
    lastClick_ = now;
    Select(pressed.Get());
    if (pressed) Click(*pressed);
    if (isDouble && pressed)
        Tell(*pressed, [](auto& t) { t.OnDoubleClick(); }, [&](auto& l) { l.onDoubleClick(*pressed); });
}

void UiEvents::Step() {
    auto& input = Input::Get();
    auto const hits = HitsAt(input.position);
    GameObject* under = nullptr;
    for (auto& hit : hits)
        if (hit.object != dragged_.Get() || !dragged_) {
            under = hit.object;
            break;
        }
    GameObject* const top = hits.empty() ? nullptr : hits[0].object;
    if (hovered_.Get() != top) {
        Ref<GameObject> const former = std::exchange(hovered_, Ref<GameObject>(top));
        if (former) Tell(*former, [](auto& t) { t.OnHover(false); }, [&](auto& l) { l.onHover(*former, false); });
        if (hovered_) Tell(*top, [](auto& t) { t.OnHover(true); }, [&](auto& l) { l.onHover(*top, true); });
    }
    if (input.WentDown()) Begin(hovered_.Get());
    Move();
    if (dragged_ && over_.Get() != under) {
        Ref<GameObject> const former = std::exchange(over_, Ref<GameObject>(under));
        auto& dragged = *dragged_;
        if (former)
            Tell(*former, [&](auto& t) { t.OnDragOut(dragged); }, [&](auto& l) { l.onDragOut(*former, dragged); });
        if (over_ && dragged_)
            Tell(*over_, [&](auto& t) { t.OnDragOver(dragged); }, [&](auto& l) { l.onDragOver(*over_, dragged); });
    }
    if (input.WentUp()) End(input.phase == TouchPhase::Canceled);
    if (input.wheel != 0 && hovered_) {
        float const wheel = input.wheel;
        auto& object = *hovered_;
        Tell(object, [&](auto& t) { t.OnScroll(wheel); }, [&](auto& l) { l.onScroll(object, wheel); });
    }
    if (!selected_) return;
    if (!input.text.empty()) {
        std::string const text = input.text;
        Tell(*selected_, [&](auto& t) { t.OnText(text); }, [](auto&) {});
    }
    for (Key const key : std::vector<Key>(input.typed)) {
        if (!selected_) break;
        auto& object = *selected_;
        Tell(object, [&](auto& t) { t.OnKey(key); }, [&](auto& l) {
            l.onKey(object, key);
            if (key == Key::Enter) l.onSubmit(object);
        });
    }
}
}  // namespace engine
