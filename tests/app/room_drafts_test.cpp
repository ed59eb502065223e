// Decks that are drafted in a room, with the sample server's guest on the other side.
#include "net/rooms/room_connect_controller.h"
#include "played_game.h"

namespace quivel::RoomMatch {
namespace {
using engine::Json;
using Room = RoomConnectController;
const std::string ChooseLeader = "see Choose a class\npause 1.5\ntap leader2\npause 1\ntap decideButton\n",
                  Into =
                      "tap footer2\npause 1\ntap roomMatch\npause 1.2\ntap roomJoin\npause 1\ntap 1\ntap 2\ntap 3\n"
                      "tap 4\ntap 5\ntap button1\nwait Room\nsee Draft a Deck\npause 1\n",
                  Back = "wait Title\ntap BtnTouchStart\nsee You were in a room\npause 0.5\ntap button1\nwait Room\n";

std::string Picks(int times) {
    std::string lines = "see Choose two cards\n";
    for (int i = 0; i < times; ++i) lines += i % 2 ? "tap leftPick\npause 0.5\n" : "tap rightPick\npause 0.5\n";
    return lines;
}
struct Drafting : Played {
    using Played::Played;
    // The guest's room of these rules.
    void Enter(const std::string& rules) {
        Admin("guest", R"({"leave": true})");
        Admin("room", R"({"number": 12345})");
        Admin("guest", R"({"own": {"battle_type": 13, "deck_format": 10, )" + rules + "}}");
        ASSERT_EQ(Play(FirstWayHome + Into), "");
    }
    // He does one thing a second.
    void GuestActs(int seconds) {
        for (int i = 0; i < seconds; ++i) Admin("clock", R"({"seconds": 1})");
    }
    std::string Win() {
        auto problem = Play(
            "see Ready\npause 2\ntap readyButton\nwait Battle\nsee Drag up the cards\npause 1\n"
            "tap SubmitBtn\npause 2");
        GuestActs(12);
        return problem + Play("see Your opponent has given up\nwait Room\npause 1");
    }
    Json Guest() {
        auto const room = Json::Parse(Admin("rooms", ""))[0];
        return room["people"][room["owner"].ToText()];
    }
};
}  // namespace

TEST(RoomDrafts, ASeriesWantsANewDeckForEachGame) {
    FullDevice const device;
    {
        Drafting game(device.path);
        game.Enter(R"("two_pick_type": 1, "battle_rule": 2)");
        game.Admin("faults", R"({"match": "begin_create_deck", "kind": "cut"})");
        ASSERT_EQ(game.Play("tap stepButton\nsee Connection Error\npause 0.5\ntap button1\n" + ChooseLeader + Picks(4)),
                  "");
    }
    Drafting game(device.path);  // and goes on from there
    ASSERT_EQ(game.Play(Back + "see 8/30\n" + Picks(11)), "");
    game.GuestActs(20);
    ASSERT_EQ(game.Win(), "");
    EXPECT_EQ(Room::Current()->Own().MultiDeckWinClassList.size(), 1u);
    game.GuestActs(20);
    ASSERT_EQ(game.Play("see Draft a Deck\npause 1\ntap stepButton\n" + ChooseLeader + Picks(15)), "");
    ASSERT_EQ(game.Win(), "");
    ASSERT_EQ(game.Play("see Winner\npause 0.5\ntap deckListButton\nsee Deck 2\npause 1\nkey back\npause 1"), "");
    game.GuestActs(3);
    ASSERT_EQ(game.Play("see Next Series\ntap stepButton\nsee Draft a Deck"), "");
    EXPECT_TRUE(Room::Current()->Own().MultiDeckWinClassList.empty());
}

TEST(RoomDrafts, InABackdraftEachPlaysWhatTheOtherHasDrafted) {
    FullDevice const device;
    Drafting game(device.path);
    game.Enter(R"("two_pick_type": 2, "battle_rule": 1)");
    ASSERT_EQ(game.Play("tap stepButton\n" + ChooseLeader + Picks(15)), "");
    game.GuestActs(20);
    auto const guest = game.Guest();
    ASSERT_EQ(game.Win(), "");
    auto const& shown = Room::Current()->Opponent().SelectedDeck();
    ASSERT_TRUE(shown);
    EXPECT_EQ(shown->GetDeckClassID(), guest["draft"]["class_id"].ToInt());
    std::vector<int> drafted, played = *shown->GetCardIdList();
    for (auto& card : guest["draft"]["cards"].Items()) drafted.push_back(card.ToInt());
    std::ranges::sort(drafted);
    std::ranges::sort(played);
    EXPECT_EQ(played, drafted);

    ASSERT_EQ(
        game.Play("tap reCreateButton\nsee Draft a new deck\npause 0.5\ntap button1\nsee Choose a class\npause 1"), "");
    game.Admin("guest", R"({"leave": true})");
    EXPECT_EQ(game.Play("see This room has been closed\npause 0.5\ntap button1\nwait MyPage"), "");
}
}  // namespace quivel::RoomMatch
