// Finds places on the table that lie at an edge of the screen, in each window.
#pragma once
#include <algorithm>

#include "engine/core/game_object.h"
#include "engine/render/camera.h"

namespace battle {
// Returns the place on the table, at this depth, where a point of the screen is. edge: a corner or the middle of an edge,
// from 0 to 1; way: from there, in units of the interface. At least 1138 x 640 of these are visible.
inline engine::Vec3 PlaceAt(const engine::Camera& camera, float depth, engine::Vec2 edge, engine::Vec2 way) {
    auto const screen = engine::ScreenSize();
    float const unit = std::min(screen.x / 1138, screen.y / 640);
    auto const ray = camera.ScreenPointToRay(edge * screen + way * unit);
    return ray.origin + ray.direction * ((depth - ray.origin.z) / ray.direction.z);
}
// How long a unit of the interface is there.
inline float UnitAt(const engine::Camera& camera, float depth, engine::Vec2 edge, engine::Vec2 way) {
    return glm::length(PlaceAt(camera, depth, edge, way + engine::Vec2(1, 0)) - PlaceAt(camera, depth, edge, way));
}
}  // namespace battle
