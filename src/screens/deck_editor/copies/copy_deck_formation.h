// A copied deck becomes one of cards that the player owns: for each card the best version he has left.
#pragma once
#include <map>
#include <span>
#include <vector>

#include "screens/deck_editor/deck_checks.h"

namespace quivel {
class CopyDeckFormation {
public:
    struct Wish {  // which versions come first
        bool isFoil = false, isPrize = false;
        static Wish OfPlayer();
    };
    CopyDeckFormation(std::span<const int> sourceDeckCardList, const DeckRules& rules, bool canUseNonPossessionCard)
        : _sourceDeckCardList(sourceDeckCardList.begin(), sourceDeckCardList.end()),
          rules_(rules),
          canUseNonPossessionCard_(canUseNonPossessionCard),
          _userOwnCardData(rules.behavior->ClonePossessionCardDictionary(true)) {}
    // Cards of which no version is left become the newest one that can be made, or are left out.
    std::vector<int> Edit(Wish);

private:
    // clang-format off
    enum class CardType { Original, OriginalNormal, OriginalPremium, BaseNormal, BasePremium, SameBaseNormal, SameBasePremium, PrizeNormal, PrizePremium };
    // clang-format on
    static std::span<const CardType> OrderFor(Wish);
    int Choose(const CardParameter&, CardType);  // 0: none is left
    int TakeOne(int cardId);
    std::vector<int> _sourceDeckCardList;
    const DeckRules& rules_;
    bool canUseNonPossessionCard_;
    std::map<int, int> _userOwnCardData;  // copies that are left
};
}  // namespace quivel
