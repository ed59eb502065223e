// What somebody who looks on at a room hears of its two seats.
#include "engine/data/json.h"
#include "net/rooms/room_connect_controller.h"
#include "net/rooms/watch/room_watch_event_dispatch.h"

namespace quivel::RoomMatch {
TEST(WatchedRoom, EitherPlayerMayGoAndComeBack) {
    auto const room = RoomConnectController::Begin({.PositionModeType = PositionMode::WATCHER, .RoomId = "12345"});
    RoomWatchEventDispatch watching(*room);
    std::string heard;
    auto const hear = [&heard](Player& player, const std::string& who) {
        player.EventHolder.OnEnterRoom.Set([&heard, who] { heard += who + " comes. "; });
        player.EventHolder.OnExitRoom.Set([&heard, who] { heard += who + " goes. "; });
    };
    hear(room->Own(), "Owner"), hear(room->Opponent(), "Guest");
    auto const person = [](int id, int isOwner) {
        return R"({"viewerId": )" + std::to_string(id) + R"(, "isOwner": )" + std::to_string(isOwner) +
               R"(, "userName": "P", "rank": 1, "degreeId": 1, "emblemId": 1})";
    };
    watching.ReceivedInitWatch(engine::Json::Parse(R"({"leaveCount": [0, 0], "deckList": {}, "banDeckIdxList": {},
        "userInfoList": [)" + person(11, 1) + ", " +
                                                   person(22, 0) + "]}"));
    struct {
        std::string_view there;
        const char* leaves;
        std::string userInfo;
        int owner, guest;
        std::string_view heard;
    } const cases[] = {
        {R"("11": 200, "22": 200)", "[0, 0]", "", 11, 22, ""},
        {R"("22": 200)", "[1, 0]", "", 0, 22, "Owner goes. "},
        {R"("11": 200, "22": 200)", "[1, 0]", person(11, 1), 11, 22, "Owner comes. "},
        {R"("11": 200)", "[1, 1]", "", 11, 0, "Guest goes. "},
        {R"("11": 200, "22": 200)", "[1, 1]", person(22, 0), 11, 22, "Guest comes. "},
        {R"("11": 200, "22": 200)", "[2, 1]", "", 0, 22, "Owner goes. "},  // he is back already
    };
    for (auto const& c : cases) {
        heard.clear();
        watching.ReceivedWatch(engine::Json::Parse(R"({"roomInfo": {)" + std::string(c.there) + R"(}, "leaveCount": )" +
                                                   c.leaves +
                                                   (c.userInfo.empty() ? "" : R"(, "userInfo": )" + c.userInfo) + "}"));
        EXPECT_EQ(room->Own().ViewerId, c.owner);
        EXPECT_EQ(room->Opponent().ViewerId, c.guest);
        EXPECT_EQ(heard, c.heard);
    }
    RoomConnectController::End();
}
}  // namespace quivel::RoomMatch
