// The keep-alive: tells the battle server every few seconds that this client is there. The answer has the connection
// status of both players and the messages that the server lacks.
#pragma once
#include <functional>
#include <vector>

#include "engine/core/event.h"

namespace engine {
class Json;
}

namespace quivel {
class RealTimeNetworkAgent;
struct BattleLink;
struct RealTimeHost;

// Calls a function now and after each interval.
class ConnectionReporter {
public:
    static constexpr float DEFAULT_INTERVAL = 10;
    explicit ConnectionReporter(std::function<void()> action, float seconds = DEFAULT_INTERVAL)
        : report(std::move(action)), interval(seconds) {}
    void StartReporter();
    void StopReporter() { isRunning_ = false; }
    void Update(float deltaTime);

private:
    std::function<void()> report;
    float interval, waited_ = 0;
    bool isRunning_ = false;
};

// The player is connected again, so the battle restarts its disconnect timers.
struct ConnectionReportTrigger {
    static void ConnectionReport(RealTimeHost&, BattleLink&);
};

class Ridizur {
public:
    static constexpr const char *URI = "Ridizur", *EMIT_ALIVE = "alive", *CURRENT_SEQUENCE = "currentSeq",
                                *ACTION_SEQ = "actionSeq", *OCS_KEY = "ocs", *SCS_KEY = "scs",
                                *CLIENT_PUB_SEQ_KEY = "clientPubSeq", *CLIENT_REQ_RESEND_KEY = "reqResend";
    static constexpr float REPORT_INTERVAL = 5, SUCCESS_RIDIZUR_RECEIVE_LOG_TIME = 5, ACK_LOG_TIME = 2;
    enum class ConnectingStatus { ONLINE, WAITING, OFFLINE, TIMEOUT };
    enum class DisconnectStatus { NOT, SELF_DISCONNECT, OPPONENT_DISCONNECT };

    explicit Ridizur(RealTimeNetworkAgent&);
    void Start();
    void Stop();
    void Update(float deltaTime);
    void Tick();  // the connection is alive
    void EmitRidizur();
    void OnAckPacket();
    void ReceiveRidizur(const engine::Json& message);  // an empty object means that the message couldn't be read
    void SetSendActionSequenceNumFlag(bool isActive);
    void OpponentOffLine();  // ignored before the battle has begun
    DisconnectStatus GetDisconnectStatus() const { return _DisconnectStatus; }

    engine::Event<void()> OnAlive, OnOpponentAlive, OnOpponentDisconnect, OnOpponentOffLine, OnOpponentTimeOut;
    engine::Event<void(int)> OnResendEmitData;  // the highest number that the server has received
    double LastSuccessTime = 0, RidizurReceiveCheckTime = 0;
    bool IsSendActionSequenceNum = false, IsEnableTimeoutCallBack = true;
    bool _isNotEmit = false;                // a spectator in a room sends no keep-alive
    int _actionSequenceNum = 0;             // number of the player's actions so far
    std::vector<int> _actionSeqPubSeqList;  // message numbers of turn starts that were already counted

private:
    void ReadResendRequest(const engine::Json&);
    void ReadOpponentStatus(const engine::Json&);
    bool NotesMissingAnswers() const;
    RealTimeNetworkAgent& _agent;
    ConnectionReporter _connectionReporter;
    DisconnectStatus _DisconnectStatus = DisconnectStatus::NOT;
    int _receiveReSendZeroNum = 0;
    float _ridizurLogWaitTimer = 0;
    bool isWaitingForAck_ = false;
};
}  // namespace quivel
