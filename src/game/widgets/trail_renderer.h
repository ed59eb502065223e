// A smooth trail behind whatever moves: its way through the last seconds, as a line that fades. A LineRenderer beside it
// in the layout gives the line its material and its place among others.
#pragma once
#include <array>
#include <vector>

#include "engine/render/scene_renderer.h"

namespace quivel {
class TrailRendererCustom : public engine::Component {
public:
    float time = 5;  // seconds that a point lives
    float startWidth = 1, endWidth = 1;
    engine::Color startColor, endColor;

    void ResetPosition();  // after a jump: the trail begins anew where the object is now

    void Start() override;
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    void Redraw() { lineObj->positions = posList; }
    engine::Ref<engine::LineRenderer> lineObj;
    std::vector<engine::Vec3> posList;          // the newest first
    std::vector<float> timeList;                // what is left of their lives
    std::array<engine::Vec3, 4> posPrevList{};  // of the last frames, this one first
    float maxDist = 0;                          // the longest way in one frame so far
    bool isActive = false;                      // it was moving
};
}  // namespace quivel
