// Missions and achievements: what is to be done, how far the player is, and what it brings.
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
    std::string achieved_message;  // told when it is done, and then there is nothing else
    int id = 0, mission_status = 0, lot_type = 0, total_count = 0, require_number = 0;
    std::string mission_name;
    ReceivedReward reward;
    std::int64_t start_time = 0, end_time = 0;  // Unix seconds; no end: it stays until it is done
    bool default_flag = false;                  // it can't be exchanged
    bool IsGemMission() const { return lot_type == GEM_MISSION_TYPE; }
    std::int64_t GetMissionPeriodSec(std::int64_t nowUnixTime) const;
};

struct UserAchievement {
    enum Status { Running, Receivable, Received };
    std::string achieved_message;
    std::string OsId;  // of its twin at the device's games service; "": it has none
    int achievement_type = 0, achievement_status = Running, level = 0, maxLevel = 0, total_count = 0,
        require_number = 0;
    std::string achievement_name;
    ReceivedReward reward;
};

// A month's missions, which bring points of the battle pass.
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

// Something that can be changed now, or from a time on.
struct ChangeTime {
    bool isNow = false;
    std::int64_t from = 0;
    bool IsOpen() const;  // by the server's clock, a little late: it decides
    std::int64_t SecondsLeft() const;
};

struct MissionInfoDetail {
    MissionInfoDetail() = default;
    explicit MissionInfoDetail(const engine::Json& data);
    enum class eMissionReceiveType { normal, solo };

    std::vector<UserMission> user_mission_list;
    std::vector<UserAchievement> user_achievement_list;
    std::optional<BattlePassMonthlyMission> BattlePassMonthlyMissionData;
    std::vector<ReceivedReward> total_reward_list;  // that the answer has brought
    ChangeTime changeMission, changeReceiveType;
    bool hasBeginnerMissions = false;                                      // he is a newcomer
    eMissionReceiveType missionReceiveType = eMissionReceiveType::normal;  // solo: only what one can do alone
};
std::int64_t NowUnixTime();  // the server's clock
// The device tells the player when that mission begins, if it can do so.
void RemindOfMission(const std::string& name, std::int64_t startUnixTime);
namespace Data {
inline Slot<MissionInfoDetail> MissionInfo;
}
}  // namespace quivel
