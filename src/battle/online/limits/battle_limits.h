// Time limits, so that nobody waits for ever: how long each player may take, and what happens if they run out of time
// or their connection stays broken. Each limit is a row with its seconds, what starts and stops it, and what is
// reported. Limits count whole seconds of the client's clock, and only during the battle. Implementation:
// battle_limits.cpp; connections: connection_limits.cpp.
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

// Watches our connection to the battle server by the time since its last message. Also used for battles against the AI.
class OwnConnection {
public:
    static constexpr int DISP_DISCONNECT_INTERVAL = 16, SOCKET_REPLACE_INTERVAL = 50, DISCONNECT_LOSE_INTERVAL = 125;
    // Call it once per frame. Reconnects when useful. Returns true if the player should see that the connection is
    // broken.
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
    // The names say what hasn't happened in time, and what this client then reports. For example, if the opponent
    // doesn't start their turn, this player wins. battle_limits.cpp has a row for each, in this order.
    enum Limit {
        opponentNotTurnStartToWin,
        opponentNotTurnEndToWin,
        notMulliganEndToJudge,
        notTurnEndToLose,
        notTurnStartToLose,
        judgeResultFailedToRetry,
        battleStop,  // nothing happens any more
        Count
    };
    static constexpr int DISCONNECT_CHECK_INTERVAL = 65, DISCONNECT_INTERVAL = 10;
    static constexpr int FINISH_OPPONENT_DISCONNECT_INTERVAL = 8, FINISH_OPPONENT_DISP_COUNTER_INTERVAL = 98,
                         FINISH_BATTLE_SEND_INTERVAL = 128;
    explicit BattleLimits(OnlineBattle&);

    // ---- events, reported by OnlineBattle
    void Update();                          // once per frame
    void SendDataCheck(NetworkBattleURI);   // a message is being sent
    void OnAcknowledged(NetworkBattleURI);  // the server received it; running limits restart now
    void ReceiveDataCheck(const ReceiveData&, bool wasExtraTurn);
    void OnMulliganStart() { Start(notMulliganEndToJudge); }
    void OnTurnStartComplete(bool isPlayer);
    void OnTurnEndStart(bool isPlayer);
    void RestartDisconnectCheckers();          // the server sent a sign of life
    void BattleFinishToTurnEndFinal();         // the result is clear; only the opponent and connections still matter
    void BattleFinishToStopIntervalChecker();  // ends all limits
    void Start(Limit);
    void Stop(Limit);
    void StartBattleFinishWait();  // for the opponent's last message

    // ---- questions
    bool IsStarted(Limit limit) const { return timers_[limit].isRunning; }
    bool IsDisconnect() const;               // our connection is broken
    bool IsSelfDisconnectLose() const;       // it has been broken for too long
    bool IsSelfDisConnectOnTimeout() const;  // the same, but only by this client's clock
    bool IsSendSwap() const { return isSendSwap_; }

private:
    struct Timer {
        double since = 0;
        bool isRunning = false, isEnd = false;  // isEnd: can't start again
    };
    int Seconds(double since) const;
    int LimitOf(Limit) const;
    struct Message {
        bool isSent = false;          // by this client; otherwise received
        bool isAcknowledged = false;  // only restarts limits that are already running
        bool wasExtraTurn = false;
    };
    void Apply(NetworkBattleURI, const Message&);
    void Report(Limit);
    // connections
    void FollowConnections();
    void WatchOwnConnection();
    void ShowOwnConnection(bool isBroken);
    void ShowOpponentWaiting(bool isWaiting);
    void WatchBattleFinish();

    OnlineBattle& online_;
    std::array<Timer, Count> timers_;
    bool isSendSwap_ = false, isOpponentRecovering_ = false, isRecoveryShown_ = false, isEnded_ = false;

    OwnConnection own_;
    bool isLossReported_ = false;
    bool IsShowDisconnectPanel = false, IsShowOpponentDisconnectPanel = false;
    std::optional<double> finishWait_;  // when the last effect ended
    int finishShown_ = -1;
    std::vector<engine::Event<void()>::Token> connectionEvents_;
};
}  // namespace battle
