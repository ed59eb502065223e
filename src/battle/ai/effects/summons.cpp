/*
 * These hooks have empty bodies, so calling one, as ReactToSummon does with GetOnAtField, changes
 * nothing.
 */
#include "battle/ai/effects/effects.h"

namespace battle::ai {
void GetOnAtField(AIVirtualField&, AIVirtualCard&, AISituationInfo&) {}
void ExecuteGetOnTriggerTags(AIVirtualCard&, AIVirtualField&, AISituationInfo&) {}
void GetoffTokenOnVirtualField(const Vec<int>&, AIVirtualCard&, AIVirtualField&, AISituationInfo*) {}
}  // namespace battle::ai
