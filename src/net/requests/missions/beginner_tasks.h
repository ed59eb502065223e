// Missions for newcomers; some need a friend.
#pragma once
#include <optional>

#include "net/requests/friends/friend_tasks.h"
#include "net/requests/missions/mission_info.h"

namespace quivel {
struct BeginnerMissionData {
    struct FriendData {
        enum class State { NotFriend, ApplyeFriend, Friend };  // nobody, a friend request is open, a friend
        std::optional<UserFriend> UserFriendData;
        int ApplyId = 0;
        State FriendState() const;
    };
    struct MissionData {
        quivel::UserMission UserMission;
        std::optional<quivel::BeginnerMissionData::FriendData> FriendData;  // none: this mission needs no friend
        bool IsClear() const { return UserMission.total_count >= UserMission.require_number; }
    };
    BeginnerMissionData() = default;
    explicit BeginnerMissionData(const engine::Json&);
    std::string Description;
    std::vector<MissionData> MissionList;
    int ClearedMissionNum() const;
};
struct BeginnerMissionInfo {
    std::optional<DateTime> BeginTime, EndTime;
    std::optional<BeginnerMissionData> missions;  // none: only missions with friends are left
    BeginnerMissionData FriendMissionInfo;
};
BeginnerMissionInfo ReadBeginnerMissions(const engine::Json&);
inline constexpr Request<BeginnerMissionInfo()> BeginnerMissionInfoTask{
    ApiType::BeginnerMissionInfo, {}, ReadBeginnerMissions};
inline constexpr Request<void(int)> BeginnerMissionSendFriendApplyTask{ApiType::BeginnerMissionSendApply,
                                                                       {"friend_id"}};
}  // namespace quivel
