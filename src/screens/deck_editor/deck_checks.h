// Checks of a deck's cards.
#pragma once
#include <span>
#include <vector>

#include "game/decks/my_rotation.h"
#include "game/formats/class_info.h"
#include "game/formats/format_behavior.h"

namespace quivel {
struct DeckRules {  // the rules for the cards of a deck
    quivel::Format Format = quivel::Format::Rotation;
    std::shared_ptr<const IFormatBehavior> behavior;
    ClassSet classes;
    std::shared_ptr<const MyRotationInfo> rotation;

    const CardParameter* Card(int cardId) const;  // null if the card is unknown
    bool IsAvailable(const CardParameter&) const;
    int MostCopies(const CardParameter&) const;
};
bool IsNotAvailableCardInIds(std::span<const int> cardIds, const DeckRules&);
// Returns the allowed cards, in the same order.
std::vector<int> FindAllAvailableCardInFormat(std::span<const int> cardIds, const DeckRules&);
int GetNewestCraftableCardId(int baseCardId, const DeckRules&);  // of the allowed versions
// Returns the copies that the player needs to make, as the newest versions.
std::vector<int> GetShortageCardList(std::span<const int> deckCardList, const DeckRules&);
// `lacking` are the deck's copies that the player doesn't own. Returns those that may stay in the deck beside the
// `owned` ones.
std::vector<int> MissingCopiesToKeep(std::span<const int> owned, std::span<const int> lacking, const DeckRules&);
}  // namespace quivel
