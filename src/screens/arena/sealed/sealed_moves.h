// Leads a sealed deck's run from one screen to the next. The run's data is kept in between.
#pragma once
#include <string>

namespace engine {
class GameObject;
}

namespace quivel {
void GoToSealedCardPackOpen();  // shows the opened packs, then goes to the deck
void GoToSealedDeckEdit();

// ---- which packs the player will open, shown before paying
void ShowSealedPacks(engine::GameObject& place);
std::string SealedPackNote();  // the same in one line
}  // namespace quivel
