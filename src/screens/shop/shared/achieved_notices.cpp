#include "screens/shop/shared/achieved_notices.h"

#include "engine/core/game_object.h"
#include "game/panels/reward_base.h"
#include "game/ui/ui_host.h"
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
    if (notices.empty()) co_return;
    auto& ui = UiHost::Get();
    engine::Ref<engine::GameObject> const strip = ui.Add(UiHost::Layer::Front, ui.Template("notificationAnimation"));
    strip->SetActive(true);
    co_await NotificatonAnimation::Exec(strip->NeedComponent<NotificatonAnimation>(), std::move(notices));
    strip->Destroy();
}
}  // namespace quivel
