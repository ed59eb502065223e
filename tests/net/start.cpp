// The program's start on a real sample server: boot, sign-in, and two returns to the title.
#include "framework/boot/software_reset.h"
#include "framework/booted_game.h"
#include "framework/game_link.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "net/account/certification.h"
#include "net/engine/network_manager.h"
#include "net/game_network.h"
#include "net/requests/account/user_tasks.h"

using namespace quivel;

// The process isn't restarted between the three passes: what the first one stores must carry over,
// while the objects of the boot scene are replaced after each reset.
TEST(TheStart, SignsInAgainAfterEachReset) {
    Folder const folder;
    Game game(folder.path);
    Certification::InitializeFileds();
    GameNetwork network;
    network.Install(game.world);
    // Set before the boot scene loads, so that the answer is ready when the title asks. Picture 2
    // must become Special2, while sound 99 is unknown and falls back to Default.
    game.Admin("result",
               R"({"match": "special_title", "code": 1, "data": {"title_image_id": 2, "title_sound_id": 99}})");
    ASSERT_TRUE(game.world.LoadScene("_Boot"));
    int viewerId = 0;
    for (int start = 0; start < 3; ++start) {
        ASSERT_TRUE(game.Until([] { return Toolbox::BootNetwork && CustomPreference::isPreferenceComplete; })) << start;
        Toolbox::BootNetwork->SetupNetwork();
        ASSERT_TRUE(game.Until([] { return Toolbox::BootNetwork && Toolbox::BootNetwork->IsDoneGameStartCheck; }))
            << start;
        // Later passes compare with the id taken here, so a reset that led to a second
        // registration would fail.
        if (start == 0) {
            viewerId = Certification::ViewerId();
            ASSERT_TRUE(game.Until([] { return GameMgr::GetIns() && GameMgr::GetIns()->IsReady(); }));
            EXPECT_EQ(GameMgr::GetIns()->GetDataMgr().TitleImageType, DataMgr::TitleImage::Special2)
                << "the title picture of the season";
            EXPECT_EQ(GameMgr::GetIns()->GetDataMgr().TitleBgmType, DataMgr::TitleBgm::Default) << "unknown music";
        }
        EXPECT_NE(viewerId, 0);
        EXPECT_EQ(Certification::ViewerId(), viewerId);
        EXPECT_EQ(SavedataManager().GetResourceVersion(), "1") << "received with the sign-in";

        auto const load = LoadTask("");
        Toolbox::NetworkManager->StartRoutine(NetworkManager::Connect(load));
        ASSERT_TRUE(game.Until([&] { return load->IsResultSuccess() && !NetworkManager::isConnect(); }));
        EXPECT_TRUE(GameLink::Get().isTutorialEnd());
        EXPECT_FALSE(network.UserCards().empty());
        std::vector<IGameStart::Deck> decks;
        // The callback fills a local by reference, so the test waits for it before going on. An
        // empty list would look like a missing answer.
        network.RequestDecks([&](auto got) { decks = std::move(got); });
        ASSERT_TRUE(game.Until([&] { return !decks.empty(); }));
        EXPECT_TRUE(decks[0].isCustom && decks[0].cardIds && decks[0].cardIds->size() == 40);

        // The player leaves while a request is running.
        Toolbox::NetworkManager->StartRoutine(NetworkManager::Connect(LoadTask("")));
        // This copy is never assigned again, so it turns false only once the object behind it is
        // destroyed. Waiting for that keeps the next pass from using the old object.
        auto const former = Toolbox::BootNetwork;
        SoftwareReset::exec();
        ASSERT_TRUE(game.Until([&] { return !former; })) << start;
    }
    Certification::InitializeFileds();
}
