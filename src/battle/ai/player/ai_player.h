// The computer opponent as a battle sees it: one plain call that thinks and answers the next operation. No frames, no
// waits: whoever shows the battle runs it as one job. It looks at a copy of the battle, so that one may go on.
// (ai_player.cpp; its steps: ai_mind.h)
#pragma once
#include "battle/ai/moves/planned_operation.h"
#include "battle/ai/player/ai_context.h"

namespace battle::ai {
struct AIRealAction;
class EnemyAI : public AIContext {
public:
    EnemyAI(const AIDataLibrary&, const AISetUpData&, bool isPlayerSide, int opponentClassId);
    ~EnemyAI();
    std::vector<int> Mulligan(const BattleState&);  // the hand cards to exchange, by number
    // The battle as it stands now; this opponent's side is on turn. What it answers is legal.
    PlannedOperation Think(const BattleState&);
    // Between thoughts: the battle as it stands now. The move that has led there is repeated on what was known before,
    // since some of what it has set going shows in no card. (ai_memory.h)
    void Remember(const BattleState&, const AIRealAction* latest = nullptr);
    void CountFallen(const BattleCardBase&, bool isBanished);  // it is about to leave play
    void BeginTurn(bool isAllyTurn);
    bool IsPlayerSide() const;
    // The battle as it sees it outside of a thought, for whoever comments on it. Good until the next look or thought.
    AIVirtualField& LookAt(const BattleState&);
    int Refused = 0;  // plans that the rules did not offer

private:
    struct Mind;
    std::unique_ptr<Mind> mind_;
};
}  // namespace battle::ai
