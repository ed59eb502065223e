#include "screens/puzzle/puzzle_util.h"

#include "game/formats/format_behavior.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_master.h"
#include "net/ask_server.h"
#include "net/requests/practice/practice_tasks.h"

namespace quivel {
void PuzzleUtil::SetPracticePuzzleData(int groupId, const PuzzleQuestData& puzzle, int difficulty) {
    constexpr std::int64_t Sleeve = 3000011;
    constexpr int AnyCard = 100011010;  // a battle begins with decks; the puzzle then lays out its own cards
    CardMaster::SetBattleCardMasterId(FormatBehaviorManager::GetDefaultBehaviour(Format::Unlimited).CardMasterId());
    auto& game = *GameMgr::GetIns();
    auto& data = game.GetDataMgr();
    data.PracticePuzzleGroupId = groupId;
    game.IsPuzzleQuest = true;
    data.m_BattleType = DataMgr::BattleType::Practice;
    data.SetPlayerCharaIdBySkinId(puzzle.PlayerSkin);
    data.SetPlayerSleeveId(Sleeve);
    data.SetSelectDeckFormat(Format::Unlimited);
    data.Load();
    data.PuzzleEnemyClass = int(puzzle.BattleData->Enemy.Class);
    auto const* enemy = DataMgr::GetCharaPrmBySkinId(puzzle.EnemySkin);
    data.SetEnemyCharaId(enemy ? enemy->chara_id : 1);
    data.SetEnemySleeveId(Sleeve);
    auto const deck = std::make_shared<std::vector<int>>(40, AnyCard);
    data.SetCurrentDeckData(deck);
    data.SetCurrentEnemyDeckData(deck);
    data.LoadEnemy();
    data.SetSoroPlay3DFieldID(puzzle.StageId);
    data.SetStoryBgmID("NONE");
    data.PuzzleQuestId = puzzle.Id;
    data.PuzzleDifficulty = difficulty;
}
void PuzzleUtil::ChangeSceneToPracticePuzzle(const PuzzleQuestData& puzzle) {
    AskServer(
        PracticePuzzleBattleStartTask(puzzle.Id), [] { UIManager::GetInstance()->ChangeViewScene(ViewScene::Battle); },
        [] {
            GameMgr::GetIns()->IsPuzzleQuest = false;  // else the next battle would be one
            UIManager::GetInstance()->ChangeViewScene(ViewScene::MyPage);
        });
}
void PuzzleUtil::StartPracticePuzzle(int groupId, const PuzzleQuestData& puzzle, int difficulty) {
    SetPracticePuzzleData(groupId, puzzle, difficulty);
    ChangeSceneToPracticePuzzle(puzzle);
}
}  // namespace quivel
