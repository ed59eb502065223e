// Boxes that a ray can hit: what the pointer touches, on screens and on stages.
// In an interface a box lies as deep as the widget beside it. An area that shows nothing but keeps touches from what
// lies below takes a plain Widget with its depth; one without any widget lies at the bottom of its panel.
#pragma once
#include <vector>

#include "engine/render/camera.h"

namespace engine {
class BoxCollider : public Component {
public:
    Vec3 center{0}, size{0};  // without a size: what the widget beside it covers, or those below
    Bounds LocalBounds() const;

    void OnEnable() override;
    void OnDisable() override;
    void Fields(Binder&) override;
    static const std::vector<BoxCollider*>& All();

private:
    friend bool Meets(const Ray&, const BoxCollider&, struct Hit&);
    struct Space {  // into its own coordinates, kept until it moves; a copy finds its own
        Space() = default;
        Space(const Space&) {}
        Space& operator=(const Space&) { return *this; }
        Mat4 inside{1};
        unsigned moves = 0;
        bool isKnown = false, isFlat = false;
    };
    mutable Space space_;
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

// Everything under a point of the screen in the order the eye sees it: upper cameras first, then upper panels and
// widgets, then nearer things. Left out is what clipping panels hide and what has faded away.
std::vector<Hit> HitsAt(Vec2 screenPoint);

// A point of the screen in the space of an object, as deep as the object itself.
Vec2 ScreenToLocal(const GameObject&, Vec2 screenPoint);
}  // namespace engine
