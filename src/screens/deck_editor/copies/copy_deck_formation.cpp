/*
 * Replaces the cards of a copied deck by versions that the player still owns. Edit walks through
 * the source list, OrderFor gives the kinds of version in order of preference, and Choose tries
 * one kind at a time, with TakeOne using up a copy. The owned counts are not refilled, so a second
 * Edit on the same object starts from what the first one left.
 */
#include "screens/deck_editor/copies/copy_deck_formation.h"

#include <algorithm>

#include "net/requests/account/load_detail.h"
#include "screens/deck_editor/deck_checks.h"

namespace quivel {
// Without loaded account data, no version is preferred.
CopyDeckFormation::Wish CopyDeckFormation::Wish::OfPlayer() {
    auto const& load = Data::Load->data;
    return load ? Wish{load->userConfig.IsFoilPreferred, load->userConfig.IsPrizePreferred} : Wish{};
}
// The spans point to static arrays and stay valid after the return. Original is listed in normal
// alone, so with a wish the exact source id gets no precedence.
std::span<const CopyDeckFormation::CardType> CopyDeckFormation::OrderFor(Wish wish) {
    using enum CardType;
    static constexpr CardType normal[] = {Original,   OriginalNormal, OriginalPremium, SameBaseNormal, SameBasePremium,
                                          BaseNormal, BasePremium,    PrizeNormal,     PrizePremium};
    static constexpr CardType premium[] = {OriginalPremium, SameBasePremium, BasePremium, PrizePremium,
                                           OriginalNormal,  SameBaseNormal,  BaseNormal,  PrizeNormal};
    static constexpr CardType prize[] = {PrizeNormal, PrizePremium,    OriginalNormal, SameBaseNormal,
                                         BaseNormal,  OriginalPremium, BasePremium,    SameBasePremium};
    static constexpr CardType both[] = {PrizePremium,    PrizeNormal,    OriginalPremium, BasePremium,
                                        SameBasePremium, OriginalNormal, SameBaseNormal,  BaseNormal};
    if (wish.isFoil) return wish.isPrize ? std::span<const CardType>(both) : premium;
    return wish.isPrize ? std::span<const CardType>(prize) : normal;
}
// With 2 copies owned, three calls return the id, the id and 0.
int CopyDeckFormation::TakeOne(int cardId) {
    auto const at = _userOwnCardData.find(cardId);
    if (at == _userOwnCardData.end() || at->second <= 0) return 0;
    --at->second;
    return cardId;
}
// Relies on Edit, which has already made sure that the card master exists.
int CopyDeckFormation::Choose(const CardParameter& card, CardType type) {
    auto const master = CardMaster::GetInstance(rules_.behavior->CardMasterId());
    auto const* const base = master->GetCardParameterFromId(card.BaseCardId);
    bool const mayStay = rules_.IsAvailable(base ? *base : card);  // then the chosen version must be allowed, too
    auto const take = [&](int id) {
        auto const* const version = rules_.Card(id);
        // If the base card itself is not allowed, the rules no longer exclude a version, but it
        // must still exist.
        return version && (rules_.IsAvailable(*version) || !mayStay) ? TakeOne(id) : 0;
    };
    switch (type) {
        case CardType::Original:
            return take(card.CardId);
        case CardType::OriginalNormal:
            return take(card.NormalCardId);
        case CardType::OriginalPremium:
            return take(card.FoilCardId);
        case CardType::BaseNormal:
            return base ? take(base->NormalCardId) : 0;
        case CardType::BasePremium:
            return base ? take(base->FoilCardId) : 0;
        default:
            break;
    }
    bool const isPremium = type == CardType::SameBasePremium || type == CardType::PrizePremium;
    bool const isPrize = type == CardType::PrizeNormal || type == CardType::PrizePremium;
    auto versions = master->GetSameCardListByBaseCardId(card.BaseCardId);
    // Makes the loop try the highest id first.
    std::ranges::sort(versions, std::greater());
    for (int const id : versions) {
        auto const& version = *master->GetCardParameterFromId(id);
        bool const isFit = isPrize ? version.IsReprintedCard() : !version.IsPrizeCard();
        // take comes last because it uses up a copy. Versions whose normal card is the base card
        // are skipped, as BaseNormal and BasePremium cover them.
        if (version.IsFoil == isPremium && isFit && version.NormalCardId != version.BaseCardId && take(id)) return id;
    }
    return 0;
}
std::vector<int> CopyDeckFormation::Edit(Wish wish) {
    auto const master = CardMaster::GetInstance(rules_.behavior->CardMasterId());
    std::vector<int> after;
    for (int const id : _sourceDeckCardList) {
        // Class ids and unknown cards are dropped. Without a card master, the result is empty.
        auto const* const card = master && !CardMaster::IsClass(id) ? master->GetCardParameterFromId(id) : nullptr;
        if (!card) continue;
        int chosen = 0;
        for (auto const type : OrderFor(wish))
            if ((chosen = Choose(*card, type))) break;
        if (!chosen && canUseNonPossessionCard_) {
            chosen = GetNewestCraftableCardId(card->BaseCardId, rules_);
            // The return value is ignored: the card is used even if none is owned, but an owned
            // copy must not be counted again.
            TakeOne(chosen);
        }
        if (chosen) after.push_back(chosen);
    }
    return after;
}
}  // namespace quivel
