// The computer opponent as a battle sees it: one plain call that thinks and answers the next operation. No frames, no
// waits: whoever shows the battle runs it as one job. (ai_player.cpp; EnemyAI's decisions: ai_decisions.cpp,
// ai_attack.cpp, ai_hand_play.cpp)
#pragma once
#include "battle/ai/moves/ai_operation.h"
#include "battle/ai/player/ai_context.h"

namespace battle::ai {
class EnemyAI : public AIContext {
public:
    EnemyAI();
    ~EnemyAI();
    void SetUpBattleState(const AIDataLibrary&, const AISetUpData&, int playerClassId);
    void InitOnGame(const Battle&, bool isPlayerSide);  // before the mulligan
    std::vector<int> Mulligan(const BattleState&);      // the hand cards to exchange, by number
    // The battle as it stands now; the side that is on turn is this opponent's.
    AIOperation Think(const BattleState&);

private:
    struct Mind;
    std::unique_ptr<Mind> mind_;
};
}  // namespace battle::ai
