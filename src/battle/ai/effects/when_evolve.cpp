#include "battle/ai/effects/effects.h"

namespace battle::ai {
void PreparateOtherToEvolve(AIVirtualCard&, AIVirtualField&, AISituationInfo&) {}
void ExecuteEvoTags(AIVirtualCard&, AIVirtualCard&, AIVirtualField&, AISituationInfo&) {}
void RegisterOtherEvolveTags(AIVirtualCard&, AIVirtualCard&, AIVirtualField&, AISituationInfo&) {}
void ExecuteEvolvedResidentTags(AIVirtualCard&, AIVirtualField&, AISituationInfo&) {}
bool WillDestroyByEvoTags(AIVirtualCard&, AISituationInfo&, AIVirtualCard&) { return false; }
void AddEvoSelectInfo(AIVirtualCard&, AIVirtualField&, AISituationInfo&, AITargetSelects&) {}
int GetEvoTokenSummonCount(AIVirtualCard&, AIVirtualCard&, const PlayPtn&, AISituationInfo&) { return 0; }
bool IsFirstEvo(AIVirtualCard&, AIVirtualCard&, const PlayPtn&) { return false; }
bool IsNoNormalEvo(AIVirtualCard&, const PlayPtn&) { return false; }
bool IsReanimateEvo(AIVirtualCard&, const PlayPtn&) { return false; }
int EvolvedAttackableCountPrediction(AIVirtualCard& card, const PlayPtn&) { return card.AttackableCount; }
}  // namespace battle::ai
