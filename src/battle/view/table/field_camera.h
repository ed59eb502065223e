// The camera that looks at the table: where it rests, and how it shakes. Openings of stages move it away and back.
// Bodies: field_camera.cpp.
#pragma once
#include "battle/model/vfx.h"
#include "engine/core/game_object.h"
#include "engine/render/camera.h"

namespace battle {
class BattleCamera {
public:
    using Object = engine::GameObject;
    using Vec3 = engine::Vec3;
    void SetUp(engine::Camera& camera, engine::Camera* cutInCamera, engine::Camera* backgroundCamera);
    void Dispose() { Camera = nullptr; }
    engine::Camera* Get3DCamera() const { return Camera.Get(); }

    // Effects that end in the frame in which they are played; the shaking goes on for delay + time. Whoever shakes
    // waits for that long and plays ShakeComplete, which also ends what moved the camera before.
    Vfx ShakeCamera(Vec3 amount, float time, float delay);
    Vfx ShakeComplete();
    static Vfx ShakeCameraGameObject(Object& obj, Vec3 amount, float time, float delay);
    static Vfx ShakeCompleteGameObject(Object& obj, Vec3 position, Vec3 euler);

    engine::Ref<engine::Camera> m_CutInCamera, Camera, _backgroundCamera;
    Vec3 BattleCameraPos{0}, BattleCameraRot{0};  // at rest: a local position; degrees in the world
};
}  // namespace battle
