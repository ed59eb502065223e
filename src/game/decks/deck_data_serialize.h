// Stores a deck in the local settings. For example, the decks that a room showed of the opponent are still known after
// a restart.
#pragma once
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/deck_data.h"

namespace quivel {
struct DeckDataSerialize {
    using Prefs = PlayerPrefsWrapper;
    quivel::Format Format;  // its decks may have a sub class, depending on this format
    const Prefs::IntEntry &deckIdKey, &classNoKey, &subClassNoKey;
    const Prefs::TextEntry& sleeveIdKey;
    const Prefs::IntEntry &skinIdKey, &formatKey;
    const Prefs::TextEntry& myRotationIdKey;
    const Prefs::TextEntry* CardIdListKey = nullptr;  // null: the cards aren't stored
    void Save(const DeckData&) const;
    DeckData Load() const;
};
}  // namespace quivel
