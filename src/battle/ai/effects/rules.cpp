#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
AICardList FilteringTargetCards(AIVirtualCard&, const AICardList& cards, const PlayPtn&, AISituationInfo*) {
    return cards;
}
AICardList FilteringIgnoredCards(AIVirtualCard&, const AICardList& cards, const PlayPtn&, AISituationInfo*) {
    return cards;
}
float CalcReincarnationValue(AIVirtualCard&, AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return 0; }
bool IsToBeBerserk(AIVirtualField& field, const PlayPtn& playPtn, AISituationInfo* situation, bool isAlly) {
    int life = field.Leader(isAlly).Life();
    if (isAlly)
        for (auto& card : field.GetPlayptnCards(playPtn))
            if (card.BaseCard) life -= GetLifePenaltyOnPlay(*card.BaseCard, *field.AI);
    if (life <= 10) return true;
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::ForceBerserk))
        if (holder.IsAlly == isAlly && IsForceBerserk(holder, playPtn, situation)) return true;
    return false;
}
void ApplyPlayptnBaseStatsRate(const AICardList&, const AICardList&, const PlayPtn&) {}
int GetEmoteCategory(AIVirtualCard&, AIPlayTagType) { return -1; }
}  // namespace battle::ai
