// The filter for a list of cards. Choices within a mask or list are combined with "or", and the members with "and". An
// empty member restricts nothing. Filters with the same contents are equal.
//     SelectCardIDInConditionMask(ids, {.Cost = 1 << 3, .Own = 1}, *rules);
#pragma once
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "game/decks/my_rotation.h"
#include "game/formats/class_info.h"
#include "game/formats/format_behavior.h"

namespace quivel {
struct FilterParameter {
    static constexpr int FILTER_COST_MAX = 8;  // this cost and above; the same limit applies to attack and life
    enum class LookBit { ALL, NORMAL, PREMIUM };
    enum class FavoriteBit { ALL, NORMAL, FAVORITE };
    enum class SpotBit { ALL, NORMAL, SPOT };

    int Cost = 0, Class = 0;  // one bit per cost, and per class; 0 is neutral
    int Foil = 0, Type = 0;   // Foil: normal, premium; Type: followers, spells, amulets
    int Rarity = 0;           // bit 0 is the lowest rarity
    int Favorite = 0, Spot = 0;
    int Own = 0, Craftable = 0;  // bit 0: cards that are owned, or can be made; bit 1: all others
    int Attack = 0, Life = 0;    // only followers have these
    std::string Word;
    Format FormatState = Format::None;
    std::shared_ptr<const MyRotationInfo> MyRotationInfoForFormatAvailable;
    std::vector<std::string> KeyWordList;
    std::vector<TribeType> TypeFilter;
    // Sets that the player chose, sets that are never shown, and sets of a custom rotation.
    std::vector<std::string> CardSetIdList, DisableCardSetidList, CardSetIdList2;
    bool IsEnabledPrizeCard = false, IsEnabledPhantomCard = false;
    std::string CharacterVoice;
    std::optional<ClassSet> FixedClassSet;  // the classes of the edited deck

    bool IsLookState(LookBit bit) const { return HasChoice(Foil, int(bit)); }  // ALL means no restriction
    bool IsFavoriteState(FavoriteBit bit) const { return HasChoice(Favorite, int(bit)); }
    bool IsSpotState(SpotBit bit) const { return HasChoice(Spot, int(bit)); }
    bool operator==(const FilterParameter&) const = default;

private:
    static constexpr bool HasChoice(int mask, int bit) { return bit ? mask & bit : mask == 0 || (mask & 3) == 3; }
};

struct CardSelection {
    const MyRotationInfo* myRotationInfo = nullptr;
    bool alreadySorted = true, isCraftMode = false, isDisableAllTribe = false;
    bool operator==(const CardSelection&) const = default;
};
std::vector<int> SelectCardIDInConditionMask(std::span<const int> idList, const FilterParameter&,
                                             const IFormatBehavior&, const CardSelection& = {});
// Selects from all cards that the format allows.
std::vector<int> SelectAllCardIDInConditionMask(const FilterParameter&, const IFormatBehavior&,
                                                const CardSelection& = {});

// Caches a screen's last selection. It is only repeated if the filter, the player's cards or the favourites have
// changed.
//     for (int id : filtered_.Get(filter, *rules)) …
class FilteredCards {
public:
    const std::vector<int>& Get(const FilterParameter&, const IFormatBehavior&, const CardSelection& = {});
    void Clear() { known_.reset(); }

private:
    struct Known {
        FilterParameter filter;
        const IFormatBehavior* rules;
        const CardMaster* master;
        int changesOfMaster;
        CardSelection how;
        std::pair<unsigned, unsigned> cards;
        std::vector<int> favorites;
        bool operator==(const Known&) const = default;
    };
    std::optional<Known> known_;
    std::vector<int> ids_;
};
}  // namespace quivel
