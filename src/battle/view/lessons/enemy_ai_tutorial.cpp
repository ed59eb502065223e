// The opponent of a lesson doesn't think: each of his turns is a list of moves, made as soon as the last one has been
// shown.
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/view/lessons/tutorial_battle_mgr.h"
#include "battle/view/manager/battle_coroutine.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/opponent/enemy_ai.h"

namespace battle {
namespace {
class EnemyAITutorial final : public IEnemyAI {
public:
    explicit EnemyAITutorial(TutorialBattleMgr& battle) : battle_(battle) {}
    ~EnemyAITutorial() override { StopEnemyAI(); }
    void ExecuteEnemyAI(bool) override {
        StopEnemyAI();
        turn_ = BattleCoroutine::StartCoroutine(ExecuteCurrentTurnActions(this));
    }
    void StopEnemyAI() override { turn_.Stop(); }

private:
    static engine::Routine ExecuteCurrentTurnActions(EnemyAITutorial* self) {
        constexpr float shortWait = 0.5f, longWait = 2.5f;
        auto const& turns = self->battle_.Script().EnemyActions;
        auto const number = self->turns_++;
        auto const steps = number < turns.size() ? turns[number] : TutorialSingleTurnActions();
        for (auto const& step : steps) {
            do co_await engine::Seconds(shortWait);
            while (self->IsBusy());
            self->Execute(step);
        }
        do co_await engine::Seconds(shortWait);
        while (self->IsBusy());
        co_await engine::Seconds(longWait);
        if (!self->battle_.GetBattle().IsBattleEnd()) self->Show(self->battle_.OperateMgr->TurnEndOperation(false));
    }
    bool IsBusy() const { return battle_.GetBattle().IsBattleEnd() || !battle_.VfxMgr->IsEnd() || *isShowingPopup_; }
    void Show(Vfx vfx) { battle_.VfxMgr->RegisterSequentialVfx(std::move(vfx)); }
    static BattleCardBase* Find(const CardList& cards, int id) {
        for (auto& card : cards)
            if (card.BaseCardId() == id) return &card;
        return nullptr;
    }
    // Who isn't there is passed over: the script goes on.
    void Execute(const TutorialAction& step) {
        auto const& self = *battle_.GetBattle().BattleEnemy;
        auto const& player = *battle_.GetBattle().BattlePlayer;
        auto& operate = *battle_.OperateMgr;
        if (step.actionType == ActionType::PLAY) {
            auto* card = Find(self.HandCardList, step.targetCardID1);
            if (!card) return;
            CardList chosen;
            if (!GetSelectTypeSkill(*card).empty()) {
                CardList all = player.ClassAndInPlayCardList;
                all.AddAll(self.ClassAndInPlayCardList);
                if (auto* target = Find(all, step.targetCardID2)) chosen.Add(*target);
            }
            Show(
                operate.InitSetCard(*card, false, {.isSelect = !chosen.Empty(), .registerDirectlyToVfxManager = true}));
            Show(operate.PlayCard(*card, false, chosen));
        } else if (step.actionType == ActionType::ATTACK) {
            auto* attacker = Find(self.InPlayCards(), step.targetCardID1);
            auto* target = Find(player.ClassAndInPlayCardList, step.targetCardID2);
            if (attacker && target) Show(operate.Attack(*attacker, *target, false));
        } else if (step.actionType == ActionType::EVOLVE) {
            if (auto* card = Find(self.InPlayCards(), step.targetCardID1)) Show(operate.EvolutionCard(*card, false));
        } else if (step.actionType == ActionType::POPUP) {
            *isShowingPopup_ = true;
            battle_.DisplayTutorialPopup(0.5f, [isShowing = isShowingPopup_] { *isShowing = false; });
        }
    }

    TutorialBattleMgr& battle_;
    std::size_t turns_ = 0;
    std::shared_ptr<bool> isShowingPopup_ = std::make_shared<bool>(false);  // the dialog may outlive the battle
    engine::RunningRoutine turn_;
};
}  // namespace
std::unique_ptr<IEnemyAI> MakeScriptedOpponent(TutorialBattleMgr& battle) {
    return std::make_unique<EnemyAITutorial>(battle);
}
}  // namespace battle
