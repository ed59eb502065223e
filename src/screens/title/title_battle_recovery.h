// The start's step for an interrupted battle: it offers to continue it. If the player agrees, it sets
// UIManager::isBattleRecovery. For battles on this device, it also provides the data to the next steps.
#pragma once
#include "game/player/battle_recovery.h"
#include "game_setup.h"

namespace quivel {
struct BattleRecovery : ITitleProc {
    void Start() override;
    std::shared_ptr<ISingleBattleRecovery> SingleBattleRecoveryContentsCreator;

private:
    void RecoverSingleBattle();
    void Recovery();
    void EndBossRush();
};
}  // namespace quivel
