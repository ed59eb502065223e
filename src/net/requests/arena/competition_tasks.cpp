/*
 * Reads the answers to the requests of a competition and keeps the shared CompetitionData in step
 * with them. The lobby answer replaces that state as a whole, while the answers to entry, join and
 * deck move its EntryStatus on to NotChallenge, NotRegistDeck and InBattle. The search for an
 * opponent records in IsRankMatching which path it has to use, and the report of a finished battle
 * reads the same flag, so that both go to paths of the same kind.
 */
#include "net/requests/arena/competition_tasks.h"

#include "framework/util/player_prefs_wrapper.h"

namespace quivel {
using engine::Json;
using Entry = ArenaCompetition::EntryStatusType;
using Freebie = ArenaCompetition::FreebieStatusType;

static ArenaCompetition& Competition() { return Data::ArenaData->CompetitionData; }

CompetitionLobbyData ReadCompetitionRun(const Json& data) {
    ArenaCompetition now(data["competition_info"]);
    auto const& results = data["battle_results"];
    CompetitionLobbyData run{.MaxWinCount = data["max_win_count"].ToInt(),
                             .MaxLoseCount = data["max_lose_count"].ToInt(),
                             .WinCount = results.Get("win_count", 0),
                             .LoseCount = results.Get("lose_count", 0),
                             .Deck = std::make_shared<DeckData>(now.DeckFormat, DeckAttributeType::Invalid),
                             .FreebieFinishDialogType =
                                 CompetitionLobbyData::FreebieFinishDialog(data["freebie_finish_dialog_type"].ToInt()),
                             .HaveAnyReward = data["has_win_reward"].ToBool()};
    run.Deck->Initialize(data["user_deck"][0]);
    run.Deck->SetDeckID(data["entry_info"]["id"].ToInt());
    now.DeckList = {run.Deck};
    // The shared state is replaced last, so a read that throws above leaves the old one in place.
    Competition() = std::move(now);
    return run;
}

void ReadCompetitionEntry(const Json& data, const eARENA_PAY&) {
    Competition().SetRestChallangeCountByEntry(data);
    // A status past NotEntry stays as it is, and then the entry changes just the count.
    if (Competition().EntryStatus == Entry::NotEntry) Competition().SetEntryStatus(Entry::NotChallenge);
}
void ReadCompetitionFee(const Json& data, const eARENA_PAY& way) {
    ReadCompetitionEntry(data, way);
    // From here on ReadCompetitionJoin takes joins off the count.
    Competition().FreebieStatus = Freebie::PermanentEntryDone;
    Competition().IsRewardReceived = true;
}
// Free battles don't count as a run.
void ReadCompetitionJoin(const Json&) {
    auto& now = Competition();
    PlayerPrefsWrapper::SetValue(PlayerPrefsWrapper::COMPETITION_JOIN_BUTTON_LATEST_ID, now.CompetitionId);
    // The answer isn't read, so the count is lowered here: with 3 left, a join after the fee
    // leaves 2.
    if (now.FreebieStatus == Freebie::PermanentEntryDone) --now.RestChallangeCount;
    now.SetEntryStatus(Entry::NotRegistDeck);
}
void ReadCompetitionDeck(const Json&, const std::string&, const bool&) {
    Competition().SetEntryStatus(Entry::InBattle);
}
std::vector<ReceivedReward> ReadCompetitionEnd(const Json& data) {
    std::vector<ReceivedReward> rewards;
    if (auto* const told = data.Find("rewards"))
        for (auto& row : told->Items()) rewards.emplace_back(row);
    return rewards;
}

// A new search starts with the usual path.
DoMatchingTask CompetitionDoMatchingTask(const DoMatchingTaskParam& asked) {
    // Later requests of the same search keep the flag, or a search that has switched paths would
    // fall back to the usual one.
    if (asked.need_init && asked.log == DoMatchingTaskParam::FIRST) Competition().IsRankMatching = false;
    auto const path = Competition().IsRankMatching ? ApiType::CompetitionBattleDoMatchingRankMatch
                                                   : ApiType::CompetitionBattleDoMatching;
    auto const task = DoMatchingTaskAt(path, asked);
    // The lambda holds the former reader and calls it first. The path of this task is already
    // chosen, so a retry answer takes effect with the next task made here.
    task->read = [read = task->read](const Json& data) {
        auto answer = read(data);
        if (answer.matchingState == DoMatchingResult::COMPETITION_BATTLE_MATCHING_RETRY)
            Competition().IsRankMatching = true;
        return answer;
    };
    return task;
}
std::shared_ptr<BaseTask> CompetitionBattleFinishTask(const BattleFinishParam& told, bool /*isAgainstComputer*/) {
    auto const path =
        Competition().IsRankMatching ? ApiType::CompetitionBattleFinishRankMatch : ApiType::CompetitionBattleFinish;
    return MatchFinishTaskAt(path, Data::ArenaBattleFinish, battle::BattleType::Competition, told);
}
}  // namespace quivel
