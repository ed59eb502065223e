// What the player sees of recording and broadcasting: the panel over every screen, the menus, and what he is told.
//     VideoHostingUtil::CheckAndCreateHUD(HUDScene::Home);
#pragma once
#include <functional>

#include "framework/device/video_hosting.h"

namespace quivel {
class DialogBase;
class VideoHostingHUD;

namespace VideoHostingUtil {
inline constexpr int VIDEOHOSTING_DIALOG_OVERLAY_DEPTH = 5000, VIDEOHOSTING_DIALOG_OVERLAY_DEPTH_AUTOSTOP = 5010;
using Action = std::function<void()>;

// ---- the panel. There is one while either mode is on.
VideoHostingHUD* GetHUD();
void CheckAndCreateHUD(HUDScene);
void MoveHUD(HUDScene);  // as SetHUDScene does
HUDScene GetHUDScene();
bool CheckHUDSceneUploadEnable(HUDScene);
void UpdateRecordingFaceCameraStatus();

// ---- menus
void OpenVideoHosting();  // asks for the microphone and the camera first
void CreateVideoHostingSetting();
std::string GetVideoHostingSettingTitle();
void CreateNicoNicoNotification();

// ---- before something else is done. An action runs at once where nothing is recorded, else after the dialog.
bool IsRecordingOrPublishing();
void CheckVideoHostingAndExecAction(Action);
void CheckVideoHostingRunningAndBuyCrystal(Action, Action decline);

// ---- a recorder tells what happens
void OnStartRecording();
void OnFinishRecording();
void OnPauseRecording();
void OnResumeRecording();
void OnStartPublishing();
void OnFinishPublishing();
void OnPausePublishing();
void OnCameraStartedSession();
void OnCameraStoppedSession();
// It stops by itself after so many seconds.
void StartRecordingAutoStopTimer(float sec);
void StopRecordingAutoStopTimer();
void PauseRecordingAutoStopTimer();
void ResumeRecordingAutoStopTimer();
void UploadRecordingAndSoundMute();
void ReturnSoundMute();       // when the upload is over
void AfterShortWait(Action);  // behind the indicator

// ---- notices; none while a blocking error is up
DialogBase* CreateDialogNotHasRecordedData();
DialogBase* CreateDialogStopRecording(bool isUseUploadButton, bool isTimeOut);
DialogBase* CreateDialogStopPublishing(bool isTimeOut);
DialogBase* CreateDialogNotSupported();
DialogBase* CreateDialogInvalidOperation();
DialogBase* CreateDialogPrivacyAccount();
DialogBase* CreateDialogPrivacyBuyCrystalEnter(Action cbPushOK, Action decline);
DialogBase* CreateDialogPrivacyBuyCrystalExit();
DialogBase* CreateDialogPrivacyAutoStopRecordingTitle(Action cbPushOK);
DialogBase* CreateDialogPrivacyAutoPausePublishingTitle(Action cbPushOK);
}  // namespace VideoHostingUtil
}  // namespace quivel
