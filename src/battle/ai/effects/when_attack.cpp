#include "battle/ai/effects/effects.h"

namespace battle::ai {
void RegisterAttackTags(AIVirtualCard&, AISituationInfo&) {}
void RegisterOtherAttackTags(AIVirtualCard&, AISituationInfo&) {}
bool HasClashTag(const AIVirtualCard&) { return false; }
void PseudoExecuteAttackTags(AIVirtualCard&, EvalInstantAttackInformation&, const PlayPtn&) {}
void PseudoExecuteOtherAttackTags(AIVirtualCard&, EvalInstantAttackInformation&, const PlayPtn&) {}
bool WillDestroyByAttackTags(AIVirtualCard&, AISituationInfo&, const PlayPtn&, AIVirtualCard&) { return false; }
bool WillDestroyByOtherAttackTags(AIVirtualCard&, AISituationInfo&, const PlayPtn&, AIVirtualCard&) { return false; }
bool CheckAttackDiscardTargetInPlayPtn(AIVirtualField&, const PlayPtn&, AISituationInfo&) { return false; }
void ExecutePuppetAttack(AISituationInfo&, AIVirtualField&, std::vector<AIVirtualActionInfo>&, int) {}
int GetAttackDamageToCertainCard(AIVirtualField&, AISituationInfo&, AIVirtualCard&) { return 0; }
AISimulationBuffInfoCollection GetBuffInfoListWhenCertainAttack(AIVirtualField&, AISituationInfo&) { return {}; }
std::optional<AISimulationBuffInfo> GetBuffInfoToCertainCard(const AISimulationBuffInfoCollection&,
                                                             const AIVirtualCard&) {
    return {};
}
void ExecuteAttackByLife(AIVirtualField&, AIVirtualCard&, AIVirtualCard&, int&, int&) {}
void ApplyOtherAfterAttackOrClashTags(AIVirtualField&, AISituationInfo&) {}
std::vector<int> GetAllySideAttackTokenIdListOfCertainAttack(AIVirtualField&, AISituationInfo&) { return {}; }
}  // namespace battle::ai
