// Converts a copied deck to cards that the player owns. For each card, it takes the best version that is left.
#pragma once
#include <map>
#include <span>
#include <vector>

#include "screens/deck_editor/deck_checks.h"

namespace quivel {
class CopyDeckFormation {
public:
    struct Wish {  // which versions are preferred
        bool isFoil = false, isPrize = false;
        static Wish OfPlayer();
    };
    CopyDeckFormation(std::span<const int> sourceDeckCardList, const DeckRules& rules, bool canUseNonPossessionCard)
        : _sourceDeckCardList(sourceDeckCardList.begin(), sourceDeckCardList.end()),
          rules_(rules),
          canUseNonPossessionCard_(canUseNonPossessionCard),
          _userOwnCardData(rules.behavior->ClonePossessionCardDictionary(true)) {}
    // Returns the new deck. If no version of a card is left, it takes the newest version that can be made, or leaves
    // the card out.
    std::vector<int> Edit(Wish);

private:
    // clang-format off
    enum class CardType { Original, OriginalNormal, OriginalPremium, BaseNormal, BasePremium, SameBaseNormal, SameBasePremium, PrizeNormal, PrizePremium };
    // clang-format on
    static std::span<const CardType> OrderFor(Wish);
    int Choose(const CardParameter&, CardType);  // returns 0 if none is left
    int TakeOne(int cardId);
    std::vector<int> _sourceDeckCardList;
    const DeckRules& rules_;
    bool canUseNonPossessionCard_;
    std::map<int, int> _userOwnCardData;  // remaining copies by card id
};
}  // namespace quivel
