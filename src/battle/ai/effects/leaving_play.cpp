/*
 * Queues the last words and leave effects of cards, and answers questions about them before they
 * happen. The register functions pass a holder's tags to RegisterTags with the best plan of its
 * field. They queue into a situation, and the two leave versions do nothing without one. The
 * questions only read tags: how often last words run, whether a card is destroyed instead of
 * removed otherwise, and which tokens would come. Both token functions share TokenIdsOf, which
 * skips tags whose condition fails.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_occasions.h"

namespace battle::ai {
using Word = AIScriptTokenArgType;

// ---- last words
void RegisterLastwordTags(AISkillProcessInformation& process, AIVirtualCard& destroyed, AISituationInfo& situation) {
    auto& field = destroyed.SelfField();
    RegisterTags(AITagFamily::Lastword, destroyed, {&destroyed, &process}, field.BestPlayPtn, situation);
}
bool HasLastwordTags(const AIVirtualCard& card) { return card.Tags.HasAnyTag(AITagFamily::Lastword); }
// The tag is looked up on the leader of the card's side, not on the card. Several passing tags
// still give 2.
int LastwordTimes(AIVirtualCard& card) {
    auto& field = card.SelfField();
    return field.Leader(card.IsAlly)
                   .Tags.CheckHasTagAndPassedCondition(AIPlayTagType::OneMoreLastword, field.Leader(card.IsAlly),
                                                       field.BestPlayPtn, nullptr)
               ? 2
               : 1;
}
// Stays empty when no last word attaches a OneMoreLastword tag, so a threshold of 0 differs from
// none. The condition of the last word itself is not checked.
std::optional<float> OneMoreLastwordThreshold(AIVirtualCard& card) {
    std::optional<float> threshold;
    card.Tags.EachTag(AIPlayTagType::LastwordAttachTag, [&](const AIPlayTag& tag) {
        auto const* attached = EffectArgumentOf(tag)->AttachedTag;
        if (attached->Type != AIPlayTagType::OneMoreLastword) return false;
        threshold = attached->EvalArg(&card, card.SelfField().BestPlayPtn, card.SelfField(), nullptr, 0);
        return true;
    });
    return threshold;
}

// ---- leaving
void ExecuteLeaveTags(AIVirtualCard& card, AISituationInfo* situation) {
    if (situation) RegisterTags(AITagFamily::Leave, card, {&card}, card.SelfField().BestPlayPtn, *situation);
}
// The tags, field and plan are the holder's; the card that left is passed along with them.
void RegisterOtherLeaveTags(AIVirtualCard& holder, AIVirtualCard& left, AISituationInfo* situation) {
    if (situation) RegisterTags(AITagFamily::OtherLeave, holder, {&left}, holder.SelfField().BestPlayPtn, *situation);
}
// One living holder is enough, if a tag's condition holds and its filters accept the card. The
// card is not excluded as a holder, so its own tag can apply to it.
bool IsRemoveByDestroy(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    auto& field = card.SelfField();
    if (!field.CardListSet.HasTagHolders(AITagHolder::RemoveByDestroy)) return false;
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::RemoveByDestroy)) {
        if (holder.IsDead) continue;
        bool const holds = holder.Tags.EachTag(AIPlayTagType::RemoveByDestroy, [&](const AIPlayTag& tag) {
            auto const& filters = static_cast<const AIFiltersArgument&>(*tag.ArgumentExpressions).Filters;
            return tag.CheckCondition(&holder, playPtn, field, situation) &&
                   CheckMatchTargetFiltering(card, nullptr, filters, playPtn, &holder, situation);
        });
        if (holds) return true;
    }
    return false;
}

// ---- which tokens this would bring
static AITokenIdCollection TokenIdsOf(AIPlayTagType type, AIVirtualCard& card, const PlayPtn& playPtn,
                                      AISituationInfo* situation) {
    AITokenIdCollection ids;
    card.Tags.EachTag(type, [&](const AIPlayTag& tag) {
        if (!tag.CheckCondition(&card, playPtn, card.SelfField(), situation)) return;
        auto const& argument = *EffectArgumentOf(tag);
        auto const call = argument.CallOf(card, &card, playPtn, situation);
        // A tag that names no side is taken to bring its tokens to the ally side.
        ids.Combine(GetTokenIds(call, argument.Filters, argument.Side == Word::NONE ? Word::ALLY : argument.Side,
                                call.SelectCount));
    });
    return ids;
}
AITokenIdCollection GetLastwordTokenIds(AIVirtualCard& card, const PlayPtn& playPtn) {
    return TokenIdsOf(AIPlayTagType::LastwordToken, card, playPtn, nullptr);
}
std::vector<int> GetLeaveTokenIds(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    auto ids = TokenIdsOf(AIPlayTagType::LeaveToken, card, playPtn, situation);
    // The list is picked by the card's own side, and ids in the other list are dropped. Moving is
    // fine because `ids` is local.
    return std::move(card.IsAlly ? ids.AllyTokenIdList : ids.OpponentTokenIdList);
}
}  // namespace battle::ai
