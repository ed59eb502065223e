// Questions about the cards of a deck.
#pragma once
#include <span>
#include <vector>

#include "game/decks/my_rotation.h"
#include "game/formats/class_info.h"
#include "game/formats/format_behavior.h"

namespace quivel {
struct DeckRules {  // that a deck's cards have to keep
    quivel::Format Format = quivel::Format::Rotation;
    std::shared_ptr<const IFormatBehavior> behavior;
    ClassSet classes;
    std::shared_ptr<const MyRotationInfo> rotation;

    const CardParameter* Card(int cardId) const;  // none for an unknown one
    bool IsAvailable(const CardParameter&) const;
    int MostCopies(const CardParameter&) const;
};
bool IsNotAvailableCardInIds(std::span<const int> cardIds, const DeckRules&);
std::vector<int> FindAllAvailableCardInFormat(std::span<const int> cardIds,
                                              const DeckRules&);  // what may stay, in its order
int GetNewestCraftableCardId(int baseCardId, const DeckRules&);   // of the versions that may stay
// Copies that the player would have to make, as the newest versions.
std::vector<int> GetShortageCardList(std::span<const int> deckCardList, const DeckRules&);
// Of the copies in a deck that he lacks, those that may stay beside his own.
std::vector<int> FindMissingCopies(std::span<const int> owned, std::span<const int> lacking, const DeckRules&);
}  // namespace quivel
