// The start's step about a battle that was broken off: it offers to go on with it. Where the player wants that,
// UIManager::isBattleRecovery is set, and for a battle on this device the following steps find here how.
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
