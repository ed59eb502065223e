// Sends a deck to the server. Before that it asks where the deck is unfinished or breaks the rules, and for a new one's
// name.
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
    bool IsNew = false;  // its place was empty
    std::function<void(bool isUsable, const AchievedInfo&)> OnSaved;
};
struct DeckSave {
    static void Start(DeckSaveOption);
    // A sealed run keeps its deck itself, by this request. Set by whoever has the run.
    static inline std::function<TaskPtr(const std::vector<int>& cardIds)> SealedUpdate;
};
}  // namespace quivel
