// Recordings and broadcasts, with a recorder that only pretends.
#include <gtest/gtest.h>

#include "engine/device/fake_device.h"
#include "game/input_mgr.h"
#include "played_game.h"
#include "pretended_recorder.h"
#include "screens/video/permora.h"
#include "screens/video/video_hosting_hud.h"

namespace quivel {
namespace {
using VideoHostingUtil::Option;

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
    EXPECT_EQ(game.Play("see Movies\npause 0.5\ntap menuButton2\nsee Recording Settings\npause 0.5\n"
                        "tap toggleRECORD_MODE\npause 0.5\ntap button1\npause 1\ntap playButton\npause 1\nsee REC\n"),
              "");
    EXPECT_TRUE(recorder->isRecording);
    EXPECT_EQ(VideoHostingUtil::GetUserNameHidden("Mira"), "Mira");
    EXPECT_EQ(VideoHostingUtil::GetUserIDHidden("123"), "Hidden");
    EXPECT_EQ(game.Play("tap settingButton\nsee Recording Menu\npause 0.5\ntap toggleENEMYNAME_DISPLAY\npause 0.3\n"
                        "tap buttonRECORD_PAUSE\nsee Resume\n"),
              "");
    EXPECT_EQ(VideoHostingUtil::GetUserNameHidden("Mira"), "Opponent");
    EXPECT_TRUE(recorder->isPaused);
    EXPECT_EQ(
        game.Play("tap buttonRECORD_PAUSE\npause 1\ntap footer6\npause 1\ntap btnData\n"
                  "see this can't be used while recording\npause 0.5\ntap button1\npause 1\ntap settingButton\n"
                  "pause 1\ntap buttonRECORD_STOP\nsee Upload it now?\npause 1\ntap button2\npause 1\nsee Start\n"),
        "");
    EXPECT_FALSE(recorder->isRecording);
    EXPECT_EQ(recorder->did, "upload ");
    VideoHostingUtil::ReturnSoundMute();
}

TEST_F(Videos, ThatEndedWithTheProgramAreToldAtTheNextStart) {
    FullDevice const device;
    {
        Played game(device.path);
        ASSERT_EQ(game.Play(FirstWayHome), "");
        recorder->StartRecording();
    }
    recorder->isRecording = false;
    Played game(device.path);
    EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\nsee so your recording was ended\npause 0.5\ntap button1\n"
                        "wait MyPage\npause 1\nsee Start\n"),
              "");
    EXPECT_FALSE(VideoHostingUtil::GetOptionFlagFromPlayerPrefs(Option::IsRecording));
}

TEST_F(Videos, ShowTheFaceWhereThePlayerWants) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    VideoHostingUtil::SetPublishModeEnable(true);
    VideoHostingUtil::CheckAndCreateHUD(HUDScene::Home);
    recorder->StartPublishing();
    EXPECT_EQ(game.Play("pause 0.5\ntap faceCameraWindowCollision\npause 0.5\n"
                        "drag adjustFaceCameraThumbTrans to 1200 700\npause 0.5\n"),
              "");
    EXPECT_EQ(recorder->width, 400);
    EXPECT_EQ(recorder->height, 400);
    EXPECT_EQ(game.Play("drag faceCameraWindowCollision to 2 718\npause 0.5\n"), "");
    EXPECT_EQ(recorder->x, 20);
    EXPECT_EQ(recorder->y, 490) << "it stays above the buttons";
    EXPECT_EQ(game.Play("tap adjustFaceCameraWindowOKButton\npause 0.5\ntap footer6\npause 0.5\n"), "");
    recorder->StopPublishing();
}

TEST_F(Videos, NeedTheMicrophoneAndTheCamera) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play("wait Title\npause 1\n"), "");
    auto made = std::make_unique<engine::FakeDevice>();
    auto& phone = *made;
    engine::Device::Set(std::move(made));
    phone.grants = {"android.permission.RECORD_AUDIO"};
    VideoHostingUtil::OpenVideoHosting();
    EXPECT_EQ(game.Play("pause 2\n"), "");
    EXPECT_EQ(phone.asked.size(), 2u);
    EXPECT_FALSE(UIManager::GetInstance()->isOpenDialog()) << "his refusal is respected";
    auto& input = GameMgr::GetIns()->GetInputMgr();
    input.isBackKeyEnable = false;
    int answers = 0;
    Permora::RequestPremission(
        AndroidPermission::CALL_PHONE, [&] { answers += 100; }, [&] { answers += 100; });
    Permora::RequestPremission(AndroidPermission::READ_CONTACTS, [&] { ++answers; });
    EXPECT_EQ(game.Play("see reading your contacts\npause 0.5\nkey back\npause 1\n"), "");
    EXPECT_FALSE(input.isBackKeyEnable);
    EXPECT_EQ(answers, 0);
    phone.grants.insert("android.permission.CAMERA");
    VideoHostingUtil::OpenVideoHosting();
    EXPECT_EQ(game.Play("see Movies\n"), "");
    engine::Device::Set(nullptr);
}
}  // namespace quivel
