// Official events: the player registers decks for one, and meets others in the rooms of another.
#include "net/rooms/room_connect_controller.h"
#include "played_game.h"

namespace quivel::RoomMatch {
namespace {
using Room = RoomConnectController;
constexpr const char *ToEvents = "tap footer3\npause 1\ntap gatherings\npause 1.2\n",
                     *ChooseDeck =
                         "tap deckButton\nsee Deck for This Room\npause 0.7\ntap deck1\nsee Take this deck\n"
                         "pause 0.5\ntap button1\npause 1\n";
}  // namespace

TEST(OfficialEvents, TakeDecksUntilTheyBegin) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToEvents), "");
    game.FailTwice("offline_event/info", "tap officialEvents\n", "");
    ASSERT_EQ(game.Play("see The games are on\nsee Masters of Midnight\npause 0.5\n"), "");
}

TEST(OfficialEvents, ArePlayedInRoomsOfTheirOwn) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToEvents +
                        "tap officialEvents\nsee The games are on\npause 0.5\n"
                        "tap conventionButton\nsee My Decks for It\npause 0.5\n"),
              "");
    game.FailTwice("open_room_offline_event/create_room", "tap eventRoomCreate\n", "");
    ASSERT_EQ(game.Play(std::string("wait Room\npause 1\n") + ChooseDeck), "");
    game.Admin("guest",
               "{\"enter\": \"" + Room::Current()->RoomID + "\", \"does\": [\"deck\", \"ready\", \"giveUp\"]}");
    ASSERT_EQ(game.Play("see Guest\npause 3\ntap readyButton\nwait Battle\nsee Drag up the cards\npause 1\n"
                        "tap SubmitBtn\npause 2"),
              "");
    game.Admin("clock", R"({"seconds": 10})");
    EXPECT_EQ(
        game.Play("see Your opponent has given up\nwait Room\nsee Wins: 1\npause 1\n"
                  "tap BackButton\nsee Close this room?\npause 0.5\ntap button1\nwait MyPage\nsee My Decks for It"),
        "");
}
}  // namespace quivel::RoomMatch
