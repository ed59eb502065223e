/*
 * Turns the progress of a tween into an eased fraction, which some curves take below 0 or above 1
 * on the way. In has only the accelerating form of each family, and Evaluate mirrors it for the
 * other two. This needs the enumeration to list the three forms of a family together, in the order
 * of the cases.
 */
#include <algorithm>
#include <cmath>
#include <numbers>

#include "tween.h"

namespace engine {
namespace {
constexpr float pi = std::numbers::pi_v<float>;

float BounceOut(float t) {
    if (t < 1 / 2.75f) return 7.5625f * t * t;
    if (t < 2 / 2.75f) return t -= 1.5f / 2.75f, 7.5625f * t * t + 0.75f;
    if (t < 2.5f / 2.75f) return t -= 2.25f / 2.75f, 7.5625f * t * t + 0.9375f;
    return t -= 2.625f / 2.75f, 7.5625f * t * t + 0.984375f;
}

float In(int family, float t) {  // family: in the order of the enumeration
    switch (family) {
        case 0:
            return 1 - std::cos(t * pi / 2);
        case 1:
            return t * t;
        case 2:
            return t * t * t;
        case 3:
            return t * t * t * t;
        case 4:
            return t * t * t * t * t;
        case 5:
            return t <= 0 ? 0 : std::exp2(10 * (t - 1));
        case 6:
            return 1 - std::sqrt(std::max(0.0f, 1 - t * t));
        case 7:
            return t * t * (2.70158f * t - 1.70158f);
        case 8:
            return 1 - BounceOut(1 - t);
        default:
            // The formula isn't exactly 0 at the start, so the ends are returned directly.
            return t <= 0 || t >= 1 ? t : -std::exp2(10 * (t - 1)) * std::sin((t - 1.075f) * 2 * pi / 0.3f);
    }
}
}  // namespace

float Evaluate(Ease ease, float t) {
    t = std::clamp(t, 0.0f, 1.0f);
    if (ease == Ease::Linear) return t;
    if (ease == Ease::Spring)
        return (std::sin(t * pi * (0.2f + 2.5f * t * t * t)) * std::pow(1 - t, 2.2f) + t) * (1 + 1.2f * (1 - t));
    // Value 6 gives `at` 5: family 1, third form. For t = 0.75 that is 1 - 0.5 * 0.5 / 2 = 0.875.
    const int at = int(ease) - 1, family = at / 3;
    switch (at % 3) {
        case 0:
            return In(family, t);
        case 1:
            return 1 - In(family, 1 - t);
        default:
            return t < 0.5f ? In(family, 2 * t) / 2 : 1 - In(family, 2 - 2 * t) / 2;
    }
}
}  // namespace engine
