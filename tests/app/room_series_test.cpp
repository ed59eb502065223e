// Series and drafted decks in a private room, against the sample server's guest.
#include "left_behind.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel::RoomMatch {
namespace {
using engine::Json;
using Room = RoomConnectController;
// Play runs these as scripts, one command per line. Each ends with a line break, so that another
// script can be appended. Into types 1 2 3 4 5 as the room number, so the guest's room must be
// 12345, as Enter arranges.
const std::string ChooseLeader = "see Choose a\npause 1.5\ntap leader2\npause 1\ntap decideButton\n",
                  Into =
                      "tap footer2\npause 1\ntap roomMatch\npause 1.2\ntap roomJoin\npause 1\ntap 1\ntap 2\ntap 3\n"
                      "tap 4\ntap 5\ntap button1\nwait Room\npause 1\n",
                  Back = "wait Title\ntap BtnTouchStart\nsee You were in a room\npause 0.5\ntap button1\nwait Room\n";

// Starts with the right pair and alternates: Picks(3) taps right, left, right. A pick takes two
// cards, so a deck of 30 needs 15 picks.
std::string Picks(int times) {
    std::string lines = "see Choose two cards\n";
    for (int i = 0; i < times; ++i) lines += i % 2 ? "tap leftPick\npause 0.5\n" : "tap rightPick\npause 0.5\n";
    return lines;
}
struct Drafting : Played {
    using Played::Played;
    // Enters the guest's room, which has these rules.
    void Enter(const std::string& rules, const std::string& home = FirstWayHome) {
        // The order counts: the guest gives up a room it may still have, the next number is fixed,
        // and then the guest opens its room, which gets that number.
        Admin("guest", R"({"leave": true})");
        Admin("room", R"({"number": 12345})");
        // The rules are put between braces here, so callers pass bare JSON members. The home
        // script may be empty if the player is at home already.
        Admin("guest", "{\"own\": {" + rules + "}}");
        ASSERT_EQ(Play(home + Into), "");
    }
    // The guest performs one action per second.
    void GuestActs(int seconds) {
        // Moves the clock in single seconds instead of one leap, so that the guest gets its turn
        // in each of them.
        for (int i = 0; i < seconds; ++i) Admin("clock", R"({"seconds": 1})");
    }
    // Plays one game from the ready button back to the room. The player just submits the first
    // cards, and the guest gives up within its 12 actions. The result is empty only if both
    // scripts went through.
    std::string Win() {
        auto problem = Play(
            "see Ready\npause 2\ntap readyButton\nwait Battle\nsee Drag up the cards\npause 1\n"
            "tap SubmitBtn\npause 2");
        GuestActs(12);
        return problem + Play("see Your opponent has given up\nwait Room\npause 1");
    }
    Json Guest() {
        auto const rooms = Json::Parse(Admin("rooms", ""));  // other tests leave rooms behind
        // The room 12345 must still be open here, since the search result is used without a check.
        auto const own = std::ranges::find_if(rooms.Items(), [](auto& room) { return room["id"].ToText() == "12345"; });
        // People are keyed by their id. The guest owns the room, so the owner's entry is the
        // guest's.
        return (*own)["people"][(*own)["owner"].ToText()];
    }
};
}  // namespace

TEST(RoomSeries, RefusedRequestsCanBeRepeated) {
    FullDevice const device;
    Drafting game(device.path);
    game.Enter(R"("battle_rule": 4)");
    // The server refuses the named request with this code. The way is therefore played twice:
    // button1 closes the message of the first attempt, and the second must succeed. Then the guest
    // gets five actions before the next step is expected.
    auto const refusedOnce = [&](const char* request, const std::string& way, const char* then) {
        game.Admin("result", "{\"match\": \"" + std::string(request) + "\", \"code\": 514}");
        EXPECT_EQ(game.Play(way + "pause 1.5\ntap button1\npause 1\n" + way), "") << request;
        game.GuestActs(5);
        EXPECT_EQ(game.Play(then), "") << request;
    };
    // The three calls follow the course of a room, and each starts on the screen that the one
    // before has led to.
    refusedOnce("deck/deck_entry",
                "see Choose Decks\ntap stepButton\nsee Deck for This Room\npause 0.7\ntap deck1\npause 0.5\ntap deck2\n"
                "pause 0.5\ntap deck3\nsee Take these decks\npause 0.7\ntap button1\npause 1\ntap stepButton\n",
                "see Ban This Deck\npause 1");
    refusedOnce("open_room/ban_deck",
                "see Ban This Deck\ntap stepButton\nsee Ban This Deck?\npause 0.7\ntap button1\npause 1\n",
                "see Banned\npause 1");
    refusedOnce("open_room_battle/set_deck", "see Ready\ntap readyButton\n", "wait Battle\nsee Drag up the cards");
}

TEST(RoomDrafts, ASeriesWantsANewDeckForEachGame) {
    FullDevice const device;
    {
        // The inner block ends this program in the middle of the draft, so that the next Drafting
        // on the same folder is a restart.
        Drafting game(device.path);
        game.Enter(R"("battle_type": 13, "deck_format": 10, "two_pick_type": 1, "battle_rule": 2)");
        // The connection breaks at the start of the draft. After button1 the leaders must appear
        // nevertheless.
        game.Admin("faults", R"({"match": "begin_create_deck", "kind": "cut"})");
        ASSERT_EQ(game.Play("tap stepButton\nsee Connection Error\npause 0.5\ntap button1\n" + ChooseLeader + Picks(4)),
                  "");
    }
    Drafting game(device.path);  // the restart continues the series
    // The four picks before the restart gave 8 of 30 cards. Eleven more make 15 picks, which
    // completes the deck.
    ASSERT_EQ(game.Play(Back + "see 8/30\n" + Picks(11)), "");
    game.GuestActs(20);
    ASSERT_EQ(game.Win(), "");
    EXPECT_EQ(Room::Current()->Own().MultiDeckWinClassList.size(), 1u);
    game.GuestActs(20);
    // A won game doesn't carry its deck over: the second game needs a leader and all 15 picks
    // again.
    ASSERT_EQ(game.Play("see Draft a Deck\npause 1\ntap stepButton\n" + ChooseLeader + Picks(15)), "");
    ASSERT_EQ(game.Win(), "");
    ASSERT_EQ(game.Play("see Winner\npause 0.5\ntap deckListButton\nsee Deck 2\npause 1\nkey back\npause 1"), "");
    game.GuestActs(3);
    // The second win has decided the series. The next one must start with a new draft and an empty
    // list of wins.
    ASSERT_EQ(game.Play("see Next Series\ntap stepButton\nsee Draft a Deck"), "");
    EXPECT_TRUE(Room::Current()->Own().MultiDeckWinClassList.empty());
}

TEST(RoomDrafts, LeaveNothingBehind) {
    FullDevice const device;
    Drafting game(device.path);
    std::pair<std::size_t, std::size_t> first;
    for (int i = 0; i < 4; ++i) {
        // Later rounds need no way home, because the round before ended on the home page.
        game.Enter(R"("battle_type": 13, "deck_format": 10, "two_pick_type": 4, "battle_rule": 1)",
                   i ? "" : FirstWayHome);
        ASSERT_EQ(game.Play("tap stepButton\n" + ChooseLeader + Picks(2) +
                            "tap BackButton\nsee Leave this room?\npause 0.5\ntap button1\nwait MyPage\npause 2"),
                  "");
        // The count after the second round is the measure, as the first may load things that stay.
        // Two more rounds must not add to it.
        if (i == 1) first = ObjectsAndFiles();
    }
    EXPECT_EQ(ObjectsAndFiles(), first);
}

TEST(RoomDrafts, InABackdraftEachPlaysWhatTheOtherHasDrafted) {
    FullDevice const device;
    Drafting game(device.path);
    game.Enter(R"("battle_type": 13, "deck_format": 10, "two_pick_type": 2, "battle_rule": 1)");
    // Fourteen picks and one more tap make 15. No pause follows the last tap, so the test goes on
    // before the finished deck has been shown.
    ASSERT_EQ(game.Play("tap stepButton\nsee Choose a class for the other player\n" + ChooseLeader +
                        "see Choose two cards for the other player\n" + Picks(14) + "tap rightPick"),
              "");
    ASSERT_TRUE(game.Until([] { return Room::Current()->Own().SelectedDeck().has_value(); }));
    // the button stays until the drafted deck has been shown
    for (auto* const button : engine::FindComponents<engine::Button>())
        if (button->gameObject().name == "stepButton") button->onClick();
    game.GuestActs(20);
    // A copy from before the battle, to compare with the deck that the opponent shows after it.
    auto const guest = game.Guest();
    ASSERT_EQ(game.Win(), "");
    auto const& shown = Room::Current()->Opponent().SelectedDeck();
    ASSERT_TRUE(shown);
    EXPECT_EQ(shown->GetDeckClassID(), guest["draft"]["class_id"].ToInt());
    // Both lists are copies and get sorted, since the order of the cards doesn't matter.
    // Duplicates still count.
    std::vector<int> drafted, played = *shown->GetCardIdList();
    for (auto& card : guest["draft"]["cards"].Items()) drafted.push_back(card.ToInt());
    std::ranges::sort(drafted);
    std::ranges::sort(played);
    EXPECT_EQ(played, drafted);

    // The guest leaves while the player is choosing a leader for the next deck, so the closing
    // must be noticed in the draft, too.
    ASSERT_EQ(game.Play("tap reCreateButton\nsee Draft a new deck\npause 0.5\ntap button1\nsee Choose a\npause 1"), "");
    game.Admin("guest", R"({"leave": true})");
    EXPECT_EQ(game.Play("see This room has been closed\npause 0.5\ntap button1\nwait MyPage"), "");
}
}  // namespace quivel::RoomMatch
