// Which deck the player used last, in each format. Deck screens open on it.
#pragma once
#include "battle/model/battle_setup.h"
#include "game/decks/deck_data.h"

namespace quivel {
struct LastDeck {
    static void SaveLastSelectDeck(int deckId, bool isDefaultDeck, bool isTrialDeck, Format);
    static void SaveLastSelectDeck(const DeckData&);
    static void ClearLastSelectDeck(Format);
    static bool IsKeptFor(Format);
    static int IdFor(Format);  // -1: none; 0 for formats that keep none

    // Hands the deck to the next battle.
    static void DataMgrSaveLastSelectDeckData(const DeckData&);
};
void TakeIntoBattle(const DeckData&, battle::BattleType);    // it is this one: the next battle is played with it
std::string DeckListHeader(DeckAttributeType, int pageNum);  // above a page of decks
}  // namespace quivel
