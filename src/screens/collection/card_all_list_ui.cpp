/*
 * Shows the card collection page by page, either the player's own cards or those that can be made,
 * with search, filter and card details. Tabs, search and filter rebuild the list of card ids, find
 * the page that fits the cards on view and load it. Page turns keep the list and move the grid out
 * and in around the load. isSetup and isLoading guard the input handlers: the first is set from
 * onOpen until the setup routine ends, the second while cards are being created.
 */
#include "screens/collection/card_all_list_ui.h"

#include <algorithm>
#include <cmath>

#include "engine/input/input.h"
#include "framework/assets/asset_paths.h"
#include "game/decks/deck_data.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "screens/collection/surplus.h"
#include "screens/home/my_page_menu.h"
#include "screens/other/first_tips.h"
#include "screens/shared/common_background.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;
using engine::Vec3;

static constexpr int PerLine = 8, SleeveId = 3000011;
static constexpr float CardScale = 0.8f, CellWidth = 129, CellHeight = 203, GridPosOff = 1500, PageSpeed = 0.3f,
                       UsualSpeed = 0.2f;
// Centres the eight columns: the first stands at -129 * 7 / 2 = -451.5 and the last at 451.5.
static const Vec3 GridPosOn{-CellWidth * (PerLine - 1) / 2, 99, 0};

void CardAllListUI::Fields(engine::Binder& b) {
    b("AllCardGrid", gridRoot), b("hideFilter", _hideFilter), b("CardBg", CardBg);
    b("BtnNextPage", BtnNextPage), b("BtnPrevPage", BtnPrevPage), b("CardSortingButton", CardSortingButton);
    b("BtnCardList", BtnCardList), b("BtnCardCraft", BtnCardCraft), b("BtnSellAll", BtnSellAll);
    b("PageLabel", PageLabel), b("RedEtherLabel", RedEtherLabel), b("NoCardLabel", NoCardLabel);
    b("searchInput", _searchInput), b("searchCancelButton", _searchCancelButton);
}

// ---- setup
void CardAllListUI::onFirstStart() {
    UIBase::onFirstStart();
    ChangeViewSceneParam back;
    back.MyPageMenuIndex = 4;
    back.IsCutCardMotion = true;
    Ui().CreateTopBar(gameObject(), Text("Card_0074"), ViewScene::MyPage, false, back);
    AllCardGrid = gridRoot->AddComponent<CardSelectListUI_Positioning>();
    // Lines run to the right, and after PerLine cards the next line starts below.
    AllCardGrid->lineDirection = {1, 0, 0}, AllCardGrid->breakDirection = {0, -1, 0};
    AllCardGrid->lineWidth = CellWidth, AllCardGrid->breakWidth = CellHeight, AllCardGrid->breakNum = PerLine;
    AllCardGrid->SetOffset(GridPosOn);
    // Make can return nothing; _filter then stays empty, which is why it is tested wherever it is
    // used.
    if (auto* const filter = FilterController::Make(*_hideFilter)) {
        _filter = *filter;
        filter->InitializeFilterForAllCardList(_formatBehavior);
    }
    FilterController::ConnectButton(*CardSortingButton, _filter.Get());

    for (auto const& [button, way] :
         {std::pair(BtnNextPage, SlideType::NEXT),
          std::pair(BtnPrevPage, SlideType::PREVIOUS)})  // while the button is held, pages keep turning
        engine::EventListener::Get(button->gameObject()).onPress.Add([this, way = way](GameObject&, bool isDown) {
            // Starts the first turn. The following ones come from OnCreateCard while the button
            // stays pressed.
            if (isDown) ChangePage(way);
        });
    auto& ground = engine::EventListener::Get(*CardBg);
    ground.onDrag.Add([this](GameObject&, engine::Vec2 way) { Flick(way.x); });
    ground.onScroll.Add([this](GameObject&, float by) { ChangePage(by > 0 ? SlideType::PREVIOUS : SlideType::NEXT); });
    BtnCardList->onClick.Add([this] { GotoTab(false); });
    BtnCardCraft->onClick.Add([this] { GotoTab(true); });
    CardSortingButton->onClick.Add([this] { OpenFilter(); });
    BtnSellAll->onClick.Add([this] {
        if (isLoading) return;
        // The callback may come after this screen is gone, so it holds a Ref and tests it.
        OpenSelectDestructMode([self = Ref(this)] {
            if (!self) return;
            self->UpdateRedEther();
            self->UpdateCardNum();
        });
    });
    _searchInput->onSubmit.Add([this] { SearchApply(_searchInput->Value()); });
    // Leaving the field searches too. When a submit has already applied the same word, SearchApply
    // returns early.
    engine::EventListener::Get(_searchInput->gameObject()).onSelect.Add([this](GameObject&, bool isSelected) {
        if (!isSelected) SearchApply(_searchInput->Value());
    });
    _searchCancelButton->onClick.Add([this] {
        // Dropped while loading: SearchApply would merely note a waiting search, and that one
        // later takes the word from the input instead of the empty one.
        if (isLoading) return;
        Ui().PlaySe(SeType::SYS_BTN_CANCEL);
        SearchApply("");
    });
}
void CardAllListUI::onOpen() {
    isSetup = true;
    // The request for the craft tab counts for one opening; the exchange resets it.
    IsCraft = std::exchange(StartWithCraftTab, false);
    PageIndex = 0;
    _lastFilterWord.clear();
    UIBase::onOpen();
    _searchInput->defaultText = Text("Card_DeckEdit_Search");
    _searchInput->SetValue("", false);
    _searchCancelButton->gameObject().SetActive(false);
    ShowTab();
    UpdateRedEther();
    Ui().CheckFirstTips(FirstTips::CardCreate);
    setup_ = StartRoutine(WaitForSetup(Ref(this)));
}
// Takes the Ref by value, so it lives in the coroutine across the waits. onClose stops the routine
// before it destroys the cards.
engine::Routine CardAllListUI::WaitForSetup(Ref<CardAllListUI> ui) {
    co_await engine::NextFrame();  // the layout is ready then
    auto const sleeve = std::to_string(SleeveId);
    ui->sleeveFile_.Load({GetAssetTypePath(sleeve, AssetLoadPathType::SleeveTexture, false)});
    auto const isSleeveThere = [ui] { return !ui->sleeveFile_.IsLoading(); };
    co_await engine::Until(isSleeveThere);
    // Comes before the texture is assigned, because the sleeve is a member of the bundle created
    // here.
    ui->CreateCardBundle();
    ui->Cards->sleeve =
        GameAssets::Load<engine::Texture>(GetAssetTypePath(sleeve, AssetLoadPathType::SleeveTexture, true));

    // Prepares the first two pages, so that they appear without delay.
    ui->UpdateCardIdList(0);
    auto first = ui->GetFilteringIDList();
    // Can only shorten the list; a short one keeps its size.
    first.resize(std::min(first.size(), CachingCardBundle::CACHE_NUM_MAX));
    // The flags are shared, since both the callbacks and the conditions awaited below hold them.
    auto const isPrepared = std::make_shared<bool>(false), isShown = std::make_shared<bool>(false);
    ui->Cards->Prepare(std::move(first), [isPrepared] { *isPrepared = true; });
    auto const prepared = [isPrepared] { return *isPrepared; };
    co_await engine::Until(prepared);
    // isSetup is still set, so this load shows no indicator and the cards don't rotate.
    ui->LoadCards([isShown] { *isShown = true; });
    auto const shown = [isShown] { return *isShown; };
    co_await engine::Until(shown);
    ui->AllCardGrid->Immediate();
    co_await CommonBackGround::Wait();
    if (ui->_filter) {
        ui->_filter->Reset(true);
        // Added after the reset. SwitchFilter also ignores calls until isSetup is cleared below.
        ui->_filter->OnValidate.Add([ui] {
            if (ui) ui->SwitchFilter();
        });
    }
    // Has to be cleared before the scene is reported ready, or the first input would be ignored.
    ui->isSetup = false;
    Ui().OnReadyViewScene(true);
}
void CardAllListUI::CreateCardBundle() {
    // The creator comes first, because the bundle is built with a reference to it.
    creator_ = std::make_unique<CardCreator>(*gridRoot);
    Cards = std::make_unique<CachingCardBundle>(
        *creator_, *gridRoot,
        CardBundle::Options{.card = {.scale = CardScale, .rules = _formatBehavior, .isDisplaySpotCardNum = true}});
    Cards->OnCreateCard.Add([this](CardObject& card) { OnCreateEachCard(card); });
}
void CardAllListUI::onMove() {
    // Called in each frame without a press, so that a new drag starts from a fresh state.
    if (!engine::Input::Get().isDown) flick_.Begin();
    if (creator_) creator_->Tick();
    UIBase::onMove();
}
bool CardAllListUI::IsGetOutOfScene(std::function<void()>) {
    // With the filter open, going back hides the filter and the scene stays. Leaving is also
    // refused while cards load or the details are open.
    if (_filter && _filter->IsShow()) return _filter->Hide(), false;
    return !isLoading && !CardDetail;
}
void CardAllListUI::onClose() {
    // Both routines use the grid and the cards, so they are stopped before the cards are
    // destroyed.
    setup_.Stop();
    slide_.Stop();
    SetLoading(false);
    if (_filter) _filter->gameObject().Destroy();
    if (Cards) {
        Cards->DestroyAll();
        creator_->Clear();
    }
    // The new marks are removed on closing and not when a card is shown, so the label stays during
    // the whole visit.
    for (int const id : std::exchange(_listNewCardDisplayedIds, {})) PlayerHoldings::Current().SetIsNewCard(id, false);
    MyPageMenu::SetEnableReloadCard();
    UIBase::onClose();
}
void CardAllListUI::SetLoading(bool isOn) {
    // During setup isLoading stays false even when loading is switched on.
    isLoading = isOn && !isSetup;
    bool const isFiltering = _filter && _filter->IsShow();  // the filter stays usable while the cards behind it change
    // isIndicatorOpen pairs each opening with one closing, even if SetLoading(true) is called
    // twice, as happens in a page turn. Behind open card details no indicator appears.
    if (isLoading && !isIndicatorOpen && !CardDetail) {
        isIndicatorOpen = true;
        // m_SlideType must be set before this call to count here; ChangePage does it in that
        // order.
        Ui().createInSceneCenterLoading(
            {.notBlack = true, .notCollider = m_SlideType != SlideType::NONE || isFiltering, .force = true});
    }
    if (!isLoading && std::exchange(isIndicatorOpen, false)) Ui().closeInSceneCenterLoading(true, true);
}

// ---- the list and its pages
void CardAllListUI::UpdateCardIdList(int page) {
    FilterParameter wanted{.Own = !IsCraft, .Craftable = 1, .Word = _lastFilterWord};
    if (_filter) _filter->GetFilterParameter(wanted);
    // Filters the sorted list of usable cards, so the result keeps a stable basis for paging. The
    // tab decides through Own and isCraftMode which cards are wanted.
    _filteringIdList = SelectCardIDInConditionMask(_formatBehavior->SortedDeckUsableCardList(), wanted,
                                                   *_formatBehavior, {.isCraftMode = IsCraft});
    // Index of the last page: with 16 cards per page, 32 cards give 1 and 33 give 2. Without the
    // -1, 32 cards would get an empty third page.
    MaxPageIndex = _filteringIdList.empty() ? 0 : (int(_filteringIdList.size()) - 1) / CardNumPerPage;
    // If the list has become shorter, the last page takes the place of the wanted one.
    PageIndex = std::min(MaxPageIndex, page);
}
std::vector<int> CardAllListUI::GetLoadCardIdList(int page) const {
    auto const& all = _filteringIdList;
    // Both ends are limited to the size of the list: with 16 per page and 20 cards, page 1 covers
    // 16 to 20. A page beyond the end gives an empty list.
    auto const from = std::min(all.size(), std::size_t(page * CardNumPerPage)),
               to = std::min(all.size(), from + CardNumPerPage);
    return {all.begin() + std::ptrdiff_t(from), all.begin() + std::ptrdiff_t(to)};
}
// Finds the first card of the new list that is still on view and returns its page. With 16 per
// page, a match at index 37 gives page 2. If none is left, it starts at page 0.
int CardAllListUI::FindCurrentPage() const {
    for (std::size_t i = 0; i < _filteringIdList.size(); ++i)
        if (Cards->FindWithCardId(_filteringIdList[i])) return int(i) / CardNumPerPage;
    return 0;
}
void CardAllListUI::FetchCards() {
    UpdateCardIdList(PageIndex);
    // Works because the bundle still holds the old cards while the list is already new; LoadCards
    // has to come last.
    PageIndex = FindCurrentPage();
    LoadCards();
}
void CardAllListUI::LoadCards(std::function<void()> onFinish) {
    SetLoading(true);
    auto ids = GetLoadCardIdList(PageIndex);
    // Remembers the new cards of this page for onClose, without duplicates when a page is loaded
    // again. Must run before the ids are moved away below.
    for (int const id : ids)
        if (PlayerHoldings::Current().IsNewCard(id) && !std::ranges::count(_listNewCardDisplayedIds, id))
            _listNewCardDisplayedIds.push_back(id);
    Cards->CreateCards(std::move(ids), {.isDestroyImmediate = true,
                                        .isRotate = !isSetup,
                                        .onCreateSleeves = [this] { OnCreateSleeve(); },
                                        .onFinish =
                                            [this, onFinish = std::move(onFinish)] {
                                                OnCreateCard();
                                                if (onFinish) onFinish();
                                            }});
}
void CardAllListUI::OnCreateSleeve() {
    PageLabel->text = Text("Card_0053", {PageIndex + 1, MaxPageIndex + 1});
    // At the first and the last page the button just turns grey; ChangePage does its own check of
    // the range.
    UIManager::SetObjectToGrey(BtnNextPage->gameObject(), PageIndex >= MaxPageIndex);
    UIManager::SetObjectToGrey(BtnPrevPage->gameObject(), PageIndex <= 0);
    NoCardLabel->gameObject().SetActive(Cards->CountKind() == 0);
    std::vector<Ref<GameObject>> objects;
    for (auto const& card : Cards->CardList()) objects.emplace_back(card->gameObject());
    AllCardGrid->Change(std::move(objects));
}
void CardAllListUI::OnCreateCard() {
    UpdateCardNum();
    // Must come before the calls below, since ChangePage and SearchApply do nothing while
    // isLoading is set.
    SetLoading(false);
    // Taken out and reset, so that a later load that isn't a page turn doesn't continue this one.
    auto const way = std::exchange(m_SlideType, SlideType::NONE);
    auto const& button = way == SlideType::NEXT ? BtnNextPage : BtnPrevPage;
    // Goes on only while the matching button is held down. A turn made by a drag or by scrolling
    // therefore doesn't repeat.
    if (way != SlideType::NONE && engine::Input::Get().isDown && button->GetState() == engine::Button::State::Pressed)
        return ChangePage(way);
    // Takes the present text of the input, which may have changed since the search was put off.
    if (std::exchange(isSearchWaiting_, false)) SearchApply(_searchInput->Value());
}

// ---- cards
void CardAllListUI::OnCreateEachCard(CardObject& card) {
    auto& heard = engine::EventListener::Get(card.gameObject());
    heard.onClick.Set([this, &card](GameObject&) { ShowDetail(card.CardId()); });
    // The same reactions as on CardBg, so drags and scrolling on a card turn pages as well.
    heard.onDrag.Set([this](GameObject&, engine::Vec2 way) { Flick(way.x); });
    heard.onScroll.Set([this](GameObject&, float by) { ChangePage(by > 0 ? SlideType::PREVIOUS : SlideType::NEXT); });
    UpdateCardNum(card);
}
void CardAllListUI::UpdateCardNum() {
    for (auto const& card : Cards->CardList())
        if (card) UpdateCardNum(*card);
}
void CardAllListUI::UpdateCardNum(CardObject& card) {
    auto const& held = PlayerHoldings::Current();
    int const own = held.GetPossessionCardNum(card.CardId(), false),
              spot = held.SpotCardData.GetSpotCardNum(card.CardId());
    card.SetNum(own, spot);
    // A spot card counts as held here: with 0 own and 1 spot card the number is shown and the card
    // isn't marked as missing. The new label needs an own card, though.
    card.SetNonPossession(own + spot < 1);
    card.VisibleCardNumLabel(own + spot > 0);
    if (auto* const face = card.Face()) face->ShowNewLabel(own > 0 && held.IsNewCard(card.CardId()));
}

// ---- turning pages
void CardAllListUI::Flick(float way) {
    // A result of 0 means no turn. Any other is used as the SlideType, whose value is also the
    // page step.
    if (int const by = flick_.Turn(way)) ChangePage(SlideType(by));
}
void CardAllListUI::ChangePage(SlideType way) {
    int const to = PageIndex + int(way);
    if (isLoading || isSetup || to < 0 || to > MaxPageIndex) return;
    // Set before SetLoading, which reads it to choose the kind of indicator.
    m_SlideType = way;
    SetLoading(true);
    Ui().PlaySe(SeType::SYS_SLIDE_BTN);
    Ui().PlaySe(SeType::SYS_DECK_CARD_MOVE_OUT);
    slide_.Stop();
    slide_ = StartRoutine(Slide(Ref(this), way));
}
// Moves the old page out, swaps the cards and brings the new page in from the other side. With a
// step of 1 the grid goes from x = -451.5 to -1951.5, jumps to 1048.5 and slides back to -451.5. A
// negative step mirrors this.
engine::Routine CardAllListUI::Slide(Ref<CardAllListUI> ui, SlideType way) {
    auto& grid = *ui->AllCardGrid;
    Vec3 const off{GridPosOff * float(way), 0, 0};
    auto const isThere = [ui] { return !ui->AllCardGrid->IsMoving(); };
    grid.speed = PageSpeed;
    grid.SetOffset(GridPosOn - off);
    co_await engine::Until(isThere);
    // The grid gets its place on the far side before the load, and Immediate takes it there
    // without a visible way back across the screen.
    grid.SetOffset(GridPosOn + off);
    // The page number changes only once the old cards are out, so a routine stopped before that
    // leaves it as it was.
    ui->PageIndex += int(way);
    ui->LoadCards();
    grid.Immediate();
    // Lets a frame pass at the far side before the move in begins.
    co_await engine::NextFrame();
    grid.SetOffset(GridPosOn);
    co_await engine::Until(isThere);
    grid.speed = UsualSpeed;
}

// ---- searching and filtering
void CardAllListUI::SearchApply(const std::string& word) {
    // A search during a load isn't lost: OnCreateCard applies it when the cards are there.
    if (isLoading) isSearchWaiting_ = true;
    if (isLoading || isSetup || word == _lastFilterWord) return;
    // Stored before FetchCards, because UpdateCardIdList reads the word from here.
    _lastFilterWord = word;
    _searchInput->SetValue(word, false);
    _searchCancelButton->gameObject().SetActive(!word.empty());
    Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
    FetchCards();
}
void CardAllListUI::OpenFilter() {
    if (!_filter || isLoading) return;
    auto* const dialog = Ui().CreateDialogClose();
    if (!dialog) return;
    Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(Text("Card_0021"));
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    dialog->CloseOnOff(false);
    // The dialog borrows the filter panel, which is taken back to _hideFilter when the dialog
    // starts to close.
    dialog->SetObj(_filter->gameObject());
    _filter->gameObject().SetLayer(dialog->gameObject().layer, true);
    _filter->Show();
    // Moves the panel out before the dialog destroys it.
    dialog->OnCloseStart.Add([panel = _filter, home = _hideFilter] {
        // Either one may be gone by then, for example because onClose destroys the filter.
        if (!panel || !home) return;
        panel->Hide();
        panel->gameObject().SetParent(home.Get());
    });
}
void CardAllListUI::SwitchFilter() {
    if (!isSetup) FetchCards();
}

// ---- tabs: the player's cards, or all that can be made
void CardAllListUI::ShowTab() {
    BtnCardList->SetNormalSprite(IsCraft ? "btn_common_01_s_off" : "btn_common_02_s_off");
    BtnCardCraft->SetNormalSprite(IsCraft ? "btn_common_02_s_off" : "btn_common_01_s_off");
}
void CardAllListUI::GotoTab(bool isCraft) {
    if (isLoading || isSetup || IsCraft == isCraft) return;
    Ui().PlaySe(SeType::SYS_TOGGLE_ON);
    // Must change before FetchCards, which builds the list for the current tab.
    IsCraft = isCraft;
    ShowTab();
    FetchCards();
}
void CardAllListUI::UpdateRedEther() { RedEtherLabel->text = GroupedNumber(PlayerStaticData::UserRedEtherCount()); }

// ---- card details
void CardAllListUI::ShowDetail(int cardId) {
    // CardDetail keeps a second click from opening the details twice.
    if (isLoading || isSetup || CardDetail || !Ui().IsTouchable()) return;
    auto const self = Ref(this);
    auto* const detail =
        CardDetailUI::Open({.cardIds = _filteringIdList,
                            .cardId = cardId,
                            .IsShowFavoriteButton = true,
                            .IsShowCraftButtons = true,
                            .IsShowPremiumCardConversionButton = true,
                            .OnClose =
                                [self] {
                                    if (self) self->OnCloseDetail();
                                },
                            .OnCardNumChange =
                                [self] {
                                    if (self) self->UpdateRedEther();
                                },
                            .BeforeTurn =
                                [self](std::vector<int>& ids, int seen) {
                                    if (!self) return;
                                    // Card numbers may have changed in the details, so the list is
                                    // rebuilt before each turn. The card on view is kept in it,
                                    // sorted into its place, so that turning goes on from there.
                                    self->UpdateCardIdList(self->PageIndex);
                                    ids = self->_filteringIdList;
                                    if (std::ranges::count(ids, seen)) return;
                                    ids.push_back(seen);  // all copies were broken up while it was open
                                    ids = SortIDList(ids, self->_formatBehavior->CardMasterId());
                                },
                            .OnDetailCardUpdate =
                                [self](int seen) {
                                    if (self) self->FollowDetail(seen);
                                }});
    if (detail) CardDetail = *detail;
}
// Keeps the page behind the details in step with the card they show. With 16 per page, going from
// the card at index 15 to the one at 16 loads page 1.
void CardAllListUI::FollowDetail(int cardId) {
    auto const at = std::ranges::find(_filteringIdList, cardId);
    int const page = int(at - _filteringIdList.begin()) / CardNumPerPage;
    // A card that isn't in the list any more has no page, so the list stays where it is.
    if (at == _filteringIdList.end() || page == PageIndex || isSetup) return;
    PageIndex = page;
    LoadCards();
}
void CardAllListUI::OnCloseDetail() {
    // Cleared even if the screen is no longer open, because a set CardDetail blocks new details,
    // leaving the scene and the loading indicator.
    CardDetail = {};
    if (!IsOpen()) return;
    UpdateRedEther();
    // Cards may have been made or broken up, so the list is rebuilt, and the page moves back if it
    // no longer exists.
    UpdateCardIdList(PageIndex);
    LoadCards();  // does nothing if the page has the same cards as before
}
}  // namespace quivel
