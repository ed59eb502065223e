// Requests of private rooms: creating, entering and leaving one; its decks, bans and score. Rooms of official events
// and gatherings use other paths: call a request with At(PathOf(request, kind), …).
#pragma once
#include "net/requests/data.h"
#include "net/requests/request.h"
#include "net/rooms/room_player.h"
#include "net/rooms/room_rules.h"

namespace quivel {
enum class RoomKind { Open, Event, Gathering, Tournament };  // Tournament: a gathering's room with a bracket

namespace Data {
inline std::string LastRoomBattleId;  // from the last answer that had one
}

// ---- creating and entering a room
struct RoomMade {
    std::string RoomID, DisplayRoomID, BattleID, NodeServerUrl;
    bool IsEnableGuildInviteButton = false, CanUseNonPossessionCard = false;
};
RoomMade ReadMadeRoom(const engine::Json&);
struct RoomCreateParam {
    BattleParameter Battle;
    bool can_friend_watch = false, can_guild_watch = false, is_guild_chat = false;
    void Write(NetworkTask&) const;
};
RoomMade ReadRoomMade(const engine::Json&, const RoomCreateParam&);
inline constexpr Request<RoomMade(RoomCreateParam)> OpenRoomBattleCreateRoomTask{
    ApiType::OpenRoomBattleCreateRoom, {""}, ReadRoomMade};
RoomMade ReadEventRoomMade(const engine::Json&, const std::string&, const int&, const int&, const int&);
inline constexpr Request<RoomMade(std::string, int, int, int)> ConventionRoomBattleCreateRoomTask{
    ApiType::EventRoomBattleCreateRoom,
    {"tournament_id", "room_type", "can_friend_watch", "is_retry_battle"},
    ReadEventRoomMade};
int ServerRoomType(const BattleParameter&);  // how requests for events name the rules

struct RoomPerson {  // a player in the room, or one who was invited
    int ViewerId = 0, Rank = 0, HighFormatRank = 0, DegreeId = 0, BattlePoint = 0;
    std::int64_t EmblemId = 0;
    std::string Name, CountryCode;
    bool IsOfficialUser = false;
    RoomPerson() = default;
    explicit RoomPerson(const engine::Json&);
};
struct RoomGuilds {
    bool IsSameGuild = false, IsOpponentJoinGuild = false, IsOwnJoinGuild = false;
    RoomGuilds() = default;
    explicit RoomGuilds(const engine::Json& data);
};
struct RoomEntered : RoomMade {
    int result_reason = 0;  // 0: the player is in; otherwise the reason for the refusal
    RoomPerson Opponent;
    bool IsFriend = false;
    RoomGuilds Guilds;
    std::optional<BattleParameter> Battle;
};
RoomEntered ReadRoomEntered(const engine::Json&, const std::string&);
inline constexpr Request<RoomEntered(std::string)> OpenRoomBattleEnterRoomTask{
    ApiType::OpenRoomBattleEnterRoom, {"room_id"}, ReadRoomEntered};
RoomEntered ReadEventRoomEntered(const engine::Json&, const std::string&, const std::string&);
inline constexpr Request<RoomEntered(std::string, std::string)> ConventionRoomBattleEnterRoomTask{
    ApiType::EventRoomBattleEnterRoom, {"room_id", "tournament_id"}, ReadEventRoomEntered};

// ---- leaving and closing it. The answer says whether the server has done it.
bool ReadRoomEnd(const engine::Json&);
bool ReadRoomLeft(const engine::Json&, const std::string&);
inline constexpr Request<bool(std::string)> OpenRoomBattleLeaveRoomTask{
    ApiType::OpenRoomBattleLeaveRoom, {"room_id"}, ReadRoomLeft};
inline constexpr Request<void()> OpenRoomBattleCloseRoomTask{ApiType::OpenRoomBattleCloseRoom};
inline constexpr Request<bool()> OpenRoomBattleKickRoomTask{ApiType::OpenRoomBattleKickRoom, {}, ReadRoomEnd},
    OpenRoomBattleForceKickRoomTask{ApiType::OpenRoomBattleForceKickRoom, {}, ReadRoomEnd},
    OpenRoomBattleForceCloseRoomTask{ApiType::OpenRoomForceClose, {}, ReadRoomEnd};
inline constexpr Request<void()> OpenRoomInitializeOwnerRoomRelationsTask{
    ApiType::OpenRoomInitializeOwnerRoomRelations},
    RoomAbortRecoveryTask{ApiType::RoomAbortRecovery};

// ---- decks and bans
inline constexpr Request<void(int)> OpenRoomBattleSetDeckTask{ApiType::OpenRoomBattleSetDeck, {"deck_no"}};
inline constexpr Request<void(std::string, std::vector<int>, Format)> OpenRoomBattleChooseDeckTask{
    ApiType::OpenRoomMultiDeckSet, {"room_id", "deck_no_list", "deck_format"}};
inline constexpr Request<void(std::string, std::string)> EventRoomBattleChooseDeckTask{ApiType::EventRoomMultiDeckSet,
                                                                                       {"room_id", "deck_no_list"}};
std::string EventDeckList(const std::vector<int>& deckIds);  // {"12":"1","7":"2"}
inline constexpr Request<void(int)> OpenRoomMultiDeckBanDecideTask{ApiType::OpenRoomMultiDeckBanDecideBan,
                                                                   {"entry_num"}};
std::vector<DeckData> ReadFixedDecks(const engine::Json&);  // for the two formats with decks from the server
inline constexpr Request<std::vector<DeckData>()> OpenRoomGetHoFDeck{ApiType::OpenRoomGetDeckHof, {}, ReadFixedDecks},
    OpenRoomGetWindFallDeck{ApiType::OpenRoomGetDeckWindFall, {}, ReadFixedDecks};

// ---- battles and their score
RoomMatch::ResultMap GetResultMap(const engine::Json& data, std::string_view parentKey);
struct RoomBattleBegun {
    bool IsTournamentSettled = false, HasResults = false;
    RoomMatch::ResultMap ResultMapPlayer, ResultMapEnemy;
    std::string BattleID;
};
RoomBattleBegun ReadRoomBattleBegun(const engine::Json&, const std::string&);
inline constexpr Request<RoomBattleBegun(std::string)> OpenRoomInitilizeRoomBattle{
    ApiType::OpenRoomInitializeRoomBattle, {"room_id"}, ReadRoomBattleBegun};
inline constexpr Request<void(int)> OpenRoomBattleResetHistoryTask{ApiType::OpenRoomMultiResetHistory,
                                                                   {"is_deck_reset"}};
struct InitializeRoomBattle {  // what the room shows after a battle
    bool IsUsedDeck = false, IsShowTweetDialog = false;
    std::string BannerNameOnTweetDialog;
};
namespace Data {
inline Slot<quivel::InitializeRoomBattle> InitializeRoomBattle;
}

// The request's path for this kind of room. Without a special path it is the request's own.
ApiType::Type PathOf(ApiType::Type openRoom, RoomKind);
}  // namespace quivel
