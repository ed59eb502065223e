// Watching a private room: first the room, then each of its battles. Like the other requests of rooms, these have other
// paths for official events and gatherings.
#pragma once
#include "game/decks/convention_decks.h"
#include "net/requests/rooms/room_tasks.h"

namespace quivel {
struct WatchedRoom {
    std::string room_id, tournament_id;  // tournament_id: only for official events
    void Write(NetworkTask&) const;
};
struct WatchedRoomEntry : WatchedRoom {  // also sends which stages this device allows
    void Write(NetworkTask&) const;
};

struct RoomBattleWatched {
    int result_reason = 0;  // 0: allowed; otherwise the reason for the refusal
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
    bool IsAdmin = false,          // sees both hands: as the event's supervisor, or because both players allow it
        HasAuthAdmin = false;      // is the event's supervisor
    std::map<int, int> GuestDeck;  // only if IsAdmin: card index → card id
};
WatchedBattle ReadWatchedBattle(const engine::Json&, const WatchedRoom&);
inline constexpr Request<WatchedBattle(WatchedRoom)> OpenRoomDoWatchTask{
    ApiType::OpenRoomDoWatch, {""}, ReadWatchedBattle};

struct RoomScore {  // of a series, by opponent
    RoomMatch::ResultMap OwnResultMap, OppoResultMap;
};
RoomScore ReadRoomScore(const engine::Json&, const WatchedRoom&);
inline constexpr Request<RoomScore(WatchedRoom)> OpenRoomBattleGetHistoryTask{
    ApiType::OpenRoomMultiGetHistory, {""}, ReadRoomScore};
}  // namespace quivel
