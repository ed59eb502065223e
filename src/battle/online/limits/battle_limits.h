// Nobody waits for ever: how long each player may take, and what happens when his time is over or his line stays
// broken. A limit is a row: seconds, what starts and stops it, and what is reported.
#pragma once
#include "battle/online/receive/receive_data.h"

namespace battle {
class OnlineBattle;

class BattleLimits {
public:
    explicit BattleLimits(OnlineBattle& online) : online_(online) {}

    // ---- what happens; OnlineBattle tells of it
    void Update() {}                         // once a frame
    void SendDataCheck(NetworkBattleURI) {}  // a message has gone out, or the server has it
    void ReceiveDataCheck(const ReceiveData&, bool /*wasExtraTurn*/) {}
    void OnMulliganStart() {}
    void OnTurnStartComplete(bool /*isPlayer*/) {}
    void OnTurnEndStart(bool /*isPlayer*/) {}
    void RestartDisconnectCheckers() {}          // a sign of life from the server
    void BattleFinishToTurnEndFinal() {}         // it is decided: only the lines are still watched
    void BattleFinishToStopIntervalChecker() {}  // no limit holds any more

    // ---- questions
    bool IsSelfDisConnectOnTimeout() const { return false; }  // this device was away for too long

private:
    [[maybe_unused]] OnlineBattle& online_;
};
}  // namespace battle
