// The small panel above all screens while recording is enabled: start, menu, a blinking status, and the window of the
// player's camera.
#pragma once
#include "engine/core/routine.h"
#include "engine/ui/controls.h"
#include "framework/device/video_hosting.h"
#include "game/ui/view_scene.h"
#include "screens/video/face_camera.h"

namespace quivel {
class DialogBase;

class VideoHostingHUD : public engine::Component {
public:
    enum class HUDMode { Null, Recording, Publishing };
    enum class HUDStatus { Idle, Playing, Pause };

    void Init(HUDMode mode);
    void SetStatus(HUDStatus);
    void SetHUDScene(HUDScene);  // sets the available buttons and their layer
    bool IsSettingMenuDialogOpen() const { return bool(_menuDialog); }
    void CloseSettingMenuDialog();
    void FaceCameraAdjustSwitch();  // the camera's window can be moved during a stream
    VideoHostingHUDFaceCamera& FaceCamera() const { return *_faceCamera; }
    bool _isReqInitFromSystem = false;  // the recorder reports its state in the next frame

    void Awake() override;
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    static constexpr float STATUSPOPUP_ALPHA_MIN = 0, STATUSPOPUP_ALPHA_MAX = 1, STATUSPOPUP_ALPHA_SPEED = 1;
    void Show();
    void Blink();
    void FollowScreen();
    void OnClickButtonPlay();
    void OnClickButtonSetting();
    HUDMode _mode = HUDMode::Null;
    HUDStatus _status = HUDStatus::Idle;
    ViewScene shownIn_ = ViewScene::None;
    bool _statusPopupAlphaDown = false;
    engine::Ref<engine::Panel> _statusPopupPanel;
    engine::Ref<engine::Label> _statusPopupLabel, _playButtonLabel;
    engine::Ref<engine::Sprite> _statusPopupRecSprite, _settingButtonSprite;
    engine::Ref<engine::GameObject> _controlButtonRoot;
    engine::Ref<engine::Button> _playButton, _settingButton;
    engine::Ref<VideoHostingHUDFaceCamera> _faceCamera;
    engine::Ref<DialogBase> _menuDialog;
};
}  // namespace quivel
