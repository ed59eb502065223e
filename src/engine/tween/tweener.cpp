#include "tweener.h"

#include <algorithm>
#include <cmath>

#include "engine/core/world.h"
#include "engine/render/scene_renderer.h"
#include "engine/ui/layout.h"

namespace engine {
void Tweener::Play(bool forward) {
    forward_ = forward;
    SetEnabled(true);
}

void Tweener::Sample(float factor) { Apply(curve.keys.empty() ? Evaluate(ease, factor) : curve.Evaluate(factor)); }

void Tweener::ResetToBeginning() {
    factor_ = forward_ ? 0 : 1;
    waited_ = 0;
    Sample(factor_);
}

void Tweener::Restart(float newDuration, float newDelay) {
    duration = newDuration, delay = newDelay;
    style = Style::Once;
    onFinished.Clear();
    forward_ = true;
    factor_ = waited_ = 0;
    if (duration <= 0 && delay <= 0) Sample(factor_ = 1);
    SetEnabled(factor_ == 0);
}

void Tweener::Finish() {
    factor_ = forward_ ? 1 : 0;
    Sample(factor_);
    SetEnabled(false);  // before the callbacks, because they may start it again
    onFinished();
}

// The first value is set later, because the code that adds this component configures it afterwards.
void Tweener::OnEnable() {
    waited_ = 0;
    isFresh_ = true;
}

void Tweener::LateUpdate() {
    if (std::exchange(isFresh_, false)) Sample(factor_);
}

void Tweener::Update() {
    LateUpdate();
    const auto& clock = World::Get().clock();
    float seconds = ignoreTimeScale ? clock.unscaledDeltaTime : clock.deltaTime;
    if (waited_ < delay) {
        if ((waited_ += seconds) < delay) return;
        seconds = waited_ - delay;
    }
    const float step = duration > 0 ? seconds / duration : 1;
    factor_ += forward_ ? step : -step;
    if (style == Style::Once) {
        if (forward_ ? factor_ >= 1 : factor_ <= 0) return Finish();
    } else if (factor_ < 0 || factor_ > 1) {
        const float beyond = factor_ > 1 ? factor_ - 1 : -factor_, part = beyond - std::floor(beyond);
        const bool endsAtTop = factor_ > 1;
        if (style == Style::PingPong) forward_ = !endsAtTop;
        factor_ = endsAtTop == (style == Style::PingPong) ? 1 - part : part;
    }
    Sample(factor_);
}

void Tweener::Fields(Binder& b) {
    b("style", style, {"Once", "Loop", "PingPong"});
    b("ease", ease,
      {"Linear",    "InSine",     "OutSine",   "InOutSine",   "InQuad",     "OutQuad",    "InOutQuad",    "InCubic",
       "OutCubic",  "InOutCubic", "InQuart",   "OutQuart",    "InOutQuart", "InQuint",    "OutQuint",     "InOutQuint",
       "InExpo",    "OutExpo",    "InOutExpo", "InCirc",      "OutCirc",    "InOutCirc",  "InBack",       "OutBack",
       "InOutBack", "InBounce",   "OutBounce", "InOutBounce", "InElastic",  "OutElastic", "InOutElastic", "Spring"});
    b("delay", delay);
    b("duration", duration);
    b("ignoreTimeScale", ignoreTimeScale);
    b("tweenGroup", tweenGroup);
}

// ---- alpha of the object's panel or widget, otherwise of the first widget below

static Component* Faded(const GameObject& object) {
    if (auto* panel = object.GetComponent<Panel>()) return panel;
    if (auto* widget = object.GetComponent<Widget>()) return widget;
    if (auto* sprite = object.GetComponent<SpriteRenderer>()) return sprite;
    return object.GetComponentInChildren<Widget>(true);
}
float AlphaTween::Value() const {
    auto* part = Faded(gameObject());
    if (auto* panel = dynamic_cast<Panel*>(part)) return panel->alpha;
    if (auto* sprite = dynamic_cast<SpriteRenderer*>(part)) return sprite->color.a;
    return part ? static_cast<Widget*>(part)->alpha : 1;
}
void AlphaTween::SetValue(float alpha) {
    auto* part = Faded(gameObject());
    if (auto* panel = dynamic_cast<Panel*>(part))
        panel->alpha = alpha;
    else if (auto* sprite = dynamic_cast<SpriteRenderer*>(part))
        sprite->color.a = alpha;
    else if (part)
        static_cast<Widget*>(part)->alpha = alpha;
}
void AlphaTween::Apply(float t) { SetValue(from + (to - from) * t); }
void AlphaTween::Fields(Binder& b) {
    Tweener::Fields(b);
    b("from", from);
    b("to", to);
}

// ---- colour

Color ColorTween::Value() const {
    if (auto* widget = gameObject().GetComponent<Widget>()) return widget->color;
    auto* sprite = gameObject().GetComponent<SpriteRenderer>();
    return sprite ? sprite->color : Color();
}
void ColorTween::SetValue(Color color) {
    if (auto* widget = gameObject().GetComponent<Widget>())
        widget->color = color;
    else if (auto* sprite = gameObject().GetComponent<SpriteRenderer>())
        sprite->color = color;
}
void ColorTween::Apply(float t) { SetValue(Lerp(from, to, t)); }
void ColorTween::Fields(Binder& b) {
    Tweener::Fields(b);
    b("from", from);
    b("to", to);
}

// ---- position

Vec3 PositionTween::Value() const { return worldSpace ? gameObject().Position() : gameObject().LocalPosition(); }
void PositionTween::SetValue(Vec3 position) {
    if (worldSpace)
        gameObject().SetPosition(position);
    else
        MoveRect(gameObject(), position - gameObject().LocalPosition());
}
void PositionTween::Apply(float t) { SetValue(from + (to - from) * t); }
void PositionTween::Fields(Binder& b) {
    Tweener::Fields(b);
    b("from", from);
    b("to", to);
    b("worldSpace", worldSpace);
}

void RotationTween::SetStartToCurrentValue() { from = gameObject().LocalEuler(); }
void RotationTween::SetEndToCurrentValue() { to = gameObject().LocalEuler(); }
void RotationTween::Apply(float t) { gameObject().SetLocalEuler(from + (to - from) * t); }
void RotationTween::Fields(Binder& b) {
    Tweener::Fields(b);
    b("from", from);
    b("to", to);
}

void ScaleTween::SetStartToCurrentValue() { from = gameObject().LocalScale(); }
void ScaleTween::SetEndToCurrentValue() { to = gameObject().LocalScale(); }
void ScaleTween::Apply(float t) { gameObject().SetLocalScale(from + (to - from) * t); }
void ScaleTween::Fields(Binder& b) {
    Tweener::Fields(b);
    b("from", from);
    b("to", to);
}
}  // namespace engine
