// The camera that shows the table: its resting pose, and how it shakes. Openings of stages move it temporarily.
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

    // These effects end at once, but the camera shakes for delay + time. The caller waits that long and then plays
    // ShakeComplete, which also stops any other movement of the camera.
    Vfx ShakeCamera(Vec3 amount, float time, float delay);
    Vfx ShakeComplete();
    static Vfx ShakeCameraGameObject(Object& obj, Vec3 amount, float time, float delay);
    static Vfx ShakeCompleteGameObject(Object& obj, Vec3 position, Vec3 euler);

    engine::Ref<engine::Camera> m_CutInCamera, Camera, _backgroundCamera;
    Vec3 BattleCameraPos{0}, BattleCameraRot{0};  // resting pose: local position, and angles in degrees in world space
    Vec3 PlaceAtRest() const;                     // in world space

    // Puts the camera to rest while it exists, so that places on the screen can be measured while something moves it.
    class AtRest {
    public:
        explicit AtRest(const BattleCamera*);  // without a camera, it does nothing
        ~AtRest();
        AtRest(const AtRest&) = delete;
        AtRest& operator=(const AtRest&) = delete;

    private:
        Object* const camera_;
        Vec3 position_{0};
        engine::Quat rotation_{1, 0, 0, 0};
    };
};
}  // namespace battle
