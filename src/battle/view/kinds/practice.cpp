// Practice: any deck against the AI.
#include "battle/rule_types.h"
#include "battle/view/manager/battle_kinds.h"
#include "battle/view/manager/single_battle_mgr.h"
#include "battle/view/result/reporters.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/player/side_leader.h"

namespace battle {
namespace {
struct PracticeReporter final : RequestReporter {
    void Report(bool isWin) override {
        auto const& data = quivel::GameMgr::GetIns()->GetDataMgr();
        auto const& battle = *ShownBattle::GetIns();
        auto const& side = *battle.GetBattle().BattlePlayer;
        quivel::Data::PracticeFinish.Reset();
        Send(quivel::PracticeFinishTask({.deck_no = data.GetSelectDeckId(),
                                         .is_win = isWin,
                                         .evolve_count = side.CumulativeEvolutionCount,
                                         .total_turn = side.Turn,
                                         .enemy_class_id = battle.Leader(false).ClassId(),
                                         .difficulty = battle.SetUp().Opponent.difficulty,
                                         .deck_format = data.GetSelectDeckFormat(),
                                         .class_id = battle.Leader(true).ClassId(),
                                         .account = AccountOfBattle()}));
    }
    const quivel::BattleFinishDetail* Data() const override { return RecordIn<quivel::Data::PracticeFinish>(); }
};
}  // namespace

const BattleKind PracticeKind{
    .Make = MakeSingleBattle,
    .Result = {.reporter = MakeReporter<PracticeReporter>, .sequence = {.steps = LotteryAndPassSteps}},
    .Again = &ResultActions::practiceAgain,
    .Deck = BattleKind::Keeps::Choice,
    .IsOnAnyStage = true};
}  // namespace battle
