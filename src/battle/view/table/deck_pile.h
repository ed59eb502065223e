// The decks beside the table: one card back for each card, and below them the card that marks an empty deck. Draw
// effects take cards from a pile. When no effect is playing, the pile is corrected to the real number.
#pragma once
#include <vector>

#include "engine/core/game_object.h"

namespace battle {
class ShownBattle;

struct CardParameterListInfo {
    std::vector<engine::Ref<engine::GameObject>> HolderCards;  // hidden ones first; the last one marks the empty deck
};

class DeckPile {
public:
    static void Make(ShownBattle&, bool isPlayer, int cardCount);  // replaces the old pile
    // Adds card backs at the bottom, above the mark of the empty deck.
    static void AddDeckCards(ShownBattle&, int addNum, bool isPlayer);
    static void Show(ShownBattle&, bool isPlayer, int deckCount);    // shows that many cards
    static int Count(ShownBattle&, bool isPlayer);                   // number of visible cards
    static void LookEmpty(engine::GameObject& card, bool isPlayer);  // makes this card the mark of the empty deck
    // The path of the sleeve's picture.
    static std::string SleevePath(bool isPlayer, bool isFetch);
};
}  // namespace battle
