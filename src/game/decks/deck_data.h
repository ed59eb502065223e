// A deck, as all screens, rooms and battles use it.
#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "framework/util/time_util.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/cards/format.h"

namespace engine {
class Json;
}

namespace quivel {
struct MyRotationInfo;

enum class DeckAttributeType { Invalid, CustomDeck, BuildDeck, TrialDeck, DefaultDeck, SampleDeck, Other };

class DeckData {
public:
    // add it to the stored number of a deck to get its default deck's number
    static constexpr int DEFAULT_DECK_ID_OFFSET = 90;
    static constexpr std::int64_t DEFAULT_SLEEVE_ID = 3000011;
    static constexpr int UNSET_SKIN_ID = 0;
    enum class UnusableReason {
        None,
        MaintenanceCard,
        FormatRestrictCard,
        TooLittleCards,
        TooMuchCards,
        NonPossessionCard,
        ShortageMainClassCards,
        ShortageSubClassCards,
        ShortageBothClassCards,
        Unknown
    };
    using CardIds = std::vector<int>;

    DeckData(quivel::Format format, quivel::DeckAttributeType deckAttributeType)
        : Format(format), DeckCopyFormat(format), DeckAttributeType(deckAttributeType) {}
    void Initialize(const engine::Json& deck);       // deck: from the server; throws if a key is missing
    void ParseCardIdList(const engine::Json& deck);  // sorted in the order of the collection
    DeckData Clone() const { return *this; }         // shares the lists

    int GetDeckID() const { return deckId_; }
    void SetDeckID(int id) { deckId_ = id; }
    const std::string& GetDeckName() const { return deckName_; }
    void SetDeckName(std::string name) { deckName_ = std::move(name); }
    bool GetDeckIsComplete() const { return isComplete_; }
    void SetDeckIsComplete(bool isComplete) { isComplete_ = isComplete; }
    int GetDeckClassID() const { return deckClassId_; }
    void SetDeckClassID(int id) { deckClassId_ = id; }
    int GetDeckSubClassID() const { return deckSubClassId_; }
    void SetDeckSubClassID(int id) { deckSubClassId_ = id; }
    const std::shared_ptr<CardIds>& GetCardIdList() const { return cardIdList_; }  // null: the deck has no cards
    void SetCardIdList(std::shared_ptr<CardIds> ids) { cardIdList_ = std::move(ids); }
    void SetEmptyCardIdList() { cardIdList_ = std::make_shared<CardIds>(); }
    std::int64_t GetDeckSleeveID() const;  // returns the default if the sleeve can't be shown
    void SetDeckSleeveID(std::int64_t);
    void SetSkinId(int id) { skinId_ = id; }
    int GetRawSkinId() const { return skinId_; }
    int GetSkinId(bool isDefaultSkin) const;  // the skin to show; 0 for a class without leaders

    quivel::Format Format;
    bool IsFormatRestrictError = false, IsMaintenanceDeck = false;
    quivel::Format DeckCopyFormat;  // the format that it currently counts as
    bool IsRecommend = false, IsContainsNonPossessionCard = false;
    bool IsSkinRandom = false;
    std::shared_ptr<std::vector<int>> SelectRandomSkinIdList = std::make_shared<std::vector<int>>();
    bool IsReplaceDeckSkin = false;  // a deck list has replaced its leader
    quivel::DeckAttributeType DeckAttributeType;
    std::optional<DateTime> CreatedTime;
    std::string MyRotationId;  // "": none

    bool IsNoCard() const { return !cardIdList_; }
    bool IsDefaultDeck() const { return DeckAttributeType == quivel::DeckAttributeType::DefaultDeck; }
    bool IsDeckAttributeMatch(quivel::DeckAttributeType type) const { return DeckAttributeType == type; }
    bool IsRentalDeck() const {
        return DeckAttributeType >= quivel::DeckAttributeType::BuildDeck &&
               DeckAttributeType <= quivel::DeckAttributeType::SampleDeck;
    }
    bool IsOutOfRotationFormat() const {
        return (Format == quivel::Format::Rotation || Format == quivel::Format::PreRotation) &&
               DeckCopyFormat == quivel::Format::Unlimited;
    }
    bool IsVisibleRandomIcon() const;

    UnusableReason GetUnusableReason() const;
    bool IsUsable(bool canUseNonPossessionCard) const;
    bool IsUsable(UnusableReason& reason, bool canUseNonPossessionCard) const;
    bool IsDisplayable() const;  // in the list of decks for a battle
    // possessionCardNum: returns how many copies of a card the player can use
    static bool ContainsNonPossessionCard(std::span<const int> cardIds,
                                          const std::function<int(int)>& possessionCardNum);
    std::map<int, int> GetCardNumDict() const;
    void ExtractMainClassAndNeutralCards();
    void MaintenanceCardCheack();

    std::string GetMyRotationClassName() const { return GetClassName(deckClassId_, MyRotationId); }
    static std::string GetClassName(int classType, std::string_view rotationId);
    static std::string CreateMyRotationClassName(int classType, const MyRotationInfo& info);
    const MyRotationInfo* GetMyRotationInfoFromCardList() const;  // null for a deck without cards
    const MyRotationInfo* GetMyRotationInfoFromPack(std::string_view packId) const;

    // Rules of the formats.
    static bool UseSubClass(quivel::Format format) { return format == quivel::Format::Crossover; }
    static CardMaster::CardMasterId CardMasterOf(quivel::Format);

private:
    const CardParameter* Card(int cardId) const;
    int deckId_ = 0;
    std::string deckName_;
    bool isComplete_ = false;
    int deckClassId_ = 0, deckSubClassId_ = int(ClanType::NONE);
    std::int64_t sleeveId_ = DEFAULT_SLEEVE_ID;
    int skinId_ = UNSET_SKIN_ID;
    std::shared_ptr<CardIds> cardIdList_;
};

// Lists, dialogs and the editor share decks, so changes are visible everywhere.
using DeckPtr = std::shared_ptr<DeckData>;

// Sorts card ids in the order of the collection. Unknown cards come last.
std::vector<int> SortIDList(std::span<const int> idList, CardMaster::CardMasterId);
}  // namespace quivel
