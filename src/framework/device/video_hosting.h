// Recording and live broadcasting (publishing) of what is played: who does it, the player's choices about it, and what
// it hides. VideoHostingUtil goes on in screens/video, with all that is seen of it.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

namespace quivel {
// What a recorder can do. This form can do nothing and is what there is on this device.
class VideoHostingImplBase {
public:
    virtual ~VideoHostingImplBase() = default;
    virtual bool IsVideoHostingSupported() const { return false; }

    virtual void StartRecording() {}
    virtual void StopRecording() {}
    virtual void PauseRecording() {}
    virtual void ResumeRecording() {}
    virtual bool IsRecording() const { return false; }
    virtual bool IsRecordingPause() const { return false; }
    virtual bool HasRecordedData() const { return false; }
    virtual void UploadRecording() {}
    virtual bool IsUploading() const { return false; }
    virtual void WatchRecording() {}

    virtual void StartPublishing() {}
    virtual void StopPublishing() {}
    virtual void PausePublishing() {}
    virtual void ResumePublishing() {}
    virtual bool IsPublising() const { return false; }
    virtual bool IsPublishingPause() const { return false; }
    virtual void SetPublishingReceiveCommentEnable(bool /*isEnable*/) {}
    virtual void ShowPublishingMenu() {}

    virtual void SetRecordingFaceCameraMicrophoneStatus(bool /*camera*/, bool /*microphone*/) {}
    virtual bool GetRecordingFaceCameraEnable() const { return false; }
    virtual bool GetRecordingMicrophoneEnable() const { return false; }
    virtual void SetRecordingMicrophoneGain(float) {}
    virtual float GetRecordingMicrophoneGain() const { return 0; }
    virtual void SetPublishingFaceCameraMicrophoneStatus(bool /*camera*/, bool /*microphone*/) {}
    virtual bool GetPublishingFaceCameraEnable() const { return false; }
    virtual bool GetPublishingMicrophoneEnable() const { return false; }
    virtual void SetPublishingMicrophoneGain(float) {}
    virtual float GetPublishingMicrophoneGain() const { return 0; }

    // The player's own picture: its top left corner in pixels from the bottom left of the screen, and its size.
    virtual void SetFaceCameraWindowVisible(bool) {}
    virtual int GetFaceCameraWindowX() const { return 0; }
    virtual void SetFaceCameraWindowX(int) {}
    virtual int GetFaceCameraWindowY() const { return 0; }
    virtual void SetFaceCameraWindowY(int) {}
    virtual int GetFaceCameraWindowWidth() const { return 0; }
    virtual void SetFaceCameraWindowWidth(int) {}
    virtual int GetFaceCameraWindowHeight() const { return 0; }
    virtual void SetFaceCameraWindowHeight(int) {}
};
// Where the player is: it decides what he may do with a recording there.
enum class HUDScene { Title, Home, Battle, BattleResult, RoomMatchRobby, Default = Home };

struct VideoHostingManager {
    static VideoHostingImplBase& instance();
    static void Use(std::unique_ptr<VideoHostingImplBase>);  // none: nobody records
};

namespace VideoHostingUtil {
// For this run; switching one on leaves the other as it is.
bool GetRecordModeEnable();
void SetRecordModeEnable(bool isEnable);
bool GetPublishModeEnable();
void SetPublishModeEnable(bool isEnable);

enum class Option {
    EnemyNameDisplay,
    RecordPauseInMenu,
    UseRecordingFaceCamera,
    UseRecordingMicrophone,
    UsePublishingFaceCamera,
    UsePublishingMicrophone,
    NicoNicoNotificationAgreement,
    // How the last run ended, for the next one.
    AutoPauseRecording,
    AutoPausePublishing,
    AutoStopRecording,
    IsPublishing,
    IsRecording,
    Max
};
bool GetOptionFlagFromPlayerPrefs(Option);
void SetOptionFlagFromPlayerPrefs(Option, bool enable);
// After an update, what the former version was doing is forgotten.
void CheckVideoHostingVersion(const std::string& buildVersion);

void SetHUDScene(HUDScene);  // nothing happens where no panel is shown
void ConnectHUD(void (*setScene)(HUDScene));

// ---- what is running, unless it stands still
bool IsActivelyRecording();
bool IsActivelyPublishing();
// isSave: the option remembers it.
void AutoPauseRecording(bool isSave);
void AutoPausePublishing(bool isSave);
void AutoStopRecording(bool isSave);
bool IsAutoPaused();  // either of them, and waiting to go on
void AutoResumeRecording();
void AutoResumePublishing();
void OnSoftwareReset();

// ---- others may watch: what they are shown in place of a player's name, and of his number
std::string GetUserNameHidden(std::string_view userName);
std::string GetUserIDHidden(std::string_view userID);
// The number in groups, "12 345 678", with what stands before it.
std::string GetUserIDHidden(std::int64_t userID, std::string_view before = "");
}  // namespace VideoHostingUtil
}  // namespace quivel
