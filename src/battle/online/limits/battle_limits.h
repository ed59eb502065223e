// Nobody waits for ever: how long each player may take, and what happens when his time is over or his line stays
// broken. A limit is a row: seconds, what starts and stops it, and what is reported. Seconds are whole ones of the
// device's clock. None holds before the battle begins.
// Bodies: battle_limits.cpp; what concerns the lines: line_limits.cpp.
#pragma once
#include <array>
#include <optional>
#include <vector>

#include "battle/online/receive/receive_data.h"
#include "engine/core/event.h"

namespace quivel {
class RealTimeNetworkAgent;
}

namespace battle {
class OnlineBattle;

// The own line to the battle server, by how long nothing has been heard from there. Also of a battle whose opponent is
// the computer.
class OwnLine {
public:
    static constexpr int DISP_DISCONNECT_INTERVAL = 16, SOCKET_REPLACE_INTERVAL = 50, DISCONNECT_LOSE_INTERVAL = 125;
    // Once a frame: opens it anew where that may help. True: the player should know that it is broken.
    bool Watch(quivel::RealTimeNetworkAgent&, bool isWanted = true);
    void OnAlive(double now) { aliveAt_ = now, reconnectedAt_ = 0, _isAlreadyTriedSocketReplace = false; }
    bool HasBegun() const { return aliveAt_ > 0; }
    int Silence(double now) const;  // seconds
    bool IsLost(double now) const { return Silence(now) >= DISCONNECT_LOSE_INTERVAL; }

private:
    double aliveAt_ = 0, reconnectedAt_ = 0;  // 0: never
    bool _isAlreadyTriedSocketReplace = false;
};

class BattleLimits {
public:
    enum Limit {
        opponentNotTurnStartToWin,
        opponentNotTurnEndToWin,
        notMulliganEndToJudge,
        notTurnEndToLose,
        notTurnStartToLose,
        judgeResultFailedToRetry,
        battleStop,  // nothing moves any more
        Count
    };
    static constexpr int DISCONNECT_CHECK_INTERVAL = 65, DISCONNECT_INTERVAL = 10;
    static constexpr int FINISH_OPPONENT_DISCONNECT_INTERVAL = 8, FINISH_OPPONENT_DISP_COUNTER_INTERVAL = 98,
                         FINISH_BATTLE_SEND_INTERVAL = 128;
    explicit BattleLimits(OnlineBattle&);

    // ---- what happens; OnlineBattle tells of it
    void Update();                          // once a frame
    void SendDataCheck(NetworkBattleURI);   // a message goes out
    void OnAcknowledged(NetworkBattleURI);  // the server has it: time that still runs is counted from here
    void ReceiveDataCheck(const ReceiveData&, bool wasExtraTurn);
    void OnMulliganStart() { Start(notMulliganEndToJudge); }
    void OnTurnStartComplete(bool isPlayer);
    void OnTurnEndStart(bool isPlayer);
    void RestartDisconnectCheckers();          // a sign of life from the server
    void BattleFinishToTurnEndFinal();         // it is decided: only the lines and the opponent are still watched
    void BattleFinishToStopIntervalChecker();  // no limit holds any more
    void Start(Limit);
    void Stop(Limit);
    void StartBattleFinishWait();  // for the other device's last word

    // ---- questions
    bool IsStarted(Limit limit) const { return timers_[limit].isRunning; }
    bool IsDisconnect() const;               // the own line is broken
    bool IsSelfDisconnectLose() const;       // for too long
    bool IsSelfDisConnectOnTimeout() const;  // by this device's clock
    bool IsSendSwap() const { return isSendSwap_; }

private:
    struct Timer {
        double since = 0;
        bool isRunning = false, isEnd = false;  // isEnd: for good
    };
    int Seconds(double since) const;
    int LimitOf(Limit) const;
    void Apply(bool isSent, NetworkBattleURI, bool wasExtraTurn, bool isOnlyRestart);
    void Report(Limit);
    // the lines
    void FollowLines();
    void WatchOwnLine();
    void ShowOwnLine(bool isBroken);
    void ShowOpponentWaiting(bool isWaiting);
    void WatchBattleFinish();

    OnlineBattle& online_;
    std::array<Timer, Count> timers_;
    bool isSendSwap_ = false, isOpponentRecovering_ = false, isRecoveryShown_ = false, isEnded_ = false;

    OwnLine own_;
    bool isLossTold_ = false;
    bool IsShowDisconnectPanel = false, IsShowOpponentDisconnectPanel = false;
    std::optional<double> finishWait_;  // since when nothing has been shown any more
    int finishShown_ = -1;
    std::vector<engine::Event<void()>::Token> lines_;
};
}  // namespace battle
