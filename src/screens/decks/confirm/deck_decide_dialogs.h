// After the player has chosen a deck from a list, these dialogs ask for confirmation, or say why the deck can't be
// used. The list stays open until the choice is confirmed.
#pragma once
#include <functional>
#include <string_view>

#include "battle/model/battle_setup.h"
#include "game/decks/last_deck.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/view_scene.h"
#include "screens/decks/confirm/deck_decision_ui.h"
#include "screens/decks/deck_select.h"

namespace quivel {
using DeckListDialog = engine::Ref<DialogBase>;  // null if the list was closed

// Both members are null while an error dialog blocks others.
struct CompleteDeckDecideDialog {
    static constexpr std::string_view DECK_DECISION_PATH = "UI/DeckList/DeckDecision";
    static CompleteDeckDecideDialog CreateForSingleDeck(DeckListDialog dialogDeckList, DeckPtr deck,
                                                        bool showSimpleStageOption, std::function<void()> onDecide,
                                                        std::shared_ptr<ConventionDeckList> = nullptr);
    static CompleteDeckDecideDialog CreateForMultiDeck(DeckListDialog dialogDeckList, std::string_view textBody,
                                                       bool showSimpleStageOption, std::function<void()> onDecide,
                                                       std::function<void()> onCancel);
    engine::Ref<DialogBase> Dialog;
    engine::Ref<DeckDecisionUI> DecisionUI;

private:
    static CompleteDeckDecideDialog Create(bool showSimpleStageOption);
    void Decides(DeckListDialog, std::function<void()> onDecide);
};

// An empty place leads to a new deck. For an unusable deck, the player reads the reason and can edit it.
struct InCompleteDeckDecideDialog {
    static void Create(DeckListDialog dialogDeckList, DeckPtr deck,
                       std::shared_ptr<ConventionDeckList> conventionDeckList, bool canUseNonPossessionCard,
                       std::function<void(ViewScene)> changeViewScene = {});
};
// Returns true if the chosen deck can be used. Otherwise, the dialog above opens, unless no deck was chosen.
bool IsDeckReady(const DeckListDialog&, const DeckPtr&, bool canUseNonPossessionCard = false,
                 std::function<void(ViewScene)> changeViewScene = {});
// Marks the deck of the last battle. areAllOffered: unusable decks can be chosen, too, and the player is then asked to
// complete them.
DeckSelectUI::InitOptions MarkLastDeck(bool areAllOffered = false);
}  // namespace quivel
