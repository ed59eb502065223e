/*
 * Keeps the player's sealed run, whose cards get ids of their own so that they can be counted
 * apart from the normal collection. The answers are read into a SealedData value, and UseSealedRun
 * then registers its cards with the card master, the holdings and the card rules, builds the deck
 * and stores the run in Data::SealedData. SealedData::Forget undoes these registrations and has to
 * run before another run is put in place. Deck updates go the other way, from sealed ids back to
 * the original ones.
 */
#include "net/requests/arena/sealed_tasks.h"

#include <algorithm>
#include <map>

#include "game/player/player_holdings.h"
#include "masterdata/cards/card_rules.h"
#include "net/read.h"
#include "net/requests/account/load_detail.h"

namespace quivel {
using engine::Json;

// ---- ids for the cards of a run

static std::shared_ptr<CardMaster> SealedMaster() { return CardMaster::GetInstance(CardMaster::CardMasterId::Default); }
// Replaces the last digit of the id. The card 12340 becomes 12346, or 12348 as a phantom; if
// IsFoil is set, the card 12341 becomes 12347 or 12349. Throws if the card master isn't there or
// doesn't know the card.
int SealedData::ConvertToSealedCardId(int originalCardId, bool isPhantom) {
    auto const master = SealedMaster();
    auto const* const card = master ? master->GetCardParameterFromId(originalCardId) : nullptr;
    if (!card) throw std::runtime_error("a run has the unknown card " + std::to_string(originalCardId));
    return originalCardId / 10 * 10 + (isPhantom ? 8 : 6) + card->IsFoil;
}
static SealedCardInfo SealedCard(int originalId, bool isPhantom, int own = 0, int used = 0) {
    return {originalId, isPhantom, own, used, SealedData::ConvertToSealedCardId(originalId, isPhantom)};
}
// The ids that RegisterSealedCard has added to the card master. Forget removes exactly these.
static std::vector<int>& Registered() {
    static std::vector<int> ids;
    return ids;
}
static void RegisterSealedCard(const SealedCardInfo& card) {
    auto const master = SealedMaster();
    // A card can be registered again after each answer. Its parameters are added once, but its
    // count is updated each time.
    if (!master->CardExists(card.SealedCardId)) {
        master->RegisterCardParameter(card.SealedCardId, *master->GetCardParameterFromId(card.OriginalCardId));
        Registered().push_back(card.SealedCardId);
    }
    if (card.IsPhantom) CardRules::Current().sealed.phantomCardIds.insert(card.SealedCardId);
    auto& held = PlayerHoldings::Current();
    held.UpdatePossessionCardNum(card.SealedCardId, card.OwnNum);
    // The mark is taken over from the original card, so this must happen before UseSealedRun
    // clears it there.
    if (!card.IsPhantom && held.IsNewCard(card.OriginalCardId)) held.SetIsNewCard(card.SealedCardId, true);
}
void SealedData::Forget() {
    auto const master = SealedMaster();
    // The exchange empties the list, so a second call finds nothing to remove.
    for (int const id : std::exchange(Registered(), {})) {
        if (master) master->UnregisterCardParameter(id);
        PlayerHoldings::Current().UnregisterUserOwnCardData(id);
    }
    // The minimum deck size and the packs in these rules are left alone, as they belong to the
    // event and not to the run.
    auto& rules = CardRules::Current().sealed;
    rules.cards.clear();
    rules.phantomCardIds.clear();
    Data::SealedData.Set({});
}

// ---- run

template <class Number>
static std::vector<int> EachCopy(const std::vector<SealedCardInfo>& cards, int SealedCardInfo::*id, Number number) {
    // Repeats each id as often as number says: counts of 2, 0 and 1 give the first id twice and
    // the third once. Negative counts are raised to 0, because the conversion to size_t would make
    // them huge.
    std::vector<int> ids;
    for (auto const& card : cards) ids.insert(ids.end(), std::size_t(std::max(0, number(card))), card.*id);
    return ids;
}
static int Used(const SealedCardInfo& card) { return card.DeckUsingNum; }
std::vector<int> SealedData::SortedDeckOriginalCardList() const {
    return EachCopy(Cards, &SealedCardInfo::OriginalCardId, Used);
}
// Splits sealed ids into the original ids of the player's own cards and of the phantoms. Repeated
// ids stay repeated, one for each copy, and ids that aren't in the current run are dropped.
void SealedData::GroupByPhantomCard(const std::vector<int>& sealedIds, std::vector<int>& others,
                                    std::vector<int>& phantoms) {
    others.clear(), phantoms.clear();
    for (int const id : sealedIds)
        for (auto const& card : Data::SealedData->Cards)
            if (card.SealedCardId == id) (card.IsPhantom ? phantoms : others).push_back(card.OriginalCardId);
}

// Reads the cards and the deck from an answer.
static void ReadSealedCards(const Json& data, SealedData& run) {
    // Without a list the run keeps the cards it has. Otherwise the list replaces them all, and of
    // two rows with the same sealed id the last one counts.
    if (auto* const list = data.Find("card_list")) {
        std::map<int, SealedCardInfo> cards;
        for (auto& row : list->Items()) {
            auto const card = SealedCard(row["card_id"].ToInt(), row["is_phantom"].ToInt() == 1, row["num"].ToInt(),
                                         row["deck_using_num"].ToInt());
            cards[card.SealedCardId] = card;
        }
        run.Cards.clear();
        for (auto const& [id, card] : cards) run.Cards.push_back(card);
    }
    if (auto* const deck = data.Find("deck_info")) run.IsCompletedDeck = (*deck)["is_completed"].ToBool();
}
// Makes the run the current one. It doesn't remove an earlier run, so callers either pass a
// changed copy of the current run or call Forget first.
static void UseSealedRun(SealedData run) {
    // The offered cards have a count of 0, so they must be registered before the player's cards,
    // whose real counts would otherwise be overwritten.
    for (auto const& offer : run.ClassInfoList)
        for (auto const& card : offer.PublishedCardInfoList) RegisterSealedCard(card);
    for (auto const& card : run.Cards) RegisterSealedCard(card);
    // A loop of its own, because a phantom and an own card can share an original, whose mark must
    // be read before it is cleared.
    for (auto const& card : run.Cards)  // the player sees these cards here first, so they aren't marked as new later
        PlayerHoldings::Current().SetIsNewCard(card.OriginalCardId, false);
    std::vector<int> ids;
    for (auto const& card : run.Cards) ids.push_back(card.SealedCardId);
    ids = SortIDList(ids, CardMaster::CardMasterId::Default);
    // Sorts the cards by the position of their ids in the sorted list.
    std::ranges::sort(run.Cards, {}, [&](auto& card) { return std::ranges::find(ids, card.SealedCardId); });
    // The rules get every owned copy, the deck below only the used ones: with OwnNum 3 and
    // DeckUsingNum 2 the id appears three times here and twice there.
    CardRules::Current().sealed.cards =
        EachCopy(run.Cards, &SealedCardInfo::SealedCardId, [](auto& card) { return card.OwnNum; });

    run.Deck = std::make_shared<DeckData>(Format::Sealed, DeckAttributeType::Invalid);
    run.Deck->SetDeckID(run.EntryId.value_or(0));
    run.Deck->SetDeckClassID(run.SelectedClassId.value_or(0));
    run.Deck->SetDeckSleeveID(Data::Load->data->challengeConfig.SealedSleeveId);
    run.Deck->SetDeckIsComplete(run.IsCompletedDeck);
    run.Deck->SetCardIdList(
        std::make_shared<DeckData::CardIds>(EachCopy(run.Cards, &SealedCardInfo::SealedCardId, Used)));
    Data::SealedData.Set(std::move(run));
}

// Reads a complete run. A null entry means that there is none, and then the old one is forgotten.
void ReadSealedRun(const Json& data) {
    auto const& entry = data["entry_info"];
    if (entry.IsNull()) return SealedData::Forget();
    SealedData run;
    run.EntryId = entry["id"].ToInt();
    run.IsRetired = entry["is_retire"].ToInt() == 1;
    auto const& chosen = entry["selected_class"];
    if (!chosen.IsNull()) run.SelectedClassId = chosen.ToInt();
    if (auto* const offers = data.Find("candidate_class"))
        for (auto& row : offers->Items())
            run.ClassInfoList.push_back(
                {row["class"].ToInt(),
                 {SealedCard(row["card_id_1"].ToInt(), true), SealedCard(row["card_id_2"].ToInt(), true)}});
    ReadSealedCards(data, run);
    if (auto* const battles = data.Find("battle_results"))
        for (int const result : ReadNumbers((*battles)["result_list"])) run.BattleResultList.push_back(result == 1);
    auto* const leader = run.SelectedClassId ? entry.Find("leader_skin_id") : nullptr;
    int const skin = leader ? leader->ToInt() : 0;

    // The old run goes only now, because the reading above can throw, for instance on an unknown
    // card. It must go before UseSealedRun, or the new registrations would be removed.
    SealedData::Forget();
    auto& classes = PlayerHoldings::Current().GetClassPrmDictionary();
    // A skin of 0 leaves the leader of the class as it is.
    if (auto const own = classes.find(run.SelectedClassId.value_or(0)); skin && own != classes.end())
        own->second.currentCharaId = skin;
    UseSealedRun(std::move(run));
}
// Continues the current run with the chosen class. The class comes from the request, the opened
// cards and rewards from the answer.
void ReadSealedClass(const Json& data, const int& classId) {
    auto run = *Data::SealedData;
    run.SelectedClassId = classId;
    run.GachaCardList.clear();
    for (auto& row : data["cards"].Items())
        run.GachaCardList.push_back(
            {.card_id = SealedData::ConvertToSealedCardId(row["card_id"].ToInt(), row["is_phantom"].ToInt() == 1),
             .rarity = row["rarity"].ToInt()});
    if (auto* const rewards = data.Find("rewards"))
        for (auto& row : rewards->Items()) run.GachaSupplyList.emplace_back(row);
    run.IsSpecialEffect = data.Get("is_special_effect", false);
    ReadSealedCards(data, run);
    UseSealedRun(std::move(run));
}
void ReadSealedDeck(const Json& data) {
    auto run = *Data::SealedData;
    ReadSealedCards(data, run);
    UseSealedRun(std::move(run));
}
// Blocks each card under all its ids: 12340 also adds 12346 and 12348, so its sealed forms are
// covered as well.
void ReadSealedMaintenance(const Json& data) {
    std::vector<int> ids;
    for (auto& row : data["maintenance_card_list"].Items()) {
        int const id = row["card_id"].ToInt();
        ids.insert(ids.end(),
                   {id, SealedData::ConvertToSealedCardId(id, false), SealedData::ConvertToSealedCardId(id, true)});
    }
    PlayerHoldings::Current().SetMaintenanceCardIds(std::move(ids));
}
// Sends the original ids as two lists, own cards first: 12346, 12346 and 12348 become [[12340,
// 12340], [12340]]. The ids are looked up in the current run, so it must be loaded.
TaskPtr SealedUpdateDeckTask(const std::vector<int>& sealedCardIds) {
    constexpr Request<void(Json)> update{
        ApiType::ArenaSealedUpdateDeck, {"card_id_array"}, [](const Json& data, const Json&) { ReadSealedDeck(data); }};
    std::vector<int> own, lent;
    SealedData::GroupByPhantomCard(sealedCardIds, own, lent);
    return update(Json::Array{own, lent});
}

// ---- end of the run

static std::vector<ReceivedReward> ReadSealedRewards(const Json& data) {
    std::vector<ReceivedReward> rewards;
    for (auto& row : data["rewards"].Items()) rewards.emplace_back(row);
    return rewards;
}
SealedEnd ReadSealedEnd(const Json& data) {
    SealedEnd end;
    // Each candidate is listed once, in the order of its first appearance: 5, 7, 5 gives 5, 7.
    for (int const id : ReadNumbers(data["acquire_phantom_cards"]))
        if (!std::ranges::count(end.RewardCardCandidates, id)) end.RewardCardCandidates.push_back(id);
    end.RewardList = ReadSealedRewards(data);
    return end;
}
std::vector<ReceivedReward> ReadSealedCard(const Json& data, const int&, const bool&) {
    return ReadSealedRewards(data);
}
}  // namespace quivel
