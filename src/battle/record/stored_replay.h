// A recorded battle with what its "replay_info.json" adds: all that playing it back needs besides the setup.
#pragma once
#include "battle/record/replay_format.h"

namespace battle {
struct StoredReplay : ReplayFiles {
    std::vector<int> TurnStartIndexList;        // in which group each of the recording player's turns begins
    std::vector<std::string> PreLoadResources;  // effects, loaded while the battle opens
    std::optional<bool> IsWin;                  // how it ended, where the records don't tell
};
}  // namespace battle
