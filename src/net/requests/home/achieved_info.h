// What the player has newly achieved, as many answers report it, with the rewards.
#pragma once
#include <functional>
#include <vector>

#include "game/panels/lottery_apply.h"
#include "net/requests/home/received_reward.h"
#include "net/requests/missions/mission_info.h"

namespace quivel {
struct AchievedInfo {
    AchievedInfo() = default;
    explicit AchievedInfo(const engine::Json& data);  // null, [] and {} mean nothing

    std::vector<UserMission> missions;
    std::vector<UserAchievement> achievements;
    std::vector<ReceivedReward> rewards, victoryRewards;
    LotteryApplyData lottery;

    static constexpr int DONT_NOTIFY_IF_SMALLER_THAN_SECONDS = 10;
    // Set by device services that support it: unlock the achievement there too, and remind the player of the next
    // mission.
    static inline std::function<void(const std::string& osId)> ReleaseAchievement;
    static inline std::function<void(const std::string& missionName, std::int64_t startUnixTime)> ScheduleNotification;
};
}  // namespace quivel
