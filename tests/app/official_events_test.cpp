// Official events: the player registers decks for one, and meets other players in the rooms of another.
#include "net/rooms/room_connect_controller.h"
#include "played_game.h"

namespace quivel::RoomMatch {
namespace {
using Room = RoomConnectController;
// The decks that home, deck lists and other matches open with.
std::vector<int> RememberedDecks() {
    std::vector<int> ids;
    for (auto const* const key :
         {&Prefs::LAST_BATTLE_DECK_ID_FOR_MYPAGE, &Prefs::LAST_BATTLE_IS_DEFAULT_DECK_FOR_MYPAGE,
          &Prefs::LAST_BATTLE_DECK_ID, &Prefs::LAST_SELECT_DECK_ID_ROTATION})
        ids.push_back(Prefs::GetValue(*key));
    return ids;
}
constexpr const char *ToEvents = "tap footer3\npause 1\ntap gatherings\npause 1.2\n",
                     *ChooseDeck =
                         "tap deckButton\nsee Deck for This Room\npause 0.7\ntap deck1\nsee Take this deck\n"
                         "pause 0.5\ntap button1\npause 1\n";
}  // namespace

TEST(OfficialEvents, TakeDecksUntilTheyBegin) {
    FullDevice const device;
    Played game(device.path);
    std::string const anotherList =
        "tap footer4\npause 1\ntap deckPanel\npause 0.7\ntap decks\nwait DeckList\npause 1\n"
        "tap BackButton\nwait MyPage\npause 1\n";
    ASSERT_EQ(game.Play(FirstWayHome + anotherList + ToEvents), "");
    game.FailTwice("offline_event/info", "tap officialEvents\n", "");
    std::string const toDecks = "see Masters of Midnight\npause 0.7\ntap 1119 326\n";  // the button of the second event
    game.FailTwice("offline_event/deck_info", toDecks, "");
    ASSERT_EQ(game.Play("wait DeckList\nsee Event Decks: Unlimited\npause 1\ntap 0\nsee Change Name\npause 0.5\n"
                        "tap deckNameEditButton\ntap input\n"),
              "");
    engine::Input::Get().Write("Moths");
    ASSERT_EQ(game.Play("see Moths\ntap button1\nsee has been renamed\npause 0.5\ntap button1\npause 1\n"
                        "tap sleeveChangeButton\npause 1\ntap item3000105\npause 0.5\ntap button1\npause 1\n"
                        "tap button1\nwait DeckCardEdit\npause 2\n"),
              "");
    game.FailTwice("offline_event/deck_update", "tap saveButton\n", "");
    ASSERT_EQ(game.Play("pause 0.5\ntap button1\nwait DeckList\nsee Moths\npause 1\ntap 1\nsee Change Name\npause "
                        "0.5\ntap button2\n"
                        "pause 1\ntap button1\npause 1\ntap button1\npause 1\n"),
              "");
    auto const entered = game.OnServer()["official_events"]["decks"]["2"];
    ASSERT_EQ(entered.Size(), 1u);
    EXPECT_EQ(entered[0]["name"].ToText(), "Moths");
    EXPECT_EQ(entered[0]["sleeve_id"].ToInt(), 3000105) << "the editor keeps earlier changes";
    EXPECT_EQ(game.Play("tap BackButton\nwait MyPage\nsee Harbor Lantern Cup"), "");
}

TEST(OfficialEvents, ArePlayedInRoomsOfTheirOwn) {
    FullDevice const device;
    auto first = std::make_unique<Played>(device.path);
    ASSERT_EQ(first->Play(std::string(FirstWayHome) + ToEvents +
                          "tap officialEvents\nsee The games are on\npause 0.5\n"
                          "tap conventionButton\nsee My Event Decks\npause 0.5\n"),
              "");
    first->FailTwice("open_room_offline_event/create_room", "tap eventRoomCreate\n", "");
    ASSERT_EQ(first->Play("wait Room\npause 1\n"), "");
    first.reset();  // the next start leads back into the room
    auto second = std::make_unique<Played>(device.path);
    Prefs::SetValue(Prefs::LAST_BATTLE_DECK_ID, 2);
    Prefs::SetValue(Prefs::LAST_SELECT_DECK_ID_ROTATION, 5);
    auto const remembered = RememberedDecks();
    ASSERT_EQ(second->Play(std::string("wait Title\ntap BtnTouchStart\nsee You were in a room\ntap button1\nwait Room\n"
                                       "pause 1\n") +
                           ChooseDeck),
              "");
    second->Admin("guest",
                  "{\"enter\": \"" + Room::Current()->RoomID + "\", \"does\": [\"deck\", \"ready\", \"giveUp\"]}");
    ASSERT_EQ(second->Play("see Guest\npause 3\ntap readyButton\nwait Battle\nsee Drag up the cards\npause 1\n"
                           "tap SubmitBtn\npause 2"),
              "");
    second.reset();  // and this one back into the battle
    Played game(device.path);
    ASSERT_EQ(
        game.Play(
            "wait Title\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\ntap button1\nwait Battle\npause 2\n"),
        "");
    game.Admin("clock", R"({"seconds": 10})");
    EXPECT_EQ(
        game.Play("see Your opponent has given up\nwait Room\nsee Wins: 1\npause 1\n"
                  "tap BackButton\nsee Close this room?\npause 0.5\ntap button1\nwait MyPage\nsee My Event Decks"),
        "");
    EXPECT_EQ(RememberedDecks(), remembered) << "decks of events have numbers of their own";
}

TEST(OfficialEvents, CanBeWatchedWithPermission) {
    FullDevice const device;
    auto first = std::make_unique<Played>(device.path);
    ASSERT_EQ(first->Play(FirstWayHome), "");
    first->Admin("watcher", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) + "}");
    first.reset();
    Played game(device.path);
    ASSERT_EQ(game.Play("wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n"), "");
    auto const room =
        engine::Json::Parse(game.Admin("guest", R"({"own": {"event": "1"}, "does": ["deck"]})"))["room"].ToText();
    std::string number;
    for (char digit : room) number += std::string("tap ") + digit + "\n";
    EXPECT_EQ(game.Play("tap footer2\npause 1\ntap footer3\npause 1\ntap gatherings\npause 1.2\ntap 0\ntap 0\ntap "
                        "0\ntap 0\ntap 1\ntap button1\npause 1.2\n" +
                        number + "tap button1\nwait Room\npause 2\n"),
              "");
    EXPECT_EQ(game.Play("see Event, Rotation\nsee Waiting for a player\n"), "");
    game.Admin("guest", R"({"say": "ChatStamp", "with": {"stamp": "1"}, "leave": true})");
    EXPECT_EQ(
        game.Play("see This room has been closed\npause 0.5\ntap button1\nwait MyPage\nsee Pick a room by number\n"
                  "pause 1\ntap gatherings\nsee Event Number\n"),
        "");
}
}  // namespace quivel::RoomMatch
