// The ways to a new deck: a class, a copy, a code, or the server's help. DeckEdit knows the empty place that it is for.
#pragma once
#include <functional>

namespace quivel {
void ShowDeckCreateMenu(
    std::function<void()> chooseClass);  // leads to the choice of a class, and from there to the editor
}
