#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
void ApplyAttackBonus(AIVirtualField& field, AISituationInfo& attack) {
    field.SimulationExtraBonus += attack.PreCheckInformation
                                      ? attack.PreCheckInformation->AttackBonus
                                      : GetAttackBonus(*attack.Actor, field.BestPlayPtn, &attack);
}
void ApplyClashBonus(AIVirtualField& field, AISituationInfo& attack) {
    if (!attack.AttackTarget->IsUnit) return;
    field.SimulationExtraBonus += GetClashBonus(*attack.Actor);
    field.SimulationExtraBonus += GetClashBonus(*attack.AttackTarget);
}
void ApplyBuffBonus(AIVirtualField& field, AIVirtualCard& buffed, const PlayPtn& playPtn, AISituationInfo* situation) {
    field.SimulationExtraBonus += GetBuffBonus(buffed, playPtn, situation);
}
void ApplyMoveFirstBonus(AIVirtualField& field, const AIVirtualActionInfo& first) {
    if (first.Actor) field.SimulationExtraBonus += GetAllMoveFirstBonus(field, first);
}
}  // namespace battle::ai
