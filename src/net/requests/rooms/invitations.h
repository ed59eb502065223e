// Inviting friends into a room, and accepting an invitation.
#pragma once
#include "game/player/battle_parameter.h"
#include "net/requests/friends/friend_tasks.h"

namespace quivel {
std::vector<UserFriend> ReadInvitableFriends(const engine::Json&);
inline constexpr Request<std::vector<UserFriend>()> InviteGetFriendListTask{
    ApiType::InviteGetFriendList, {}, ReadInvitableFriends},
    InviteGetListTask{ApiType::InviteGetList, {}, ReadUserFriends};  // friends who have invited the player

// room_type: 2 for rooms with drafted decks, otherwise 1.
inline constexpr Request<void(int, int, std::string)> InviteFriendTask{ApiType::InviteFriend,
                                                                       {"friend_viewer_id", "room_type", "room_id"}};
inline constexpr Request<void(int, int)> InviteCancelTask{ApiType::InviteCancel,
                                                          {"receive_viewer_id", "invite_viewer_id"}};

struct InviteFriendBattle {  // the room to enter after accepting
    std::string RoomId;
    std::optional<BattleParameter> Battle;
};
InviteFriendBattle ReadAcceptedInvitation(const engine::Json&, const int&);
inline constexpr Request<InviteFriendBattle(int)> InviteAcceptTask{
    ApiType::InviteAccept, {"friend_viewer_id"}, ReadAcceptedInvitation};
}  // namespace quivel
