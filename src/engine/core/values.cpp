/*
 * Calculates with colours, rotations and key curves. The functions keep no state, so they can be
 * called in any order. The conversions undo each other only in part: colours are clamped and
 * rounded to bytes, and angles can come back as another triple for the same rotation.
 */
#include "values.h"

#include <algorithm>
#include <cmath>

namespace engine {
Color operator*(const Color& a, const Color& b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }

Color Lerp(const Color& from, const Color& to, float t) {
    t = std::clamp(t, 0.0f, 1.0f);
    auto mix = [t](float a, float b) { return a + (b - a) * t; };
    return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

Color FromRgba(std::uint32_t c) {
    auto part = [c](int shift) { return float(c >> shift & 255) / 255; };
    return {part(24), part(16), part(8), part(0)};
}

std::uint32_t ToRgba(const Color& c) {
    // Adding 0.5 rounds to the nearest byte: 0.5 gives 128, where cutting off would give 127.
    auto part = [](float v) { return std::uint32_t(std::clamp(v, 0.0f, 1.0f) * 255 + 0.5f); };
    return part(c.r) << 24 | part(c.g) << 16 | part(c.b) << 8 | part(c.a);
}

Quat FromEuler(Vec3 degrees) {
    Vec3 const r = glm::radians(degrees);
    return glm::angleAxis(r.y, Vec3(0, 1, 0)) * glm::angleAxis(r.x, Vec3(1, 0, 0)) * glm::angleAxis(r.z, Vec3(0, 0, 1));
}

Vec3 ToEuler(Quat q) {
    float const sinX = 2 * (q.w * q.x - q.y * q.z);
    Vec3 r;
    if (std::abs(sinX) > 0.99999f) {  // straight up or down: the whole rotation goes to y
        r = {std::copysign(glm::half_pi<float>(), sinX), 2 * std::atan2(q.y, q.w), 0};
    } else {
        r = {std::asin(sinX), std::atan2(2 * (q.w * q.y + q.x * q.z), 1 - 2 * (q.x * q.x + q.y * q.y)),
             std::atan2(2 * (q.w * q.z + q.x * q.y), 1 - 2 * (q.x * q.x + q.z * q.z))};
    }
    Vec3 degrees = glm::degrees(r);
    for (int i = 0; i < 3; ++i) {
        // -90 becomes 270, but a tiny negative rounding error becomes 0 instead of nearly 360.
        if (degrees[i] < -0.0005f) degrees[i] += 360;
        if (std::abs(degrees[i]) < 0.0005f) degrees[i] = 0;
    }
    return degrees;
}

float Curve::Evaluate(float time) const {
    if (keys.empty()) return 0;
    if (time <= keys.front().time) return keys.front().value;
    if (time >= keys.back().time) return keys.back().value;
    // Keys must be sorted by time. The checks above exclude both ends, so next has a key before it
    // and span is positive, even if keys share a time.
    auto const next =
        std::upper_bound(keys.begin(), keys.end(), time, [](float t, const Key& k) { return t < k.time; });
    const Key &a = next[-1], &b = *next;
    float const span = b.time - a.time, t = (time - a.time) / span, t2 = t * t, t3 = t2 * t;
    // Slopes are per unit of time; span converts them to t, which runs from 0 to 1.
    return (2 * t3 - 3 * t2 + 1) * a.value + (t3 - 2 * t2 + t) * span * a.out + (3 * t2 - 2 * t3) * b.value +
           (t3 - t2) * span * b.in;
}
}  // namespace engine
