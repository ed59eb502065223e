// What the server says about cards beyond the card master: which may be played in which format, and how often.
// The answer of the load request fills it in before the card master is built.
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

    int unlimitedSameKindCardNumMax = 3, crossoverSameKindCardNumMax = 3;  // of any card
    std::vector<UnlimitedRestrictedCard> UnlimitedRestrictedCardList;
    std::unordered_map<int, int> OverwriteGetRedEtherDict, OverwriteUseRedEtherDict;  // by card id

    std::vector<int> RotationCardSetList, ReprintedBaseCardIds;
    Crossover crossover;

    // The time before a new card set comes, while decks with it can be tried.
    struct Prerelease {
        bool isPreRotation = false;
        bool IsEnableFreeMatch = false;  // free battles with the coming rotation are open
        int NextCardSetId = 0;
        int CardMasterId = 0;                          // which card master has its cards; 0: none
        std::int64_t endTime = 0, displayEndTime = 0;  // Unix times; 0: not told
        std::vector<int> RotationCardSetList, ReprintedBaseCardIds, LatestReprintedBaseCardIds;
    };
    std::optional<Prerelease> prerelease;

    // A sealed run: its deck is built of its own cards. Home tells the packs and the least number, the run the rest.
    struct SealedRun {
        std::vector<std::string> CardPackIdList;
        int DeckCardNumMin = 0;
        std::vector<int> cards;                  // all that he has opened, each copy, in the collection's order
        std::unordered_set<int> phantomCardIds;  // those that are only lent
    } sealed;
};

// The rules of a rotation that players put together themselves.
struct IMyRotationInfo {
    virtual ~IMyRotationInfo() = default;
    virtual int GetSameCardCount(int baseCardId) const = 0;
    virtual bool IsRePrintCard(int baseCardId) const = 0;
    virtual bool IsEnableCardPackId(std::string_view cardSetId) const = 0;
};
}  // namespace quivel
