// The colosseum's requests. All but the lists of decks bring Data::ArenaData->ColosseumData up to date: what it costs,
// where the player stands, his run. They come in this order: fee, entry, deck (or draft), then the run with its battles,
// and in the end what is in its box.
#pragma once
#include "net/requests/arena/arena_data.h"
#include "net/requests/battle/match_tasks.h"

namespace quivel {
// ---- the event, and his way into it
void ReadColosseumFee(const engine::Json&);
void ReadColosseumDetail(const engine::Json&);
void ReadColosseumEntry(const engine::Json&, const int&, const eARENA_PAY&);
inline constexpr Request<void()> ColosseumEntryInfoTask{ApiType::ColosseumEntryInfo, {}, ReadColosseumFee};
inline constexpr Request<void()> ColosseumDetailTask{ApiType::ColosseumDetail, {}, ReadColosseumDetail};
inline constexpr Request<void(int, eARENA_PAY)> ColosseumEntryTask{// the round: ServerRoundId
                                                                   ApiType::ColosseumEntry,
                                                                   {"now_round_id", "consume_item_type"},
                                                                   ReadColosseumEntry,
                                                                   spending};

// ---- the deck of his run. Some rules lend one.
std::vector<DeckPtr> ReadHOFDecks(const engine::Json&);
std::vector<DeckPtr> ReadWindFallDecks(const engine::Json&);
inline constexpr Request<std::vector<DeckPtr>()> ColosseumHOFDeckInfoTask{
    ApiType::ColosseumHOFDeckInfo, {}, ReadHOFDecks};
inline constexpr Request<std::vector<DeckPtr>()> ColosseumWindFallDeckInfoTask{
    ApiType::ColosseumWindFallDeckInfo, {}, ReadWindFallDecks};
TaskPtr ColosseumDeckEntry(ArenaColosseum::eRule, int deckNo, bool isPublished);

// ---- or its draft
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

// ---- his run. The last two end it.
void ReadColosseumRun(const engine::Json&);
void ReadColosseumRetirement(const engine::Json&);
void ReadColosseumEnd(const engine::Json&);
inline constexpr Request<void()> ColosseumTopTask{ApiType::ColosseumTop, {}, ReadColosseumRun};
inline constexpr Request<void()> ColosseumRetireTask{
    ApiType::ColosseumRetireNormalRound, {}, ReadColosseumRetirement, spending};
inline constexpr Request<void()> ColosseumFinishAttachedRewardTask{
    ApiType::ColosseumFinishAttachedReward, {}, ReadColosseumEnd, spending};

// ---- its battles. Whoever finds nobody at first looks on among the others.
DoMatchingTask ColosseumDoMatchingTask(const DoMatchingTaskParam&);
std::shared_ptr<BaseTask> ColosseumBattleFinishTask(const BattleFinishParam&, bool isAgainstComputer = false);
}  // namespace quivel
