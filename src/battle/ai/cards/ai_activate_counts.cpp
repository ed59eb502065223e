/*
 * Counts how often the effects behind certain tags have happened, with one counter for a card's
 * tag. A counter stores its owner's name and the tag's hash instead of a card pointer, so the
 * owner is looked up in whichever field is being simulated. Counters are added and dropped as
 * cards come, go and change tags; the Increment functions raise them when a tag's condition holds,
 * and ResetOnTurnStart clears them. The queries at the end select counters by skill owner id and
 * skill index, then filter them by their owners.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
namespace {
using Word = AIScriptTokenArgType;

bool IsOwner(const AIActivateCounter& counter, const AICardName& card) { return counter.Owner == card; }
AIVirtualCard* OwnerIn(AIVirtualField& field, const AIActivateCounter& counter) {
    for (auto& card : field.CardListSet.AllReferableCards)
        if (IsOwner(counter, card.Name())) return &card;
    return nullptr;
}
// In the hand, only these two types count.
bool Counts(const AIPlayTag& tag, const AIVirtualCard& card) {
    return !card.IsInHand || tag.Type == AIPlayTagType::BuffActivateCounnt ||
           tag.Type == AIPlayTagType::TurnEndActivateCount;
}
// The hash depends on how many equal tags came before. Three tags with hash 50 get 50, 3507 and
// 6964. If one of them is removed, the others move up, so the counter with the highest of these
// hashes is the one that loses its tag.
template <class F>
void EachCounterTag(const AIVirtualCard& card, F&& act) {  // calls `act(tag, hash)`; equal tags get different hashes
    std::vector<std::uint64_t> seen;
    card.Tags.EachTag(AITagFamily::ActivateCount, [&](const AIPlayTag& tag) {
        act(tag, tag.Hash + 3457 * std::uint64_t(std::ranges::count(seen, tag.Hash)));
        // Added after the call, so the first of several equal tags finds a count of 0 and keeps
        // its plain hash.
        seen.push_back(tag.Hash);
    });
}
void AddCounters(Vec<AIActivateCounter>& list, const AIVirtualCard& card, bool onlyMissing) {
    EachCounterTag(card, [&](const AIPlayTag& tag, std::uint64_t hash) {
        // Tested after the hash was made, so a skipped tag still takes part in the numbering and
        // the hashes stay the same when the card moves from the hand to the field.
        if (!Counts(tag, card)) return;
        // The return below leaves just this tag's call; the card's remaining tags are still
        // handled. An existing counter keeps its count.
        if (onlyMissing)
            for (auto const& counter : list)
                if (counter.Hash == hash && IsOwner(counter, card.Name())) return;
        auto const* rule = dynamic_cast<const AIActivateCountTagArgument*>(tag.ArgumentExpressions.get());
        // A tag whose arguments are of another type gets no counter.
        if (rule)
            list.Add(card.Name(), &tag, hash, 0, rule->TurnMaxActivateCount, rule->SkillOwnerId, rule->SkillIndex,
                     rule->ResetSideType);
    });
}
}  // namespace

// Brings the list in line with the field: first drops counters whose owner or tag is gone, then
// adds what is missing. Counters that stay keep their counts.
void AISkillActivateCountRecorder::UpdateFromVirtualField(AIVirtualField& field) {
    List.RemoveAll([&](const AIActivateCounter& counter) {
        auto* const owner = OwnerIn(field, counter);
        bool isHeld = false;
        if (owner)
            EachCounterTag(*owner, [&](const AIPlayTag&, std::uint64_t hash) { isHeld |= hash == counter.Hash; });
        return !isHeld;
    });
    for (auto& card : field.CardListSet.AllReferableCards) RegisterOrUpdateActivateCountCollection(card);
}
void AISkillActivateCountRecorder::RegisterOrUpdateActivateCountCollection(AIVirtualCard& card) {
    if (card.Tags.HasAnyTag(AITagFamily::ActivateCount)) AddCounters(List, card, true);
}
// Doesn't look for existing counters, so the card must be new to the list. A second call would add
// duplicates, and GetSkillActivateCount would sum both.
void AISkillActivateCountRecorder::UpdateWhenSummonCardInSimulation(AIVirtualCard& card) {
    if (card.Tags.HasAnyTag(AITagFamily::ActivateCount)) AddCounters(List, card, false);
}
void AISkillActivateCountRecorder::UpdateWhenLeaveCardInSimulation(const AIVirtualCard& card) {
    if (!List.Empty()) List.RemoveAll([&](const AIActivateCounter& counter) { return IsOwner(counter, card.Name()); });
}

// The trigger card is what the event happened to; a counter's owner is the card that watches for
// it. The tag's condition is checked for the owner, the rule's filters for the trigger card. One
// call raises a counter by at most one step.
void AISkillActivateCountRecorder::Increment(AIPlayTagType activateType, AIVirtualCard* triggerCard,
                                             const PlayPtn& playPtn, AISituationInfo* situation) {
    if (!triggerCard || List.Empty()) return;
    auto& field = triggerCard->SelfField();
    for (auto& counter : List) {
        if (counter.Tag->Type != activateType) continue;
        auto* const owner = OwnerIn(field, counter);
        auto const* rule =
            dynamic_cast<const AIFilteringActivateCountArgument*>(counter.Tag->ArgumentExpressions.get());
        if (owner && rule && counter.Tag->CheckCondition(owner, field.BestPlayPtn, field, situation) &&
            CheckMatchTargetFiltering(*triggerCard, nullptr, rule->Filters, playPtn, owner, situation))
            counter.Increment();
    }
}
// Counts just at the end of the owner's own side's turn. There is no trigger card here, so no
// filters are checked.
void AISkillActivateCountRecorder::IncrementTurnEnd(AIVirtualCard& owner, bool isAllyTurn) {
    if (List.Empty() || owner.IsAlly != isAllyTurn) return;
    auto& field = owner.SelfField();
    for (auto& counter : List)
        if (IsOwner(counter, owner.Name()) && counter.Tag->Type == AIPlayTagType::TurnEndActivateCount &&
            counter.Tag->CheckCondition(&owner, field.BestPlayPtn, field, nullptr))
            counter.Increment();
}
// ALLY and OPPONENT in ResetSideType are seen from the counter's owner. For an enemy card with
// OPPONENT, isAllyTurn = true makes isOwnersTurn false, so the counter is cleared when the AI's
// turn starts. Words other than these and BOTH never clear it.
void AISkillActivateCountRecorder::ResetOnTurnStart(bool isAllyTurn) {
    for (auto& counter : List) {
        bool const isOwnersTurn = counter.Owner.IsAlly == isAllyTurn;
        if (counter.ResetSideType == Word::BOTH ||
            counter.ResetSideType == (isOwnersTurn ? Word::ALLY : Word::OPPONENT))
            counter.ActivateCount = 0;
    }
}

// Here the filters choose among the counters' owners, as seen from `tagOwner`. Counters whose
// owner is no longer in the field are passed over.
template <class F>
static void EachOf(const AISkillActivateCountRecorder& recorder, AIVirtualCard& tagOwner, AITokens filters,
                   const PlayPtn& playPtn, AISituationInfo* situation, int skillOwnerId, int skillIndex, F&& act) {
    for (auto const& counter : recorder.List) {
        if (counter.SkillOwnerId != skillOwnerId || counter.SkillIndex != skillIndex) continue;
        auto* const owner = OwnerIn(tagOwner.SelfField(), counter);
        if (owner && CheckMatchTargetFiltering(*owner, nullptr, filters, playPtn, &tagOwner, situation)) act(counter);
    }
}
int AISkillActivateCountRecorder::GetSkillActivateCount(AIVirtualCard& tagOwner, AITokens filters,
                                                        const PlayPtn& playPtn, AISituationInfo* situation,
                                                        int skillOwnerId, int skillIndex) const {
    int sum = 0;
    EachOf(*this, tagOwner, filters, playPtn, situation, skillOwnerId, skillIndex,
           [&](const AIActivateCounter& counter) { sum += counter.ActivateCount; });
    return sum;
}
// True if at least one counter matches and all matching ones have occurred. With two matches of
// which one occurred, the result is false; with no match it is false too.
bool AISkillActivateCountRecorder::IsSkillOccurred(AIVirtualCard& tagOwner, AITokens filters, const PlayPtn& playPtn,
                                                   AISituationInfo* situation, int skillOwnerId, int skillIndex) const {
    int count = 0, occurred = 0;
    EachOf(*this, tagOwner, filters, playPtn, situation, skillOwnerId, skillIndex,
           [&](const AIActivateCounter& counter) { ++count, occurred += counter.IsOccurred(); });
    return count > 0 && occurred == count;
}
}  // namespace battle::ai
