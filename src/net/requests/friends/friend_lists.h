// Lists of friends, friend requests and recent opponents. Requests that other screens need are in friend_tasks.h.
#pragma once
#include "framework/util/time_util.h"
#include "game/player/battle_parameter.h"
#include "net/requests/friends/friend_tasks.h"
#include "net/requests/home/received_reward.h"

namespace quivel {
// The reader fills this by position, so the order of the fields must stay as it is.
struct FriendInfoDetail {
    std::vector<UserFriend> friendList;
    int friendCount = 0, friendMaxCount = 0;
};
FriendInfoDetail ReadFriends(const engine::Json&);
inline constexpr Request<FriendInfoDetail()> FriendInfoTask{ApiType::FriendInfo, {}, ReadFriends};
inline constexpr Request<void(int)> FriendRejectTask{ApiType::FriendReject, {"friend_id"}};  // removes a friend

// ---- friend requests
struct FriendApply : UserInfoBase {
    explicit FriendApply(const engine::Json&);
    // Pass this, not the user's id, as apply_id when approving or rejecting the request.
    int id = 0;  // id of the request
    // applyedTime is when the request was created.
    DateTime lastPlayTime{}, applyedTime{};
    enum { None, BeginnerMission };
    // Keeps the server's number as an int, so values without a name in the enum are kept too.
    int MissionType = None;  // the mission that it counts for
};
struct MissionSchedule {
    DateTime BeginTime{}, EndTime{};
};
// Shared by the lists of sent and received requests. Each reader fills only its own counts, and
// the others stay 0.
struct FriendApplyInfoDetail {
    std::vector<FriendApply> applyList;
    int remainingApplyCount = 0, sendApplyMaxCount = 0;  // of sent requests
    int approveApplyCount = 0;                           // of received requests
    // Empty if the answer has no schedule. The type needs its namespace because the field has the
    // same name.
    std::optional<quivel::MissionSchedule> MissionSchedule;
};
FriendApplyInfoDetail ReadSentApplies(const engine::Json&);
FriendApplyInfoDetail ReadReceivedApplies(const engine::Json&);
inline constexpr Request<FriendApplyInfoDetail()> SendFriendApplyInfoTask{
    ApiType::SendFriendApplyInfo, {}, ReadSentApplies};
inline constexpr Request<FriendApplyInfoDetail()> ReceiveFriendApplyInfoTask{
    ApiType::ReceiveFriendApplyInfo, {}, ReadReceivedApplies};

inline constexpr Request<void()> FriendApplyCancelAllTask{ApiType::FriendApplyCancelAll};
// Returns the rewards that the approval brought; the list is often of no length, so callers must
// handle an empty one.
std::vector<ReceivedReward> ReadApproval(const engine::Json&, const int& applyId);
inline constexpr Request<std::vector<ReceivedReward>(int)> FriendApplyApproveTask{
    ApiType::FriendApplyApprove, {"apply_id"}, ReadApproval};
// Takes the id of a request, while FriendRejectTask takes the id of a friend. Both are int, so a
// mix-up compiles.
inline constexpr Request<void(int)> FriendApplyRejectTask{ApiType::FriendApplyReject, {"apply_id"}};
inline constexpr Request<void()> FriendApplyRejectAllTask{ApiType::FriendApplyRejectAll};

// ---- recent opponents
struct PlayedTogetherHistory : UserInfoBase {
    explicit PlayedTogetherHistory(const engine::Json&);
    DateTime LastPlayTime{}, PlayedTime{};
    // The values follow the server's numbers from 0 to 3, so the order must not change.
    enum { FRIEND_STATUS_NO_ACTION, FRIEND_STATUS_IS_FRIEND, FRIEND_STATUS_IS_SEND, FRIEND_STATUS_IS_RECEIVED };
    // ApplyId is the id of a friend request, not of the user.
    int FriendStatus = FRIEND_STATUS_NO_ACTION, ApplyId = 0;
    // Optional, so check it before use.
    std::optional<quivel::BattleParameter> BattleParameter;
};
// Keeps the rows in one list; unlike for friends, the answer's counts aren't part of the result.
std::vector<PlayedTogetherHistory> ReadHistories(const engine::Json&);
inline constexpr Request<std::vector<PlayedTogetherHistory>()> PlayedTogetherInfoTask{
    ApiType::PlayedTogetherInfo, {}, ReadHistories};
}  // namespace quivel
