// A run with a sealed deck: its packs are opened for it alone. Each card of the run stands in the card master beside the
// real one, under an id of its own, so that lists and the deck editor show it like any other. That lasts as long as the
// run is known here: Forget takes all of them out again.
#pragma once
#include <optional>
#include <utility>

#include "net/requests/arena/arena_data.h"
#include "net/requests/request.h"
#include "net/requests/shop/pack_tasks.h"

namespace quivel {
struct SealedCardInfo {
    int OriginalCardId = 0;
    bool IsPhantom = false;            // only lent
    int OwnNum = 0, DeckUsingNum = 0;  // copies in the run, and in its deck
    int SealedCardId = 0;              // follows from the first two
};
struct SealedClassInfo {
    int ClassId = 0;
    std::vector<SealedCardInfo> PublishedCardInfoList;  // cards that come with it
};

struct SealedData {
    static constexpr int BATTLE_MAX_NUM = 5;
    static constexpr std::int64_t PHANTOM_CARD_SLEEVE_ID = 5070001;

    std::optional<int> EntryId, SelectedClassId;  // none: he has no run, no class
    std::vector<SealedClassInfo> ClassInfoList;
    std::vector<CardPack> GachaCardList;  // what has just been opened
    std::vector<ReceivedReward> GachaSupplyList;
    bool IsSpecialEffect = false, IsRetired = false, IsCompletedDeck = false;
    std::vector<bool> BattleResultList;
    std::vector<SealedCardInfo> Cards;  // all of the run, in the collection's order
    quivel::DeckPtr Deck;               // of their ids here
    bool IsKept = false;                // the next screen goes on with it, and needn't ask

    std::vector<int> SortedDeckOriginalCardList() const;

    static int ConvertToSealedCardId(int originalCardId, bool isPhantom);  // of a card that the master knows
    // The real cards of the run's ids: his own, and lent ones.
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
    ApiType::ArenaSealedSelectClass, {"class_id"}, ReadSealedClass, spending};
inline constexpr Request<void()> SealedGetMaintCardListTask{
    ApiType::ArenaSealedGetMaintCardList, {}, ReadSealedMaintenance};
TaskPtr SealedUpdateDeckTask(const std::vector<int>& sealedCardIds);

// Both end the run's battles. It lasts until he has chosen one of the cards that he may keep.
struct SealedEnd {
    std::vector<int> RewardCardCandidates;  // none: all is over
    std::vector<ReceivedReward> RewardList;
};
SealedEnd ReadSealedEnd(const engine::Json&);
std::vector<ReceivedReward> ReadSealedCard(const engine::Json&, const int& cardId, const bool& isRetired);
inline constexpr Request<SealedEnd()> SealedFinishTask{ApiType::ArenaSealedFinish, {}, ReadSealedEnd, spending};
inline constexpr Request<SealedEnd()> SealedRetireTask{ApiType::ArenaSealedRetire, {}, ReadSealedEnd, spending};
inline constexpr Request<std::vector<ReceivedReward>(int, bool)> SealedSelectPhantomCardTask{
    ApiType::ArenaSealedSelectPhantomCard, {"select_card_id", "is_retire"}, ReadSealedCard, spending};
}  // namespace quivel
