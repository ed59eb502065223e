/*
 * Supplies the mathematics of motion: easing curves, sampled paths, aiming rotations and
 * frame-independent smoothing, plus helpers that change a whole tree of objects. The functions
 * keep no state between calls; only the damping constant reads the world's clock. GetEase builds
 * its curves from a few small helpers, mostly by mirroring an "in" curve or joining two halves,
 * and the Bezier functions share one sampler.
 */
#include "motion_utils.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "engine/core/world.h"
#include "engine/render/particles.h"

namespace quivel {
using engine::Vec2, engine::Vec3;
static constexpr float pi = 3.1415927f;

static float OutBounce(float t) {
    auto const bow = [t](float middle, float top) { return 7.5625f * (t - middle) * (t - middle) + top; };
    if (t < 1 / 2.75f) return bow(0, 0);
    if (t < 2 / 2.75f) return bow(1.5f / 2.75f, 0.75f);
    if (t < 2.5f / 2.75f) return bow(2.25f / 2.75f, 0.9375f);
    return bow(2.625f / 2.75f, 0.984375f);
}
static float InElastic(float t) {
    // The ends are returned exactly because the formula only comes close: at t = 0 it would give
    // about -0.0005.
    if (t == 0 || t == 1) return t;
    return -(std::exp2(10 * (t - 1)) * std::sin((t - 1 - 0.075f) * (2 * pi) / 0.3f));
}
static float OutElastic(float t) {
    // Here it is the end that would miss, with about 1.0005 at t = 1.
    if (t == 0 || t == 1) return t;
    return std::exp2(-10 * t) * std::sin((t - 0.075f) * (2 * pi) / 0.3f) + 1;
}
static float Power(float t, int exponent) {
    float all = 1;
    while (exponent-- > 0) all *= t;
    return all;
}
// Two mirrored halves that meet at 0.5. The factor 2^(exponent - 1) makes the first half end
// there: for exponent 2, t = 0.5 gives 2 * 0.25 = 0.5, and t = 0.75 gives 1 - 2 * 0.0625 = 0.875.
// The exponent must be at least 1 for the shift.
static float InOutPower(float t, int exponent) {
    float const twice = float(1 << (exponent - 1));
    return t < 0.5f ? twice * Power(t, exponent) : 1 - twice * Power(1 - t, exponent);
}
// Dips below 0 before it rises to 1, so results leave the range 0 to 1. With more = 1.70158, t =
// 0.5 gives about -0.088.
static float InBack(float t, float more) { return t * t * ((more + 1) * t - more); }

float MotionUtils::GetEase(float t, EaseType e) {
    // An "out" curve is its "in" curve run backwards, 1 - in(1 - t), which is why many cases below
    // use u.
    float const u = 1 - t;
    switch (e) {
        case linear:
            break;
        case easeInSine:
            return 1 - std::cos(t * pi * 0.5f);
        case easeInQuad:
            return Power(t, 2);
        case easeInCubic:
            return Power(t, 3);
        case easeInQuart:
            return Power(t, 4);
        case easeInQuint:
            return Power(t, 5);
        case easeInExpo:
            return std::exp2(10 * (t - 1));
        case easeInBack:
            return InBack(t, 1.70158f);
        case easeInBounce:
            return 1 - OutBounce(u);
        case easeInElastic:
            return InElastic(t);
        case easeOutSine:
            return std::sin(t * pi * 0.5f);
        case easeOutQuad:
            return 1 - Power(u, 2);
        case easeOutCubic:
            return 1 - Power(u, 3);
        case easeOutQuart:
            return 1 - Power(u, 4);
        case easeOutQuint:
            return 1 - Power(u, 5);
        case easeOutExpo:
            return 1 - std::exp2(-10 * t);
        case easeOutBack:
            return 1 - InBack(u, 1.70158f);
        case easeOutBounce:
            return OutBounce(t);
        case easeOutElastic:
            return OutElastic(t);
        case easeInOutSine:
            return (1 - std::cos(t * pi)) * 0.5f;
        case easeInOutQuad:
            return InOutPower(t, 2);
        case easeInOutCubic:
            return InOutPower(t, 3);
        case easeInOutQuart:
            return InOutPower(t, 4);
        case easeInOutQuint:
            return InOutPower(t, 5);
        case easeInOutExpo:
            return t < 0.5f ? 0.5f * std::exp2(10 * (2 * t - 1)) : (2 - std::exp2(-10 * (2 * t - 1))) * 0.5f;
        case easeInOutBack:
            return t < 0.5f ? 0.5f * InBack(2 * t, 1.525f) : 1 - 0.5f * InBack(2 * u, 1.525f);
        case easeInOutBounce:
            // Each half runs a full curve at double speed and half height, the second raised by
            // 0.5. So t = 0.75 gives OutBounce(0.5) * 0.5 + 0.5.
            return t < 0.5f ? GetEase(2 * t, easeInBounce) * 0.5f : OutBounce(2 * t - 1) * 0.5f + 0.5f;
        case easeInOutElastic:
            return t < 0.5f ? InElastic(2 * t) * 0.5f : OutElastic(2 * t - 1) * 0.5f + 0.5f;
    }
    // Reached by linear, and by values outside the enum.
    return t;
}

template <class Point>
static std::vector<Vec3> Sample(int div, Point point) {
    std::vector<Vec3> points;
    // Dividing by div - 1 puts the last point at exactly 1: div = 5 gives 0, 0.25, 0.5, 0.75 and
    // 1. With div = 1 only the start is returned, which avoids 0 / 0, and with 0 or less the
    // result is empty.
    for (int i = 0; i < div; ++i) points.push_back(point(div > 1 ? float(i) / float(div - 1) : 0));
    return points;
}
std::vector<Vec3> MotionUtils::GetBezierQuad(Vec3 p0, Vec3 p1, Vec3 p2, int div) {
    return Sample(div, [&](float s) { return (1 - s) * (1 - s) * p0 + 2 * s * (1 - s) * p1 + s * s * p2; });
}
std::vector<Vec3> MotionUtils::GetBezierCubic(Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3, int div) {
    return Sample(div, [&](float s) {
        float const r = 1 - s;
        return r * r * r * p0 + 3 * s * r * r * p1 + 3 * s * s * r * p2 + s * s * s * p3;
    });
}
std::vector<Vec3> MotionUtils::GetCatmullRomSpline(std::span<const Vec3> p, int div, bool closed) {
    int const n = int(p.size()), segments = closed ? n : n - 1;
    // An open curve needs one point and a closed one needs two.
    if (n < 1 + closed) return {};
    // Each segment also needs the neighbours outside it. A closed curve wraps round, so index -1
    // is the last point, while an open one repeats its end point.
    auto const at = [&](int i) { return p[std::size_t(closed ? (i + n) % n : std::clamp(i, 0, n - 1))]; };
    std::vector<Vec3> points{p[0]};
    for (int k = 0; k < segments; ++k) {
        Vec3 const a = at(k - 1), b = at(k), c = at(k + 1), d = at(k + 2);
        // Starts at 1 because s = 0 is the end of the previous segment. Four points with div = 10
        // give 31 points when open and 41 when closed, where the last equals the first.
        for (int j = 1; j <= div; ++j) {
            float const s = float(j) / float(div);
            points.push_back(0.5f * (2.0f * b + (c - a) * s + (2.0f * a - 5.0f * b + 4.0f * c - d) * s * s +
                                     (3.0f * b - a - 3.0f * c + d) * s * s * s));
        }
    }
    return points;
}

void MotionUtils::SetLayerAll(engine::GameObject& obj, int layer) { obj.SetLayer(layer, true); }
void MotionUtils::SetActiveAll(engine::GameObject& obj, bool flg) {
    obj.SetActive(flg);
    // Sets the flag of every descendant too, so children that were switched off on their own also
    // appear, and their earlier flags are lost.
    for (auto* child : obj.Children()) SetActiveAll(*child, flg);
}
void MotionUtils::ChangeParticleSystemColor(
    engine::GameObject& particleSystemRootObject, engine::Color newColor,
    const std::function<void(engine::ParticleSystem&)>& actionOnChildrenParticleSytems) {
    for (auto* system : particleSystemRootObject.GetComponentsInChildren<engine::ParticleSystem>()) {
        system->startColor = newColor;
        for (auto& particle : system->particles) particle.startColor = newColor;
        // Runs after the colours are set, so the action can still override them for a single
        // system.
        if (actionOnChildrenParticleSytems) actionOnChildrenParticleSytems(*system);
    }
}

// atan2 measures from the x axis, and subtracting 90 makes "up" zero. From (0, 0) to (1, 0) the
// result is -90. Results lie between -270 and 90.
float MotionUtils::GetAim(Vec2 p0, Vec2 p1) { return std::atan2(p1.y - p0.y, p1.x - p0.x) * 57.29578f - 90; }
engine::Quat MotionUtils::GetAimRotation(Vec3 p0, Vec3 p1) { return Turn({0, 1, 0}, p1 - p0); }
engine::Quat MotionUtils::Turn(Vec3 from, Vec3 to) {
    float const length = glm::length(from) * glm::length(to);
    // A zero vector has no direction, so the result is no rotation. GetAimRotation gets this for
    // two equal points.
    if (length < 1e-9f) return {1, 0, 0, 0};
    float const cosine = glm::dot(from, to) / length;
    // Adding 1 to the cosine and normalizing gives the half angle a quaternion needs, without
    // trigonometry. For nearly opposite directions both parts approach zero and can't be
    // normalized reliably, hence the separate case below.
    if (cosine > -0.9999f) return glm::normalize(engine::Quat(1 + cosine, glm::cross(from, to) / length));
    // The helper axis must not be parallel to from, or the cross product would be zero. So y
    // replaces x when from lies mostly along x.
    Vec3 const axis = glm::cross(std::abs(from.x) < 0.9f * glm::length(from) ? Vec3(1, 0, 0) : Vec3(0, 1, 0), from);
    return engine::Quat(0, glm::normalize(axis));  // half a turn, about any axis at right angles
}
// Takes degrees counterclockwise from the x axis and returns a point on the unit circle. GetAim
// counts from "up" instead, so add 90 to its result before passing it here.
Vec2 MotionUtils::GetPositionByAngle(float rot) {
    float const r = rot / 180 * pi;
    return {std::cos(r), std::sin(r)};
}
// smoothingAmount is the share of the distance left after 1 / decayMultiplier seconds. Shares
// multiply over frames, so the frame rate cancels out: with 0.5 and 1, one frame of a second
// returns 0.5, and two of half a second return about 0.293 each, which also leaves half.
float MotionUtils::CalculateFrameRateIndependantDampingConstant(float smoothingAmount, float decayMultiplier) {
    return 1 - std::pow(smoothingAmount, engine::World::Get().clock().smoothDeltaTime * decayMultiplier);
}
// Counts decimal digits without the sign: 0 gives 1 and -45 gives 2.
int MotionUtils::GetDigit(int value) {
    int digits = 1;
    while (value /= 10) ++digits;
    return digits;
}
}  // namespace quivel
