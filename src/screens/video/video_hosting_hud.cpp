/*
 * Runs the panel's buttons, its blinking status sign and its link to the camera's window.
 * Visibility follows from the mode given to Init and the status given to SetStatus; both end in
 * Show, which sets the whole look again. SetHUDScene decides which buttons react, and then needs
 * Show for their grey tint. Update moves the blinking, passes on changes of screen, and reads the
 * service's state once after _isReqInitFromSystem was set. The start button doesn't change the
 * status itself: it only starts the service.
 */
#include "screens/video/video_hosting_hud.h"

#include <algorithm>

#include "engine/core/world.h"
#include "game/dialog/dialog_base.h"
#include "game/global/places.h"
#include "game/settings/setting_base.h"
#include "game/ui/ui_manager.h"
#include "screens/shared/texts.h"
#include "screens/video/video_hosting_util.h"

namespace quivel {
using Settings = Dialog::Setting::SettingBase;
using VideoHostingUtil::Option;
static VideoHostingImplBase& Service() { return VideoHostingManager::instance(); }

// Can run again on a panel that already exists. The status is kept, so a running recording doesn't
// fall back to the start button.
void VideoHostingHUD::Init(HUDMode mode) {
    _mode = mode;
    Show();
    _faceCamera->Init();
    _faceCamera->ResetFaceCameraWindow();
}
void VideoHostingHUD::SetStatus(HUDStatus status) {
    _status = status;
    Show();
}

void VideoHostingHUD::Awake() {
    _playButton->onClick.Set([this] { OnClickButtonPlay(); });
    _settingButton->onClick.Set([this] { OnClickButtonSetting(); });
    _faceCamera->SetAdjustSwitchEnable(false);
}
void VideoHostingHUD::Update() {
    if (_mode != HUDMode::Null) Blink();
    FollowScreen();
    // The exchange clears the request, so one request leads to one reading.
    if (!std::exchange(_isReqInitFromSystem, false)) return;
    auto const state = [](bool isPaused) { return isPaused ? HUDStatus::Pause : HUDStatus::Playing; };
    // Publishing is asked first: a paused stream gives Pause even if a recording is playing. If
    // neither runs, the start button comes back.
    SetStatus(Service().IsPublising()   ? state(Service().IsPublishingPause())
              : Service().IsRecording() ? state(Service().IsRecordingPause())
                                        : HUDStatus::Idle);
    FaceCameraAdjustSwitch();
}
// Battles report their beginning and their result themselves.
void VideoHostingHUD::FollowScreen() {
    // The first screen is only remembered, so that the scene chosen when the panel was created
    // stays. A battle is remembered too, and therefore leaving it counts as a change: from Battle
    // to Room reports RoomMatchRobby.
    auto const now = UiHost::Get().GetCurrentScene();
    if (now == shownIn_) return;
    bool const isFirst = std::exchange(shownIn_, now) == ViewScene::None;
    if (isFirst || now == ViewScene::Battle) return;
    VideoHostingUtil::SetHUDScene(now == ViewScene::Title  ? HUDScene::Title
                                  : now == ViewScene::Room ? HUDScene::RoomMatchRobby
                                                           : HUDScene::Home);
}
// Uses the fixed step, so that the speed doesn't depend on the frame rate.
void VideoHostingHUD::Blink() {
    float const step = engine::World::Get().clock().fixedStep * STATUSPOPUP_ALPHA_SPEED;
    float const alpha = _statusPopupPanel->alpha + (_statusPopupAlphaDown ? -step : step);
    _statusPopupPanel->alpha = std::clamp(alpha, STATUSPOPUP_ALPHA_MIN, STATUSPOPUP_ALPHA_MAX);
    // A clamped value means that a limit was passed, so the direction turns. At 0.99 with a step
    // of 0.02, the sum 1.01 is cut to 1, and the next call gives 0.98.
    if (alpha != _statusPopupPanel->alpha) _statusPopupAlphaDown = !_statusPopupAlphaDown;
}

void VideoHostingHUD::Show() {
    struct Look {
        std::string_view text, sprite, pressedSprite;
        engine::Vec3 label;
        bool isRecSign;
    };
    static constexpr Look recording{
        "VideoHosting_0028", "icon_rec_option_off", "icon_rec_option_on", {29.6f, -24, 0}, true},
        publishing{"VideoHosting_0029", "icon_nico_off", "icon_nico_on", {9.6f, -24, 0}, false};
    // Without a mode this picks the recording look, but isThere then hides the sign and both
    // buttons.
    auto const& look = _mode == HUDMode::Publishing ? publishing : recording;
    bool const isThere = _mode != HUDMode::Null;

    _statusPopupPanel->gameObject().SetActive(isThere && _status == HUDStatus::Playing);
    // The blinking starts again from transparent and rises first.
    _statusPopupPanel->alpha = 0;
    _statusPopupAlphaDown = false;
    _statusPopupLabel->text = Text(look.text);
    _statusPopupLabel->gameObject().SetLocalPosition(look.label);
    _statusPopupRecSprite->gameObject().SetActive(look.isRecSign);

    _playButtonLabel->text = Text("VideoHosting_0022");
    _playButton->gameObject().SetActive(isThere && _status == HUDStatus::Idle);
    _settingButton->SetNormalSprite(look.sprite);
    // The disabled button keeps the same picture, so the grey tint below is what marks it.
    _settingButton->disabledSprite = look.sprite;
    _settingButton->pressedSprite = look.pressedSprite;
    _settingButton->gameObject().SetActive(isThere && _status != HUDStatus::Idle);
    // Reads the enabled state, so a change of it shows only after another call of Show.
    for (auto const& button : {_playButton, _settingButton})
        UIManager::SetObjectToGrey(button->gameObject(), !button->Enabled());
}

void VideoHostingHUD::SetHUDScene(HUDScene scene) {
    // The range test relies on the order of HUDScene: Title itself and values after RoomMatchRobby
    // disable both buttons. Recording can start in any scene of the range, a stream only in Home.
    // With publishing alone, the start button is therefore grey in RoomMatchRobby.
    bool const isRecord = VideoHostingUtil::GetRecordModeEnable(),
               isAny = isRecord || VideoHostingUtil::GetPublishModeEnable(),
               isKnown = scene > HUDScene::Title && scene <= HUDScene::RoomMatchRobby;
    _playButton->SetEnabled(isKnown && (scene == HUDScene::Home ? isAny : isRecord));
    _settingButton->SetEnabled(isKnown && isAny);
    // In battles, cards and messages can cover the buttons.
    _controlButtonRoot->SetLayer(Global::LayerByName(scene == HUDScene::Battle ? "FrontUI" : "Loading"), true);
    Show();
}

void VideoHostingHUD::OnClickButtonPlay() {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    // Copies the mode instead of the panel, because the panel may be gone when the wait ends.
    VideoHostingUtil::AfterShortWait([mode = _mode] {
        bool const isRecording = mode == HUDMode::Recording;
        Service().SetFaceCameraWindowVisible(!isRecording);
        isRecording ? Service().StartRecording() : Service().StartPublishing();
    });
}
void VideoHostingHUD::OnClickButtonSetting() {
    if (IsSettingMenuDialogOpen()) return;
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    // A stream uses the service's own menu, so no dialog is stored for it.
    if (_mode != HUDMode::Recording) return Service().ShowPublishingMenu();
    if (VideoHostingUtil::GetOptionFlagFromPlayerPrefs(Option::RecordPauseInMenu))
        VideoHostingUtil::AutoPauseRecording(false);
    _menuDialog = Settings::CreateDialog(Settings::Type::VIDEOHOSTING_MENU_RECORD);
    if (!_menuDialog) return;
    // The dialog may outlive the panel, so the reference is tested first. Clearing _menuDialog
    // lets the button open the menu again.
    _menuDialog->OnClose.Add([self = engine::Ref(this)] {
        if (self) self->_menuDialog = nullptr;
    });
}
void VideoHostingHUD::CloseSettingMenuDialog() {
    if (_menuDialog) _menuDialog->CloseWithoutSelect();
}
void VideoHostingHUD::FaceCameraAdjustSwitch() {
    bool const isOn = VideoHostingUtil::GetPublishModeEnable() && Service().GetPublishingFaceCameraEnable();
    // The window is prepared before taps on it are allowed.
    if (isOn) _faceCamera->Init();
    _faceCamera->SetAdjustSwitchEnable(isOn);
}
void VideoHostingHUD::Fields(engine::Binder& b) {
    b("statusPopupPanel", _statusPopupPanel), b("statusPopupLabel", _statusPopupLabel);
    b("statusPopupRecSprite", _statusPopupRecSprite), b("controlButtonRoot", _controlButtonRoot);
    b("playButton", _playButton), b("playButtonLabel", _playButtonLabel);
    b("settingButton", _settingButton), b("settingButtonSprite", _settingButtonSprite), b("faceCamera", _faceCamera);
}
}  // namespace quivel
