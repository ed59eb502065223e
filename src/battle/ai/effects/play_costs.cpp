#include "battle/ai/effects/effects.h"

namespace battle::ai {
void CreateFixedUseCostLists(AIVirtualCard&) {}
int GetCrystalizeId(AIVirtualCard&, int) { return -1; }
int GetConditionPassedAccelerateId(AIVirtualCard&, const PlayPtn&, AISituationInfo&, int) { return -1; }
bool IsChoiceTransform(AIVirtualCard&, AISituationInfo&) { return false; }
int GetChoiceTransformCost(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return -1; }
std::optional<AIVirtualTargetSelectInfo> GetChoiceSelectInfo(AIVirtualCard&, AIVirtualField&, AISituationInfo&) {
    return {};
}
AICardList GetChoiceTargets(AIVirtualCard&, const AIVirtualTargetSelectInfo&, AIVirtualField&, const PlayPtn&) {
    return {};
}
CardList GetCondChoiceTargets(AIVirtualCard&, AIVirtualField&, const PlayPtn&, const CardList&) { return {}; }
}  // namespace battle::ai
