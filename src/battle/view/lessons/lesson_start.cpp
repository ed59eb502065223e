#include "battle/view/lessons/lesson_start.h"

#include "battle/lessons/lesson.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "masterdata/master.h"

namespace battle {
using quivel::DataMgr;

void PrepareLesson(int TutorialNumber, std::function<void()> onReady) {
    auto const& lesson = LessonOf(TutorialNumber);
    auto& data = quivel::GameMgr::GetIns()->GetDataMgr();
    data.Prepare(BattleType::Story);
    data.Next.Lesson = TutorialNumber;
    data.Next.Player.Deck = lesson.PlayerDeck;
    data.SetPlayerCharaId(lesson.PlayerCharaID);
    data.Load();
    data.SetEnemyCharaId(lesson.EnemyCharaID);
    data.Next.Enemy.Clan = lesson.EnemyClassID;
    if (!lesson.IsFree()) {
        data.Next.Enemy.Deck = lesson.EnemyDeck;
        data.LoadEnemy();
        return onReady();
    }
    auto const master = quivel::Master::Current();
    auto const* setting = master->PracticeAISettingList.GetSettingData(0, 0);
    if (!setting) throw std::runtime_error("the opponent of the third lesson has no setting");
    DataMgr::EnemyAISetUp const enemy{.classID = 0,
                                      .difficulty = setting->Difficulty,
                                      .logicLevel = setting->LogicLevel,
                                      .maxLife = setting->MaxLife,
                                      .deckId = setting->DeckId,
                                      .styleId = setting->StyleId,
                                      .emoteId = setting->EmoteId,
                                      .useInnerEmote = true};
    master->LoadAICsv({enemy.deckId, enemy.styleId, enemy.emoteId}, [enemy, onReady = std::move(onReady)] {
        auto& game = quivel::GameMgr::GetIns()->GetDataMgr();
        game.SetCurrentEnemyDeckDataFromAIDeck(enemy);
        game.Next.Enemy.MaxLife = 0;  // the lesson says how much it has
        game.LoadEnemy();
        onReady();
    });
}
}  // namespace battle
