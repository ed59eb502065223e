// The replays on this device: a folder for each battle, named by its id (recorder/replay_files.h writes them).
#pragma once
#include <cstdint>
#include <memory>
#include <optional>

#include "battle/record/stored_replay.h"
#include "net/requests/replay/replay_tasks.h"

namespace battle {
bool HasReplay(std::int64_t battleId);  // with all its files
struct KeptReplay {
    quivel::ReplayDetailInfo Info;
    std::shared_ptr<const StoredReplay> Records;
};
// None, with a line in the log: a file is missing, or nobody can read it. Anybody can have written them: what the
// records name is looked up when it is played, and costs a line there.
std::optional<KeptReplay> ReadReplay(std::int64_t battleId);
void DeleteReplayFiles();  // all of them
}  // namespace battle
