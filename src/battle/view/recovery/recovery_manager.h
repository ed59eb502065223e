// A battle against the computer that was broken off comes back: what its file tells is done again, unseen, one operation
// a frame. Bodies: recovery_manager.cpp.
#pragma once
#include <string>

#include "battle/model/vfx.h"

namespace battle {
class ShownBattle;
struct RecoveryOperationInfo;

struct IRecoveryManager {
    virtual ~IRecoveryManager() = default;
    enum class Progress { Goes, Done, Failed };
    virtual Progress UpdateRecovery() = 0;  // once a frame. What it throws is a failure, too
    virtual void OpenFailedDialog() = 0;    // and a way out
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

// ---- what every battle needs that comes back in its midst
void BeginUnseen(ShownBattle&);  // from now on nothing of it is shown
void EndUnseen(ShownBattle&);
Vfx RestoreUI(ShownBattle&);  // table, hands, panels and leaders as the rules have them; then it goes on

// It can't come back. The server is told, the file goes, and the player gets to the title.
void OpenRecoveryFailedDialog(bool isOnline = false);
void TellAndLeadToTitle(std::string title, std::string text);  // above everything, with no other way on
}  // namespace battle
