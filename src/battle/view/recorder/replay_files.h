// Writes the folder of a replay: the battle's setup and its records.
#pragma once
#include <string>

#include "battle/record/stored_replay.h"
#include "engine/data/json.h"

namespace battle {
struct BattleSetup;

struct ReplayBattleInfo {  // data that isn't in the setup
    std::int64_t BattleId = 0;
    int StageId = 0, ViewerId = 0, OpponentViewerId = 0;
    bool IsPlayerFirst = true;
    std::int64_t StartTime = 0;  // seconds since 1970
    engine::Json Told[2];        // what the server has sent about the opponent [0] and the player [1]
};
engine::Json ReplayInfoOf(const BattleSetup&, const ReplayBattleInfo&, const StoredReplay&);

constexpr int REPLAY_MAX = 30;  // older replays are deleted
std::string ReplayFolder();     // contains all replays
// Writes on another thread. The folder is renamed to the battle's id when it is complete, and replaces an older one.
void WriteReplay(std::int64_t battleId, engine::Json info, StoredReplay);
}  // namespace battle
