// Followers with RandomAttack may hit anyone, even their own side. Is that better than not attacking?
#include "battle/ai/moves/ai_trial.h"
#include "battle/ai/player/ai_mind.h"
#include "battle/ai/value/ai_evaluation.h"
#include "battle/model/card/battle_card_base.h"

namespace battle::ai {
// The value that searches use for the end of a turn.
static float ValueOf(EnemyAI& ai, BattleState& state) {
    auto& current = *ai.CurrentVirtualField;
    AISeesOther const looks(ai, state);
    AIFieldState now(ai, EmptyPlayPtn, &current);
    for (bool const isAlly : {true, false})  // compare lives with the current ones
        now->Leader(isAlly).CardParameter().DefLife = current.Leader(isAlly).Life();
    ai.CurrentVirtualField = &*now;
    OnAfterExecuteAttackCommon(*now, false);
    float const value = now->EvaluateField();
    return now->EnemyClass->IsDead ? value : value - now->EvaluateThreaten();
}

AIAnswer EnemyAI::Mind::RiskyAttack() {
    NamedCard tried;  // its chosen target makes no difference
    for (auto const& attack : OfferedOperations((*seen)->GetBattlePlayer(isPlayerSide))) {
        if (attack.Type != OperationType::ATTACK || attack.Card == tried ||
            !FindCard(**seen, attack.Card)->SkillApplyInformation.Has(Ability::RandomAttack))
            continue;
        tried = attack.Card;
        BattleState rest(*seen, silent);
        constexpr int Draws = 20;
        float gain = -Draws * ValueOf(ai, rest);
        bool isFatal = false;
        for (int seed = 1; seed <= Draws && !isFatal; ++seed) {
            auto trial = CopyWithChance(*seen, seed, silent);
            PlayToEnd(Perform(*trial, attack));
            isFatal = trial->GetBattlePlayer(isPlayerSide).Class().IsDead();
            gain += ValueOf(ai, trial);
        }
        if (isFatal || gain <= 0) continue;
        if (LosesLastRescue(attack)) return NextPlannedMove();
        PlannedOperation answer{attack};
        answer.Value = gain / Draws;
        answer.Plan = "attacks a random target";
        return answer;
    }
    return {};
}
}  // namespace battle::ai
