#include "screens/shop/shared/achieved_notices.h"

#include "game/panels/reward_base.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/shared/texts.h"

namespace quivel {
DialogBase* ShowRewards(const char* titleId, const std::vector<ReceivedReward>& rewards) {
    return rewards.empty() ? nullptr : RewardBase::CreateDialog(Text(titleId), RewardsToShow(rewards));
}
engine::Routine TellOfMissions(std::vector<UserMission> missions, NotificatonAnimation::Param::Type type) {
    std::vector<NotificatonAnimation::Param> notices;
    for (auto const& mission : missions) notices.push_back({type, mission.achieved_message});
    return NotificatonAnimation::Show(std::move(notices));
}
}  // namespace quivel
