// Three cameras look at a scene: the first one at its backdrop, the last one at who stands before it. Between them there
// is one with depth, for effects in space; it is off until a command needs it.
#pragma once
#include "engine/render/camera.h"
#include "game/scenario/common_param.h"
#include "game/scenario/scene_script.h"

namespace quivel {
class CameraManager : public engine::Component {
public:
    static int FrontLayer();  // what lies in front of all depth
    void Init(const CommonParam&);
    void Execute3dCamera(const SceneCommand&);
    void SetClearColor(const SceneCommand&);  // of a backdrop: what nothing covers
    void Awake() override;
    void Update() override;
    void Fields(engine::Binder& b) override {
        b("backCamera", _2dBackCamera), b("depthCamera", _3dCamera), b("frontCamera", _2dFrontCamera);
    }

private:
    engine::Ref<engine::Camera> _2dBackCamera, _3dCamera, _2dFrontCamera;
};

// Three numbers of a row, from this key on; those that it leaves out stay as they are. Answers whether there is any.
bool ReadAxes(const SceneCommand&, int key, engine::Vec3& axes);
}  // namespace quivel
