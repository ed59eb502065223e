// Positions, colours and boxes.
#pragma once
#include <cstdint>
#include <glm/gtc/quaternion.hpp>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>
#include <vector>

namespace engine {
using Vec2 = glm::vec2;
using Vec3 = glm::vec3;
using Vec4 = glm::vec4;
using Quat = glm::quat;
using Mat4 = glm::mat4;

struct Color {
    float r = 1, g = 1, b = 1, a = 1;
    bool operator==(const Color&) const = default;
    Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
};
Color operator*(const Color&, const Color&);
Color Lerp(const Color& from, const Color& to, float t);
Color FromRgba(std::uint32_t rrggbbaa);
std::uint32_t ToRgba(const Color&);

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;
    bool Contains(Vec2 p) const { return p.x >= x && p.x < x + width && p.y >= y && p.y < y + height; }
    bool operator==(const Rect&) const = default;
};

struct Bounds {
    Vec3 center{0}, size{0};
    Vec3 Min() const { return center - size * 0.5f; }
    Vec3 Max() const { return center + size * 0.5f; }
};

// Euler angles in degrees. They rotate about z, then x, then y.
Quat FromEuler(Vec3 degrees);
Vec3 ToEuler(Quat);

// A curve through keys with slopes. It is constant before the first key and after the last one.
struct Curve {
    struct Key {
        float time, value, in = 0, out = 0;
    };
    std::vector<Key> keys;
    float Evaluate(float time) const;
    static Curve Linear() { return {{{0, 0, 1, 1}, {1, 1, 1, 1}}}; }
};
}  // namespace engine
