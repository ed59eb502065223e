/*
 * Fills the data of the next battle from a lesson's fixed settings. With a scripted opponent, its
 * deck is loaded and onReady runs before the function returns. A free lesson leaves the opponent
 * to the practice preparation, and onReady runs from that callback.
 */
#include "battle/view/lessons/lesson_start.h"

#include "battle/lessons/lesson.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "masterdata/cards/card_master.h"

namespace battle {
using quivel::DataMgr;

void PrepareLesson(int TutorialNumber, std::function<void()> onReady) {
    auto const& lesson = LessonOf(TutorialNumber);
    auto& data = quivel::GameMgr::GetIns()->GetDataMgr();
    using quivel::CardMaster;
    // the lesson's moves were written for these cards
    CardMaster::SetBattleCardMasterId(CardMaster::CardMasterId::Default);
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
    // onReady moves into the callback, so it doesn't depend on this call's parameter still
    // existing.
    DataMgr::PreparePracticeOpponent(0, 0, [onReady = std::move(onReady)] {
        quivel::GameMgr::GetIns()->GetDataMgr().Next.Enemy.MaxLife = 0;  // the lesson sets its life
        onReady();
    });
}
}  // namespace battle
