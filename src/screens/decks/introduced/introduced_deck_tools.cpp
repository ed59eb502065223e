/*
 * Extends the deck viewer with a display of missing cards and their price in red ether, and with a
 * button that copies the deck. Offer connects both to one viewer, and each new deck there first
 * updates the missing cards and then their display. A copy passes through a dialog with options, a
 * choice of subclass where needed, a request for an empty place and a confirmation before the
 * editor opens. The callbacks in this chain carry clones of the deck, so they don't depend on the
 * one in the viewer.
 */
#include "screens/decks/introduced/introduced_deck_tools.h"

#include "engine/core/templates.h"
#include "engine/ui/lists.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/cardlists/card_list_template.h"
#include "game/decks/deck_edit.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/requests/data.h"
#include "net/requests/decks/deck_tasks.h"
#include "screens/cards/ui_card_list.h"
#include "screens/deck_editor/copies/deck_copy_dialog.h"
#include "screens/deck_editor/copies/sub_class_select_dialog.h"
#include "screens/deck_editor/deck_checks.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Prefs = PlayerPrefsWrapper;

// ---- missing cards
void IntroducedDeckTools::Offer(UICardList& list, bool isIntroduction) {
    // The tools are already part of the viewer and are only switched on here. A viewer without
    // them stays as it is.
    auto* const self = list.gameObject().GetComponentInChildren<IntroducedDeckTools>(true);
    if (!self) return;
    self->list_ = list;
    self->IsConventionDeckIntroduction = isIntroduction;
    self->gameObject().SetActive(true);
    if (!isIntroduction) {  // in a chat, the button that withdraws the deck needs this space
        auto const beside = engine::Vec3(150, 56, 0);
        auto& copy = self->_copyButton->gameObject();
        // The shift is relative to the current position, so a second call for the same viewer
        // would move the button by another 150 and 56.
        copy.SetLocalPosition(copy.LocalPosition() + beside);
    }
    self->_copyButton->onClick.Set([self] { self->OnClickDeckCopy(); });
    // Both buttons share one handler, and each sets its own state, so pressing the active one does
    // nothing. isOn is copied because the pairs end with the loop.
    for (auto const& [button, isOn] :
         {std::pair(self->_redEtherOffButton, false), std::pair(self->_redEtherOnButton, true)})
        button->onClick.Set([self, isOn = isOn] {
            if (self->_isEnableShortageCardVisible == isOn) return;
            UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
            self->SetShortageCardVisible(isOn);
        });
    // The order matters, because SetShortageCardVisible reads the list that UpdateShortageRedEther
    // fills. Passing the current state again keeps the player's choice when the viewer gets
    // another deck.
    list.OnSetDeck.Add([self = Ref(self)] {
        if (!self) return;
        self->UpdateShortageRedEther();
        self->SetShortageCardVisible(self->_isEnableShortageCardVisible);
    });
}
void IntroducedDeckTools::UpdateShortageRedEther() {
    _shortageBasicCardIdList.clear();
    auto const& deck = *list_->Deck();
    // The first argument is DeckCopyFormat, the format a copy gets by default, while the behavior
    // comes from the deck's own format.
    DeckRules const rules{deck.DeckCopyFormat, FormatBehaviorManager::Create(deck.Format), ClassSet::Of(deck),
                          MyRotationAllInfo::Current().Get(deck.MyRotationId)};
    std::int64_t const has = PlayerStaticData::UserRedEtherCount();
    std::int64_t price = 0;
    if (deck.GetCardIdList())
        for (int const id : GetShortageCardList(*deck.GetCardIdList(), rules)) {
            // Each entry stands for one missing copy. Two entries of a card with a UseRedEther of
            // 200 add 400 to the price and give a count of 2. Counting by base card puts different
            // versions of a card together.
            auto const& card = *rules.Card(id);
            price += card.UseRedEther;
            ++_shortageBasicCardIdList[card.BaseCardId];
        }
    _useRedEther->text = GroupedNumber(price);
    _haveRedEther->text = GroupedNumber(has);
    // With 1000 red ether and a price of 400, the text gets the 600 that would remain. With only
    // 100, it gets the 300 that are lacking, in red. If no card is missing, the price is 0 and the
    // color stays normal.
    _redEtherState->text = _shortageBasicCardIdList.empty() ? Text("Card_Introduced_Whole")
                           : has >= price                   ? Text("Card_0094", {GroupedNumber(has - price)})
                                                            : Text("Card_0208", {GroupedNumber(price - has)});
    _redEtherState->color = has >= price ? LabelDefine::TEXT_COLOR_NORMAL : LabelDefine::TEXT_COLOR_RED;
}
void IntroducedDeckTools::SetShortageCardVisible(bool visible) {
    _isEnableShortageCardVisible = visible;
    _redEtherRoot->SetActive(visible);
    _redEtherOffButton->SetNormalSprite(visible ? "btn_tab_off" : "btn_tab_on");
    _redEtherOnButton->SetNormalSprite(visible ? "btn_tab_on" : "btn_tab_off");
    for (auto const& [id, shown] : list_->Cards()) {
        auto const& card = *shown->Card();
        // The lookup uses the base card, just as the list was filled, so a card is found whichever
        // version the deck has.
        auto const missing = _shortageBasicCardIdList.find(card.BaseCardId);
        bool const isMissing = visible && missing != _shortageBasicCardIdList.end();
        shown->SetInfoVisible(isMissing);
        // Cards that aren't marked get their normal shaders back, because an earlier call may have
        // made them gray.
        if (!isMissing) {
            shown->AttachShaders();
            continue;
        }
        shown->AttachGrayShader();
        // Plain cards show how many copies are missing. Basic and pre-release cards show a fixed
        // red text instead, and the one for basic cards wins if both apply.
        bool const isPlain = !card.IsPreReleaseCard() && !card.IsBasicCard();
        shown->SetInfoLabelText(isPlain ? Text("Card_0209", {missing->second})
                                        : Text(card.IsBasicCard() ? "Card_0160" : "Card_0245"));
        shown->SetInfoLabelTextColor(isPlain ? LabelDefine::TEXT_COLOR_NORMAL : LabelDefine::TEXT_COLOR_RED);
    }
}
void IntroducedDeckTools::Fields(engine::Binder& b) {
    b("copyButton", _copyButton), b("redEtherOffButton", _redEtherOffButton), b("redEtherOnButton", _redEtherOnButton);
    b("redEtherRoot", _redEtherRoot), b("useRedEther", _useRedEther), b("haveRedEther", _haveRedEther),
        b("redEtherState", _redEtherState);
}

// ---- copying
void IntroducedDeckTools::OnClickDeckCopy() {
    if (!list_ || !list_->Deck()) return;
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    // It is shared because the handlers below run after this method has returned, and the choice
    // of a subclass writes into it.
    auto const deck = std::make_shared<DeckData>(list_->Deck()->Clone());  // a copy keeps the original unchanged
    if (!FormatBehaviorManager::GetDefaultBehaviour(deck->Format).UseSubClass()) {
        auto* const dialog = DeckIntroductionCopyDialog::Create(*deck, IsConventionDeckIntroduction);
        if (!dialog) return;
        auto* const options = dialog->InsideObject()->GetComponent<DeckIntroductionCopyDialog>();
        // The option is read when the button is pressed, so the last position of the toggle
        // counts.
        dialog->onPushButton1.Set([deck, options = Ref(*options)] {
            if (options) CopyIntoOwnDecks(*deck, options->IsCopyToMyRotation());
        });
        return;
    }
    auto* const dialog = DeckCopyDialog::CreateDeckCopyDialog(*deck, true, false);
    if (!dialog) return;
    dialog->onPushButton1.Set([deck] {
        // The preference is read at the press too. If it is set, the deck keeps its subclass and
        // is copied at once. Otherwise the player chooses a subclass, which replaces the deck's
        // before the copy starts.
        if (Prefs::GetBool(Prefs::IS_COPY_SUBCLASS_CARDS)) return CopyIntoOwnDecks(*deck, false);
        SubClassSelectDialog::Create(deck->GetDeckClassID(), {}, [deck](int classId) {
            deck->SetDeckSubClassID(classId);
            CopyIntoOwnDecks(*deck, false);
        });
    });
}
void CopyIntoOwnDecks(const DeckData& deck, bool isToMyRotation) {
    // The work goes on after the server has answered, when the caller's deck may be gone, so it
    // needs a clone.
    auto const source = std::make_shared<DeckData>(deck.Clone());
    auto const format = isToMyRotation ? Format::MyRotation : deck.DeckCopyFormat;
    auto const edit = [source, format](int emptyDeckId) {
        std::shared_ptr<const MyRotationInfo> rotation;
        // The rotation that the deck names comes first, and if it isn't known, one is worked out
        // from the cards. If that fails as well, or the format is another one, rotation stays null
        // and is passed on like that.
        if (format == Format::MyRotation) {
            auto const& all = MyRotationAllInfo::Current();
            rotation = all.Get(source->MyRotationId);
            if (auto const* const its = rotation ? nullptr : source->GetMyRotationInfoFromCardList())
                rotation = all.Get(its->Id);
        }
        auto const empty = std::make_shared<DeckData>(format, DeckAttributeType::CustomDeck);
        empty->SetDeckID(emptyDeckId);
        Data::SetCurrentFormat(format);
        DeckEdit::SetDeckCopyParameterForDeckIntroduction(empty, source, rotation);
        // The viewer and the dialogs are closed only here, after the player has confirmed. Whoever
        // declines is still at the deck.
        for (auto* const viewer : engine::FindComponents<UICardList>()) viewer->gameObject().Destroy();
        UiHost::Get().Dialogs().dialogAllClear();  // also closes the dialogs below the viewer
        UiHost::Get().ChangeViewScene(ViewScene::DeckCardEdit);
    };
    auto const task = EmptyDeckInfoTask(format);
    UiHost::Get().Run(NetworkManager::Connect(task, [answer = &task->answer, format, edit](auto) {
        // An id of 0 or less means that there is no empty place. The player then gets a message
        // with the name of the format, and nothing is copied.
        int const id = *answer;
        if (id <= 0)
            return void(
                UiHost::Get().OpenDialog({.title = Text("Card_0212"),
                                          .text = Text("Card_0213", {FormatBehaviorManager::GetFormatName(format)})}));
        UiHost::Get().OpenDialog(
            {.title = Text("Card_0214"), .text = Text("Card_0215"), .onPushButton1 = [edit, id] { edit(id); }});
    }));
}

// ---- options of the copy
bool DeckIntroductionCopyDialog::DisplayCopyToMyRotation() const {
    // The choice makes no sense for a deck that is already in this format, and it is also left out
    // when a recommended deck names no known rotation.
    return MyRotationAllInfo::Current().IsWithinCopyDeckIntroductionPeriod() && !IsMyRotationDeck &&
           !IsDisableMyRotation;
}
// The toggle counts only while it is offered, because SetUp doesn't initialize it otherwise. A
// deck that is already in this format always stays in it.
bool DeckIntroductionCopyDialog::IsCopyToMyRotation() const {
    return IsMyRotationDeck || (DisplayCopyToMyRotation() && _copyToMyRotation->GetValue());
}
DialogBase* DeckIntroductionCopyDialog::Create(const DeckData& deck, bool isIntroduction) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Card_0121"));
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    dialog->SetButtonText(Text("Card_0122"));
    auto& content = engine::MakeTemplate("UI/DeckList/DeckIntroductionPreferSelect");
    content.SetActive(true);
    dialog->SetObj(content);
    content.SetLayer(dialog->gameObject().layer, true);
    auto& self = *content.GetComponent<DeckIntroductionCopyDialog>();
    // Both flags must be set before the hint and SetUp, since DisplayCopyToMyRotation reads them.
    self.IsMyRotationDeck = deck.Format == Format::MyRotation;
    // Decks from other players keep the option even without a known rotation, and CopyIntoOwnDecks
    // then tries to find one from the cards.
    self.IsDisableMyRotation = isIntroduction && !MyRotationAllInfo::Current().Get(deck.MyRotationId);
    self._labelCopyConfirm->text = Text("Card_0112", {engine::Label::Plain(deck.GetDeckName())});
    // Only decks outside the rotation get a hint, and its text depends on whether the toggle is
    // offered as a way out.
    self._labelHint->text = !deck.IsOutOfRotationFormat()    ? ""
                            : self.DisplayCopyToMyRotation() ? Text("MyRotation_ID_05")
                                                             : Text("Card_0222");
    self.SetUp();
    return dialog;
}
void DeckIntroductionCopyDialog::SetUp() {
    bool const isOffered = DisplayCopyToMyRotation();
    _copyToMyRotation->gameObject().SetActive(isOffered);
    if (isOffered) {
        auto const rise = [](engine::Component& part, float y) {
            auto at = part.gameObject().LocalPosition();
            at.y = y;
            part.gameObject().SetLocalPosition(at);
        };
        // The toggle needs space, so the grid and the hint move to fixed heights and keep their
        // other coordinates.
        rise(*_grid, GRID_Y_WITH_MY_ROTATION), rise(*_labelHint, HINT_Y_WITH_MY_ROTATION);
        _copyToMyRotation->Init();
        _copyToMyRotation->SetTitleLabel(Text("MyRotation_CopyTo"));
        _copyToMyRotation->SetActive_StateText(false);
        _copyToMyRotation->SetValue(Prefs::GetBool(Prefs::DECK_INTRO_IS_MYROTATION_COPY), true);
        // Added after the saved value is set, so restoring that value isn't taken for a change by
        // the player.
        _copyToMyRotation->AddChangeCallback([toggle = _copyToMyRotation] {
            if (toggle) Prefs::SetBool(Prefs::DECK_INTRO_IS_MYROTATION_COPY, toggle->GetValue());
        });
    }
    SetUpPreferences(*_premium, *_prize);
    _grid->Reposition();
}
void DeckIntroductionCopyDialog::Fields(engine::Binder& b) {
    b("labelCopyConfirm", _labelCopyConfirm), b("labelHint", _labelHint), b("copyToMyRotation", _copyToMyRotation);
    b("premium", _premium), b("prize", _prize), b("grid", _grid);
}
}  // namespace quivel
