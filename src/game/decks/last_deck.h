// The player's last deck in each format. Deck screens open with it.
#pragma once
#include "battle/model/battle_setup.h"
#include "game/decks/deck_data.h"

namespace quivel {
struct LastDeck {
    static void SaveLastSelectDeck(int deckId, bool isDefaultDeck, bool isTrialDeck, Format);
    static void SaveLastSelectDeck(const DeckData&);
    static void ClearLastSelectDeck(Format);
    static bool IsKeptFor(Format);
    static int IdFor(Format);  // -1: none; 0: the format doesn't store one

    // Sets the deck for the next battle.
    static void DataMgrSaveLastSelectDeckData(const DeckData&);
};
// The player has chosen this deck for the next battle. Decks of official events aren't remembered for other battles,
// because they have numbers of their own.
void TakeIntoBattle(const DeckData&, battle::BattleType, bool isOfEvent = false);
std::string DeckListHeader(DeckAttributeType, int pageNum);  // the heading of a page of decks
}  // namespace quivel
