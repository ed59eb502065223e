// The program itself, as the player starts it, on a device that ends programs without a word.
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>

#include "engine/core/settings_store.h"
#include "played_game.h"
#include "screens/other/first_tips.h"

extern char** environ;

namespace quivel {
namespace {
// Plays a script and is killed half a second after its end.
void PlayAndKill(const fs::path& data, const std::string& script) {
    auto const picture = data / "done.png";
    std::ofstream(data / "script") << script << "capture " << picture.string() << "\npause 1000000\n";
    std::vector<std::string> arguments = {(fs::read_symlink("/proc/self/exe").parent_path() / "quivel").string(),
                                          "--headless",
                                          "--data",
                                          data.string(),
                                          "--input",
                                          (data / "script").string(),
                                          "--server",
                                          ServerAddress(),
                                          "--language",
                                          "Eng"};
    std::vector<char*> pointers;
    for (auto& argument : arguments) pointers.push_back(argument.data());
    pointers.push_back(nullptr);
    pid_t program = 0;
    ASSERT_EQ(posix_spawn(&program, pointers[0], nullptr, nullptr, pointers.data(), environ), 0);
    int status = 0;
    for (int i = 0; i < 1200 && !fs::exists(picture) && waitpid(program, &status, WNOHANG) == 0; ++i) usleep(100000);
    EXPECT_TRUE(fs::exists(picture));
    usleep(500000);
    kill(program, SIGKILL);
    waitpid(program, &status, 0);
    fs::remove(picture);
}

TEST(Killed, WhatThePlayerHasChangedStandsAtTheNextStart) {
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
    PlayAndKill(device.path, home + "tap footer4\nsee Decks are built\npause 0.7\ntap touchArea\npause 1\n");
    EXPECT_EQ(stored().GetString("FIRST_TIPS"), std::to_string(std::int64_t{1} << FirstTips::Card));

    PlayAndKill(device.path, home + IntoBattle("deck2", 3));
    EXPECT_EQ(stored().GetInt("LAST_BATTLE_DECK_ID"), 93) << "home shows it again";
}
}  // namespace
}  // namespace quivel
