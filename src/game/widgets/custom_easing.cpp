/*
 * Computes a value that moves from a start to an end along a curve. GetCurVal adds up the frame
 * times, Offset turns the sum into a share of the duration, and Shape maps that share to the
 * curve. Begin knows only the accelerating form of each family; Shape mirrors it for the others.
 */
#include "game/widgets/custom_easing.h"

#include <cmath>
#include <numbers>

namespace quivel {
namespace {
constexpr double Pi = std::numbers::pi;

// Four parabolas of equal steepness that meet at the height 1; the last one ends there at u = 1.
float Bounce(float u) {
    if (u < 0.36363637f) return 7.5625f * u * u;
    if (u < 0.72727275f) return u -= 0.54545456f, 7.5625f * u * u + 0.75f;
    if (u < 0.90909094f) return u -= 0.8181818f, 7.5625f * u * u + 0.9375f;
    return u -= 0.95454544f, 7.5625f * u * u + 0.984375f;
}
// The first half of a curve. The second half is the same in reverse. Curves that ease at both ends overshoot a little
// more.
float Begin(int family, float u, bool isBoth) {
    switch (family) {
        case 0:
            return u * u;
        case 1:
            return u * u * u;
        case 2:
            return u * u * u * u;
        case 3:
            return 1 - float(std::cos(u * Pi / 2));
        case 4:
            return float(std::exp2(10.0 * (u - 1)));
        case 5:
            return 1 - std::sqrt(1 - u * u);
        case 6: {
            float const period = isBoth ? 0.45f : 0.3f;
            return -float(std::exp2(10.0 * (u - 1)) * std::sin((u - 1 - period / 4) * 2 * Pi / period));
        }
        case 7: {
            float const swing = isBoth ? 2.5949094f : 1.70158f;
            return u * u * ((swing + 1) * u - swing);
        }
        default:
            return 1 - Bounce(1 - u);
    }
}
}  // namespace

float CustomEasing::Shape(eType type, float t) {
    if (type == linear) return t;
    // After linear, each family has three entries in the order in, out, inOut. outCubic is 5,
    // which gives family 1 and part 1. The enum's order must therefore match the cases in Begin.
    int const family = (type - 1) / 3, part = (type - 1) % 3;
    if (t == 0) return 0;  // two families only come close to 0
    if (part == 0) return Begin(family, t, false);
    if (part == 1) return 1 - Begin(family, 1 - t, false);
    // Each half is drawn at half size: inOutQuad at 0.75 gives 1 - 0.5 * 0.5 / 2 = 0.875.
    return t < 0.5f ? Begin(family, 2 * t, true) / 2 : 1 - Begin(family, 2 - 2 * t, true) / 2;
}
// A duration of 0 counts as finished, which avoids a division by zero.
float CustomEasing::Offset(float t) const { return changeVal * Shape(type_, duration > 0 ? t / duration : 1); }
float CustomEasing::GetCurVal(float deltaTime, bool canOver) {
    curTime += deltaTime;
    if (curTime < duration || canOver) return Offset(curTime) + beginVal;
    IsMoving = false;
    // Returns the stored end, so rounding in the curve can't leave the value slightly off.
    return endVal;
}
}  // namespace quivel
