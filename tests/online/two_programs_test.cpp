// Two programs play whole battles on the sample server. Each only knows what its own client knows.
#include <gtest/gtest.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>

#include "framework/util/sample_server.h"
#include "seeds.h"

namespace battle {
// Starts the sample server on a temporary folder named after the process id, then runs the duel
// program from this test's own directory against it and expects exit code 0. The server is
// released before its folder is deleted.
TEST(TwoPrograms, PlayEachOtherOverTheServerWithAllDecks) {
    auto const root = std::string(SOURCE_DIR) + "/";
    auto const folder = std::filesystem::temp_directory_path() / ("online_test_" + std::to_string(getpid()));
    auto server = quivel::SampleServer::Start(root + "server/main.mjs", root + "build/content", folder, 0, 20);
    ASSERT_TRUE(server);
    auto const bin = std::filesystem::read_symlink("/proc/self/exe").parent_path().string();
    auto address = server->Address().substr(7);
    address.pop_back();
    auto const seeds = SeedsOr(1, 24);
    // Only the first seed and the number of seeds are passed on.
    auto const command = bin + "/duel --online " + address + " --speed 20 --quiet --content " + root +
                         "build/content --seed " + std::to_string(seeds[0]) + " --games " +
                         std::to_string(seeds.size());
    EXPECT_EQ(std::system(command.c_str()), 0);
    server = nullptr;
    std::filesystem::remove_all(folder);
}
}  // namespace battle
