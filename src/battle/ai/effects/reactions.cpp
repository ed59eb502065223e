#include "battle/ai/effects/effects.h"

namespace battle::ai {
void ExecuteWhenDamageTags(AIVirtualCard&, int, AIVirtualField&, const PlayPtn&, AISituationInfo&) {}
int GetDamagedLifeBuff(AIVirtualCard&, AISituationInfo*) { return 0; }
void RegisterHealTags(AIVirtualCard&, AIVirtualCard&, const PlayPtn&, AISituationInfo&) {}
void RegisterBuffTriggerTags(AIVirtualCard&, const PlayPtn&, AISituationInfo&) {}
void RegisterResonanceTags(AIVirtualCard&, bool, const PlayPtn&, AISituationInfo*) {}
std::vector<int> GetDiscardedTokenIds(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return {}; }
void RegisterDiscardedTags(AIVirtualCard&, const PlayPtn&, AISituationInfo&) {}
void RegisterAfterDiscardTags(AIVirtualCard&, AIVirtualCard&, const PlayPtn&, AISituationInfo&) {}
float GetAllyDiscardBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return 0; }
}  // namespace battle::ai
