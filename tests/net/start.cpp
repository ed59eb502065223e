// The program's own start on the real sample server: boot, sign-in, and twice back to the start.
#include "framework/booted_game.h"
#include "framework/boot/software_reset.h"
#include "net/account/certification.h"
#include "net/engine/network_manager.h"
#include "net/game_network.h"
#include "net/tasks/user_tasks.h"

using namespace quivel;

TEST(TheStart, SignsInAgainAfterEachReset) {
    Folder const folder;
    Game game(folder.path);
    Certification::InitializeFileds();
    GameNetwork::Install(game.world);
    ASSERT_TRUE(game.world.LoadScene("_Boot"));
    int viewerId = 0;
    for (int start = 0; start < 3; ++start) {
        ASSERT_TRUE(game.Until([] { return Toolbox::BootNetwork && CustomPreference::isPreferenceComplete; })) << start;
        Toolbox::BootNetwork->SetupNetwork();
        ASSERT_TRUE(game.Until([] { return Toolbox::BootNetwork && Toolbox::BootNetwork->IsDoneGameStartCheck; })) << start;
        if (start == 0) viewerId = Certification::ViewerId();
        EXPECT_NE(viewerId, 0);
        EXPECT_EQ(Certification::ViewerId(), viewerId);
        EXPECT_EQ(SavedataManager().GetResourceVersion(), "1") << "told by the sign-in";

        // A request is under way when the player leaves.
        Toolbox::NetworkManager->StartRoutine(NetworkManager::Connect(LoadTask("")));
        auto const former = Toolbox::BootNetwork;
        SoftwareReset::exec();
        ASSERT_TRUE(game.Until([&] { return !former; })) << start;
    }
    Certification::InitializeFileds();
}
