// Looking for an opponent, and telling how the battle against him has ended. Ranked and free battles ask by other paths
// in each format; battles of other kinds have rows of the same forms.
#pragma once
#include <cstdint>
#include <string>

#include "net/requests/battle/match_finish.h"

namespace quivel {
// What came of one question for an opponent.
enum class DoMatchingResult {
    NONE,
    RC_BATTLE_MATCHING_ILLEGAL = 3001,
    RC_BATTLE_MATCHING_RETRY,
    RC_BATTLE_MATCHING_WAITING,
    RC_BATTLE_MATCHING_SUCCEEDED,
    RC_BATTLE_MATCHING_RETRY_PERIOD_ERROR,
    RC_BATTLE_MATCHING_INIT,
    RC_BATTLE_MATCHING_SUCCEEDED_OWNER,
    COLOSSEUM_BATTLE_MATCHING_RETRY,
    RC_BATTLE_MATCHING_IN_BATTLE_PHASE,
    AI_BATTLE_MATCHING_SUCCEEDED = 3011,
    COMPETITION_BATTLE_MATCHING_RETRY,
    RC_BATTLE_MATCHING_NOT_JOINED_GATHERING = 5304,
    RC_BATTLE_MATCHING_GATHERING_BATTLE_END = 5311,
    RC_BATTLE_MATCHING_DISABLE_ROOM_ID = 5315,
    RC_BATTLE_MATCHING_NOT_ROOM_ID
};
struct DoMatchingDetail {
    DoMatchingResult matchingState = DoMatchingResult::NONE;
    int timeoutPeriod = 0, retryPeriod = 0;  // seconds: for the whole search, until the next question
    std::string battleId, nodeServerUrl;     // once somebody has been found
    int battleState = 0;                     // of a room: 0 it may begin, else it loads, runs or is over
};

struct DoMatchingTaskParam {
    enum DO_MATCHING_LOG { TEST, FIRST, RETRY, DEBUG };
    int deck_no = 0;
    bool need_init = false;  // the first question, or the server wants to begin anew
    DO_MATCHING_LOG log = FIRST;
    std::string card_master_hash;  // of this device's cards; told when the search begins, or none
    void Write(NetworkTask&) const;
};
// No dialog opens for these: whoever searches deals with every failure.
using DoMatchingTask = std::shared_ptr<AnsweredTask<DoMatchingDetail>>;
DoMatchingTask RankBattleDoMatchingTask(const DoMatchingTaskParam&);
DoMatchingTask FreeBattleDoMatchingTask(const DoMatchingTaskParam&);

// Nobody has been found, and the computer plays on this device: how that battle begins. Both sides are described as the
// battle server describes people.
struct AIBattleStartData {
    int TurnState = -1, AIid = -1;
    engine::Json SelfInfo = engine::Json::EmptyObject(), OppoInfo = engine::Json::EmptyObject();
};
std::shared_ptr<AnsweredTask<AIBattleStartData>> AIBattleStartTask();

// Made when the battle is over. What an older one has left in the record doesn't count from then on.
std::shared_ptr<BaseTask> RankBattleFinishTask(const BattleFinishParam&, bool isAgainstComputer = false);
std::shared_ptr<BaseTask> FreeBattleFinishTask(const BattleFinishParam&, bool isAgainstComputer = false);

// Of matches that have one path for all formats: those of the arena.
DoMatchingTask DoMatchingTaskAt(ApiType::Type, const DoMatchingTaskParam&);
std::shared_ptr<BaseTask> MatchFinishTaskAt(ApiType::Type, Data::Slot<MatchFinishBase>&, DataMgr::BattleType,
                                            const BattleFinishParam&);
}  // namespace quivel
