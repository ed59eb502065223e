// Requests for guilds. An id is a viewer id unless its name says otherwise.
#pragma once
#include "framework/util/time_util.h"
#include "net/requests/guild/guild_info.h"
#include "net/requests/request.h"

namespace quivel {
using GuildActivity = GuildDetailInfo::ActivityType;
using GuildJoinCondition = GuildDetailInfo::JoinConditionType;

// ---- the player's guild
std::shared_ptr<GuildInfo> ReadGuildInfo(const engine::Json&);
// The signature gives the result and the arguments; the names in braces are the keys they are sent
// under, in the same order. Reading the answer also updates the saved guild id, through the
// constructor of GuildInfo.
inline constexpr Request<std::shared_ptr<GuildInfo>()> GuildInfoTask{ApiType::GuildInfo, {}, ReadGuildInfo};

// Has no reader, so the new guild's id and detail don't come from here; GuildInfoTask reads them.
inline constexpr Request<void(std::string, GuildActivity, GuildJoinCondition)> GuildCreateTask{
    ApiType::GuildCreate, {"guild_name", "activity", "join_condition"}};
// A reader takes one const reference for each argument of its request, in order, even if it
// ignores them. Changing a request's signature means changing its reader too.
GuildDetailInfo ReadGuildUpdate(const engine::Json&, const std::string&, const GuildActivity&,
                                const GuildJoinCondition&);
// The three values are sent together: to change one, pass the current values of the others.
// SubLeaderNum is 0 in the result, as only GuildInfo::SetGuildMemberInfo counts it.
inline constexpr Request<GuildDetailInfo(std::string, GuildActivity, GuildJoinCondition)> GuildUpdateTask{
    ApiType::GuildUpdate, {"guild_name", "activity", "join_condition"}, ReadGuildUpdate};
inline constexpr Request<void(std::string)> GuildUpdateDescriptionTask{ApiType::GuildUpdateDescription,
                                                                       {"description"}};
std::vector<std::int64_t> ReadGuildEmblems(const engine::Json&);
inline constexpr Request<std::vector<std::int64_t>()> GuildEmblemListTask{
    ApiType::GuildEmblemList, {}, ReadGuildEmblems};
GuildDetailInfo ReadGuildEmblem(const engine::Json&, const std::int64_t&);
// The result is the guild's whole detail, not just the new emblem.
inline constexpr Request<GuildDetailInfo(std::int64_t)> GuildEmblemUpdateTask{
    ApiType::GuildEmblemUpdate, {"emblem_id"}, ReadGuildEmblem};

// ---- searching. 0 means any activity, condition or size; sizes are 1 to 3.
std::vector<GuildDetailInfo> ReadGuilds(const engine::Json&, const std::string&, const int&, const int&, const int&);
// The filters are plain ints because 0 has no enumerator: both enums start at 1. For example, ("",
// 6, 0, 2) asks for activity ELF, any join condition and the middle size.
inline constexpr Request<std::vector<GuildDetailInfo>(std::string, int, int, int)> GuildSearchTask{
    ApiType::GuildSearch, {"guild_name", "activity", "join_condition", "member_condition_range"}, ReadGuilds};
GuildDetailInfo ReadOtherGuild(const engine::Json&, const int&);
// Reads the detail alone; the members of another guild are not part of the result.
inline constexpr Request<GuildDetailInfo(int)> GuildOthersInfoTask{
    ApiType::GuildOthersInfo, {"guild_id"}, ReadOtherGuild};

// ---- joining. The answer says whether the player has joined or is waiting for approval.
GuildInfo::eGUILD_STATUS ReadGuildStatus(const engine::Json&, const int&, const bool&);
// The result is the status only: JOINING after entering at once, APPLYING while approval is
// pending. The guild's detail and members have to be read with GuildInfoTask.
inline constexpr Request<GuildInfo::eGUILD_STATUS(int, bool)> GuildJoinTask{
    ApiType::GuildJoin, {"guild_id", "from_invite"}, ReadGuildStatus};
inline constexpr Request<void()> GuildJoinRequestCancelTask{ApiType::GuildJoinRequestCancel};

// Serves both lists; timeKey names the row's field that fills the time.
struct GuildRequestUserInfo {  // a player who asks to join, or who is invited
    explicit GuildRequestUserInfo(const engine::Json&, std::string_view timeKey);
    GuildUserInfo UserData;
    bool OfficialUser = false;
    // Identifies the invitation for GuildCancelInviteTask; stays 0 if the row has no such id.
    int InviteId = 0;
    DateTime time;
    std::string TimeText() const;  // how long ago
};
using GuildRequestUsers = std::vector<GuildRequestUserInfo>;
GuildRequestUsers ReadJoinRequests(const engine::Json&, const int&, const int&);
inline constexpr Request<GuildRequestUsers(int, int)> GuildJoinRequestListTask{
    ApiType::GuildJoinRequestList, {"page", "oldest_time"}, ReadJoinRequests};  // always called with 0, 0
// A join request is named by the viewer id of the player who asks, unlike an invitation, which has
// an id of its own.
inline constexpr Request<void(int)> GuildJoinRequestAcceptTask{ApiType::GuildJoinRequestAccept, {"request_viewer_id"}};
inline constexpr Request<void(int)> GuildJoinRequestRejectTask{ApiType::GuildJoinRequestReject, {"request_viewer_id"}};

// ---- invitations from the guild
inline constexpr Request<void(int, std::string)> GuildInviteTask{
    ApiType::GuildInvite, {"invited_viewer_id", "invite_message"}};  // the message is always empty
// Takes GuildRequestUserInfo::InviteId, not the viewer id that GuildInviteTask was given.
inline constexpr Request<void(int)> GuildCancelInviteTask{ApiType::GuildCancelInvite, {"invite_id"}};
GuildRequestUsers ReadInvitedUsers(const engine::Json&, const int&, const int&);
inline constexpr Request<GuildRequestUsers(int, int)> GuildInviteUserListTask{
    ApiType::GuildInviteUserList, {"page", "oldest_time"}, ReadInvitedUsers};  // always called with 0, 0
struct InviteFriendData {
    explicit InviteFriendData(const engine::Json&);
    GuildUserInfo UserInfo;
    bool IsJoinedGuild = false;  // in some guild already
};
std::vector<InviteFriendData> ReadInviteFriends(const engine::Json&);
inline constexpr Request<std::vector<InviteFriendData>()> GuildFriendListTask{
    ApiType::GuildFriendList, {}, ReadInviteFriends};

// ---- invitations to the player
struct GuildInviteInfo {
    explicit GuildInviteInfo(const engine::Json&);
    // Needed to refuse with GuildRejectInviteTask. Accepting goes by guildInfo.GuildId instead,
    // through GuildJoinTask with from_invite set.
    int inviteId = 0;
    GuildDetailInfo guildInfo;
};
std::vector<GuildInviteInfo> ReadGuildInvites(const engine::Json&, const int&);
inline constexpr Request<std::vector<GuildInviteInfo>(int)> GuildInvitedListTask{
    ApiType::GuildInvitedList, {"page"}, ReadGuildInvites};  // always called with 0
inline constexpr Request<void(int)> GuildRejectInviteTask{ApiType::GuildRejectInvite, {"invite_id"}};

// ---- members
std::vector<GuildMemberInfo> ReadChangedMembers(const engine::Json&, const int&, const GuildMemberInfo::RoleType&);
// The result is a member list that GuildInfo::SetGuildMemberInfo can take as it is, which then
// works out the player's own role and the number of sub-leaders again.
inline constexpr Request<std::vector<GuildMemberInfo>(int, GuildMemberInfo::RoleType)> GuildChangeRoleTask{
    ApiType::GuildChangeRole, {"target_viewer_id", "role_id"}, ReadChangedMembers};
// Returns nothing, and a GuildInfo already held keeps its old status. The saved guild id is
// cleared when a later GuildInfo is read whose status isn't JOINING.
inline constexpr Request<void()> GuildLeaveTask{ApiType::GuildLeave};
inline constexpr Request<void()> GuildBreakupTask{ApiType::GuildBreakup};
// Unlike a role change, this brings no new member list.
inline constexpr Request<void(int)> GuildRemoveTask{ApiType::GuildRemove, {"remove_viewer_id"}};
}  // namespace quivel
