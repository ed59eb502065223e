// What a battle that was broken off has left on the device, for the start of the program. Bodies: recovery_records.cpp.
#pragma once
#include "game/player/battle_recovery.h"

namespace battle {
void InstallRecoveryRecords();  // IRecoveryRecords knows them

// The battle on this device, as its file tells. None: it can't be read (logged).
std::shared_ptr<quivel::ISingleBattleRecovery> ReadSingleBattleRecovery();
bool IsBossRushBattle();         // its defeat would end the run
bool IsBossRushBattleRetired();  // its defeat is still to be told
}  // namespace battle
