// Keeps a deck among the local settings, under keys of its own: what a room showed of the opponent's decks, for
// instance, is there again after a new start.
#pragma once
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/deck_data.h"

namespace quivel {
struct DeckDataSerialize {
    using Prefs = PlayerPrefsWrapper;
    quivel::Format Format;  // of the place that the decks belong to: has it second classes?
    const Prefs::IntEntry &deckIdKey, &classNoKey, &subClassNoKey;
    const Prefs::TextEntry& sleeveIdKey;
    const Prefs::IntEntry &skinIdKey, &formatKey;
    const Prefs::TextEntry& myRotationIdKey;
    const Prefs::TextEntry* CardIdListKey = nullptr;  // none: the cards aren't kept
    void Save(const DeckData&) const;
    DeckData Load() const;
};
}  // namespace quivel
