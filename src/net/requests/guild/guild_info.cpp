/*
 * Builds the guild records from the server's JSON and finds the localized texts for their enum
 * values. The constructor of GuildInfo passes the detail and then the members through the two
 * setters. That order matters: the second setter writes the sub-leader count into the detail which
 * the first one stored. The guild's id is also kept in the preferences, so merely constructing a
 * GuildInfo changes saved data.
 */
#include "net/requests/guild/guild_info.h"

#include <algorithm>

#include "engine/data/json.h"
#include "framework/data/numbers.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "net/read.h"

namespace quivel {
using engine::Json;
using Prefs = PlayerPrefsWrapper;

// The text with a numbered id, such as "Guild_Activity_0001".
static std::string Numbered(std::string_view key, int number) {
    // The fixed "00" makes a four-digit ending, so activity 16 asks for "Guild_Activity_0016".
    // This form fits numbers below 100.
    return std::string(SystemText::Current().Get(std::string(key) + "00" + TwoDigits(number)));
}
static std::vector<std::string> AllNumbered(std::string_view key, int count) {
    std::vector<std::string> texts;
    // Numbers start at 1, as the enums do: the text at index i belongs to value i + 1.
    for (int i = 1; i <= count; ++i) texts.push_back(Numbered(key, i));
    return texts;
}

// ---- any guild
GuildDetailInfo::GuildDetailInfo(const Json& told)
    : GuildId(told["guild_id"].ToInt()),
      GuildName(told["guild_name"].ToText()),
      GuildEmblemId(told["guild_emblem_id"].ToLong()),
      Description(told["description"].ToText()),
      JoinCondition(JoinConditionType(told["join_condition"].ToInt())),
      Activity(ActivityType(told["activity"].ToInt())),
      MemberNum(told["member_num"].ToInt()),
      LeaderName(told["leader_name"].ToText()),
      LeaderViewerId(told["leader_viewer_id"].ToInt()) {}
std::string GuildDetailInfo::GetJoinConditionText(JoinConditionType type) {
    return Numbered("Guild_JoinCondition_", int(type));
}
std::string GuildDetailInfo::GetActivityText(ActivityType type) { return Numbered("Guild_Activity_", int(type)); }
std::vector<std::string> GuildDetailInfo::GetJoinConditionTextList() {
    // The last enumerator doubles as the count, here 3. A value added behind it is left out until
    // this line names the new last one.
    return AllNumbered("Guild_JoinCondition_", int(JoinConditionType::ONLY_INVITE));
}
std::vector<std::string> GuildDetailInfo::GetActivityTextList() {
    return AllNumbered("Guild_Activity_", int(ActivityType::TWOPICK));
}

// ---- members
GuildMemberInfo::GuildMemberInfo(const Json& told)
    : UserData(told),
      OfficialUser(told.Get("is_official_mark_displayed", 0) == 1),
      Role(RoleType(told["role"].ToInt())) {}
std::string GuildMemberInfo::GetRoleText(RoleType role) {
    // The text numbers are not the enum values: REGULAR is 0 but has text 3, while SUB_LEADER is 2
    // in both.
    return Numbered("Guild_Role_", role == RoleType::LEADER ? 1 : role == RoleType::SUB_LEADER ? 2 : 3);
}
std::vector<std::string> GuildMemberInfo::GetRoleTextList() {
    std::vector<std::string> texts;
    for (auto const role : Roles) texts.push_back(GetRoleText(role));
    return texts;
}
std::vector<GuildMemberInfo> ReadGuildMembers(const Json& list) { return ReadRows<GuildMemberInfo>(list); }

// ---- the player's guild
GuildInfo::GuildInfo(const Json& data)
    : Common{data["max_member_num"].ToInt(), data["max_sub_leader_num"].ToInt()},
      GuildStatus(eGUILD_STATUS(data["guild_status"].ToInt())),
      JoinRequestCount(data.Get("join_request_count", 0)),
      InvitedCount(data.Get("invite_count", 0)),
      StampList(ReadNumbers(data["usable_stamp_list"])) {
    if (auto const* const guild = data.Find("guild")) {
        SetGuildDetailInfo(GuildDetailInfo((*guild)["detail"]));
        SetGuildMemberInfo(ReadGuildMembers((*guild)["members"]));
    }
    if (IsJoining()) return;  // the player has left: the next guild's chat is unread
    // Reached with every status but JOINING. A player who is only applying may have a DetailInfo,
    // yet no guild id stays saved.
    Prefs::SetValue(Prefs::JOINING_GUILD_ID, INVALID_GUILD_ID);
    Prefs::SetValue(Prefs::READ_LATEST_GUILD_CHAT_MESSAGE_ID, Prefs::READ_LATEST_GUILD_CHAT_MESSAGE_ID.none);
}
void GuildInfo::SetGuildDetailInfo(GuildDetailInfo detail) {
    // Only the id of a joined guild is saved, and only when it differs from the saved one.
    if (IsJoining() && detail.GuildId != Prefs::GetValue(Prefs::JOINING_GUILD_ID))
        Prefs::SetValue(Prefs::JOINING_GUILD_ID, detail.GuildId);
    DetailInfo = std::move(detail);
}
void GuildInfo::SetGuildMemberInfo(std::vector<GuildMemberInfo> members) {
    using Role = GuildMemberInfo::RoleType;
    MemberList = std::move(members);
    // Reset first, so that a list without the player doesn't leave the role from an earlier list.
    OwnRole = Role::REGULAR;
    for (auto const& member : MemberList)
        if (member.IsSelf()) OwnRole = member.Role;
    if (DetailInfo)
        DetailInfo->SubLeaderNum = int(std::ranges::count(MemberList, Role::SUB_LEADER, &GuildMemberInfo::Role));
}
}  // namespace quivel
