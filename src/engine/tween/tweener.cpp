#include "tweener.h"

#include <algorithm>

#include "engine/core/world.h"
#include "engine/ui/widget.h"

namespace engine {
void Tweener::Play(bool forward) {
    forward_ = forward;
    playing_ = true;
    waited_ = 0;
    SetEnabled(true);
}
void Tweener::ResetToBeginning() {
    factor_ = forward_ ? 0 : 1;
    waited_ = 0;
    playing_ = true;
    Sample();
}
void Tweener::Sample() { Apply(curve.keys.empty() ? Evaluate(ease, factor_) : curve.Evaluate(factor_)); }
void Tweener::Finish() {
    factor_ = forward_ ? 1 : 0;
    playing_ = false;
    Sample();
    onFinished();
}
void Tweener::OnEnable() {
    if (playing_) Sample();
}
void Tweener::Update() {
    if (!playing_) return;
    auto const& clock = World::Get().clock();
    float seconds = ignoreTimeScale ? clock.unscaledDeltaTime : clock.deltaTime;
    if (waited_ < delay) {
        if ((waited_ += seconds) < delay) return;
        seconds = waited_ - delay;
    }
    float const step = duration > 0 ? seconds / duration : 1;
    factor_ += forward_ ? step : -step;
    if (factor_ < 0 || factor_ > 1 || (duration <= 0 && style == Style::Once) || factor_ == (forward_ ? 1.0f : 0.0f)) {
        if (style == Style::Once) return Finish();
        if (style == Style::Loop) {
            factor_ -= std::floor(factor_);
        } else {
            factor_ = std::clamp(factor_ > 1 ? 2 - factor_ : -factor_, 0.0f, 1.0f);
            forward_ = !forward_;
        }
    }
    Sample();
}
void Tweener::Fields(Binder& b) {
    b("style", style, {"Once", "Loop", "PingPong"});
    b("ease", ease,
      {"Linear",     "InSine",  "OutSine",   "InOutSine",  "InQuad",   "OutQuad",    "InOutQuad",
       "InCubic",    "OutCubic", "InOutCubic", "InQuart",   "OutQuart", "InOutQuart", "InQuint",
       "OutQuint",   "InOutQuint", "InExpo",   "OutExpo",   "InOutExpo", "InCirc",    "OutCirc",
       "InOutCirc",  "InBack",  "OutBack",   "InOutBack",  "InBounce", "OutBounce",  "InOutBounce",
       "InElastic",  "OutElastic", "InOutElastic", "Spring"});
    b("delay", delay), b("duration", duration), b("ignoreTimeScale", ignoreTimeScale), b("tweenGroup", tweenGroup);
}

void AlphaTween::Fields(Binder& b) { Tweener::Fields(b), b("from", from), b("to", to); }
void AlphaTween::Apply(float t) {
    float const alpha = from + (to - from) * t;
    if (auto* panel = gameObject().GetComponent<Panel>()) panel->alpha = alpha;
    else if (auto* widget = gameObject().GetComponent<Widget>()) widget->alpha = alpha;
}
void ColorTween::Fields(Binder& b) { Tweener::Fields(b), b("from", from), b("to", to); }
void ColorTween::Apply(float t) {
    if (auto* widget = gameObject().GetComponent<Widget>()) widget->color = Lerp(from, to, t);
}
void PositionTween::Fields(Binder& b) { Tweener::Fields(b), b("from", from), b("to", to); }
void PositionTween::Apply(float t) { gameObject().SetLocalPosition(from + (to - from) * t); }
void RotationTween::Apply(float t) { gameObject().SetLocalEuler(from + (to - from) * t); }
void ScaleTween::Apply(float t) { gameObject().SetLocalScale(from + (to - from) * t); }
}  // namespace engine
