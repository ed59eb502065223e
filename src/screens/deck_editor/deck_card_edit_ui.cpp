/*
 * Opens the deck editor's screen and prepares it until the player can use it. onFirstStart takes
 * over the settings in DeckEdit, creates the card areas, connects events and buttons and starts
 * the Setup routine. Setup works out the cards and the deck's name, loads the sleeve, waits for
 * the controller to be ready and only then fills the labels and lets the scene appear;
 * OnFinishFadeIn follows with tips and notices. The parts share edit_, the screen's own settings,
 * and the format's behavior, both of which must be set before the areas are made.
 */
#include "screens/deck_editor/deck_card_edit_ui.h"

#include <algorithm>

#include "engine/assets/resources.h"
#include "framework/data/numbers.h"
#include "game/decks/class_chara_prm.h"
#include "game/decks/deck_util.h"
#include "game/decks/last_deck.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "screens/deck_editor/copies/copy_deck_formation.h"
#include "screens/deck_editor/copies/deck_copy_dialog.h"
#include "screens/deck_editor/copies/deck_create_menu.h"
#include "screens/deck_editor/copies/shortage_view.h"
#include "screens/deck_editor/copies/sub_class_select_dialog.h"
#include "screens/deck_editor/parade.h"
#include "screens/deck_editor/rotation/my_rotation_dialogs.h"
#include "screens/other/first_tips.h"
#include "screens/rows.h"
#include "screens/shared/common_background.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

void DeckCardEditUI::Fields(engine::Binder& b) {
    CardSelectListUIBase::Fields(b);
    b("labelDeckName", labelDeckName), b("labelClassName", labelClassName), b("labelDeckCardNum", labelDeckCardNum);
    b("labelDeckCardMaxNum", _labelDeckCardMaxNum), b("labelCharCardNum", labelCharCardNum),
        b("labelSpellCardNum", labelSpellCardNum);
    b("labelFieldCardNum", labelFieldCardNum), b("redetherNum", redetherNum), b("redetherRoot", redetherRoot);
    b("mainClassCardNumLabel", _mainClassCardNumLabel), b("subClassCardNumLabel", _subClassCardNumLabel),
        b("formatIcon", _formatIcon), b("formatName", _formatName);
    b("mainClassIconSprite", _mainClassIconSprite), b("subClassIconSprite", _subClassIconSprite),
        b("useSubClassRoot", _useSubClassRoot);
    b("costCurve", costCurve), b("craftOnBtn", craftOnBtn), b("craftOffBtn", craftOffBtn), b("saveButton", saveButton);
    b("autoCreateButton", autoCreateButton), b("deckViewerButton", deckViewerButton),
        b("craftShortageCardButton", _craftShortageCardButton);
    b("swapClassButton", _swapClassButton), b("selectFilterButton", selectFilterButton),
        b("ownFilterButton", ownFilterButton);
    b("myRotationRoot", _myRotationRoot), b("myRotationClassIcon", _myRotationClassIcon),
        b("myRotationInfo", _myRotationInfoParts), b("myRotationChangeButton", _myRotationChangeButton),
        b("myRotationAllPackVisibleToggle", _myRotationAllPackVisibleToggle);
    b("stage", stage), b("banner", banner), b("leader", leader), b("wagon", wagon);
}

void DeckCardEditUI::onFirstStart() {
    // The copy has to be taken before the resets below. From here on the screen reads edit_, so
    // the cleared values, such as the deck to copy or the waiting battle, remain usable until it
    // closes.
    edit_ = DeckEdit::Current();
    auto& handedOver = DeckEdit::Current();  // these settings are valid for one opening only
    handedOver.MyRotationInfo = nullptr;
    handedOver.IsCreateAuto = handedOver.IsCreatedByBuilder = false;
    handedOver.BattleRetry = nullptr;
    handedOver.CopySrcDeckData = handedOver.CurrentDeckData = nullptr;
    // A custom rotation that arrives without a chosen period gets the last one in the list. If the
    // list is empty the info stays null, and later code tests for that.
    if (edit_.EditDeckFormat == Format::MyRotation && !edit_.MyRotationInfo &&
        !MyRotationAllInfo::Current().MyRotationInfoList.empty())
        edit_.MyRotationInfo = MyRotationAllInfo::Current().MyRotationInfoList.back();
    _myRotationInfo = edit_.MyRotationInfo;
    // The labels, limits and areas below all ask this object, so it is created before them.
    _formatBehavior = FormatBehaviorManager::Create(edit_.EditDeckFormat, edit_.conventionDeckList);
    // The one flag is handed to the controller for three options; a convention turns them all off.
    _isSelectableSpotCard = !FormatBehavior().IsConventionMode();

    // Deck() refers to the controller made here, so the handlers can only be added afterwards.
    SetAreas(std::make_unique<CardBundleController>(
        *parentSelectionObj, *parentPagingObj,
        CardBundleControllerBase::Options{_formatBehavior, _isSelectableSpotCard, _isSelectableSpotCard,
                                          _isSelectableSpotCard, edit_.CanUseNonPossessionCard,
                                          EditState().selectionScale, EditState().pageScale}));
    Deck().OnCreateDeckSleeve.Add([this] { EditState().RefreshSelectionArea(true); });
    // The common end of each load of the whole deck: the first one, an automatic completion and a
    // replacement by SetAllDeckCards. It counts anew and releases the lock those callers set.
    Deck().OnCreateDeckCard.Add([this] {
        CountDeckCardNum();
        SetLoading(false);
        _isDisableTouchWhileLoading = false;
        EditState().RefreshSelectionArea(true);
        UpdateCraftShortageButton();
    });
    // After a successful completion both this handler and the one for OnCreateDeckCard run, so
    // what they have in common must bear being done twice.
    Deck().OnCreateAutoDeck.Add([this](bool isBuilt) { OnCreateAutoDeck(isBuilt); });
    // Single copies don't reload the deck, so they report a difference of one card instead of
    // going through the handler above.
    Deck().OnInsertDeckCard.Add([this](int id) { ChangedBy(id, 1); });
    Deck().OnRemoveDeckCard.Add([this](int id) { ChangedBy(id, -1); });
    // A refused card leaves the flag as it was, so earlier changes are not forgotten; a plain
    // assignment would clear it.
    DragState().AddCardForSameCardSwipe = [this](int id) { _hasChanged |= Deck().CreateDeckAddCard({id}); };
    WireButtons();
    Ui().CreateTopBar(gameObject(), "", FormatBehavior().DeckEditBackScene(), false);
    InitFormatDependency();
    CardSelectListUIBase::onFirstStart();
    // Without a deck there is nothing to edit: the deck list opens and Setup, which reads this
    // deck without testing it, is not started.
    if (!edit_.CurrentDeckData) return Ui().ChangeViewScene(ViewScene::DeckList);
    LastDeck::SaveLastSelectDeck(edit_.CurrentDeckId, false, false, edit_.EditDeckFormat);
    setup_ = StartRoutine(Setup(Ref(this)));
}
// Gives most buttons the same click sound before their action.
void DeckCardEditUI::WireButtons() {
    auto const wire = [](engine::Button& button, std::function<void()> action) {
        button.onClick.Set([action = std::move(action)] {
            Ui().PlaySe(SeType::SYS_COMMON_BUTTON);
            action();
        });
    };
    wire(*saveButton, [this] { SaveDeck(); });
    wire(*autoCreateButton, [this] { OnClickAutoDeckBtn(); });
    wire(*deckViewerButton, [this] { ShowDeckViewer(); });
    wire(*_craftShortageCardButton, [this] { OnClickCraftShortageCardButton(); });
    wire(*_swapClassButton, [this] { OnClickSwapClassButton(); });
    wire(*selectFilterButton, [this] { ShowFilterMenu(*_selectCardFilter, Text("Card_0126")); });
    wire(*ownFilterButton, [this] { ShowFilterMenu(*_pagingFilter, Text("Card_0021")); });
    wire(*_myRotationChangeButton, [this] { OnClickMyRotationChangeButton(); });
    // This toggle and the two craft buttons bypass the helper. ChangeCraftMode plays its own
    // toggle sound, and the common one would be heard on top of it.
    _myRotationAllPackVisibleToggle->onClick.Set([this] { OnChangeMyRotationAllPackVisible(); });
    craftOnBtn->onClick.Set([this] { ChangeCraftMode(true); });
    craftOffBtn->onClick.Set([this] { ChangeCraftMode(false); });
}
// Shows, hides and places the parts that depend on the format alone. It runs before the deck is
// loaded, so it must not read the deck's cards or name.
void DeckCardEditUI::InitFormatDependency() {
    auto const& rules = FormatBehavior();
    _formatIcon->spriteName = rules.SmallIconSpriteName();
    _formatName->text = rules.Name();
    bool const hasPlace = edit_.EditDeckFormat != Format::MyRotation;  // a custom rotation shows its sets there
    _formatName->gameObject().SetActive(hasPlace && !_formatName->text.empty());
    auto const moveTo = [](float x, engine::GameObject& part) {
        part.SetLocalPosition({x, part.LocalPosition().y, 0});
    };
    // An empty format name leaves room, so the class name moves to the start of the line.
    if (_formatName->text.empty()) moveTo(0, labelClassName->gameObject());  // it has the line for itself
    if (rules.UseSubClass()) moveTo(26, _formatName->gameObject());          // behind the counts of both classes
    labelDeckName->gameObject().SetActive(rules.IsShowDeckName());
    autoCreateButton->gameObject().SetActive(rules.IsShowAutoDeckCreateButtonAtDeckEdit());
    // The craft buttons, the red ether display and the craft panel in the card details follow the
    // same rule, so a format without crafting shows none of them.
    for (auto const& button : {craftOnBtn, craftOffBtn})
        button->gameObject().SetActive(rules.IsCraftableCardAtDeckEdit());
    redetherRoot->SetActive(rules.IsCraftableCardAtDeckEdit());
    IsShowCardDetailCraftPanel = rules.IsCraftableCardAtDeckEdit();
    costCurve->Initialize(rules.CardMasterId());
    // The size is shown only if it is fixed: with minimum and maximum both 40 the label reads "/
    // 40", while a range of 30 to 40 leaves it empty.
    _labelDeckCardMaxNum->text =
        rules.DeckCardNumMin() == rules.DeckCardNumMax() ? "/ " + std::to_string(rules.DeckCardNumMax()) : "";
    _craftShortageCardButton->gameObject().SetActive(edit_.CanUseNonPossessionCard);
    _swapClassButton->gameObject().SetActive(rules.UseSubClass());
}

// Sets the deck's properties, and returns its cards.
std::vector<int> DeckCardEditUI::SetupDeckProperty(CardBundleController::Deck& deck) {
    // Fills the deck in one of two ways: from the saved deck itself, or from another deck that is
    // being copied into this place. Number and rules come from edit_ in both cases.
    auto const& now = *edit_.CurrentDeckData;
    deck.rules = {edit_.EditDeckFormat, _formatBehavior, edit_.ClassSet, _myRotationInfo};
    deck.DeckId = edit_.CurrentDeckId;
    // A place without cards counts as a new deck, which later also decides whether it gets a
    // default name.
    deck.IsNewDeck = now.IsNoCard();
    deck.conventionDeckList = edit_.conventionDeckList;
    // Takes over skin and sleeve together. If the source has no list of random skins, the list
    // stays empty.
    auto const lookLike = [&deck](const DeckData& from) {
        deck.rawSkinId = from.GetRawSkinId();
        deck.isRandomLeaderSkin = from.IsSkinRandom;
        if (from.SelectRandomSkinIdList) deck.leaderSkinIdList = *from.SelectRandomSkinIdList;
        deck.sleeveId = GameAssets::GetExistingSleeveId(from.GetDeckSleeveID());
    };
    // Nothing is copied, so look and cards are taken as they are, and a deck without a card list
    // starts empty.
    if (!edit_.CopySrcDeckData) {
        lookLike(now);
        return now.GetCardIdList() ? *now.GetCardIdList() : std::vector<int>();
    }
    // A copy is not stored yet, so it counts as changed even if the player touches nothing;
    // leaving then asks about saving.
    _hasChanged = true;
    // Works on a clone because taking out the second class's cards changes the deck it is called
    // on.
    auto source = edit_.CopySrcDeckData->Clone();
    // If the look is not copied, the deck keeps the defaults of its struct.
    if (edit_.IsCopySkinAndSleeve) lookLike(source);
    if (edit_.EditDeckFormat == Format::Crossover && !edit_.IsCopySubClass) source.ExtractMainClassAndNeutralCards();
    auto ids = source.GetCardIdList() ? *source.GetCardIdList() : std::vector<int>();
    // Tested before the conversion below, which may drop the cards in question. The player is told
    // after the fade-in.
    hasUnusableCopies_ = IsNotAvailableCardInIds(ids, deck.rules);
    // A deck that was neither made by the builder nor supplied as a default keeps its exact ids,
    // except in a convention. The others go through a conversion that chooses versions for this
    // format and player.
    bool const areVersionsOwned = !edit_.IsCreatedByBuilder && !source.IsDefaultDeck();
    if (!FormatBehavior().IsConventionMode() && areVersionsOwned) return ids;
    auto const wish =
        FormatBehavior().IsConventionMode() ? CopyDeckFormation::Wish() : CopyDeckFormation::Wish::OfPlayer();
    auto converted = CopyDeckFormation(ids, deck.rules, edit_.CanUseNonPossessionCard).Edit(wish);
    // The shortage is worked out from the original ids. It is needed when the conversion lost
    // cards, say 40 became 37, and also when cards that are not owned may be used, since the sizes
    // can then be equal although some are lacking.
    if (edit_.CanUseNonPossessionCard || converted.size() < ids.size())
        _shortageIdList = GetShortageCardList(ids, deck.rules);
    return converted;
}

// The names of the other decks that the new name must differ from.
static std::vector<std::string> OtherNames(const DeckEdit& edit, const DeckGroupListData& decks) {
    std::vector<std::string> names;
    if (edit.conventionDeckList)
        for (int const id : edit.conventionDeckList->DeckIdList)
            names.push_back(edit.conventionDeckList->DeckList.at(id).GetDeckName());
    else
        for (auto const& other : decks.GetDeckListByFormat(edit.EditDeckFormat)) names.push_back(other->GetDeckName());
    // Unnamed decks can't clash, and the deck's present name is taken out so that it may be kept.
    // Without a present name only the empty ones go.
    std::erase_if(names, [&](auto& name) { return name.empty() || name == edit.CurrentDeckName; });
    return names;
}

// Runs over many frames and holds the screen by reference. The order matters: rules and cards
// first, then names, sleeve and filters, then the controller, and last what needs the loaded
// cards.
engine::Routine DeckCardEditUI::Setup(Ref<DeckCardEditUI> ui) {
    ui->IsSetup = true;
    co_await engine::NextFrame();
    CardBundleController::Deck deck;
    auto cards = ui->SetupDeckProperty(deck);
    auto const& edit = ui->edit_;
    // Sealed decks skip the request, so their list of other names stays empty.
    if (edit.EditDeckFormat != Format::Sealed) {
        enum class Answer { None, Decks, Nothing };
        // Lives on the heap because the handlers share it with the routine and may still write to
        // it after the routine has ended.
        auto const answered = std::make_shared<Answer>(Answer::None);
        auto const info = DeckInfoTask(Format::All);
        AskServer(
            info, [answered] { *answered = Answer::Decks; }, [answered] { *answered = Answer::Nothing; });
        auto const isAnswered = [answered] { return *answered != Answer::None; };
        co_await engine::Until(isAnswered);
        // Without the other decks the editor can't open. The routine ends here, so the scene is
        // never reported as ready.
        if (*answered == Answer::Nothing) {
            Ui().ChangeViewScene(edit.conventionDeckList ? ViewScene::MyPage : ViewScene::DeckList);
            co_return;
        }
        ui->_otherDeckNames = OtherNames(edit, info->answer);
    }
    // A name that was handed over wins, even an empty one. Otherwise a new deck gets a default
    // name that takes the other decks' names into account, and an existing deck keeps its own; the
    // names therefore have to be known by now.
    bool const isNameless = !edit.CurrentDeckName && deck.IsNewDeck;
    deck.DeckName = edit.CurrentDeckName ? *edit.CurrentDeckName
                    : isNameless ? DeckUtil::CreateDefaultDeckName(edit.ClassSet, ui->FormatBehavior().UseSubClass(),
                                                                   ui->_otherDeckNames, edit.EditDeckFormat,
                                                                   ui->_myRotationInfo.get())
                                 : edit.CurrentDeckData->GetDeckName();

    auto const sleeve = std::to_string(deck.sleeveId);
    // The sleeve must be loaded before the controller's Setup creates the first card backs. Its
    // number is turned into text before the deck is moved away below.
    ui->sleeveFile_.Load({GetAssetTypePath(sleeve, AssetLoadPathType::SleeveTexture, false)});
    auto const isSleeveThere = [ui] { return !ui->sleeveFile_.IsLoading(); };
    co_await engine::Until(isSleeveThere);
    ui->Deck().SetSleeve(
        GameAssets::Load<engine::Texture>(GetAssetTypePath(sleeve, AssetLoadPathType::SleeveTexture, true)));

    // The controller's Setup asks for the filtered ids straight away, so the filter has to be
    // complete before it.
    ui->StartFilters();
    ui->ShowCraftMode(false);
    // Deck and cards are moved, so the locals must not be used after this; the methods below read
    // the controller's copy.
    ui->Deck().Setup(std::move(deck), std::move(cards));
    auto const isReady = [ui] { return ui->Deck().IsReady; };
    co_await engine::Until(isReady);

    // From here on the cards exist, so they can be counted and laid out.
    ui->InitUseSubClassDisplay();
    ui->InitializeMyRotation();
    ui->SetupDeckViewerAndText();
    ui->CountDeckCardNum();
    ui->UpdateCraftShortageButton();
    ui->EditState().RefreshSelectionArea(true);
    ui->EditState().RefreshPage(true);
    // Completes the deck before the scene appears. CreateAutoDeck sets the flag at once and
    // OnCreateAutoDeck clears it on success and failure, so the wait also ends when the server
    // can't help.
    if (edit.IsCreateAuto) {
        ui->CreateAutoDeck(false);
        auto const isBuilt = [ui] { return !ui->isCreatingAuto_; };
        co_await engine::Until(isBuilt);
    }
    co_await CommonBackGround::Wait();
    // Reported last, so that the fade-in reveals a finished screen.
    Ui().OnReadyViewScene(true, {}, [ui] {
        if (ui) ui->OnFinishFadeIn();
    });
}
// The flag also lets OnCreatePagingSleeve start counting. Notices wait for the first tips if these
// have not been seen; otherwise they come at once.
void DeckCardEditUI::OnFinishFadeIn() {
    _fadeInFinish = true;
    CardSelectListUIBase::OnFinishFadeIn();
    auto const tell = [self = Ref(this)] {
        if (self) self->TellAfterFadeIn();
    };
    if (FormatBehavior().IsShowFirstTipsAtDeckEdit() && FirstTips::IsUnseen(FirstTips::Deck))
        Ui().StartFirstTips({FirstTips::Deck}, tell);
    else
        tell();
}
// A deck from the builder with cards lacking opens the shortage view, and the notice about
// unusable cards is handed to it instead of being opened here as well. The flag is captured as a
// value, so the notice doesn't need the screen.
void DeckCardEditUI::TellAfterFadeIn() {
    auto const tellOfUnusable = [isAny = hasUnusableCopies_] {
        if (isAny) Ui().OpenDialog({.text = Text("Card_0188")});
    };
    if (edit_.IsCreatedByBuilder && !_shortageIdList.empty())
        ShowShortageCardViewer(tellOfUnusable);
    else
        tellOfUnusable();
}
void DeckCardEditUI::StartFilters() {
    auto& filter = Deck().filter;
    filter.FixedClassSet = edit_.ClassSet;
    filter.FormatState = edit_.EditDeckFormat;
    // Classes are kept as bits by their number, and bit 0 is always set. Main class 3 and second
    // class 5 give 1 + 8 + 32 = 41.
    filter.Class = 1 | 1 << edit_.ClassSet.mainClass;
    if (edit_.ClassSet.HasSubClass()) filter.Class |= 1 << edit_.ClassSet.subClass;
    Deck().UpdateMyRotationInfo(_myRotationInfo, MyRotationFilterTypeCardPool());
    // Both panels get the same settings, except that in a custom rotation the deck's panel filters
    // by DECK while the collection's follows the toggle for the card pool. A panel that doesn't
    // exist is passed over.
    for (auto const& panel : {_selectCardFilter, _pagingFilter})
        if (panel)
            panel->InitializeFilterForDeckEdit(_formatBehavior, edit_.ClassSet, edit_.EditDeckFormat, _myRotationInfo,
                                               _myRotationInfo && panel == _selectCardFilter
                                                   ? MyRotationFilterType::DECK
                                                   : MyRotationFilterTypeCardPool());
    if (_selectCardFilter) _selectCardFilter->IsAbleFormatFilter = false;  // forbidden cards must stay visible
    FilterController::ConnectButton(*selectFilterButton, _selectCardFilter.Get());
    FilterController::ConnectButton(*ownFilterButton, _pagingFilter.Get());
}
// Runs at the start and again from AccordCardInfo, so that the red ether shown is current after
// crafting. It only sets values and can be repeated freely.
void DeckCardEditUI::SetupDeckViewerAndText() {
    labelDeckName->ShowPlain(Deck().deck.DeckName);
    int const mainClass = Rules().classes.mainClass;
    labelClassName->text = ClassCharaPrm::GetNameText(mainClass);
    labelClassName->gameObject().At("classSign").GetComponent<engine::Sprite>()->spriteName =
        ClassCharaPrm::GetIconSpriteName(mainClass);
    // The file name is made from the name of the object in the layout and the class in two digits:
    // an object called stage with class 3 loads "Images/DeckEditor/stage_03". Renaming an object
    // therefore needs a renamed image.
    for (auto const& part : {stage, banner, leader, wagon})
        part->mainTexture = engine::LoadResource<engine::Texture>("Images/DeckEditor/" + part->gameObject().name + "_" +
                                                                  TwoDigits(mainClass));
    hint->GetComponentInChildren<Carriers>(true)->Dress(mainClass);
    redetherNum->text = GroupedNumber(PlayerStaticData::UserRedEtherCount());
}
int DeckCardEditUI::GetSameKindNumMaxInFormat(int cardId) const {
    auto const* const card = Rules().Card(cardId);
    // An id without card data allows no copies.
    return card ? Rules().MostCopies(*card) : 0;
}
void DeckCardEditUI::OnCreatePagingSleeve() {
    // Before the fade-in ends Setup does the counting itself, once the deck is complete.
    if (_fadeInFinish) CountDeckCardNum();
    CardSelectListUIBase::OnCreatePagingSleeve();
}
void DeckCardEditUI::AccordCardInfo() {
    CardSelectListUIBase::AccordCardInfo();
    SetupDeckViewerAndText();
}
void DeckCardEditUI::OnLiquefy(int cardId) {
    // The deck is put right before the base class reacts to the lost copy, so that it no longer
    // finds the old card there.
    ReplaceLiquefiedCardInSelectionArea(cardId);
    CardSelectListUIBase::OnLiquefy(cardId);
}

ScreenRows DeckEditorRows() {
    using engine::TypeOf;
    // Ties the names used in layouts to the types of this screen: components by their own name,
    // templates by the path of the layout. A new dialog of the editor needs its row here, and one
    // opened from its own layout needs a row in both lists.
    return {.components = {{"CadenceChangeState", &TypeOf<CadenceChangeState>()},
                           {"CadenceStateBase", &TypeOf<CadenceStateBase>()},
                           {"CardSelectListUI_State_CardDrag", &TypeOf<CardSelectListUI_State_CardDrag>()},
                           {"CardSelectListUI_State_Edit", &TypeOf<CardSelectListUI_State_Edit>()},
                           {"DeckCopyDialog", &TypeOf<DeckCopyDialog>()},
                           {"DeckCreateMenuUI", &TypeOf<DeckCreateMenuUI>()},
                           {"Carriers", &TypeOf<Carriers>()},
                           {"ParadeRow", &TypeOf<ParadeRow>()},
                           {"ShortageView", &TypeOf<ShortageView>()},
                           {"SubClassSelectDialog", &TypeOf<SubClassSelectDialog>()},
                           {"MyRotationAbilityDetailDialog", &TypeOf<MyRotationAbilityDetailDialog>()},
                           {"MyRotationAbilityDetailDialogItem", &TypeOf<MyRotationAbilityDetailDialogItem>()},
                           {"MyRotationPeriodSelectDialog", &TypeOf<MyRotationPeriodSelectDialog>()},
                           {"MyRotationPeriodSelectDialogItem", &TypeOf<MyRotationPeriodSelectDialogItem>()}},
            .templates = {
                {"UI/DeckCardEdit", &TypeOf<DeckCardEditUI>()},
                {"UI/layoutParts/CardCarriers", &TypeOf<Carriers>()},
                {"UI/DeckList/DeckBuildShortageCardView", &TypeOf<ShortageView>()},
                {"UI/DeckList/DeckCopyDialog", &TypeOf<DeckCopyDialog>()},
                {"UI/DeckList/DeckCreateMenu", &TypeOf<DeckCreateMenuUI>()},
                {"UI/DeckList/SubClassSelectDialog", &TypeOf<SubClassSelectDialog>()},
                {"UI/layoutParts/MyRotation/MyRotationAbilityDetailDialog", &TypeOf<MyRotationAbilityDetailDialog>()},
                {"UI/layoutParts/MyRotation/MyRotationPeriodSelectDialog", &TypeOf<MyRotationPeriodSelectDialog>()}}};
}
}  // namespace quivel
