/*
 * Turns a chosen puzzle into a prepared battle and starts it once the server agrees. Practice and
 * quest puzzles both fill the shared DataMgr first and send their start request second. On success
 * the battle is taken from DataMgr with TakeNext; on refusal another scene opens. Nothing else may
 * prepare a battle between the request and its answer, since the success callback uses whatever
 * DataMgr holds at that moment.
 */
#include "screens/puzzle/puzzle_util.h"

#include "game/formats/format_behavior.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_master.h"
#include "net/ask_server.h"
#include "net/requests/quest/quest_tasks.h"

namespace quivel {
static void SetPuzzle(const PuzzleQuestData& puzzle, int difficulty, DataMgr::BattleType kind) {
    constexpr std::int64_t Sleeve = 3000011;
    constexpr int AnyCard = 100011010;  // battles need decks; the puzzle then sets its own cards
    CardMaster::SetBattleCardMasterId(FormatBehaviorManager::GetDefaultBehaviour(Format::Unlimited).CardMasterId());
    auto& data = GameMgr::GetIns()->GetDataMgr();
    data.Prepare(kind);
    auto& next = data.Next;
    next.Mode.IsPuzzleQuest = true;
    data.SetPlayerCharaIdBySkinId(puzzle.PlayerSkin);
    data.SetPlayerSleeveId(Sleeve);
    data.SetSelectDeckFormat(Format::Unlimited);
    data.Load();
    auto const* enemy = DataMgr::GetCharaPrmBySkinId(puzzle.EnemySkin);
    // The lookup can yield null; character 1 then stands in for the enemy.
    data.SetEnemyCharaId(enemy ? enemy->chara_id : 1);
    data.SetEnemySleeveId(Sleeve);
    data.LoadEnemy();
    // Both sides get the same 40 copies of the filler card.
    next.Player.Deck = next.Enemy.Deck = std::vector<int>(40, AnyCard);
    next.Enemy.Clan = int(puzzle.BattleData->Enemy.Class);
    next.Player.EmblemId = puzzle.PlayerEmblemId();
    next.Player.DegreeId = puzzle.PlayerDegreeId();
    next.Enemy.EmblemId = puzzle.EnemyEmblemId;
    next.Enemy.DegreeId = puzzle.EnemyDegreeId;
    next.StageId = puzzle.StageId;
    next.PuzzleId = puzzle.Id;
    next.PuzzleDifficulty = difficulty;
}
static void AskAndPlay(TaskPtr start, ViewScene refused) {
    auto const play = [] {
        ChangeViewSceneParam how;
        how.IsShow_CardIntroduction = true;
        StartBattle(GameMgr::GetIns()->GetDataMgr().TakeNext(), std::move(how));
    };
    AskServer(std::move(start), play, [refused] { UIManager::GetInstance()->ChangeViewScene(refused); });
}
void PuzzleUtil::SetPracticePuzzleData(int groupId, const PuzzleQuestData& puzzle, int difficulty) {
    GameMgr::GetIns()->GetDataMgr().PracticePuzzleGroupId = groupId;
    SetPuzzle(puzzle, difficulty, DataMgr::BattleType::Practice);
}
// Only sends the request. SetPracticePuzzleData must have run before, because the battle is built
// from what it left in DataMgr.
void PuzzleUtil::ChangeSceneToPracticePuzzle(const PuzzleQuestData& puzzle) {
    AskAndPlay(PracticePuzzleBattleStartTask(puzzle.Id), ViewScene::MyPage);
}
void PuzzleUtil::StartQuestPuzzle(const PuzzleQuestData& puzzle, int difficulty) {
    SetPuzzle(puzzle, difficulty, DataMgr::BattleType::Quest);
    // Set before the request, so it also holds when a refusal leads straight to the quest page.
    GameMgr::GetIns()->GetDataMgr().IsGoQuestSelectionPageFromPuzzleBattle = true;  // selects the puzzles afterwards
    AskAndPlay(QuestPuzzleStartTask(puzzle.Id), ViewScene::QuestSelectionPage);
}
void PuzzleUtil::StartPracticePuzzle(int groupId, const PuzzleQuestData& puzzle, int difficulty) {
    SetPracticePuzzleData(groupId, puzzle, difficulty);
    ChangeSceneToPracticePuzzle(puzzle);
}
}  // namespace quivel
