#include "field_camera.h"

#include "engine/tween/tween.h"

namespace battle {
void BattleCamera::SetUp(engine::Camera& camera, engine::Camera* cutInCamera, engine::Camera* backgroundCamera) {
    Camera = camera, m_CutInCamera = cutInCamera, _backgroundCamera = backgroundCamera;
    BattleCameraPos = camera.gameObject().LocalPosition();
    BattleCameraRot = engine::ToEuler(camera.gameObject().Rotation());
}

Vec3 BattleCamera::PlaceAtRest() const {
    auto const* const parent = Camera ? Camera->gameObject().Parent() : nullptr;
    return parent ? parent->TransformPoint(BattleCameraPos) : BattleCameraPos;
}

BattleCamera::AtRest::AtRest(const BattleCamera* battleCamera)
    : camera_(battleCamera && battleCamera->Camera ? &battleCamera->Camera->gameObject() : nullptr) {
    if (!camera_) return;
    position_ = camera_->LocalPosition();
    rotation_ = camera_->LocalRotation();
    camera_->SetLocalPosition(battleCamera->BattleCameraPos);
    camera_->SetRotation(engine::FromEuler(battleCamera->BattleCameraRot));
}
BattleCamera::AtRest::~AtRest() {
    if (!camera_) return;
    camera_->SetLocalPosition(position_);
    camera_->SetLocalRotation(rotation_);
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
        engine::tween::Stop(*object);
        object->SetLocalPosition(position);
        object->SetRotation(engine::FromEuler(euler));
    });
}
}  // namespace battle
