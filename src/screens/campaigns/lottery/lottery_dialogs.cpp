/*
 * Builds the dialogs that go with a lottery: what a box held, the missions that earn boxes, and
 * the invitation to post. The reward dialog takes one of two forms, chosen by IsSpecial, and
 * reports its closing to the caller, which uses this to let the next box open. The mission dialog
 * fills a grid with copies of one row template. The invitation is left to the shared
 * ShowTweetDialog.
 */
#include "screens/campaigns/lottery/lottery_dialogs.h"

#include "engine/core/templates.h"
#include "engine/ui/lists.h"
#include "game/dialog/dialog_actions.h"
#include "game/dialog/dialog_base.h"
#include "game/panels/achievement_window_base.h"
#include "game/panels/reward_base.h"
#include "game/ui/ui_host.h"
#include "net/requests/campaigns/lottery_tasks.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/campaigns/lottery/lottery_boxes.h"
#include "screens/campaigns/shared/tweet_dialog.h"
#include "screens/shared/texts.h"

namespace quivel {
void ShowLotteryReward(const LotteryRewardData& reward, std::function<void()> closed) {
    auto& host = UiHost::Get();
    DialogBase* dialog = nullptr;
    if (reward.IsSpecial()) {
        dialog = host.OpenDialog({.size = DialogSize::M, .title = reward.DialogMessage});
        if (dialog) {
            auto& content = dialog->Fill(host.Template("lotterySpecialReward"));
            content.Find("description")->NeedComponent<engine::Label>().text = reward.Description;
            // The button can be pressed long after this function has returned, so the handler
            // keeps a copy of the address instead of the reference to reward.
            content.GetComponentInChildren<engine::Button>(true)->onClick.Set([url = reward.LotteryUrl] {
                UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                OpenUrl(url);
            });
        }
    } else {
        dialog = RewardBase::CreateDialog(reward.DialogMessage, RewardsToShow(reward.NormalGotRewardList));
    }
    // If no dialog could be made, nothing will ever close, so closed is called at once. Otherwise
    // LotteryPage would stay busy and refuse further taps on its boxes.
    if (dialog)
        dialog->OnClose.Add(std::move(closed));
    else
        closed();
}

void ShowLotteryMissions(const LotteryInfoData& lottery) {
    // A copy, because the mission of the big chance is appended to it and the lottery itself is
    // const.
    auto missions = lottery.LotteryMissionList;
    if (lottery.BigChanceReward) missions.push_back(lottery.BigChanceReward->Mission);
    auto* const dialog = UiHost::Get().OpenDialog(
        {.size = DialogSize::M, .title = Text("Mission_0075"), .layout = DialogButtonLayout::CloseBtn});
    if (!dialog) return;
    dialog->SetTextActive(false);
    auto& content = engine::MakeTemplate("UI/layoutParts/Dialog/LotteryMissionDialog");
    content.SetLayer(dialog->gameObject().layer, true);
    dialog->AttachToScrollView(content);
    content.SetActive(true);
    auto& grid = *content.GetComponentInChildren<engine::Grid>(true);
    auto& original = engine::MakeTemplate("UI/layoutParts/AchievementWindow");
    // Keep the reference here: hasSeparator finds the last row by comparing the mission's address
    // with that of missions.back(), which a copy would never match.
    for (auto const& mission : missions) {
        auto& row = engine::AddChild(grid.gameObject(), original);
        row.SetActive(true);
        // A mission that is cleared or over shows no time. An open one shows its end if it has
        // begun, and its start if it hasn't.
        bool const hasBegun = mission.StartTime.Second() < 1, isOn = !mission.IsCleared && !mission.IsTimeOver;
        row.NeedComponent<AchievementWindowBase>().Show(
            {.title = mission.MissionTitle,
             .type = UserGoods::Type(mission.Reward.reward_type),
             .id = mission.Reward.rewardUserGoodsId,
             .count = mission.Reward.reward_count,
             .done = mission.MissionCurrent,
             .required = mission.IsCleared ? 0 : mission.MissionMax,
             .isReceived = mission.IsCleared,
             .hasSeparator = &mission != &missions.back(),
             .timeLeft = !isOn      ? ""
                         : hasBegun ? mission.EndTime.GetShowText("Mission_0062", "Mission_0060", "Mission_0061")
                                    : Text("Mission_0077", {mission.StartTime.LocalTime}),
             .mark = mission.IsTimeOver ? Text("Mission_0078") : ""});
    }
    // The rows are copies of this template, so it can go only after the loop.
    original.Destroy();
    grid.Reposition();
}

void ShowLotteryTweet(std::string_view bannerName) {
    ShowTweetDialog(LotteryReceiveTweetDataTask, AssetLoadPathType::Lottery, bannerName);
}
}  // namespace quivel
