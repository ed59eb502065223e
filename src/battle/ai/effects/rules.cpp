#include "battle/ai/effects/effects.h"

namespace battle::ai {
float CalcReincarnationValue(AIVirtualCard&, AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return 0; }
bool IsToBeBerserk(AIVirtualField&, const PlayPtn&, AISituationInfo*, bool) { return false; }
void ApplyPlayptnBaseStatsRate(const AICardList&, const AICardList&, const PlayPtn&) {}
int GetEmoteCategory(AIVirtualCard&, AIPlayTagType) { return -1; }
}  // namespace battle::ai
