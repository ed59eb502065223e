// The portal of the format with two classes: its event, and what its battle points are worth. What the format is stands
// in Crossover (masterdata/cards/crossover.h).
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "net/requests/quest/quest_tasks.h"

namespace quivel {
struct CrossoverRewardInfo {
    enum class RewardStatus { NotAchieved, NotReceived, Received };
    int RewardId = 0, Rank = 0;
    ReceivedReward Reward;
    RewardStatus Status = RewardStatus::NotAchieved;
};
struct CrossoverInfo {
    std::optional<DateTime> BeginTime, EndTime;
    std::vector<CrossoverRewardInfo> RewardInfoList;
    int CurrentBP = 0, MaxBP = 0;                            // the player's, and those of the last reward
    std::string DetailAnnounceId, RestrictedCardAnnounceId;  // "" or "0": there is none
};
CrossoverInfo ReadCrossoverInfo(const engine::Json&);  // brings the format's ranks up to date, too
inline constexpr Request<CrossoverInfo()> CrossoverInfoTask{ApiType::CrossoverInfo, {}, ReadCrossoverInfo};

inline constexpr Request<ReceivedRewards(int)> CrossoverReceiveRankRewardTask{
    ApiType::CrossoverReceiveRankReward, {"reward_id"}, ReadQuestReward};
inline constexpr Request<ReceivedRewards()> CrossoverReceiveAllRankRewardsTask{
    ApiType::CrossoverReceiveAllRankRewards, {}, ReadQuestRewards};
}  // namespace quivel
