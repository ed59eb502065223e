/*
 * Turns numbers into ordered plans of hand cards and counts what such plans contain. A plan is a
 * list of positions in the hand, in order of play, so it has a meaning only together with the hand
 * of one field. The full list comes from counting up a bit mask, reading each mask as positions
 * and putting these in order of priority.
 */
#include "battle/ai/field/ai_virtual_field.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
// The leftmost card has the highest bit: with 3 cards, index 5 (binary 101) gives positions 0 and
// 2, and index 0 gives the empty pattern.
PlayPtn ConvertHandPtnIndexToList(int handPtnIndex, int handCount) {
    PlayPtn pattern;
    for (int i = 0; i < handCount; ++i)
        if (handPtnIndex >> (handCount - 1 - i) & 1) pattern.Add(i);
    return pattern;
}
void PrioritySortHand(AIContext& ai, PlayPtn& handList) {
    auto& hand = ai.CurrentVirtualField->AllyHandCards;
    // Priorities depend on the whole pattern, so they are taken from a copy before handList is
    // overwritten below.
    PlayPtn const asked = handList;
    float priorities[PlayPtn::MAX] = {};
    for (int i = 0; i < std::min(hand.Count(), PlayPtn::MAX); ++i) priorities[i] = GetPriority(&hand[i], asked);
    std::vector<int> order(asked.begin(), asked.end());
    std::sort(order.begin(), order.end(), [&](int left, int right) {
        if (priorities[left] != priorities[right]) return priorities[left] > priorities[right];
        if (hand[left].Cost != hand[right].Cost) return hand[left].Cost < hand[right].Cost;
        return left < right;
    });
    for (int i = 0; i < asked.Count(); ++i) handList.Set(i, order[std::size_t(i)]);
}
std::vector<std::pair<int, PlayPtn>> CreateSortedPlayPtnList(AIContext& ai) {
    // At most 12 cards take part, which limits the list to 4096 patterns.
    int const count = std::min(ai.CurrentVirtualField->AllyHandCards.Count(), 12);
    std::vector<std::pair<int, PlayPtn>> patterns;
    for (int index = 0; index < 1 << count; ++index) {
        patterns.push_back({index, ConvertHandPtnIndexToList(index, count)});
        PrioritySortHand(ai, patterns.back().second);
    }
    // Short patterns come first, so the recorder can build a longer one on the record of its
    // beginning.
    std::stable_sort(patterns.begin(), patterns.end(),
                     [](auto const& a, auto const& b) { return a.second.Count() < b.second.Count(); });
    return patterns;
}
std::uint64_t CalculatePlayPtnHash(AIVirtualField& field, const PlayPtn& playPtn) {
    // Each hash is weighted with its place, counted from 1, so the order of the cards matters too.
    std::uint64_t hash = 0;
    for (int i = 0; i < playPtn.Count(); ++i)
        if (playPtn[i] < field.AllyHandCards.Count())
            hash += field.AllyHandCards[playPtn[i]].GetHash() * std::uint64_t(i + 1);
    return hash;
}

// ---- planned cards
static int PlaceInPattern(AIVirtualCard& card, const PlayPtn& playPtn) {  // -1: not in it
    auto& hand = card.SelfField().AllyHandCards;
    for (int i = 0; i < playPtn.Count(); ++i)
        if (playPtn[i] < hand.Count() && hand[playPtn[i]].IsSameCard(card)) return i;
    return -1;
}
bool IsInPlayPtn(AIVirtualCard& card, const PlayPtn& playPtn) { return PlaceInPattern(card, playPtn) >= 0; }
int GetPlayPtnCardCount(AITokens filters, AIVirtualCard& tagOwner, const PlayPtn& playPtn, AISituationInfo* situation) {
    return MultipleFiltering(tagOwner.SelfField().GetPlayptnCards(playPtn), filters, &tagOwner, playPtn, situation,
                             true)
        .Count();
}
int GetBeforePlayPtnCount(AITokens filters, AIVirtualCard& tagOwner, const PlayPtn& playPtn,
                          AISituationInfo* situation) {
    PlayPtn before;
    // If the owner isn't planned, end is -1 and the count is made with an empty pattern.
    for (int i = 0, end = PlaceInPattern(tagOwner, playPtn); i < end; ++i) before.Add(playPtn[i]);
    return GetPlayPtnCardCount(filters, tagOwner, before, situation);
}
}  // namespace battle::ai
