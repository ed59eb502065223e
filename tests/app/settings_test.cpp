// Changes in the options are kept after a restart.
#include <gtest/gtest.h>

#include "engine/core/world.h"
#include "framework/boot/quality_manager.h"
#include "framework/util/player_prefs_wrapper.h"
#include "net/requests/account/load_detail.h"
#include "played_game.h"
#include "screens/settings/option_setting_window.h"

namespace quivel {
// Covers every option that is switched on or off, so a new one needs its own test only for what it changes.
TEST(Settings, HaveATextAndAnIconAndAreStored) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + "tap footer6\npause 0.5\n"), "");
    std::map<std::string, bool> chosen;
    for (bool const isOpenedAgain : {false, true}) {
        ASSERT_EQ(game.Play("tap btnSetting\nsee Music\npause 0.5\n"), "");
        auto& window = *engine::FindComponent<OptionSettingWindow>();
        for (int category = 0; category < int(OptionSettingWindow::Category::Count); ++category) {
            window.ChangeCategory(OptionSettingWindow::Category(category), false);
            game.Frames(2);
            for (auto* option : window.gameObject().GetComponentsInChildren<Dialog::Setting::ItemToggle>()) {
                auto const& name = option->gameObject().name;
                auto const labels = option->gameObject().GetComponentsInChildren<engine::Label>();
                EXPECT_TRUE(std::ranges::any_of(labels, [](auto* label) { return !label->text.empty(); }))
                    << name << " has no text in content/app/Json/Text";
                bool const isOn = option->GetValue();
                if (isOpenedAgain) { EXPECT_EQ(isOn, chosen[name]) << name << " wasn't stored"; }
                chosen[name] = !isOn;
                option->SetValue(!isOn);  // the second time, this restores the first choice
            }
        }
        ASSERT_EQ(game.Play("tap button1\npause 1\n"), "");
    }
    EXPECT_GT(chosen.size(), 20u);
    for (auto const& line : game.log)
        EXPECT_EQ(line.find("has no sign"), line.npos) << line << ": add it to SIGNS in content/art/options.mjs";
}

TEST(Settings, StayAfterARestart) {
    FullDevice const device;
    {
        Played game(device.path);
        ASSERT_EQ(game.Play(FirstWayHome), "");
        GameMgr::GetIns()->GetSoundMgr().FadeBgmVolume(0, 2);  // as on the way to an external page
        ASSERT_EQ(game.Play("tap footer6\npause 0.5\ntap btnSetting\nsee Music\npause 0.5\n"), "");
        EXPECT_EQ(PlayerPrefsWrapper::GetValue(PlayerPrefsWrapper::BGM_VOLUME), 1)
            << "opening the options must not change the volume";
        EXPECT_EQ(game.Play(R"(drag sliderBGM to 700 317
tap toggleFPS
tap buttonOther
pause 0.5
tap toggleINVITATION_FRIEND_ROOM
pause 0.2
tap button1
pause 1
)"),
                  "");
        EXPECT_EQ(engine::World::Get().clock().targetFrameRate, 60);
    }
    Played game(device.path);
    EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n"), "");
    float const volume = GameMgr::GetIns()->GetSoundMgr().GetBgmVolume();
    EXPECT_GT(volume, 0.1f);
    EXPECT_LT(volume, 0.9f);
    EXPECT_EQ(engine::World::Get().clock().targetFrameRate, 60);
    EXPECT_FALSE(Data::Load->data->userConfig.ReceivedInvite) << "the server must know the setting";
}

// The player's options must be loaded even if the next start continues a battle, before home has been shown. After the
// battle, the menu for a new deck may need them.
TEST(Settings, ApplyToABattleThatContinuesFromTheTitle) {
    FullDevice const device;
    ASSERT_EQ(Played(device.path).Play(FirstBattle + "pause 1\n"), "");
    Played game(device.path);
    ASSERT_EQ(game.Play("wait Title\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\ntap button1\nwait Battle\n"),
              "");
    EXPECT_TRUE(Data::Load->data->userConfig.ReceivedInvite);
}

// Only a device with windows offers the full screen. F11 calls the same function, also while the options are open.
TEST(Settings, TheFullScreenIsChosenInTheOptionsOrWithF11) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + "tap footer6\npause 0.5\ntap btnSetting\nsee Lock screen rotation\n"
                                                    "pause 0.5\nkey back\npause 1\n"),
              "");
    bool isFull = false;
    QualityManager::SetResolutionSetter([&](int, int, bool fullScreen) { isFull = fullScreen; });
    EXPECT_EQ(game.Play("tap btnSetting\nsee Full screen\npause 0.5\ndrag 400 450 to 400 250\npause 0.5\ntap "
                        "toggleFULLSCREEN\npause 0.5\n"),
              "");
    EXPECT_TRUE(isFull);
    QualityManager::ShowFullScreen(false);  // F11
    EXPECT_EQ(game.Play("pause 0.5\ntap toggleFULLSCREEN\npause 0.5\n"), "");
    EXPECT_TRUE(isFull) << "the row must follow the key";
    QualityManager::SetResolutionSetter(nullptr);
}

TEST(Settings, TheLanguageChangesFromTheMenu) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    EXPECT_EQ(game.Play(R"(tap footer6
pause 1
tap btnSwitchLanguage
see Voice Language
pause 0.5
tap textLanguageButton
pause 1
tap upButton
pause 1
tap button1
see 日本語
pause 1
tap button1
pause 1
tap button1
wait Title
tap BtnTouchStart
see 追加データ
tap button1
wait MyPage
see その他
)"),
              "");
}
}  // namespace quivel
