// A run with a sealed deck, whose card packs are opened only for it. Each of its cards gets its own id in the card
// master, beside the real card. So lists and the deck editor can show them like other cards. Forget removes these ids
// again.
#pragma once
#include <optional>
#include <utility>

#include "net/requests/arena/arena_data.h"
#include "net/requests/request.h"
#include "net/requests/shop/pack_tasks.h"

namespace quivel {
struct SealedCardInfo {
    int OriginalCardId = 0;
    bool IsPhantom = false;            // lent for this run
    int OwnNum = 0, DeckUsingNum = 0;  // copies in the run, and copies in its deck
    int SealedCardId = 0;              // calculated from OriginalCardId and IsPhantom
};
struct SealedClassInfo {
    int ClassId = 0;
    std::vector<SealedCardInfo> PublishedCardInfoList;  // cards that the player gets with this class
};

struct SealedData {
    static constexpr int BATTLE_MAX_NUM = 5;
    static constexpr std::int64_t PHANTOM_CARD_SLEEVE_ID = 5070001;

    std::optional<int> EntryId, SelectedClassId;  // none: no run, or no class chosen
    std::vector<SealedClassInfo> ClassInfoList;
    std::vector<CardPack> GachaCardList;  // packs that were just opened
    std::vector<ReceivedReward> GachaSupplyList;
    bool IsSpecialEffect = false, IsRetired = false, IsCompletedDeck = false;
    std::vector<bool> BattleResultList;
    std::vector<SealedCardInfo> Cards;  // all cards of the run, sorted like the collection
    quivel::DeckPtr Deck;               // uses SealedCardId
    bool IsKept = false;                // the next screen can use this data without a request

    std::vector<int> SortedDeckOriginalCardList() const;

    static int ConvertToSealedCardId(int originalCardId, bool isPhantom);  // the card must exist in the card master
    // Converts to real card ids, and separates owned and lent cards.
    static void GroupByPhantomCard(const std::vector<int>& sealedIds, std::vector<int>& others,
                                   std::vector<int>& phantoms);
    static void Forget();
};
namespace Data {
inline Slot<quivel::SealedData> SealedData;
}  // namespace Data

void ReadSealedRun(const engine::Json&);
void ReadSealedClass(const engine::Json&, const int& classId);
void ReadSealedDeck(const engine::Json&);
void ReadSealedMaintenance(const engine::Json&);
inline constexpr Request<void()> SealedTopTask{ApiType::ArenaSealedTop, {}, ReadSealedRun};
inline constexpr Request<void(int)> SealedSelectClassTask{
    ApiType::ArenaSealedSelectClass, {"class_id"}, ReadSealedClass};
inline constexpr Request<void()> SealedGetMaintCardListTask{
    ApiType::ArenaSealedGetMaintCardList, {}, ReadSealedMaintenance};
TaskPtr SealedUpdateDeckTask(const std::vector<int>& sealedCardIds);

// Both end the battles of a run. The run ends when the player has chosen one of the lent cards to keep.
struct SealedEnd {
    std::vector<int> RewardCardCandidates;  // empty: the run has ended
    std::vector<ReceivedReward> RewardList;
};
SealedEnd ReadSealedEnd(const engine::Json&);
std::vector<ReceivedReward> ReadSealedCard(const engine::Json&, const int& cardId, const bool& isRetired);
inline constexpr Request<SealedEnd()> SealedFinishTask{ApiType::ArenaSealedFinish, {}, ReadSealedEnd};
inline constexpr Request<SealedEnd()> SealedRetireTask{ApiType::ArenaSealedRetire, {}, ReadSealedEnd};
inline constexpr Request<std::vector<ReceivedReward>(int, bool)> SealedSelectPhantomCardTask{
    ApiType::ArenaSealedSelectPhantomCard, {"select_card_id", "is_retire"}, ReadSealedCard};
}  // namespace quivel
