// Restores an interrupted battle against the AI. It repeats the recorded moves without showing them, one each frame.
#pragma once
#include <string>

#include "battle/model/vfx.h"

namespace battle {
class ShownBattle;
struct RecoveryOperationInfo;

struct IRecoveryManager {
    virtual ~IRecoveryManager() = default;
    enum class Progress { Goes, Done, Failed };
    virtual Progress UpdateRecovery() = 0;  // call it once a frame; an exception also means that it has failed
    virtual void OpenFailedDialog() = 0;    // tells the player and leads to the title
};

class SingleBattleRecoveryManager : public IRecoveryManager {
public:
    explicit SingleBattleRecoveryManager(ShownBattle&);
    Progress UpdateRecovery() override;
    void OpenFailedDialog() override;

private:
    void RecoverMulligan();
    void EndDataRecovery();
    ShownBattle& _battleMgr;
    const RecoveryOperationInfo& _operationInfo;
    std::size_t done_ = 0;
    bool isBegun_ = false;
};

// ---- for all kinds of battle that are restored
void BeginUnseen(ShownBattle&);  // from now on nothing is shown
void EndUnseen(ShownBattle&);
Vfx RestoreUI(ShownBattle&);  // shows table, hands, panels and leaders as the rules have them

// For battles that can't be restored: tells the server, deletes the file and leads to the title.
void OpenRecoveryFailedDialog(bool isOnline = false);
void TellAndLeadToTitle(std::string title, std::string text);  // opens above everything else and can only be confirmed
}  // namespace battle
