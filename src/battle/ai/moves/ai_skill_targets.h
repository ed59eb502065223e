// Chooses the targets of plays and evolutions if no tag decides (`EnemyAI_Skill`). It tries each candidate on a copy of
// the whole battle, then searches what can still be done on the board. (ai_skill_targets.cpp)
#pragma once
#include "battle/ai/moves/planned_operation.h"
#include "battle/ai/search/ai_simulation.h"

namespace battle::ai {
inline constexpr float PLAYOUT_VALUE = 9999;  // the value if the enemy leader is dead

// Fills in the targets and choices of `move`. Its type and card must be set. `decided` are the targets that the plan
// for the hand has already chosen.
void DecideSkillTargets(AIContext&, Operation& move, const AISelectedTargetInfoSet* decided = nullptr);
// Converts a planned play or evolution with its targets to an operation for the battle.
PlannedOperation WithPlannedTargets(const AIContext&, const AIVirtualActionInfo&);
}  // namespace battle::ai
