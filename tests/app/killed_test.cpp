// What must be stored when the device kills the program without warning.
#include "engine/core/settings_store.h"
#include "killed_program.h"
#include "screens/other/first_tips.h"

namespace quivel {
namespace {
TEST(Killed, ChangesAreKeptAtTheNextStart) {
    FullDevice const device;
    auto const stored = [&] { return engine::SettingsStore((device.path / "settings.json").string()); };
    PlayAndKill(device.path, std::string(FirstWayHome) + R"(tap footer6
pause 0.5
tap btnSetting
see Music
pause 0.5
drag sliderBGM to 700 317
tap toggleFPS
)");
    EXPECT_GT(stored().GetFloat("BGMVOLUME", 1), 0.1f);
    EXPECT_LT(stored().GetFloat("BGMVOLUME", 1), 0.9f);
    EXPECT_EQ(stored().GetInt(Prefs::FRAMERATE.key), 1);

    std::string const home = "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n";
    PlayAndKill(
        device.path,
        home + "tap footer4\npause 1.2\ntap deckPanel\nsee Each format has\npause 0.7\ntap touchArea\npause 1\n");
    EXPECT_TRUE(std::stoll(stored().GetString("FIRST_TIPS")) & std::int64_t{1} << FirstTips::DeckBeforeFormatUser);

    constexpr int storyTips = 1 << FirstTips::SoroPlay | 1 << FirstTips::SoroPlayOnlydAssist;
    stored().SetString("FIRST_TIPS", std::to_string(storyTips));  // otherwise these tips lead to the story
    PlayAndKill(device.path, home + IntoBattle("deck2", 3));
    EXPECT_EQ(stored().GetInt("LAST_BATTLE_DECK_ID"), 93) << "home selects this deck again";
}
}  // namespace
}  // namespace quivel
