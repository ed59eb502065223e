// The screen with the player's decks.
#pragma once
#include "game/decks/deck_edit.h"

namespace quivel {
// of: shows the decks for this event.
void ChangeSceneToDeckList(Format, std::shared_ptr<const ConventionInfo> of = nullptr);
}  // namespace quivel
