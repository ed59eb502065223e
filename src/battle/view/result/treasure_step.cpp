// The treasure box of a campaign. A battle may raise its grade, or open it.
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/panels/reward_base.h"
#include "game/panels/treasure_box.h"
#include "net/requests/battle/match_finish.h"
#include "net/requests/home/rewards_to_show.h"

namespace battle {
using quivel::TreasureBoxCp;

// The box is taken by value, so the routine keeps its own copy while it waits.
static engine::Routine ShowGrowth(quivel::TreasureBoxCpResultInfo box) {
    constexpr int most = TreasureBoxCp::Grades;
    // The old grade may be 0, but the new one is at least 1 because it also picks the opening time
    // at now - 1. A new grade of 0 counts as 1 and reads entry 0.
    int const before = std::clamp(box.BeforeGrade, 0, most), now = std::clamp(box.AfterGrade, 1, most);
    auto const& ids = TreasureBoxCp::GRADE_TO_TREASURE_BOX_ID;
    auto const caption = "TreasureBoxCp_" + std::string(TreasureBoxCp::GetTreasureSpriteName(now));
    std::weak_ptr<int> shown;  // expires when the panel is gone, for whatever reason
    {
        // The callback does nothing but own this value. The block drops the local pointer at its
        // end; if that pointer lived on, the wait below would never finish.
        auto const held = std::make_shared<int>();
        shown = held;
        quivel::TreasureBox::PresentGrowth(quivel::SystemText::Current().Get(caption),
                                           {ids[before], ids[now], TreasureBoxCp::GetGradeSE(now),
                                            TreasureBoxCp::OPEN_TREASURE_BOX_TIME[now - 1] + 0.5f},
                                           [held] {});
    }
    auto const isGone = engine::Until([shown] { return shown.expired(); });
    co_await isGone;
}
static engine::Routine ShowTreasureBox(engine::Ref<BattleResultUIController> result) {
    auto const* const finish = quivel::MatchFinishOf(result->Battle().SetUp().Kind);
    if (!finish || !finish->IsProcessed || result->Battle().GetBattle().IsWatchBattle) co_return;
    auto const box = finish->TreasureBoxCpResultInfo;  // a copy, because the next answer replaces the original
    // Growth comes before opening, and one battle may bring both. A box that has only grown ends
    // the step at the next line.
    if (box.IsPlayGradeUpAnimation()) co_await ShowGrowth(box);
    if (!box.IsBoxOpened()) co_return;
    auto* const dialog = quivel::RewardBase::CreateDialog(quivel::SystemText::Current().Get("TreasureBoxCp_0026"),
                                                          quivel::RewardsToShow(box.RewardDataList));
    if (!dialog) co_return;
    // The wait ends when the Ref no longer finds the dialog, so no callback for closing is needed.
    auto const isClosed = engine::Until([open = engine::Ref(*dialog)] { return !open; });
    co_await isClosed;
}
const ResultStep TreasureBoxStep{ResultMoment::AfterRewards, ShowTreasureBox};
}  // namespace battle
