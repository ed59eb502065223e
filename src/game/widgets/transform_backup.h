// Stores parent, position, scale and layer of an object while it has another parent.
#pragma once
#include "engine/core/game_object.h"

namespace quivel {
struct TransformBackup {
    engine::Ref<engine::GameObject> backup_parent;
    engine::Vec3 backup_pos{0}, backup_scale{1};
    int backup_layer = 0;
    void Save(const engine::GameObject& trans) {
        backup_parent = trans.Parent();
        backup_pos = trans.LocalPosition(), backup_scale = trans.LocalScale();
        backup_layer = trans.layer;
    }
    void Restore(engine::GameObject& trans) const {
        trans.SetParent(backup_parent.Get());
        trans.SetLocalPosition(backup_pos), trans.SetLocalScale(backup_scale);
        trans.layer = backup_layer;
    }
};
}  // namespace quivel
