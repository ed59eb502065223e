// Bends the text of a label with one line along a curve, by default a low arch. Sits on the label's object. If you
// change the curve while the label is visible, call the label's MarkAsChanged().
#pragma once
#include <array>

#include "engine/core/component.h"
#include "engine/core/values.h"

namespace engine {
class UICurveLabel : public Component {
public:
    // height of the curve at 1. The angle of the letters depends on it and on the width of the text
    int magnificationHeight = 200;
    Curve animationCurve{{{0, 0, 0.4f, 0.4f}, {0.5f, 0.1f, 0, 0}, {1, 0, -0.4f, -0.4f}}};
    // Moves the corners of a letter to its place. count: the number of letters.
    void Bend(std::array<Vec2, 4>& corners, int index, int count) const;
    void Fields(Binder& b) override { b("magnificationHeight", magnificationHeight); }
};
}  // namespace engine
