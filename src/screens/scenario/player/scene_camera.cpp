/*
 * Controls three cameras that split a scene by layer: flat scenery behind, a 3D view, and a flat
 * stage in front. Awake gives each camera its layer, and Init resets the 3D camera and the
 * background colour. Scene commands then change single values, and whatever a command leaves out
 * keeps its current value.
 */
#include "screens/scenario/player/scene_camera.h"

#include "game/global/places.h"
#include "game/ui/ui_manager.h"

namespace quivel {
using engine::Vec3;

// The three axes have consecutive keys, starting at key. If a command holds only key + 1, just
// axes[1] changes and the result is true. With none of them, axes stays as it was and the result
// is false.
bool ReadAxes(const SceneCommand& command, int key, Vec3& axes) {
    bool isAny = false;
    for (int i = 0; i < 3; ++i)
        if (command.Find(key + i)) isAny = true, axes[i] = command.Number(key + i, axes[i]);
    return isAny;
}

int CameraManager::FrontLayer() { return Global::LayerByName("SceneStage"); }
void CameraManager::Awake() {
    // The mask has one bit per layer, so layer 3 gives 1 << 3 = 8, and the camera draws that layer
    // alone.
    _2dBackCamera->cullingMask = 1 << Global::LayerByName("Scenery");
    _3dCamera->cullingMask = 1 << Global::LayerByName("SceneDepth");
    _2dFrontCamera->cullingMask = 1 << FrontLayer();
}
void CameraManager::Init(const CommonParam& common) {
    _2dBackCamera->backgroundColor = {0, 0, 0, 1};
    auto& eye = _3dCamera->gameObject();
    // The 3D camera stays off until a command with IsActive turns it on.
    eye.SetActive(false);
    eye.SetLocalPosition(Vec3(0));
    eye.SetLocalEuler(Vec3(0));
    _3dCamera->fieldOfView = common.Default3dCameraFieldOfView;
    _3dCamera->nearClipPlane = common.Default3dCameraNearClip;
    _3dCamera->farClipPlane = common.Default3dCameraFarClip;
}
// The two flat cameras always have the same size as the screen's camera.
void CameraManager::Update() {
    auto* const screen = UIBase::Ui().UIManagerRoot->camera.Get();
    if (!screen) return;
    for (auto const& camera : {_2dBackCamera, _2dFrontCamera}) camera->orthographicSize = screen->orthographicSize;
}
void CameraManager::Execute3dCamera(const SceneCommand& command) {
    auto& eye = _3dCamera->gameObject();
    using Key = Camera3dKey;
    if (command.Find(Key::IsActive)) eye.SetActive(command.IsTrue(Key::IsActive));
    if (auto place = eye.LocalPosition(); ReadAxes(command, Key::PositionX, place)) eye.SetLocalPosition(place);
    if (auto turn = eye.LocalEuler(); ReadAxes(command, Key::RotationX, turn)) eye.SetLocalEuler(turn);
    // A perspective view needs an angle between 0 and 180 degrees and a near plane above 0. So 200
    // becomes 179, and a near plane of 0 becomes 0.001.
    _3dCamera->fieldOfView = std::clamp(command.Number(Key::FieldOfView, _3dCamera->fieldOfView), 1.f, 179.f);
    _3dCamera->nearClipPlane = std::max(command.Number(Key::NearClip, _3dCamera->nearClipPlane), 0.001f);
    _3dCamera->farClipPlane = command.Number(Key::FarClip, _3dCamera->farClipPlane);
}
void CameraManager::SetClearColor(const SceneCommand& command) {
    auto& color = _2dBackCamera->backgroundColor;
    color = {command.Number(1, color.r), command.Number(2, color.g), command.Number(3, color.b), color.a};
}
}  // namespace quivel
