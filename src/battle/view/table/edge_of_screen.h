// Finds places on the table that lie at an edge of the screen, in each window.
#pragma once
#include <algorithm>

#include "engine/core/game_object.h"
#include "engine/render/camera.h"

namespace battle {
// Returns how many pixels a unit of the interface has. At least 1138 x 640 units are visible.
inline float PixelsOfUnit() {
    auto const screen = engine::ScreenSize();
    return std::min(screen.x / 1138, screen.y / 640);
}
// Returns the place on the table, at this depth, where a point of the screen is. edge: a corner or the middle of an edge,
// from 0 to 1; way: from there, in units of the interface.
inline engine::Vec3 PlaceAt(const engine::Camera& camera, float depth, engine::Vec2 edge, engine::Vec2 way) {
    auto const ray = camera.ScreenPointToRay(edge * engine::ScreenSize() + way * PixelsOfUnit());
    return ray.origin + ray.direction * ((depth - ray.origin.z) / ray.direction.z);
}
// How long a unit of the interface is there.
inline float UnitAt(const engine::Camera& camera, float depth, engine::Vec2 edge, engine::Vec2 way) {
    return glm::length(PlaceAt(camera, depth, edge, way + engine::Vec2(1, 0)) - PlaceAt(camera, depth, edge, way));
}
}  // namespace battle
