// The way into a battle against somebody else: a deck, then the search for an opponent.
#pragma once
namespace quivel {
void ChooseDeckForFreeMatch();
void ConnectMatching();  // the search leads to these screens, and to the battle
}  // namespace quivel
