// Looking on at a private room: first the room, then each of its battles. Those of official events and of gatherings ask
// by paths of their own, as all requests of rooms.
#pragma once
#include "game/decks/convention_decks.h"
#include "net/requests/rooms/room_tasks.h"

namespace quivel {
struct WatchedRoom {
    std::string room_id, tournament_id;  // the second one: of an official event
    void Write(NetworkTask&) const;
};
struct WatchedRoomEntry : WatchedRoom {  // and on which stages its battles may be seen
    void Write(NetworkTask&) const;
};

struct RoomBattleWatched {
    int result_reason = 0;  // why not; 0: he may look on
    std::string node_server_url;
    std::optional<RoomPerson> owner_info, visitor_info;
    std::int64_t OwnerSleeveIdForTwoPick = DeckData::DEFAULT_SLEEVE_ID;
    std::optional<BattleParameter> BattleParameterInstance;
    std::optional<ConventionInfo> Convention;
};
RoomBattleWatched ReadRoomWatched(const engine::Json&, const WatchedRoomEntry&);
inline constexpr Request<RoomBattleWatched(WatchedRoomEntry)> OpenRoomBattleWatchTask{
    ApiType::OpenRoomBattleWatch, {""}, ReadRoomWatched};

struct WatchedBattle {
    bool IsAdmin = false,          // he may see both hands: he watches over the event, or both players let him
        HasAuthAdmin = false;      // the former
    std::map<int, int> GuestDeck;  // then: cards by their numbers
};
WatchedBattle ReadWatchedBattle(const engine::Json&, const WatchedRoom&);
inline constexpr Request<WatchedBattle(WatchedRoom)> OpenRoomDoWatchTask{
    ApiType::OpenRoomDoWatch, {""}, ReadWatchedBattle};

struct RoomScore {  // of a series, by whom it was won against
    RoomMatch::ResultMap OwnResultMap, OppoResultMap;
};
RoomScore ReadRoomScore(const engine::Json&, const WatchedRoom&);
inline constexpr Request<RoomScore(WatchedRoom)> OpenRoomBattleGetHistoryTask{
    ApiType::OpenRoomMultiGetHistory, {""}, ReadRoomScore};
}  // namespace quivel
