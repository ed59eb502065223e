// The program is killed repeatedly at any moment of its first start, and must lose nothing.
#include <fcntl.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>

#include "booted_game.h"
#include "framework/util/utility.h"

// Needed by posix_spawn below, which hands these variables on to the child.
extern char** environ;

namespace quivel {
namespace {
// Runs in the process that is killed, with the folder from its environment.
void Play(const fs::path& folder) {
    Game game(folder);
    game.world.LoadScene("_Boot");
    game.Until([&] { return game.world.ActiveScene() == "Title"; });
}

std::size_t CountFiles(const fs::path& folder) {
    std::error_code ignored;
    std::size_t count = 0;
    // The other process may change the tree during the walk, so an error ends the count early
    // instead of throwing. Folders count as well as files.
    for (fs::recursive_directory_iterator file(folder, ignored), end; !ignored && file != end; file.increment(ignored))
        ++count;
    return count;
}

// Returns true while a file is only partly written.
bool IsWriting(const fs::path& folder, pid_t program) {
    // The process id keeps leftovers of programs killed earlier from counting, and the closing
    // dash keeps 12 from matching 123.
    std::string const mark = ".part" + std::to_string(program) + "-";
    std::error_code ignored;
    // A file may vanish between listing and measuring. Then file_size returns the largest number,
    // which is above 0, so the error is checked after it.
    for (fs::recursive_directory_iterator file(folder, ignored), end; !ignored && file != end; file.increment(ignored))
        if (file->path().string().find(mark) != std::string::npos && file->file_size(ignored) > 0 && !ignored)
            return true;
    return false;
}

// Returns true if the process was killed at that moment, and false if it had already ended.
bool KillAt(const std::function<bool(pid_t)>& moment) {
    std::string const name = testing::UnitTest::GetInstance()->current_test_info()->name();
    std::string arguments[] = {"test", "--gtest_filter=Killed." + name};
    char* pointers[] = {arguments[0].data(), arguments[1].data(), nullptr};
    pid_t child = 0;
    posix_spawn_file_actions_t quiet;
    posix_spawn_file_actions_init(&quiet);
    posix_spawn_file_actions_addopen(&quiet, 1, "/dev/null", O_WRONLY, 0);
    // The child is this same program, and its filter lets it run just the test that is calling.
    bool const isStarted = posix_spawn(&child, "/proc/self/exe", &quiet, nullptr, pointers, environ) == 0;
    posix_spawn_file_actions_destroy(&quiet);
    if (!isStarted) return false;
    bool isThere = false;
    // 12000 rounds of 5 ms give the moment at least 60 seconds to come.
    for (int i = 0; i < 12000 && !isThere; ++i) {
        usleep(5000);  // checking more often would slow the machine down
        isThere = moment(child);
    }
    // The child hasn't been waited for yet, so its number can't belong to another process, even if
    // it has already ended.
    kill(child, SIGKILL);
    int status = 0;
    waitpid(child, &status, 0);
    return isThere && WIFSIGNALED(status);
}

// The test plays two roles. In the child the folder variable is set, so it only starts the game;
// the parent kills such children in one shared folder and then finishes the start itself.
TEST(Killed, AnInterruptedDownloadContinuesFromThere) {
    if (auto* const told = std::getenv("QUIVEL_TEST_FOLDER")) return Play(told);
    Folder const folder, other;
    ASSERT_FALSE(ServerAddress().empty());
    // the child process must run its only test
    for (auto const shards : {"GTEST_TOTAL_SHARDS", "GTEST_SHARD_INDEX"}) unsetenv(shards);
    setenv("QUIVEL_TEST_SERVER", ServerAddress().c_str(), 1);
    setenv("QUIVEL_TEST_FOLDER", folder.path.c_str(), 1);
    for (std::size_t const files : {5u, 12u, 30u, 60u, 100u, 150u, 210u, 280u}) {
        EXPECT_TRUE(KillAt([&](pid_t) { return CountFiles(folder.path) >= files; })) << files;
        // Only 60, 100 and 280 are divisible by 20, so these rounds add a kill in the middle of a
        // write. The slowed answers give a check every 5 ms time to find a partial file.
        if (files % 20) continue;
        Game(other.path).Admin("faults", R"({"match": "dl/Resource", "kind": "slow", "seconds": 1, "times": 4})");
        EXPECT_TRUE(KillAt([&](pid_t program) { return IsWriting(folder.path, program); })) << files;
    }
    unsetenv("QUIVEL_TEST_SERVER");
    unsetenv("QUIVEL_TEST_FOLDER");

    Game game(folder.path);
    game.Requests();
    game.world.LoadScene("_Boot");
    ASSERT_TRUE(game.Until([&] { return game.world.ActiveScene() == "Title"; }));
    auto const fetched = game.Requests().size();
    AssetManager::Names names;
    for (auto& handle : Toolbox::AssetManager->Handles())
        if (handle->assetType != AssetHandle::AssetType::Manifests) {
            names.push_back(handle->AssetName);
            EXPECT_FALSE(handle->isReDownloadAsset(true)) << handle->AssetName;
        }
    // With 300 names, for example, at most 149 requests are allowed.
    EXPECT_LT(fetched + 150, names.size()) << "most files must already be there";
    EXPECT_TRUE(Toolbox::AssetManager->CheckSavedDataAccuracy(names));
    // Partial files of killed programs may outlast the arrival at the title, so their removal gets
    // some more time.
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
