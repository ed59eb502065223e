// The area that widgets cover.
#pragma once
#include "engine/core/values.h"

namespace engine {
class GameObject;

struct Area {
    Vec2 min{0}, max{0};
    bool isEmpty = true;
    void Add(Vec2 p);
    Vec2 Size() const { return max - min; }
    Vec2 Center() const { return (min + max) * 0.5f; }
};
// Returns the area of an object's widgets and all below it, in the coordinates of another object. Empty if there are
// none.
Area AreaOf(const GameObject& content, const GameObject& space, bool inactiveToo = false);
}  // namespace engine
