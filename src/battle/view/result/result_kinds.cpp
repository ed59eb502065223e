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
#include "net/ask_server.h"

namespace battle {
using quivel::GameMgr, quivel::SeType;

namespace {
// ---- telling the server. Its answer makes the record anew: what an older battle has left there doesn't count.
struct RequestReporter : IBattleResultReporter {
    void Send(quivel::TaskPtr task) {
        auto const end = [ended = ended_] { *ended = true; };
        quivel::AskServer(std::move(task), end, end);
    }
    bool IsEnd() const override { return *ended_; }

private:
    std::shared_ptr<bool> ended_ = std::make_shared<bool>(false);
};
struct PracticeResultReporter final : RequestReporter {
    void Report(bool isWin) override {
        auto const& data = GameMgr::GetIns()->GetDataMgr();
        auto& battle = *ShownBattle::GetIns();
        auto const& side = *battle.GetBattle().BattlePlayer;
        quivel::Data::PracticeFinish.Reset();
        Send(quivel::PracticeFinishTask({.deck_no = data.GetSelectDeckId(),
                                         .is_win = isWin,
                                         .evolve_count = side.CumulativeEvolutionCount,
                                         .total_turn = side.Turn,
                                         .enemy_class_id = data.GetEnemyClassId(),
                                         .difficulty = data.m_EnemyAIDifficulty,
                                         .deck_format = data.GetSelectDeckFormat(),
                                         .class_id = data.GetPlayerClassId(),
                                         .mission = battle.GetMissionNecessaryInfo(),
                                         .recovery_data = data.RecoveryData}));
    }
    const quivel::BattleFinishDetail* Data() const override {
        return quivel::Data::PracticeFinish ? &*quivel::Data::PracticeFinish : nullptr;
    }
};
struct PracticePuzzleResultReporter final : RequestReporter {
    void Report(bool isWin) override {
        auto const& puzzle = dynamic_cast<PuzzleBattleManager&>(*ShownBattle::GetIns());
        quivel::Data::PracticePuzzleFinishData.Reset();
        Send(quivel::PracticePuzzleBattleFinish(puzzle.PuzzleQuestData->Id, puzzle.RetryCount, isWin));
    }
    const quivel::BattleFinishDetail* Data() const override {
        return quivel::Data::PracticePuzzleFinishData ? &*quivel::Data::PracticePuzzleFinishData : nullptr;
    }
};
struct SilentReporter final : IBattleResultReporter {  // battles that nobody keeps account of
    void Report(bool) override {}
    bool IsEnd() const override { return true; }
    const quivel::BattleFinishDetail* Data() const override {
        static quivel::BattleFinishDetail const nothing{std::make_shared<const engine::Json>(engine::Json::EmptyObject())};
        return &nothing;
    }
};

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
        engine::tween::MoveFrom(row, {.vector = row.LocalPosition() - engine::Vec3(0, 200, 0), .time = 0.5f, .isLocal = true});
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
    explicit PracticeNextSceneSelector(BattleResultUIController& result) : RowOfButtons(result, quivel::ViewScene::MyPage) {}
    void Setup(bool) override {
        result_.SetButton(result_.HomeBtnObj, "Battle_0202", [this] { MoveHome(); });
        if (ResultActions::Get().playAgain) result_.SetButton(result_.RetryBtnObj, "Battle_0204", [this] { Ask(ResultActions::Get().playAgain); });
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
        result_.SetButton(result_.MissionBtnObj, "Puzzle_QuestSelect_Button", [this] { Ask(ResultActions::Get().chooseOtherPuzzle); });
    }
};

template <class T, class Base, class... A>
std::unique_ptr<Base> MakeResultPart(A... a) {
    return std::make_unique<T>(a...);
}
}  // namespace

const ResultKind& KindOfResult(bool isWin) {
    if (auto const* lesson = KindOfLessonResult(isWin)) return *lesson;
    static ResultKind const practice{MakeResultPart<PracticeResultReporter, IBattleResultReporter>,
                                     MakeResultPart<PracticeNextSceneSelector, INextSceneSelector, BattleResultUIController&>,
                                     {.isLotteryBefore = true}};
    static ResultKind const other{MakeResultPart<SilentReporter, IBattleResultReporter>,
                                  MakeResultPart<PracticeNextSceneSelector, INextSceneSelector, BattleResultUIController&>,
                                  {}};
    static ResultKind const puzzle{MakeResultPart<PracticePuzzleResultReporter, IBattleResultReporter>,
                                   MakeResultPart<PracticePuzzleNextSceneSelector, INextSceneSelector, BattleResultUIController&>,
                                   {.isLotteryBefore = true}};
    // Whoever gives a puzzle up is back at their list at once.
    static ResultKind const lostPuzzle{MakeResultPart<PracticePuzzleResultReporter, IBattleResultReporter>, nullptr,
                                       {.isShort = true, .leave = [](bool) { EndBattle(quivel::ViewScene::PracticePuzzle); }}};
    if (ShownBattle::GetIns()->GetBattle().IsPuzzleQuest) return isWin ? puzzle : lostPuzzle;
    using Type = quivel::DataMgr::BattleType;
    return GameMgr::GetIns()->GetDataMgr().m_BattleType == Type::Practice ? practice : other;
}
}  // namespace battle
