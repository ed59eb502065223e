// Friends: who they are, and who is asked to become one.
#pragma once
#include "net/requests/account/user_info_base.h"
#include "net/requests/request.h"

namespace quivel {
struct UserFriend : UserInfoBase {
    explicit UserFriend(const engine::Json&);
    bool IsSameGuildMember = false;
};
std::vector<UserFriend> ReadUserFriends(const engine::Json& list);

inline constexpr Request<void(int)> FriendApplySendTask{ApiType::FriendApplySend, {"friend_id"}};
}  // namespace quivel
