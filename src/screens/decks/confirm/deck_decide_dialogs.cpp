/*
 * Turns the player's choice in a deck list into the next dialog. IsDeckReady sorts the choice: a
 * usable deck lets the caller build a confirmation, an empty place leads to the menu for a new
 * deck, and an unusable deck gets a reason and a way to the editor. Both confirmations share
 * Create for the panel and Decides for the first button. The list is passed along and closed when
 * the player goes on, so backing out returns to it.
 */
#include "screens/decks/confirm/deck_decide_dialogs.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "game/decks/deck_edit.h"
#include "game/decks/last_deck.h"
#include "game/formats/format_behavior.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/network_define.h"
#include "net/engine/network_manager.h"
#include "net/engine/network_ui.h"
#include "net/requests/data.h"
#include "screens/decks/class_selection.h"
#include "screens/decks/deck_ui.h"
#include "screens/shared/deck_create_menu.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Reason = DeckData::UnusableReason;

// The button handlers run long after they were set, so the list is tested at the moment of the
// tap.
static void CloseList(const DeckListDialog& list) {
    if (list) list->CloseWithoutSelect();
}

// ---- usable decks
CompleteDeckDecideDialog CompleteDeckDecideDialog::Create(bool showSimpleStageOption) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    // Both factories below test Dialog before they touch DecisionUI, because an early return here
    // leaves both null.
    if (!dialog) return {};
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Dia_DeckSelect_001_Title"));
    auto& content = engine::MakeTemplate(DECK_DECISION_PATH);
    content.SetActive(true);
    auto& panel = *content.GetComponent<DeckDecisionUI>();
    // Must be set before the panel starts, because DeckDecisionUI::Start reads it to place the
    // texts.
    panel.IsShowSimpleStageOption = showSimpleStageOption;
    dialog->SetObj(content);
    content.SetLayer(dialog->gameObject().layer, true);
    return {*dialog, panel};
}
// Wires the first button for both confirmations. The list goes first, then onDecide, which may
// change the scene.
void CompleteDeckDecideDialog::Decides(DeckListDialog list, std::function<void()> onDecide) {
    // The button stays silent because the decision plays its own sound: DecideDeck for a match or
    // practice, and the wrapper in CreateForMultiDeck.
    Dialog->ClickSe_Btn1 = SeType::NONE;
    // Captures copies instead of `this`, because this small struct is returned by value and may be
    // gone when the button is pressed.
    Dialog->onPushButton1.Set([dialog = Dialog, list = std::move(list), onDecide = std::move(onDecide)] {
        if (dialog) dialog->IsButton1Enabled(false);  // prevents a second tap
        CloseList(list);
        onDecide();
    });
}
CompleteDeckDecideDialog CompleteDeckDecideDialog::CreateForSingleDeck(DeckListDialog list, DeckPtr deck,
                                                                       bool showSimpleStageOption,
                                                                       std::function<void()> onDecide,
                                                                       std::shared_ptr<ConventionDeckList> convention) {
    auto self = Create(showSimpleStageOption);
    if (!self.Dialog) return self;
    self.Dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_GrayBtn);
    self.Dialog->SetButtonText(Text("Common_0004"), Text("Card_0083"));
    // The name has to be read here, because the next line moves the deck away.
    self.DecisionUI->DeckName = deck->GetDeckName();
    self.DecisionUI->SetDeckData(std::move(deck), std::move(convention));
    self.Decides(std::move(list), std::move(onDecide));
    self.Dialog->ClickSe_Btn2 = SeType::SYS_BTN_DECIDE;
    // The second button shows the cards on top of this dialog, so the dialog has to stay open for
    // the decision that follows.
    self.Dialog->isNotCloseWindowButton2 = true;
    self.Dialog->onPushButton2.Set([panel = self.DecisionUI] {
        if (panel) panel->OnClickCreateCardList();
    });
    // The caller can still set options on the result, as the match dialog does with
    // CardListCustomize.
    return self;
}
CompleteDeckDecideDialog CompleteDeckDecideDialog::CreateForMultiDeck(DeckListDialog list, std::string_view textBody,
                                                                      bool showSimpleStageOption,
                                                                      std::function<void()> onDecide,
                                                                      std::function<void()> onCancel) {
    auto self = Create(showSimpleStageOption);
    if (!self.Dialog) return self;
    self.Dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    self.Dialog->SetButtonText(Text("Common_0004"));
    // An empty deck name selects the one-line label. The call also marks the texts as set, so
    // Start neither writes its default texts nor loads a plate, for which there is no single deck.
    self.DecisionUI->SetText(textBody, "");
    self.Decides(std::move(list), [onDecide = std::move(onDecide)] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        onDecide();
    });
    // Two ways out count as a cancel: the second button, and closing the dialog without a choice.
    self.Dialog->onPushButton2.Set(onCancel);
    self.Dialog->onCloseWithoutSelect.Set(onCancel);
    return self;
}

// ---- unusable decks
static void CreateUnusableDeckDialog(DeckListDialog list, DeckPtr deck, std::shared_ptr<ConventionDeckList> convention,
                                     Reason reason, std::function<void(ViewScene)> changeViewScene) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    if (reason == Reason::MaintenanceCard && deck->IsRentalDeck()) {  // the player can't edit such decks
        dialog->SetTitleLabel(Text("System_0022"));
        dialog->SetText(Text("Story_0060"), true);
        return dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    }
    // The title and body are text keys. An empty key means that there is nothing to show, so it
    // isn't looked up.
    auto const& [plate, title, body] = DeckUI::GetDeckUnusableReason(reason);
    dialog->SetTitleLabel(title.empty() ? "" : Text(title));
    dialog->SetText(body.empty() ? "" : Text(body), true);
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    dialog->SetButtonText(Text("Dia_DeckSelect_002_Button"));
    dialog->ClickSe_Btn1 = SeType::SYS_BTN_DECIDE_TRANS;
    dialog->onPushButton1.Set([=, list = std::move(list), deck = std::move(deck)] {
        // Maintenance is tested at the press, not when the dialog opens. The popup then replaces
        // the editor, and the list stays open.
        if (auto* const ui = NetworkManager::UI(); ui && Data::IsMaintenance(NetworkDefine::DECK_MAINTENANCE))
            return ui->OpenEachFunctionMaintenancePopUp(nullptr, NetworkDefine::DECK_MAINTENANCE);
        // The editor's parameters are set before any scene change, including one made by
        // changeViewScene, which relies on them.
        DeckEdit::SetDeckEditParameter(deck, convention, true);
        CloseList(list);
        // A caller with a battle still on screen passes its own scene change, so that it can
        // remove the battle first.
        if (changeViewScene) return changeViewScene(ViewScene::DeckCardEdit);
        ChangeViewSceneParam how;
        how.IsUpdateFooterMenuTexture = true;
        UiHost::Get().ChangeViewScene(ViewScene::DeckCardEdit, std::move(how));
    });
}
void InCompleteDeckDecideDialog::Create(DeckListDialog list, DeckPtr deck,
                                        std::shared_ptr<ConventionDeckList> convention, bool canUseNonPossessionCard,
                                        std::function<void(ViewScene)> changeViewScene) {
    if (deck->IsNoCard()) {
        // Copied because the deck is moved on the next line, while the callback still needs the
        // format.
        auto const format = deck->Format;
        DeckEdit::SetDeckEditParameter(std::move(deck), convention, true);
        return ShowDeckCreateMenu([=, list = std::move(list)] {
            CloseList(list);
            // Without a convention, no class counts as used.
            ClassSelectionPageParam::Open(format,
                                          convention ? convention->GetConventionDeckClassList() : std::vector<int>());
        });
    }
    // IsUsable fills in the reason when it returns false. For a usable deck, nothing opens.
    Reason reason{};
    if (!deck->IsUsable(reason, canUseNonPossessionCard))
        CreateUnusableDeckDialog(std::move(list), std::move(deck), std::move(convention), reason,
                                 std::move(changeViewScene));
}
bool IsDeckReady(const DeckListDialog& list, const DeckPtr& deck, bool canUseNonPossessionCard,
                 std::function<void(ViewScene)> changeViewScene) {
    if (!deck) return false;
    // An empty deck is tested separately, so it counts as not ready whatever IsUsable says about
    // it.
    if (!deck->IsNoCard() && deck->IsUsable(canUseNonPossessionCard)) return true;
    InCompleteDeckDecideDialog::Create(list, deck, nullptr, canUseNonPossessionCard, std::move(changeViewScene));
    return false;
}

DeckSelectUI::InitOptions MarkLastDeck(bool areAllOffered) {
    return {.OnUpdateDeckUICustomize = [areAllOffered](DeckUI& plate) {
        auto const& deck = plate.Deck();
        // Empty places are left as they are: neither their label nor whether they can be selected
        // changes here.
        if (!deck || deck->IsNoCard()) return;
        auto const& data = GameMgr::GetIns()->GetDataMgr();
        // Both values must match. If deck 3 of one format was used last, deck 3 of another format
        // isn't marked.
        bool const isLast = deck->Format == data.GetSelectDeckFormat() && deck->GetDeckID() == data.GetSelectDeckId();
        // The empty text removes a mark left by an earlier update of the same plate.
        plate.SetTextAppealLabelLeft(isLast ? Text("Card_0235") : "");
        if (!areAllOffered) plate.SetSelectable(deck->IsUsable(false));
    }};
}
}  // namespace quivel
