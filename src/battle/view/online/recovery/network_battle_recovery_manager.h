// An online battle that was broken off comes back on the screen: what the server has kept of it is done again, unseen,
// and so is what it never got of the player's own moves. Bodies: network_battle_recovery_manager.cpp.
#pragma once
#include <optional>

#include "battle/online/recovery/recovery_data_handler.h"
#include "battle/view/recovery/recovery_manager.h"

namespace battle {
class NetworkStandardBattleMgr;

class NetworkBattleRecoveryManager : public IRecoveryManager {
public:
    explicit NetworkBattleRecoveryManager(ShownBattle&);
    Progress UpdateRecovery() override;
    void OpenFailedDialog() override { OpenRecoveryFailedDialog(true); }

private:
    void StockRecoveryPlayer();
    void CompleteRecovery();
    NetworkStandardBattleMgr& _networkBattleMgr;
    std::optional<RecoveryDataHandler> _handler;
};

// First cards are being exchanged. They are offered again; who had chosen already has chosen the same.
void RecoverMulligan(NetworkStandardBattleMgr&);
}  // namespace battle
