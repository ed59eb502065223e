// Cards and decks of the sample content, and battles between them. For the duel program and for tests.
#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "battle/flow/master_cards.h"

namespace battle {
struct SampleDeck {
    int Clan = 0;
    std::vector<int> Cards;
    int Number = Clan;  // for decks of the AI, their number
    int Life = 20;      // the leader's life
};
struct SampleCards {
    explicit SampleCards(const std::filesystem::path& content, SkillTextLog log = {});  // the packed content
    SampleDeck Plain() const;                                                           // only followers without skills
    const SampleDeck& DeckOf(int clan) const;

    std::shared_ptr<const quivel::CardMaster> Master;
    MasterCards Cards;
    std::vector<SampleDeck> Decks, MoreDecks;  // MoreDecks: their skills search hidden cards
};
// Plays until the first turn.
void StartBattle(Battle&, const SampleDeck& mine, const SampleDeck& theirs, int seed);
}  // namespace battle
