// Friends and friend requests.
#pragma once
#include "net/requests/account/user_info_base.h"
#include "net/requests/request.h"

namespace quivel {
// The base is built from the same JSON object, so a row holds the user's fields and the guild flag
// side by side.
struct UserFriend : UserInfoBase {
    explicit UserFriend(const engine::Json&);
    bool IsSameGuildMember = false;
};
std::vector<UserFriend> ReadUserFriends(const engine::Json& list);

// Takes a friend_id, while cancelling takes an apply_id; both are plain ints, so the compiler
// won't notice a mix-up.
inline constexpr Request<void(int)> FriendApplySendTask{ApiType::FriendApplySend, {"friend_id"}};
inline constexpr Request<void(int)> FriendApplyCancelTask{ApiType::FriendApplyCancel, {"apply_id"}};
// Gets the searched id after the JSON, like other readers of requests with arguments, but doesn't
// use it.
std::optional<UserFriend> ReadFoundUser(const engine::Json&, const int& viewerId);
inline constexpr Request<std::optional<UserFriend>(int)> FriendUserSearchTask{// none: no such player
                                                                              ApiType::FriendUserSearch,
                                                                              {"search_viewer_id"},
                                                                              ReadFoundUser};
}  // namespace quivel
