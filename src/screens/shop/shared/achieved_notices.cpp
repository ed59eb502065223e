#include "screens/shop/shared/achieved_notices.h"

#include "game/panels/reward_base.h"
#include "screens/shared/texts.h"

namespace quivel {
DialogBase* ShowRewards(const char* titleId, const std::vector<ReceivedReward>& rewards) {
    std::vector<RewardBase::Reward> shown;
    for (auto const& reward : rewards)
        shown.push_back({UserGoods::Type(reward.reward_type), reward.rewardUserGoodsId, reward.reward_count});
    return shown.empty() ? nullptr : RewardBase::CreateDialog(Text(titleId), shown);
}
engine::Routine TellOfMissions(std::vector<UserMission> missions, NotificatonAnimation::Param::Type type) {
    std::vector<NotificatonAnimation::Param> notices;
    for (auto const& mission : missions) notices.push_back({type, mission.achieved_message});
    return NotificatonAnimation::Show(std::move(notices));
}
}  // namespace quivel
