/*
 * Controls the recording and publishing of the game through one replaceable recorder. Options and
 * automatic pauses are bits of a single saved number, so that a later resume can tell an automatic
 * pause from one that the player made. The record and publish modes exist only in memory and
 * decide whether names and IDs are replaced by a neutral text.
 */
#include "video_hosting.h"

#include <utility>

#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;

static std::unique_ptr<VideoHostingImplBase>& Recorder() {
    static std::unique_ptr<VideoHostingImplBase> recorder = std::make_unique<VideoHostingImplBase>();
    return recorder;
}
VideoHostingImplBase& VideoHostingManager::instance() { return *Recorder(); }
void VideoHostingManager::Use(std::unique_ptr<VideoHostingImplBase> recorder) {
    // The pointer must never be null, because instance() dereferences it unchecked. Null therefore
    // brings back the base recorder. The previous recorder is destroyed, so references to it must
    // not be kept.
    Recorder() = recorder ? std::move(recorder) : std::make_unique<VideoHostingImplBase>();
}

namespace VideoHostingUtil {
static VideoHostingImplBase& Video() { return VideoHostingManager::instance(); }

static bool isRecordModeEnable, isPublishModeEnable;
bool GetRecordModeEnable() { return isRecordModeEnable; }
void SetRecordModeEnable(bool isEnable) { isRecordModeEnable = isEnable; }
bool GetPublishModeEnable() { return isPublishModeEnable; }
void SetPublishModeEnable(bool isEnable) { isPublishModeEnable = isEnable; }

// Each option owns the bit of its number: option 3 gives 1 << 3 = 8. A value out of range gives 0,
// which reads as false and is not written.
static int BitOf(Option option) { return option >= Option{} && option < Option::Max ? 1 << int(option) : 0; }
bool GetOptionFlagFromPlayerPrefs(Option option) {
    return (Prefs::GetValue(Prefs::VIDEOHOSTING_FLAGS) & BitOf(option)) != 0;
}
void SetOptionFlagFromPlayerPrefs(Option option, bool enable) {
    int const flags = Prefs::GetValue(Prefs::VIDEOHOSTING_FLAGS), bit = BitOf(option);
    // Only the one bit changes: with flags 5 and bit 4, disabling leaves 1, and enabling keeps 5.
    if (bit) Prefs::SetValue(Prefs::VIDEOHOSTING_FLAGS, enable ? flags | bit : flags & ~bit);
}
// The first run of a different build version clears four state flags and keeps the other options.
// The version is stored last, so if the program stops before that, the next run clears them again.
void CheckVideoHostingVersion(const std::string& buildVersion) {
    if (Prefs::GetValue(Prefs::VIDEOHOSTING_VERSION) == buildVersion) return;
    for (auto const state :
         {Option::AutoPausePublishing, Option::AutoStopRecording, Option::IsPublishing, Option::IsRecording})
        SetOptionFlagFromPlayerPrefs(state, false);
    Prefs::SetValue(Prefs::VIDEOHOSTING_VERSION, buildVersion);
}

static void (*setHUDScene)(HUDScene);
void ConnectHUD(void (*setScene)(HUDScene)) { setHUDScene = setScene; }
void SetHUDScene(HUDScene scene) {
    if (setHUDScene) setHUDScene(scene);
}

// A paused recording can still count as recording, so both questions are needed.
bool IsActivelyRecording() { return Video().IsRecording() && !Video().IsRecordingPause(); }
bool IsActivelyPublishing() { return Video().IsPublising() && !Video().IsPublishingPause(); }

void AutoPauseRecording(bool isSave) {
    // A recording that is already paused gets no flag, so AutoResumeRecording won't continue what
    // the player paused. Without isSave there is no automatic resume either.
    if (!IsActivelyRecording()) return;
    Video().PauseRecording();
    if (isSave) SetOptionFlagFromPlayerPrefs(Option::AutoPauseRecording, true);
}
void AutoPausePublishing(bool isSave) {
    if (!IsActivelyPublishing()) return;
    Video().PausePublishing();
    if (isSave) SetOptionFlagFromPlayerPrefs(Option::AutoPausePublishing, true);
}
void AutoStopRecording(bool isSave) {
    // Unlike the automatic pause, this also ends a recording that is paused at the moment.
    if (!Video().IsRecording()) return;
    Video().StopRecording();
    if (isSave) SetOptionFlagFromPlayerPrefs(Option::AutoStopRecording, true);
}
bool IsAutoPaused() {
    return GetOptionFlagFromPlayerPrefs(Option::AutoPauseRecording) ||
           GetOptionFlagFromPlayerPrefs(Option::AutoPausePublishing);
}
void AutoResumeRecording() {
    if (!GetOptionFlagFromPlayerPrefs(Option::AutoPauseRecording)) return;
    if (Video().IsRecordingPause()) Video().ResumeRecording();
    // The flag is cleared even if nothing was paused any more. Otherwise it would later resume a
    // pause that the player made.
    SetOptionFlagFromPlayerPrefs(Option::AutoPauseRecording, false);
}
void AutoResumePublishing() {
    if (!GetOptionFlagFromPlayerPrefs(Option::AutoPausePublishing)) return;
    if (Video().IsPublishingPause()) Video().ResumePublishing();
    SetOptionFlagFromPlayerPrefs(Option::AutoPausePublishing, false);
}
// Publishing is only paused and can be resumed through its saved flag, whereas the recording ends
// here.
void OnSoftwareReset() {
    AutoPausePublishing(true);
    AutoStopRecording(true);
    Video().SetRecordingFaceCameraMicrophoneStatus(false, false);
    Video().SetPublishingFaceCameraMicrophoneStatus(false, false);
}

std::string GetUserNameHidden(std::string_view userName) {
    // Either mode hides the name, unless the option EnemyNameDisplay is set. The IDs below have no
    // such exception.
    bool const isSeen = !isRecordModeEnable && !isPublishModeEnable;
    return std::string(isSeen || GetOptionFlagFromPlayerPrefs(Option::EnemyNameDisplay)
                           ? userName
                           : SystemText::Current().Get("VideoHosting_0046"));
}
std::string GetUserIDHidden(std::string_view userID) {
    bool const isSeen = !isRecordModeEnable && !isPublishModeEnable;
    return std::string(isSeen ? userID : SystemText::Current().Get("VideoHosting_0081"));
}
std::string GetUserIDHidden(std::int64_t userID, std::string_view before) {
    auto digits = std::to_string(userID);
    // Groups the digits by three. Working from the right keeps the positions still to come valid:
    // 1234567 becomes "1234 567" and then "1 234 567". A number of three digits stays as it is,
    // because the loop starts at 0.
    for (int at = int(digits.size()) - 3; at > 0; at -= 3) digits.insert(std::size_t(at), " ");
    return GetUserIDHidden(std::string(before) + digits);
}
}  // namespace VideoHostingUtil
}  // namespace quivel
