// Tells the program's start which interrupted battles are stored on the device.
#pragma once
#include "game/player/battle_recovery.h"

namespace battle {
void InstallRecoveryRecords();  // registers this as IRecoveryRecords

// Reads the file of a battle on this device. None: it can't be read (logged).
std::shared_ptr<quivel::ISingleBattleRecovery> ReadSingleBattleRecovery();
bool IsBossRushBattle();         // giving up this battle would end the whole boss rush
bool IsBossRushBattleRetired();  // the player has given up, but the server doesn't know yet
}  // namespace battle
