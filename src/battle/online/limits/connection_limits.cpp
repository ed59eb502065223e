// Broken connections: our own, which stops the player, and the opponent's, which makes the player wait.
#include "battle/online/online_battle.h"
#include "battle/rule_types.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
using quivel::JUDGE_RESULT_STATUS;

// The player's silence is counted from this call on. An opponent's disconnect only shows the
// waiting notice, while off-line and time-out each report a victory.
void BattleLimits::FollowConnections() {
    auto& agent = online_.Agent();
    own_.OnAlive(online_.Now());
    auto const on = [this](engine::Event<void()>& event, auto run) { connectionEvents_.push_back(event.Follow(run)); };
    on(agent.PlayerNetworkStatus.OnAlive, [this] { RestartDisconnectCheckers(); });
    auto& opponent = agent.OpponentNetworkStatus;
    on(opponent.OnAlive, [this] { ShowOpponentWaiting(false); });
    on(opponent.OnDisconnect, [this] { ShowOpponentWaiting(true); });
    for (auto* const gone : {&opponent.OnOffLine, &opponent.OnTimeOut})
        on(*gone, [this] { online_.Judge.FinishBattleSend(JUDGE_RESULT_STATUS::OppoDisconnectVictory); });
}

// ---- our own connection
int OwnConnection::Silence(double now) const { return quivel::NetworkUtility::GetTimeSpanSecond(aliveAt_, now); }
bool OwnConnection::Watch(quivel::RealTimeNetworkAgent& agent, bool isWanted) {
    double const now = agent.Now();
    bool const isBroken = isWanted && Silence(now) >= DISP_DISCONNECT_INTERVAL;
    // The first reconnect comes as soon as the connection counts as broken, and later ones at
    // least DISP_DISCONNECT_INTERVAL apart, however often this is called.
    if (isBroken && (!reconnectedAt_ || now - reconnectedAt_ >= DISP_DISCONNECT_INTERVAL)) {
        reconnectedAt_ = now;
        agent.ReconnectSocketAndLogFlagOn();
    }
    // The exchange stands last so that the flag is only set once the silence is long enough. This
    // step ignores isWanted.
    if (Silence(now) >= SOCKET_REPLACE_INTERVAL && !std::exchange(_isAlreadyTriedSocketReplace, true))
        agent.ReconnectSocket();
    return isBroken;
}

bool BattleLimits::IsDisconnect() const {
    // Before the count has begun and after the battle has ended, this is false even if the host
    // can't be reached.
    return own_.HasBegun() && !isEnded_ &&
           (own_.Silence(online_.Now()) >= DISCONNECT_INTERVAL || !online_.Agent().Host().IsReachable());
}
bool BattleLimits::IsSelfDisConnectOnTimeout() const { return own_.IsLost(online_.Now()); }
bool BattleLimits::IsSelfDisconnectLose() const {
    return IsSelfDisConnectOnTimeout() || online_.Agent().IsReceiveSelfDisconnect();
}
// Runs when the player's connection shows life. The silence must be read before OnAlive restarts
// it, or neither the loss nor the long gap would be noticed.
void BattleLimits::RestartDisconnectCheckers() {
    if (isEnded_) return;
    if (IsShowDisconnectPanel) ShowOwnConnection(false);
    if (IsSelfDisconnectLose()) return;  // too late, the battle is lost
    if (own_.Silence(online_.Now()) >= DISCONNECT_CHECK_INTERVAL)
        online_.Judge.FinishBattleSend(JUDGE_RESULT_STATUS::ServerSendDisconnectCheck);
    own_.OnAlive(online_.Now());
}
void BattleLimits::WatchOwnConnection() {
    // During the finish wait, Watch gets false and reports nothing broken, because
    // WatchBattleFinish then shows the player's connection itself.
    if (own_.Watch(online_.Agent(), !finishWait_) && !IsShowDisconnectPanel) ShowOwnConnection(true);
    // The loss stays true on later calls, so the flag limits the report to one.
    if (IsSelfDisconnectLose() && !std::exchange(isLossReported_, true))
        online_.Judge.FinishBattleSend(JUDGE_RESULT_STATUS::DisconnectLose);
}
void BattleLimits::ShowOwnConnection(bool isBroken) {
    IsShowDisconnectPanel = isBroken;
    // Only one notice at a time, because without a connection we don't know whether the opponent is there.
    if (IsShowOpponentDisconnectPanel) online_.Table().ShowOpponentWaiting(!isBroken);
    online_.Table().ShowOwnConnection(isBroken);
    if (!isBroken) online_.Sender.SendChatStamp(-1);
}

// ---- the opponent's connection
void BattleLimits::ShowOpponentWaiting(bool isWaiting) {
    // The new state is stored even while the player's own notice hides it, so that
    // ShowOwnConnection can bring the opponent's notice back later.
    if (std::exchange(IsShowOpponentDisconnectPanel, isWaiting) == isWaiting || IsShowDisconnectPanel) return;
    online_.Table().ShowOpponentWaiting(isWaiting);
}

// ---- the battle is over, but the opponent's client must confirm it
void BattleLimits::StartBattleFinishWait() {
    // Repeated calls don't restart a wait that is already running.
    if (!finishWait_ && !isEnded_) finishWait_ = online_.Now();
}
void BattleLimits::WatchBattleFinish() {
    if (!finishWait_) return;
    // Until a count has been shown, a busy table moves the start forward, so the seconds count
    // from when it becomes idle.
    if (finishShown_ < 0 && !online_.Table().IsIdle()) finishWait_ = online_.Now();
    int const waited = Seconds(*finishWait_);
    // Acts at most once for each full second, however often it is called.
    if (waited < FINISH_OPPONENT_DISCONNECT_INTERVAL || waited == finishShown_) return;
    finishShown_ = waited;
    online_.Table().ShowOwnConnection(IsDisconnect());
    // While the player's own connection is broken, neither the countdown nor the victory goes
    // ahead, as the silence may not be the opponent's fault.
    if (IsDisconnect()) return;
    online_.Table().ShowFinishWait(std::max(FINISH_OPPONENT_DISP_COUNTER_INTERVAL - waited, 0));
    if (waited < FINISH_BATTLE_SEND_INTERVAL) return;
    // Without a start time, later calls return at the top, so this wait reports its result once.
    finishWait_.reset();
    online_.Table().ShowFinishWait({});
    online_.Judge.FinishBattleSend(JUDGE_RESULT_STATUS::OppoDisconnectVictory);
}
}  // namespace battle
