/*
 * Reads the friends who can be invited, and the room id and rules that come with an accepted
 * invitation.
 */
#include "net/requests/rooms/invitations.h"

#include "engine/data/json.h"

namespace quivel {
std::vector<UserFriend> ReadInvitableFriends(const engine::Json& data) { return ReadUserFriends(data["friends"]); }
InviteFriendBattle ReadAcceptedInvitation(const engine::Json& data, const int&) {
    return {data["room_id"].ToText(), BattleParameter::JsonToBattleParameter(data)};
}
}  // namespace quivel
