// The event page of the Crossover format, and the rewards for its battle points. The format itself is in Crossover
// (masterdata/cards/crossover.h).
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
    int CurrentBP = 0, MaxBP = 0;                            // the player's points, and the points for the last reward
    std::string DetailAnnounceId, RestrictedCardAnnounceId;  // empty or "0": none
};
CrossoverInfo ReadCrossoverInfo(const engine::Json&);  // also updates the ranks of this format
inline constexpr Request<CrossoverInfo()> CrossoverInfoTask{ApiType::CrossoverInfo, {}, ReadCrossoverInfo};

inline constexpr Request<ReceivedRewards(int)> CrossoverReceiveRankRewardTask{
    ApiType::CrossoverReceiveRankReward, {"reward_id"}, ReadQuestReward};
inline constexpr Request<ReceivedRewards()> CrossoverReceiveAllRankRewardsTask{
    ApiType::CrossoverReceiveAllRankRewards, {}, ReadQuestRewards};
}  // namespace quivel
