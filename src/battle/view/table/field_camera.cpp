/*
 * Stores the camera's pose once, in SetUp, and wraps shaking and resetting in instant effects that
 * check for their object only when played, so one deleted in between is skipped.
 */
#include "field_camera.h"

#include "engine/tween/tween.h"

namespace battle {
void BattleCamera::SetUp(engine::Camera& camera, engine::Camera* cutInCamera, engine::Camera* backgroundCamera) {
    Camera = camera, m_CutInCamera = cutInCamera, _backgroundCamera = backgroundCamera;
    // The position is kept locally but the angles in world space, so a reset has to pair
    // SetLocalPosition with SetRotation.
    BattleCameraPos = camera.gameObject().LocalPosition();
    BattleCameraRot = engine::ToEuler(camera.gameObject().Rotation());
}

engine::Vec3 BattleCamera::PlaceAtRest() const {
    auto const* const parent = Camera ? Camera->gameObject().Parent() : nullptr;
    // Without a parent, local and world positions are the same.
    return parent ? parent->TransformPoint(BattleCameraPos) : BattleCameraPos;
}

Vfx BattleCamera::ShakeCamera(Vec3 amount, float time, float delay) {
    return Camera ? ShakeCameraGameObject(Camera->gameObject(), amount, time, delay) : Vfx();
}
Vfx BattleCamera::ShakeComplete() {
    return Camera ? ShakeCompleteGameObject(Camera->gameObject(), BattleCameraPos, BattleCameraRot) : Vfx();
}

Vfx BattleCamera::ShakeCameraGameObject(Object& obj, Vec3 amount, float time, float delay) {
    return InstantVfx::Create([object = engine::Ref<Object>(obj), amount, time, delay] {
        if (object) engine::tween::ShakePosition(*object, {.vector = amount, .time = time, .delay = delay});
    });
}
Vfx BattleCamera::ShakeCompleteGameObject(Object& obj, Vec3 position, Vec3 euler) {
    return InstantVfx::Create([object = engine::Ref<Object>(obj), position, euler] {
        if (!object) return;
        // A running tween would go on moving the object after the reset, so it ends first.
        engine::tween::Stop(*object);
        object->SetLocalPosition(position);
        object->SetRotation(engine::FromEuler(euler));
    });
}
}  // namespace battle
