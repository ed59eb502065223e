// Records what is played on the screen, from the first cards to the end, and leaves its replay.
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
    // Of battles against players; none while replays are closed.
    static std::unique_ptr<IRecordManager> ForMatches();

private:
    void Finish(ShownBattle&, bool hasWon);
    std::unique_ptr<NetworkBattleReplayOperationRecorder> _recorder;
    std::int64_t battleId_ = 0, startTime_ = 0;
};
}  // namespace battle
