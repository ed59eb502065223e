#include "battle/ai/effects/effects.h"

namespace battle::ai {
void SummonTokenOnVirtualField(const std::vector<int>&, AIVirtualCard&, AIVirtualField&, AISituationInfo&, bool,
                               TokenType, bool) {}
void ExecuteTokenDraw(AIVirtualCard&, AISituationInfo&, AIVirtualField&, int, bool) {}
void GetOnAtField(AIVirtualField&, AIVirtualCard&, AISituationInfo&) {}
void ExecuteGetOnTriggerTags(AIVirtualCard&, AIVirtualField&, AISituationInfo&) {}
void GetoffTokenOnVirtualField(const Vec<int>&, AIVirtualCard&, AIVirtualField&, AISituationInfo*) {}
}  // namespace battle::ai
