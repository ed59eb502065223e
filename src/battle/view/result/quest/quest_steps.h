// The parts of the result that quests, their puzzles and boss rushes have for themselves.
#pragma once
#include "battle/view/result/announcement.h"

namespace battle {
extern const ResultStep QuestAreaStep, QuestPointsStep;  // their points come in, and are counted
extern const ResultStep BossRushTotalStep;               // a run is over
std::unique_ptr<INextSceneSelector> MakeQuestWaysOn(BattleResultUIController&);
inline constexpr const ResultStep* QuestSteps[] = {&LotteryStep,       &QuestAreaStep,  &QuestPointsStep,
                                                   &BossRushTotalStep, &BattlePassStep, &AnnouncementStep};
}  // namespace battle
