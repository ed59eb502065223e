// Which battle ends how.
#include "battle/rule_types.h"
#include "battle/view/lessons/tutorial_result.h"
#include "battle/view/manager/shown_battle.h"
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
struct PracticeNextSceneSelector final : INextSceneSelector {
    explicit PracticeNextSceneSelector(BattleResultUIController& result) : result_(result) {}
    void Setup(bool) override {
        result_.SetButton(result_.HomeBtnObj, "Battle_0202", [this] { MoveToMyPage(); });
        if (ResultActions::Get().playAgain) result_.SetButton(result_.RetryBtnObj, "Battle_0204", [this] { PlayAgain(); });
    }
    void Show() override {
        auto& row = *result_.ButtonGrid;
        row.SetActive(true);
        engine::tween::MoveFrom(row, {.vector = row.LocalPosition() - engine::Vec3(0, 200, 0), .time = 0.5f, .isLocal = true});
    }
    bool AndroidBackKeyEvent() override {
        MoveToMyPage();
        return true;
    }

private:
    void MoveToMyPage() {
        if (!result_.Leave()) return;
        GameMgr::GetIns()->GetSoundMgr().PlaySe(SeType::SYS_BTN_CANCEL_TRANS);
        EndBattle(quivel::ViewScene::MyPage);
    }
    void PlayAgain() {
        if (!result_.Leave()) return;
        GameMgr::GetIns()->GetSoundMgr().PlaySe(SeType::SYS_COMMON_BUTTON);
        auto* ui = quivel::UIManager::GetInstance();
        ui->CreatFadeClose([ui] { ui->StartRoutine(BattleControl::BattleEnd(ResultActions::Get().playAgain)); });
    }
    BattleResultUIController& result_;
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
    using Type = quivel::DataMgr::BattleType;
    return GameMgr::GetIns()->GetDataMgr().m_BattleType == Type::Practice ? practice : other;
}
}  // namespace battle
