/*
 * Reads the missions for newcomers from an answer and derives their progress. ReadBeginnerMissions
 * reads the schedule and builds two lists with the same constructor: the ordinary missions, which
 * may be absent, and the missions with friends.
 */
#include "net/requests/missions/beginner_tasks.h"

#include <algorithm>

#include "engine/data/json.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;
using Missions = BeginnerMissionData;

// ApplyId counts only when there is a user: without one the state is NotFriend, with one an id of
// 3 gives ApplyeFriend and 0 gives Friend.
Missions::FriendData::State Missions::FriendData::FriendState() const {
    return !UserFriendData ? State::NotFriend : ApplyId >= 1 ? State::ApplyeFriend : State::Friend;
}
int Missions::ClearedMissionNum() const { return int(std::ranges::count_if(MissionList, &MissionData::IsClear)); }

BeginnerMissionData::BeginnerMissionData(const Json& data) : Description(data["description"].ToText()) {
    for (auto& row : data["mission_list"].Items()) {
        auto const rewards = row["reward_list"].Items();
        // The first reward is taken below, so a mission without rewards is dropped and doesn't
        // count as cleared either.
        if (rewards.empty()) continue;
        auto& mission = MissionList.emplace_back();
        mission.UserMission.require_number = row["require_number"].ToInt();
        mission.UserMission.total_count = row["total_count"].ToInt();
        mission.UserMission.mission_name = row["mission_name"].ToText();
        mission.UserMission.mission_status = 1;
        mission.UserMission.reward = ReceivedReward::CreateFromCommonResponce(rewards.front());
        auto* const user = row.Find("user_info");
        if (!user) continue;
        // Without "user_info" FriendData stays none; with a null one it exists but holds no user,
        // which FriendState reports as NotFriend.
        mission.FriendData = BeginnerMissionData::FriendData();
        auto& friendData = *mission.FriendData;
        if (user->IsNull()) continue;
        friendData.UserFriendData.emplace(*user);
        friendData.ApplyId = user->Get("apply_id", 0);
    }
}
BeginnerMissionInfo ReadBeginnerMissions(const Json& data) {
    BeginnerMissionInfo info{.BeginTime = TimeIn(data["schedule"], "begin_time"),
                             .EndTime = TimeIn(data["schedule"], "end_time")};
    if (auto* const missions = data.Find("beginner_mission_info"); missions && !missions->IsNull())
        info.missions.emplace(*missions);
    info.FriendMissionInfo = BeginnerMissionData(data["friend_mission_info"]);
    return info;
}
}  // namespace quivel
