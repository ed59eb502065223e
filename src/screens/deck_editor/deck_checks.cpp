/*
 * Judges card ids by the rules of one deck: its format, its classes and its custom rotation.
 * DeckRules looks a card up and tells whether it is allowed and in how many copies. The other
 * functions use these answers to detect a deck that breaks the rules, to cut a list down to what
 * is allowed and to find the copies that the player lacks. Copies are counted by base card, so the
 * versions of a card share one limit.
 */
#include "screens/deck_editor/deck_checks.h"

#include <algorithm>

namespace quivel {
// A class id or a missing card master also gives null, so callers have to test the result.
// `behavior` must be set.
const CardParameter* DeckRules::Card(int cardId) const {
    auto const master = CardMaster::GetInstance(behavior->CardMasterId());
    return master && !CardMaster::IsClass(cardId) ? master->GetCardParameterFromId(cardId) : nullptr;
}
bool DeckRules::IsAvailable(const CardParameter& card) const {
    return card.IsAvailableFormat(Format, ClassUtil::GetClassType(card, Format, classes), rotation.get());
}
int DeckRules::MostCopies(const CardParameter& card) const {
    return card.GetSameKindNumMaxInFormat(Format, behavior->DeckSameKindCardNumMax(),
                                          ClassUtil::GetClassType(card, Format, classes), rotation.get());
}

// Counts copies by base card, in the order of their first appearance.
static std::vector<std::pair<const CardParameter*, int>> Kinds(std::span<const int> cardIds, const DeckRules& rules) {
    std::vector<std::pair<const CardParameter*, int>> kinds;
    for (int const id : cardIds) {
        auto const* const card = rules.Card(id);
        auto const* const base = card ? rules.Card(card->BaseCardId) : nullptr;
        // An id without a known base card is left out, so it adds to no count.
        if (!base) continue;
        // Comparing pointers works as long as the master returns the same object for the same id.
        auto const at = std::ranges::find(kinds, base, [](auto& kind) { return kind.first; });
        if (at == kinds.end())
            kinds.emplace_back(base, 1);
        else
            ++at->second;
    }
    return kinds;
}
bool IsNotAvailableCardInIds(std::span<const int> cardIds, const DeckRules& rules) {
    // The base card is tested in place of its versions. With a limit of 3, two copies each of two
    // versions make 4 and break it.
    return std::ranges::any_of(Kinds(cardIds, rules), [&](auto& kind) {
        return !rules.IsAvailable(*kind.first) || kind.second > rules.MostCopies(*kind.first);
    });
}
std::vector<int> FindAllAvailableCardInFormat(std::span<const int> cardIds, const DeckRules& rules) {
    std::vector<int> kept;
    std::map<int, int> copies;
    for (int const id : cardIds)
        if (auto const* card = rules.Card(id);
            card && rules.IsAvailable(*card) && copies[card->BaseCardId] < rules.MostCopies(*card)) {
            // Only kept copies count, so a version that isn't allowed uses up nothing of the
            // limit. Of four allowed copies with a limit of 3, the last is dropped.
            ++copies[card->BaseCardId];
            kept.push_back(id);
        }
    return kept;
}
static std::vector<const CardParameter*> AvailableVersions(int baseCardId, const DeckRules& rules) {
    std::vector<const CardParameter*> versions;
    if (auto const master = CardMaster::GetInstance(rules.behavior->CardMasterId()))
        for (int const id : master->GetSameCardListByBaseCardId(baseCardId))
            if (auto const* const card = master->GetCardParameterFromId(id); rules.IsAvailable(*card))
                versions.push_back(card);
    return versions;
}
int GetNewestCraftableCardId(int baseCardId, const DeckRules& rules) {
    // The highest id counts as the newest. The base id is the starting value, so it is also the
    // result if no allowed version can be crafted.
    int newest = baseCardId;
    for (auto const* const card : AvailableVersions(baseCardId, rules))
        if (card->CanCraft()) newest = std::max(newest, card->CardId);
    return newest;
}
std::vector<int> GetShortageCardList(std::span<const int> deckCardList, const DeckRules& rules) {
    std::vector<int> missing;
    for (auto const& [card, copies] : Kinds(deckCardList, rules)) {
        if (!rules.IsAvailable(*card)) continue;
        // Copies above the limit needn't be made. With 4 in the deck, a limit of 3 and one owned
        // copy of each of two versions, 3 - 2 = 1 is missing.
        int lacking = std::min(rules.MostCopies(*card), copies);
        for (auto const* const version : AvailableVersions(card->BaseCardId, rules))
            lacking -= rules.behavior->GetPossessionCardNum(version->CardId, true);
        // Owning more than needed makes the number negative, which must not reach the cast to an
        // unsigned size.
        if (lacking > 0)
            missing.insert(missing.end(), std::size_t(lacking), GetNewestCraftableCardId(card->BaseCardId, rules));
    }
    return missing;
}
std::vector<int> MissingCopiesToKeep(std::span<const int> owned, std::span<const int> lacking, const DeckRules& rules) {
    std::vector<int> all(owned.begin(), owned.end());
    all.insert(all.end(), lacking.begin(), lacking.end());
    auto kept = FindAllAvailableCardInFormat(all, rules);  // the player's own copies come first, and are removed below
    // The filter works from front to back, so its result begins with exactly what it keeps of
    // `owned` alone. With a limit of 3, two owned and two lacking copies give 3 kept, and removing
    // the first 2 leaves one lacking copy.
    kept.erase(kept.begin(), kept.begin() + std::ssize(FindAllAvailableCardInFormat(owned, rules)));
    return kept;
}
}  // namespace quivel
