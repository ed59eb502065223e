// An official event at a venue, and the decks that a player has registered for it, apart from his other ones.
#pragma once
#include "game/decks/deck_data.h"
#include "game/player/battle_parameter.h"

namespace quivel {
enum class ConventionStatus { None, DeckEntry, GameStart };
struct ConventionInfo {
    std::string Id, Name, DeckEntryLimitText;  // the last: until when decks are taken, for players
    ConventionStatus Status = ConventionStatus::None;
    BattleParameter BattleParameterInstance;
    bool IsSelectableTurn = false;
    ConventionInfo() = default;
    explicit ConventionInfo(std::string id) : Id(std::move(id)) {}
    explicit ConventionInfo(const engine::Json&);
};

struct ConventionDeckList {
    static constexpr int CARD_POOL_NUM = 3;  // copies of each card in a deck

    ConventionInfo Conventioninfo;
    std::map<int, DeckData> DeckList;            // by their numbers; a deck stays where it is when an answer changes it
    std::vector<int> DeckIdList;                 // the numbers, in the order in which they came
    std::optional<std::map<int, int>> CardPool;  // what decks may be made of: copies by card id; none before an answer

    void Parse(const engine::Json& data, const ConventionInfo&);  // the answer with all decks
    void ParseDeckListJson(const engine::Json& deckList);
    int GetDeckNum() const { return int(DeckIdList.size()); }
    DeckData& GetDeckUsingOffset(int i) { return DeckList.at(DeckIdList.at(std::size_t(i))); }
    std::vector<int> GetConventionDeckClassList() const;  // of the decks with cards
    bool IsUseOkCard(int cardId) const { return CardPool && CardPool->contains(cardId); }
};
}  // namespace quivel
