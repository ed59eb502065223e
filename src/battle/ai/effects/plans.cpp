#include "battle/ai/effects/effects.h"

namespace battle::ai {
std::vector<AISelectedTargetInfoSet> GetAllTargetSelectSimulationPattern(const AITargetSelects&, AISituationInfo&,
                                                                         AIVirtualField&, AISinglePlayptnRecord*) {
    return {};
}
bool WillDieBySkillPrediction(AIVirtualCard& card, const PlayPtn&, AISituationInfo&, bool) { return card.Life() < 1; }
int CalculatePlayOutDamageProspected(AIVirtualField&, AISinglePlayptnRecord&) { return 0; }
bool SimulateTargetSelect(AIContext&, const AIFieldState&, AIVirtualCard&, AISinglePlayptnRecord*, SimulationResult&) {
    return false;
}
std::optional<std::pair<AIVirtualActionInfo, float>> CalculateBestFusionPattern(AIVirtualField&,
                                                                                AISinglePlayptnRecord*) {
    return {};
}
AILethalPlan SimulateLethal(AIContext&, const AIFieldState&, std::span<const PlayPtnWithToken>) { return {}; }
}  // namespace battle::ai
