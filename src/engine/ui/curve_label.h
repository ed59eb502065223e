// Beside a label of one line: its letters stand on a curve and lean with it, a low arch unless code gives another.
#pragma once
#include <array>

#include "engine/core/component.h"
#include "engine/core/values.h"

namespace engine {
class UICurveLabel : public Component {
public:
    int magnificationHeight = 200;  // of the curve's 1, in units. With the text's width, letters lean as they stand
    Curve animationCurve{{{0, 0, 0.4f, 0.4f}, {0.5f, 0.1f, 0, 0}, {1, 0, -0.4f, -0.4f}}};
    // The corners of a letter, put in its place. count: of all letters.
    void Bend(std::array<Vec2, 4>& corners, int index, int count) const;
    void Fields(Binder& b) override { b("magnificationHeight", magnificationHeight); }
};
}  // namespace engine
