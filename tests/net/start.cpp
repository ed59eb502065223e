// The program's own start, with the real sample server: boot, sign-in, and twice back to the start.
#include <filesystem>

#include "app/sample_server.h"
#include "framework/boot/boot_system.h"
#include "framework/boot/software_reset.h"
#include "framework/framework.h"
#include "framework/toolbox.h"
#include "net/game_network.h"
#include "net/tasks/user_tasks.h"
#include "network_test.h"

using namespace quivel;

TEST(TheStart, SignsInAgainAfterEachReset) {
    std::string const root = SOURCE_DIR "/";
    auto const folder = std::filesystem::temp_directory_path() / ("net_start_" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    auto const server = SampleServer::Start(root + "server/main.mjs", root + "build/content", folder.string());
    ASSERT_TRUE(server);
    auto const sink = engine::SetLogSink([](engine::LogLevel, std::string_view) {});
    {
        engine::World world;
        engine::SettingsStore store((folder / "settings.json").string());
        SavedataManager::UseStore(&store);
        Certification::InitializeFileds();
        Framework::Begin(world, folder.string(), root + "build/content/package");
        Framework::UseServer(server->Address());
        GameNetwork::Install(world);
        ASSERT_TRUE(world.LoadScene("_Boot"));
        auto const until = [&](auto holds) {
            for (int i = 0; i < 2000 && !holds(); ++i) {
                world.Step(1 / 60.0f);
                std::this_thread::sleep_for(std::chrono::milliseconds(2));
            }
            return holds();
        };
        int viewerId = 0;
        for (int start = 0; start < 3; ++start) {
            ASSERT_TRUE(until([] { return Toolbox::BootNetwork && CustomPreference::isPreferenceComplete; })) << start;
            Toolbox::BootNetwork->SetupNetwork();
            ASSERT_TRUE(until([] { return Toolbox::BootNetwork && Toolbox::BootNetwork->IsDoneGameStartCheck; })) << start;
            if (start == 0) viewerId = Certification::ViewerId();
            EXPECT_NE(viewerId, 0);
            EXPECT_EQ(Certification::ViewerId(), viewerId);
            EXPECT_EQ(SavedataManager().GetResourceVersion(), "1");

            // A request is under way when the player leaves.
            Toolbox::NetworkManager->StartRoutine(NetworkManager::Connect(LoadTask("")));
            auto const former = Toolbox::BootNetwork;
            SoftwareReset::exec();
            ASSERT_TRUE(until([&] { return !former; })) << start;
        }
        Certification::InitializeFileds();
        SavedataManager::UseStore(nullptr);
    }
    engine::SetLogSink(sink);
    CustomPreference::Reset();
    std::filesystem::remove_all(folder);
}
