/*
 * Reads an event and the player's decks for it from JSON. Parse stores the event first and then
 * hands the rows to ParseDeckListJson, which needs the event's format to construct new decks.
 * DeckList holds the decks by number, while DeckIdList remembers the order of their arrival.
 */
#include "game/decks/convention_decks.h"

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "game/widgets/convert_time.h"

namespace quivel {
// Only the tournament id is required; the other keys have fallbacks.
ConventionInfo::ConventionInfo(const engine::Json& told)
    : Id(told["tournament_id"].ToText()),
      Name(told.Get("name", "")),
      Status(ConventionStatus(told.Get("status", 0))),
      BattleParameterInstance(BattleParameter::JsonToBattleParameter(told).value_or(BattleParameter())),
      IsSelectableTurn(told.Get("is_selectable_turn", 0) == 1) {
    if (auto const* const start = told.Find("tournament_start_date"))
        DeckEntryLimitText = ConvertTime::ToLocal(start->ToText(), ConvertTime::FORMAT::TIME_DATE_LONG);
}

void ConventionDeckList::Parse(const engine::Json& data, const ConventionInfo& info) {
    std::optional<std::map<int, int>> pool;
    // Without this key the former CardPool stays. An empty list, however, creates an empty pool,
    // which permits no card.
    if (auto* const cards = data.Find("tournament_card_list")) {
        pool.emplace();
        for (auto& id : cards->Items()) pool->emplace(id.ToInt(), CARD_POOL_NUM);
    }
    // Looked up before the members are assigned, so that a missing key throws while they still
    // have their old values.
    auto& decks = data["user_deck_list"];
    Conventioninfo = info;
    if (pool) CardPool = std::move(pool);
    ParseDeckListJson(decks);
}

void ConventionDeckList::ParseDeckListJson(const engine::Json& deckList) {
    for (auto& row : deckList.Items()) try {
            int const number = row["deck_no"].ToInt();
            auto const former = DeckList.find(number);
            bool const isNew = former == DeckList.end();
            // Works on a copy, so a row that throws in Initialize leaves the stored deck as it
            // was, and the loop goes on with the next row.
            DeckData deck =
                isNew ? DeckData(Conventioninfo.BattleParameterInstance.DeckFormat, DeckAttributeType::CustomDeck)
                      : former->second;
            deck.Initialize(row);
            DeckList.insert_or_assign(number, std::move(deck));
            // Known numbers keep their place: receiving 4, 2 and 4 again gives the order 4, 2.
            if (isNew) DeckIdList.push_back(number);
        } catch (const std::exception& error) { engine::LogError("A deck is left out: " + std::string(error.what())); }
}

// Goes by deck number, not by arrival. Classes repeat if decks share them, and formats with a
// sub-class add two entries per deck.
std::vector<int> ConventionDeckList::GetConventionDeckClassList() const {
    std::vector<int> classes;
    for (auto& [number, deck] : DeckList) {
        if (deck.IsNoCard()) continue;
        classes.push_back(deck.GetDeckClassID());
        if (DeckData::UseSubClass(Conventioninfo.BattleParameterInstance.DeckFormat))
            classes.push_back(deck.GetDeckSubClassID());
    }
    return classes;
}
}  // namespace quivel
