// Quests and boss rushes.
#include "battle/rule_types.h"
#include "battle/view/manager/battle_kinds.h"
#include "battle/view/manager/single_battle_mgr.h"
#include "battle/view/result/quest/quest_steps.h"
#include "battle/view/result/reporters.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "net/requests/quest/quest_tasks.h"

namespace battle {
namespace {
quivel::QuestFinishTaskParam ToldOfQuest(const ShownBattle& battle, bool isWin) {
    auto const& data = quivel::GameMgr::GetIns()->GetDataMgr();
    using Kind = quivel::DeckAttributeType;
    return {.quest_stage_id = battle.SetUp().QuestStageId,
            .deck_no = data.GetSelectDeckId(),
            .is_win = isWin,
            .deck_format = data.GetSelectDeckFormat(),
            .is_prebuild_deck = data.IsLastSelectDeckAttributeType(Kind::BuildDeck),
            .is_trial_deck = data.IsLastSelectDeckAttributeType(Kind::TrialDeck),
            .total_turn = battle.GetBattle().BattlePlayer->Turn,
            .isFirst = battle.GetBattle().IsFirst,
            .account = AccountOfBattle()};
}
struct QuestReporter final : RequestReporter {
    void Report(bool isWin) override {
        quivel::Data::QuestFinish.Reset();
        quivel::Data::LastQuest.Set({ShownBattle::GetIns()->SetUp().QuestStageId});
        Send(quivel::QuestFinishTask(ToldOfQuest(*ShownBattle::GetIns(), isWin)));
    }
    const quivel::BattleFinishDetail* Data() const override { return RecordIn<quivel::Data::QuestFinish>(); }
};
struct BossRushReporter final : RequestReporter {
    void Report(bool isWin) override {
        auto const& battle = *ShownBattle::GetIns();
        auto const& leader = battle.GetBattle().BattlePlayer->Class();
        quivel::Data::QuestFinish.Reset();
        Send(quivel::BossRushFinishTask({leader.Life(), leader.MaxLife(), ToldOfQuest(battle, isWin)}));
    }
    const quivel::BattleFinishDetail* Data() const override { return RecordIn<quivel::Data::QuestFinish>(); }
};
}  // namespace

const BattleKind QuestKind{
    .Make = MakeSingleBattle,
    .Result = {.reporter = MakeReporter<QuestReporter>, .selector = MakeQuestWaysOn, .sequence = {.steps = QuestSteps}},
    .Deck = BattleKind::Keeps::Choice};
const BattleKind BossRushKind{.Make = MakeSingleBattle,
                              .Result = {.reporter = MakeReporter<BossRushReporter>,
                                         .selector = MakeQuestWaysOn,
                                         .sequence = {.steps = QuestSteps}},
                              .Deck = BattleKind::Keeps::Choice};
}  // namespace battle
