// The screen with the player's decks.
#pragma once
#include "masterdata/cards/format.h"

namespace quivel {
struct DeckListUIParam {
    quivel::Format Format = quivel::Format::Rotation;
};
void ChangeSceneToDeckList(Format);
}  // namespace quivel
