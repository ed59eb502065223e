/*
 * Finds the emote category that a card's tags ask for. Both lookups share one search and differ
 * only in how they read the category from a tag.
 */
#include "battle/ai/data/ai_policy_arguments.h"
#include "battle/ai/effects/effects.h"

namespace battle::ai {
// Returns the category of the first tag that has one and whose condition holds.
template <class F>
static int FirstCategory(AIVirtualCard& owner, AIPlayTagType type, F&& categoryOf) {
    int category = -1;
    owner.Tags.EachTag(type, [&](const AIPlayTag& tag) {
        // A negative category doesn't end the search: if the tags give -1, then 4, the result is
        // 4.
        if (tag.CheckCondition(&owner, EmptyPlayPtn, owner.SelfField(), nullptr)) category = categoryOf(tag);
        return category >= 0;
    });
    // Callers get -1 even if the last tag gave, say, -3.
    return std::max(category, -1);
}
int GetEmoteCategory(AIVirtualCard& owner, AIPlayTagType type) {
    return FirstCategory(owner, type, [&](const AIPlayTag& tag) {
        return ToInt(tag.EvalArg(&owner, EmptyPlayPtn, owner.SelfField(), nullptr, 0));
    });
}
int GetEmoteOnTurnEndCategory(AIVirtualCard& owner, bool isOwnerTurn) {
    return FirstCategory(owner, AIPlayTagType::EmoteOnTurnEnd, [&](const AIPlayTag& tag) {
        // The cast is unchecked, so tags of this type must carry this argument class.
        return static_cast<const AIEmoteOnTurnTransition&>(*tag.ArgumentExpressions)
            .GetEmoteIdIfSideIsCorrect(owner, isOwnerTurn);
    });
}
}  // namespace battle::ai
