// Puzzles as kinds of battle, in practice and in quests.
#include "battle/view/manager/battle_kinds.h"
#include "battle/view/puzzle/puzzle_battle_manager.h"
#include "battle/view/result/quest/quest_steps.h"
#include "battle/view/result/reporters.h"
#include "battle/view/result/ways_on.h"
#include "net/requests/quest/quest_tasks.h"

namespace battle {
namespace {
std::unique_ptr<ShownBattle> MakePuzzle(BattleContents contents) {
    return std::make_unique<PuzzleBattleManager>(std::move(contents));
}

struct PuzzleReporter final : RequestReporter {
    // Fixes which of the two records Data will read, then empties both and sends the request. The
    // running battle has to be a puzzle: the cast to a reference throws std::bad_cast for another
    // kind.
    void Report(bool isWin) override {
        auto const& puzzle = dynamic_cast<PuzzleBattleManager&>(*ShownBattle::GetIns());
        int const id = puzzle.PuzzleQuestData->Id;
        // Data chooses its record by this flag. Until Report has run it is false, and Data would
        // look at the practice record.
        isOfQuest_ = puzzle.SetUp().Is(BattleTraits::Quests);
        // Both records are emptied whichever request follows, so Data can't return what an earlier
        // puzzle left there.
        quivel::Data::PracticePuzzleFinishData.Reset();
        quivel::Data::QuestFinish.Reset();
        // The two requests take the result and the retry count in opposite orders.
        Send(isOfQuest_ ? quivel::QuestPuzzleFinishTask(id, isWin, puzzle.RetryCount)
                        : quivel::PracticePuzzleBattleFinish(id, puzzle.RetryCount, isWin));
    }
    const quivel::BattleFinishDetail* Data() const override {
        if (isOfQuest_) return RecordIn<quivel::Data::QuestFinish>();
        return RecordIn<quivel::Data::PracticePuzzleFinishData>();
    }

private:
    bool isOfQuest_ = false;
};

struct PuzzleWaysOn final : RowOfButtons {
    explicit PuzzleWaysOn(BattleResultUIController& result) : RowOfButtons(result, quivel::ViewScene::PracticePuzzle) {}
    // The argument is ignored, so the same buttons appear whatever its value.
    void Setup(bool) override {
        result_.SetButton(result_.HomeBtnObj, "Battle_0516", [this] { MoveHome(); });
        // Without an action for choosing another puzzle, the home button is the only one set here.
        if (!ResultActions::Get().chooseOtherPuzzle) return;
        // The action is looked up again at the press, not copied during Setup.
        result_.SetButton(result_.MissionBtnObj, "Puzzle_QuestSelect_Button",
                          [this] { Ask(ResultActions::Get().chooseOtherPuzzle); });
    }
};
}  // namespace

// After a defeat the player returns to the list at once.
template <quivel::ViewScene list>
static const ResultKind lostPuzzle{
    .reporter = MakeReporter<PuzzleReporter>,
    .selector = nullptr,
    .sequence = {.isShort = true, .leave = [](bool) { EndBattle(list); }, .steps = LotteryAndPassSteps}};
const BattleKind PuzzleKind{.Make = MakePuzzle,
                            .Phases = &PuzzlePhases,
                            .Result = {.reporter = MakeReporter<PuzzleReporter>,
                                       .selector = MakeWaysOn<PuzzleWaysOn>,
                                       .sequence = {.steps = LotteryAndPassSteps}},
                            .Defeat = &lostPuzzle<quivel::ViewScene::PracticePuzzle>,
                            .Deck = BattleKind::Keeps::Choice};
// Differs from PuzzleKind in the buttons and steps after a win and in the list that a defeat leads
// to. The reporter is shared, since it tells the two apart by the battle's traits.
const BattleKind QuestPuzzleKind{.Make = MakePuzzle,
                                 .Phases = &PuzzlePhases,
                                 .Result = {.reporter = MakeReporter<PuzzleReporter>,
                                            .selector = MakeQuestWaysOn,
                                            .sequence = {.steps = QuestSteps}},
                                 .Defeat = &lostPuzzle<quivel::ViewScene::QuestSelectionPage>,
                                 .Deck = BattleKind::Keeps::Choice};
}  // namespace battle
