// A fake screen recorder that only logs its calls.
#pragma once
#include "screens/video/video_hosting_util.h"

namespace quivel {
// Takes the place of a real recorder: each call takes effect at once by changing a flag, and where
// VideoHostingUtil is to be told, that happens within the same call. The flag is always changed
// before the report, so a listener that asks back already sees the new state. Uploading and
// watching report nothing and only leave a word in a log. The camera window is kept just as it was
// set, without limits.
struct PretendedRecorder : VideoHostingImplBase {
    bool isRecording = false, isPaused = false, isPublishing = false, hasData = false;
    int x = 0, y = 0, width = 0, height = 0;
    std::string did;
    bool IsVideoHostingSupported() const override { return true; }
    void StartRecording() override {
        // A new recording also ends a pause left from before. The mark for recorded data is set
        // here already and survives stopping.
        isRecording = hasData = true, isPaused = false;
        VideoHostingUtil::OnStartRecording();
    }
    void StopRecording() override { isRecording = isPaused = false, VideoHostingUtil::OnFinishRecording(); }
    // A paused recording still counts as recording.
    void PauseRecording() override { isPaused = true, VideoHostingUtil::OnPauseRecording(); }
    void ResumeRecording() override { isPaused = false, VideoHostingUtil::OnResumeRecording(); }
    bool IsRecording() const override { return isRecording; }
    bool IsRecordingPause() const override { return isPaused; }
    bool HasRecordedData() const override { return hasData; }
    // The space at the end keeps the words apart, so two calls read as "upload watch ".
    void UploadRecording() override { did += "upload "; }
    void WatchRecording() override { did += "watch "; }
    void StartPublishing() override { isPublishing = true, VideoHostingUtil::OnStartPublishing(); }
    void StopPublishing() override { isPublishing = false, VideoHostingUtil::OnFinishPublishing(); }
    bool IsPublising() const override { return isPublishing; }
    bool GetPublishingFaceCameraEnable() const override { return true; }
    int GetFaceCameraWindowX() const override { return x; }
    int GetFaceCameraWindowY() const override { return y; }
    int GetFaceCameraWindowWidth() const override { return width; }
    int GetFaceCameraWindowHeight() const override { return height; }
    void SetFaceCameraWindowX(int to) override { x = to; }
    void SetFaceCameraWindowY(int to) override { y = to; }
    void SetFaceCameraWindowWidth(int to) override { width = to; }
    void SetFaceCameraWindowHeight(int to) override { height = to; }
};
}  // namespace quivel
