// The requests of a competition. They bring Data::ArenaData->CompetitionData up to date, and come in this order: entry
// (free), join, deck, battles; after the free ones the fee; and in the end what his best run is worth.
#pragma once
#include "net/requests/arena/arena_data.h"
#include "net/requests/battle/match_tasks.h"

namespace quivel {
// A run; of the event itself the record of the arena knows.
struct CompetitionLobbyData {
    enum class FreebieFinishDialog { NotShow, Victory, Lose };  // his free battles have just ended
    int MaxWinCount = 0, MaxLoseCount = 0, WinCount = 0, LoseCount = 0;
    DeckPtr Deck;
    FreebieFinishDialog FreebieFinishDialogType = FreebieFinishDialog::NotShow;
    bool HaveAnyReward = false;
    bool IsTournamentWin() const { return WinCount >= MaxWinCount; }
    bool IsEnableBattle() const { return !IsTournamentWin() && LoseCount < MaxLoseCount; }
};
CompetitionLobbyData ReadCompetitionRun(const engine::Json&);
inline constexpr Request<CompetitionLobbyData()> CompetitionLobbyInfoTask{
    ApiType::CompetitionLobbyInfo, {}, ReadCompetitionRun};

// Refused once it is over: whoever is led there from elsewhere at home asks first.
inline constexpr Request<void()> CompetitionCheckPeriodTask{ApiType::CompetitionCheckPeriod};

void ReadCompetitionEntry(const engine::Json&, const eARENA_PAY&);
void ReadCompetitionFee(const engine::Json&, const eARENA_PAY&);
void ReadCompetitionJoin(const engine::Json&);
void ReadCompetitionDeck(const engine::Json&, const std::string&, const bool&);
inline constexpr Request<void(eARENA_PAY)> CompetitionEntryTask{
    ApiType::CompetitionEntry, {"consume_item_type"}, ReadCompetitionEntry, spending};
inline constexpr Request<void(eARENA_PAY)> CompetitionPermanentEntryTask{
    ApiType::CompetitionPermanentEntry, {"consume_item_type"}, ReadCompetitionFee, spending};
inline constexpr Request<void()> CompetitionJoinTask{ApiType::CompetitionJoin, {}, ReadCompetitionJoin};
inline constexpr Request<void(std::string, bool)> CompetitionRegisterDeckTask{
    ApiType::CompetitionRegisterDeck, {"deck_no_list", "is_published"}, ReadCompetitionDeck};

// The end of a run. What it brings is told once all his runs are over.
std::vector<ReceivedReward> ReadCompetitionEnd(const engine::Json&);
inline constexpr Request<std::vector<ReceivedReward>()> CompetitionRetireTask{
    ApiType::CompetitionRetire, {}, ReadCompetitionEnd, spending};
inline constexpr Request<std::vector<ReceivedReward>()> CompetitionFinishTask{
    ApiType::CompetitionFinish, {}, ReadCompetitionEnd, spending};

// Whoever finds nobody at first looks on among the others.
DoMatchingTask CompetitionDoMatchingTask(const DoMatchingTaskParam&);
std::shared_ptr<BaseTask> CompetitionBattleFinishTask(const BattleFinishParam&, bool isAgainstComputer = false);
}  // namespace quivel
