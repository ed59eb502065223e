/*
 * Writes the parameters of room requests and turns the answers into plain structs. Several readers
 * bound to requests just wrap shared ones: ReadMadeRoom for creating, ReadEntered for entering,
 * GetResultMap for scores. Besides what they return, some leave state behind: the last battle id
 * and, when a battle is set up, Data::InitializeRoomBattle. ServerRoomType and PathOf translate
 * rules and kinds of room into the server's numbers and paths.
 */
#include "net/requests/rooms/room_tasks.h"

#include <algorithm>

#include "engine/data/json.h"
#include "net/requests/home/treasure_box_cp.h"

namespace quivel {
using engine::Json;
using RoomMatch::ResultMap;
using ServerType = BattleParameter::ServerBattleType;

// Without battle_id both the caller's string and Data::LastRoomBattleId keep their values, so an
// answer lacking it doesn't wipe the last known battle.
static void TakeBattleId(const Json& data, std::string& battleId) {
    if (auto* const id = data.Find("battle_id")) battleId = Data::LastRoomBattleId = id->ToText();
}

// ---- creating a room

void RoomCreateParam::Write(NetworkTask& task) const {
    task.SetNumber("battle_type", int(Battle.BattleType));
    task.SetNumber("battle_rule", int(Battle.Rule));
    // The only one of the four enums here that goes through a conversion. The others are sent as
    // their own values, so renumbering them changes the request.
    task.SetNumber("deck_format", FormatConvertApi(Battle.DeckFormat));
    task.SetNumber("two_pick_type", int(Battle.TwoPickFormat));
    task.SetNumber("can_friend_watch", can_friend_watch);
    task.SetNumber("can_guild_watch", can_guild_watch);
    task.SetNumber("is_guild_chat", is_guild_chat);
}
// Shared by ordinary rooms, event rooms and recovery. Of the room's own fields, just room_id is
// read without a fallback.
RoomMade ReadMadeRoom(const Json& data) {
    RoomMade room;
    room.RoomID = data["room_id"].ToText();
    room.DisplayRoomID = data.Get("display_room_id", "");
    room.NodeServerUrl = data.Get("node_server_url", "");
    room.IsEnableGuildInviteButton = data.Get("is_invitation_user", false);
    room.CanUseNonPossessionCard = data.Get("is_enabled_all_card", false);
    TakeBattleId(data, room.BattleID);
    ReadTreasureBoxCp(data);
    return room;
}
RoomMade ReadRoomMade(const Json& data, const RoomCreateParam&) { return ReadMadeRoom(data); }
RoomMade ReadEventRoomMade(const Json& data, const std::string&, const int&, const int&, const int&) {
    auto room = ReadMadeRoom(data);
    // If an event's answer has no display_room_id, the room id is shown instead.
    if (room.DisplayRoomID.empty()) room.DisplayRoomID = room.RoomID;
    return room;
}
// Picks the number by elimination, and the order of the tests decides: a Hof or Windfall deck
// format wins over the battle type, and Cube or Backdraft over the number of games. RoomTwoPick
// with TwoPickFormat::Normal and Bo3 passes them all and ends as 8. Combinations not covered fall
// back to 1.
int ServerRoomType(const BattleParameter& p) {
    // Counted on from 1, so the order fixes the numbers sent: Bo3 is 4, Cube 6, Windfall 10. A new
    // name in between would shift those after it.
    enum { Normal = 1, TwoPick, Backdraft, Bo3, Bo5, Cube, Hof, TwoPickBo3, TwoPickBo5, Windfall };
    using Rule = RoomBattleRule;
    if (p.DeckFormat == Format::Hof) return Hof;
    if (p.DeckFormat == Format::Windfall) return Windfall;
    if (p.BattleType == ServerType::OpenRoom) return p.Rule == Rule::Bo3 ? Bo3 : p.Rule == Rule::Bo5 ? Bo5 : Normal;
    if (p.BattleType != ServerType::TwoPick && p.BattleType != ServerType::RoomTwoPick) return Normal;
    // Just drafted battles get this far.
    if (p.TwoPickFormat == TwoPickFormat::Cube) return Cube;
    if (p.TwoPickFormat == TwoPickFormat::Backdraft) return Backdraft;
    if (p.TwoPickFormat != TwoPickFormat::Normal) return Normal;
    switch (p.Rule) {
        case Rule::Bo1:
            return TwoPick;
        case Rule::Bo3:
            return TwoPickBo3;
        case Rule::Bo5:
            return TwoPickBo5;
        default:
            return Normal;
    }
}

// ---- entering a room

RoomPerson::RoomPerson(const Json& info)
    : ViewerId(info.Has("oppoId") ? info["oppoId"].ToInt() : info.Get("viewer_id", info.Get("viewerId", 0))),
      Rank(info["rank"].ToInt()),
      HighFormatRank(info.Get("max_rank", 0)),
      DegreeId(info["degreeId"].ToInt()),
      BattlePoint(info.Get("battlePoint", 0)),
      EmblemId(info["emblemId"].ToLong()),
      Name(info["userName"].ToText()),
      CountryCode(info.Get("country_code", "")),
      IsOfficialUser(info.Get("isOfficial", 0) == 1) {}
RoomGuilds::RoomGuilds(const Json& data) {
    auto const own = data.Get("guild_id", 0), other = data.Get("oppo_guild_id", 0);
    // Two players without a guild have equal ids, 0 and 0, hence the second test.
    IsSameGuild = own == other && own > 0;
    IsOpponentJoinGuild = other > 0;
    IsOwnJoinGuild = own > 0;
}
static RoomEntered ReadEntered(const Json& data) {
    RoomEntered room;
    room.result_reason = data["result_reason"].ToInt();
    // On a refusal these fields keep their defaults and Battle stays empty, so callers must check
    // result_reason before using them.
    if (room.result_reason == 0) {
        room.IsFriend = data.Get("is_friend", 0) == 1;
        room.Guilds = RoomGuilds(data);
        room.Opponent = RoomPerson(data["oppo_info"]);
        room.Battle = BattleParameter::JsonToBattleParameter(data);
        room.NodeServerUrl = data.Get("node_server_url", "");
        room.IsEnableGuildInviteButton = data.Get("is_invitation_user", false);
        room.CanUseNonPossessionCard = data.Get("is_enabled_all_card", false);
        room.RoomID = data.Get("room_id", "");
        room.DisplayRoomID = data.Get("display_room_id", "");
    }
    // Outside the branch, so a battle id is taken from a refusal too.
    TakeBattleId(data, room.BattleID);
    return room;
}
RoomEntered ReadRoomEntered(const Json& data, const std::string&) { return ReadEntered(data); }
RoomEntered ReadEventRoomEntered(const Json& data, const std::string&, const std::string&) { return ReadEntered(data); }

// ---- leaving and closing it

bool ReadRoomEnd(const Json& data) { return data.Get("room_result", 0) == 1; }
// Stricter than ReadRoomEnd: without result_reason the answer is false even if room_result is 1.
// The value of result_reason plays no part.
bool ReadRoomLeft(const Json& data, const std::string&) { return data.Has("result_reason") && ReadRoomEnd(data); }

// ---- decks

std::string EventDeckList(const std::vector<int>& deckIds) {
    auto list = Json::EmptyObject();
    // Keys are deck ids, values their places from 1 on, as text. A repeated id keeps its first
    // place but still uses up a number: 12, 12, 7 gives 12 the place 1 and 7 the place 3.
    for (std::size_t i = 0; i < deckIds.size(); ++i)
        if (auto const id = std::to_string(deckIds[i]); !list.Has(id)) list.Set(id, std::to_string(i + 1));
    return list.Dump();
}
// The answer itself is the list of decks, with no key around it.
std::vector<DeckData> ReadFixedDecks(const Json& data) {
    std::vector<DeckData> decks;
    for (auto& row : data.Items()) {
        // The room knows which of the two formats it is, and sets it.
        decks.emplace_back(Format::Hof, DeckAttributeType::CustomDeck).Initialize(row);
    }
    return decks;
}

// ---- the score

ResultMap GetResultMap(const Json& data, std::string_view parentKey) {
    // A missing parentKey gives an empty map, just like a history without players.
    ResultMap map;
    auto* const history = data.Find(parentKey);
    if (!history) return map;
    for (auto& [viewerId, results] : history->Members()) {
        // Member names are viewer ids as text and go through Json to become numbers. The entry is
        // made before the results are read, so a viewer with none still gets an empty list.
        auto& list = map[Json(viewerId).ToInt()];
        for (auto& result : results.Items())
            list.push_back({result["class_id"].ToInt(), result["battle_result"].ToInt() == 1});
    }
    return map;
}
RoomBattleBegun ReadRoomBattleBegun(const Json& data, const std::string&) {
    RoomBattleBegun begun;
    ReadTreasureBoxCp(data);
    // Tells an answer without a score from a score without games, since both give empty maps.
    begun.HasResults = data.Has("my_battle_result");
    begun.ResultMapPlayer = GetResultMap(data, "my_battle_result");
    begun.ResultMapEnemy = GetResultMap(data, "opponent_battle_result");
    begun.IsTournamentSettled = data.Get("is_settled", 0) == 1;
    TakeBattleId(data, begun.BattleID);
    // Replaces the whole record, so a flag missing from this answer turns false rather than
    // staying from the previous battle.
    Data::InitializeRoomBattle.Set({.IsUsedDeck = data.Get("used_deck", 0) == 1,
                                    .IsShowTweetDialog = data.Get("show_tweet_dialog", 0) == 1,
                                    .BannerNameOnTweetDialog = data.Get("campaign_banner", "")});
    return begun;
}

// ---- paths by kind

ApiType::Type PathOf(ApiType::Type openRoom, RoomKind kind) {
    using A = ApiType;
    struct Row {
        A::Type open, event, gathering, tournament;
    };
    // One row for each request with special paths, found by its open path. Columns are filled by
    // position, so a row needs all four; where a tournament has no path of its own, the
    // gathering's is repeated.
    static constexpr Row rows[] = {
        {A::OpenRoomBattleLeaveRoom, A::EventRoomBattleLeaveRoom, A::GatheringRoomLeaveRoom,
         A::GatheringRoomLeaveRoomForTournament},
        {A::OpenRoomBattleCloseRoom, A::EventRoomBattleCloseRoom, A::GatheringRoomCloseRoom, A::GatheringRoomCloseRoom},
        {A::OpenRoomBattleKickRoom, A::EventRoomBattleKickRoom, A::GatheringRoomKickRoom, A::GatheringRoomKickRoom},
        {A::OpenRoomBattleForceKickRoom, A::EventRoomBattleForceKickRoom, A::GatheringRoomForceKickRoom,
         A::GatheringRoomForceKickRoomForTournament},
        {A::OpenRoomForceClose, A::EventRoomForceClose, A::GatheringRoomForceCloseRoom,
         A::GatheringRoomForceKickRoomForTournament},
        {A::OpenRoomBattleSetDeck, A::EventRoomBattleSetDeck, A::GatheringRoomBattleSetDeck,
         A::GatheringRoomBattleSetDeck},
        {A::OpenRoomInitializeRoomBattle, A::EventRoomInitializeRoomBattle, A::GatheringRoomInitializeRoomBattle,
         A::GatheringRoomInitializeRoomBattle},
        {A::OpenRoomMultiResetHistory, A::EventRoomMultiResetHistory, A::GatheringRoomInitializeRoomBattleHistory,
         A::GatheringRoomInitializeRoomBattleHistory},
        {A::OpenRoomBattleWatch, A::EventRoomBattleWatch, A::GatheringRoomWatchRoom, A::GatheringRoomWatchRoom},
        {A::OpenRoomDoWatch, A::ConventionDoWatch, A::GatheringRoomDoWatch, A::GatheringRoomDoWatch},
        {A::OpenRoomMultiGetHistory, A::ConventionRoomGetHistory, A::GatheringRoomGetHistory,
         A::GatheringRoomGetHistory},
        {A::OpenRoomBattleBattleDoMatching, A::EventRoomBattleBattleDoMatching, A::GatheringRoomBattleDoMatching,
         A::GatheringRoomBattleDoMatching},
        {A::OpenRoomMatchFinish, A::EventRoomMatchFinish, A::GatheringRoomBattleFinish, A::GatheringRoomBattleFinish},
    };
    auto const row = std::ranges::find(rows, openRoom, &Row::open);
    // Requests without a row, such as OpenRoomBattleCreateRoom, keep their own path whatever the
    // kind.
    if (row == std::end(rows)) return openRoom;
    switch (kind) {
        case RoomKind::Event:
            return row->event;
        case RoomKind::Gathering:
            return row->gathering;
        case RoomKind::Tournament:
            return row->tournament;
        // RoomKind::Open ends here, as its path is the key itself.
        default:
            return openRoom;
    }
}
}  // namespace quivel
