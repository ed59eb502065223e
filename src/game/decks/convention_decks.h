// An official event at a venue, and the decks that the player has registered for it. They are separate from the
// player's other decks.
#pragma once
#include "game/decks/deck_data.h"
#include "game/player/battle_parameter.h"

namespace quivel {
enum class ConventionStatus { None, DeckEntry, GameStart };
struct ConventionInfo {
    std::string Id, Name, DeckEntryLimitText;  // DeckEntryLimitText: the registration deadline, as text for players
    ConventionStatus Status = ConventionStatus::None;
    BattleParameter BattleParameterInstance;
    bool IsSelectableTurn = false;
    ConventionInfo() = default;
    explicit ConventionInfo(std::string id) : Id(std::move(id)) {}
    explicit ConventionInfo(const engine::Json&);
};

struct ConventionDeckList {
    static constexpr int CARD_POOL_NUM = 3;  // limit for copies of a card

    ConventionInfo Conventioninfo;
    std::map<int, DeckData> DeckList;  // by number; updates change a deck in place
    std::vector<int> DeckIdList;       // in the order in which they were received
    // cards that decks may contain: copies by card id; none before the first answer
    std::optional<std::map<int, int>> CardPool;

    void Parse(const engine::Json& data, const ConventionInfo&);  // data: the answer with all decks
    void ParseDeckListJson(const engine::Json& deckList);
    int GetDeckNum() const { return int(DeckIdList.size()); }
    DeckData& GetDeckUsingOffset(int i) { return DeckList.at(DeckIdList.at(std::size_t(i))); }
    std::vector<int> GetConventionDeckClassList() const;  // only decks with cards
    bool IsUseOkCard(int cardId) const { return CardPool && CardPool->contains(cardId); }
};
}  // namespace quivel
