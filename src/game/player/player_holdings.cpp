/*
 * Keeps the counts of owned and borrowed cards, the leader classes and the cards in maintenance.
 * Owned and borrowed cards live in separate maps, and a merged map is built only when someone asks
 * for both. Each map is changed through its own Change(), which raises a version number; the
 * merged map relies on this to notice that it is outdated. After the first call of Current(),
 * changes that PlayerStaticData reports also arrive here.
 */
#include "game/player/player_holdings.h"

#include <algorithm>
#include <climits>
#include <stdexcept>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/data/numbers.h"
#include "masterdata/player_static_data.h"

namespace quivel {
namespace {
// Unlike operator[], this adds no entry for an unknown card.
int Find(const CardCounts& cards, int cardId) {
    auto const card = cards.find(cardId);
    return card == cards.end() ? 0 : card->second;
}
// The sum is made in 64 bits and cut at INT_MAX: 2147483000 + 1000 gives 2147483647 instead of
// overflowing.
int AddUp(int a, int b) { return static_cast<int>(std::min<std::int64_t>(std::int64_t(a) + b, INT_MAX)); }

const CardParameter* Card(CardMaster::CardMasterId master, int cardId) {
    auto const cards = CardMaster::GetInstance(master);
    return cards ? cards->GetCardParameterFromId(cardId) : nullptr;
}
}  // namespace

void SpotCardData::SetSpotCardData(const engine::Json& spotCards) {
    if (spotCards.Size() == 0) return;
    // The new list replaces the old one, it is not merged into it. Keys that are no numbers are
    // skipped.
    auto& cards = Change();
    cards.clear();
    for (auto& [id, count] : spotCards.Members())
        if (auto const cardId = ParseInt(id)) cards[*cardId] = count.ToInt();
}
int SpotCardData::GetSpotCardNum(int cardId) const { return Find(cards_, cardId); }
CardCounts SpotCardData::CreateDictionaryIncludingSpotCard(CardCounts source) const {
    // Counts are added, and a card that is only borrowed starts from 0. Owned {5: 2} and borrowed
    // {5: 1, 9: 3} give {5: 3, 9: 3}. source is a copy, so the caller's map stays as it is.
    for (auto& [id, count] : cards_) source[id] += count;
    return source;
}

PlayerHoldings& PlayerHoldings::Current() {
    static PlayerHoldings holdings;
    // Being static, this subscribes once, on the first call, and stays subscribed. Both kinds of
    // borrowed cards end up in the same map.
    static auto const follows =
        PlayerStaticData::OnGoodsChanged().Follow([](UserGoods::Type type, std::int64_t id, int num) {
            using enum UserGoods::Type;
            if (type == Card) holdings.UpdateUserOwnCardData(static_cast<int>(id), num);
            if (type == SpotCard || type == SpotCardOnlyLatestCardPack)
                holdings.SpotCardData.SetSpotCardNum(static_cast<int>(id), num);
        });
    return holdings;
}

// The result refers to a member. The next change can alter or destroy that map, so copy it if it
// must last longer.
const CardCounts& PlayerHoldings::GetUserOwnCardData(bool isIncludingSpotCard) const {
    if (!isIncludingSpotCard || !SpotCardData.ExistsSpotCard()) return cards_;
    // Two things make the merged map outdated. A change of owned cards resets it in Change(), and
    // a change of borrowed cards shows in their version.
    if (!all_ || allVersion_ != SpotCardData.Version()) {
        all_ = SpotCardData.CreateDictionaryIncludingSpotCard(cards_);
        allVersion_ = SpotCardData.Version();
    }
    return *all_;
}
std::vector<int> PlayerHoldings::GetPossessionCardIdList(bool isIncludingSpotCard) const {
    std::vector<int> ids;
    // Cards with 0 copies are listed too, for example after RemovePossessionCard.
    for (auto& [id, count] : GetUserOwnCardData(isIncludingSpotCard)) ids.push_back(id);
    return ids;
}
int PlayerHoldings::GetPossessionCardNum(int cardId, bool isIncludingSpotCard) const {
    return Find(cards_, cardId) + (isIncludingSpotCard ? SpotCardData.GetSpotCardNum(cardId) : 0);
}
bool PlayerHoldings::HasPossesionCardInfo(int cardId, bool isIncludingSpotCard) const {
    // Asks whether the card is known, not whether there are copies, so an entry with 0 copies
    // counts.
    return cards_.contains(cardId) || (isIncludingSpotCard && SpotCardData.ExistsSpotCard(cardId));
}
int PlayerHoldings::GetPossessionBaseCardNum(int baseCardId, bool isIncludingSpotCard, CardMasterId master) const {
    return GetPossessionBaseCardNum(baseCardId, GetUserOwnCardData(isIncludingSpotCard), master);
}
int PlayerHoldings::GetPossessionBaseCardNum(int baseCardId, const CardCounts& cardPool, CardMasterId master) {
    int sum = 0;
    for (auto& [id, count] : cardPool)
        if (auto* const card = Card(master, id); card && card->BaseCardId == baseCardId) sum = AddUp(sum, count);
    return sum;
}
CardCounts PlayerHoldings::GetPossessionBaseCardDictionary(bool isIncludingSpotCard, CardMasterId master) const {
    CardCounts sums;
    for (auto& [id, count] : GetUserOwnCardData(isIncludingSpotCard))
        if (auto* const card = Card(master, id)) sums[card->BaseCardId] = AddUp(sums[card->BaseCardId], count);
    return sums;
}
void PlayerHoldings::RemovePossessionCard(int cardId) {
    // The check keeps an unknown card from being added with 0 copies.
    if (cards_.contains(cardId)) Change()[cardId] = 0;
}
void PlayerHoldings::RegisterUserOwnCardData(int cardId, int num) {
    // If the card is known, its old count stays. The version has gone up even then, because
    // Change() runs before the insertion fails.
    if (!Change().emplace(cardId, num).second)
        throw std::invalid_argument("card " + std::to_string(cardId) + " is owned already");
}
void PlayerHoldings::UpdateUserOwnCardData(int cardId, int num) {
    // This must run before the next line adds the card. The first update of card 7 marks it as
    // new, the second one clears the mark.
    newCards_[cardId] = !cards_.contains(cardId);
    Change()[cardId] = num;
}
bool PlayerHoldings::IsNewCard(int cardId) const {
    auto const mark = newCards_.find(cardId);
    return mark != newCards_.end() && mark->second;
}

void PlayerHoldings::SetMaintenanceCardIds(const engine::Json& list) {
    maintenanceCardIds_.clear();
    for (auto& card : list.Items()) maintenanceCardIds_.push_back(card["card_id"].ToInt());
}
bool PlayerHoldings::IsMaintenanceCard(int cardId) const {
    return std::find(maintenanceCardIds_.begin(), maintenanceCardIds_.end(), cardId) != maintenanceCardIds_.end();
}

void PlayerHoldings::SetClassPrm(const engine::Json& userClassCharaList, const engine::Json& userRankMatchList) {
    // Collected separately and swapped in at the end, so classes that are not in the new list
    // disappear.
    std::map<int, ClassCharaPrm> classes;
    for (auto& row : userClassCharaList.Items()) {
        int const classId = row["class_id"].ToInt();
        if (!CardBasePrm::ClanTypeIsUseable(ClanType(classId))) continue;
        ClassCharaPrm prm;
        prm.SetParamWithUserClassJson(row);
        for (auto& match : userRankMatchList.Items()) {
            // A class without a match row keeps the default numbers. With several rows the last
            // one counts.
            if (match["class_id"].ToInt() != classId) continue;
            prm.ClassCharaWin = match["win"].ToInt();
            prm.ClassCharaBattleCount = match["match_count"].ToInt();
        }
        // emplace doesn't replace anything, so the first row of a class stays and a second one is
        // only logged.
        if (!classes.emplace(classId, std::move(prm)).second)
            engine::LogError("Class " + std::to_string(classId) + " was sent twice");
    }
    classes_ = std::move(classes);
}
const ClassCharacterMasterData* PlayerHoldings::GetCharaPrmByClassId(int classId, bool isCurrentChara) const {
    auto const prm = classes_.find(classId);
    if (prm == classes_.end()) return nullptr;
    return isCurrentChara ? prm->second.CurrentCharaData() : prm->second.DefaultCharaData();
}
}  // namespace quivel
