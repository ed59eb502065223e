// The AI as a battle sees it: one call that thinks and returns the next operation. It needs no frames and never waits,
// so it can run as a background job. It works on a copy, so the battle can continue meanwhile. (ai_player.cpp; the
// steps: ai_mind.h)
#pragma once
#include "battle/ai/moves/planned_operation.h"
#include "battle/ai/player/ai_context.h"

namespace battle::ai {
struct AIRealAction;
class EnemyAI : public AIContext {
public:
    EnemyAI(const AIDataLibrary&, const AISetUpData&, bool isPlayerSide, int opponentClassId);
    ~EnemyAI();
    std::vector<int> Mulligan(const BattleState&);  // returns the indexes of the hand cards to exchange
    // Takes the current battle, in this AI's turn. The returned operation is always legal.
    PlannedOperation Think(const BattleState&);
    // Call this between thoughts with the current battle. The AI repeats the last move on what it knew before, because
    // some effects of moves aren't stored in any card. (ai_memory.h)
    void Remember(const BattleState&, const AIRealAction* latest = nullptr);
    // Call it before a destroyed or banished card leaves play.
    void CountRemoved(const BattleCardBase&, bool isBanished);
    void BeginTurn(bool isAllyTurn);
    bool IsPlayerSide() const;
    // The battle as the AI sees it, for comments between thoughts. Valid until the next look or thought.
    AIVirtualField& LookAt(const BattleState&);
    int Refused = 0;  // plans that the rules didn't allow

private:
    struct Mind;
    std::unique_ptr<Mind> mind_;
};
}  // namespace battle::ai
