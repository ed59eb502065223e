// Tries moves on copies of the battle, with the real rules. The AI's tables don't know how all cards affect each other.
#pragma once
#include "battle/ai/moves/planned_operation.h"
#include "battle/ai/search/ai_simulation.h"

namespace battle::ai {
// Returns a copy of the battle after this move. It uses no random numbers, so the result is always the same.
BattleState After(const BattleState&, const Operation&, IBattleContext&);
// Returns a copy in which random effects really draw. The seed decides what they draw.
BattleState CopyWithChance(const BattleState&, int seed, IBattleContext&);

// A move, and what the AI's searches can do after it (`AIOperationSimulatorAccessor`).
class AITrial {
public:
    AITrial(AIContext&, const BattleState& from, const Operation&);
    BattleState& State() { return state_; }
    bool HasWon() const;
    bool HasLost() const;
    bool HasEmptiedDeck() const;  // it would lose with its next draw
    // Searches what attacks and evolutions can still achieve.
    void Search(SimulationResult&, const Operation&, const PlayPtn& rest, bool doesUseEvo);
    PlayPtn RestOf(const PlayPtn& before) const;  // the plan without its first card, for the new hand

private:
    AIContext& ai_;
    IBattleContext silent_;
    BattleState state_;
    std::vector<std::pair<int, int>> handBefore_;  // indexes and base ids
};
}  // namespace battle::ai
