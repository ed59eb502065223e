// Requests of the Grand Prix. All except the lists of decks update Data::ArenaData->ColosseumData. They are sent in
// this order: fee, entry, deck or draft, run and battles, reward.
#pragma once
#include "net/requests/arena/arena_data.h"
#include "net/requests/battle/match_tasks.h"

namespace quivel {
// ---- event and entry
void ReadColosseumFee(const engine::Json&);
void ReadColosseumDetail(const engine::Json&);
void ReadColosseumEntry(const engine::Json&, const int&, const eARENA_PAY&);
inline constexpr Request<void()> ColosseumEntryInfoTask{ApiType::ColosseumEntryInfo, {}, ReadColosseumFee};
inline constexpr Request<void()> ColosseumDetailTask{ApiType::ColosseumDetail, {}, ReadColosseumDetail};
inline constexpr Request<void(int, eARENA_PAY)> ColosseumEntryTask{// the first argument is ServerRoundId
                                                                   ApiType::ColosseumEntry,
                                                                   {"now_round_id", "consume_item_type"},
                                                                   ReadColosseumEntry};

// ---- deck of the run; some rules lend one
std::vector<DeckPtr> ReadHOFDecks(const engine::Json&);
std::vector<DeckPtr> ReadWindFallDecks(const engine::Json&);
inline constexpr Request<std::vector<DeckPtr>()> ColosseumHOFDeckInfoTask{
    ApiType::ColosseumHOFDeckInfo, {}, ReadHOFDecks};
inline constexpr Request<std::vector<DeckPtr>()> ColosseumWindFallDeckInfoTask{
    ApiType::ColosseumWindFallDeckInfo, {}, ReadWindFallDecks};
TaskPtr ColosseumDeckEntry(ArenaColosseum::eRule, int deckNo, bool isPublished);

// ---- draft
void ReadColosseumLeaders(const engine::Json&);
void ReadColosseumDraft(const engine::Json&);
void ReadColosseumChoice(const engine::Json&, const int&);
inline constexpr Request<void()> ColosseumTwoPickClassInitTask{
    ApiType::ColosseumTwoPickClassInit, {}, ReadColosseumLeaders};
inline constexpr Request<void()> ColosseumTwoPickCardGetTask{ApiType::ColosseumTwoPickCardGet, {}, ReadColosseumDraft};
inline constexpr Request<void(int)> ColosseumTwoPickClassSetTask{
    ApiType::ColosseumTwoPickClassSet, {"class_id"}, ReadColosseumChoice};
inline constexpr Request<void(int)> ColosseumTwoPickClassSetTaskForChaos{
    ApiType::ColosseumTwoPickClassSet, {"chaos_id"}, ReadColosseumChoice};
inline constexpr Request<void(int)> ColosseumTwoPickCardSetTask{
    ApiType::ColosseumTwoPickCardSet, {"selected_id"}, ReadColosseumChoice};

// ---- run; the last two requests end it
void ReadColosseumRun(const engine::Json&);
void ReadColosseumRetirement(const engine::Json&);
void ReadColosseumEnd(const engine::Json&);
inline constexpr Request<void()> ColosseumTopTask{ApiType::ColosseumTop, {}, ReadColosseumRun};
inline constexpr Request<void()> ColosseumRetireTask{ApiType::ColosseumRetireNormalRound, {}, ReadColosseumRetirement};
inline constexpr Request<void()> ColosseumFinishAttachedRewardTask{
    ApiType::ColosseumFinishAttachedReward, {}, ReadColosseumEnd};

// ---- battles; if the search finds nobody at first, it continues among other players
DoMatchingTask ColosseumDoMatchingTask(const DoMatchingTaskParam&);
std::shared_ptr<BaseTask> ColosseumBattleFinishTask(const BattleFinishParam&, bool isAgainstComputer = false);
}  // namespace quivel
