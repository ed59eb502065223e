// Looking on at a private room: first the room, then each of its battles.
#pragma once
#include "net/requests/rooms/room_tasks.h"

namespace quivel {
struct RoomBattleWatched {
    int result_reason = 0;  // why not; 0: he may look on
    std::string node_server_url;
    std::optional<RoomPerson> owner_info, visitor_info;
    std::optional<BattleParameter> BattleParameterInstance;
};
RoomBattleWatched ReadRoomWatched(const engine::Json&, const std::string&);
inline constexpr Request<RoomBattleWatched(std::string)> OpenRoomBattleWatchTask{
    ApiType::OpenRoomBattleWatch, {"room_id"}, ReadRoomWatched};
RoomBattleWatched ReadEventRoomWatched(const engine::Json&, const std::string&, const std::string&);
inline constexpr Request<RoomBattleWatched(std::string, std::string)> ConventionRoomBattleWatchTask{
    ApiType::EventRoomBattleWatch, {"room_id", "tournament_id"}, ReadEventRoomWatched};

inline constexpr Request<void(std::string)> OpenRoomDoWatchTask{ApiType::OpenRoomDoWatch, {"room_id"}};
inline constexpr Request<void(std::string, std::string)> ConventionRoomDoWatchTask{ApiType::ConventionDoWatch,
                                                                                   {"room_id", "tournament_id"}};

struct RoomScore {  // of a series, by whom it was won against
    RoomMatch::ResultMap OwnResultMap, OppoResultMap;
};
RoomScore ReadRoomScore(const engine::Json&, const std::string&);
inline constexpr Request<RoomScore(std::string)> OpenRoomBattleGetHistoryTask{
    ApiType::OpenRoomMultiGetHistory, {"room_id"}, ReadRoomScore};
RoomScore ReadEventRoomScore(const engine::Json&, const std::string&, const std::string&);
inline constexpr Request<RoomScore(std::string, std::string)> ConventionRoomBattleGetHistoryTask{
    ApiType::ConventionRoomGetHistory, {"room_id", "tournament_id"}, ReadEventRoomScore};
}  // namespace quivel
