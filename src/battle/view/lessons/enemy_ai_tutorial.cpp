// The opponent in lessons. It plays a fixed list of moves in each turn, one after the other.
#include "battle/rule_types.h"
#include "battle/view/lessons/tutorial_battle_mgr.h"
#include "battle/view/operate/operation_source.h"
#include "battle/view/opponent/enemy_ai.h"

namespace battle {
namespace {
class EnemyAITutorial final : public IEnemyAI, IOperationSource {
public:
    explicit EnemyAITutorial(TutorialBattleMgr& battle) : battle_(battle), turns_(battle, *this, false) {}
    ~EnemyAITutorial() override { StopEnemyAI(); }
    void ExecuteEnemyAI(bool) override {
        constexpr OperationPace pace{.AroundOperation = 0.25f, .BeforeTurnEnd = 2.5f};
        auto const& turns = battle_.Script().EnemyActions;
        steps_ = begun_ < turns.size() ? turns[begun_] : TutorialSingleTurnActions();
        ++begun_;
        done_ = 0;
        turns_.PlayTurn(pace);
    }
    bool IsAIExecution() const override { return turns_.IsPlaying(); }
    void StopEnemyAI() override { turns_.Stop(); }

private:
    // Skips moves whose card doesn't exist.
    std::optional<Operation> Next() override {
        while (!*isShowingPopup_ && done_ < steps_.size()) {
            auto const& step = steps_[done_++];
            if (auto operation = OperationOf(step, *battle_.GetBattle().BattleEnemy)) return operation;
            if (step.actionType != ActionType::POPUP) continue;
            *isShowingPopup_ = true;
            battle_.DisplayTutorialPopup(0.5f, [isShowing = isShowingPopup_] { *isShowing = false; });
        }
        return *isShowingPopup_ ? std::nullopt : std::optional(EndOfTurn(false));
    }

    TutorialBattleMgr& battle_;
    TutorialSingleTurnActions steps_;  // the moves of the current turn
    std::size_t begun_ = 0, done_ = 0;
    // shared, because the dialog may outlive the battle
    std::shared_ptr<bool> isShowingPopup_ = std::make_shared<bool>(false);
    OperationPlayer turns_;
};
}  // namespace
std::unique_ptr<IEnemyAI> MakeScriptedOpponent(TutorialBattleMgr& battle) {
    return std::make_unique<EnemyAITutorial>(battle);
}
}  // namespace battle
