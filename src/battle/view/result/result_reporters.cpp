// Who tells the server of a battle's end, and knows what it has answered.
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/puzzle/puzzle_battle_manager.h"
#include "battle/view/result/result_parts.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "net/ask_server.h"
#include "net/requests/battle/match_finish.h"
#include "net/requests/quest/quest_tasks.h"

namespace battle {
using quivel::GameMgr;
using Type = quivel::DataMgr::BattleType;

namespace {
template <auto& slot>
auto* RecordIn() {
    return slot ? &*slot : nullptr;
}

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
                                         .account = {battle.GetMissionNecessaryInfo(), data.RecoveryData}}));
    }
    const quivel::BattleFinishDetail* Data() const override { return RecordIn<quivel::Data::PracticeFinish>(); }
};
struct PracticePuzzleResultReporter final : RequestReporter {
    void Report(bool isWin) override {
        auto const& puzzle = dynamic_cast<PuzzleBattleManager&>(*ShownBattle::GetIns());
        quivel::Data::PracticePuzzleFinishData.Reset();
        Send(quivel::PracticePuzzleBattleFinish(puzzle.PuzzleQuestData->Id, puzzle.RetryCount, isWin));
    }
    const quivel::BattleFinishDetail* Data() const override {
        return RecordIn<quivel::Data::PracticePuzzleFinishData>();
    }
};
struct QuestResultReporter final : RequestReporter {
    void Report(bool isWin) override {
        auto const& data = GameMgr::GetIns()->GetDataMgr();
        auto& battle = *ShownBattle::GetIns();
        auto const& side = *battle.GetBattle().BattlePlayer;
        quivel::Data::QuestFinish.Reset();
        if (auto const* puzzle = dynamic_cast<const PuzzleBattleManager*>(&battle))
            return Send(quivel::QuestPuzzleFinishTask(puzzle->PuzzleQuestData->Id, isWin, puzzle->RetryCount));
        using Kind = quivel::DeckAttributeType;
        quivel::QuestFinishTaskParam told{.deck_no = data.GetSelectDeckId(),
                                          .is_win = isWin,
                                          .deck_format = data.GetSelectDeckFormat(),
                                          .is_prebuild_deck = data.IsLastSelectDeckAttributeType(Kind::BuildDeck),
                                          .is_trial_deck = data.IsLastSelectDeckAttributeType(Kind::TrialDeck),
                                          .total_turn = side.Turn,
                                          .isFirst = battle.GetBattle().IsFirst,
                                          .account = {battle.GetMissionNecessaryInfo(), data.RecoveryData}};
        if (data.m_BattleType == Type::BossRushQuest && data.BossRushBattleData) {
            told.quest_stage_id = data.BossRushBattleData->QuestStageId;
            auto const& leader = side.Class();
            return Send(quivel::BossRushFinishTask({leader.Life(), leader.MaxLife(), std::move(told)}));
        }
        if (data.QuestBattleData) told.quest_stage_id = data.QuestBattleData->QuestStageId;
        Send(quivel::QuestFinishTask(std::move(told)));
    }
    const quivel::BattleFinishDetail* Data() const override { return RecordIn<quivel::Data::QuestFinish>(); }
};
struct SilentReporter final : IBattleResultReporter {  // battles that nobody keeps account of
    void Report(bool) override {}
    bool IsEnd() const override { return true; }
    const quivel::BattleFinishDetail* Data() const override { return &quivel::BattleFinishDetail::Nothing(); }
};

// ---- battles against others. Their own end has told the server, before the result comes.
struct MatchResultReporter : IBattleResultReporter {
    using Find = const quivel::MatchFinishBase* (*)();  // none: no answer has come
    explicit MatchResultReporter(Find find) : find_(find) {}
    void Report(bool) override {}
    bool IsEnd() const override { return find_(); }
    const quivel::BattleFinishDetail* Data() const override {
        auto const* record = find_();
        return record && record->IsProcessed ? record : nullptr;
    }

private:
    Find find_;
};
struct RoomMatchResultReporter final : MatchResultReporter {  // friends' battles teach a class nothing
    using MatchResultReporter::MatchResultReporter;
    void Report(bool) override { isEnd_ = true; }
    bool IsEnd() const override { return isEnd_; }
    const quivel::BattleFinishDetail* Data() const override {
        auto const* record = MatchResultReporter::Data();
        if (!record) return nullptr;
        withoutExperience_ = *record;
        withoutExperience_.get_class_chara_experience = 0;
        return &withoutExperience_;
    }

private:
    bool isEnd_ = false;
    mutable quivel::BattleFinishDetail withoutExperience_;
};
template <auto& slot>
const quivel::MatchFinishBase* MatchIn() {
    return RecordIn<slot>();
}
template <class T>
std::unique_ptr<IBattleResultReporter> Make() {
    return std::make_unique<T>();
}
}  // namespace

std::unique_ptr<IBattleResultReporter> MakeReporter() {
    using namespace quivel;
    auto const match = [](auto find) { return std::make_unique<MatchResultReporter>(find); };
    switch (GameMgr::GetIns()->GetDataMgr().m_BattleType) {
        case Type::Practice:
            return ShownBattle::GetIns()->GetBattle().IsPuzzleQuest ? Make<PracticePuzzleResultReporter>()
                                                                    : Make<PracticeResultReporter>();
        case Type::Quest:
        case Type::BossRushQuest:
            return Make<QuestResultReporter>();
        case Type::RankBattle:
            return match(MatchIn<Data::RankMatchFinish>);
        case Type::FreeBattle:
            return match(MatchIn<Data::FreeMatchFinish>);
        case Type::TwoPick:
        case Type::Sealed:
            return match(MatchIn<Data::ArenaBattleFinish>);
        case Type::ColosseumNormal:
        case Type::ColosseumTwoPick:
        case Type::ColosseumHof:
        case Type::ColosseumWindFall:
            return match(MatchIn<Data::ColosseumBattleFinish>);
        case Type::RoomBattle:
        case Type::RoomTwoPick:
        case Type::TwoPickBackdraft:
            return std::make_unique<RoomMatchResultReporter>(MatchIn<Data::RoomMatchFinish>);
        default:
            return Make<SilentReporter>();
    }
}
}  // namespace battle
