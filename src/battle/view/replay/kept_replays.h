// Reads the replays that are stored on this device. Each has a folder with the battle's id (written by
// recorder/replay_files.h).
#pragma once
#include <cstdint>
#include <memory>
#include <optional>

#include "battle/record/stored_replay.h"
#include "net/requests/replay/replay_tasks.h"

namespace battle {
bool HasReplay(std::int64_t battleId);  // true if all its files exist
struct KeptReplay {
    quivel::ReplayDetailInfo Info;
    std::shared_ptr<const StoredReplay> Records;
};
// Returns none, and logs it, if a file is missing or unreadable. The files may be forged, so the replay checks every
// name and index when it is played.
std::optional<KeptReplay> ReadReplay(std::int64_t battleId);
void DeleteReplayFiles();  // of all replays
}  // namespace battle
