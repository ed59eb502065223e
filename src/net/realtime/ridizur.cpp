/*
 * Keeps the connection to the battle server alive and learns from the answers how both players are
 * connected. A reporter calls EmitRidizur once at the start and then at a fixed interval, driven
 * by Update. An acknowledgement goes to OnAckPacket and ends the wait for an answer, while a full
 * answer goes to ReceiveRidizur, which may request messages again or report a lost player. Both
 * renew LastSuccessTime. Problems are passed on through callbacks and the agent's host.
 */
#include "net/realtime/ridizur.h"

#include <charconv>
#include <optional>

#include "engine/data/json.h"
#include "net/realtime/real_time_network_agent.h"

namespace quivel {
using engine::Json;
using Log = RealTimeHost::Log;

void ConnectionReporter::StartReporter() {
    // Starting twice has no effect, so the interval isn't disturbed and no extra report is sent.
    if (std::exchange(isRunning_, true)) return;
    waited_ = 0;
    report();
}
void ConnectionReporter::Update(float deltaTime) {
    if (!isRunning_ || (waited_ += deltaTime) < interval) return;
    // The time beyond the interval is dropped. With an interval of 5 seconds, a frame of 12
    // seconds leads to one report, not two.
    waited_ = 0;
    report();
}

void ConnectionReportTrigger::ConnectionReport(RealTimeHost& host, BattleLink& battle) {
    host.Write(Log::KeepAlive, "ConnectionReport");
    battle.RestartDisconnectCheckers();
}

// The reporter's function holds this pointer, so the object must stay at its address. Tick makes
// the time since the last success count from the creation.
Ridizur::Ridizur(RealTimeNetworkAgent& agent)
    : _agent(agent), _connectionReporter([this] { EmitRidizur(); }, REPORT_INTERVAL) {
    Tick();
}
void Ridizur::Tick() { LastSuccessTime = _agent.Now(); }

void Ridizur::Start() {
    _agent.NetworkLogger->LogInfo("Ridizur: Start");
    _connectionReporter.StartReporter();
    _agent.Host().ClearConnectionLogs();
}
void Ridizur::Stop() {
    _connectionReporter.StopReporter();
    _agent.NetworkLogger->LogInfo("Ridizur: Stop");
    _agent.Host().Write(Log::KeepAlive, "RidizurStopReporter ");
}

// Only the exact status Prepared counts, so missing answers are not noted in rooms or after a
// disconnection.
bool Ridizur::NotesMissingAnswers() const {
    return _agent.GetCurrentMatchingStatus() == RealTimeNetworkAgent::MatchingStatus::Prepared &&
           !_agent.Host().IsWatchBattle();
}
void Ridizur::Update(float deltaTime) {
    _connectionReporter.Update(deltaTime);
    // The timer runs only while an answer is awaited, and OnAckPacket alone sets it back. Until
    // then, a further message without an answer is noted at the next Update.
    if (!isWaitingForAck_ || (_ridizurLogWaitTimer += deltaTime) < ACK_LOG_TIME) return;
    isWaitingForAck_ = false;
    _agent.NetworkLogger->LogInfo("OnRidizurLog");
    _agent.Host().MarkKeepAliveMissing();
}

void Ridizur::EmitRidizur() {
    auto& host = _agent.Host();
    // The reporter keeps running in these cases, so sending resumes by itself at the next interval
    // once they no longer apply.
    if (host.IsWatchBattle() || _isNotEmit) return;
    if (_agent.IsOpen()) {
        _agent.EmitAlive();
        // An earlier wait is kept, even if the status has changed since.
        isWaitingForAck_ = isWaitingForAck_ || NotesMissingAnswers();
        host.Write(Log::KeepAlive, "EmitRidizur");
    } else {
        host.Write(Log::KeepAlive, "NotOpenEmitRidizur");
        _agent.NetworkLogger->LogInfo("OnRidizurLog");
        // Nothing was sent, so no answer can come, and it is noted at once instead of after
        // ACK_LOG_TIME.
        if (NotesMissingAnswers()) host.MarkKeepAliveMissing();
    }
}
void Ridizur::OnAckPacket() {
    Tick();
    OnAlive();
    _agent.Host().Write(Log::KeepAlive, "RidizurOnAck");
    isWaitingForAck_ = false;
    _ridizurLogWaitTimer = 0;
}

void Ridizur::ReceiveRidizur(const Json& message) {
    auto const note = [this](std::string_view text) { _agent.Host().Write(Log::KeepAlive, text); };
    if (!message.Size()) return note("ReceiveRidizurDataZero");
    if (message.Get("uri", "") != URI) return note("ReceiveRidizurNoUri[" + message.Get("uri", "") + "]");
    if (_agent.HandleingNodeResultCodeIfNeeded(message)) return;
    // The call above can set this flag and still return false, so it has to be tested after it.
    if (_agent.IsExistTitleReturnError) return note("ReceiveRidizurIsExistTitleReturnError");
    RidizurReceiveCheckTime = _agent.Now();
    Tick();
    OnAlive();
    // This code still proves that the server is reachable, so the times above are renewed, but the
    // rest of the answer is not used.
    if (message.Get("resultCode", 0) == int(ReceiveNodeResultCode::RedisReplyError)) return;
    ReadResendRequest(message);
    ReadOpponentStatus(message);
}

// Two answers with 0, or one with 1, mean that the server lacks messages.
void Ridizur::ReadResendRequest(const Json& message) {
    if (!message.Has(CLIENT_REQ_RESEND_KEY)) return;
    int const request = message.Get(CLIENT_REQ_RESEND_KEY, -1);
    // A first 0 raises the counter to 1 and returns; the second raises it to 2 and goes on. A 1
    // goes on at once, and any other value is ignored without changing the counter.
    if (request != 1 && (request != 0 || ++_receiveReSendZeroNum < 2)) return;
    _receiveReSendZeroNum = 0;
    if (message.Has(CLIENT_PUB_SEQ_KEY)) OnResendEmitData(message.Get(CLIENT_PUB_SEQ_KEY, 0));
}

// Reads a name or a number. None for anything else.
static std::optional<Ridizur::ConnectingStatus> ReadConnectingStatus(const Json& message, const char* key) {
    // The index becomes the enum value, so the names must be in the order of ConnectingStatus.
    // Both "WAITING" and "1" give the second one.
    static constexpr std::string_view names[] = {"ONLINE", "WAITING", "OFFLINE", "TIMEOUT"};
    auto const text = message.Get(key, "");
    for (int i = 0; i < 4; ++i)
        if (text == names[i] || text == std::to_string(i)) return Ridizur::ConnectingStatus(i);
    return {};
}
void Ridizur::ReadOpponentStatus(const Json& message) {
    auto const self = ReadConnectingStatus(message, SCS_KEY), opponent = ReadConnectingStatus(message, OCS_KEY);
    auto const log = [this](std::string_view text) { _agent.NetworkLogger->LogInfo(text); };
    // The opponent's status is used only if the own one is readable and not OFFLINE.
    if (!self) return;
    if (*self == ConnectingStatus::OFFLINE) {
        log("Ridizur: Self Offline");
        if (_agent.IsBattleStart) _DisconnectStatus = DisconnectStatus::SELF_DISCONNECT;
        return;
    }
    if (!opponent) return;
    // WAITING only informs the callback. OFFLINE and TIMEOUT also record the opponent as
    // disconnected, and ONLINE doesn't take that back.
    switch (*opponent) {
        case ConnectingStatus::ONLINE:
            return OnOpponentAlive();
        case ConnectingStatus::WAITING:
            log("Ridizur: Opponent Disconnect");
            return OnOpponentDisconnect();
        case ConnectingStatus::OFFLINE:
            OpponentOffLine();
            log("Ridizur: Opponent Offline");
            return OnOpponentOffLine();
        case ConnectingStatus::TIMEOUT:
            OpponentOffLine();
            log("Ridizur: Opponent TimeOut");
            // Switching the callback off doesn't affect the recorded status.
            if (IsEnableTimeoutCallBack) OnOpponentTimeOut();
    }
}
void Ridizur::OpponentOffLine() {
    if (_agent.IsBattleStart) _DisconnectStatus = DisconnectStatus::OPPONENT_DISCONNECT;
}

void Ridizur::SetSendActionSequenceNumFlag(bool isActive) {
    if (IsSendActionSequenceNum == isActive) return;
    _agent.NetworkLogger->LogInfo(isActive ? "RidizurSendActionSeq:ON" : "RidizurSendActionSeq:OFF");
    IsSendActionSequenceNum = isActive;
}
}  // namespace quivel
