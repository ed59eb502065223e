// Friends are asked into a room, and go there.
#pragma once
#include "game/player/battle_parameter.h"
#include "net/requests/friends/friend_tasks.h"

namespace quivel {
std::vector<UserFriend> ReadInvitableFriends(const engine::Json&);
inline constexpr Request<std::vector<UserFriend>()> InviteGetFriendListTask{
    ApiType::InviteGetFriendList, {}, ReadInvitableFriends},
    InviteGetListTask{ApiType::InviteGetList, {}, ReadUserFriends};  // who has invited him

// roomType: 2 where decks are drafted, else 1.
inline constexpr Request<void(int, int, std::string)> InviteFriendTask{ApiType::InviteFriend,
                                                                       {"friend_viewer_id", "room_type", "room_id"}};
inline constexpr Request<void(int, int)> InviteCancelTask{ApiType::InviteCancel,
                                                          {"receive_viewer_id", "invite_viewer_id"}};

struct InviteFriendBattle {  // where an accepted invitation leads
    std::string RoomId;
    std::optional<BattleParameter> Battle;
};
InviteFriendBattle ReadAcceptedInvitation(const engine::Json&, const int&);
inline constexpr Request<InviteFriendBattle(int)> InviteAcceptTask{
    ApiType::InviteAccept, {"friend_viewer_id"}, ReadAcceptedInvitation};
}  // namespace quivel
