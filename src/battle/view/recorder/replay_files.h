// The folder of a recorded battle: what it was made from, and its records.
#pragma once
#include <string>

#include "battle/record/stored_replay.h"
#include "engine/data/json.h"

namespace battle {
struct BattleSetup;

struct ReplayBattleInfo {  // what only the battle itself knows
    std::int64_t BattleId = 0;
    int StageId = 0, ViewerId = 0, OpponentViewerId = 0;
    bool IsPlayerFirst = true;
    std::int64_t StartTime = 0;  // seconds since 1970
    engine::Json Told[2];        // what the server has told of the opponent, and of the player
};
engine::Json ReplayInfoOf(const BattleSetup&, const ReplayBattleInfo&, const StoredReplay&);

constexpr int REPLAY_MAX = 30;  // newest battles
std::string ReplayFolder();     // of all of them
// On another thread. The folder gets its name, the battle's id, when all is in it; it takes an older one's place.
void WriteReplay(std::int64_t battleId, engine::Json info, StoredReplay);
}  // namespace battle
