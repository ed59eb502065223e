/*
 * Builds a deck from the server's JSON, decides whether it can be used, and finds the rotation
 * that its cards belong to. Initialize sets the format and class first, then sorts the cards with
 * the master for that format and finally stores whether any is under maintenance.
 * GetUnusableReason combines these stored flags with the card counts, and IsUsable and
 * IsDisplayable build on its answer. A null card list means that there are no cards, and copies of
 * a deck share their lists until one of them is given a new one.
 */
#include "game/decks/deck_data.h"

#include <algorithm>
#include <climits>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/decks/my_rotation.h"
#include "game/formats/format_behavior.h"
#include "game/player/player_holdings.h"
#include "game/player/server_format.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master.h"

namespace quivel {
namespace {
// Applied both when a sleeve is set and when it is read, so an id that the current master doesn't
// know still yields the default.
std::int64_t GetAbleSleeveId(std::int64_t sleeveId) {
    auto* const sleeve = Master::Current()->SleeveMgr.Get(sleeveId);
    return sleeve ? sleeve->Id : DeckData::DEFAULT_SLEEVE_ID;
}
// Compares as a number, since as text "9" would come after "10". An unreadable id becomes INT_MIN
// and so loses to any readable one.
int IdOf(const MyRotationInfo& info) { return ParseInt(info.Id).value_or(INT_MIN); }
}  // namespace

CardMaster::CardMasterId DeckData::CardMasterOf(quivel::Format format) {
    using enum CardMaster::CardMasterId;
    auto const& next = CardRules::Current().prerelease;  // contains the master that has its cards
    // Every format except PreRotation uses the default master, and so does PreRotation unless the
    // prerelease data names NextCardMaster.
    bool const isNext = format == quivel::Format::PreRotation && next && next->CardMasterId == int(NextCardMaster);
    return isNext ? NextCardMaster : Default;
}
const CardParameter* DeckData::Card(int cardId) const {
    auto const master = CardMaster::GetInstance(CardMasterOf(Format));
    return master ? master->GetCardParameterFromId(cardId) : nullptr;
}

// The name, class and card array are required. The format must be set before the sub-class, the
// copy format and the cards, which all depend on it.
void DeckData::Initialize(const engine::Json& deck) {
    deckId_ = deck.Get("deck_no", 0);
    if (auto* const format = deck.Find("format")) Format = ParseApiFormat(format->ToInt());
    deckName_ = deck["deck_name"].ToText();
    isComplete_ = deck.Get("is_complete_deck", true);
    IsContainsNonPossessionCard = deck.Get("is_include_un_possession_card", false);
    deckClassId_ = deck["class_id"].ToInt();
    if (UseSubClass(Format)) {
        int const subClass = deck.Get("sub_class_id", 0);
        // The server's 0, or a missing key, means that no sub-class is chosen and is stored as
        // NONE.
        deckSubClassId_ = subClass ? subClass : int(ClanType::NONE);
    }
    if (auto* const sleeve = deck.Find("sleeve_id"))
        SetDeckSleeveID(sleeve->ToLong());
    else
        sleeveId_ = DEFAULT_SLEEVE_ID;
    // If the key is missing, the deck keeps its present skin, unlike the sleeve, which goes back
    // to the default. The restriction flag below is also kept.
    skinId_ = deck.Get("leader_skin_id", skinId_);
    IsFormatRestrictError = deck.Get("restricted_card_exists", IsFormatRestrictError);
    auto* const current = deck.Find("current_format");
    DeckCopyFormat = current ? ParseApiFormat(current->ToInt()) : Format;
    IsRecommend = deck.Get("is_recommend", 0) == 1;
    // A time in the wrong format costs only the creation time: it is logged, and the rest of the
    // deck is still read.
    if (auto* const created = deck.Find("create_deck_time"); created && !created->IsNull()) try {
            CreatedTime = TimeUtil::ParseServerTime(created->ToText());
        } catch (const FormatError& error) {
            engine::LogWarning("Deck " + std::to_string(deckId_) + ": " + error.what());
        }
    ParseCardIdList(deck);
    MyRotationId = deck.Get("rotation_id", "");
    // A rotation that isn't in the current list is dropped, so a non-empty id was known when the
    // deck was read.
    if (!MyRotationAllInfo::Current().Get(MyRotationId)) MyRotationId.clear();
    IsSkinRandom = deck.Get("is_random_leader_skin", 0) == 1;
    // Makes a new vector instead of clearing the old one, which clones of this deck may still
    // share.
    SelectRandomSkinIdList = std::make_shared<std::vector<int>>();
    if (auto* const skins = deck.Find("leader_skin_id_list"))
        for (auto& id : skins->Items()) SelectRandomSkinIdList->push_back(id.ToInt());
    std::sort(SelectRandomSkinIdList->begin(), SelectRandomSkinIdList->end());
    // Has to follow ParseCardIdList, because it examines the new cards.
    MaintenanceCardCheack();
}

void DeckData::ParseCardIdList(const engine::Json& deck) {
    CardIds ids;
    for (auto& id : deck["card_id_array"].Items()) ids.push_back(id.ToInt());
    // An empty array becomes null, not an empty vector, because IsNoCard only tests the pointer.
    cardIdList_ = ids.empty() ? nullptr : std::make_shared<CardIds>(SortIDList(ids, CardMasterOf(Format)));
}

std::int64_t DeckData::GetDeckSleeveID() const { return GetAbleSleeveId(sleeveId_); }
void DeckData::SetDeckSleeveID(std::int64_t id) { sleeveId_ = GetAbleSleeveId(id); }
int DeckData::GetSkinId(bool isDefaultSkin) const {
    // The deck's own skin wins unless the default is asked for. UNSET_SKIN_ID means that the deck
    // follows the leader of its class, which is looked up below.
    if (!isDefaultSkin && skinId_ != UNSET_SKIN_ID) return skinId_;
    auto* const leader = PlayerHoldings::Current().GetCharaPrmByClassId(deckClassId_, !isDefaultSkin);
    return leader ? leader->skin_id : UNSET_SKIN_ID;
}
bool DeckData::IsVisibleRandomIcon() const {
    if (IsReplaceDeckSkin) return false;
    auto& classes = PlayerHoldings::Current().GetClassPrmDictionary();
    auto const prm = classes.find(deckClassId_);
    // The class's random setting counts only if the deck has no skin of its own; the deck's random
    // setting counts in either case.
    return IsSkinRandom || (skinId_ == UNSET_SKIN_ID && prm != classes.end() && prm->second.IsRandomLeaderSkin);
}

// ---- whether a deck can be used

void DeckData::MaintenanceCardCheack() {
    // The result is stored, and GetUnusableReason reads only the flag. SetCardIdList doesn't
    // update it, so call this again after changing the cards.
    IsMaintenanceDeck = cardIdList_ && std::any_of(cardIdList_->begin(), cardIdList_->end(), [](int id) {
                            return PlayerHoldings::Current().IsMaintenanceCard(id);
                        });
}

// Returns the first reason that applies, so the order is the priority: a deck with a card under
// maintenance reports that even if it also has too few cards.
DeckData::UnusableReason DeckData::GetUnusableReason() const {
    using enum UnusableReason;
    if (IsMaintenanceDeck) return MaintenanceCard;
    if (IsFormatRestrictError) return FormatRestrictCard;
    // For a complete deck the server's flags decide, and cards are not counted. The checks below
    // only explain why a deck is incomplete.
    if (isComplete_) return IsContainsNonPossessionCard ? NonPossessionCard : None;
    int const count = cardIdList_ ? int(cardIdList_->size()) : 0;
    auto const& rules = FormatBehaviorManager::GetDefaultBehaviour(Format);
    if (count < rules.DeckCardNumMin()) return TooLittleCards;
    if (count > rules.DeckCardNumMax()) return TooMuchCards;
    // The number of cards is within the limits here, and only Crossover has further minimums that
    // could explain the incomplete deck.
    if (Format != quivel::Format::Crossover) return Unknown;
    auto const countOf = [this](int classId) {
        return std::count_if(cardIdList_->begin(), cardIdList_->end(), [&](int id) {
            auto* const card = Card(id);
            // Cards that the master doesn't know count for neither class.
            return card && int(card->Clan) == classId;
        });
    };
    bool const isMainShort = countOf(deckClassId_) < IFormatBehavior::MAIN_CLASS_CARD_MIN_NUM;
    bool const isSubShort = countOf(deckSubClassId_) < IFormatBehavior::SUB_CLASS_CARD_MIN_NUM;
    if (isMainShort) return isSubShort ? ShortageBothClassCards : ShortageMainClassCards;
    return isSubShort ? ShortageSubClassCards : Unknown;
}
bool DeckData::IsUsable(UnusableReason& reason, bool canUseNonPossessionCard) const {
    reason = GetUnusableReason();
    // Waives this one reason only. Since missing cards are reported after maintenance and
    // restriction, those still make the deck unusable.
    if (canUseNonPossessionCard && reason == UnusableReason::NonPossessionCard) reason = UnusableReason::None;
    return reason == UnusableReason::None;
}
bool DeckData::IsUsable(bool canUseNonPossessionCard) const {
    UnusableReason reason;
    return IsUsable(reason, canUseNonPossessionCard);
}

bool DeckData::IsDisplayable() const {
    if (GetUnusableReason() != UnusableReason::None) return false;
    // Besides the server's flag, this compares the cards with the player's current holdings. A
    // deck without a list passes this step.
    return !cardIdList_ || !ContainsNonPossessionCard(*cardIdList_, [](int id) {
        return PlayerHoldings::Current().GetPossessionCardNum(id, true);
    });
}
bool DeckData::ContainsNonPossessionCard(std::span<const int> cardIds,
                                         const std::function<int(int)>& possessionCardNum) {
    std::map<int, int> counts;
    for (int id : cardIds) ++counts[id];
    // Copies are totalled first, because one owned copy doesn't cover two in the deck: for the ids
    // 5, 5, 7 and one owned copy of each, card 5 makes this true.
    return std::any_of(counts.begin(), counts.end(),
                       [&](auto& card) { return card.second > possessionCardNum(card.first); });
}
std::map<int, int> DeckData::GetCardNumDict() const {
    std::map<int, int> counts;
    if (cardIdList_)
        for (int id : *cardIdList_) ++counts[id];
    return counts;
}
// Removes cards of other classes, the sub-class included, and unknown ones. The rest go into a new
// vector, so decks that share the old list don't change. If nothing remains, the list is empty but
// not null, and IsNoCard returns false.
void DeckData::ExtractMainClassAndNeutralCards() {
    if (!cardIdList_) return;
    auto kept = std::make_shared<CardIds>();
    for (int id : *cardIdList_)
        if (auto* const card = Card(id); card && (card->Clan == ClanType::ALL || int(card->Clan) == deckClassId_))
            kept->push_back(id);
    cardIdList_ = std::move(kept);
}

// ---- rotations

std::string DeckData::CreateMyRotationClassName(int classType, const MyRotationInfo& info) {
    return SystemText::Current().Get("MyRotation_ID_02", {ClassCharaPrm::GetNameText(classType), info.LastPackText()});
}
std::string DeckData::GetClassName(int classType, std::string_view rotationId) {
    auto const info = MyRotationAllInfo::Current().Get(rotationId);
    // An id that isn't found, such as that of a deck without a rotation, gives the plain class
    // name.
    return info ? CreateMyRotationClassName(classType, *info) : std::string(ClassCharaPrm::GetNameText(classType));
}
const MyRotationInfo* DeckData::GetMyRotationInfoFromPack(std::string_view packId) const {
    auto& all = MyRotationAllInfo::Current();
    const MyRotationInfo* latest = nullptr;
    // Several rotations can end with the same pack; the highest id wins, and on a tie the later
    // entry.
    for (auto& info : all.MyRotationInfoList)
        if (info->LastPackId == packId && (!latest || IdOf(*info) >= IdOf(*latest))) latest = info.get();
    if (latest) return latest;
    // No rotation ends with this pack, so the earliest one is used; NEMESIS has its own first
    // rotation.
    return deckClassId_ == int(ClanType::NEMESIS) ? all.FirstPackInfoNemesis() : all.FirstPackInfo();
}
const MyRotationInfo* DeckData::GetMyRotationInfoFromCardList() const {
    const MyRotationInfo* latest = nullptr;
    if (!cardIdList_) return latest;
    // Uses the master for MyRotation whatever the deck's own format is.
    auto const master = CardMaster::GetInstance(CardMasterOf(quivel::Format::MyRotation));
    for (int id : *cardIdList_) {
        auto* const card = master ? master->GetCardParameterFromId(id) : nullptr;
        auto* const info = card ? GetMyRotationInfoFromPack(card->CardSetId) : nullptr;
        // The newest card decides: if the cards lead to rotations 12, 15 and 13, the result is 15.
        // Unknown cards are skipped, so a list made up only of those gives null.
        if (info && (!latest || IdOf(*info) >= IdOf(*latest))) latest = info;
    }
    return latest;
}

std::vector<int> SortIDList(std::span<const int> idList, CardMaster::CardMasterId masterId) {
    auto const master = CardMaster::GetInstance(masterId);
    std::vector<std::pair<int, int>> keyed;  // position in the master, id
    for (int id : idList) {
        auto* const card = master ? master->GetCardParameterFromId(id) : nullptr;
        // INT_MAX puts unknown cards at the end. With the positions 20 for card 8, 10 for card 3
        // and none for card 9, the ids 8, 9, 3 become 3, 8, 9.
        keyed.emplace_back(card ? card->SortIndex : INT_MAX, id);
    }
    // Being stable, it leaves unknown cards in their given order; without a master the whole list
    // stays as it was.
    std::stable_sort(keyed.begin(), keyed.end(), [](auto& a, auto& b) { return a.first < b.first; });
    std::vector<int> ids;
    for (auto& [place, id] : keyed) ids.push_back(id);
    return ids;
}
}  // namespace quivel
