// Boxes that a ray can hit: what the pointer touches, on screens and on stages.
#pragma once
#include <vector>

#include "engine/render/camera.h"

namespace engine {
class Widget;

class BoxCollider : public Component {
public:
    Vec3 center{0}, size{100, 100, 0};
    bool followsWidget = true;  // as large as the widget beside it
    Bounds LocalBounds() const;
    void OnEnable() override;
    void OnDisable() override;
    void Fields(Binder&) override;
    static const std::vector<BoxCollider*>& All();
};

struct Hit {
    GameObject* object;
    BoxCollider* collider;
    float distance;
    Vec3 point;
};
bool Meets(const Ray&, const BoxCollider&, Hit&);
// Nearest first.
std::vector<Hit> RaycastAll(const Ray&, int layerMask = ~0, float length = 1e9f);
bool Raycast(const Ray&, Hit&, int layerMask = ~0, float length = 1e9f);

// Everything under a point of the screen in the order the eye sees it: upper cameras first, then upper widgets, then
// nearer things. Panels that clip hide what lies outside of them.
std::vector<Hit> HitsAt(Vec2 screenPoint);
}  // namespace engine
