// Recording and live broadcasting (publishing) of the game: the recorder, the player's settings, and what is hidden
// from viewers. VideoHostingUtil continues in screens/video, with everything that is visible.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

namespace quivel {
// The functions of a recorder. This default does nothing; this device has no other.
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

    // The window with the player's own picture: its size, and its top left corner in pixels from the bottom left of the
    // screen.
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
// The current screen, which decides what the player can do with a recording.
enum class HUDScene { Title, Home, Battle, BattleResult, RoomMatchRobby, Default = Home };

struct VideoHostingManager {
    static VideoHostingImplBase& instance();
    static void Use(std::unique_ptr<VideoHostingImplBase>);  // null: no recorder
};

namespace VideoHostingUtil {
// Only for this run. Enabling one mode doesn't change the other.
bool GetRecordModeEnable();
void SetRecordModeEnable(bool isEnable);
bool GetPublishModeEnable();
void SetPublishModeEnable(bool isEnable);

enum class Option {  // each is a bit of a stored setting, so only add new ones at the end
    EnemyNameDisplay,
    RecordPauseInMenu,
    UseRecordingFaceCamera,
    UseRecordingMicrophone,
    UsePublishingFaceCamera,
    UsePublishingMicrophone,
    NicoNicoNotificationAgreement,
    // The state when the program ended, for the next run.
    AutoPauseRecording,
    AutoPausePublishing,
    AutoStopRecording,
    IsPublishing,
    IsRecording,
    Max
};
bool GetOptionFlagFromPlayerPrefs(Option);
void SetOptionFlagFromPlayerPrefs(Option, bool enable);
// Clears the stored state after an update of the program, except AutoPauseRecording.
void CheckVideoHostingVersion(const std::string& buildVersion);

void SetHUDScene(HUDScene);  // does nothing if no panel is shown
void ConnectHUD(void (*setScene)(HUDScene));

// ---- active and not paused
bool IsActivelyRecording();
bool IsActivelyPublishing();
// isSave: stores it in the option.
void AutoPauseRecording(bool isSave);
void AutoPausePublishing(bool isSave);
void AutoStopRecording(bool isSave);
bool IsAutoPaused();  // either one is paused and will resume
void AutoResumeRecording();
void AutoResumePublishing();
void OnSoftwareReset();

// ---- replacements for a player's name and id, because viewers could read them
std::string GetUserNameHidden(std::string_view userName);
std::string GetUserIDHidden(std::string_view userID);
// Returns the id in groups, such as "12 345 678", with a text in front.
std::string GetUserIDHidden(std::int64_t userID, std::string_view before = "");
}  // namespace VideoHostingUtil
}  // namespace quivel
