// Missions and achievements: the goal, the progress, the reward.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "net/requests/data.h"
#include "net/requests/home/received_reward.h"

namespace quivel {
struct UserMission {
    static constexpr int GEM_MISSION_TYPE = 6;
    std::string achieved_message;  // set only in reports that a mission is done; the rest is empty then
    int id = 0, mission_status = 0, lot_type = 0, total_count = 0, require_number = 0;
    std::string mission_name;
    ReceivedReward reward;
    std::int64_t start_time = 0, end_time = 0;  // Unix seconds; end_time 0: no limit
    bool default_flag = false;                  // this mission can't be exchanged
    bool IsGemMission() const { return lot_type == GEM_MISSION_TYPE; }
    std::int64_t GetMissionPeriodSec(std::int64_t nowUnixTime) const;
};

struct UserAchievement {
    enum Status { Running, Receivable, Received };
    std::string achieved_message;
    std::string OsId;  // the same achievement at the device's games service; "": none
    int achievement_type = 0, achievement_status = Running, level = 0, maxLevel = 0, total_count = 0,
        require_number = 0;
    std::string achievement_name;
    ReceivedReward reward;
};

// The month's missions, which bring battle pass points.
struct BattlePassMonthlyMission {
    explicit BattlePassMonthlyMission(const engine::Json&);
    struct MissionDetail {
        std::string Name;
        bool IsCleared = false;
        int BattlePassPoint = 0, RequireNumber = 0, DoneNumber = 0;
        std::optional<ReceivedReward> Reward;
    };
    DateTime StartDate;
    std::string EndDate;
    std::vector<MissionDetail> MissionList;
};

// Something that the player can change now, or from a certain time on.
struct ChangeTime {
    bool isNow = false;
    std::int64_t from = 0;
    bool IsOpen() const;  // ten seconds late, so that the server agrees
    std::int64_t SecondsLeft() const;
};

struct MissionInfoDetail {
    MissionInfoDetail() = default;
    explicit MissionInfoDetail(const engine::Json& data);
    enum class eMissionReceiveType { normal, solo };

    std::vector<UserMission> user_mission_list;
    std::vector<UserAchievement> user_achievement_list;
    std::optional<BattlePassMonthlyMission> BattlePassMonthlyMissionData;
    std::vector<ReceivedReward> total_reward_list;  // received with this answer
    ChangeTime changeMission, changeReceiveType;
    bool hasBeginnerMissions = false;                                      // the player is a newcomer
    eMissionReceiveType missionReceiveType = eMissionReceiveType::normal;  // solo: only missions that need no opponent
};
std::int64_t NowUnixTime();  // by the server's clock
// Schedules a notification on the device, if it supports them.
void RemindOfMission(const std::string& name, std::int64_t startUnixTime);
namespace Data {
inline Slot<MissionInfoDetail> MissionInfo;
}
}  // namespace quivel
