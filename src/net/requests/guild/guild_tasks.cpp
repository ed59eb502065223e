#include "net/requests/guild/guild_tasks.h"

#include "engine/data/json.h"
#include "game/widgets/convert_time.h"

namespace quivel {
using engine::Json;

template <class T, class... More>
static std::vector<T> ReadList(const Json& list, More... more) {
    std::vector<T> all;
    for (auto const& told : list.Items()) all.emplace_back(told, more...);
    return all;
}

std::shared_ptr<GuildInfo> ReadGuildInfo(const Json& data) { return std::make_shared<GuildInfo>(data); }
GuildDetailInfo ReadGuildUpdate(const Json& data, const std::string&, const GuildActivity&, const GuildJoinCondition&) {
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
    return ReadList<GuildDetailInfo>(data["list"]);
}
GuildDetailInfo ReadOtherGuild(const Json& data, const int&) { return GuildDetailInfo(data["guild"]["detail"]); }
GuildInfo::eGUILD_STATUS ReadGuildStatus(const Json& data, const int&, const bool&) {
    return GuildInfo::eGUILD_STATUS(data["guild_status"].ToInt());
}

GuildRequestUserInfo::GuildRequestUserInfo(const Json& told, std::string_view timeKey)
    : UserData(told),
      OfficialUser(told.Get("is_official_mark_displayed", 0) == 1),
      InviteId(told.Get("invite_id", 0)),
      time(TimeUtil::FromUnixTime(told[timeKey].ToLong())) {}
std::string GuildRequestUserInfo::TimeText() const { return ConvertTime::DateTimeToAgoText(time); }
GuildRequestUsers ReadJoinRequests(const Json& data, const int&, const int&) {
    return ReadList<GuildRequestUserInfo>(data["list"], "request_time");
}
GuildRequestUsers ReadInvitedUsers(const Json& data, const int&, const int&) {
    return ReadList<GuildRequestUserInfo>(data["list"], "invite_time");
}
std::vector<InviteFriendData> ReadInviteFriends(const Json& data) {
    std::vector<InviteFriendData> friends;
    for (auto const& told : data.Items()) friends.push_back({GuildUserInfo(told), told["is_join_guild"].ToBool()});
    return friends;
}
std::vector<GuildInviteInfo> ReadGuildInvites(const Json& data, const int&) {
    std::vector<GuildInviteInfo> invites;
    for (auto const& told : data["list"].Items()) invites.push_back({told["invite_id"].ToInt(), GuildDetailInfo(told)});
    return invites;
}
std::vector<GuildMemberInfo> ReadChangedMembers(const Json& data, const int&, const GuildMemberInfo::RoleType&) {
    return ReadGuildMembers(data["members"]);
}
}  // namespace quivel
