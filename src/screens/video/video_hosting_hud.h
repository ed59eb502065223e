// The small panel over every screen while something is recorded or could be: start, menu, a blinking sign, and the
// window of the player's own picture.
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
    void SetHUDScene(HUDScene);  // what can be pressed there, and above what
    bool IsSettingMenuDialogOpen() const { return bool(_menuDialog); }
    void CloseSettingMenuDialog();
    void FaceCameraAdjustSwitch();  // his window can be moved while he broadcasts with it
    VideoHostingHUDFaceCamera& FaceCamera() const { return *_faceCamera; }
    bool _isReqInitFromSystem = false;  // the recorder says at the next frame what it is doing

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
