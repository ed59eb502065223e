#include "net/requests/friends/friend_tasks.h"

#include "engine/data/json.h"

namespace quivel {
UserFriend::UserFriend(const engine::Json& told)
    : UserInfoBase(told), IsSameGuildMember(told.Get("is_guild_member", false)) {}
std::vector<UserFriend> ReadUserFriends(const engine::Json& list) {
    std::vector<UserFriend> people;
    for (auto& told : list.Items()) people.emplace_back(told);
    return people;
}
std::optional<UserFriend> ReadFoundUser(const engine::Json& data, const int&) {
    auto* const user = data.Find("user_info");
    return user && user->IsObject() && user->Size() > 0 ? std::optional<UserFriend>(*user) : std::nullopt;
}
}  // namespace quivel
