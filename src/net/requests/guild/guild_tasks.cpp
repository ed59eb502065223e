/*
 * Turns the answers to guild requests into the records that callers use. Each reader gets the
 * answer first and then the arguments of its request, which stay unnamed because no result here
 * depends on them. Lists go through ReadRows, which makes one record from each row.
 */
#include "net/requests/guild/guild_tasks.h"

#include "game/widgets/convert_time.h"
#include "net/read.h"

namespace quivel {
using engine::Json;

std::shared_ptr<GuildInfo> ReadGuildInfo(const Json& data) { return std::make_shared<GuildInfo>(data); }
GuildDetailInfo ReadGuildUpdate(const Json& data, const std::string&, const GuildActivity&, const GuildJoinCondition&) {
    // The detail's fields lie directly in "guild" here; the answers for an emblem change and for
    // another guild have them one level deeper, in "detail".
    return GuildDetailInfo(data["guild"]);
}
std::vector<std::int64_t> ReadGuildEmblems(const Json& data) {
    std::vector<std::int64_t> ids;
    for (auto const& told : data["guild_emblem_list"].Items()) ids.push_back(told["emblem_id"].ToLong());
    return ids;
}
GuildDetailInfo ReadGuildEmblem(const Json& data, const std::int64_t&) {
    return GuildDetailInfo(data["guild"]["detail"]);
}

std::vector<GuildDetailInfo> ReadGuilds(const Json& data, const std::string&, const int&, const int&, const int&) {
    return ReadRows<GuildDetailInfo>(data["list"]);
}
GuildDetailInfo ReadOtherGuild(const Json& data, const int&) { return GuildDetailInfo(data["guild"]["detail"]); }
GuildInfo::eGUILD_STATUS ReadGuildStatus(const Json& data, const int&, const bool&) {
    return GuildInfo::eGUILD_STATUS(data["guild_status"].ToInt());
}

// The key of the time is a parameter because join requests have "request_time" and invitations
// "invite_time"; the rest is read alike.
GuildRequestUserInfo::GuildRequestUserInfo(const Json& told, std::string_view timeKey)
    : UserData(told),
      OfficialUser(told.Get("is_official_mark_displayed", 0) == 1),
      InviteId(told.Get("invite_id", 0)),
      time(TimeUtil::FromUnixTime(told[timeKey].ToLong())) {}
std::string GuildRequestUserInfo::TimeText() const { return ConvertTime::DateTimeToAgoText(time); }
GuildRequestUsers ReadJoinRequests(const Json& data, const int&, const int&) {
    return ReadRows<GuildRequestUserInfo>(data["list"], "request_time");
}
GuildRequestUsers ReadInvitedUsers(const Json& data, const int&, const int&) {
    return ReadRows<GuildRequestUserInfo>(data["list"], "invite_time");
}
InviteFriendData::InviteFriendData(const Json& told) : UserInfo(told), IsJoinedGuild(told["is_join_guild"].ToBool()) {}
// This answer is itself the list, with no "list" key around it.
std::vector<InviteFriendData> ReadInviteFriends(const Json& data) { return ReadRows<InviteFriendData>(data); }
// A row holds the invitation's id beside the guild's own fields, so the whole row is also read as
// the guild.
GuildInviteInfo::GuildInviteInfo(const Json& told) : inviteId(told["invite_id"].ToInt()), guildInfo(told) {}
std::vector<GuildInviteInfo> ReadGuildInvites(const Json& data, const int&) {
    return ReadRows<GuildInviteInfo>(data["list"]);
}
std::vector<GuildMemberInfo> ReadChangedMembers(const Json& data, const int&, const GuildMemberInfo::RoleType&) {
    return ReadGuildMembers(data["members"]);
}
}  // namespace quivel
