// Parts of the result that only quests, their puzzles and boss rushes have.
#pragma once
#include "battle/view/result/announcement.h"

namespace battle {
extern const ResultStep QuestAreaStep, QuestPointsStep;  // slide in and count the quest points
extern const ResultStep BossRushTotalStep;               // shown when a boss rush has ended
std::unique_ptr<INextSceneSelector> MakeQuestWaysOn(BattleResultUIController&);
inline constexpr const ResultStep* QuestSteps[] = {&LotteryStep,       &QuestAreaStep,  &QuestPointsStep,
                                                   &BossRushTotalStep, &BattlePassStep, &AnnouncementStep};
}  // namespace battle
