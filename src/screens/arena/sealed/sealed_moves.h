// The way of a run with a sealed deck from one screen to the next. Its cards stay known on all of them.
#pragma once
#include <string>

namespace engine {
class GameObject;
}

namespace quivel {
void GoToSealedCardPackOpen();  // shows what has been opened, and goes on to the deck
void GoToSealedDeckEdit();

// ---- before he pays: which packs he will open
void ShowSealedPacks(engine::GameObject& place);
std::string SealedPackNote();  // in one line
}  // namespace quivel
