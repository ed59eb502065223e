// The player has chosen a deck from a list: may it be used, and is it really this one? The list stays open until it is.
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
using DeckListDialog = engine::Ref<DialogBase>;  // may have gone

// Both are none while a blocking error is up.
struct CompleteDeckDecideDialog {
    static constexpr std::string_view DECK_DECISION_PATH = "UI/DeckList/DeckDecision";
    static constexpr int DECK_SELECT_DIALOG_PANEL_DEPTH = 15;
    static CompleteDeckDecideDialog CreateForSingleDeck(DeckListDialog dialogDeckList, DeckPtr deck,
                                                        bool showSimpleStageOption, std::function<void()> onDecide,
                                                        std::shared_ptr<ConventionDeckList> = nullptr);
    static CompleteDeckDecideDialog CreateForMultiDeck(DeckListDialog dialogDeckList, std::string_view textBody,
                                                       bool showSimpleStageOption, std::function<void()> onDecide,
                                                       std::function<void()> onCancel);
    engine::Ref<DialogBase> Dialog;
    engine::Ref<DeckDecisionUI> DecisionUI;

private:
    static CompleteDeckDecideDialog Create(const DeckListDialog&, bool showSimpleStageOption);
    void Decides(DeckListDialog, std::function<void()> onDecide);
};

// An empty place leads to a new deck. Of a deck that can't be used he learns why, and may edit it.
struct InCompleteDeckDecideDialog {
    static constexpr int DIALOG_PANEL_DEPTH = 100;
    static void Create(DeckListDialog dialogDeckList, DeckPtr deck,
                       std::shared_ptr<ConventionDeckList> conventionDeckList, bool canUseNonPossessionCard,
                       std::function<void(ViewScene)> changeViewScene = {});
};
// The battle that is over was played with it. areAllOffered: who chooses one that isn't ready is led on to complete it.
DeckSelectUI::InitOptions MarkLastDeck(bool areAllOffered = false);
}  // namespace quivel
