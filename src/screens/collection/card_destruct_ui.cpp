/*
 * Lets the player pick cards from the paged collection into a selection and break that selection
 * up for ether. CardDestructUI owns the buttons and labels; its controller decides which ids are
 * offered, limits the selection and turns it into a map of id and copies. The setup coroutine
 * loads the sleeve, starts the controller and waits for its IsReady before the screen is shown. A
 * push on the destruct button hands a copy of the map to DestructCardConfirmView, which sends the
 * request and calls back on success. The screen then empties the selection and fetches the page
 * again.
 */
#include "screens/collection/card_destruct_ui.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "framework/assets/asset_paths.h"
#include "game/dialog/dialog_base.h"
#include "game/game_assets.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "screens/cards/confirm_pager.h"
#include "screens/deck_editor/parade.h"
#include "screens/other/first_tips.h"
#include "screens/shared/common_background.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// Each product is widened to 64 bits before it is added up. Ids without card parameters add
// nothing. For example, 3 copies worth 50 and 2 worth 200 give 150 + 400 = 550.
static std::int64_t RedEtherOf(const CardMake::Copies& cards, CardMaster::CardMasterId masterId) {
    auto const master = CardMaster::GetInstance(masterId);
    std::int64_t sum = 0;
    for (auto const& [id, copies] : cards)
        if (auto const* const card = master->GetCardParameterFromId(id))
            sum += std::int64_t(copies) * card->GetRedEther;
    return sum;
}

// ---- the areas
void CardDestruct_CardBundleController::Setup() {
    // CardDestructUI::Setup waits on this flag, so it has to drop before any loading starts and
    // rise again only in the last callback.
    IsReady = false;
    CurrentPage = MaxPage = 0;
    // The screen passes this filter to its filter panel before it calls Setup, so these two values
    // replace whatever the panel left in them.
    filter.Own = filter.Craftable = 1;
    // This is a copy, so trimming it to the cache size leaves offered_ at its full length. A list
    // shorter than the limit keeps its size.
    auto first = GetFilteringIDList();
    first.resize(std::min(first.size(), CachingCardBundle::CACHE_NUM_MAX));
    PagingList().Prepare(std::move(first), [this] {
        // The one-time handler is registered before the page load begins, so the completion can't
        // be missed even if the cards are there at once.
        OnCreatePagingCard.Once([this] {
            SelectionAreaList().ApplyFilter({});
            IsReady = true;
        });
        LoadPagingCard(0, true);
    });
}
// The result refers to offered_, which each call fills anew. A caller that needs the ids for
// longer than that must copy them, as Setup does.
const std::vector<int>& CardDestruct_CardBundleController::GetFilteringIDList() {
    // The base's list is copied before ids are erased, so what the base holds stays complete.
    offered_ = CardBundleControllerBase::GetFilteringIDList();
    auto const& favourites = PlayerHoldings::Current().FavoriteCardList;
    std::erase_if(offered_,
                  [&](int id) { return std::ranges::count(favourites, id) || Card(id)->IsNotCraftDestruct(); });
    return offered_;
}
CardMake::Copies CardDestruct_CardBundleController::DictCardIdNum() const {
    CardMake::Copies chosen;
    // A new id starts at 0 and card objects with the same id are added together: two objects with
    // 2 and 1 copies give one entry of 3.
    for (auto const& card : SelectionAreaList().CardList()) chosen[card->CardId()] += card->TotalCardNum();
    return chosen;
}
int CardDestruct_CardBundleController::InsertToSelectionArea(CardObject& card) {
    // The limit counts different cards, not copies. With 40 kinds selected, another copy of one of
    // them still goes in, while a 41st kind is refused.
    if (SelectionAreaList().CountKindNoFilter() >= DESTRUCT_CARD_KIND_NUM_MAX &&
        SelectionAreaList().CountOf(card.CardId()) == 0) {
        UiHost::Get().OpenDialog({.title = Text("Dia_DestructMode_004_Title"),
                                  .text = Text("Dia_DestructMode_004_Body", {DESTRUCT_CARD_KIND_NUM_MAX})});
        return -1;
    }
    return CardBundleControllerBase::InsertToSelectionArea(card);
}
void CardDestruct_CardBundleController::UpdateCardInfo(CardObject& card) {
    auto const& held = PlayerHoldings::Current();
    int const id = card.CardId(), own = held.GetPossessionCardNum(id, false);
    // The last argument is true only if own is 0 and the spot card data has this id. A single
    // owned copy makes it false.
    card.UpdateCardInfoDestruct(own, SelectionAreaList().CountOf(id), held.IsMaintenanceCard(id),
                                own == 0 && held.SpotCardData.ExistsSpotCard(id));
}
void CardDestruct_CardBundleController::OnCreateSelectionEachCard(CardObject& card) {
    CardBundleControllerBase::OnCreateSelectionEachCard(card);
    Carriers::Lift(card, int(ClanType::DRAGON));  // the screen shows the land of this class
}

// ---- the screen
void CardDestructUI::Fields(engine::Binder& b) {
    CardSelectListUIBase::Fields(b);
    b("redetherNum", _redetherNum), b("labelGetRedetherNum", _labelGetRedetherNum),
        b("destructButton", _destructButton);
    b("selectFilterButton", selectFilterButton), b("ownFilterButton", ownFilterButton);
}
void CardDestructUI::onFirstStart() {
    _formatBehavior = FormatBehaviorManager::Create(Format::None);
    _enableSelectSameKindCardNum = _isSelectableSpotCard = false;
    IsShowCardDetailCraftPanel = false;
    // Areas() casts to this controller type without a check, so no other type may be installed
    // here. It must also happen before UpdateAfterRedetherNum below, which reads the selection
    // through Areas().
    SetAreas(std::make_unique<CardDestruct_CardBundleController>(
        *parentSelectionObj, *parentPagingObj,
        CardBundleControllerBase::Options{.rules = _formatBehavior,
                                          .isIncludingSpotCard = true,
                                          .isHideZeroSpotCardNum = true,
                                          .selectionScale = EditState().selectionScale,
                                          .pageScale = EditState().pageScale}));
    DragState().IsDraggableMaintenance = true;
    _destructButton->onClick.Add([this] { OnBtnPushDestruct(); });
    // The handlers store the address of the panel member, not its present value, so a panel is
    // looked up at the moment of the tap and a missing one is ignored. Pointer and title are
    // copied because the tuples are gone after the loop.
    for (auto const& [button, panel, title] : {std::tuple(selectFilterButton, &_selectCardFilter, "Card_0172"),
                                               std::tuple(ownFilterButton, &_pagingFilter, "Card_0021")})
        button->onClick.Add([this, panel = panel, title = title] {
            if (IsLoading() || !*panel) return;
            Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
            ShowFilterMenu(**panel, Text(title));
        });
    Ui().CreateTopBar(gameObject(), Text("Card_0167"), ViewScene::CardAllList, false);
    CardSelectListUIBase::onFirstStart();
    Ui().UpdateFooterMenuTexture(ViewScene::CardDestruct);
    UpdateAfterRedetherNum();
    // The remaining steps need several frames, so they run as a routine that is kept in setup_.
    setup_ = StartRoutine(Setup(Ref(this)));
}
// The order matters: filter panels, then the sleeve, then the controller with its first page, and
// the scene is reported ready at the end. The routine holds a Ref to the screen, not a plain
// pointer.
engine::Routine CardDestructUI::Setup(Ref<CardDestructUI> ui) {
    ui->IsSetup = true;
    co_await engine::NextFrame();
    for (auto const& panel : {ui->_selectCardFilter, ui->_pagingFilter})
        if (panel) panel->InitializeFilterForAllCardList(ui->_formatBehavior);
    FilterController::ConnectButton(*ui->selectFilterButton, ui->_selectCardFilter.Get());
    FilterController::ConnectButton(*ui->ownFilterButton, ui->_pagingFilter.Get());

    constexpr const char* sleeve = "3000011";
    // The same asset has two paths: the one with false goes to the file loader, the one with true
    // is used to read the texture once loading is over.
    ui->sleeveFile_.Load({GetAssetTypePath(sleeve, AssetLoadPathType::SleeveTexture, false)});
    auto const isSleeveThere = [ui] { return !ui->sleeveFile_.IsLoading(); };
    co_await engine::Until(isSleeveThere);
    ui->Areas().SetSleeve(
        GameAssets::Load<engine::Texture>(GetAssetTypePath(sleeve, AssetLoadPathType::SleeveTexture, true)));

    // The panel's parameters have to be in the filter before Setup, which builds the id list from
    // it.
    if (ui->_pagingFilter) ui->_pagingFilter->GetFilterParameter(ui->Areas().filter);
    ui->Areas().Setup();
    auto const isReady = [ui] { return ui->Areas().IsReady; };
    co_await engine::Until(isReady);
    ui->EditState().RefreshPage(true);
    ui->UpdateDestructBtn();
    Ui().CheckFirstTips(FirstTips::CardDestruct);
    co_await CommonBackGround::Wait();
    // The callback may run after the screen is gone, hence the check of the Ref.
    Ui().OnReadyViewScene(true, {}, [ui] {
        if (ui) ui->OnFinishFadeIn();
    });
}
// Returning false keeps the player here. The base may object first; after that an empty selection
// leaves at once, and otherwise backupExec is handed to the dialog and runs when its first button
// is pushed.
bool CardDestructUI::IsGetOutOfScene(std::function<void()> backupExec) {
    if (!CardSelectListUIBase::IsGetOutOfScene(backupExec)) return false;
    if (SelectionAreaList().CountSum() == 0) return true;
    Ui().OpenDialog({.title = Text("Dia_DestructMode_001_Title"),
                     .text = Text("Dia_DestructMode_001_Body"),
                     .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                     .button1 = Text("Dia_DestructMode_001_Button1"),
                     .button2 = Text("Dia_DestructMode_001_Button2"),
                     .onPushButton1 = std::move(backupExec)});
    return false;
}

// ---- the selection
int CardDestructUI::InsertToSelectionArea(CardObject& card) {
    // The base changes the selection first, so that the ether and the button are computed from the
    // new state. An index of -1 from a full selection is passed on unchanged.
    int const index = CardSelectListUIBase::InsertToSelectionArea(card);
    UpdateAfterRedetherNum();
    UpdateDestructBtn();
    return index;
}
int CardDestructUI::RemoveFromSelectionArea(CardObject& card) {
    int const index = CardSelectListUIBase::RemoveFromSelectionArea(card);
    UpdateAfterRedetherNum();
    UpdateDestructBtn();
    return index;
}
void CardDestructUI::AccordCardInfo() {
    CardSelectListUIBase::AccordCardInfo();
    UpdateDestructBtn();
    UpdateAfterRedetherNum();
}
void CardDestructUI::UpdateAfterRedetherNum() {
    int const had = PlayerStaticData::UserRedEtherCount();
    // The gain comes from the whole selection each time, so it can't drift from it. With 1000
    // ether and a selection worth 150, the second label shows 1150; with a gain of 0 it is hidden.
    auto const gain = RedEtherOf(Areas().DictCardIdNum(), _formatBehavior->CardMasterId());
    _redetherNum->text = GroupedNumber(had);
    _labelGetRedetherNum->gameObject().SetActive(gain > 0);
    _labelGetRedetherNum->text = Text("Shop_0045", {GroupedNumber(had + gain)});
}
void CardDestructUI::UpdateDestructBtn() {
    UIManager::SetObjectToGrey(_destructButton->gameObject(), SelectionAreaList().CountSum() == 0);
}

// ---- breaking up cards
void CardDestructUI::OnBtnPushDestruct() {
    // The grey button alone is not relied on: an empty selection is refused here too.
    if (IsLoading() || SelectionAreaList().CountSum() == 0) return;
    HideDetail();
    Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
    // The map is a snapshot of the selection at this moment. The callback checks the screen, which
    // may be closed before the answer arrives.
    DestructCardConfirmView::Open(Areas().DictCardIdNum(), *_formatBehavior, [self = Ref(this)] {
        if (self) self->OnDestructCard();
    });
}
void CardDestructUI::OnDestructCard() {
    Ui().PlaySe(SeType::SYS_GET_RED_ETHER);
    Ui().OpenDialog({.title = Text("Dia_DestructMode_003_Title"), .text = Text("Dia_DestructMode_003_Body")});
    // The selection goes first and the cached id list is dropped next, so that the labels show an
    // empty selection and the final fetch builds its list from the current holdings.
    SelectionAreaList().DestroyAll();
    Areas().OnDestructSelectCard();
    AccordCardInfo();
    EditState().ResetScroll();
    FetchPagingCard();
}

void DestructCardConfirmView::Fields(engine::Binder& b) {
    b("cardListView", _cardListView), b("labelExplain_1", _labelExplain_1), b("labelExplain_2", _labelExplain_2);
    b("labelBeforeRedetherNum", _labelBeforeRedetherNum), b("labelAfterRedetherNum", _labelAfterRedetherNum);
}
void DestructCardConfirmView::Open(const CardMake::Copies& cards, const IFormatBehavior& rules,
                                   std::function<void()> destructed) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(Text("Dia_DestructMode_002_Title"));
    dialog->SetButtonLayout(DialogButtonLayout::RedBtn_CancelBtn);
    dialog->SetButtonText(Text("Dia_DestructMode_002_Button"));
    auto& content = engine::MakeTemplate("UI/CardList/DestructCardConfirmView");
    content.SetActive(true);
    dialog->SetObj(content);
    content.SetLayer(dialog->gameObject().layer, true);

    auto const master = CardMaster::GetInstance(rules.CardMasterId());
    // The gain and the request use this reduced copy, while the list view below is given all the
    // cards that were passed in.
    auto going = cards;
    std::erase_if(going, [&](auto& card) { return master->GetCardParameterFromId(card.first)->IsNotCraftDestruct(); });
    std::int64_t const had = PlayerStaticData::UserRedEtherCount(), gain = RedEtherOf(going, rules.CardMasterId());
    auto& view = *content.GetComponent<DestructCardConfirmView>();
    view._labelExplain_1->text = Text("Dia_DestructMode_002_Body1", {GroupedNumber(gain)});
    view._labelExplain_2->text = Text("Dia_DestructMode_002_Body2");
    view._labelBeforeRedetherNum->text = GroupedNumber(had);
    view._labelAfterRedetherNum->text = Text("Shop_0045", {GroupedNumber(had + gain)});
    view._cardListView->Init(cards, rules.CardMasterId(), {});
    // The handler runs long after Open has returned, so it owns copies of the map and the
    // callback. destructed is called only if the request reports success.
    dialog->onPushButton1.Add([going, destructed = std::move(destructed)] {
        CardMake::StartDestructAll(going, [destructed](bool isDone) {
            if (isDone) destructed();
        });
    });
}
}  // namespace quivel
