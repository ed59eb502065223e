// The menu to create a deck: from a class, a copy, a deck code, or automatically. DeckEdit contains the empty place for
// the deck.
#pragma once
#include <functional>

namespace quivel {
// chooseClass: opens the choice of a class, which leads to the editor.
void ShowDeckCreateMenu(std::function<void()> chooseClass);
}  // namespace quivel
