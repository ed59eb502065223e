/*
 * Registers the Summon tags of a card that enters play and then the OtherSummon tags of their
 * holders, leaving out the summoned card so that it doesn't react to its own arrival.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_tag_occasions.h"

namespace battle::ai {
void ExecuteSummonTags(AIVirtualField& field, AIVirtualCard& summoned, const PlayPtn& playPtn,
                       AISituationInfo& situation) {
    RegisterTags(AITagFamily::Summon, summoned, {&summoned}, playPtn, situation);
    if (!field.CardListSet.MayHold(AITagFamily::OtherSummon)) return;
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::OtherSummon))
        if (!holder.IsSameCard(summoned))
            RegisterTags(AITagFamily::OtherSummon, holder, {&summoned}, playPtn, situation);
}
}  // namespace battle::ai
