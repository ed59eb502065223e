// Opens a chest from the campaign when the player arrives at home, and shows its contents. If that fails, home stays as
// it is, and the chest opens on the next visit.
#include "game/panels/reward_base.h"
#include "game/panels/treasure_box.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/home/treasure/treasure_box_cp_dialog.h"
#include "screens/shared/texts.h"

namespace quivel {
static std::weak_ptr<void> opening;
bool IsTreasureBoxOpening() { return !opening.expired(); }
using Held = std::shared_ptr<void>;
Held HoldRupyCount() {
    if (auto held = opening.lock()) return held;  // another box is being opened, too
    Held held(UIManager::GetInstance(), [](void*) {
        if (auto* const ui = UIManager::GetInstance()) ui->UpDateRupyNum();
    });
    opening = held;
    return held;
}

static void CreateTreasureBoxCpRewardDialog(const OpenedTreasureBox& box) {
    if (!box.RewardDataList.empty())
        RewardBase::CreateDialog(Text("TreasureBoxCp_0001"), RewardsToShow(box.RewardDataList));
}
static engine::Routine RunOpenBoxEffect(OpenedTreasureBox box, Held held) {
    auto* const ui = UIManager::GetInstance();
    co_await engine::Until([ui] { return !ui->isFading() && !ui->isOpenDialog(); });
    if (!ui->IsCurrentScene(ViewScene::MyPage)) {  // the player has already left home
        CreateTreasureBoxCpRewardDialog(box);
        co_return;
    }
    int const grade = std::clamp(box.Grade, 0, TreasureBoxCp::Grades);
    TreasureBox::Present(Text("TreasureBoxCp_0026"), TreasureBoxCp::GRADE_TO_TREASURE_BOX_ID[grade],
                         [box, held] { CreateTreasureBoxCpRewardDialog(box); });
}
void OpenTreasureBoxCpTreasureBox() {
    if (!Data::TreasureBoxCp || !std::exchange(Data::TreasureBoxCp->IsReceivable, false)) return;
    auto const task = MypageTreasureBoxCpOpenTask();
    auto const open = [answer = &task->answer, held = HoldRupyCount()] {
        UIManager::GetInstance()->Run(RunOpenBoxEffect(*answer, held));
    };
    AskServer(task, open, {});
}
}  // namespace quivel
