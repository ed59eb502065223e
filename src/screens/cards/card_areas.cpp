/*
 * Manages two areas of cards, the player's selection and a page of the collection, and moves
 * copies between them. Input on a card is passed to a handler for its area. A page is cut out of a
 * cached list of filtered ids, so whatever changes the collection or the filter's rotation must
 * invalidate that list before the page is fetched again. After each move, the information on the
 * page's cards is updated, and the Accord methods bring both areas back in line with the cards the
 * player has.
 */
#include "screens/cards/card_areas.h"

#include <algorithm>

#include "engine/ui/scroll_view.h"
#include "game/player/player_holdings.h"

namespace quivel {
using engine::EventListener;

// Hiding a zero count and using cards the player doesn't possess are allowed just in the
// selection; the page gets false for both.
static CardBundle::Options AreaOptions(const CardBundleControllerBase::Options& from, float scale, bool isSelection) {
    return {.card = {.scale = scale,
                     .rules = from.rules,
                     .isDisplaySpotCardNum = from.isIncludingSpotCard,
                     .isHideZeroSpotCardNum = isSelection && from.isHideZeroSpotCardNum,
                     .look = isSelection ? CHOSEN_CARD : STOCK_CARD},
            .canUseNonPossessionCard = isSelection && from.canUseNonPossessionCard};
}
// Both bundles are built from creator_ and options_, so these two must stay declared before them
// in the class, because members are initialised in that order. The parameter options has been
// moved from and can't be read here.
CardBundleControllerBase::CardBundleControllerBase(engine::GameObject& parentSelection, engine::GameObject& parentPage,
                                                   Options options)
    : options_(std::move(options)),
      creator_(std::make_unique<CardCreator>(parentPage)),
      selection_(std::make_unique<FilteringCardBundle>(*creator_, parentSelection,
                                                       AreaOptions(options_, options_.selectionScale, true))),
      paging_(
          std::make_unique<CachingCardBundle>(*creator_, parentPage, AreaOptions(options_, options_.pageScale, false))),
      selectionParent_(parentSelection) {
    selection_->OnCreateCard.Add([this](CardObject& card) { OnCreateSelectionEachCard(card); });
    paging_->OnCreateCard.Add([this](CardObject& card) { OnCreatePagingEachCard(card); });
}
void CardBundleControllerBase::Destroy() {
    creator_->Clear();
    selection_->DestroyAll();
    paging_->DestroyAll();
}
void CardBundleControllerBase::SetSleeve(engine::Texture* texture) { selection_->sleeve = paging_->sleeve = texture; }
// Cards keep their new mark while they are shown. Remember just collects the ids, and the marks
// are removed when this is called.
void CardBundleControllerBase::DisableNewFlagDisplayedCards() {
    for (int const id : _listNewCardDisplayedIds) PlayerHoldings::Current().SetIsNewCard(id, false);
}
void CardBundleControllerBase::Remember(const CardObject& card) {
    if (PlayerHoldings::Current().IsNewCard(card.CardId()) &&
        !std::ranges::count(_listNewCardDisplayedIds, card.CardId()))
        _listNewCardDisplayedIds.push_back(card.CardId());
}
// Null if there is no master for the format or it doesn't know the id, so callers must check.
const CardParameter* CardBundleControllerBase::Card(int cardId) const {
    auto const master = CardMaster::GetInstance(FormatBehavior().CardMasterId());
    return master ? master->GetCardParameterFromId(cardId) : nullptr;
}

// ---- input on cards
void CardBundleControllerBase::OnCreateSelectionEachCard(CardObject& card) {
    auto& heard = EventListener::Get(card.gameObject());
    heard.onClick.Set([this, &card](engine::GameObject&) { OnClickSelectionAreaCard(card); });
    heard.onPress.Set([this, &card](engine::GameObject&, bool isDown) {
        if (isDown) OnPressSelectionAreaCard(card);
    });
    // A drag that starts on a card would not reach the list around it, so the card passes it on to
    // the view, if there is one.
    if (auto* const view = selectionParent_->GetComponentInParent<engine::ScrollView>())
        card.gameObject().NeedComponent<engine::DragScrollView>().scrollView = *view;
    Remember(card);
}
void CardBundleControllerBase::OnCreatePagingEachCard(CardObject& card) {
    auto& heard = EventListener::Get(card.gameObject());
    heard.onClick.Set([this, &card](engine::GameObject&) { OnClickPagingCard(card); });
    heard.onPress.Set([this, &card](engine::GameObject&, bool isDown) {
        if (isDown) OnPressPagingCard(card);
    });
    heard.onDrag.Set([this, &card](engine::GameObject&, engine::Vec2 way) { OnDragPagingCard(card, way); });
    heard.onDragOver.Set([this, &card](engine::GameObject&, engine::GameObject&) { OnDragOverPagingCard(card); });
    heard.onScroll.Set([this](engine::GameObject&, float by) { OnScrollPagingCard(by); });
    // Page cards also show information that depends on the selection, so it is filled in as soon
    // as the card exists.
    UpdateCardInfo(card);
    Remember(card);
}

// ---- the collection
void CardBundleControllerBase::UpdateMyRotationInfo(std::shared_ptr<const quivel::MyRotationInfo> info,
                                                    quivel::MyRotationFilterType type) {
    MyRotationInfo = std::move(info);
    MyRotationFilterType = type;
    // The cached ids were filtered with the old rotation.
    InvalidateFilteredIdListCache();
}
const std::vector<int>& CardBundleControllerBase::GetFilteringIDList() {
    // The filter must have the rotation's values before the cache is asked, because it is part of
    // what the cache is given.
    if (MyRotationInfo) FilterController::SetMyRotationFilterParam(filter, MyRotationFilterType, *MyRotationInfo);
    return _filteredAllCardIdListCache.Get(filter, FormatBehavior(),
                                           {.myRotationInfo = MyRotationInfo.get(), .isCraftMode = _isCraftMode});
}
// The last page counts from 0: with n cards on a page, n cards give 0 and n + 1 give 1. The test
// for 0 is needed because the size is unsigned and 0 - 1 would wrap around.
static int LastPage(std::size_t cards) { return cards ? int(cards - 1) / CardBundleControllerBase::CARD_PER_PAGE : 0; }
bool CardBundleControllerBase::LoadPagingCard(int page, bool isDestroyImmediate) {
    auto const& all = GetFilteringIDList();
    MaxPage = LastPage(all.size());
    // Both callbacks still run, so code that waits for the page to finish isn't left hanging.
    // CurrentPage keeps its value.
    if (page < 0 || page > MaxPage) {
        OnCreatePagingSleeve();
        OnCreatePagingCard();
        return false;
    }
    CurrentPage = page;
    // The last page may be partly filled, so both ends are limited to the size of the list. An
    // empty collection gives an empty page 0.
    auto const from = std::min(all.size(), std::size_t(page * CARD_PER_PAGE)),
               to = std::min(all.size(), from + CARD_PER_PAGE);
    std::vector<int> ids(all.begin() + std::ptrdiff_t(from), all.begin() + std::ptrdiff_t(to));
    return paging_->CreateCards(std::move(ids), {.isDestroyImmediate = isDestroyImmediate,
                                                 .isRotate = IsReady,
                                                 .onCreateSleeves = [this] { OnCreatePagingSleeve(); },
                                                 .onFinish =
                                                     [this] {
                                                         // The information is updated first, so
                                                         // OnCreatePagingCard finds finished cards.
                                                         UpdatePagingCardInfoAll();
                                                         OnCreatePagingCard();
                                                     }});
}
// Looks for the first id in the filtered list that is also on the page now shown, and returns the
// page it falls on. This finds the place again after the filter has changed. Without a match it is
// 0. CurrentPage is not set here.
int CardBundleControllerBase::FindCurrentPage() {
    if (paging_->CountKind() == 0) return 0;
    auto const& all = GetFilteringIDList();
    MaxPage = LastPage(all.size());
    for (std::size_t i = 0; i < all.size(); ++i)
        if (paging_->FindWithCardId(all[i])) return int(i) / CARD_PER_PAGE;
    return 0;
}

// ---- moving copies
int CardBundleControllerBase::InsertToSelectionArea(CardObject& card) {
    // The copy is added before it is taken from the page, because both calls work on the same card
    // object. The result is its index in the selection, or -1 if it wasn't received.
    auto* const received = selection_->Insert(card, false);
    paging_->Remove(card, false);
    UpdatePagingCardInfoAll();
    return received ? selection_->IndexOf(*received) : -1;
}
int CardBundleControllerBase::RemoveFromSelectionArea(CardObject& card) {
    // The id is read first, because Remove may destroy the card.
    int const id = card.CardId();
    if (auto* const there = paging_->FindWithCardId(id)) paging_->Insert(*there, true);
    selection_->Remove(card, true);
    UpdatePagingCardInfoAll();
    // The page is searched again after the changes. A card of another page isn't found, which
    // gives -1.
    auto* const there = paging_->FindWithCardId(id);
    return there ? paging_->IndexOf(*there) : -1;
}
void CardBundleControllerBase::RemoveFromSelectionAreaWithCount(CardObject& card, int count) {
    // Removing the last copy may destroy the card's object, at once or a little later. The Ref and
    // IsDoomed cover both cases, so the loop stops early even if count is larger than the number
    // of copies.
    for (engine::Ref const left(card);
         count > 0 && selection_->CardList().size() && left && !left->gameObject().IsDoomed(); --count)
        RemoveFromSelectionArea(*left);
}

// ---- counting copies
int CardBundleControllerBase::GetSelectableCardNum(int cardId) const {
    return FormatBehavior().GetPossessionCardNum(cardId, options_.isSelectableSpotCard);
}
int CardBundleControllerBase::CountCardNumInSelectionArea(int cardId, bool isStrictSameCard) const {
    // A strict count takes just this id, the other one every card with the same BaseCardId. An
    // unknown id counts as 0.
    if (isStrictSameCard) return selection_->CountOf(cardId);
    auto const* card = Card(cardId);
    return card ? selection_->CountOfBase(card->BaseCardId) : 0;
}
void CardBundleControllerBase::UpdatePagingCardInfoAll() {
    // Cards that still show their sleeve are left out; LoadPagingCard updates the page again when
    // it has finished.
    for (auto const& card : paging_->CardList())
        if (card && !card->IsVisibleSleeve()) UpdateCardInfo(*card);
}
void CardBundleControllerBase::OnCreateCard(int cardId) {
    if (paging_->FindWithCardId(cardId)) return;
    InvalidateFilteredIdListCache();
    FetchPagingCard();
}
void CardBundleControllerBase::AccordCardInfo() {
    // The selection comes first, because its surplus copies go back to the page, which is checked
    // next.
    AccordCardInfoInSelectionArea();
    AccordCardInfoInPagingList();
}
void CardBundleControllerBase::AccordCardInfoInSelectionArea() {
    // This is a copy, because removing cards changes the bundle's own list during the loop. Going
    // backwards takes the surplus from the end.
    auto const cards = selection_->CardList();
    for (auto at = cards.rbegin(); at != cards.rend(); ++at) {
        auto& card = **at;
        int const selectable = GetSelectableCardNum(card.CardId()),
                  chosen = CountCardNumInSelectionArea(card.CardId(), true);
        // With 3 chosen and 2 selectable, 3 - 2 = 1 copy goes back.
        if (chosen > selectable) RemoveFromSelectionAreaWithCount(card, chosen - selectable);
    }
    selection_->SetNumFrom(selection_->IdList());
}
void CardBundleControllerBase::AccordCardInfoInPagingList() {
    // A card also counts as gone if just spot copies are left, since the second number is asked
    // for without them.
    bool const isAnyGone = std::ranges::any_of(paging_->CardList(), [this](auto& card) {
        return GetSelectableCardNum(card->CardId()) == 0 ||
               FormatBehavior().GetPossessionCardNum(card->CardId(), false) == 0;
    });
    UpdatePagingCardInfoAll();
    // Changed numbers alone need no new page. It is fetched again only if a card has gone, after
    // the old list has been dropped.
    if (!isAnyGone) return;
    InvalidateFilteredIdListCache();
    FetchPagingCard();
}
}  // namespace quivel
