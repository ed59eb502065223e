// The rules for decks of each format: number of cards, available cards, and functions of the deck screens:
//     auto const& rules = FormatBehaviorManager::GetDefaultBehaviour(deck.Format);
//     if (count > rules.DeckCardNumMax()) …
#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "game/decks/convention_decks.h"
#include "game/ui/view_scene.h"
#include "masterdata/cards/card_sets.h"

namespace quivel {
// clang-format off
// number in deck codes
enum class SubmitDeckType { NORMAL = 1, TWO_PICK = 2, SEALED = 4, Chaos = 5, Crossover = 6, MY_ROTATION = 7 };
// clang-format on

class IFormatBehavior {
public:
    using CardPool = std::map<int, int>;                                            // copies, by card id
    static constexpr int MAIN_CLASS_CARD_MIN_NUM = 24, SUB_CLASS_CARD_MIN_NUM = 9;  // for decks with a sub class
    struct Row;  // values that are the same for all decks of the format
    IFormatBehavior(const Row& row, std::shared_ptr<ConventionDeckList> convention)
        : row_(row), conventionDeckList(std::move(convention)) {}

    std::string Name() const;
    std::string_view SmallIconSpriteName() const;
    CardMaster::CardMasterId CardMasterId() const;
    SubmitDeckType DeckCodeType() const;
    bool ExistsRestrictedCard() const;  // some cards have their own limits
    std::vector<int> SortedDeckUsableCardList() const;
    int DeckCardNumMin() const;  // for a complete deck
    int DeckCardNumMax() const;
    int DeckSameKindCardNumMax() const;  // limit for copies of a card, unless the card has its own
    int DeckSavableCardNumMax() const;   // limit while the deck is edited
    bool IsShowDeckName() const;
    bool IsEmphasizeDeckCardShortage() const;
    bool IsEmphasizeDeckCardOverage() const { return true; }
    bool IsSavableLastSelectDeck() const;
    bool IsEnableDeckShareButton(int cardNum, int cardNumMax) const;
    bool IsShowFirstTipsAtDeckEdit() const;
    bool IsShowAutoDeckCreateButtonAtDeckEdit() const;
    bool IsCraftableCardAtDeckEdit() const;
    ViewScene DeckEditBackScene() const;
    bool UseSubClass() const;
    std::vector<const CardSetName*> AvailableCardSetNameList() const;
    bool IsShowPrizeCardSetFilter() const;
    bool IsShowPhantomCardSetFilter() const;
    bool IsShowFormatFilter() const;
    bool IsShowFavoriteFilter() const;
    bool IsShowSpotCardFilter() const;
    bool IsConventionMode() const { return conventionDeckList != nullptr; }
    bool CanShowQRCode() const;

    // The cards that the player can use: the player's own, or those of the event or the sealed run.
    CardPool ClonePossessionCardDictionary(bool isIncludingSpotCard) const;
    int GetPossessionCardNum(int cardId, bool isIncludingSpotCard) const;
    int GetPossessionBaseCardNum(int baseCardId, bool isIncludingSpotCard) const;

private:
    bool IsSealed() const;
    const Row& row_;
    std::shared_ptr<ConventionDeckList> conventionDeckList;
};

struct FormatBehaviorManager {
    static const IFormatBehavior& GetDefaultBehaviour(Format);
    // With an event's list of decks, uses the rules of the event, if the format has any.
    static std::shared_ptr<const IFormatBehavior> Create(Format, std::shared_ptr<ConventionDeckList> = nullptr);
    static std::string GetFormatName(Format);
};
}  // namespace quivel
