// The way into a free or ranked match: a format's deck, then the screen on which an opponent is looked for.
#pragma once
#include "screens/decks/confirm/deck_decide_dialogs.h"

namespace quivel {
struct FreeAndRankMatchDeckSelectConfirmDialog {
    // Takes the battle away that is over, and goes on. None: there was none.
    using Leave = std::function<void(std::function<void()> next)>;
    static void Create(DeckListDialog dialogDeckList, DeckPtr deck, battle::BattleType, Leave = {});
    static void DecideDeck(const DeckPtr& deck, battle::BattleType, Leave = {});
};

void ChooseDeckForMatch(battle::BattleType, Format, FreeAndRankMatchDeckSelectConfirmDialog::Leave = {},
                        std::function<void()> isListOpen = {});  // or won't be
void ChooseDeckForNextMatch(FreeAndRankMatchDeckSelectConfirmDialog::Leave, std::function<void()> isListOpen);
}  // namespace quivel
