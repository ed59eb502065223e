#include "battle/ai/effects/effects.h"

namespace battle::ai {
AICardList FilteringTargetCards(AIVirtualCard&, const AICardList& cards, const PlayPtn&, AISituationInfo*) {
    return cards;
}
AICardList FilteringIgnoredCards(AIVirtualCard&, const AICardList& cards, const PlayPtn&, AISituationInfo*) {
    return cards;
}
AICardList GetTargetsByRule(const AIPlayTag&, const AICardList&, AIVirtualField&, AISituationInfo&) { return {}; }
AIVirtualCard* SelectDamageTarget(const AICardList&, const PlayPtn&, AISituationInfo*, int, bool,
                                  AISelectTargetPattern) {
    return nullptr;
}
float EvaluateMetamorphose(AIVirtualCard&, AIVirtualCard&, AIVirtualCard&, const PlayPtn&, AISituationInfo*) {
    return 0;
}
float CalcReincarnationValue(AIVirtualCard&, AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return 0; }
bool IsToBeBerserk(AIVirtualField&, const PlayPtn&, AISituationInfo*, bool) { return false; }
void ApplyPlayptnBaseStatsRate(const AICardList&, const AICardList&, const PlayPtn&) {}
int GetEmoteCategory(AIVirtualCard&, AIPlayTagType) { return -1; }
}  // namespace battle::ai
