// Whom the skills of a play or an evolution hit, where no tag says it (`EnemyAI_Skill`): each candidate is tried on a
// copy of the whole battle, and what can still be done on the board after it is searched. (ai_skill_targets.cpp)
#pragma once
#include "battle/ai/moves/planned_operation.h"
#include "battle/ai/search/ai_simulation.h"

namespace battle::ai {
inline constexpr float PLAYOUT_VALUE = 9999;  // the other leader has fallen

// Fills the targets and choices of `move`, whose kind and card are set. A card that asks for none is left alone.
// `decided`: what the plan for the hand has already settled.
void DecideSkillTargets(AIContext&, Operation& move, const AISelectedTargetInfoSet* decided = nullptr);
// A planned play or evolution whose targets are settled, as it is done in the battle.
PlannedOperation WithPlannedTargets(const AIContext&, const AIVirtualActionInfo&);

// A move tried on a copy of the battle that the opponent sees (`AIOperationSimulatorAccessor`).
class AITrial {
public:
    AITrial(AIContext&, const BattleState& from, const Operation&);
    BattleState& State() { return state_; }
    bool HasWon() const;
    bool HasLost() const;
    bool HasEmptiedDeck() const;  // its next turn finds no card to draw, and so it loses
    // What can be reached from here, with attacks and evolutions.
    void Search(SimulationResult&, const Operation&, const PlayPtn& rest, bool doesUseEvo);
    PlayPtn RestOf(const PlayPtn& before) const;  // the plan without its first card, in the new hand

private:
    AIContext& ai_;
    IBattleContext silent_;
    BattleState state_;
    std::vector<std::pair<int, int>> handBefore_;  // numbers and base ids
};
}  // namespace battle::ai
