/*
 * Builds UserFriend values from JSON, both for friend lists and for a search; the guild flag is
 * false if its key is absent.
 */
#include "net/requests/friends/friend_tasks.h"

#include "net/read.h"

namespace quivel {
UserFriend::UserFriend(const engine::Json& told)
    : UserInfoBase(told), IsSameGuildMember(told.Get("is_guild_member", false)) {}
std::vector<UserFriend> ReadUserFriends(const engine::Json& list) { return ReadRows<UserFriend>(list); }
std::optional<UserFriend> ReadFoundUser(const engine::Json& data, const int&) {
    auto* const user = data.Find("user_info");
    // An absent, non-object or empty user_info means that no player was found.
    return user && user->IsObject() && user->Size() > 0 ? std::optional<UserFriend>(*user) : std::nullopt;
}
}  // namespace quivel
