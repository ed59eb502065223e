// Saves a deck on the server. First it warns if the deck is incomplete or breaks the rules, and asks for the name of a
// new deck.
#pragma once
#include <functional>
#include <string>

#include "net/requests/decks/deck_tasks.h"
#include "screens/deck_editor/deck_checks.h"

namespace quivel {
struct DeckSaveOption {
    DeckUpdateTaskParam deck;
    DeckRules rules;
    std::shared_ptr<quivel::ConventionDeckList> conventionDeckList;
    bool IsNew = false;  // the deck didn't exist before
    std::function<void(bool isUsable, const AchievedInfo&)> OnSaved;
};
struct DeckSave {
    static void Start(DeckSaveOption);
    // Creates the request that saves the deck of a sealed run. The sealed mode sets it.
    static inline std::function<TaskPtr(const std::vector<int>& cardIds)> SealedUpdate;
};
}  // namespace quivel
