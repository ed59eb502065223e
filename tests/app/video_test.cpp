// Recordings and broadcasts, with a fake recorder.
#include <gtest/gtest.h>

#include "engine/device/fake_device.h"
#include "game/input_mgr.h"
#include "net/rooms/room_connect_controller.h"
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

// During a broadcast, each screen replaces the opponent's name and all numbers by which players can be found.
TEST_F(Videos, HideTheOpponentsNameAndIds) {
    FullDevice const device;
    ASSERT_EQ(Played(device.path).Play(FirstWayHome), "");
    VideoHostingUtil::SetRecordModeEnable(true);
    Played game(device.path);
    VideoHostingUtil::SetOptionFlagFromPlayerPrefs(Option::EnemyNameDisplay, false);
    game.Admin("guest", R"({"leave": true})");
    std::string secret;
    auto const isSeen = [&] {
        for (auto* const label : engine::FindComponents<engine::Label>())
            if (label->gameObject().ActiveInHierarchy() && label->text.find(secret) != label->text.npos) return true;
        return false;
    };
    struct {
        const char* place;
        std::string way;
    } const alone[] =
        {{"the title", "wait Title\npause 1\ntap showId\nsee Hidden\n"},
         {"the player's profile",
          "tap BtnTouchStart\nwait MyPage\npause 1\ntap footer6\npause 1\ntap btnProfile\nwait Profile\npause 1\nsee "
          "Hidden\n"},
         {"a password for another device",
          "tap BackButton\nwait MyPage\npause 1\ntap footer6\npause 1\ntap btnData\nsee Use your player ID\npause "
          "0.5\ntap button1\n"
          "see How do you want\npause "
          "0.5\ntap setPassword\n"
          "see Set a password to keep\npause 0.5\ntap button1\npause 0.7\ntap _firstInput\npause 0.3\nwrite Lantern7\n"
          "pause 0.3\ntap _secondInput\npause 0.3\nwrite Lantern7\npause 0.3\ntap toggle\npause 0.3\ntap button1\n"
          "see Your password is set\nsee Hidden\n"},
         {"the player's guild",
          "pause 0.7\ntap button1\npause 1\ntap footer0\npause 1\ntap entry2\nwait Guild\npause 1\ntap foundButton\n"
          "see All of this can be changed later\npause 0.7\ntap inputGuildName\nwrite Unseen\npause 0.3\ntap button1\n"
          "see The guild has been created\npause 0.7\ntap button1\npause 1\ntap category1\nsee Hidden\n"}},
            against[] = {{"a room", "see Opponent\npause 0.5\n"},
                         {"a question about the opponent", "tap friendAddButton\nsee Opponent\npause 0.5\n"},
                         {"the beginning of a battle",
                          "key back\npause 1\ntap readyButton\nwait Battle\nsee Opponent\nsee Drag up the cards\n"},
                         {"its menu", "pause 1\ntap SubmitBtn\npause 8\ntap BattleMenuBtn\nsee Opponent\npause 0.5\n"}};
    for (auto const& [place, way] : alone) {
        ASSERT_EQ(game.Play(way), "") << place;
        VideoHostingUtil::SetRecordModeEnable(false);
        // the number as that screen would show it
        secret = VideoHostingUtil::GetUserIDHidden(Certification::ViewerId());
        VideoHostingUtil::SetRecordModeEnable(true);
        EXPECT_FALSE(isSeen()) << place;
    }
    using Room = RoomMatch::RoomConnectController;
    ASSERT_EQ(game.Play("tap footer2\nwait MyPage\npause 1\ntap roomMatch\npause 1.2\ntap roomCreate\npause 0.5\n"
                        "tap roomNormal\nsee Rules of the Room\npause 0.7\ntap button1\nwait Room\npause 1\n"
                        "tap deckButton\nsee Deck for This Room\npause 0.7\ntap deck1\nsee Take this deck\npause 0.5\n"
                        "tap button1\npause 1\n"),
              "");
    game.Admin("guest", "{\"enter\": \"" + Room::Current()->RoomID + R"(", "does": ["deck", "ready"]})");
    ASSERT_TRUE(game.Until([] { return Room::Current()->Opponent().IsValid(); }));
    secret = Room::Current()->Opponent().Name;
    for (auto const& [place, way] : against) {
        ASSERT_EQ(game.Play(way), "") << place;
        EXPECT_FALSE(isSeen()) << place;
    }
}

TEST_F(Videos, NeedTheServicesRules) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    VideoHostingUtil::CreateNicoNicoNotification();
    constexpr Option agreed = Option::NicoNicoNotificationAgreement;
    EXPECT_EQ(game.Play("see I Agree\npause 0.7\ntap buttonNicoNico\nsee open an external page\npause 0.7\nkey back\n"
                        "pause 1\ntap toggleAgree\npause 0.3\ntap toggleAgree\npause 0.3\n"),
              "");
    for (auto* const box : engine::BoxCollider::All())
        EXPECT_FALSE(box->gameObject().name == "button1" && WhereToTouch(*box)) << "the player has changed the choice";
    EXPECT_EQ(game.Play("tap toggleAgree\npause 0.3\ntap button1\nsee Recording Settings\n"), "");
    EXPECT_TRUE(VideoHostingUtil::GetOptionFlagFromPlayerPrefs(agreed));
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
    EXPECT_EQ(recorder->y, 490) << "the camera's picture must stay above the buttons";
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
    EXPECT_FALSE(UIManager::GetInstance()->isOpenDialog()) << "the player has refused";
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
