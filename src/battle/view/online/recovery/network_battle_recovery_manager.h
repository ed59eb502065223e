// Restores an interrupted online battle. It repeats, without showing them, the moves that the server has stored and the
// player's moves that never reached it.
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

// For battles that were interrupted during the mulligan. The cards are offered again. If the player had already chosen,
// the same choice is used.
void RecoverMulligan(NetworkStandardBattleMgr&);
}  // namespace battle
