// Records a battle on the screen from the mulligan to the end, and writes its replay.
#pragma once
#include <memory>

#include "battle/view/manager/battle_contents.h"

namespace battle {
class NetworkBattleReplayOperationRecorder;

class ReplayRecordManager final : public IRecordManager {
public:
    ReplayRecordManager();
    ~ReplayRecordManager() override;
    void SetupRecording(ShownBattle&) override;
    // For battles against players. Records nothing while replays are disabled.
    static std::unique_ptr<IRecordManager> ForMatches();

private:
    void Finish(ShownBattle&, bool hasWon);
    std::unique_ptr<NetworkBattleReplayOperationRecorder> _recorder;
    std::int64_t battleId_ = 0, startTime_ = 0;
};
}  // namespace battle
