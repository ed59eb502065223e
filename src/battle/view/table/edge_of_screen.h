// Finds places on the table that lie at an edge of the screen, in each window.
#pragma once
#include <algorithm>
#include <functional>
#include <utility>

#include "battle/view/table/field_camera.h"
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

// Keeps the table's camera in its resting pose while something is measured with it. Openings and blows move it at any
// time.
class CameraAtRest {
public:
    explicit CameraAtRest(const BattleCamera* camera) {
        if (!camera || !camera->Camera) return;
        eye_ = &camera->Camera->gameObject();
        position_ = eye_->LocalPosition();
        rotation_ = eye_->LocalRotation();
        eye_->SetLocalPosition(camera->BattleCameraPos);
        eye_->SetRotation(engine::FromEuler(camera->BattleCameraRot));
    }
    ~CameraAtRest() {
        if (eye_) eye_->SetLocalPosition(position_), eye_->SetLocalRotation(rotation_);
    }
    CameraAtRest(const CameraAtRest&) = delete;

private:
    engine::GameObject* eye_ = nullptr;
    engine::Vec3 position_{0};
    engine::Quat rotation_{1, 0, 0, 0};
};

// Calls `lay` when the window has a new size, after the table's camera and everything at its edges have followed. For
// short scenes, which ShownBattle::LayAtEdges doesn't know.
struct LaidInWindow : engine::Component {
    std::function<void()> lay;
    void LateUpdate() override {
        auto const now = engine::ScreenSize();
        if (std::exchange(window_, now) != now && lay) lay();
    }

private:
    engine::Vec2 window_ = engine::ScreenSize();
};
}  // namespace battle
