// Keeps a sign of the interface where something on the table is seen, in every window.
#pragma once
#include <functional>

#include "engine/core/game_object.h"
#include "engine/render/camera.h"

namespace battle {
struct SeenAt : engine::Component {
    engine::Ref<engine::Camera> table;
    std::function<engine::Vec3()> place;
    void LateUpdate() override {
        auto* const front = engine::Camera::ForLayer(gameObject().layer);
        if (!table || !front) return;
        engine::Vec3 const seen(engine::Vec2(table->WorldToScreenPoint(place())),
                                front->WorldToScreenPoint(gameObject().Position()).z);
        gameObject().SetPosition(front->ScreenToWorldPoint(seen));
    }
};
}  // namespace battle
