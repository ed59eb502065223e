/*
 * Builds and checks the orders in which enemy cards are to be destroyed, and gives hashes by which
 * searches recognise equal orders. A mask from GetPatternGroup tells GetEnemyTargets which
 * candidates to take, and tags on the cards then decide their order.
 */
#include "battle/ai/search/ai_simulation.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// The spans point to static tables, so they stay valid. Higher masks come first: for two bits, 24
// (11000) precedes 20 (10100). Counts outside 1 to 5 give an empty span.
std::span<const int> GetPatternGroup(int count) {
    static constexpr int One[] = {16, 8, 4, 2, 1}, Two[] = {24, 20, 18, 17, 12, 10, 9, 6, 5, 3},
                         Three[] = {28, 26, 25, 22, 21, 19, 14, 13, 11, 7}, Four[] = {30, 29, 27, 23, 15},
                         Five[] = {31};
    switch (count) {
        case 1:
            return One;
        case 2:
            return Two;
        case 3:
            return Three;
        case 4:
            return Four;
        case 5:
            return Five;
        default:
            return {};
    }
}
std::vector<int> GetEnemyTargets(AIVirtualField& field, std::span<const int> candidates, int breakPtnIndex) {
    auto& enemies = field.EnemyInplayCards;
    std::vector<int> targets;
    for (std::size_t i = 0; i < candidates.size(); ++i) {
        auto& card = enemies[candidates[i]];
        // Bit i refers to candidates[i], not to a position in play.
        if (card.IsAmulet || !(breakPtnIndex >> i & 1)) continue;
        // Searched again for each card, because an insertion invalidates iterators. With
        // candidates {0, 1, 2} and mask 5, if card 0 is to break last and card 2 has no
        // preference, the result is {2, 0}.
        auto const firstLast = std::find_if(targets.begin(), targets.end(),
                                            [&](int at) { return IsBreakLast(enemies[at], field.BestPlayPtn); });
        auto const place = IsBreakFirst(card, field.BestPlayPtn)  ? targets.begin()
                           : IsBreakLast(card, field.BestPlayPtn) ? targets.end()
                                                                  : firstLast;
        targets.insert(place, candidates[i]);
    }
    return targets;
}
bool IsValidEnemyTargetIndexes(AIVirtualField& field, std::span<const int> targets) {
    return int(targets.size()) <= field.EnemyInplayCards.Count() &&
           std::all_of(targets.begin(), targets.end(), [&](int at) { return !field.EnemyInplayCards[at].IsAmulet; });
}
bool IsValuableEvoIndex(int evoIndex, AIVirtualField& field) {
    // A negative index means no evolution, which is acceptable.
    if (evoIndex < 0) return true;
    auto& card = field.AllyInplayCards[evoIndex];
    if (!card.IsUnit || !card.IsAbleEvolution()) return false;
    AISituationInfo evolve(AIVirtualActionInfo::Of(AIOperationType::EVOLVE, card));
    // An evolution that needs chosen targets is refused here; SimulateTargetSelect searches those.
    return CreateAIVirtualSelectInfo(card, field, evolve).empty();
}
// The factor depends on the position, so order counts. With factors 67 and 9221, hashes 10 and 20
// give 185090, and 93550 the other way round. Swapping cards with equal hashes changes nothing.
static std::uint64_t HashOf(std::span<const int> order, const AICards& cards, const std::uint64_t (&primes)[6]) {
    std::uint64_t hash = 0;
    for (std::size_t i = 0; i < order.size(); ++i) hash += cards[order[i]].GetHash() * primes[i % 6];
    return hash;
}
std::uint64_t CalculateTargetSequenceHash(std::span<const int> order, AIVirtualField& field) {
    static constexpr std::uint64_t Primes[] = {67, 9221, 181, 271939, 3001, 12277};
    return HashOf(order, field.EnemyInplayCards, Primes);
}
std::uint64_t CalculateAttackSequenceHash(std::span<const int> order, AIVirtualField& field) {
    static constexpr std::uint64_t Primes[] = {4919, 11149, 187651, 139, 3011, 2003};
    return HashOf(order, field.AllyInplayCards, Primes);
}
}  // namespace battle::ai
