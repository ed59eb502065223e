/*
 * Runs a screen on which cards pass between a paged collection and a selection. Gestures on cards,
 * buttons and the panel behind them arrive as events and lead to a page turn, a search, a filter
 * or a card's details. Page turns, searches and collection filters load through _cardBundle, and
 * IsLoading blocks further input until OnCreatePagingCard reports the new cards. The edit and drag
 * states lay out and move the cards, and ask this class which copies may still be added. SetAreas
 * must supply _cardBundle before cards are used.
 */
#include "screens/deck_editor/areas/card_select_list.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "game/dialog/dialog_base.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "screens/cards/card_detail.h"
#include "screens/deck_editor/parade.h"
#include "screens/other/top_bar.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;

// ---- setup
void CardSelectListUIBase::Fields(engine::Binder& b) {
    b("stateDefaultView", stateDefaultView), b("stateEdit", stateEdit), b("stateCardDrag", stateCardDrag);
    b("nextPageBtn", nextPageBtn), b("prevPageBtn", prevPageBtn), b("searchCancelButton", searchCancelButton);
    b("labelPageInfo", labelPageInfo), b("noEditCardLabel", noEditCardLabel), b("searchInput", searchInput);
    b("parentSelectionObj", parentSelectionObj), b("parentPagingObj", parentPagingObj), b("scrollView", scrollView);
    b("PagingDragPanel", PagingDragPanel), b("hideFilter", hideFilter), b("hint", hint);
}
void CardSelectListUIBase::onFirstStart() {
    if (auto* const bar = gameObject().GetComponentInChildren<TopBar>()) {  // its button looks like the others
        bar->BackButton->gameObject().GetComponent<engine::Sprite>()->atlas =
            engine::LoadResource<engine::Atlas>("Atlas/DeckTools");
        bar->BackButton->SetNormalSprite("btn_common_01_m_off");
    }
    stateEdit->Setup(*this);
    stateCardDrag->Setup(*this);
    for (auto const& [button, by] :
         {std::pair(nextPageBtn, 1), std::pair(prevPageBtn, -1)})  // a button that is held keeps turning pages
        engine::EventListener::Get(button->gameObject()).onPress.Set([this, by = by](GameObject&, bool isDown) {
            if (isDown) TurnPage(by);
        });
    // The panel takes the gestures that miss the cards. SetAreas connects drags and scrolls on the
    // collection's cards to the same methods, so a page turns wherever the touch starts.
    auto& pull = engine::EventListener::Get(*PagingDragPanel);
    pull.onClick.Set([this](GameObject&) { HideDetail(); });
    pull.onDrag.Set([this](GameObject&, engine::Vec2 way) { RequestChangePage(way.x); });
    pull.onScroll.Set([this](GameObject&, float by) { ScrollPage(by); });
    // A search starts on submit and also when the box loses focus. If both happen, the second
    // finds its word already in the filter and does nothing.
    searchInput->onSubmit.Set([this] { SearchApplyOwn(searchInput->Value()); });
    engine::EventListener::Get(searchInput->gameObject()).onSelect.Set([this](GameObject&, bool isSelected) {
        if (!isSelected) SearchApplyOwn(searchInput->Value());
    });
    searchCancelButton->onClick.Set([this] {
        // A cancel during loading must be dropped here. SearchApplyOwn would only note that a
        // search is waiting, and later search for the text that is still in the box.
        if (!IsLoading()) SearchApplyOwn("");
    });
    if (auto* const detail = SimpleCardDetail::Make(gameObject())) {
        _simpleDetail = *detail;
        detail->OnClickCloseButton.Add([this] { HideDetail(); });
        detail->OnClickCreateButton.Add([this] {
            // The id is read once, so that all the steps below concern the same card.
            int const id = _simpleDetail->CardID();
            _cardBundle->OnCreateCard(id);
            AccordCardInfo();
            PlayerHoldings::Current().SetIsNewCard(id, false);
        });
        detail->OnClickLiquefyButton.Add([this](int id) { OnLiquefy(id); });
    }
    CadenceSceneBase::onFirstStart();
}
void CardSelectListUIBase::SetAreas(std::unique_ptr<CardBundleControllerBase> areas) {
    // The screen owns the bundle from here on. The handlers must be added before the first load,
    // or the page that it creates would go unnoticed and the screen would stay in its loading
    // state.
    _cardBundle = std::move(areas);
    _cardBundle->OnClickSelectionAreaCard.Add([this](CardObject& card) { OnClickCard(card, true); });
    _cardBundle->OnClickPagingCard.Add([this](CardObject& card) { OnClickCard(card, false); });
    _cardBundle->OnPressSelectionAreaCard.Add([this](CardObject& card) { stateEdit->Press(card, true); });
    _cardBundle->OnPressPagingCard.Add([this](CardObject& card) { stateEdit->Press(card, false); });
    _cardBundle->OnDragPagingCard.Add([this](CardObject&, engine::Vec2 way) { RequestChangePage(way.x); });
    _cardBundle->OnScrollPagingCard.Add([this](float by) { ScrollPage(by); });
    _cardBundle->OnDragOverPagingCard.Add([this](CardObject& card) {
        // While details are open, a pointer that moves over the collection shows each card it
        // reaches. This calls OpenDetail directly, because OnClickCard would close the details on
        // reaching the same card again.
        if (IsDetailVisible() && !_simpleDetail->IsDetailPanelDragging() && CurrentState() == stateEdit.Get())
            OpenDetail(card);
    });
    _cardBundle->OnCreatePagingSleeve.Add([this] { OnCreatePagingSleeve(); });
    _cardBundle->OnCreatePagingCard.Add([this] { OnCreatePagingCard(); });
}
void CardSelectListUIBase::onOpen() {
    CadenceSceneBase::onOpen();
    // The two lists are filtered independently, so each gets its own panel. onClose destroys both,
    // and the next opening makes new ones.
    for (auto* const panel : {&_selectCardFilter, &_pagingFilter})
        if (auto* const made = FilterController::Make(*hideFilter)) *panel = *made;
    if (_selectCardFilter) _selectCardFilter->OnValidate.Add([this] { OnValidateSelectionAreaFilter(); });
    if (_pagingFilter) _pagingFilter->OnValidate.Add([this] { OnValidatePagingFilter(); });
    searchInput->defaultText = Text("Card_DeckEdit_Search");
    searchInput->SetValue("", false);
    searchCancelButton->gameObject().SetActive(false);
}
void CardSelectListUIBase::onClose() {
    SetLoading(false);
    stateCardDrag->DestroyDragCard();
    if (_cardBundle) {
        _cardBundle->DisableNewFlagDisplayedCards();
        _cardBundle->Destroy();
    }
    for (auto* const panel : {&_selectCardFilter, &_pagingFilter})
        if (*panel) (*panel)->gameObject().Destroy();
    // Comes last, because without an animator it closes the base screen within this call.
    CadenceSceneBase::onClose();
}
void CardSelectListUIBase::onMove() {
    // While nothing is pressed, the flick is started afresh. This allows the next touch to turn a
    // page again.
    if (!engine::Input::Get().isDown) flick_.Begin();
    if (_cardBundle) _cardBundle->Tick();
    UIBase::onMove();
}
void CardSelectListUIBase::OnFinishFadeIn() {
    ChangeState(stateDefaultView.Get(), true);
    IsSetup = false;
}
bool CardSelectListUIBase::IsGetOutOfScene(std::function<void()>) {
    // Each call undoes one layer at most. With details open, the first call hides them and returns
    // false, and the next returns true unless something else is in the way. A card that is being
    // dragged also keeps the screen open.
    if (IsLoading()) return false;
    for (auto const& filter : {_selectCardFilter, _pagingFilter})
        if (filter && filter->IsShow()) return filter->Hide(), false;
    if (IsDetailVisible()) return HideDetail(), false;
    return CurrentState() != stateCardDrag.Get();
}
void CardSelectListUIBase::SetLoading(bool isLoading) {
    bool const was = _isLoading;
    // During setup the flag itself stays false, so IsLoading doesn't report such a load either.
    _isLoading = isLoading && !IsSetup;
    bool const isFiltering =
        (_pagingFilter && _pagingFilter->IsShow()) || (_selectCardFilter && _selectCardFilter->IsShow());
    if (_isLoading)  // the filter stays usable while the cards behind it change
        Ui().createInSceneCenterLoading(
            {.notBlack = true, .notCollider = !_isDisableTouchWhileLoading || isFiltering, .force = true});
    else if (was)
        Ui().closeInSceneCenterLoading(true, true);
}

// ---- which cards can be added
static const CardParameter* CardOf(const IFormatBehavior& rules, int id) {
    // The result can be null, so callers must check it before they use the card.
    auto const master = CardMaster::GetInstance(rules.CardMasterId());
    return master ? master->GetCardParameterFromId(id) : nullptr;
}
bool CardSelectListUIBase::IsSelectableNonPossessionCard(const CardParameter& card) {
    return !card.IsFoil && !card.IsPrizeCard() && card.CanCraft();
}
int CardSelectListUIBase::GetSameKindNumMaxInFormat(int) const { return FormatBehavior().DeckSameKindCardNumMax(); }
bool CardSelectListUIBase::IsMaxCardNumInSelectionArea(int cardId) const {
    // With the limit switched off, no card counts as full. An unknown card counts as full, which
    // keeps it from being added. With a limit of 3, the third copy in the selection makes this
    // true.
    if (!_enableSelectSameKindCardNum) return false;
    auto const* const card = CardOf(FormatBehavior(), cardId);
    if (!card) return true;
    int const most =
        _myRotationInfo ? _myRotationInfo->GetSameCardCount(card->BaseCardId) : GetSameKindNumMaxInFormat(cardId);
    return _cardBundle->CountCardNumInSelectionArea(cardId, false) >= most;
}
bool CardSelectListUIBase::IsExistCardCardPool(int cardId) const {
    // With 3 copies owned and 2 in the selection, one is left. With 3 in the selection it is
    // false, even if the limit would allow more.
    return !IsMaxCardNumInSelectionArea(cardId) &&
           SelectionAreaList().CountOf(cardId) < FormatBehavior().GetPossessionCardNum(cardId, _isSelectableSpotCard);
}
bool CardSelectListUIBase::IsRemainingAddableCardToSelectionArea(int cardId) const {
    // The limit comes first because it also holds for cards that the player doesn't own. Below it,
    // a card that can be made is enough where the bundle allows such cards, even with no copy
    // left.
    if (IsMaxCardNumInSelectionArea(cardId)) return false;
    auto const* const card = CardOf(FormatBehavior(), cardId);
    return (_cardBundle->CanUseNonPossessionCard() && card && IsSelectableNonPossessionCard(*card)) ||
           IsExistCardCardPool(cardId);
}
// Prefers a copy with the same art. Otherwise it takes the newest version, premium for a premium card and normal for a
// normal one, if there is such a copy. If no copy is left, it may return a version that the player can make.
int CardSelectListUIBase::IsAddableByBaseCardId(int cardId) const {
    auto const master = CardMaster::GetInstance(FormatBehavior().CardMasterId());
    auto const* const card = CardOf(FormatBehavior(), cardId);
    if (!card || IsMaxCardNumInSelectionArea(cardId)) return 0;
    std::vector<const CardParameter*> versions;
    for (int const id : master->GetSameCardListByBaseCardId(card->BaseCardId))
        versions.push_back(master->GetCardParameterFromId(id));
    // Returns 0 if nothing fits, so each step below can test the id itself and fall through to the
    // next one.
    auto const first = [&](auto const& isFit) {
        auto const at = std::ranges::find_if(versions, [&](auto* one) { return isFit(*one); });
        return at == versions.end() ? 0 : (*at)->CardId;
    };
    auto const isLeft = [this](auto& one) { return IsOffered(one.CardId) && IsExistCardCardPool(one.CardId); };
    if (int const id = first([&](auto& one) { return one.NormalCardId == card->NormalCardId && isLeft(one); }))
        return id;
    // The order from the card master is kept for the last step, because sorting puts the highest
    // id first.
    auto const inOrder = versions;
    std::ranges::sort(versions, std::greater(), &CardParameter::CardId);
    // Take versions 10 and 20 with premium copies 11 and 21, where 10 and 11 share a NormalCardId.
    // For card 11, the step above picks 10 or 11 if one is left. Otherwise this picks 21, and the
    // next step 20 if 21 is used up too.
    if (int const id = first([&](auto& one) { return one.IsFoil == card->IsFoil && isLeft(one); })) return id;
    if (int const id = first(isLeft)) return id;
    // From here on no copy is left. The requested card is preferred if it can be made, then the
    // first version in the master's order that can.
    if (!_cardBundle->CanUseNonPossessionCard()) return 0;
    if (card->CanCraft()) return cardId;
    versions = inOrder;
    return first([](auto& one) { return one.CanCraft(); });
}

// ---- moving copies
int CardSelectListUIBase::InsertToSelectionArea(CardObject& card) {
    // The kinds must be counted before the insertion, to tell a new kind from another copy of a
    // present one.
    int const kinds = SelectionAreaList().CountKind(), index = _cardBundle->InsertToSelectionArea(card);
    stateEdit->RefreshSelectionArea(false);
    // A row of up to 10 kinds isn't scrolled. With 11, a new kind at index 4 centers on 5, while
    // another copy of a present kind at index 4 centers on 4. A negative index scrolls nothing.
    if (SelectionAreaList().CountKind() > CARD_PER_PAGE_IN_SELECTION_AREA && index >= 0)
        stateEdit->CenterOn(index + (SelectionAreaList().CountKind() > kinds && index > 0));
    return index;
}
int CardSelectListUIBase::RemoveFromSelectionArea(CardObject& card) {
    int const index = _cardBundle->RemoveFromSelectionArea(card);
    stateEdit->RefreshSelectionArea(false);
    // The row must be laid out without the card first, so that the scroll position fits its new
    // length.
    stateEdit->Fit();
    return index;
}

// ---- pages
void CardSelectListUIBase::TurnPage(int by) {
    // Pages count from 0 to MaxPage inclusive, so a turn past either end does nothing.
    int const to = _cardBundle->CurrentPage + by;
    if (IsLoading() || CurrentState() == stateCardDrag.Get() || to < 0 || to > _cardBundle->MaxPage) return;
    slideType_ = by;  // blocks input until the new page's cards arrive
    HideDetail();
    Ui().PlaySe(SeType::SYS_SLIDE_BTN);
    Ui().PlaySe(SeType::SYS_DECK_CARD_MOVE_OUT);
    // The cards move against the turn: for the next page, by is 1 and the row slides by -1.
    // Loading starts from the slide's callback.
    stateEdit->Slide(-by, [this, to] { _cardBundle->LoadPagingCard(to, true); });
}
void CardSelectListUIBase::RequestChangePage(float way) {
    // The sign flips because ScrollPage takes a positive way as a turn back. A Turn of 1 becomes
    // -1 there and leads to TurnPage(1).
    if (int const by = flick_.Turn(way)) ScrollPage(float(-by));
}
void CardSelectListUIBase::ScrollPage(float way) {
    if (CurrentState() == stateEdit.Get() && !IsDetailVisible()) TurnPage(way > 0 ? -1 : 1);
}
void CardSelectListUIBase::OnCreatePagingSleeve() {
    auto const& areas = *_cardBundle;
    // Pages are stored from 0 but shown from 1, so CurrentPage 0 and MaxPage 4 appear as 1 and 5.
    labelPageInfo->text = Text("Card_0053", {areas.CurrentPage + 1, areas.MaxPage + 1});
    UIManager::SetObjectToGrey(nextPageBtn->gameObject(), areas.CurrentPage >= areas.MaxPage);
    UIManager::SetObjectToGrey(prevPageBtn->gameObject(), areas.CurrentPage <= 0);
    stateEdit->RefreshPage(false);
}
void CardSelectListUIBase::OnCreatePagingCard() {
    // Both this and the loading flag must be cleared before TurnPage is called below, since it
    // refuses to work while IsLoading is true.
    int const by = std::exchange(slideType_, 0);
    SetLoading(false);
    _isDisableTouchWhileLoading = false;
    stateEdit->RefreshPage(false);
    noEditCardLabel->gameObject().SetActive(PagingList().CountKind() == 0);
    // Only the button of the finished turn counts. If it is still held, the next turn goes first
    // and a waiting search stays noted.
    auto const& button = by > 0 ? nextPageBtn : prevPageBtn;
    if (by != 0 && engine::Input::Get().isDown && button->GetState() == engine::Button::State::Pressed)
        return TurnPage(by);
    if (std::exchange(isSearchWaiting_, false)) SearchApplyOwn(searchInput->Value());
}
void CardSelectListUIBase::FetchPagingCard() {
    // Must come before the fetch, since OnCreatePagingCard switches loading off again when the
    // cards are there.
    SetLoading(true);
    HideDetail();
    _cardBundle->FetchPagingCard();
}
void CardSelectListUIBase::SearchApplyOwn(const std::string& word) {
    // Only the fact that a search is waiting is kept, not the word. OnCreatePagingCard reads the
    // box again, so the latest text wins.
    if (IsLoading()) isSearchWaiting_ = true;
    if (!_cardBundle || _cardBundle->filter.Word == word || IsLoading()) return;
    _cardBundle->filter.Word = word;
    Ui().PlaySe(word.empty() ? SeType::SYS_BTN_CANCEL : SeType::SYS_COMMON_BUTTON);
    searchInput->SetValue(word, false);
    searchCancelButton->gameObject().SetActive(!word.empty());
    // Must be set before FetchPagingCard, because SetLoading reads it to decide whether the
    // indicator blocks touches.
    _isDisableTouchWhileLoading = true;
    FetchPagingCard();
}

// ---- filters
void CardSelectListUIBase::ShowFilterMenu(FilterController& filter, std::string title) {
    HideDetail();
    auto* const dialog = Ui().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(title);
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    dialog->CloseOnOff(false);
    // The panel itself moves into the dialog, not a copy, so it is the same object at each
    // opening. Its children need the dialog's layer too.
    dialog->SetObj(filter.gameObject());
    filter.gameObject().SetLayer(dialog->gameObject().layer, true);
    filter.Show();
    // Moves the panel out before the dialog destroys it.
    dialog->OnCloseStart.Add([self = Ref(this), panel = Ref(filter), home = hideFilter] {
        // The screen may close before the dialog does, and its onClose destroys the panel. The
        // Refs make this visible here.
        if (!panel || !home) return;
        // Hidden before SetLoading runs, which lets touches through as long as a filter is shown.
        panel->Hide();
        panel->gameObject().SetParent(home.Get());
        if (self && self->_isLoading) self->SetLoading(true);  // now the indicator must block touches
    });
}
void CardSelectListUIBase::OnValidateSelectionAreaFilter() {
    stateCardDrag->DestroyDragCard();
    FilterParameter filter;
    _selectCardFilter->GetFilterParameter(filter);
    // The selection is filtered in place and needs no load, unlike the collection in
    // OnValidatePagingFilter.
    SelectionAreaList().ApplyFilter(std::move(filter));
    stateEdit->RefreshSelectionArea(false);
    stateEdit->Fit();
}
void CardSelectListUIBase::OnValidatePagingFilter() {
    _pagingFilter->GetFilterParameter(_cardBundle->filter);
    _isDisableTouchWhileLoading = true;
    FetchPagingCard();
}

// ---- card details
void CardSelectListUIBase::SelectCard(CardObject* card) {
    // The same card keeps its mark. Null as the new card just removes the old mark.
    if (_detailTargetObj && _detailTargetObj.Get() != card && _detailTargetObj->IsVisibleCursorEffect())
        _detailTargetObj->ChangeSelectingState(false);
    if (card) card->ChangeSelectingState(true);
    _detailTargetObj = card ? Ref(*card) : Ref<CardObject>();
}
void CardSelectListUIBase::HideDetail() {
    // The target is tested before SelectCard clears it. Page turns and loads also call this
    // method, and stay silent if no card was selected.
    if (_detailTargetObj) Ui().PlaySe(SeType::SYS_CARD_INFO_CANCEL);
    SelectCard(nullptr);
    if (IsDetailVisible()) _simpleDetail->HideDetail();
}
// The details of a card cover the other row, but not the card. They also cover the buttons above the collection.
void CardSelectListUIBase::CoverOtherRow(bool isSelectionArea) {
    constexpr float leastHeight = 209, gap = 6;  // the least has room for the buttons
    constexpr float heads = 9;                   // of figures that rise above the deck's cards
    // A selected card grows, so the edge of the panel must leave room for the enlarged size.
    auto const halfSelected = [](int height) { return float(height) / 2 * CardObject::SELECT_SCALE; };
    int const deckCard = parentSelectionObj->GetComponent<ParadeRow>()->cardHeight;
    float const page = parentPagingObj->Parent()->LocalPosition().y;  // the middle of its cards
    // There is no gap, because the buttons above the collection must be covered, too.
    float const pageTop = page + halfSelected(CardObject::Height) * stateEdit->pageScale;
    // The cards of this row are the covered ones, so their normal size counts here, plus the tag
    // below them.
    float const pageFoot = page - (CardObject::Height / 2.f + STOCK_CARD.tagHeight) * stateEdit->pageScale - gap;
    float const deckRow = scrollView->gameObject().LocalPosition().y;
    float const toEdge = halfSelected(deckCard) * stateEdit->selectionScale + gap;
    if (isSelectionArea)
        _simpleDetail->Cover(deckRow - toEdge, pageFoot, true);
    else
        _simpleDetail->Cover(std::max(deckRow + toEdge + heads, pageTop + leastHeight), pageTop, true);
}
void CardSelectListUIBase::OnClickCard(CardObject& card, bool isSelectionArea) {
    if (CurrentState() != stateEdit.Get() || IsLoading() || Ui().isOpenDialog()) return;
    // Cards are compared by id, so a click on the same card in the other row closes the details,
    // too.
    if (IsDetailVisible() && _simpleDetail->CardID() == card.CardId()) return HideDetail();
    // The row is scrolled before the details open, so that the selected card has room to grow.
    if (isSelectionArea) stateEdit->Reveal(SelectionAreaList().IndexOf(card));
    if (_simpleDetail) {
        CoverOtherRow(isSelectionArea);
        _simpleDetail->ActiveCraftPanel(!isSelectionArea && IsShowCardDetailCraftPanel);
    }
    OpenDetail(card);
}
void CardSelectListUIBase::OpenDetail(CardObject& card) {
    // Checked again because moving over cards leads here without OnClickCard. A card that still
    // shows its sleeve has no details to open.
    if (IsLoading() || Ui().isOpenDialog() || card.IsVisibleSleeve()) return;
    Ui().PlaySe(SeType::SYS_CARD_INFO_SMALL);
    if (_simpleDetail) {
        SelectCard(&card);
        return _simpleDetail->ChangeDetail(card.CardId(), FormatBehavior().CardMasterId(), _myRotationInfo);
    }
    CardDetailUI::Open({.cardIds = {card.CardId()},
                        .cardId = card.CardId(),
                        .IsShowCraftButtons = IsShowCardDetailCraftPanel,
                        .cardMasterId = FormatBehavior().CardMasterId(),
                        .formatBehaviorForCardPoolChange = _formatBehavior,
                        .OnCardNumChange = [self = Ref(this)] {
                            if (self) self->AccordCardInfo();
                        }});
}
void CardSelectListUIBase::AccordCardInfo() {
    _cardBundle->AccordCardInfo();
    stateEdit->RefreshSelectionArea(false);
}
void CardSelectListUIBase::OnLiquefy(int) { AccordCardInfo(); }
void CardSelectListUIBase::ShowHint() const {
    // A selection with 40 copies of which the filter shows none has a sum of 40 but 0 kinds, so
    // the sign says that nothing matches. With a sum of 0 the selection is really empty.
    bool const isFiltered = SelectionAreaList().CountSum() > 0;
    hint->SetActive(SelectionAreaList().CountKind() == 0);
    hint->At("hintText").SetActive(!isFiltered);
    hint->At("noMatchText").SetActive(isFiltered);
}
}  // namespace quivel
