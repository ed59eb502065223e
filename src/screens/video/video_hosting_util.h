// The player's view of recording and streaming: the panel above all screens, the menus and the notices.
//     VideoHostingUtil::CheckAndCreateHUD(HUDScene::Home);
#pragma once
#include <functional>

#include "framework/device/video_hosting.h"

namespace quivel {
class DialogBase;
class VideoHostingHUD;

namespace VideoHostingUtil {
using Action = std::function<void()>;

// ---- the panel, which exists while recording or streaming is enabled
VideoHostingHUD* GetHUD();
void CheckAndCreateHUD(HUDScene);
void MoveHUD(HUDScene);  // same as SetHUDScene
HUDScene GetHUDScene();
bool CheckHUDSceneUploadEnable(HUDScene);
void UpdateRecordingFaceCameraStatus();

// ---- menus
void OpenVideoHosting();  // asks for access to microphone and camera first
void CreateVideoHostingSetting();
std::string GetVideoHostingSettingTitle();
void CreateNicoNicoNotification();

// ---- checks before other actions; the action runs at once if nothing is recorded, or else after a dialog
bool IsRecordingOrPublishing();
void CheckVideoHostingAndExecAction(Action);
void CheckVideoHostingRunningAndBuyCrystal(Action, Action decline);

// ---- called by the recorder
void OnStartRecording();
void OnFinishRecording();
void OnPauseRecording();
void OnResumeRecording();
void OnStartPublishing();
void OnFinishPublishing();
void OnPausePublishing();
void OnCameraStartedSession();
void OnCameraStoppedSession();
// Stops the recording after this time.
void StartRecordingAutoStopTimer(float sec);
void StopRecordingAutoStopTimer();
void PauseRecordingAutoStopTimer();
void ResumeRecordingAutoStopTimer();
void UploadRecordingAndSoundMute();
void ReturnSoundMute();       // called after the upload
void AfterShortWait(Action);  // shows the indicator in the meantime

// ---- notices; null while an error dialog blocks others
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
