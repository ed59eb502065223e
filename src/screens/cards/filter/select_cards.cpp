// Selects the cards that pass a filter.
#include <algorithm>
#include <set>

#include "game/player/player_holdings.h"
#include "masterdata/master_texts.h"
#include "screens/cards/filter/card_index.h"

namespace quivel {
template <class Value>
static bool IsIn(const std::vector<Value>& list, const auto& value) {
    return std::ranges::find(list, value) != list.end();
}

// Adds the synonyms of each keyword.
static std::vector<std::string> WithSynonyms(std::vector<std::string> words) {
    // The dictionary is keyed by synonym, so all of it is walked to find the entries for a word.
    // The search runs over the growing list, so a synonym added early can bring in its own
    // synonyms from later entries. An empty list stays empty and keeps restricting nothing.
    for (auto const& [synonym, word] : MasterTexts::Current().CardFilterKeywordReplaceDic)
        if (IsIn(words, word)) words.emplace_back(synonym);
    return words;
}
// A mask has one bit for cards without the property, and one for cards with it. 0 means no restriction.
static bool IsRestricted(int mask) { return mask != 0 && (mask & 3) != 3; }

namespace {
// Tests that need more than the index.
struct CardTests {
    // The first three members refer to the caller's objects, so a CardTests must not outlive the
    // call that makes it.
    const FilterParameter& filter;
    const CardSelection& how;
    const CardMaster& master;
    const PlayerHoldings& player = PlayerHoldings::Current();
    // The favourites are copied into a set for fast lookup, and only if they matter. Pass checks
    // IsRestricted before it looks here, so the empty set isn't taken for a player without
    // favourites.
    std::set<int> favorites = IsRestricted(filter.Favorite)
                                  ? std::set<int>(player.FavoriteCardList.begin(), player.FavoriteCardList.end())
                                  : std::set<int>();

    // Falls back to the card itself if the master doesn't know its base, so callers can use the
    // result without a check.
    const CardParameter& BaseOf(const CardParameter& card) const {
        auto const* const base = master.GetCardParameterFromId(card.BaseCardId);
        return base ? *base : card;
    }
    // Outside a custom rotation only the card's own set counts. Within one, a prize card is judged
    // by its base card, and a count of 0 for the base rejects it. A reprinted card passes if any
    // of its printings is in a set of the pool, even if the given one isn't.
    bool IsInRotation(const CardParameter& given) const {
        auto const& pool = filter.CardSetIdList2;
        if (pool.empty()) return true;
        if (filter.FormatState != Format::MyRotation || !how.myRotationInfo) return IsIn(pool, given.CardSetId);
        auto const& card = given.IsPrizeCard() ? BaseOf(given) : given;
        if (how.myRotationInfo->GetSameCardCount(card.BaseCardId) == 0) return false;
        if (!how.myRotationInfo->IsRePrintCard(card.BaseCardId)) return IsIn(pool, card.CardSetId);
        return std::ranges::any_of(master.GetSameCardListByBaseCardId(card.BaseCardId),
                                   [&](int id) { return IsIn(pool, master.GetCardParameterFromId(id)->CardSetId); });
    }
    // Chosen sets, prize cards and phantom cards are alternatives. With no set chosen and only
    // IsEnabledPrizeCard on, the list matches nothing and just the prize cards pass. A
    // collaboration card counts as part of its base card's set.
    bool IsInSets(const CardParameter& card) const {
        if (filter.CardSetIdList.empty() && !filter.IsEnabledPrizeCard && !filter.IsEnabledPhantomCard) return true;
        return IsIn(filter.CardSetIdList, card.IsCollaboCard() ? BaseOf(card).CardSetId : card.CardSetId) ||
               (filter.IsEnabledPrizeCard && card.IsPrizeCard()) ||
               (filter.IsEnabledPhantomCard && card.IsPhantomCard());
    }
    bool IsSpot(const CardParameter& card) const {
        if (!IsRestricted(filter.Spot)) return true;
        // Mask 2 asks for spot cards. Mask 1 asks for cards with a count above 0, and doesn't
        // exclude those that also exist as spot cards. Craft mode drops the need to own them.
        if (filter.Spot & int(FilterParameter::SpotBit::SPOT)) return player.SpotCardData.ExistsSpotCard(card.CardId);
        return filter.Spot & int(FilterParameter::SpotBit::NORMAL) &&
               (how.isCraftMode || player.GetPossessionCardNum(card.CardId, false) > 0);
    }
    bool IsOfFormat(const CardParameter& card) const {
        auto const isAvailable = [this](const CardParameter& one) {
            auto const type =
                ClassUtil::GetClassType(one, filter.FormatState, filter.FixedClassSet.value_or(ClassSet()));
            return one.IsAvailableFormat(filter.FormatState, type, how.myRotationInfo);
        };
        // A prize card is judged by its base card here, but as itself in the switch below.
        if (filter.MyRotationInfoForFormatAvailable && !isAvailable(card.IsPrizeCard() ? BaseOf(card) : card))
            return false;
        switch (filter.FormatState) {
            case Format::Rotation:
            case Format::Unlimited:
            case Format::PreRotation:
            case Format::Sealed:
            case Format::Crossover:
                return isAvailable(card);
            // Format::None and Format::MyRotation end here. For them only the check above can
            // reject a card.
            default:
                return true;
        }
    }
    // The empty filter is handled first, so isDisableAllTribe drops cards of all tribes only once
    // a tribe has been chosen.
    bool IsOfTribe(const CardParameter& card) const {
        if (filter.TypeFilter.empty()) return true;
        if (how.isDisableAllTribe && card.IsTribeAll()) return false;
        return std::ranges::any_of(filter.TypeFilter, [&](TribeType tribe) { return IsIn(card.Tribe, tribe); });
    }
    bool Pass(const CardParameter& card) const {
        // contains() gives 0 or 1, which picks the bit to read. With Favorite = 2, a favourite
        // reads 2 >> 1 & 1 = 1 and passes, while another card reads 2 >> 0 & 1 = 0 and fails.
        if (IsRestricted(filter.Favorite) && !(filter.Favorite >> favorites.contains(card.CardId) & 1)) return false;
        return !IsIn(filter.DisableCardSetidList, card.CardSetId) && IsInRotation(card) && IsInSets(card) &&
               IsSpot(card) && IsOfTribe(card) && IsOfFormat(card);
    }
};
}  // namespace

// Works from coarse to fine: the index compares all masks at once, texts are searched once before
// the loop, and the remaining tests run only on cards that are left. The result keeps the order
// and any duplicates of idList unless sorting is asked for. Without a master it is empty.
std::vector<int> SelectCardIDInConditionMask(std::span<const int> idList, const FilterParameter& filter,
                                             const IFormatBehavior& rules, const CardSelection& how) {
    std::vector<int> passed;
    auto const master = CardMaster::GetInstance(rules.CardMasterId());
    if (!master) return passed;
    auto& index = CardIndex::Of(rules.CardMasterId());
    CardTests const tests{filter, how, *master};
    bool const isConvention = rules.IsConventionMode();  // such a tournament has its own card pool
    using Ask = CardIndex;
    // In convention mode both ownership masks are passed as 0, since they describe the player's
    // own cards. The loop asks the rules for the count instead.
    auto const asked = Ask::Asked(Ask::Cost, filter.Cost) | Ask::Asked(Ask::Class, filter.Class) |
                       Ask::Asked(Ask::Foil, filter.Foil) | Ask::Asked(Ask::Type, filter.Type) |
                       Ask::Asked(Ask::Rarity, filter.Rarity) | Ask::Asked(Ask::Attack, filter.Attack) |
                       Ask::Asked(Ask::Life, filter.Life) | Ask::Asked(Ask::Own, isConvention ? 0 : filter.Own) |
                       Ask::Asked(Ask::Craftable, isConvention ? 0 : filter.Craftable);
    // An empty vector means that no search was asked for, so the loop tests for that before it
    // reads the flag at the card's text position.
    auto const words = filter.Word.empty() ? std::vector<bool>() : index.WithWord(filter.Word);
    auto const voices = filter.CharacterVoice.empty() ? std::vector<bool>() : index.WithVoice(filter.CharacterVoice);
    auto const keyWords = WithSynonyms(filter.KeyWordList);
    for (int const id : idList) {
        auto const* const entry = index.Find(id);
        // Ids that the index doesn't know are dropped silently.
        if (!entry || !entry->Passes(asked)) continue;
        auto const texts = std::size_t(entry->texts);
        if ((!words.empty() && !words[texts]) || (!voices.empty() && !voices[texts])) continue;
        if (isConvention && rules.GetPossessionCardNum(id, true) <= 0) continue;
        if (!tests.Pass(*entry->card)) continue;
        // One shared keyword is enough, whether it was chosen or added as a synonym.
        if (!keyWords.empty() &&
            std::ranges::none_of(index.KeyWords(*entry), [&](auto& word) { return IsIn(keyWords, word); }))
            continue;
        passed.push_back(id);
    }
    return how.alreadySorted ? passed : SortIDList(passed, rules.CardMasterId());
}
std::vector<int> SelectAllCardIDInConditionMask(const FilterParameter& filter, const IFormatBehavior& rules,
                                                const CardSelection& how) {
    return SelectCardIDInConditionMask(rules.SortedDeckUsableCardList(), filter, rules, how);
}

// The reference points to ids_, which a later Get overwrites, so callers that need the list for
// longer must copy it. The rules are compared by address and the filter by its contents.
// Favourites are compared in order, so a mere reordering also repeats the selection.
const std::vector<int>& FilteredCards::Get(const FilterParameter& filter, const IFormatBehavior& rules,
                                           const CardSelection& how) {
    auto const& player = PlayerHoldings::Current();
    auto const master = CardMaster::GetInstance(rules.CardMasterId());
    Known now{filter,
              &rules,
              master.get(),
              master ? master->Changes() : 0,
              how,
              player.CardsVersion(),
              player.FavoriteCardList};
    // An empty known_ equals no key, so the first call and the call after Clear always select.
    if (known_ == now) return ids_;
    ids_ = SelectAllCardIDInConditionMask(filter, rules, how);
    known_ = std::move(now);
    return ids_;
}
}  // namespace quivel
