/*
 * Answers questions about a format from its row in a table, with branches for sealed runs and for
 * events with a deck list. GetDefaultBehaviour returns a shared IFormatBehavior, while Create
 * makes a new one if an event's list applies; both refer to a row of formatRows, which lives as
 * long as the program. Possession counts come from the sealed run, the event's pool or the
 * player's holdings, checked in this order. Run and holdings are read at each call, so the answers
 * follow their current state.
 */
#include "game/formats/format_behavior.h"

#include <algorithm>

#include "framework/util/system_text.h"
#include "game/decks/copy_limit.h"
#include "game/player/player_holdings.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master.h"

namespace quivel {
using MasterId = CardMaster::CardMasterId;

// Chooses the sets that AvailableCardSetNameList returns. AllReleased differs from All only during
// a pre-rotation outside events, when it leaves out the next set.
enum class CardSets { All, AllReleased, Rotation, NextRotation, Crossover, Sealed };
struct IFormatBehavior::Row {
    Format format;
    std::string_view name = {}, icon = {};
    SubmitDeckType code = SubmitDeckType::NORMAL;
    CardSets sets = CardSets::All;
    bool isRestricted = false;   // some cards have their own limits
    bool isNextMaster = false;   // uses the master of the next set
    bool isShareOfForty = true;  // false: to be shared, a deck needs the number of cards that the caller gives
    bool hasFormatFilter = false;
    bool canShowQRCode = true;
    bool hasConvention = false;
};
// RowOf falls back to the first row, so that one must stay in front. The address of a row is also
// its key in GetDefaultBehaviour. The initializers must follow the order of the fields in Row.
static constexpr IFormatBehavior::Row formatRows[] = {
    // also used for formats without a row
    {.format = Format::None, .isShareOfForty = false, .hasFormatFilter = true},
    {.format = Format::Rotation,
     .name = "Common_0154",
     .icon = "icon_rotation_s",
     .sets = CardSets::Rotation,
     .hasConvention = true},
    {.format = Format::Unlimited,
     .name = "Common_0155",
     .icon = "icon_unlimited_s",
     .sets = CardSets::AllReleased,
     .isRestricted = true,
     .hasConvention = true},
    {.format = Format::PreRotation,
     .name = "Common_0163",
     .icon = "icon_prerotation_s",
     .sets = CardSets::NextRotation,
     .isNextMaster = true},
    {.format = Format::Hof, .isShareOfForty = false, .hasFormatFilter = true, .canShowQRCode = false},
    {.format = Format::Crossover,
     .name = "Common_0166",
     .icon = "icon_crossover_s",
     .code = SubmitDeckType::Crossover,
     .sets = CardSets::Crossover,
     .isRestricted = true,
     .hasConvention = true},
    {.format = Format::MyRotation,
     .name = "Common_0178",
     .icon = "icon_myrotation_s",
     .code = SubmitDeckType::MY_ROTATION,
     .sets = CardSets::AllReleased,
     .isRestricted = true,
     .hasConvention = true},
    {.format = Format::TwoPick,
     .icon = "icon_2pick_s",
     .code = SubmitDeckType::TWO_PICK,
     .isShareOfForty = false,
     .canShowQRCode = false},
    {.format = Format::Sealed,
     .icon = "icon_sealed_s",
     .code = SubmitDeckType::SEALED,
     .sets = CardSets::Sealed,
     .canShowQRCode = false},
};

static std::string FormatText(std::string_view key) {
    return key.empty() ? "" : std::string(SystemText::Current().Get(key));
}

// Reads the current rules at each call, so the limits below change with the run. For a run of 45
// cards, the deck maximum, the copies of one card and the savable number are all 45.
static const CardRules::SealedRun& Run() { return CardRules::Current().sealed; }
int IFormatBehavior::DeckCardNumMin() const { return IsSealed() ? Run().DeckCardNumMin : 40; }
int IFormatBehavior::DeckCardNumMax() const { return IsSealed() ? int(Run().cards.size()) : 40; }
int IFormatBehavior::DeckSameKindCardNumMax() const { return IsSealed() ? DeckCardNumMax() : UsualCopyLimit; }
int IFormatBehavior::DeckSavableCardNumMax() const { return IsSealed() ? DeckCardNumMax() : 50; }

std::string IFormatBehavior::Name() const { return FormatText(row_.name); }
std::string_view IFormatBehavior::SmallIconSpriteName() const { return row_.icon; }
MasterId IFormatBehavior::CardMasterId() const {
    return row_.isNextMaster ? DeckData::CardMasterOf(row_.format) : MasterId::Default;
}
SubmitDeckType IFormatBehavior::DeckCodeType() const { return row_.code; }
bool IFormatBehavior::ExistsRestrictedCard() const { return row_.isRestricted; }
bool IFormatBehavior::IsSealed() const { return row_.format == Format::Sealed; }
// A sealed run with the cards 3, 3, 8 gives 3, 8. Other formats take all ids that their master
// returns, without a filter by card set, or an empty list if there is no master.
std::vector<int> IFormatBehavior::SortedDeckUsableCardList() const {
    if (IsSealed()) {
        auto cards = Run().cards;
        // The list is sorted, so copies are next to each other.
        cards.erase(std::unique(cards.begin(), cards.end()), cards.end());
        return cards;
    }
    auto const master = CardMaster::GetInstance(CardMasterId());
    return master ? master->GetAllCardIds() : std::vector<int>();
}
bool IFormatBehavior::IsShowDeckName() const { return !IsSealed(); }
bool IFormatBehavior::IsEmphasizeDeckCardShortage() const { return IsSealed(); }
bool IFormatBehavior::IsSavableLastSelectDeck() const { return !IsSealed(); }
// For Rotation the button needs exactly 40 cards and cardNumMax is ignored; for TwoPick with a
// cardNumMax of 30 it needs exactly 30. A sealed deck has a range instead, from the run's minimum
// up to all its cards.
bool IFormatBehavior::IsEnableDeckShareButton(int cardNum, int cardNumMax) const {
    if (IsSealed()) return cardNum >= DeckCardNumMin() && cardNum <= DeckCardNumMax();
    return cardNum == (row_.isShareOfForty ? DeckCardNumMax() : cardNumMax);
}
bool IFormatBehavior::IsShowFirstTipsAtDeckEdit() const { return !IsSealed(); }
bool IFormatBehavior::IsShowAutoDeckCreateButtonAtDeckEdit() const { return !IsSealed(); }
bool IFormatBehavior::IsCraftableCardAtDeckEdit() const { return !IsSealed() && !IsConventionMode(); }
ViewScene IFormatBehavior::DeckEditBackScene() const { return IsSealed() ? ViewScene::Sealed : ViewScene::DeckList; }
bool IFormatBehavior::UseSubClass() const { return DeckData::UseSubClass(row_.format); }
bool IFormatBehavior::IsShowPrizeCardSetFilter() const { return !IsSealed(); }
bool IFormatBehavior::IsShowPhantomCardSetFilter() const { return IsSealed(); }
bool IFormatBehavior::IsShowFormatFilter() const { return row_.hasFormatFilter; }
bool IFormatBehavior::IsShowFavoriteFilter() const { return !IsSealed(); }
bool IFormatBehavior::IsShowSpotCardFilter() const {
    return !IsSealed() && !IsConventionMode() && PlayerHoldings::Current().SpotCardData.ExistsSpotCard();
}
bool IFormatBehavior::CanShowQRCode() const { return row_.canShowQRCode; }

// ---- card sets
std::vector<const CardSetName*> IFormatBehavior::AvailableCardSetNameList() const {
    auto const& names = Master::Current()->CardSetNameMgr;
    auto const& rules = CardRules::Current();
    std::vector<const CardSetName*> sets;
    auto const add = [&](const CardSetName* set) {  // skips duplicates and sets without a name
        if (set && std::ranges::find(sets, set) == sets.end()) sets.push_back(set);
    };
    auto const addIds = [&](const std::vector<int>& ids) {
        for (int const id : ids) add(names.Get(std::to_string(id)));
    };
    // False only if prerelease exists and is a pre-rotation, so the AllReleased branch can then
    // use rules.prerelease without a check. Events list the next set too.
    bool const isWhole = IsConventionMode() || !rules.prerelease || !rules.prerelease->isPreRotation;
    // In an event, MyRotation offers the sets of the rotation instead of those from its row.
    switch (IsConventionMode() && row_.format == Format::MyRotation ? CardSets::Rotation : row_.sets) {
        case CardSets::Rotation:
            addIds(rules.RotationCardSetList);
            break;
        case CardSets::NextRotation:
            if (rules.prerelease) addIds(rules.prerelease->RotationCardSetList);
            break;
        case CardSets::Crossover:
            addIds(rules.crossover.CardSetIdList);
            break;
        case CardSets::Sealed:
            for (auto const& id : rules.sealed.CardPackIdList) add(names.Get(id));
            std::ranges::stable_sort(sets, {}, &CardSetName::ID);
            break;
        case CardSets::AllReleased:  // the next set can only be tried
            for (auto const& set : names.GetListBasicAndPack())
                if (isWhole || set.ID != std::to_string(rules.prerelease->NextCardSetId)) add(&set);
            break;
        case CardSets::All:
            for (auto const& set : names.GetListBasicAndPack()) add(&set);
    }
    return sets;
}

// ---- the player's cards
static IFormatBehavior::CardPool PoolOfRun() {
    // Counts the copies: the cards 5, 5, 7 give {5: 2, 7: 1}.
    IFormatBehavior::CardPool pool;
    for (int const id : Run().cards) ++pool[id];
    return pool;
}
// Returns a copy that the caller can change. isIncludingSpotCard matters only for the player's own
// cards. An event without a CardPool gives an empty result and not the player's cards.
IFormatBehavior::CardPool IFormatBehavior::ClonePossessionCardDictionary(bool isIncludingSpotCard) const {
    if (IsSealed()) return PoolOfRun();
    if (IsConventionMode()) return conventionDeckList->CardPool.value_or(CardPool());
    auto const& own = PlayerHoldings::Current().GetUserOwnCardData(isIncludingSpotCard);
    return {own.begin(), own.end()};
}
int IFormatBehavior::GetPossessionCardNum(int cardId, bool isIncludingSpotCard) const {
    if (IsSealed()) return int(std::ranges::count(Run().cards, cardId));
    if (!IsConventionMode()) return PlayerHoldings::Current().GetPossessionCardNum(cardId, isIncludingSpotCard);
    auto const& pool = conventionDeckList->CardPool;
    // Without a pool, this is a default iterator that must not be compared, so the return
    // statement tests pool first.
    auto const at = pool ? pool->find(cardId) : CardPool::const_iterator();
    return pool && at != pool->end() ? at->second : 0;
}
int IFormatBehavior::GetPossessionBaseCardNum(int baseCardId, bool isIncludingSpotCard) const {
    if (IsSealed()) return PlayerHoldings::GetPossessionBaseCardNum(baseCardId, PoolOfRun(), CardMasterId());
    if (!IsConventionMode())
        return PlayerHoldings::Current().GetPossessionBaseCardNum(baseCardId, isIncludingSpotCard, CardMasterId());
    // In an event, adds up all cards with this base card: if 101 and 102 both have the base 101,
    // with 2 and 1 copies, the result is 3. Ids that the master doesn't know are skipped.
    int count = 0;
    if (auto const master = CardMaster::GetInstance(MasterId::Default); master && conventionDeckList->CardPool)
        for (auto const& [id, copies] : *conventionDeckList->CardPool)
            if (auto* card = master->GetCardParameterFromId(id); card && card->BaseCardId == baseCardId)
                count += copies;
    return count;
}

// ---- rows of the formats
static const IFormatBehavior::Row& RowOf(Format format) {
    // A format without a row, such as Windfall, acts as Format::None from here on, since the
    // behaviour sees only the row.
    auto const row = std::ranges::find(formatRows, format, &IFormatBehavior::Row::format);
    return row == std::end(formatRows) ? formatRows[0] : *row;
}
const IFormatBehavior& FormatBehaviorManager::GetDefaultBehaviour(Format format) {
    // Each behaviour is made at its first use and then kept. References into a map stay valid when
    // it grows, so callers can hold the result.
    static std::map<const IFormatBehavior::Row*, IFormatBehavior> all;
    auto const& row = RowOf(format);
    return all.try_emplace(&row, row, nullptr).first->second;
}
std::shared_ptr<const IFormatBehavior> FormatBehaviorManager::Create(Format format,
                                                                     std::shared_ptr<ConventionDeckList> list) {
    // A list for a format without hasConvention is dropped, and the usual rules apply.
    if (list && RowOf(format).hasConvention) return std::make_shared<IFormatBehavior>(RowOf(format), std::move(list));
    // The pointer has an empty owner, so releasing it never deletes the behaviour, which stays in
    // the static map.
    return {std::shared_ptr<void>(), &GetDefaultBehaviour(format)};
}
std::string FormatBehaviorManager::GetFormatName(Format format) {
    // Windfall has no row and Hof's row has no name, so both get their keys here.
    if (format == Format::Windfall) return FormatText("Colosseum_0115");
    if (format == Format::Hof) return FormatText("Colosseum_0108");
    return GetDefaultBehaviour(format).Name();
}
}  // namespace quivel
