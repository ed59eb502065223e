// Recordings and broadcasts, with a recorder that only pretends.
#include <gtest/gtest.h>

#include "engine/device/fake_device.h"
#include "played_game.h"
#include "screens/video/permora.h"
#include "screens/video/video_hosting_hud.h"
#include "screens/video/video_hosting_util.h"

namespace quivel {
namespace {
using VideoHostingUtil::Option;

struct PretendedRecorder : VideoHostingImplBase {
    bool isRecording = false, isPaused = false, isPublishing = false, hasData = false;
    int x = 0, y = 0, width = 0, height = 0;
    std::string did;
    bool IsVideoHostingSupported() const override { return true; }
    void StartRecording() override { isRecording = hasData = true, isPaused = false, VideoHostingUtil::OnStartRecording(); }
    void StopRecording() override { isRecording = isPaused = false, VideoHostingUtil::OnFinishRecording(); }
    void PauseRecording() override { isPaused = true, VideoHostingUtil::OnPauseRecording(); }
    void ResumeRecording() override { isPaused = false, VideoHostingUtil::OnResumeRecording(); }
    bool IsRecording() const override { return isRecording; }
    bool IsRecordingPause() const override { return isPaused; }
    bool HasRecordedData() const override { return hasData; }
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

struct Videos : testing::Test {
    Videos() {
        auto made = std::make_unique<PretendedRecorder>();
        recorder = made.get();
        VideoHostingManager::Use(std::move(made));
    }
    ~Videos() override {
        VideoHostingManager::Use(nullptr);
        VideoHostingUtil::SetRecordModeEnable(false), VideoHostingUtil::SetPublishModeEnable(false);
    }
    PretendedRecorder* recorder;
};
}  // namespace

TEST_F(Videos, AreRecordedFromThePanel) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    VideoHostingUtil::OpenVideoHosting();
    EXPECT_EQ(game.Play("see Movies\npause 0.5\ntap button2\nsee Recording Settings\npause 0.5\ntap toggleRECORD_MODE\n"
                        "pause 0.5\ntap button1\npause 1\ntap playButton\npause 1\nsee REC\n"),
              "");
    EXPECT_TRUE(recorder->isRecording);
    EXPECT_EQ(game.Play("tap settingButton\nsee Recording Menu\npause 0.5\ntap toggleRECORD_PAUSE_IN_MENU\npause 0.3\n"
                        "tap RECORD_PAUSE\npause 0.3\nsee Resume\n"),
              "");
    EXPECT_TRUE(recorder->isPaused);
}
}  // namespace quivel
