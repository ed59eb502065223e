/*
 * Connects the game's screens with the video service. Reports of the recorder come in through the
 * On functions, which update the panel and the saved flags. The panel, its last scene and the
 * countdown to the automatic end are shared state; the countdown uses the scene to decide whether
 * its notice offers an upload. The dialogs go through Notice, and actions that must wait for the
 * player are passed along as callbacks. OpenVideoHosting is the way in: it collects the
 * permissions before the menu opens.
 */
#include "screens/video/video_hosting_util.h"

#include "engine/core/world.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "screens/other/first_tips.h"
#include "screens/shared/texts.h"
#include "screens/video/permora.h"
#include "screens/video/video_hosting_hud.h"
#include "screens/video/video_hosting_menus.h"

namespace quivel {
static VideoHostingImplBase& Video() { return VideoHostingManager::instance(); }

namespace VideoHostingUtil {
using enum DialogButtonLayout;
using HUD = VideoHostingHUD;

// ---- the panel
static engine::Ref<HUD> hud;
// Changes only while a panel exists, because MoveHUD drops reports without one.
static HUDScene hudScene = HUDScene::Title;
HUD* GetHUD() { return hud.Get(); }
HUDScene GetHUDScene() { return hudScene; }

void CheckAndCreateHUD(HUDScene scene) {
    if (!GetRecordModeEnable() && !GetPublishModeEnable()) {
        if (hud) hud->gameObject().Destroy();
        // Cleared so that a later call with a mode enabled builds a new panel.
        hud = nullptr;
        return;
    }
    if (!hud) {
        auto& host = UiHost::Get();
        auto& panel = host.Add(UiHost::Layer::Loading, host.Template("VideoHostingHUD"));
        panel.SetActive(true);
        hud = panel.GetComponent<HUD>();
    }
    // If both modes are enabled, recording wins. This also runs for a panel that already exists,
    // so a changed mode takes effect.
    hud->Init(GetRecordModeEnable() ? HUD::HUDMode::Recording : HUD::HUDMode::Publishing);
    SetHUDScene(scene);
}
void MoveHUD(HUDScene scene) {
    if (!hud) return;
    hudScene = scene;
    hud->SetHUDScene(scene);
}
bool CheckHUDSceneUploadEnable(HUDScene scene) {
    return scene != HUDScene::Battle && scene != HUDScene::BattleResult && scene != HUDScene::RoomMatchRobby;
}
void UpdateRecordingFaceCameraStatus() {
    // A saved option counts only while the record mode is enabled; otherwise both parts are
    // switched off.
    auto const isUsed = [](Option part) { return GetRecordModeEnable() && GetOptionFlagFromPlayerPrefs(part); };
    Video().SetRecordingFaceCameraMicrophoneStatus(isUsed(Option::UseRecordingFaceCamera),
                                                   isUsed(Option::UseRecordingMicrophone));
    Video().SetFaceCameraWindowVisible(false);
}

// ---- reports of the recorder
static void Tell(HUD::HUDStatus status) {
    if (hud) hud->SetStatus(status);
}
void OnStartRecording() {
    Tell(HUD::HUDStatus::Playing);
    SetOptionFlagFromPlayerPrefs(Option::IsRecording, true);
}
// Clears both saved flags, so that neither outlasts the recording.
void OnFinishRecording() {
    Tell(HUD::HUDStatus::Idle);
    SetOptionFlagFromPlayerPrefs(Option::AutoPauseRecording, false);
    SetOptionFlagFromPlayerPrefs(Option::IsRecording, false);
}
void OnPauseRecording() { Tell(HUD::HUDStatus::Pause); }
void OnResumeRecording() { Tell(HUD::HUDStatus::Playing); }
void OnStartPublishing() {
    Tell(HUD::HUDStatus::Playing);
    // Asked here and again when the camera's session starts. The panel checks the publish mode and
    // the camera itself, so calling it twice does no harm.
    if (hud) hud->FaceCameraAdjustSwitch();
}
void OnFinishPublishing() {
    Tell(HUD::HUDStatus::Idle);
    // The end of a stream also ends the adjusting of the camera's window, without waiting for a
    // report of the camera.
    OnCameraStoppedSession();
}
void OnPausePublishing() { Tell(HUD::HUDStatus::Pause); }
void OnCameraStartedSession() {
    if (hud) hud->FaceCameraAdjustSwitch();
}
void OnCameraStoppedSession() {
    if (!hud) return;
    // Turning off the tap prevents only a new start, so an adjustment in progress is ended as
    // well.
    hud->FaceCamera().EndAdjustFaceCameraWindow();
    hud->FaceCamera().SetAdjustSwitchEnable(false);
}

// ---- the automatic end
static engine::RunningRoutine timer;
static bool isTimerPaused = false;
// Counts game time and stands still while paused. With 0.05 s left and frames of 0.02 s, the rest
// goes 0.03, 0.01, -0.01, so the end comes after three frames. A rest of 0 still waits for one
// frame.
static engine::Routine StopLater(double rest) {
    while (rest >= 0) {
        co_await engine::NextFrame();
        if (!isTimerPaused) rest -= engine::World::Get().clock().deltaTime;
    }
    if (hud) hud->CloseSettingMenuDialog();
    // The scene is read now, not when the countdown began: if the time runs out in a battle, the
    // notice comes without the upload button.
    CreateDialogStopRecording(CheckHUDSceneUploadEnable(hudScene), true);
    Video().StopRecording();
}
void StartRecordingAutoStopTimer(float sec) {
    // Ends an earlier countdown, so that two never run side by side, and clears the pause, so that
    // the new one doesn't start frozen.
    StopRecordingAutoStopTimer();
    timer = UiHost::Get().Run(StopLater(sec));
}
void StopRecordingAutoStopTimer() {
    timer.Stop();
    isTimerPaused = false;
}
void PauseRecordingAutoStopTimer() { isTimerPaused = true; }
void ResumeRecordingAutoStopTimer() { isTimerPaused = false; }

// ---- the game is silent during uploads, because the video's sound would be heard twice
void UploadRecordingAndSoundMute() {
    // Also refuses while an upload is running, with the same notice as for missing data.
    if (!Video().HasRecordedData() || Video().IsUploading()) {
        CreateDialogNotHasRecordedData();
        return;
    }
    GameMgr::GetIns()->GetSoundMgr().AllMute(true);
    Video().UploadRecording();
}
void ReturnSoundMute() {
    // Goes back to the player's saved choice instead of simply turning the sound on: a game that
    // was muted in the settings stays silent.
    GameMgr::GetIns()->GetSoundMgr().AllMute(PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::SOUND_MUTE));
}
// Shows the loading indicator for 0.3 s and then runs the action. The indicator is closed before
// the action, so that it doesn't stay over what the action opens.
void AfterShortWait(Action run) {
    constexpr float DELAY_SEC = 0.3f;
    auto& ui = *UIManager::GetInstance();
    ui.createInSceneCenterLoading();
    ui.DelayExecute(DELAY_SEC, [run = std::move(run)] {
        UIManager::GetInstance()->closeInSceneCenterLoading();
        run();
    });
}

// ---- notices
static DialogBase* Notice(std::string_view text, DialogSpec more = {}) {
    // An empty key skips the lookup. A title from the caller is kept, but the tier is overwritten
    // in any case.
    more.text = text.empty() ? "" : Text(text);
    if (more.title.empty()) more.title = Text("Common_0021");
    more.tier = DialogTier::Notice;
    return UiHost::Get().OpenDialog(more);
}
// Chooses the text by what is running.
static std::string_view NowRunning(std::string_view publishing, std::string_view recording) {
    // Publishing is tested first, so its text wins if both are running.
    return Video().IsPublising() ? publishing : Video().IsRecording() ? recording : "";
}
DialogBase* CreateDialogNotHasRecordedData() { return Notice("VideoHosting_0075"); }
DialogBase* CreateDialogNotSupported() { return Notice("VideoHosting_0080", {.title = Text("Error_0001")}); }
DialogBase* CreateDialogInvalidOperation() { return Notice(NowRunning("VideoHosting_0067", "VideoHosting_0068")); }
DialogBase* CreateDialogPrivacyAccount() { return Notice(NowRunning("VideoHosting_0057", "VideoHosting_0056")); }
DialogBase* CreateDialogStopPublishing(bool isTimeOut) {
    return Notice(isTimeOut ? "VideoHosting_0039" : "VideoHosting_0040");
}
DialogBase* CreateDialogStopRecording(bool isUseUploadButton, bool isTimeOut) {
    // The notice without an upload has its own texts, so there are four in all, chosen by the
    // upload button and by whether the time ran out.
    if (!isUseUploadButton) return Notice(isTimeOut ? "VideoHosting_0024" : "VideoHosting_0050");
    return Notice(isTimeOut ? "VideoHosting_0049" : "VideoHosting_0051",
                  {.layout = BlueBtn_CancelBtn,
                   .button1 = Text("Common_0004"),
                   .button2 = Text("VideoHosting_0021"),
                   .onPushButton2 = [] { AfterShortWait(UploadRecordingAndSoundMute); }});
}
// Returns null without calling either action if nothing is running or no dialog opens. The caller
// must then go on by itself.
DialogBase* CreateDialogPrivacyBuyCrystalEnter(Action cbPushOK, Action decline) {
    if (!IsRecordingOrPublishing()) return nullptr;
    // Read once and copied into the handler, so that the button does what its label said, even if
    // the stream ends while the dialog is open.
    bool const isPublishing = Video().IsPublising();
    return Notice(NowRunning("VideoHosting_0054", "VideoHosting_0052"),
                  {.title = Text(isPublishing ? "VideoHosting_0078" : "VideoHosting_0079"),
                   .layout = BlueBtn_CancelBtn,
                   .button1 = Text(isPublishing ? "VideoHosting_0063" : "VideoHosting_0048"),
                   .onPushButton1 =
                       [isPublishing, go = std::move(cbPushOK)] {
                           // A stream is only paused, while a recording is stopped for good.
                           // Either happens before the purchase goes on.
                           isPublishing ? AutoPausePublishing(true) : AutoStopRecording(false);
                           go();
                       },
                   .onPushButton2 = decline,
                   .onCloseWithoutSelect = decline});
}
DialogBase* CreateDialogPrivacyBuyCrystalExit() {
    // Closing this notice resumes the stream that was paused when the purchase began.
    return Notice("VideoHosting_0055", {.onClose = AutoResumePublishing});
}
DialogBase* CreateDialogPrivacyAutoStopRecordingTitle(Action cbPushOK) {
    return Notice("VideoHosting_0066", {.onClose = std::move(cbPushOK)});
}
DialogBase* CreateDialogPrivacyAutoPausePublishingTitle(Action cbPushOK) {
    return Notice("VideoHosting_0065", {.onClose = std::move(cbPushOK)});
}

// ---- checks before other actions
bool IsRecordingOrPublishing() { return Video().IsRecording() || Video().IsPublising(); }
// The action isn't refused, only delayed: during an active stream or recording it runs when the
// notice closes.
void CheckVideoHostingAndExecAction(Action run) {
    if (IsActivelyPublishing() || IsActivelyRecording())
        Notice(IsActivelyPublishing() ? "VideoHosting_0069" : "VideoHosting_0077", {.onClose = std::move(run)});
    else
        run();
}
// Something is running when the dialog is requested, so a null result here normally means that it
// couldn't open. Then `decline` answers, because `run` has been moved away and must not be used
// again.
void CheckVideoHostingRunningAndBuyCrystal(Action run, Action decline) {
    if (!IsRecordingOrPublishing())
        run();
    else if (!CreateDialogPrivacyBuyCrystalEnter(std::move(run), decline))
        decline();
}

// ---- menus
std::string GetVideoHostingSettingTitle() { return Text("VideoHosting_0001"); }
void CreateVideoHostingSetting() {
    // The menu can't be opened during a recording or stream; the player gets a notice instead.
    if (IsRecordingOrPublishing())
        CreateDialogInvalidOperation();
    else if (auto* const dialog = VideoHostingSettingRoot::Create())
        dialog->SetTitleLabel(GetVideoHostingSettingTitle());
}
void CreateNicoNicoNotification() { VideoHostingNicoNicoNotification::Create(); }
void OpenVideoHosting() {
    // Does nothing, but it must be passed: with an empty notPermit, Permora would open its own
    // dialog about the refusal.
    auto const refused = [] {};
    auto const open = [] {
        Video().IsVideoHostingSupported() ? CreateVideoHostingSetting() : void(CreateDialogNotSupported());
    };
    // The camera is asked for only after the microphone was granted, and the menu opens only with
    // both. If both were granted before, `open` runs at once.
    Permora::RequestPremission(
        AndroidPermission::RECORD_AUDIO, [=] { Permora::RequestPremission(AndroidPermission::CAMERA, open, refused); },
        refused);
}
}  // namespace VideoHostingUtil
}  // namespace quivel
