// Rules for cards that come from the server, not from the card master: which cards each format allows, and how many
// copies. Set by the answer to the load request, before the card master is built.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <vector>

#include "masterdata/cards/card_sets.h"
#include "masterdata/cards/crossover.h"

namespace quivel {
struct CardRules {
    static CardRules& Current();

    int unlimitedSameKindCardNumMax = 3, crossoverSameKindCardNumMax = 3;  // limits for all cards
    std::vector<UnlimitedRestrictedCard> UnlimitedRestrictedCardList;
    std::unordered_map<int, int> OverwriteGetRedEtherDict, OverwriteUseRedEtherDict;  // by card id

    std::vector<int> RotationCardSetList, ReprintedBaseCardIds;
    Crossover crossover;

    // The trial period before a new card set, when players can already use its cards.
    struct Prerelease {
        bool isPreRotation = false;
        bool IsEnableFreeMatch = false;  // free battles with the next rotation are open
        int NextCardSetId = 0;
        int CardMasterId = 0;                          // the card master that has its cards; 0: none
        std::int64_t endTime = 0, displayEndTime = 0;  // Unix times; 0: unknown
        std::vector<int> RotationCardSetList, ReprintedBaseCardIds, LatestReprintedBaseCardIds;
    };
    std::optional<Prerelease> prerelease;

    // A run of the sealed mode, whose deck only uses the run's own cards. The answer for the home screen has the packs
    // and the minimum number of cards, the run's answers have the rest.
    struct SealedRun {
        std::vector<std::string> CardPackIdList;
        int DeckCardNumMin = 0;
        std::vector<int> cards;                  // all opened cards, each copy, in the order of the collection
        std::unordered_set<int> phantomCardIds;  // cards that the player only borrows
    } sealed;
};

// The rules of a rotation that a player created.
struct IMyRotationInfo {
    virtual ~IMyRotationInfo() = default;
    virtual int GetSameCardCount(int baseCardId) const = 0;
    virtual bool IsRePrintCard(int baseCardId) const = 0;
    virtual bool IsEnableCardPackId(std::string_view cardSetId) const = 0;
};
}  // namespace quivel
