// The screen with the player's decks.
#pragma once
#include "game/decks/deck_edit.h"

namespace quivel {
void ChangeSceneToDeckList(Format);
}  // namespace quivel
