// Requests that search for an opponent and report the result. Ranked and free battles have different paths for each
// format. Other kinds of battle use the same parameters.
#pragma once
#include <cstdint>
#include <string>

#include "net/requests/battle/match_finish.h"

namespace quivel {
// The answer to a search request.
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
    int timeoutPeriod = 0, retryPeriod = 0;  // in seconds: for the whole search, and until the next request
    std::string battleId, nodeServerUrl;     // set when an opponent was found
    int battleState = 0;  // for rooms: 0: the battle may begin; otherwise it loads, runs or has ended
};

struct DoMatchingTaskParam {
    enum DO_MATCHING_LOG { TEST, FIRST, RETRY, DEBUG };
    int deck_no = 0;
    bool need_init = false;  // for the first request, or if the server wants to start again
    DO_MATCHING_LOG log = FIRST;
    std::string card_master_hash;  // hash of this device's cards; only sent when a search begins
    void Write(NetworkTask&) const;
};
// These show no dialogs, because matchmaking handles all errors.
using DoMatchingTask = std::shared_ptr<AnsweredTask<DoMatchingDetail>>;
DoMatchingTask RankBattleDoMatchingTask(const DoMatchingTaskParam&);
DoMatchingTask FreeBattleDoMatchingTask(const DoMatchingTaskParam&);

// The start of a battle against an AI on this device, if no opponent was found. Both sides have the same format as
// players from the battle server.
struct AIBattleStartData {
    int TurnState = -1, AIid = -1;
    engine::Json SelfInfo = engine::Json::EmptyObject(), OppoInfo = engine::Json::EmptyObject();
};
std::shared_ptr<AnsweredTask<AIBattleStartData>> AIBattleStartTask();

// Create these when the battle is over. They delete the stored result of an older one.
std::shared_ptr<BaseTask> RankBattleFinishTask(const BattleFinishParam&, bool isAgainstComputer = false);
std::shared_ptr<BaseTask> FreeBattleFinishTask(const BattleFinishParam&, bool isAgainstComputer = false);

// For matches with one path for all formats, such as those of the arena.
DoMatchingTask DoMatchingTaskAt(ApiType::Type, const DoMatchingTaskParam&);
std::shared_ptr<BaseTask> MatchFinishTaskAt(ApiType::Type, Data::Slot<MatchFinishBase>&, DataMgr::BattleType,
                                            const BattleFinishParam&);
}  // namespace quivel
