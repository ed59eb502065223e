// A board as the AI sees it: AIBoard ai(Board().Mine({Follower(2, 3)}));
#pragma once
#include "battle/ai/field/ai_virtual_field.h"
#include "battle/ai/moves/ai_tokens.h"
#include "battle/ai/value/ai_play_ptn_recorder.h"
#include "battle/board.h"

namespace battle::ai {
// Gives both leaders their life.
inline Board Leaders(const Board& board, int theirLife = 20) {
    board.Me().Class().BaseLife = board.Foe().Class().BaseLife = 20;
    // Lost life is given as damage and not as a lower BaseLife, so the leader's full life stays
    // 20. A theirLife of 15 gives 5 damage, and 20 adds no modifier.
    if (int const damage = 20 - theirLife)
        board.Foe().Class().AddLifeModifier(board->Make<DamageCardParameterModifier>(board->Stamp(damage)));
    return board;
}
struct AIBoard {
    explicit AIBoard(const Board& seen) : board(Leaders(seen)) {
        // The order matters: the AI must have seen the board before a field is made from its view.
        ai.See(board.State(), true);
        field = std::make_unique<AIFieldState>(ai, EmptyPlayPtn);
        ai.CurrentVirtualField = &**field;
    }
    AIVirtualField& Field() const { return **field; }
    AIVirtualCard& My(int i) const { return Field().AllyInplayCards[i]; }
    AIVirtualCard& Their(int i) const { return Field().EnemyInplayCards[i]; }
    Board board;
    AIContext ai;
    std::unique_ptr<AIFieldState> field;
};
}  // namespace battle::ai
