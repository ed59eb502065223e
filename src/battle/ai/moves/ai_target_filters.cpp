#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
AICardList FilteringWithTargetTags(AIVirtualCard* tagOwner, const AICardList& candidates, const PlayPtn& playPtn,
                                   AISituationInfo* situation) {
    if (!tagOwner) return {};
    return tagOwner->Tags.HasTag(AIPlayTagType::Target)
               ? FilteringTargetCards(*tagOwner, candidates, playPtn, situation)
               : candidates;
}
AICardList FilteringIgnoreTargets(AIVirtualCard* tagOwner, const AICardList& candidates, const PlayPtn& playPtn,
                                  AISituationInfo* situation) {
    if (!tagOwner) return {};
    return tagOwner->Tags.HasTag(AIPlayTagType::IgnoreTarget)
               ? FilteringIgnoredCards(*tagOwner, candidates, playPtn, situation)
               : candidates;
}
AICardList ExecuteTargetFilteringTags(AIVirtualCard& actCard, const AICardList& targets, const PlayPtn& playPtn,
                                      AISituationInfo* situation) {
    auto const wanted = FilteringIgnoreTargets(&actCard, targets, playPtn, situation);
    return FilteringWithTargetTags(&actCard, wanted.Empty() ? targets : wanted, playPtn, situation);
}
AICardList ExecuteTargetFilteringTagToRealCardList(AIVirtualCard& virtualActCard, const CardList& selectableCards,
                                                   AIVirtualField& field, const PlayPtn& playPtn) {
    AICardList targets;
    for (auto const& card : selectableCards)
        if (auto* target = field.SearchVirtualCard(card)) targets.Add(*target);
    return ExecuteTargetFilteringTags(virtualActCard, targets, playPtn, nullptr);
}
bool IsOnlyIgnoreTarget(AIVirtualCard& playCard, AIVirtualField& field, const PlayPtn& playPtn,
                        AISinglePlayptnRecord* playptnRecord) {
    auto& actor = FindRealActor(playCard, playptnRecord);
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, actor, &playCard));
    auto const choices = CreateAIVirtualSelectInfo(playCard, field, play);
    return std::any_of(choices.begin(), choices.end(), [&](auto const& choice) {
        return FilteringIgnoreTargets(&actor, choice.Candidates, playPtn, &play).Empty();
    });
}

static AICardList AttractingFoes(const AICardList& cards, const AIVirtualCard& tagOwner) {
    AICardList attracting;
    for (auto& card : cards)
        if (card.IsAlly != tagOwner.IsAlly && card.IsForceTargeting) attracting.Add(card);
    return attracting;
}
AICardList SelectCandidatesWithForceTargeting(const AICardList& selectableCards, AIVirtualCard& tagOwner,
                                              const PlayPtn&) {
    auto attracting = AttractingFoes(selectableCards, tagOwner);
    return attracting.Empty() ? selectableCards : attracting;
}
AICardList GetLegalCandidates(AIVirtualCard& tagOwner, AICardList candidates, int selectCount) {
    candidates.Keep(
        [&](const AIVirtualCard& card) { return card.IsAlly == tagOwner.IsAlly || !card.CantBeFocusedSkill(); });
    auto attracting = AttractingFoes(candidates, tagOwner);
    return attracting.Count() >= std::max(1, selectCount) ? attracting : candidates;
}
AITargetSlot GetRuleBaseTargets(const AIPlayTag& rule, const AICardList& candidates, AIVirtualField& field,
                                AISituationInfo& situation, AIRemovalType removalType) {
    auto targets = GetTargetsByRule(rule, candidates, field, situation);
    if (targets.Empty()) return {};
    return AISelectedTargetInfo(std::move(targets), TargetSelectType::NormalRuleBase, removalType);
}
bool IsSelectable(AITokens filters, float minSelectableCount, AIVirtualCard& owner, AIVirtualField& field,
                  const PlayPtn& playPtn, AISituationInfo* situation) {
    auto cards = MultipleFiltering(field.CardListSet.AllReferableCards, filters, &owner, playPtn, situation, true);
    cards.Keep([&](const AIVirtualCard& card) { return card.IsAlly == owner.IsAlly || !card.CantBeFocusedSkill(); });
    return float(SelectCandidatesWithForceTargeting(cards, owner, playPtn).Count()) >= minSelectableCount;
}
}  // namespace battle::ai
