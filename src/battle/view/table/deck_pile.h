// The decks beside the table: a back for each card, and below them the one that says that the deck is empty. Effects of
// draws take cards from a pile; where none has, it is put right when nothing plays. Bodies: deck_pile.cpp.
#pragma once
#include <vector>

#include "engine/core/game_object.h"

namespace battle {
class ShownBattle;

struct CardParameterListInfo {
    std::vector<engine::Ref<engine::GameObject>> HolderCards;  // hidden ones first; the last one is the empty deck's
};

class DeckPile {
public:
    static void Make(ShownBattle&, bool isPlayer, int cardCount);
    static void AddDeckCards(ShownBattle&, int addNum, bool isPlayer);  // just above the last one
    static void Show(ShownBattle&, bool isPlayer, int deckCount);       // as many as there are cards
    static int Count(ShownBattle&, bool isPlayer);                      // that are seen
    static void LookEmpty(engine::GameObject& card, bool isPlayer);     // the one of the empty deck
    // What the pile needs of files: the sleeve's picture.
    static std::string SleevePath(bool isPlayer, bool isFetch);
};
}  // namespace battle
