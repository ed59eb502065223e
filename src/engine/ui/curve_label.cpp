#include "engine/ui/curve_label.h"

#include <cmath>

namespace engine {
void UICurveLabel::Bend(std::array<Vec2, 4>& corners, int index, int count) const {
    float const step = count < 2 ? 0 : 1 / float(count - 1);
    auto const at = [&](float letter) { return Vec2(step * letter, animationCurve.Evaluate(step * letter)); };
    auto const way = index == 0 ? at(0.5f) - at(0) : at(float(index)) - at(float(index) - 0.5f);
    float const angle = std::atan2(way.y, way.x), height = at(float(index)).y * float(magnificationHeight);
    Vec2 const middle = (corners[0] + corners[2]) * 0.5f;
    for (auto& corner : corners) {
        Vec2 const from = corner - middle;
        corner = middle + Vec2(from.x * std::cos(angle) - from.y * std::sin(angle),
                               from.x * std::sin(angle) + from.y * std::cos(angle) + height);
    }
}
}  // namespace engine
