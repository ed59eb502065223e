// Temporary campaigns: the portal for the ranks of crossover decks, which have two classes, and the treasure box that
// grows.
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "masterdata/player_static_data.h"
#include "played_game.h"
#include "screens/shared/scene_transition.h"

namespace quivel {
namespace {
constexpr const char* ComeHome = "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n";
constexpr int PackTicket = 10001;

struct EventsAtHome : Played {
    explicit EventsAtHome(const fs::path& folder) : Played(folder) {}
    void Begin() {  // gives the player 250 points, which are worth four rewards
        Admin("crossover", R"({"days": 3})");
        Admin("rank", R"({"format": 4, "rank": 3, "battle_point": 250, "viewer_id": )" +
                          std::to_string(Certification::ViewerId()) + "}");
    }
    void Open(const char* place) { SceneTransition::Find(place)->ChangeScene(); }
};
}  // namespace

TEST(Crossover, EachRanksRewardComesOnceWhateverFails) {
    FullDevice const device;
    {
        EventsAtHome game(device.path);
        ASSERT_EQ(game.Play(FirstWayHome), "");
        game.Begin();
    }
    int rupies = 0, tickets = 0;
    {
        EventsAtHome game(device.path);
        ASSERT_EQ(game.Play(ComeHome), "");
        rupies = PlayerStaticData::UserRupyCount(), tickets = PlayerStaticData::GetItemNum(PackTicket);
        game.Admin("faults", R"({"match": "crossover/info", "kind": "status", "status": 503})");
        game.Open("crossover");
        ASSERT_EQ(game.Play("see Retry\npause 0.7\ntap button1\nwait CrossoverPortal\nsee 250/300\npause 1\n"), "");
        game.Admin("faults", R"({"match": "crossover/receive", "kind": "cut"})");
        ASSERT_EQ(game.Play("tap goButtonReward\nsee Retry\npause 0.7\ntap button1\nsee 100 Rupies\npause 1\ntap "
                            "button1\npause 1\n"),
                  "");
        EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 100) << "the response was lost and then repeated";
        game.Admin("faults", R"({"match": "crossover/receive_all", "kind": "cut"})");
        ASSERT_EQ(game.Play("tap receiveAllButton\nsee Retry\n"), "");
    }  // the program ends, but the server has already given the rewards
    EventsAtHome game(device.path);
    ASSERT_EQ(game.Play(ComeHome), "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 100);
    EXPECT_EQ(PlayerStaticData::GetItemNum(PackTicket), tickets + 3);

    // The next event ends while the player looks at it. It's also over at the next visit.
    game.Admin("crossover", R"({"days": 0})");
    game.Begin();
    game.Open("crossover");
    ASSERT_EQ(game.Play("wait CrossoverPortal\nsee 250/300\npause 1\n"), "");
    game.Admin("clock", R"({"days": 4})");
    EXPECT_EQ(game.Play("tap receiveAllButton\npause 1\ntap button1\nwait MyPage\npause 1\n"), "");
    game.Open("crossover");
    EXPECT_EQ(game.Play("pause 1\ntap button1\nwait MyPage\npause 1\n"), "");
}

// Crossover decks need the counters of both classes. The AI must also play a deck with two classes.
TEST(Crossover, MatchesAgainstTheComputerKnowBothClasses) {
    FullDevice const device;
    EventsAtHome game(device.path);
    game.Admin("crossover", R"({"days": 3})");
    game.Admin("matching", R"({"questions": 1})");
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const act = [&](const std::string& path, const std::string& more) {
        return game.Admin("act", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) + ", \"path\": \"" +
                                     path + R"(", "parameters": {"deck_format": 4, "class_id": 2, "sub_class_id": 5)" +
                                     more + "}}");
    };
    auto const cards = engine::Json::Parse(act("auto_deck/create", ""))["data"].Dump();
    act("deck/update", R"(, "deck_no": 1, "sleeve_id": 3000011, "leader_skin_id": 0, "deck_name": "Both",
        "card_id_array": )" +
                           cards);
    ASSERT_EQ(game.Play("tap footer2\npause 1\ntap freeMatch\npause 1.2\ntap freeCrossover\nsee Deck for a Free "
                        "Match\npause 0.7\ntap deck0\nsee Take this deck\ntap button1\nwait Battle\nsee "
                        "Bannerguard/Gravebell\n"),
              "");
    auto& shown = *battle::ShownBattle::GetIns();
    auto const& setUp = shown.SetUp();
    EXPECT_EQ(setUp.Player.SubClassId, 5);
    auto const cardsOf = [&](int clan) {
        return std::ranges::count_if(setUp.Enemy.Deck, [clan](int id) {
            return int(CardMaster::GetInstanceForBattle()->GetCardParameterFromId(id)->Clan) == clan;
        });
    };
    EXPECT_GE(cardsOf(setUp.Enemy.Clan), 24);
    EXPECT_GE(cardsOf(setUp.Enemy.SubClassId), 9);
    ASSERT_EQ(game.Play("battle 3 1\n"), "");

    // If the event has ended when the player wants to play again, there is no further match, because ranks no longer
    // count.
    game.EndBattle(true);
    ASSERT_EQ(game.Play("see Victory!\npause 5\n"), "");
    game.Admin("clock", R"({"days": 4})");
    EXPECT_EQ(game.Play("tap RetryBtn\nsee Deck for a Free Match\npause 0.7\ntap deck0\nsee Take this deck\ntap "
                        "button1\nsee This event is over\npause 0.5\ntap button1\nwait MyPage\npause 1\n"),
              "");
    EXPECT_FALSE(UIManager::GetInstance()->isOpenDialog()) << "there is no deck left to choose";
    game.Admin("matching", R"({"questions": 3})");
}

// The chest waits at home after the campaign. If opening it fails, touches and the back key still work.
TEST(TreasureBoxCampaign, ItsChestOpensAtHomeOnce) {
    FullDevice const device;
    EventsAtHome game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Admin("treasure_box", R"({"days": 1, "grade": 2, "memory": 5, "viewer_id": )" +
                                   std::to_string(Certification::ViewerId()) + "}");
    std::string const again = "tap footer1\npause 1\ntap practice\npause 1\nkey back\npause 1\ntap footer0\npause 1\n";
    UIManager::GetInstance()->ChangeViewScene(ViewScene::Profile);
    ASSERT_EQ(game.Play("wait Profile\npause 1\nkey back\nwait MyPage\npause 1\n"), "");
    game.Open("upgrade_treasure_box_cp_dialog");
    ASSERT_EQ(game.Play("see Battles to the next grade\npause 1\ntap button1\nsee A full gauge\npause 1\ntap "
                        "button1\nsee Battles to the next grade\npause 1\nkey back\npause 1\n"),
              "");

    int const rupies = PlayerStaticData::UserRupyCount();
    game.Admin("clock", R"({"days": 1})");
    game.Admin("result", R"({"match": "receive_upgrade_treasure_box", "code": 514})");
    UIManager::GetInstance()->ChangeViewScene(ViewScene::Profile);
    ASSERT_EQ(game.Play("wait Profile\npause 1\nkey back\nwait MyPage\npause 1\ntap button1\npause 1\n" + again), "")
        << "the chest could not be opened";
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies);
    UIManager::GetInstance()->ChangeViewScene(ViewScene::Profile);
    ASSERT_EQ(game.Play("wait Profile\npause 1\nkey back\nwait MyPage\nsee Your Rewards\nsee The Growing Chest\npause "
                        "1\ntap button1\npause 1\n" +
                        again),
              "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 300);
}

// A ranked battle raises the chest to its highest grade. It grows on the screen and opens immediately.
TEST(TreasureBoxCampaign, TheFinestChestOpensAfterItsBattle) {
    FullDevice const device;
    EventsAtHome game(device.path);
    game.Admin("matching", R"({"questions": 1})");
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Admin("treasure_box", R"({"days": 1, "grade": 3, "memory": 9, "viewer_id": )" +
                                   std::to_string(Certification::ViewerId()) + "}");
    ASSERT_EQ(game.Play("tap footer2\npause 1\ntap rankMatch\npause 1.2\ntap rankRotation\nsee Deck for a Ranked "
                        "Match\npause 0.7\ntap deck1\nsee Take this deck\ntap button1\nwait Battle\nbattle 3 1\n"),
              "");
    int const crystals = PlayerStaticData::UserCrystalCount();
    game.EndBattle(true);
    ASSERT_EQ(game.Play("see at its finest\nsee Your Rewards\npause 1\ntap button1\nsee Rank Up!\npause 1\ntap "
                        "BgBtn\npause 2.5\ntap HomeBtn\nwait MyPage\npause 1\n"),
              "");
    EXPECT_EQ(PlayerStaticData::UserCrystalCount(), crystals + 300);
    game.Admin("treasure_box", R"({"days": 0})");
}
}  // namespace quivel
