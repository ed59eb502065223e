// A smooth trail behind a moving object, as a line that fades. A LineRenderer on the same object sets its material and
// sorting.
#pragma once
#include <array>
#include <vector>

#include "engine/render/scene_renderer.h"

namespace quivel {
class TrailRendererCustom : public engine::Component {
public:
    float time = 5;  // lifetime of a point in seconds
    float startWidth = 1, endWidth = 1;
    engine::Color startColor, endColor;

    void ResetPosition();  // after a jump: the trail starts again at the current position

    void Start() override;
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    void Redraw() { lineObj->positions = posList; }
    engine::Ref<engine::LineRenderer> lineObj;
    std::vector<engine::Vec3> posList;          // newest first
    std::vector<float> timeList;                // remaining lifetime of each point
    std::array<engine::Vec3, 4> posPrevList{};  // positions in the last frames, newest first
    float maxDist = 0;                          // longest movement in a frame so far
    bool isActive = false;                      // the object was moving
};
}  // namespace quivel
