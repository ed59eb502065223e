#include "battle/ai/effects/effects.h"

namespace battle::ai {
void ExecuteSummonTags(AIVirtualField&, AIVirtualCard&, const PlayPtn&, AISituationInfo&) {}
void GetOnAtField(AIVirtualField&, AIVirtualCard&, AISituationInfo&) {}
void ExecuteGetOnTriggerTags(AIVirtualCard&, AIVirtualField&, AISituationInfo&) {}
void GetoffTokenOnVirtualField(const Vec<int>&, AIVirtualCard&, AIVirtualField&, AISituationInfo*) {}
std::vector<int> GetAllySideTokenIdsOfPlaySituation(AIVirtualField&, AIVirtualCard&, const PlayPtn&, AISituationInfo&) {
    return {};
}
AITokenIdCollection GetBothSideTokenIdsOfPlaySituation(AIVirtualField&, AIVirtualCard&, const PlayPtn&,
                                                       AISituationInfo&) {
    return {};
}
}  // namespace battle::ai
