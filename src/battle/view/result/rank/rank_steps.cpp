/*
 * Defines the steps for the winner's box and the rank panel as coroutines. ShowRankArea creates
 * the panel, and ShowRank later finds it again in the result; if none was made, that step ends at
 * once.
 */
#include "battle/view/result/rank/rank_steps.h"

#include "battle/view/manager/shown_battle.h"
#include "battle/view/opening/winner_reward.h"
#include "battle/view/result/rank/rank_match_battle_result.h"
#include "battle/view/result/reporters.h"
#include "battle/view/result/room_below_class.h"
#include "game/panels/treasure_box.h"

namespace battle {
static engine::Routine OpenWinnersBox(engine::Ref<BattleResultUIController> result) {
    auto const reward = AnnouncedReward(result->Battle());
    if (!reward || !result->IsWin || result->IsDraw) co_return;
    std::weak_ptr<int> chest;  // expires when the chest is gone, for whatever reason
    {
        // The callback holds the only lasting reference. The inner block drops the local one
        // before the wait; otherwise the chest would never expire and the result would hang.
        auto const held = std::make_shared<int>();
        chest = held;
        quivel::TreasureBox::Present(reward->RewardString, reward->RewardGrade - 1, [held] {});
    }
    auto const isGone = engine::Until([chest] { return chest.expired(); });
    co_await isGone;
}
const ResultStep WinnerRewardStep{ResultMoment::BeforeRewards, OpenWinnersBox};

static engine::Routine ShowRankArea(engine::Ref<BattleResultUIController> result) {
    auto const* const finish = RecordIn<quivel::Data::RankMatchFinish>();
    // Spectators and battles without a processed answer get no panel.
    if (!finish || !finish->IsProcessed || result->Battle().GetBattle().IsWatchBattle) co_return;
    auto& rank = RankMatchBattleResult::Make(*result, *finish);
    if (rank.NeedsBattlePoints()) MakeRoomBelowClass(*result);
    rank.ComeIn();
}
const ResultStep RankAreaStep{ResultMoment::WithClass, ShowRankArea};

static engine::Routine ShowRank(engine::Ref<BattleResultUIController> result) {
    if (auto* const rank = RankMatchBattleResult::Of(*result)) co_await rank->ShowResult();
}
const ResultStep RankStep{ResultMoment::AfterClassExperience, ShowRank};
}  // namespace battle
