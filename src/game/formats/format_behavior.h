// The rules of decks in each format: how many cards, from which pool, what the deck screens offer.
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
enum class SubmitDeckType { NORMAL = 1, TWO_PICK = 2, SEALED = 4, Chaos = 5, Crossover = 6, MY_ROTATION = 7 };  // of deck codes
// clang-format on

class IFormatBehavior {
public:
    using CardPool = std::map<int, int>;                                            // copies by card id
    static constexpr int MAIN_CLASS_CARD_MIN_NUM = 24, SUB_CLASS_CARD_MIN_NUM = 9;  // of decks with two classes
    struct Row;  // what is the same for every deck of the format
    IFormatBehavior(const Row& row, std::shared_ptr<ConventionDeckList> convention)
        : row_(row), conventionDeckList(std::move(convention)) {}

    std::string Name() const;
    std::string_view SmallIconSpriteName() const;
    CardMaster::CardMasterId CardMasterId() const;
    SubmitDeckType DeckCodeType() const;
    bool ExistsRestrictedCard() const;  // some cards have a limit of their own
    std::vector<int> SortedDeckUsableCardList() const;
    int DeckCardNumMin() const;  // of a complete deck
    int DeckCardNumMax() const;
    int DeckSameKindCardNumMax() const;  // copies of a card without a limit of its own
    int DeckSavableCardNumMax() const;   // while a deck is edited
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

    // What the player may use: his own cards, those of the event, or those of the sealed run.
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
    // With the list of an event: its rules, where the format has such.
    static std::shared_ptr<const IFormatBehavior> Create(Format, std::shared_ptr<ConventionDeckList> = nullptr);
    static std::string GetFormatName(Format);
};
}  // namespace quivel
