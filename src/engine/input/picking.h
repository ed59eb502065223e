// Boxes that touches can hit, in 2D screens and 3D scenes.
// On a 2D screen, a box has the depth of the widget on its object. To block touches without showing anything, add a
// plain Widget with a depth. Without a widget, the box lies at the bottom of its panel.
#pragma once
#include <vector>

#include "engine/render/camera.h"

namespace engine {
class BoxCollider : public Component {
public:
    Vec3 center{0}, size{0};  // size 0: the area of the widget on its object, or of the widgets below
    Bounds LocalBounds() const;

    void OnEnable() override;
    void OnDisable() override;
    void Fields(Binder&) override;
    static const std::vector<BoxCollider*>& All();

private:
    friend bool Meets(const Ray&, const BoxCollider&, struct Hit&);
    struct Space {  // conversion to its own coordinates, cached until it moves; a copy computes its own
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
// Returns hits, nearest first.
std::vector<Hit> RaycastAll(const Ray&, int layerMask = ~0, float length = 1e9f);
bool Raycast(const Ray&, Hit&, int layerMask = ~0, float length = 1e9f);

// Returns everything at a point of the screen, front to back: by cameras, then panels and widgets, then distance.
// Leaves out what panels cut off and what is faded out.
std::vector<Hit> HitsAt(Vec2 screenPoint);

// Converts a point of the screen to the object's space, at the depth of the object.
Vec2 ScreenToLocal(const GameObject&, Vec2 screenPoint);
}  // namespace engine
