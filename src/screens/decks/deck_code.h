// A deck as a short code, for others to take over.
#pragma once
#include <string>

#include "net/requests/decks/deck_tasks.h"

namespace quivel {
void GenerateDeckCode(const DeckCodeParam&);  // asks for it, and shows it
void ShowDeckCode(const std::string& code);   // with a way to copy it
}  // namespace quivel
