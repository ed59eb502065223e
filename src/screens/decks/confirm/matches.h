// Starts a free or ranked match: the player chooses a deck, then the matchmaking screen opens.
#pragma once
#include "screens/decks/confirm/deck_decide_dialogs.h"

namespace quivel {
struct FreeAndRankMatchDeckSelectConfirmDialog {
    // Removes the finished battle, then calls `next`. Empty if there was no battle.
    using Leave = std::function<void(std::function<void()> next)>;
    static void Create(DeckListDialog dialogDeckList, DeckPtr deck, battle::BattleType, Leave = {});
    static void DecideDeck(const DeckPtr& deck, battle::BattleType, Leave = {});
};

// done: called when the list is open, or couldn't be opened.
void ChooseDeckForMatch(battle::BattleType, Format, FreeAndRankMatchDeckSelectConfirmDialog::Leave = {},
                        std::function<void()> done = {});
void ChooseDeckForNextMatch(FreeAndRankMatchDeckSelectConfirmDialog::Leave, std::function<void()> done);
}  // namespace quivel
