// The program dies at any moment of its first start, again and again, and loses nothing.
#include <fcntl.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>

#include "booted_game.h"
#include "framework/util/utility.h"

extern char** environ;

namespace quivel {
namespace {
// Played by a process of its own.
TEST(Killed, DISABLED_Program) {
    auto* const folder = std::getenv("QUIVEL_TEST_FOLDER");
    ASSERT_TRUE(folder);
    Game game(folder);
    game.world.LoadScene("_Boot");
    game.Until([&] { return game.world.ActiveScene() == "Title"; });
}

std::size_t CountFiles(const fs::path& folder) {
    std::error_code ignored;
    std::size_t count = 0;
    for (fs::recursive_directory_iterator file(folder, ignored), end; !ignored && file != end; file.increment(ignored))
        ++count;
    return count;
}

TEST(Killed, AProgramThatDiesAnywhereInItsDownloadsGoesOnFromThere) {
    Folder const folder;
    ASSERT_FALSE(ServerAddress().empty());
    setenv("QUIVEL_TEST_SERVER", ServerAddress().c_str(), 1);
    setenv("QUIVEL_TEST_FOLDER", folder.path.c_str(), 1);
    int killed = 0;
    for (std::size_t const files : {5u, 12u, 30u, 60u, 100u, 150u, 210u, 280u}) {
        std::string arguments[] = {"test", "--gtest_also_run_disabled_tests", "--gtest_filter=Killed.DISABLED_Program"};
        char* pointers[] = {arguments[0].data(), arguments[1].data(), arguments[2].data(), nullptr};
        pid_t child = 0;
        posix_spawn_file_actions_t quiet;
        posix_spawn_file_actions_init(&quiet);
        posix_spawn_file_actions_addopen(&quiet, 1, "/dev/null", O_WRONLY, 0);
        ASSERT_EQ(posix_spawn(&child, "/proc/self/exe", &quiet, nullptr, pointers, environ), 0);
        posix_spawn_file_actions_destroy(&quiet);
        for (int i = 0; i < 30000 && CountFiles(folder.path) < files; ++i) usleep(1000);
        kill(child, SIGKILL);
        int status = 0;
        waitpid(child, &status, 0);
        killed += WIFSIGNALED(status);
    }
    unsetenv("QUIVEL_TEST_SERVER");
    unsetenv("QUIVEL_TEST_FOLDER");
    EXPECT_EQ(killed, 8);

    Game game(folder.path);
    game.Requests();
    game.world.LoadScene("_Boot");
    ASSERT_TRUE(game.Until([&] { return game.world.ActiveScene() == "Title"; }));
    EXPECT_LT(game.Requests().size(), 200u);  // most of it was there already
    AssetManager::Names names;
    for (auto& handle : Toolbox::AssetManager->Handles())
        if (handle->assetType != AssetHandle::AssetType::Manifests) {
            names.push_back(handle->AssetName);
            EXPECT_FALSE(handle->isReDownloadAsset(true)) << handle->AssetName;
        }
    EXPECT_TRUE(Toolbox::AssetManager->CheckSavedDataAccuracy(names));
    ASSERT_TRUE(game.Until(
        [&] {
            for (auto& file : fs::recursive_directory_iterator(folder.path))
                if (file.path().string().find(".part") != std::string::npos) return false;
            return true;
        },
        10));
    EXPECT_TRUE(game.questions.empty());
}
}  // namespace
}  // namespace quivel
