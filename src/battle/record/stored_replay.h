// A recorded battle with the data of its "replay_info.json": all that a replay needs besides BattleSetup.
#pragma once
#include "battle/record/replay_format.h"

namespace battle {
struct StoredReplay : ReplayFiles {
    std::vector<int> TurnStartIndexList;        // the group in which each turn of the recording player starts
    std::vector<std::string> PreLoadResources;  // effects to load during the opening
    std::optional<bool> IsWin;                  // the result, if the records don't contain it
};
}  // namespace battle
