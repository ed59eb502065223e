/*
 * Applies rules that tags impose on planning: which targets a card prefers or ignores, when a
 * leader counts as berserk and how planned cards' base stats are multiplied. The two target
 * functions share EachTargetFilter, which passes on only tags whose condition holds, and return a
 * list without altering the one they were given. ApplyPlayptnBaseStatsRate, in contrast, writes to
 * the cards themselves.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_arguments.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
// Calls a function with the filters of each tag that says which targets the owner should take or avoid.
template <class F>
static void EachTargetFilter(AIVirtualCard& owner, AIPlayTagType type, const PlayPtn& playPtn,
                             AISituationInfo* situation, F&& act) {
    owner.Tags.EachTag(type, [&](const AIPlayTag& tag) {
        if (tag.CheckCondition(&owner, playPtn, owner.SelfField(), situation))
            act(static_cast<const AIFiltersArgument&>(*tag.ArgumentExpressions));
    });
}
AICardList FilteringTargetCards(AIVirtualCard& owner, const AICardList& cards, const PlayPtn& playPtn,
                                AISituationInfo* situation) {
    // Collects the matches of all Target tags. If there are none, the full list is returned, so a
    // preference never leaves the owner without targets.
    AICardList wanted;
    EachTargetFilter(owner, AIPlayTagType::Target, playPtn, situation, [&](const AIFiltersArgument& argument) {
        for (auto& card : argument.GetFilteredTargets(cards, owner, playPtn, situation, true)) wanted.Add(card);
    });
    return wanted.Empty() ? cards : wanted;
}
AICardList FilteringIgnoredCards(AIVirtualCard& owner, const AICardList& cards, const PlayPtn& playPtn,
                                 AISituationInfo* situation) {
    // Each tag filters what the earlier ones left over. Unlike above, the result may end up empty.
    AICardList rest = cards;
    EachTargetFilter(owner, AIPlayTagType::IgnoreTarget, playPtn, situation, [&](const AIFiltersArgument& argument) {
        auto const ignored = argument.GetFilteredTargets(rest, owner, playPtn, situation, true);
        rest.Keep([&](const AIVirtualCard& card) { return !ignored.Has(card); });
    });
    return rest;
}
float CalcReincarnationValue(AIVirtualCard&, AIVirtualCard& target, const PlayPtn& playPtn, AISituationInfo*) {
    return ValueOfComingBack(target, playPtn, true);
}
bool IsToBeBerserk(AIVirtualField& field, const PlayPtn& playPtn, AISituationInfo* situation, bool isAlly) {
    int life = field.Leader(isAlly).Life();
    // The pattern holds the ally side's plays, so only the ally leader pays their life costs in
    // advance. A life of 13 with planned costs of 2 and 1 gives 10, which already counts.
    if (isAlly)
        for (auto& card : field.GetPlayptnCards(playPtn))
            if (card.BaseCard) life -= GetLifePenaltyOnPlay(*card.BaseCard, *field.AI);
    if (life <= 10) return true;
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::ForceBerserk))
        if (holder.IsAlly == isAlly && IsForceBerserk(holder, playPtn, situation)) return true;
    return false;
}
void ApplyPlayptnBaseStatsRate(const AICardList& sources, const AICardList& targets, const PlayPtn& playPtn) {
    for (auto& source : sources)
        source.Tags.EachTag(AIPlayTagType::PlayptnBaseStatsRate, [&](const AIPlayTag& tag) {
            if (!tag.CheckCondition(&source, playPtn, source.SelfField(), nullptr)) return;
            auto const& argument = static_cast<const AIBonusForOthers&>(*tag.ArgumentExpressions);
            int const rate = ToInt(argument.GetBonusValue(&source, playPtn, nullptr, false));
            for (auto& card : MultipleFiltering(targets, argument.Filters, &source, playPtn, nullptr, true)) {
                // The product is written back to the card, so rates build up: tags with 2 and 3
                // multiply the stats by 6. Calling this twice for the same cards would also apply
                // the rates twice.
                card.CardParameter().Attack *= rate;
                card.CardParameter().Life *= rate;
            }
        });
}
}  // namespace battle::ai
