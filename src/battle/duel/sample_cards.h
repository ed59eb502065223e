// The cards and decks of the sample content, and battles between them: for the duel and for tests.
#pragma once
#include <filesystem>
#include <string>
#include <vector>

#include "battle/flow/master_cards.h"

namespace battle {
struct SampleDeck {
    int Clan = 0;
    std::vector<int> Cards;
    int Number = Clan;  // among the decks of the computer opponent
    int Life = 20;      // its leader's
};
struct SampleCards {
    explicit SampleCards(const std::filesystem::path& content, SkillTextLog log = {});  // the packed content
    SampleDeck Plain() const;                                                           // followers without skills only
    const SampleDeck& DeckOf(int clan) const;

    std::shared_ptr<const quivel::CardMaster> Master;
    MasterCards Cards;
    std::vector<SampleDeck> Decks, MoreDecks;  // those look among hidden cards
};
// To the first turn.
void StartBattle(Battle&, const SampleDeck& mine, const SampleDeck& theirs, int seed);
}  // namespace battle
