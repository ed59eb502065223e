/*
 * Fills the panel that shows a deck before it is used. The opener sets deck, texts and options,
 * and Start then reads them: it keeps texts that were set, or writes the defaults and loads the
 * deck's plate. ShowVariant blanks the panel's own texts and lays a template over it. The toggles
 * of the panel, StageSelect and the variant all go through ShowStored, which ties them to a stored
 * preference.
 */
#include "screens/decks/confirm/deck_decision_ui.h"

#include "engine/core/templates.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/ui/ui_host.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/deck_ui.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using Dialog::Setting::ItemToggle;
using Prefs = PlayerPrefsWrapper;

// The toggle shows the stored value, and stores each change at once.
static void ShowStored(ItemToggle& toggle, const Prefs::IntEntry& entry, std::string_view titleKey,
                       bool isDispSeparatorLine) {
    toggle.Init();
    toggle.SetTitleLabel(Text(titleKey));
    toggle.SetActive_StateText(false);
    toggle.SetActive_SeparatorLine(isDispSeparatorLine);
    // The stored value is set before the callback is added, so showing it doesn't write it back.
    toggle.SetValue(Prefs::GetBool(entry), true);
    // Both are captured by reference, so the entry must outlive the toggle. Don't pass a local
    // one.
    toggle.AddChangeCallback([&toggle, &entry] { Prefs::SetBool(entry, toggle.GetValue()); });
}

void DeckDecisionUI::SetDeckData(DeckPtr deck, std::shared_ptr<ConventionDeckList> convention) {
    deck_ = std::move(deck);
    conventionDeckList = std::move(convention);
}
void DeckDecisionUI::SetText(std::string_view descText, std::string_view deckNameText) {
    // Tells Start to leave the texts alone, even if both are empty.
    _textSetEnd = true;
    _textForOneLine->text = _descTextLabel->text = descText;
    _deckNameTextLabel->text = deckNameText;
    // At most one of the two description labels shows. With ("Go?", "") it is the one-line label,
    // with ("Go?", "Elves") the description above a name, and with ("", "") all three labels are
    // hidden.
    _textForOneLine->gameObject().SetActive(!descText.empty() && deckNameText.empty());
    _descTextLabel->gameObject().SetActive(!deckNameText.empty());
    _deckNameTextLabel->gameObject().SetActive(!deckNameText.empty());
}
// Needs SetDeckData first, because the deck is dereferenced below. It must also run before Start,
// which would otherwise write the default texts and show the toggle.
void DeckDecisionUI::ShowVariant(std::string_view layout) {
    SetText("", "");
    IsShowSimpleStageOption = false;
    auto& variant = engine::MakeTemplate(layout, &gameObject());
    variant.SetLayer(gameObject().layer, true);
    variant.SetActive(true);
    variant.NeedComponent<DeckDecisionVariant>().Init(*deck_);
}
void DeckDecisionUI::Start() {
    if (!_textSetEnd) {
        SetText(Text("Card_0006"), Text("Card_0299", {engine::Label::Plain(DeckName)}));
        ShowPlate();
    }
    m_simpleStageToggle->gameObject().SetActive(IsShowSimpleStageOption);
    // Without the toggle, the texts move to the position that the layout provides for this case.
    if (IsShowSimpleStageOption)
        SettingToggle_SimpleStage(true);
    else
        texts->SetLocalPosition(textsWithoutOption->LocalPosition());
}
void DeckDecisionUI::ShowPlate() {
    if (!plate_ || !deck_ || deck_->IsNoCard()) return;
    // The files may arrive after the dialog was closed, so the callback holds a reference that it
    // can test.
    files_.Load(DeckUI::FilesOf({deck_}, false), [self = engine::Ref(*this)] {
        if (!self) return;
        self->plate_->gameObject().SetActive(true);
        self->plate_->UpdateView({DeckUI::eViewType::Normal, self->deck_}, true);
        self->plate_->HideWarning();
        // The name label stands in while the plate loads, and stays if there is no plate or no
        // deck to show.
        self->_deckNameTextLabel->gameObject().SetActive(false);
    });
}
void DeckDecisionUI::SettingToggle_SimpleStage(bool isDispSeparatorLine) {
    ShowStored(*m_simpleStageToggle, Prefs::SIMPLE_STAGE, "OtherConfig_0022", isDispSeparatorLine);
}
void DeckDecisionUI::OnClickCreateCardList() {
    // The options are read at the tap, so CardListCustomize can still be set after the dialog has
    // opened. A panel without a deck, as for several decks, does nothing.
    if (deck_) UICardList::Open(deck_, {{}, CardListCustomize, conventionDeckList, IsCanShowQRCode});
}
void DeckDecisionUI::Fields(engine::Binder& b) {
    // These fields are optional because StageSelect inherits this binding and uses just the
    // toggle.
    b.Optional("textForOneLine", _textForOneLine), b.Optional("descTextLabel", _descTextLabel);
    b.Optional("deckNameTextLabel", _deckNameTextLabel), b.Optional("optionLabel", _optionLabel);
    b.Optional("texts", texts), b.Optional("textsWithoutOption", textsWithoutOption);
    b.Optional("plate", plate_), b("simpleStageToggle", m_simpleStageToggle);
}

DialogBase* StageSelect::CreateStageSelectDialog() {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetTitleLabel(Text("Common_0021"));
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    // OK needs no handler, because the toggle has already stored each change.
    FillDialog<StageSelect>(*dialog, "UI/DeckList/StageSelect");
    return dialog;
}

void DeckDecisionVariant::Init(const DeckData& deck) {
    _descTextLabel->text = Text("Card_0006");
    _deckNameTextLabel->text = Text("Card_0299", {engine::Label::Plain(deck.GetDeckName())});
    _descText2Label->text = Text("Colosseum_0081");
    // The value comes from the layout through Fields, so a new mode can choose its question
    // without code here unless it needs its own entry.
    bool const isAsked = asks != Asks::Nothing;
    _toggle->gameObject().SetActive(isAsked);
    if (isAsked)
        ShowStored(*_toggle,
                   asks == Asks::Colosseum ? Prefs::COLOSSEUM_PUBLISHED_SETTING : Prefs::COMPETITION_PUBLISHED_SETTING,
                   "Colosseum_0085", true);
}
void DeckDecisionVariant::Fields(engine::Binder& b) {
    b("descTextLabel", _descTextLabel), b("deckNameTextLabel", _deckNameTextLabel),
        b("descText2Label", _descText2Label);
    // The names stand in the order of the enum Asks. Keep the two in step.
    b("toggle", _toggle), b("asks", asks, {"Nothing", "Colosseum", "Competition"});
}
}  // namespace quivel
