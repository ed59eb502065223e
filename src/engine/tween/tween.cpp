// The tweens of an object are in one of its components. So they pause while the object is hidden, and end with it.
#include "tween.h"

#include <algorithm>
#include <cmath>
#include <memory>

#include "engine/core/hooks.h"
#include "engine/core/random.h"
#include "engine/core/world.h"
#include "engine/render/scene_renderer.h"
#include "engine/ui/widget.h"

namespace engine {
namespace {
// Brings an angle into the range from -180 to 180: 350 becomes -10.
float Shortest(float degrees) { return degrees - 360 * std::round(degrees / 360); }

Vec3 AlongPath(const std::vector<Vec3>& path, float t) {  // a smooth curve through all points
    if (path.size() < 2) return path.empty() ? Vec3(0) : path[0];
    const float at = std::clamp(t, 0.0f, 1.0f) * float(path.size() - 1);
    // `i` stops one before the last point, so t = 1 is the end of the last segment and not the
    // start of a missing one. With 4 points, t = 0.5 gives at = 1.5: halfway from point 1 to point
    // 2.
    const auto last = std::ptrdiff_t(path.size()) - 1, i = std::min(std::ptrdiff_t(at), last - 1);
    // The first and last point also stand in for the neighbours that the curve lacks at its ends.
    const auto point = [&](std::ptrdiff_t k) { return path[std::size_t(std::clamp(k, std::ptrdiff_t(0), last))]; };
    const Vec3 a = point(i - 1), b = point(i), c = point(i + 1), d = point(i + 2);
    const float u = at - float(i);
    // A Catmull-Rom segment: u = 0 gives b and u = 1 gives c, while a and d only shape the slope.
    // Each segment takes the same share of the progress, however long it is.
    return 0.5f * (2.0f * b + (c - a) * u + (2.0f * a - 5.0f * b + 4.0f * c - d) * u * u +
                   (3.0f * b - a - 3.0f * c + d) * u * u * u);
}

// ---- objects with a colour or alpha

struct Tinted {
    Ref<Component> part;
    Color was;  // for an alpha, only `a` is used
};

Color GetTint(Component& part, bool alphaOnly) {
    if (auto* panel = dynamic_cast<Panel*>(&part)) return Color().WithAlpha(panel->alpha);
    if (auto* widget = dynamic_cast<Widget*>(&part))
        return alphaOnly ? Color().WithAlpha(widget->alpha) : widget->color;
    if (auto* sprite = dynamic_cast<SpriteRenderer*>(&part)) return sprite->color;
    // CollectTinted only passes panels, widgets and scene renderers, so what is left here must be
    // a SceneRenderer. If you collect another type, handle it above, and in SetTint too.
    const auto& renderer = static_cast<SceneRenderer&>(part);
    return renderer.sharedMaterial ? renderer.sharedMaterial->MainColor() : Color();
}

void SetTint(Component& part, Color color, bool alphaOnly) {
    if (auto* panel = dynamic_cast<Panel*>(&part)) {
        panel->alpha = color.a;
    } else if (auto* widget = dynamic_cast<Widget*>(&part)) {
        if (alphaOnly)
            widget->alpha = color.a;
        else
            widget->color = color;
    } else if (auto* sprite = dynamic_cast<SpriteRenderer*>(&part)) {
        sprite->color = alphaOnly ? sprite->color.WithAlpha(color.a) : color;
    } else if (auto& renderer = static_cast<SceneRenderer&>(part); renderer.sharedMaterial) {
        auto& material = renderer.OwnMaterial();
        material.SetMainColor(alphaOnly ? material.MainColor().WithAlpha(color.a) : color);
    }
}

// A panel's or widget's alpha also applies to the widgets below it. Everything else has its own.
void CollectTinted(const GameObject& object, bool alphaOnly, bool isCovered, std::vector<Tinted>& all) {
    const auto add = [&](Component& part) { all.push_back({part, GetTint(part, alphaOnly)}); };
    // For alpha, a panel with three labels gives one entry; fading the labels too would apply the
    // alpha twice. For a color, panels are skipped and each label gets its own entry. `isCovered`
    // is a copy, so it affects the children but not the siblings.
    if (auto* panel = alphaOnly && !isCovered ? object.GetComponent<Panel>() : nullptr) add(*panel), isCovered = true;
    if (auto* widget = isCovered ? nullptr : object.GetComponent<Widget>()) add(*widget), isCovered = alphaOnly;
    if (auto* renderer = object.GetComponent<SceneRenderer>()) add(*renderer);
    for (auto* child : object.Children()) CollectTinted(*child, alphaOnly, isCovered, all);
}

// ---- a single tween

struct Running {
    // To ends at the given values, and From starts at them and ends at the present ones. By adds
    // the change since the last step, so other code can move the object at the same time.
    enum class Way : unsigned char { To, From, By };
    TweenKind kind;
    Way way;
    TweenArgs args;
    // placed: start and end are known. started: the delay is over. jumped: Add has already dealt
    // with the object, and only the callbacks are left. gone: Update skips the tween and then
    // erases it.
    bool placed = false, started = false, jumped = false, gone = false;
    float waited = 0;
    double time = 0;  // a double, because loops may run for weeks
    int rounds = 0;
    Vec3 start{0}, end{0}, last{0};  // last: how far a relative tween has moved
    std::vector<Tinted> tinted;

    // Needs a time above 0, which Step ensures. For PingPong with a time of 2, 2.5 seconds are
    // 1.25 rounds. The second round runs backwards, so the result is 0.75.
    float Turn() const {  // progress in the current round
        const double all = time / args.time;
        if (args.loop == LoopType::None) return float(std::min(all, 1.0));
        const float part = float(all - std::floor(all));
        return args.loop == LoopType::PingPong && int(all) % 2 ? 1 - part : part;
    }
};

class Tweens : public Component {
public:
    Tweens() = default;
    Tweens(const Tweens& other) : Component(other) {}  // a copy doesn't move; it keeps the original's current position

    void Update() override {
        // A displaced object still needs a pass to return to its place, even if no tween is left.
        if (all_.empty() && !isShaken_) return;
        const auto& clock = World::Get().clock();
        // A callback may destroy this component. After that, no member may be used, so the loop
        // checks this after each step.
        const Ref<Tweens> alive = this;
        // The steps must see the position without the shake. Otherwise the offset would become
        // part of the movement and add up over the frames.
        Unshake();
        shake_ = Vec3(0);
        // Callbacks may stop these tweens or start new ones. New ones begin in the next frame.
        for (std::size_t i = 0, count = all_.size(); i < count; ++i) {
            // Each Running has its own allocation, so this reference stays valid when a callback
            // adds a tween and the vector grows. For the same reason nothing is erased before the
            // loop ends.
            Running& t = *all_[i];
            if (t.gone) continue;
            bool isWell = false;
            Guarded(*this, "a tween", [&] {
                Step(t, t.args.ignoreTimeScale ? clock.unscaledDeltaTime : clock.deltaTime);
                isWell = true;
            });
            // A tween whose step didn't reach its end is dropped, so it doesn't fail again in each
            // frame.
            if (!isWell) t.gone = true;
            if (!alive) return;
        }
        std::erase_if(all_, [](auto& t) { return t->gone; });
        if (shake_ == Vec3(0)) return;
        rest_ = gameObject().LocalPosition();
        gameObject().SetLocalPosition(rest_ + shake_);
        // Read back instead of using the sum, because Unshake tests for exactly this position.
        shaken_ = gameObject().LocalPosition();
        isShaken_ = true;
    }

    void Add(TweenKind kind, TweenArgs args, Running::Way way) {
        auto& t = *all_.emplace_back(std::make_unique<Running>(Running{kind, way, std::move(args)}));
        const bool isInstant = t.args.time <= 0 && t.args.delay <= 0 && t.args.loop == LoopType::None;
        if (way == Running::Way::From) {
            // The object must show its first values at once, even if a delay follows. An instant
            // tween would end at the present values, so it changes nothing.
            Place(t);
            if (!isInstant) Apply(t, 0);
            t.jumped = isInstant;
        } else if (isInstant && kind != TweenKind::Value && kind != TweenKind::Shake) {
            Place(t);
            Apply(t, 1);
            t.jumped = true;  // its callbacks run in the next frame
        }
    }

    template <class P>
    void Drop(P&& fits) {
        // Only marks the tweens, because a callback may call this while Update goes through the
        // list.
        for (auto& t : all_)
            if (fits(*t)) t->gone = true;
        // With the last shake gone, the object returns to its place now and not in the next frame.
        if (std::ranges::none_of(all_, [](auto& t) { return !t->gone && t->kind == TweenKind::Shake; })) Unshake();
    }
    template <class P>
    int Count(P&& fits) const {
        return int(std::ranges::count_if(all_, [&](auto& t) { return !t->gone && fits(*t); }));
    }

private:
    void Unshake() {  // unless other code has moved the object in the meantime
        // The flag is cleared in either case. If the object is no longer at shaken_, its new
        // position stands and rest_ is out of date.
        if (std::exchange(isShaken_, false) && gameObject().LocalPosition() == shaken_)
            gameObject().SetLocalPosition(rest_);
    }

    // Reads the present state of the object once. For most tweens this happens after the delay, so
    // they start from wherever the object is by then.
    void Place(Running& t) {
        auto& o = gameObject();
        auto& a = t.args;
        t.placed = true;
        switch (t.kind) {
            case TweenKind::Move:
                t.start = a.isLocal ? o.LocalPosition() : o.Position();
                break;
            case TweenKind::Rotate:
                t.start = a.isLocal ? o.LocalEuler() : ToEuler(o.Rotation());
                break;
            case TweenKind::Scale:
                t.start = o.LocalScale();
                break;
            case TweenKind::Color:
            case TweenKind::Alpha:
                // The list is made once. Children that are added later keep their color.
                CollectTinted(o, t.kind == TweenKind::Alpha, false, t.tinted);
                return;
            case TweenKind::Value:
            case TweenKind::Shake:
                return;
        }
        t.end = a.vector;
        // NaN leaves an axis alone: from (1, 2, 3), a target of (NaN, 5, NaN) becomes (1, 5, 3).
        // For a relative tween that is a distance of 0.
        for (int i = 0; i < 3; ++i)
            if (std::isnan(t.end[i])) t.end[i] = t.way == Running::Way::By ? 0 : t.start[i];
        // A relative tween runs from 0 to the given distance. It returns before the angles are
        // shortened, so a rotation by 720 degrees makes two full turns.
        if (t.way == Running::Way::By) {
            t.start = Vec3(0);
            return;
        }
        if (t.kind == TweenKind::Rotate)
            for (int i = 0; i < 3; ++i) t.end[i] = t.start[i] + Shortest(t.end[i] - t.start[i]);
        if (t.way == Running::Way::From) std::swap(t.start, t.end);
        // The curve must begin where the tween does. The point isn't added twice if the path
        // already starts there.
        if (!a.path.empty() && glm::distance(a.path[0], t.start) > 1e-4f) a.path.insert(a.path.begin(), t.start);
    }

    void Move(Running& t, float e) {
        auto& o = gameObject();
        const auto& a = t.args;
        Vec3 to = a.path.empty() ? t.start + (t.end - t.start) * e : AlongPath(a.path, e);
        if (t.way == Running::Way::By) {
            // For a distance of 10, eased values of 0.2 and 0.5 give steps of 2 and 3. When a loop
            // starts again, the step is negative and takes the object back.
            const Vec3 step = to - std::exchange(t.last, to);
            if (a.isLocal)
                o.SetLocalPosition(o.LocalPosition() + step);
            else
                o.SetPosition(o.Position() + o.Rotation() * step);
            return;
        }
        const Vec3 now = a.isLocal ? o.LocalPosition() : o.Position();
        // Takes these axes from the object again in each step, so another tween can move them
        // meanwhile.
        if (a.path.empty())
            for (int i = 0; i < 3; ++i)
                if (std::isnan(a.vector[i])) to[i] = now[i];
        if (a.isLocal)
            o.SetLocalPosition(to);
        else
            o.SetPosition(to);
    }

    void Apply(Running& t, float progress) {
        auto& o = gameObject();
        const auto& a = t.args;
        const float e = Evaluate(a.ease, progress);
        const Vec3 now = t.start + (t.end - t.start) * e;
        switch (t.kind) {
            case TweenKind::Move:
                Move(t, e);
                break;
            case TweenKind::Rotate:
                if (t.way == Running::Way::By)
                    o.SetLocalRotation(o.LocalRotation() * FromEuler(now - std::exchange(t.last, now)));
                else if (a.isLocal)
                    o.SetLocalEuler(now);
                else
                    o.SetRotation(FromEuler(now));
                break;
            case TweenKind::Scale: {
                Vec3 to = now;
                for (int i = 0; i < 3; ++i)
                    if (std::isnan(a.vector[i])) to[i] = o.LocalScale()[i];
                o.SetLocalScale(to);
                break;
            }
            case TweenKind::Color:
                // Mixes from the color found by Place, not from the present one, so the steps
                // don't build on each other. Parts that were destroyed since then are skipped.
                for (auto& [part, was] : t.tinted)
                    if (part) SetTint(*part, Lerp(was, a.color, e), false);
                break;
            case TweenKind::Alpha:
                for (auto& [part, was] : t.tinted)
                    if (part) SetTint(*part, was.WithAlpha(was.a + (a.to - was.a) * e), true);
                break;
            case TweenKind::Shake: {
                const auto some = [&](float most) {
                    // The range shrinks to 0 towards the end: a strength of 10 at progress 0.75
                    // gives -2.5 to 2.5. This uses the plain progress, without the ease.
                    return most == 0 || std::isnan(most) ? 0 : RandomRange(-most, most) * (1 - progress);
                };
                const Vec3 way(some(a.vector.x), some(a.vector.y), some(a.vector.z));
                auto* parent = a.isLocal ? nullptr : o.Parent();
                // Only adds to the sum, so several shakes can overlap; Update moves the object
                // once after all steps. An offset in world axes is first converted to those of the
                // parent.
                shake_ += parent ? parent->InverseTransformPoint(parent->Position() + way) : way;
                break;
            }
            case TweenKind::Value:
                break;
        }
    }
    void Report(const Running& t, float progress) const {
        const auto& a = t.args;
        if (!a.onUpdate) return;
        // A value tween reports its eased value. The other kinds report progress from 0 to 1
        // without the ease.
        a.onUpdate(t.kind == TweenKind::Value ? a.from + (a.to - a.from) * Evaluate(a.ease, progress) : progress);
    }

    void Step(Running& t, float seconds) {
        if (!t.started) {
            if ((t.waited += seconds) < t.args.delay) return;
            // The time beyond the delay counts for the tween: with a delay of 1, waiting 1.2
            // seconds starts it at 0.2.
            seconds = t.waited - t.args.delay;
            if (!t.placed) Place(t);
            t.started = true;
            if (t.args.onStart) t.args.onStart();
            // onStart may have stopped this tween.
            if (t.gone) return;
        }
        t.time += double(seconds);
        // A time of 0 or less ends even a loop after one step, which also keeps Turn and the
        // rounds below from dividing by 0.
        const bool isLast = t.args.time <= 0 || (t.args.loop == LoopType::None && t.time >= double(t.args.time));
        const float progress = isLast ? 1 : t.Turn();
        t.gone = isLast;  // before the callbacks, because they may check it or start the next tween
        if (!t.jumped) Apply(t, progress);
        Report(t, progress);
        const int rounds = isLast ? 1 : int(t.time / double(t.args.time));
        // Runs at the end of each round of a loop, but once per frame at most: going from 0.9 to
        // 3.2 rounds calls it once. If onUpdate stopped a loop, `gone` is set without isLast and
        // the call is left out.
        if (rounds != std::exchange(t.rounds, rounds) && (isLast || !t.gone) && t.args.onComplete) t.args.onComplete();
    }

    std::vector<std::unique_ptr<Running>> all_;
    Vec3 shake_{0}, rest_{0}, shaken_{0};
    bool isShaken_ = false;
};

void Add(GameObject& object, TweenKind kind, TweenArgs args, Running::Way way = Running::Way::To) {
    object.NeedComponent<Tweens>().Add(kind, std::move(args), way);
}
template <class P>
void Drop(GameObject& object, P&& fits) {
    if (auto* tweens = object.GetComponent<Tweens>()) tweens->Drop(fits);
}
float Nearer(float time) {  // the part of the remaining distance for this frame
    // After `time` seconds 1% of the distance is left, at any frame rate. With a time of 1, a
    // frame of 0.5 covers 0.9 of the distance, and a second one leaves 0.1 * 0.1 = 0.01.
    return time <= 0 ? 1 : 1 - std::pow(0.01f, World::Get().clock().deltaTime / time);
}
}  // namespace

namespace tween {
using Way = Running::Way;
void MoveTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Move, std::move(a)); }
void MoveFrom(GameObject& o, TweenArgs a) { Add(o, TweenKind::Move, std::move(a), Way::From); }
void MoveBy(GameObject& o, TweenArgs a) { Add(o, TweenKind::Move, std::move(a), Way::By); }
void RotateTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Rotate, std::move(a)); }
void RotateFrom(GameObject& o, TweenArgs a) { Add(o, TweenKind::Rotate, std::move(a), Way::From); }
void RotateBy(GameObject& o, TweenArgs a) { Add(o, TweenKind::Rotate, std::move(a), Way::By); }
void ScaleTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Scale, std::move(a)); }
void ScaleFrom(GameObject& o, TweenArgs a) { Add(o, TweenKind::Scale, std::move(a), Way::From); }
void ColorTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Color, std::move(a)); }
void AlphaTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Alpha, std::move(a)); }
void ValueTo(GameObject& o, TweenArgs a) { Add(o, TweenKind::Value, std::move(a)); }
void ShakePosition(GameObject& o, TweenArgs a) { Add(o, TweenKind::Shake, std::move(a)); }

// Keeps no state and moves one frame's part of the way, so it has to be called in each frame. An
// axis with NaN stays as it is.
void MoveToward(GameObject& o, Vec3 position, float time, bool isLocal) {
    const Vec3 now = isLocal ? o.LocalPosition() : o.Position();
    for (int i = 0; i < 3; ++i)
        if (std::isnan(position[i])) position[i] = now[i];
    const Vec3 to = glm::mix(now, position, Nearer(time));
    if (isLocal)
        o.SetLocalPosition(to);
    else
        o.SetPosition(to);
}
void RotateToward(GameObject& o, Vec3 degrees, float time, bool isLocal) {
    const Quat to = glm::slerp(isLocal ? o.LocalRotation() : o.Rotation(), FromEuler(degrees), Nearer(time));
    if (isLocal)
        o.SetLocalRotation(to);
    else
        o.SetRotation(to);
}

// The object keeps the values it has reached, except for the offset of a shake.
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
bool IsRunning(const GameObject& o, std::string_view name) {
    auto* tweens = o.GetComponent<Tweens>();
    return tweens && tweens->Count([&](auto& t) { return t.args.name == name; }) > 0;
}
int Count(const GameObject& o, bool plainLoopsToo, bool withChildren) {
    auto* tweens = o.GetComponent<Tweens>();
    // Only LoopType::Loop is left out here. A PingPong tween counts even without plainLoopsToo,
    // although it doesn't end by itself either.
    int count = tweens ? tweens->Count([&](auto& t) { return plainLoopsToo || t.args.loop != LoopType::Loop; }) : 0;
    if (withChildren)
        for (auto* child : o.Children()) count += Count(*child, plainLoopsToo, true);
    return count;
}
}  // namespace tween
}  // namespace engine
