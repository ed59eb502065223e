// Requests of a competition. They update Data::ArenaData->CompetitionData. They are sent in this order: free entry,
// join, deck, battles, then the fee for further runs, and finally the reward for the best run.
#pragma once
#include "net/requests/arena/arena_data.h"
#include "net/requests/battle/match_tasks.h"

namespace quivel {
// The current run. Data::ArenaData has the event itself.
struct CompetitionLobbyData {
    enum class FreebieFinishDialog { NotShow, Victory, Lose };  // the free battles have just ended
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

// Fails if the event is over. Call it before opening the event from other parts of the home screen.
inline constexpr Request<void()> CompetitionCheckPeriodTask{ApiType::CompetitionCheckPeriod};

void ReadCompetitionEntry(const engine::Json&, const eARENA_PAY&);
void ReadCompetitionFee(const engine::Json&, const eARENA_PAY&);
void ReadCompetitionJoin(const engine::Json&);
void ReadCompetitionDeck(const engine::Json&, const std::string&, const bool&);
inline constexpr Request<void(eARENA_PAY)> CompetitionEntryTask{
    ApiType::CompetitionEntry, {"consume_item_type"}, ReadCompetitionEntry};
inline constexpr Request<void(eARENA_PAY)> CompetitionPermanentEntryTask{
    ApiType::CompetitionPermanentEntry, {"consume_item_type"}, ReadCompetitionFee};
inline constexpr Request<void()> CompetitionJoinTask{ApiType::CompetitionJoin, {}, ReadCompetitionJoin};
inline constexpr Request<void(std::string, bool)> CompetitionRegisterDeckTask{
    ApiType::CompetitionRegisterDeck, {"deck_no_list", "is_published"}, ReadCompetitionDeck};

// End a run. Rewards are returned after the last one.
std::vector<ReceivedReward> ReadCompetitionEnd(const engine::Json&);
inline constexpr Request<std::vector<ReceivedReward>()> CompetitionRetireTask{
    ApiType::CompetitionRetire, {}, ReadCompetitionEnd};
inline constexpr Request<std::vector<ReceivedReward>()> CompetitionFinishTask{
    ApiType::CompetitionFinish, {}, ReadCompetitionEnd};

// If the search finds nobody at first, it continues among other players.
DoMatchingTask CompetitionDoMatchingTask(const DoMatchingTaskParam&);
std::shared_ptr<BaseTask> CompetitionBattleFinishTask(const BattleFinishParam&, bool isAgainstComputer = false);
}  // namespace quivel
