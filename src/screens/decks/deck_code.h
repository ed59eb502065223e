// Deck codes, with which players share decks.
#pragma once
#include <string>

#include "net/requests/decks/deck_tasks.h"

namespace quivel {
void GenerateDeckCode(const DeckCodeParam&);  // requests the code and shows it
void ShowDeckCode(const std::string& code);   // with a button to copy it
}  // namespace quivel
