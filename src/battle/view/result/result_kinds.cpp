// Which battle ends how.
#include "battle/rule_types.h"
#include "battle/view/lessons/tutorial_result.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/puzzle/puzzle_battle_manager.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/s_battle_load.h"
#include "engine/tween/tween.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
using quivel::GameMgr, quivel::SeType;

namespace {
// ---- the ways on
void EndBattle(quivel::ViewScene scene) {
    auto const& loader = ShownBattle::GetIns()->Loader;
    if (loader && loader->BattleControl) loader->BattleControl->BattleEnd(scene);
}
// The row of buttons comes in from below; the back key is the one that leads home.
struct RowOfButtons : INextSceneSelector {
    RowOfButtons(BattleResultUIController& result, quivel::ViewScene home) : result_(result), home_(home) {}
    void Show() override {
        auto& row = *result_.ButtonGrid;
        row.SetActive(true);
        engine::tween::MoveFrom(
            row, {.vector = row.LocalPosition() - engine::Vec3(0, 200, 0), .time = 0.5f, .isLocal = true});
    }
    bool AndroidBackKeyEvent() override {
        MoveHome();
        return true;
    }

protected:
    void MoveHome() {
        if (!result_.Leave()) return;
        GameMgr::GetIns()->GetSoundMgr().PlaySe(SeType::SYS_BTN_CANCEL_TRANS);
        EndBattle(home_);
    }
    void Ask(const ResultActions::Action& action) {
        if (std::exchange(*isAsking_, true)) return;
        GameMgr::GetIns()->GetSoundMgr().PlaySe(SeType::SYS_COMMON_BUTTON);
        auto const leave = [result = engine::Ref(result_)](std::function<void()> next) {
            if (result && result->Leave()) LeaveThen(std::move(next));
        };
        action(leave, [asking = isAsking_] { *asking = false; });
    }
    BattleResultUIController& result_;

private:
    static void LeaveThen(std::function<void()> next) {
        auto* ui = quivel::UIManager::GetInstance();
        ui->CreatFadeClose([ui, next = std::move(next)] { ui->StartRoutine(BattleControl::BattleEnd(next)); });
    }
    quivel::ViewScene home_;
    std::shared_ptr<bool> isAsking_ = std::make_shared<bool>(false);
};
struct PracticeNextSceneSelector final : RowOfButtons {
    explicit PracticeNextSceneSelector(BattleResultUIController& result)
        : RowOfButtons(result, quivel::ViewScene::MyPage) {}
    void Setup(bool) override {
        result_.SetButton(result_.HomeBtnObj, "Battle_0202", [this] { MoveHome(); });
        if (ResultActions::Get().playAgain)
            result_.SetButton(result_.RetryBtnObj, "Battle_0204", [this] { Ask(ResultActions::Get().playAgain); });
    }
};
struct PracticePuzzleNextSceneSelector final : RowOfButtons {
    explicit PracticePuzzleNextSceneSelector(BattleResultUIController& result)
        : RowOfButtons(result, quivel::ViewScene::PracticePuzzle) {}
    void Setup(bool) override {
        result_.SetButton(result_.HomeBtnObj, "Battle_0516", [this] { MoveHome(); });
        if (!ResultActions::Get().chooseOtherPuzzle) return;
        auto& other = result_.MissionBtnObj.Button->gameObject();  // where others play again
        other.SetLocalPosition(result_.RetryBtnObj.Button->gameObject().LocalPosition());
        result_.SetButton(result_.MissionBtnObj, "Puzzle_QuestSelect_Button",
                          [this] { Ask(ResultActions::Get().chooseOtherPuzzle); });
    }
};

template <class T>
std::unique_ptr<INextSceneSelector> MakeSelector(BattleResultUIController& result) {
    return std::make_unique<T>(result);
}
}  // namespace

const ResultKind& KindOfResult(bool isWin) {
    if (auto const* lesson = KindOfLessonResult(isWin)) return *lesson;
    static ResultKind const battle{MakeReporter, MakeSelector<PracticeNextSceneSelector>, {}};
    static ResultKind const puzzle{MakeReporter, MakeSelector<PracticePuzzleNextSceneSelector>, {}};
    // Whoever gives a puzzle up is back at their list at once.
    static ResultKind const lostPuzzle{
        MakeReporter, nullptr, {.isShort = true, .leave = [](bool) { EndBattle(quivel::ViewScene::PracticePuzzle); }}};
    if (!ShownBattle::GetIns()->GetBattle().IsPuzzleQuest) return battle;
    return isWin ? puzzle : lostPuzzle;
}
}  // namespace battle
