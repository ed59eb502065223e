#include "battle/duel/random_player.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operation_source.h"
#include "battle/view/opponent/enemy_ai.h"

namespace battle {
namespace {
class SimpleOpponent final : public IEnemyAI, IOperationSource {
public:
    explicit SimpleOpponent(ShownBattle& battle)
        : battle_(battle), chance_(std::uint64_t(*battle.SetUp().Seed)), turns_(battle, *this, false) {}
    ~SimpleOpponent() override { StopEnemyAI(); }
    void ExecuteEnemyAI(bool useWait) override { turns_.PlayTurn({useWait ? 0.2f : 0}); }
    bool IsAIExecution() const override { return turns_.IsPlaying(); }
    void StopEnemyAI() override { turns_.Stop(); }
    void TurnEnd() override { StopEnemyAI(); }

private:
    std::optional<Operation> Next() override { return ChooseNext(battle_.GetBattle(), chance_); }

    ShownBattle& battle_;
    Chance chance_;
    OperationPlayer turns_;
};
}  // namespace
std::unique_ptr<IEnemyAI> MakeSimpleOpponent(ShownBattle& battle) { return std::make_unique<SimpleOpponent>(battle); }
}  // namespace battle
