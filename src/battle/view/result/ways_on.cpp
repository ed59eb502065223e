#include "battle/view/result/ways_on.h"

#include "battle/view/manager/battle_kinds.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/s_battle_load.h"
#include "engine/tween/tween.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
using quivel::SeType, quivel::UIManager;

void EndBattle(quivel::ViewScene scene) {
    auto const* battle = ShownBattle::GetIns();
    if (battle && battle->Loader && battle->Loader->BattleControl) battle->Loader->BattleControl->BattleEnd(scene);
}
static void LeaveThen(std::function<void()> next) {
    auto* ui = UIManager::GetInstance();
    ui->CreatFadeClose([ui, next = std::move(next)] { ui->StartRoutine(BattleControl::BattleEnd(next)); });
}

void RowOfButtons::Show() {
    auto& row = *result_.ButtonGrid;
    row.SetActive(true);
    engine::tween::MoveFrom(row,
                            {.vector = row.LocalPosition() - engine::Vec3(0, 200, 0), .time = 0.5f, .isLocal = true});
}
bool RowOfButtons::AndroidBackKeyEvent() {
    MoveHome();
    return true;
}
void RowOfButtons::MoveHome() {
    if (!result_.Leave()) return;
    ShownBattle::Sound().PlaySe(SeType::SYS_BTN_CANCEL_TRANS);
    EndBattle(home_);
}
void RowOfButtons::Ask(const ResultActions::Action& action) {
    if (std::exchange(*isAsking_, true)) return;
    ShownBattle::Sound().PlaySe(SeType::SYS_COMMON_BUTTON);
    auto const leave = [result = engine::Ref(result_)](std::function<void()> next) {
        if (result && result->Leave()) LeaveThen(std::move(next));
    };
    action(leave, [asking = isAsking_] { *asking = false; });
}

namespace {
struct UsualWaysOn final : RowOfButtons {
    explicit UsualWaysOn(BattleResultUIController& result) : RowOfButtons(result, quivel::ViewScene::MyPage) {}
    void Setup(bool) override {
        result_.SetButton(result_.HomeBtnObj, "Battle_0202", [this] { MoveHome(); });
        auto const again = KindOf(result_.Battle().SetUp()).Again;
        if (again && ResultActions::Get().*again)
            result_.SetButton(result_.RetryBtnObj, "Battle_0204", [this, again] { Ask(ResultActions::Get().*again); });
    }
};
}  // namespace
std::unique_ptr<INextSceneSelector> MakeUsualWaysOn(BattleResultUIController& result) {
    return std::make_unique<UsualWaysOn>(result);
}
}  // namespace battle
