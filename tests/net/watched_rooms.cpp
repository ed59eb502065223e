// What spectators of a room learn about its two seats.
#include "engine/data/json.h"
#include "net/rooms/room_connect_controller.h"
#include "net/rooms/watch/room_watch_event_dispatch.h"

namespace quivel::RoomMatch {
// Both flags are numbers in the JSON: isOwner is 1 for the owner's seat and 0 for the guest's.
static std::string SeatedPerson(int id, int isOwner) {
    return R"({"viewerId": )" + std::to_string(id) + R"(, "isOwner": )" + std::to_string(isOwner) +
           R"(, "userName": "P", "rank": 1, "degreeId": 1, "emblemId": 1})";
}

TEST(WatchedRoom, EitherPlayerMayGoAndComeBack) {
    auto const room = RoomConnectController::Begin({.PositionModeType = PositionMode::WATCHER, .RoomId = "12345"});
    RoomWatchEventDispatch watching(*room);
    std::string heard;
    // The name is captured by value because the handlers outlive this call. The text is captured
    // by reference, so both seats add to the same record in the order of events.
    auto const hear = [&heard](Player& player, const std::string& who) {
        player.EventHolder.OnEnterRoom.Set([&heard, who] { heard += who + " comes. "; });
        player.EventHolder.OnExitRoom.Set([&heard, who] { heard += who + " goes. "; });
    };
    hear(room->Own(), "Owner"), hear(room->Opponent(), "Guest");
    // The counts given here are the starting point: a later answer is compared with them to notice
    // that a player has left.
    watching.ReceivedInitWatch(engine::Json::Parse(R"({"leaveCount": [0, 0], "deckList": {}, "banDeckIdxList": {},
        "userInfoList": [)" + SeatedPerson(11, 1) + ", " +
                                                   SeatedPerson(22, 0) + "]}"));
    // The rows are one continuous story, so their order matters: each starts from the seats and
    // counts that the row before has left. The counts are those of the owner and the guest, in
    // this order. In the last row 11 is still listed in the room, but the owner's count rises from
    // 1 to 2, so the seat is emptied. Filling it again takes a userInfo, as in the third row.
    struct {
        std::string_view there;
        const char* leaves;
        std::string userInfo;
        int owner, guest;
        std::string_view heard;
    } const cases[] = {
        {R"("11": 200, "22": 200)", "[0, 0]", "", 11, 22, ""},
        {R"("22": 200)", "[1, 0]", "", 0, 22, "Owner goes. "},
        {R"("11": 200, "22": 200)", "[1, 0]", SeatedPerson(11, 1), 11, 22, "Owner comes. "},
        {R"("11": 200)", "[1, 1]", "", 11, 0, "Guest goes. "},
        {R"("11": 200, "22": 200)", "[1, 1]", SeatedPerson(22, 0), 11, 22, "Guest comes. "},
        {R"("11": 200, "22": 200)", "[2, 1]", "", 0, 22, "Owner goes. "},  // the owner left and has already returned
    };
    for (auto const& c : cases) {
        // Without this, a row would also see the events of the earlier ones.
        heard.clear();
        // The userInfo key is left out entirely when the row has none, instead of being sent
        // empty.
        watching.ReceivedWatch(engine::Json::Parse(R"({"roomInfo": {)" + std::string(c.there) + R"(}, "leaveCount": )" +
                                                   c.leaves +
                                                   (c.userInfo.empty() ? "" : R"(, "userInfo": )" + c.userInfo) + "}"));
        EXPECT_EQ(room->Own().ViewerId, c.owner);
        EXPECT_EQ(room->Opponent().ViewerId, c.guest);
        EXPECT_EQ(heard, c.heard);
    }
    RoomConnectController::End();
}

// The spectator joins each battle once. If a player left and returned meanwhile, the next battle is a new one, although
// it's again the first.
TEST(WatchedRoom, SpectatorsJoinTheNextBattleAfterAPlayerHasReturned) {
    auto const room = RoomConnectController::Begin({.PositionModeType = PositionMode::WATCHER, .RoomId = "12345"});
    RoomWatchEventDispatch watching(*room);
    int begun = 0;
    room->Opponent().EventHolder.OnRoomReady.Set([&begun] { ++begun; });
    // Stands for the spectator's way back into the room: the battle is left first, and then the
    // room is described anew with the current counts.
    auto const come = [&](const std::string& leaves) {
        watching.OnBattleLeft();
        watching.ReceivedInitWatch(engine::Json::Parse(R"({"deckList": {}, "banDeckIdxList": {}, "userInfoList": [)" +
                                                       SeatedPerson(11, 1) + ", " + SeatedPerson(22, 0) +
                                                       R"(], "leaveCount": )" + leaves + "}"));
    };
    // The battle number is 1 in every answer, so only the leave counts can show that a battle is a
    // new one.
    auto const see = [&](const std::string& leaves) {
        watching.ReceivedWatch(engine::Json::Parse(
            R"({"battleNum": 1, "roomInfo": {"11": 400, "22": 400}, "leaveCount": )" + leaves + "}"));
        return begun;
    };
    come("[0, 0]");
    EXPECT_EQ(see("[0, 0]"), 1);
    // From here on, battle 1 with the counts [0, 0] is known as joined. Seeing it again keeps
    // begun at 1, while the guest's count of 1 makes the same number a new battle and raises begun
    // to 2.
    watching.OnBattleWatched();
    come("[0, 0]");
    EXPECT_EQ(see("[0, 0]"), 1);  // the spectator left this battle early
    come("[0, 1]");
    EXPECT_EQ(see("[0, 1]"), 2);
    RoomConnectController::End();
}

// When a battle begins, the server forgets that a player has closed the deck list, perhaps before any spectator has
// asked.
TEST(WatchedRoom, ABattleEndsTheChoiceOfDecks) {
    auto const room = RoomConnectController::Begin({.PositionModeType = PositionMode::WATCHER, .RoomId = "12345"});
    RoomWatchEventDispatch watching(*room);
    watching.ReceivedInitWatch(engine::Json::Parse(R"({"deckList": {}, "banDeckIdxList": {}, "userInfoList": [)" +
                                                   SeatedPerson(11, 1) + ", " + SeatedPerson(22, 0) + "]}"));
    // The entry's vid picks the seat: 11 is the owner, so the deck list opens on that side.
    watching.ReceivedWatch(engine::Json::Parse(
        R"({"roomInfo": {"11": 200, "22": 201}, "playlist_room": [{"seq": 1, "uri": "DeckSelect", "vid": 11}]})"));
    EXPECT_TRUE(room->Own().IsDeckSelectOpen);
    // This answer carries no playlist entry, so nothing tells the spectator that the list was
    // closed. The flag must be false all the same after the battle.
    watching.ReceivedWatch(engine::Json::Parse(R"({"roomInfo": {"11": 400, "22": 400}})"));
    watching.OnBattleLeft();
    EXPECT_FALSE(room->Own().IsDeckSelectOpen);
    RoomConnectController::End();
}
}  // namespace quivel::RoomMatch
