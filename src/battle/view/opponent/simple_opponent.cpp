#include "battle/duel/random_player.h"
#include "battle/rule_types.h"
#include "battle/view/manager/battle_coroutine.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/opponent/enemy_ai.h"

namespace battle {
namespace {
class SimpleOpponent final : public IEnemyAI {
public:
    explicit SimpleOpponent(ShownBattle& battle) : battle_(battle), chance_(std::uint64_t(*battle.SetUp().Seed)) {}
    ~SimpleOpponent() override { StopEnemyAI(); }
    void InitOnGame(BattlePlayerBase& self, BattlePlayerBase&) override { self_ = self; }
    void ExecuteEnemyAI(bool useWait) override {
        StopEnemyAI();
        turn_ = BattleCoroutine::StartCoroutine(PlayTurn(this, useWait));
    }
    bool IsAIExecution() const override { return !turn_.IsDone(); }
    void StopEnemyAI() override { turn_.Stop(); }
    void TurnEnd() override { StopEnemyAI(); }

private:
    // One move after the other, each when the last one has been shown.
    static engine::Routine PlayTurn(SimpleOpponent* self, bool useWait) {
        if (useWait) co_await engine::Seconds(0.5f);
        while (self->IsOnTurn()) {
            while (!self->battle_.VfxMgr->IsEnd()) co_await engine::NextFrame();
            if (!self->IsOnTurn()) co_return;
            if (!self->Act()) co_return;
            co_await engine::Seconds(0.2f);
        }
    }
    bool IsOnTurn() const { return self_->IsSelfTurn && !battle_.GetBattle().IsBattleEnd(); }
    bool Act() {  // false: it has ended its turn
        auto& operate = *battle_.OperateMgr;
        auto const moves = LegalMoves(*self_);
        if (moves.empty() || chance_.Below(12) == 0) {
            battle_.VfxMgr->RegisterSequentialVfx(operate.TurnEndOperation(false));
            return false;
        }
        auto const& move = moves[std::size_t(chance_.Below(int(moves.size())))];
        bool const isEvolve = move.What == Move::Evolve;
        Vfx shown;
        if (move.What == Move::Attack) {
            shown = operate.Attack(*move.Card, *move.Target, false);
        } else if (move.What == Move::Fuse) {
            shown = operate.FusionCard(*move.Card, false, ChooseIngredients(*move.Card, chance_));
        } else {
            auto const choice = ChooseTargets(*move.Card, isEvolve, chance_);
            shown = isEvolve ? operate.EvolutionCard(*move.Card, false, choice.Selected, choice.Ids)
                             : operate.PlayCard(*move.Card, false, choice.Selected, choice.Ids);
        }
        battle_.VfxMgr->RegisterSequentialVfx(std::move(shown));
        return true;
    }

    ShownBattle& battle_;
    Ptr<BattlePlayerBase> self_;
    Chance chance_;
    engine::RunningRoutine turn_;
};
}  // namespace
std::unique_ptr<IEnemyAI> MakeSimpleOpponent(ShownBattle& battle) { return std::make_unique<SimpleOpponent>(battle); }
}  // namespace battle
