// Requests of private rooms: making, entering and ending one, its decks, bans and score. Rooms of official events and of
// gatherings ask by paths of their own: call a request with At(PathOf(request, kind), …).
#pragma once
#include "net/requests/data.h"
#include "net/requests/request.h"
#include "net/rooms/room_player.h"
#include "net/rooms/room_rules.h"

namespace quivel {
enum class RoomKind { Open, Event, Gathering, Tournament };  // the last one: a gathering's with a bracket

namespace Data {
inline std::string LastRoomBattleId;  // of the last answer that told one
}

// ---- making and entering one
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
int ServerRoomType(const BattleParameter&);  // how events name the rules

struct RoomPerson {  // who sits in it already, or was asked to come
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
    int result_reason = 0;  // why not; 0: he is in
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

// ---- ending it. The answer: whether the server has done it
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
std::vector<DeckData> ReadFixedDecks(const engine::Json&);  // of the two formats whose decks the server hands out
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

// The path of a request in a room of this kind; its own where all kinds share it.
ApiType::Type PathOf(ApiType::Type openRoom, RoomKind);
}  // namespace quivel
