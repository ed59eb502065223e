/*
 * Keeps the timers of an online battle and reports those that run out. Two tables hold the rules:
 * limitRows says how long a limit lasts and what is reported, and changes says which messages
 * start or stop it. Sent, acknowledged and received messages go through Apply, while turn events
 * and the end of the battle set timers directly. Update looks for limits that have run out, and
 * Report passes their status to the judge, which deals with the server.
 */
#include "battle/online/limits/battle_limits.h"

#include <algorithm>

#include "battle/online/online_battle.h"
#include "battle/rule_types.h"
#include "battle/time_limits.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
using quivel::JUDGE_RESULT_STATUS;
using Limit = BattleLimits::Limit;

namespace {
struct LimitRow {
    int seconds;
    JUDGE_RESULT_STATUS report;
    int whileOpponentRecovers = 0;  // 0: the same time
    bool needsConnection = false;   // not reported while our own connection is broken
    bool isFinal = false;           // messages can't stop it once the time is over
};
// A Limit is the index here, so a row in the wrong place would give a limit the time and report of
// another. The first row, for example, is opponentNotTurnStartToWin: 75 seconds, or 90 while the
// opponent recovers.
constexpr LimitRow limitRows[BattleLimits::Count] = {
    {75, JUDGE_RESULT_STATUS::OpponentNotTurnStartVictory, 90, true},
    {TURN_TIME_LIMIT + 35, JUDGE_RESULT_STATUS::OpponentNotTurnEndVictory, TURN_TIME_LIMIT + 60, true},
    {MULLIGAN_TIME_LIMIT + 35, JUDGE_RESULT_STATUS::MulliganLose},
    {TURN_TIME_LIMIT + 35, JUDGE_RESULT_STATUS::TurnEndLose, 0, true, true},
    {75, JUDGE_RESULT_STATUS::TurnStartLose, 0, false, true},
    {35, JUDGE_RESULT_STATUS::FailedToRetryJudgeResult},
    {TURN_TIME_LIMIT + 5, JUDGE_RESULT_STATUS::BattleStopToJudgeResult},
};

// How messages start and stop limits.
struct Occasion {
    // What the conditions in the table below can ask about.
    const Battle& battle;
    bool isOwnTurnFirst, wasExtraTurn;
};
struct Change {
    enum Way { Sent, Received } way;
    NetworkBattleURI uri;
    enum What { Stops, Starts } what;
    Limit limit;
    // Null means that the row applies without a condition.
    bool (*applies)(const Occasion&) = nullptr;
};
bool HasOpponentExtraTurn(const Occasion& it) { return it.battle.BattleEnemy->IsExtraTurn(); }
using enum NetworkBattleURI;
// Matching rows take effect from top to bottom. A received TurnEnd first stops the wait for it.
// Then the opponent must start another turn if they have an extra one; otherwise the own turn must
// start.
constexpr Change changes[] = {
    {Change::Sent, TurnStart, Change::Stops, Limit::opponentNotTurnStartToWin},
    {Change::Sent, TurnStart, Change::Stops, Limit::notTurnStartToLose},
    {Change::Sent, TurnEnd, Change::Stops, Limit::notTurnEndToLose},
    {Change::Sent, TurnEnd, Change::Starts, Limit::opponentNotTurnStartToWin,
     [](auto& it) { return !it.battle.BattlePlayer->IsExtraTurn(); }},
    {Change::Sent, TurnEndFinal, Change::Stops, Limit::notTurnEndToLose},
    {Change::Sent, TurnEndFinal, Change::Starts, Limit::opponentNotTurnStartToWin},
    {Change::Received, Ready, Change::Stops, Limit::notMulliganEndToJudge},
    {Change::Received, Ready, Change::Starts, Limit::opponentNotTurnStartToWin,
     [](auto& it) { return !it.isOwnTurnFirst; }},
    {Change::Received, TurnStart, Change::Starts, Limit::opponentNotTurnEndToWin},
    {Change::Received, TurnStart, Change::Stops, Limit::opponentNotTurnStartToWin},
    {Change::Received, TurnStart, Change::Stops, Limit::notTurnEndToLose},
    {Change::Received, TurnEnd, Change::Stops, Limit::opponentNotTurnEndToWin},
    {Change::Received, TurnEnd, Change::Starts, Limit::opponentNotTurnStartToWin, HasOpponentExtraTurn},
    {Change::Received, TurnEnd, Change::Starts, Limit::notTurnStartToLose,
     [](auto& it) { return !HasOpponentExtraTurn(it); }},
    {Change::Received, Judge, Change::Starts, Limit::notTurnStartToLose, [](auto& it) { return it.wasExtraTurn; }},
};
// Does this message show that the battle is making progress?
constexpr bool IsEffectiveURI(NetworkBattleURI uri) {
    // These messages restart battleStop, and receiving one also ends the wait after failed judge
    // retries.
    constexpr NetworkBattleURI effective[] = {TurnStart,    TurnEndActions, TurnEnd,       TurnEndFinal, PlayActions,
                                              BattleFinish, Retire,         RecoveryStart, RecoveryEnd,  JudgeResult};
    return std::ranges::find(effective, uri) != std::end(effective);
}
}  // namespace

BattleLimits::BattleLimits(OnlineBattle& online) : online_(online) {}

// ---- time
int BattleLimits::Seconds(double since) const {
    return quivel::NetworkUtility::GetTimeSpanSecond(since, online_.Now());
}
int BattleLimits::LimitOf(Limit limit) const {
    auto const& row = limitRows[limit];
    // A row with 0 keeps its normal time during a recovery, as the limits on the player's own turn
    // do.
    return isOpponentRecovering_ && row.whileOpponentRecovers ? row.whileOpponentRecovers : row.seconds;
}
void BattleLimits::Start(Limit limit) {
    auto& timer = timers_[limit];
    timer.since = online_.Now();
    // Starting a running limit gives it its full time again. A limit with isEnd set stays off, and
    // after the end of the battle so do the others.
    timer.isRunning = !timer.isEnd && !isEnded_;
}
void BattleLimits::Stop(Limit limit) {
    auto& timer = timers_[limit];
    // A final limit can be stopped just before its time is over. With 75 seconds,
    // notTurnStartToLose stops at 74 but keeps running at 75, so the next Update still reports it.
    if (!limitRows[limit].isFinal || Seconds(timer.since) < LimitOf(limit)) timer.isRunning = false;
}
void BattleLimits::Update() {
    using Status = quivel::RealTimeNetworkAgent::MatchingStatus;
    // After the end this also keeps the connections from being followed again, since
    // connectionEvents_ is empty by then.
    if (isEnded_ || online_.Agent().GetCurrentMatchingStatus() < Status::Prepared) return;
    if (connectionEvents_.empty()) FollowConnections();
    for (int i = 0; i < Count; ++i) {
        auto const limit = Limit(i);
        if (!timers_[i].isRunning || Seconds(timers_[i].since) < LimitOf(limit)) continue;
        // A limit that needs the connection keeps running while it is broken, and is reported in
        // the first frame after it is back.
        if (!limitRows[i].needsConnection || !IsDisconnect()) Report(limit);
    }
    WatchOwnConnection();
    WatchBattleFinish();
    // The judge depends on this call for its retries, so they pause and end together with the
    // limits.
    online_.Judge.Update();
}
void BattleLimits::Report(Limit limit) {
    // Cleared first, so that a limit is reported once and not in each frame.
    timers_[limit].isRunning = false;
    auto status = limitRows[limit].report;
    // If this player swapped in time, the opponent is the one who is late, and the loss becomes a
    // victory.
    if (limit == notMulliganEndToJudge && isSendSwap_) status = JUDGE_RESULT_STATUS::OppoNotMulliganVictory;
    if (limit == battleStop) Start(limit);  // and again, until something happens
    // For battleStop the judge doesn't start to wait for an answer, because the limit itself
    // repeats the report.
    online_.Judge.FinishBattleSend(status, limit == battleStop);
}

// ---- events
void BattleLimits::Apply(NetworkBattleURI uri, const Message& message) {
    Occasion const it{online_.GetBattle(), online_.Agent().GetTurnState(), message.wasExtraTurn};
    for (auto const& change : changes) {
        if (change.way != (message.isSent ? Change::Sent : Change::Received) || change.uri != uri) continue;
        if (change.applies && !change.applies(it)) continue;
        // An acknowledgement renews limits but doesn't bring back stopped ones. If the opponent's
        // TurnStart arrives before our TurnEnd is acknowledged, opponentNotTurnStartToWin stays
        // off.
        if (change.what == Change::Stops)
            Stop(change.limit);
        else if (!message.isAcknowledged || IsStarted(change.limit))
            Start(change.limit);
    }
    if (IsEffectiveURI(uri) && !message.isAcknowledged) Start(battleStop);
}
void BattleLimits::SendDataCheck(NetworkBattleURI uri) {
    // A swap after the time limit doesn't count, so Report still sends MulliganLose.
    if (uri == Swap && Seconds(timers_[notMulliganEndToJudge].since) < LimitOf(notMulliganEndToJudge))
        isSendSwap_ = true;
    Apply(uri, {.isSent = true});
}
void BattleLimits::OnAcknowledged(NetworkBattleURI uri) { Apply(uri, {.isSent = true, .isAcknowledged = true}); }
void BattleLimits::ReceiveDataCheck(const ReceiveData& received, bool wasExtraTurn) {
    auto const uri = received.dataUri;
    if (IsEffectiveURI(uri)) {
        Stop(judgeResultFailedToRetry);
        // The longer limits last until RecoveryEnd, but the display ends with the next effective
        // message. For RecoveryStart, PlayActions, RecoveryEnd, the first flag is true, true,
        // false and the second true, false, false.
        isOpponentRecovering_ = uri == RecoveryStart || (isOpponentRecovering_ && uri != RecoveryEnd);
        bool const wasShown = std::exchange(isRecoveryShown_, uri == RecoveryStart);
        if (wasShown != isRecoveryShown_) online_.Table().ShowOpponentRecovery(isRecoveryShown_);
    }
    Apply(uri, {.wasExtraTurn = wasExtraTurn});
}
void BattleLimits::OnTurnStartComplete(bool isPlayer) {
    Stop(notTurnStartToLose);
    // From here on the judge limits its retries again; OnTurnEndStart lifts that limit between
    // turns.
    online_.Judge.IsNoLimitJudgeResult = false;
    if (isPlayer) Start(notTurnEndToLose);
}
void BattleLimits::OnTurnEndStart(bool isPlayer) {
    online_.Judge.IsNoLimitJudgeResult = true;
    // After the opponent's turn the own turn has to start in time, or this client reports its own
    // loss.
    if (!isPlayer) Start(notTurnStartToLose);
}

// ---- the end
void BattleLimits::BattleFinishToTurnEndFinal() {
    // Marked with isEnd because late messages could otherwise start them again. The other limits
    // stopped below can still start, which the judge needs for judgeResultFailedToRetry.
    for (auto const limit : {notTurnEndToLose, notTurnStartToLose}) timers_[limit].isEnd = true;
    for (int i = 0; i < Count; ++i)
        if (i != opponentNotTurnStartToWin && i != opponentNotTurnEndToWin) timers_[i].isRunning = false;
}
void BattleLimits::BattleFinishToStopIntervalChecker() {
    // Makes a second call harmless, and has to come first because Start and Update check it.
    if (std::exchange(isEnded_, true)) return;
    for (auto& timer : timers_) timer.isRunning = false;
    connectionEvents_.clear();
    finishWait_.reset();
    online_.Table().ShowFinishWait({});
    if (IsShowDisconnectPanel) ShowOwnConnection(false);
    online_.Table().ShowOwnConnection(false);  // the wait for the opponent may have shown it, too
}
}  // namespace battle
