/*
 * Writes a deck's choices to the preferences under the serializer's keys and rebuilds a deck from
 * them. Save and Load must agree on the keys, the form of each value and the conditions for the
 * optional ones. The name and the flags for usability aren't stored, so a loaded deck has their
 * initial values.
 */
#include "game/decks/deck_data_serialize.h"

#include "engine/data/json.h"
#include "framework/data/numbers.h"

namespace quivel {
void DeckDataSerialize::Save(const DeckData& deck) const {
    Prefs::SetValue(deckIdKey, deck.GetDeckID());
    Prefs::SetValue(classNoKey, deck.GetDeckClassID());
    Prefs::SetValue(sleeveIdKey, std::to_string(deck.GetDeckSleeveID()));
    // Stores the skin that is shown: a deck without its own gets the id of its class's leader,
    // which Load then sets as the deck's own.
    Prefs::SetValue(skinIdKey, deck.GetSkinId(false));
    Prefs::SetValue(formatKey, int(deck.Format));
    // Here the serializer's Format decides, not deck.Format; Load uses the same test.
    if (DeckData::UseSubClass(Format)) Prefs::SetValue(subClassNoKey, deck.GetDeckSubClassID());
    Prefs::SetValue(myRotationIdKey, deck.MyRotationId);
    if (!CardIdListKey) return;
    auto const& ids = deck.GetCardIdList();
    Prefs::SetValue(*CardIdListKey, ids ? engine::Json(*ids).Dump() : "");
}
DeckData DeckDataSerialize::Load() const {
    DeckData deck(quivel::Format(Prefs::GetValue(formatKey)), DeckAttributeType::Invalid);
    deck.SetDeckID(Prefs::GetValue(deckIdKey));
    deck.SetDeckClassID(Prefs::GetValue(classNoKey));
    deck.SetDeckSleeveID(ParseNumber<std::int64_t>(Prefs::GetValue(sleeveIdKey)).value_or(DeckData::DEFAULT_SLEEVE_ID));
    deck.SetSkinId(Prefs::GetValue(skinIdKey));
    if (DeckData::UseSubClass(Format)) deck.SetDeckSubClassID(Prefs::GetValue(subClassNoKey));
    deck.MyRotationId = Prefs::GetValue(myRotationIdKey);
    // Without a key for cards the list stays null, so IsNoCard returns true for the loaded deck.
    if (!CardIdListKey) return deck;
    deck.SetEmptyCardIdList();  // if the list is unreadable, the deck is empty
    if (auto const ids = engine::Json::TryParse(Prefs::GetValue(*CardIdListKey)))
        for (auto const& id : ids->Items()) deck.GetCardIdList()->push_back(id.ToInt());
    return deck;
}
}  // namespace quivel
