/*
 * Writes the parameters of gathering requests and reads their answers. The create and entry
 * parameters put their fields into a NetworkTask, with the decks packed by EntriesOf, and the
 * readers turn JSON into new values for the caller. Some readers also change shared state:
 * entering a gathering and listing received invitations update the invitation flag in
 * Data::MyPageNotifications, and reading decks can replace the cards under maintenance in
 * PlayerHoldings.
 */
#include "net/requests/gathering/gathering_tasks.h"

#include <algorithm>

#include "engine/data/json.h"
#include "game/player/player_holdings.h"
#include "net/read.h"
#include "net/requests/home/my_page_tasks.h"

namespace quivel {
using engine::Json;

// ---- creating and joining

static Json EntriesOf(const std::vector<DeckPtr>& decks) {
    auto entries = Json::EmptyObject();
    // The keys count from 0, while deck_no is the deck's own id. Two decks with the ids 1 and 2
    // become "0" with deck_no 1 and "1" with deck_no 2. Cards aren't sent, just number and name.
    for (std::size_t i = 0; i < decks.size(); ++i) {
        auto entry = Json::EmptyObject();
        entry.Set("deck_no", decks[i]->GetDeckID());
        entry.Set("deck_name", decks[i]->GetDeckName());
        entries.Set(std::to_string(i), std::move(entry));
    }
    return entries;
}
void GatheringCreateParam::Write(NetworkTask& task) const {
    // The enum values themselves are sent here and for watch_type, and GatheringRule's constructor
    // casts them back, so renumbering either enum breaks both directions.
    task.SetNumber("gathering_type", int(rule.Type));
    // A free battle sends no is_reset. In a tournament it is 1 just for double elimination, even
    // if IsReset is still set from an earlier choice.
    if (rule.IsTournament())
        task.SetNumber("is_reset",
                       rule.IsReset && rule.TournamentType == GatheringRule::eTournamentType::DOUBLE_ELIMINATION);
    task.SetNumber("join_member_limit", rule.MaxMember);
    task.SetNumber("is_master_joined", rule.IsOwnerEntryBattle);
    SetParameter(task, "deck_format", rule.BattleParameterInstance.DeckFormat);
    task.SetNumber("battle_type", int(rule.BattleParameterInstance.Rule));
    task.SetNumber("watch_type", int(rule.WatchSetting));
    task.SetNumber("battle_begin_timestamp", TimeUtil::ToUnixTime(rule.BattleStartUtcTime));
    // Tournaments leave out both fields; when their data comes back, GatheringRule's constructor
    // sets IsEntryDeckOnly without needing is_deck_entry.
    if (!rule.IsTournament()) {
        task.SetNumber("battle_hours", rule.BattleTimeHour);
        task.SetNumber("is_deck_entry", rule.IsEntryDeckOnly);
    }
    task.SetJson("deck_list", EntriesOf(decks));
    task.SetNumber("tournament_format", int(rule.TournamentType));
}
GatheringPtr ReadGathering(const Json& data, const std::string&) { return std::make_shared<const GatheringInfo>(data); }
void GatheringEntryParam::Write(NetworkTask& task) const {
    task.SetText("gathering_id", id);
    // No decks and an empty list differ: the first sends a default Json, the second an empty
    // object.
    task.SetJson("deck_list", decks ? EntriesOf(*decks) : Json());
}
void ReadGatheringEntry(const Json&, const GatheringEntryParam&) {
    // Cleared without looking at the answer; ReadGatheringInvites later sets the flag anew from
    // the list.
    Data::MyPageNotifications->IsInviteGathering = false;
}

// ---- the player's gathering

GatheringSelf ReadGatheringSelf(const Json& data) {
    GatheringSelf self;
    self.HasInvite = data.Get("has_invite", 0) != 0;
    // Without a gathering the default Info stays, which isn't null and whose IsIn is false. The
    // keys below aren't looked at in that case.
    if (!data.Has("gathering")) return self;
    auto const info = std::make_shared<const GatheringInfo>(data);
    self.Info = info;
    // Starts with empty decks, even if some are registered already; ReadEnteredDecks reads those.
    self.EntrySetting = GatheringEntrySetting(info->Rule);
    self.ChatStampList = ReadNumbers(data["usable_stamp_list"]);
    self.HashTags = data["hash_tag"].ToText();
    return self;
}
std::vector<GatheringRankingUserInfo> ReadGatheringRanking(const Json& data) {
    std::vector<GatheringRankingUserInfo> ranking;
    // Rows stay in the server's order and aren't sorted by rank.
    for (auto const& row : data["ranking"].Items())
        ranking.push_back({GatheringUserInfo(row["user"]), row["rank"].ToInt(), row["score"].ToInt()});
    return ranking;
}

// ---- invitations

std::vector<GatheringFriend> ReadGatheringFriends(const Json& data) {
    std::vector<GatheringFriend> friends;
    // The rows are the items of data itself, while the ranking and the invitations sit under a
    // key.
    for (auto const& row : data.Items())
        friends.push_back({GatheringUserInfo(row), row["is_join_gathering"].ToBool(), row["is_invited"].ToBool()});
    return friends;
}
std::vector<GatheringInvited> ReadGatheringInvited(const Json& data, const int&, const int&) {
    std::vector<GatheringInvited> invited;
    for (auto const& row : data["invite_list"].Items())
        invited.push_back({row["id"].ToInt(), GatheringUserInfo(row["user_info"])});
    return invited;
}
std::vector<GatheringReceivedInvite> ReadGatheringInvites(const Json& data) {
    std::vector<GatheringReceivedInvite> invites;
    for (auto const& row : data["invite_list"].Items()) {
        auto const& of = row["gathering"];
        invites.push_back({row["id"].ToInt(), of["id"].ToText(), GatheringUserInfo(of["master_user"])});
    }
    // The flag follows the list, so an empty answer clears it.
    Data::MyPageNotifications->IsInviteGathering = !invites.empty();
    return invites;
}

// ---- decks

static GatheringDecks ReadDecksOf(const Json& data, bool isOnlyEntered) {
    using Attribute = DeckAttributeType;
    // must come first, because decks check it to see whether they can be played
    if (auto* const closed = data.Find("maintenance_card_list"))
        PlayerHoldings::Current().SetMaintenanceCardIds(*closed);
    auto const format = ParseApiFormat(data["deck_format"].ToInt());
    DeckGroups groups;
    auto const add = [&](const char* key, Format of, Attribute kind) {
        groups.push_back(DeckListUtility::CreateDeckGroup(data[key], of, kind));
    };
    add("deck_list", format, Attribute::CustomDeck);
    // Trial decks are grouped as Rotation and the samples as Crossover, whatever format the
    // gathering has. For registered decks, deck_list remains the only group.
    if (!isOnlyEntered) {
        add("trial_deck_list", Format::Rotation, Attribute::TrialDeck);
        add("default_deck_list", format, Attribute::DefaultDeck);
        if (data.Has("crossover_trial_deck_list"))
            add("crossover_trial_deck_list", Format::Crossover, Attribute::SampleDeck);
    }
    return {format, DeckGroupListData(std::move(groups))};
}
GatheringDecks ReadGatheringDecks(const Json& data) { return ReadDecksOf(data, false); }
GatheringDecks ReadEnteredDecks(const Json& data) { return ReadDecksOf(data, true); }
int ReadGatheringRandomSkin(const Json& data, const int&, const std::vector<int>&) {
    return data["user_deck"]["leader_skin_id"].ToInt();
}

// ---- rooms

RoomMade ReadGatheringRoomMade(const Json& data) { return ReadMadeRoom(data); }
static GatheringAutoJoinTaskInfo ReadFoundRoom(const Json& data, bool isOwnerAlwaysIn) {
    constexpr int noneYet = 12;
    GatheringAutoJoinTaskInfo room;
    auto const* const other = data.Find("oppo_info");
    bool const isOwner = data.Get("is_owner", 0) != 0, isThere = other && !other->IsNull();
    // An owner without an opponent gets -1, so a told reason of 12 causes no retry: the player can
    // open the room. A guest with 12 must retry and gets no Entered. A guest with a reason of 5
    // gets Entered even if nobody is there, and with 0 only if there is an opponent.
    int const reason = isOwner && (isOwnerAlwaysIn || !isThere) ? -1 : data.Get("result_reason", 0);
    room.NeedsRetry = reason == noneYet;
    // Entered may also contain the reason why entering has failed
    if (!room.NeedsRetry && (isThere || reason > 0)) room.Entered = ReadRoomEntered(data, {});
    // An answer without is_owner ends here: NeedsRetry and Entered are already set, and the other
    // fields keep their defaults.
    if (!data.Has("is_owner")) return room;
    room.IsOwner = isOwner;
    room.IsEntryRoom = isThere;
    if (data.Has("room_id")) room.Room = ReadMadeRoom(data);
    return room;
}
GatheringAutoJoinTaskInfo ReadVacancyRoom(const Json& data) { return ReadFoundRoom(data, true); }
GatheringAutoJoinTaskInfo ReadTournamentRoom(const Json& data) { return ReadFoundRoom(data, false); }
}  // namespace quivel
