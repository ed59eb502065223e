// Two programs, each with what its own device knows, play whole battles over the sample server.
#include <gtest/gtest.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <thread>

#include "framework/util/sample_server.h"

namespace battle {
namespace {
struct TwoPrograms : testing::Test {
    ~TwoPrograms() override {
        server = nullptr;
        std::filesystem::remove_all(folder);
    }
    void StartServer(int speed) {
        server = quivel::SampleServer::Start(root + "server/main.mjs", content, folder / "server", 0, speed);
        ASSERT_TRUE(server);
    }
    int Run(const std::string& program, const std::string& options) const {
        auto const bin = std::filesystem::read_symlink("/proc/self/exe").parent_path().string();
        return std::system((bin + "/" + program + " --content " + content + " " + options).c_str());
    }
    std::string root = std::string(SOURCE_DIR) + "/", content = root + "build/content";
    std::filesystem::path folder = std::filesystem::temp_directory_path() / ("online_test_" + std::to_string(getpid()));
    std::unique_ptr<quivel::SampleServer> server;
};
}  // namespace

TEST_F(TwoPrograms, PlayEachOtherWithAllDecks) {
    StartServer(20);
    auto address = server->Address().substr(7);
    address.pop_back();
    auto const* const asked = std::getenv("QUIVEL_TRIALS");  // how many battles: few, or as many as asked for
    EXPECT_EQ(Run("duel", "--online " + address + " --speed 20 --quiet --games " + (asked ? asked : "24")), 0);
}

TEST_F(TwoPrograms, MeetFromHomeOnTheirScreens) {
    StartServer(5);
    auto const play = [&](const std::string& name, const std::string& deck, const std::string& battle) {
        std::filesystem::create_directories(folder / name);
        auto const script = (folder / name / "script").string();
        std::ofstream(script) << "wait Title\ntap BtnTouchStart\nsee Use the light set\ntap button1\n"
                                 "see Additional data\ntap button1\nwait MyPage\npause 1\ntap footer2\npause 1\n"
                                 "tap freeMatch\nsee Deck for a Free Match\ntap "
                              << deck << "\npause 1\ntap button1\nwait Battle\n"
                              << battle << "wait MyPage\n";
        return Run("quivel", "--headless --speed 5 --language Eng --server " + server->Address() + " --data " +
                                 (folder / name).string() + " --input " + script);
    };
    int first = -1;
    std::thread other([&] {
        first =
            play("first", "deck1",
                 "battle 1 2\nkey back\ntap retireButton\nsee Give up this\ntap button1\nsee Defeat\ntap HomeBtn\n");
    });
    EXPECT_EQ(play("second", "deck2", "battle 2\n"), 0);
    other.join();
    EXPECT_EQ(first, 0);
}
}  // namespace battle
