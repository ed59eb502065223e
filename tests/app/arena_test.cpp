// Each arena run is paid once, for the price that was shown. The player can continue after any failure.
#include <gtest/gtest.h>

#include "engine/data/json.h"
#include "game/decks/deck_groups.h"
#include "masterdata/network_define.h"
#include "masterdata/player_static_data.h"
#include "net/requests/data.h"
#include "played_game.h"
#include "screens/arena/lobby/arena_common_lobby.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace quivel {
using engine::Json;

// Both scripts end with a line break, so a test can append its next steps directly. ToArena has to
// start from the home page.
static const std::string ToArena = "tap footer3\npause 1.5\ntap challenge\npause 1\n",
                         AskToEnter = "tap twoPickEnter\nsee How do you want\npause 0.5\n";

TEST(Arena, EveryWayToPayTakesWhatItShows) {
    using enum UserGoods::Type;
    struct {
        const char* button;
        Price price;
    } const cases[] = {{"payTicket", {Item, 1, 1}}, {"payRupy", {Rupy, 150}}, {"payCrystal", {Crystal, 150}}};
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    for (auto const& [button, price] : cases) {
        // Read again for each case, since earlier payments have already changed what the player
        // holds.
        int const held = price.Held();
        auto const number = std::to_string(price.number);
        // If the player cancels the confirmation, nothing is paid, and the first dialog is still open.
        EXPECT_EQ(game.Play(ToArena + AskToEnter + "see " + number + "\ntap " + button + "\nsee Uses " + number +
                            "\npause 0.5\ntap button2\npause 1\n"),
                  "");
        EXPECT_EQ(price.Held(), held);
        // This script leaves out ToArena and AskToEnter, because the cancelled confirmation has
        // left the choice of payment open. It depends on the script before it.
        EXPECT_EQ(game.Play(std::string("tap ") + button + "\nsee Uses " + number +
                            "\npause 0.5\ntap button1\nwait TwoPick\npause 1\n"),
                  "")
            << button;
        EXPECT_EQ(price.Held(), held - price.number) << button;
        // The next case taps twoPickEnter again, while a player with an open run gets
        // twoPickResume, as the next test shows. So this request for the same viewer stands
        // between two payments.
        game.Admin("run",
                   R"({"mode": "two_pick", "viewer_id": )" + std::to_string(PlayerStaticData::UserViewerID()) + "}");
        UiHost::Get().ChangeViewScene(ViewScene::MyPage);
        ASSERT_EQ(game.Play("pause 1\nwait MyPage\npause 1\n"), "");
        EXPECT_EQ(price.Held(), held - price.number) << "the server agrees";
    }
}

TEST(Arena, ARunIsPaidOnceWhateverGoesWrong) {
    FullDevice const device;
    // Ends right after the confirmation, so that each use can append the outcome it expects, such
    // as the maintenance message or the Retry dialog.
    std::string const pay = ToArena + AskToEnter + "tap payRupy\nsee Uses\npause 0.5\ntap button1\n";
    // Declared outside the block because it has to outlive the first game: the second one is
    // compared with it.
    int rupies = 0;
    {
        Played game(device.path);
        ASSERT_EQ(game.Play(FirstWayHome), "");
        rupies = PlayerStaticData::UserRupyCount();
        game.Admin("result", R"({"match": "arena_two_pick/entry", "code": 2017})");
        EXPECT_EQ(game.Play(pay + "see aintenance\npause 0.5\ntap button1\npause 1\n"), "");
        EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies);
        // The response is lost, and the player ends the program immediately.
        game.Admin("faults", R"({"match": "arena_two_pick/entry", "kind": "cut"})");
        EXPECT_EQ(game.Play(pay + "see Retry\n"), "");
    }
    // The same device path as before, so this game goes on from what the first one stored. It
    // therefore starts at the title instead of taking FirstWayHome.
    Played game(device.path);
    EXPECT_EQ(game.Play("wait Title\npause 1\ntap BtnTouchStart\nwait MyPage\npause 1\n" + ToArena +
                        "tap twoPickResume\nsee Continue it\npause 0.5\ntap button1\nwait TwoPick\n"),
              "");
    // Exactly one price is gone: an unpaid run would leave the full amount, and a second payment
    // would make it 300 less.
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies - 150);
}

TEST(Arena, ALobbyLeadsToTheNextBattleAndThenToTheBox) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    int battles = 0, boxes = 0;
    engine::Ref<ArenaCommonLobby> lobby;
    // The counters are captured by reference and run on across both lobbies. The older lobby goes
    // first, since both have a decisionButton.
    auto const show = [&](std::vector<bool> results, bool isOver) {
        if (lobby) lobby->gameObject().Destroy();
        lobby = ArenaCommonLobby::Make(UiHost::Get().GetLayer(UiHost::Layer::Front));
        lobby->Init({.Deck = DeckListUtility::DeckGroupDataBase()[0].DeckDataList[0],
                     .BattleResultList = std::move(results),
                     .BattleButtonClickCallback = [&] { ++battles; },
                     .RewardReceiveButtonClickCallback = [&] { ++boxes; },
                     .BattleMaintenanceType = NetworkDefine::ARENA_TWOPICK_BATTLE_MAINTENANCE,
                     .IsOver = isOver});
    };
    // Three results with two wins, so the lobby must offer match 4.
    show({true, false, true}, false);
    EXPECT_EQ(game.Play("see Play Match 4\nsee 2 wins\npause 1.5\ntap decisionButton\npause 0.5\n"), "");
    Data::ParseMaintenance(Json::Parse("[2023]"));
    EXPECT_EQ(game.Play("tap decisionButton\nsee aintenance\npause 0.5\ntap button1\npause 1\n"), "");
    // The tap during maintenance must not reach the callback, or battles would be 2.
    EXPECT_EQ(std::pair(battles, boxes), std::pair(1, 0));

    // The results are the same as before, so the box instead of match 4 comes from IsOver alone.
    show({true, false, true}, true);  // after "Retire"
    EXPECT_EQ(game.Play("see Open Your Box\npause 1.5\ntap decisionButton\npause 0.5\n"), "");
    EXPECT_EQ(std::pair(battles, boxes), std::pair(1, 1)) << "boxes can be opened during maintenance";
    lobby->ReceiveRewards({{int(UserGoods::Type::Rupy), 0, 30}});
    EXPECT_EQ(game.Play("see 30 Rupies\npause 0.5\ntap button1\npause 1\nwait MyPage\nsee Take Two\n"), "");
}
}  // namespace quivel
