// The tweens of one object live in a component of it: they stand still while it is hidden and end with it.
#include "tween.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/core/random.h"
#include "engine/core/world.h"
#include "engine/ui/widget.h"

namespace engine {
namespace {
constexpr float pi = std::numbers::pi_v<float>;
float BounceOut(float t) {
    if (t < 1 / 2.75f) return 7.5625f * t * t;
    if (t < 2 / 2.75f) return t -= 1.5f / 2.75f, 7.5625f * t * t + 0.75f;
    if (t < 2.5f / 2.75f) return t -= 2.25f / 2.75f, 7.5625f * t * t + 0.9375f;
    return t -= 2.625f / 2.75f, 7.5625f * t * t + 0.984375f;
}
float In(int family, float t) {  // in the order of the enumeration
    switch (family) {
        case 0: return 1 - std::cos(t * pi / 2);
        case 1: return t * t;
        case 2: return t * t * t;
        case 3: return t * t * t * t;
        case 4: return t * t * t * t * t;
        case 5: return t <= 0 ? 0 : std::pow(2.0f, 10 * (t - 1));
        case 6: return 1 - std::sqrt(std::max(0.0f, 1 - t * t));
        case 7: return t * t * (2.70158f * t - 1.70158f);
        case 8: return 1 - BounceOut(1 - t);
        default: return t <= 0 || t >= 1 ? t : -std::pow(2.0f, 10 * (t - 1)) * std::sin((t - 1.075f) * 2 * pi / 0.3f);
    }
}
}  // namespace

float Evaluate(Ease ease, float t) {
    t = std::clamp(t, 0.0f, 1.0f);
    if (ease == Ease::Linear) return t;
    if (ease == Ease::Spring)
        return (std::sin(t * pi * (0.2f + 2.5f * t * t * t)) * std::pow(1 - t, 2.2f) + t) * (1 + 1.2f * (1 - t));
    int const at = int(ease) - 1, family = at / 3;
    switch (at % 3) {
        case 0: return In(family, t);
        case 1: return 1 - In(family, 1 - t);
        default: return t < 0.5f ? In(family, 2 * t) / 2 : 1 - In(family, 2 - 2 * t) / 2;
    }
}

namespace {
float Shortest(float degrees) { return degrees - 360 * std::round(degrees / 360); }
Vec3 AlongPath(const std::vector<Vec3>& path, float t) {  // a smooth curve through all points
    if (path.size() < 2) return path.empty() ? Vec3(0) : path[0];
    float const at = std::clamp(t, 0.0f, 1.0f) * float(path.size() - 1);
    auto const last = std::ptrdiff_t(path.size()) - 1, i = std::min(std::ptrdiff_t(at), last - 1);
    auto point = [&](std::ptrdiff_t k) { return path[std::size_t(std::clamp(k, std::ptrdiff_t(0), last))]; };
    Vec3 const a = point(i - 1), b = point(i), c = point(i + 1), d = point(i + 2);
    float const u = at - float(i);
    return 0.5f * (2.0f * b + (c - a) * u + (2.0f * a - 5.0f * b + 4.0f * c - d) * u * u +
                   (3.0f * b - a - 3.0f * c + d) * u * u * u);
}

struct Running {
    TweenKind kind;
    TweenArgs args;
    enum class Way : unsigned char { To, From, By } way = Way::To;
    bool started = false, gone = false;
    float waited = 0, time = 0;
    Vec3 start{0}, end{0};
    std::vector<std::pair<Ref<Widget>, Color>> widgets;  // with the colours they had
};

class Tweens : public Component {
public:
    Tweens() = default;
    Tweens(const Tweens& other) : Component(other) {}  // a copy stands where the original is now
    std::vector<std::shared_ptr<Running>> all;

    void Update() override {
        if (all.empty()) return;
        auto const& clock = World::Get().clock();
        auto const now = all;  // callbacks may start others and stop these
        for (auto& tween : now)
            if (!tween->gone) Step(*tween, tween->args.ignoreTimeScale ? clock.unscaledDeltaTime : clock.deltaTime);
        std::erase_if(all, [](auto& tween) { return tween->gone; });
    }

    void Begin(Running& t) {
        auto& o = gameObject();
        auto const& a = t.args;
        t.started = true;
        switch (t.kind) {
            case TweenKind::Move:
            case TweenKind::Shake:
                t.start = a.isLocal ? o.LocalPosition() : o.Position();
                break;
            case TweenKind::Rotate:
                t.start = a.isLocal ? o.LocalEuler() : ToEuler(o.Rotation());
                break;
            case TweenKind::Scale: t.start = o.LocalScale(); break;
            case TweenKind::Color:
            case TweenKind::Alpha:
                for (auto* widget : o.GetComponentsInChildren<Widget>(true))
                    t.widgets.emplace_back(*widget, widget->color);
                break;
            case TweenKind::Value: break;
        }
        t.end = t.way == Running::Way::By ? t.start + a.vector : a.vector;
        if (t.way == Running::Way::From) std::swap(t.start, t.end);
        if (t.kind == TweenKind::Rotate && t.way != Running::Way::By)
            for (int i = 0; i < 3; ++i) t.end[i] = t.start[i] + Shortest(t.end[i] - t.start[i]);
        if (!a.path.empty()) t.args.path.insert(t.args.path.begin(), t.start);
        if (a.onStart) a.onStart();
    }

    void Apply(Running& t, float progress) {
        auto& o = gameObject();
        auto const& a = t.args;
        float const e = Evaluate(a.ease, progress);
        Vec3 const now = t.start + (t.end - t.start) * e;
        switch (t.kind) {
            case TweenKind::Move: {
                Vec3 const at = a.path.empty() ? now : AlongPath(a.path, e);
                if (a.isLocal) o.SetLocalPosition(at);
                else o.SetPosition(at);
                break;
            }
            case TweenKind::Rotate:
                if (a.isLocal) o.SetLocalEuler(now);
                else o.SetRotation(FromEuler(now));
                break;
            case TweenKind::Scale: o.SetLocalScale(now); break;
            case TweenKind::Color:
                for (auto& [widget, was] : t.widgets)
                    if (widget) widget->color = Lerp(was, a.color, e);
                break;
            case TweenKind::Alpha:
                for (auto& [widget, was] : t.widgets)
                    if (widget) widget->color.a = was.a + (a.to - was.a) * e;
                break;
            case TweenKind::Shake: {
                float const left = 1 - progress;
                auto some = [&](float most) { return most == 0 ? 0 : RandomRange(-most, most) * left; };
                Vec3 const at = t.start + Vec3(some(a.vector.x), some(a.vector.y), some(a.vector.z));
                if (a.isLocal) o.SetLocalPosition(at);
                else o.SetPosition(at);
                break;
            }
            case TweenKind::Value: break;
        }
        if (a.onUpdate) a.onUpdate(t.kind == TweenKind::Value ? a.from + (a.to - a.from) * e : progress);
    }

    void Step(Running& t, float seconds) {
        if (!t.started) {
            if ((t.waited += seconds) < t.args.delay) return;
            seconds = t.waited - t.args.delay;
            Begin(t);
            if (t.gone) return;
        }
        t.time += seconds;
        float const length = t.args.time;
        if (t.time < length) return Apply(t, Turn(t, t.time / length));
        if (t.args.loop == LoopType::None || length <= 0) {
            t.gone = true;  // before its callbacks: they may ask, or start the next one
            Apply(t, 1);
            if (auto const done = t.args.onComplete) done();
        } else {
            Apply(t, Turn(t, t.time / length));
        }
    }
    static float Turn(const Running& t, float rounds) {
        if (t.args.loop == LoopType::None) return rounds;
        float const part = rounds - std::floor(rounds);
        return t.args.loop == LoopType::PingPong && int(rounds) % 2 ? 1 - part : part;
    }
};

void Add(GameObject& object, TweenKind kind, TweenArgs args, Running::Way way = Running::Way::To) {
    auto tween = std::make_shared<Running>();
    tween->kind = kind;
    tween->args = std::move(args);
    tween->way = way;
    auto& tweens = object.NeedComponent<Tweens>();
    tweens.all.push_back(tween);
    if (way == Running::Way::From && tween->args.delay <= 0) {  // it stands there at once
        tweens.Begin(*tween);
        if (tween->args.time > 0) tweens.Apply(*tween, 0);
    }
}
template <class P> void Drop(GameObject& object, P&& fits) {
    if (auto* tweens = object.GetComponent<Tweens>())
        for (auto& tween : tweens->all)
            if (fits(*tween)) tween->gone = true;
}
}  // namespace

namespace tween {
using Way = Running::Way;
void MoveTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Move, std::move(a)); }
void MoveFrom(GameObject& o, TweenArgs a) { Add(o, TweenKind::Move, std::move(a), Way::From); }
void MoveBy(GameObject& o, TweenArgs a) { Add(o, TweenKind::Move, std::move(a), Way::By); }
void RotateTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Rotate, std::move(a)); }
void RotateBy(GameObject& o, TweenArgs a) { Add(o, TweenKind::Rotate, std::move(a), Way::By); }
void ScaleTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Scale, std::move(a)); }
void ScaleFrom(GameObject& o, TweenArgs a) { Add(o, TweenKind::Scale, std::move(a), Way::From); }
void ColorTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Color, std::move(a)); }
void AlphaTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Alpha, std::move(a)); }
void ValueTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Value, std::move(a)); }
void ShakePosition(GameObject& o, TweenArgs a) { Add(o, TweenKind::Shake, std::move(a)); }

void Stop(GameObject& o, bool withChildren) {
    Drop(o, [](auto&) { return true; });
    if (withChildren)
        for (auto* child : o.Children()) Stop(*child, true);
}
void Stop(GameObject& o, TweenKind kind) {
    Drop(o, [&](auto& t) { return t.kind == kind; });
}
void Stop(GameObject& o, std::string_view name) {
    Drop(o, [&](auto& t) { return t.args.name == name; });
}
void StopAll() {
    for (auto* tweens : FindComponents<Tweens>(true)) Stop(tweens->gameObject());
}
int Count(const GameObject& o, bool plainLoopsToo) {
    auto* tweens = o.GetComponent<Tweens>();
    return !tweens ? 0 : int(std::ranges::count_if(tweens->all, [&](auto& t) {
        return !t->gone && (plainLoopsToo || t->args.loop != LoopType::Loop);
    }));
}
}  // namespace tween
}  // namespace engine
