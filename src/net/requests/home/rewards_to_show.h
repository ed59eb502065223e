// Received rewards, for the dialogs RewardBase and ReceiveReward.
#pragma once
#include "game/panels/reward_base.h"
#include "net/requests/home/received_reward.h"

namespace quivel {
inline std::vector<RewardBase::Reward> RewardsToShow(const std::vector<ReceivedReward>& received) {
    std::vector<RewardBase::Reward> rewards;
    for (auto const& one : received)
        rewards.push_back({UserGoods::Type(one.reward_type), one.rewardUserGoodsId, one.reward_count, one.IsUsable});
    return rewards;
}
}  // namespace quivel
