// The three cameras of a scene: the first renders the backdrop, the last one the characters. Between them is a camera
// with perspective for 3D effects, which is off until a command needs it.
#pragma once
#include "engine/render/camera.h"
#include "game/scenario/common_param.h"
#include "game/scenario/scene_script.h"

namespace quivel {
class CameraManager : public engine::Component {
public:
    static int FrontLayer();  // in front of all 3D effects
    void Init(const CommonParam&);
    void Execute3dCamera(const SceneCommand&);
    void SetClearColor(const SceneCommand&);  // the colour behind the backdrop
    void Awake() override;
    void Update() override;
    void Fields(engine::Binder& b) override {
        b("backCamera", _2dBackCamera), b("depthCamera", _3dCamera), b("frontCamera", _2dFrontCamera);
    }

private:
    engine::Ref<engine::Camera> _2dBackCamera, _3dCamera, _2dFrontCamera;
};

// Reads up to three numbers of a row, starting at `key`. Missing ones don't change. Returns whether there was any.
bool ReadAxes(const SceneCommand&, int key, engine::Vec3& axes);
}  // namespace quivel
