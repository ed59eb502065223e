#include "battle/lessons/lesson.h"

#include <stdexcept>
#include <string>

#include "battle/model/card/card_creator.h"
#include "battle/rule_types.h"

namespace battle {
const Lesson& LessonOf(int TutorialNumber) {
    for (auto const& lesson : Lessons())
        if (lesson.TutorialNumber == TutorialNumber) return lesson;
    throw std::invalid_argument("there is no lesson " + std::to_string(TutorialNumber));
}
void SetupInitialGameState(Battle& battle, const Lesson& lesson) {
    if (lesson.IsMidBattle)
        SetupInitialGameState(battle, lesson.Player, lesson.Enemy, lesson.DoesPlayerGoFirst, false, 0);
    else
        SetupInitialGameState(battle, lesson.DoesPlayerGoFirst, false, lesson.Player.MaxLife, lesson.Enemy.MaxLife);
}
BattleCardBase* CreateInitialHandCard(BattlePlayerBase& side, int cardID) {
    auto* card = CreateNextIndexCard(side, cardID);
    if (card) side.HandCardList.Add(*card);
    return card;
}
}  // namespace battle
