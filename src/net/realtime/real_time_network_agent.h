// The player's end of the line to the battle server, for one match with its battle or for one room. Numbered messages
// arrive in both directions once and in order, whatever the line does. How it works is told in docs/online.md.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/component.h"
#include "engine/core/event.h"
#include "net/realtime/links.h"
#include "net/realtime/network_log.h"
#include "net/realtime/network_status.h"
#include "net/realtime/ridizur.h"
#include "net/realtime/socket_io.h"
#include "net/realtime/stock.h"

namespace quivel {
class RealTimeNetworkAgent : public engine::Component {
public:
    enum class MatchingStatus {
        OffLine = 0,
        Connect = 10,
        StartLoad = 30,
        Loaded = 40,
        Prepared = 50,  // from here on a battle is prepared or runs
        Disconnected = 80,
        RoomReady = 90,
        Room = 100
    };
    enum class EmitCategory { battle = 1, matching, room, watch = 11, general = 99 };
    enum class DESTROY_OBJECT_LOG {
        BattleResult,
        Maintenance,
        NodeError,
        ResultCode,
        Room,
        MatchingDisconnect,
        WatchMaintenance,
        Debug,
        Replay,
        HandleResultCode
    };
    static constexpr const char *SEND_SEQ_NAME = "pubSeq", *RECEIVE_SEQ_NAME = "playSeq", *EmitMsg = "msg",
                                *EmitHand = "hand", *HAND_DATA_KEY = "StockHandData", *CategoryParameter = "cat",
                                *RECEIVE_URI = "uri", *status_try = "try";
    static constexpr int ERROR_MAINTENANCE = 5, RECEIVE_WAIT_ERROR_LOG_TIME = 60, DISCONNECT_LOG_NUM = 5,
                         EMIT_LOG_NUM = 3, CONNECT_TO_RECONNECT_MAX_NUM = 3, CONNECT_TO_RECONNECT_TIMER = 30,
                         STOP_PLAY_RECEIVE_LOG_TIME = 60;

    // Those with whom it works. They may go before it does, if they take their link back.
    MatchingLink* matching = nullptr;
    BattleLink* battle = nullptr;
    BattleStartLink* battleStart = nullptr;

    // ---- the connection
    void Connect(int viewerId, std::string battleId, std::function<void()> onEveryTimeFail, MatchingLink* = nullptr,
                 bool isBeforeBattleStartRetry = false);
    void ReconnectSocket();  // a new line in place of the present one
    void ReconnectSocketAndLogFlagOn();
    bool IsOpen() const { return _manager && _manager->IsOpen(); }
    bool IsInitNetworkSuccess() const { return _manager && _initNetworkSuccess; }  // the server has answered
    bool IsNormalNetworkBattle() const;
    void StartRidizur();
    virtual void StopNetworkBattle(bool isNotCloseWindow);  // and the line with it
    void DestroyObj(DESTROY_OBJECT_LOG);                    // it ends, and its object at the end of the frame

    void SetCurrentMatchingStatus(MatchingStatus);  // never goes down; Disconnected stays
    void InitCurrentMatchingStatus() { CurrentMatchingStatus = MatchingStatus::OffLine; }
    MatchingStatus GetCurrentMatchingStatus() const { return CurrentMatchingStatus; }

    // ---- sending
    // A message of the battle. isGetableAck: numbered, and sent until the server has it. fixedSeqNumber: in place of
    // the next number. isStockData false: sent at once, and only once. onFinishedSend: when nothing waits any more.
    struct Sending {
        std::function<void()> onFinishedSend;
        bool isGetableAck = true;
        int fixedSeqNumber = -1;
        bool isStockData = true;
        bool isNotActionSeq = false;
    };
    void EmitMsgPack(NetworkBattleURI, engine::Json info, Sending);
    void EmitMsgPack(NetworkBattleURI uri, engine::Json info = {}) { EmitMsgPack(uri, std::move(info), Sending()); }
    void EmitMsgPack(std::string_view uri, EmitCategory, engine::Json info, Sending);
    // What the player points at. Some kinds may get lost, the others are numbered.
    void EmitHandData(engine::Json parameters, HAND_URI_TYPE, bool isSkipDuplicateCheck = false);
    void AddActionSequence();
    void ResendPubSeqData(int resendOrderNum);  // the server has all up to this number
    engine::Json CreateEmitData(std::string_view uri, engine::Json sendData, bool isTrySend) const;

    // ---- receiving
    virtual void PlayReceiveData();  // once a frame: the next message, if the battle can take it
    virtual bool IsPlayReceiveDataOk(std::string_view uri, bool isWatchCheck);
    virtual void PlayReceiveData(const engine::Json& message);
    void UpdateReciveSeqNumber(const NetworkMessage& playData);  // rooms say themselves what they are done with
    bool IsDataHaveSequenceNumber(const engine::Json& message) const {
        return !stockReceiveMessageMgr.IsNoStockData(message);
    }
    engine::Event<void(const engine::Json&)> OnReceivedEvent;                         // whatever is played
    engine::Event<void(NetworkBattleURI, const engine::Json&)> OnMatchingReceiveUri;  // before the battle stands
    engine::Event<void(NetworkBattleURI)> OnEmit;                                     // before each of the battle's
    engine::Event<void(const engine::Json*)> OnAck;  // what the server has; none: it names an unknown number
    engine::Event<void(int)> OnResultCodeError;      // a ReceiveNodeResultCode

    // ---- what the server reports, and the end
    bool HandleingNodeResultCodeIfNeeded(const engine::Json& receivedMessage);  // true: the message is done with
    void HandleResultCode(int errorCode, bool isMatching);
    void CallMaintenanceError() { ShowMaintenanceError(); }
    // Tells the game's server the result and answers what it says. The matching prepares it.
    using Finished = std::function<void(int result)>;
    static inline std::function<void(BattleLink*, Finished)> FinishTaskBase;
    void FinishBattleTask() { FinishBattleTask(battle); }
    void FinishBattleTask(BattleLink*);

    // ---- a battle that goes on after a break
    void StartRecovery(std::string battleId, int maxSequenceNumber, int currentSequenceNumber);
    void EndRecovery();
    struct RecoveryInfo {
        std::string battleId;
        int maxSequenceNumber, currentSequenceNumber, turnState;
    };
    RecoveryInfo GetRecoveryInfo() const;
    void StartRecoveryRecording() {
        if (battle && !isAgainstComputer) battle->StartRecoveryRecording();
    }
    bool IsRecovery = false;
    bool IsBattleStart = false;  // the own player's information has come

    // ---- its state
    int GetViewId() const { return viewerId; }
    std::int64_t GetBattleId() const;  // -1: none yet
    void SetbattleId(std::string id) { bid = std::move(id); }
    int GetIsFirstPlayer() const { return battleStart ? battleStart->GetTurnState() : -1; }
    bool GetTurnState() const { return GetIsFirstPlayer() == 0; }
    int StockReceiveCount() const { return stockReceiveMessageMgr.GetSequenceDataCount(); }
    int StockEmitCount() const { return stockEmitMessageMgr.GetSequenceDataCount(); }
    int MaxMessageSequenceNumber() const { return stockReceiveMessageMgr.GetMaxSequenceNumber(); }
    int GetCurrentSequenceNumber() const { return stockEmitMessageMgr.SequenceNumber; }
    int GetActionSequenceCount() const { return _ridizur ? _ridizur->_actionSequenceNum : -1; }
    int GetTurnSequence() const { return GetActionSequenceCount(); }
    bool IsReceiveSelfDisconnect() const { return Reports(Ridizur::DisconnectStatus::SELF_DISCONNECT); }
    bool IsReceiveOpponentDisconnect() const { return Reports(Ridizur::DisconnectStatus::OPPONENT_DISCONNECT); }
    bool IsOpponentDisconnected() const { return !OpponentNetworkStatus.IsAlive(); }
    void UpdateLastRidizurSuccessTime() {
        if (_ridizur) _ridizur->Tick();
    }
    void SetRoomWatchMode(bool isWatched) {
        if (_ridizur) _ridizur->_isNotEmit = isWatched;
    }
    void SetEnableTimeOutCallBack(bool isEnabled) {
        if (_ridizur) _ridizur->IsEnableTimeoutCallBack = isEnabled;
    }
    void ClearStockEmitData() { stockEmitMessageMgr.ClearSequenceDataList(); }
    void ResetDisconnectLogNum() { _disconnectNum = _emitLogNum = 0; }
    void StartPreparedStartTimer() { _battlePreparedStartTicks = Now(); }
    int GetPreparedStartTimer() const { return NetworkUtility::GetTimeSpanSecond(_battlePreparedStartTicks, Now()); }

    NetworkStatus PlayerNetworkStatus, OpponentNetworkStatus;
    int LastEmitSeqNumber = 0;
    bool IsExistTitleReturnError = false;  // the player has to go back to the title
    bool IsNotPlayReceivingData = false;   // set by the template
    std::shared_ptr<INetworkLogger> NetworkLogger = std::make_shared<NetworkNullLogger>();
    std::string NowSocketID;

    // ---- for its own parts
    using Log = RealTimeHost::Log;
    RealTimeHost& Host() const { return *host_; }
    double Now() const { return host_->Now(); }
    void LastTrace(std::string_view text) const { host_->Write(Log::LastTrace, text); }
    void LogBoth(std::string_view text) const;  // for the network's logger, too
    void EmitAlive();

    void Awake() override;
    void Update() override;
    void OnDestroy() override;
    void OnApplicationPause(bool paused) override;
    void Fields(engine::Binder&) override;

    bool const isAgainstComputer;

protected:
    explicit RealTimeNetworkAgent(bool isAI) : isAgainstComputer(isAI) {}
    virtual void FinishResultSuccses(int result);
    void ManagerClose();

    StockReceiveMgr stockReceiveMessageMgr{RECEIVE_SEQ_NAME};
    StockEmitMgr stockEmitMessageMgr{SEND_SEQ_NAME};
    std::shared_ptr<Ridizur> _ridizur;

private:
    bool Reports(Ridizur::DisconnectStatus status) const {
        return _ridizur && _ridizur->GetDisconnectStatus() == status;
    }
    bool IsInRoom() const {
        return CurrentMatchingStatus == MatchingStatus::Room || CurrentMatchingStatus == MatchingStatus::RoomReady;
    }

    // the connection
    void InitializeRidizur();
    void ConnectSocket();
    void TakeEvents();
    void Handle(const SocketIo::Event&);
    void HandleHeartbeat(const SocketIo::Event&);
    void ConnectToReconnect();

    // sending
    void EmitMsgUriPack(engine::Json info, const Sending&, bool isHandData);
    void EmitFrontStockData();
    void EmitDataToAckCallBack(const NetworkMessage& frontData);
    void EmitStockData(const engine::Json& frontData);
    void OnEmitAckCallback(const SocketIo::Event&);
    void EmitSuccessToNextEmitData(int number);
    void CountTurnStart(int number);
    std::string CreatePackEmitData(const engine::Json& info);
    bool IsDuplicateHand(const engine::Json& list, HAND_URI_TYPE, std::size_t first) const;
    bool IsSendEmitLog() const;

    // receiving
    void OnReceived(const SocketIo::Event&);
    void OnHandReceived(const SocketIo::Event&);
    void ProcessingRecivedData(const NetworkMessage& receivedMessage);
    void SetNetworkInfo(const engine::Json& message, NetworkBattleURI& receiveUri);
    void ResumeToStockReceive(const engine::Json& message);
    bool StockReceived(const NetworkMessage&, std::string_view how);
    bool PreparePlay();  // false: nothing to play in this frame
    void CheckStoppedPlayback();

    // what the server reports
    bool CheckReceiveMaintenanceToDestroy(std::string_view uri);
    void ShowMaintenanceError();

    RealTimeHost* host_ = nullptr;
    std::shared_ptr<SocketIo> _manager;  // none when closed
    std::function<void()> _onEveryTimeFail, _onFinishedEmit;
    MatchingStatus CurrentMatchingStatus = MatchingStatus::OffLine;
    int viewerId = 0;
    std::string battleRoomId, bid, errorLog;
    bool _initNetworkSuccess = false, _notEmit = false, _isAlreadyDestroyedObject = false;
    bool _failedRecoveryToNotSendFinishTask = false, _isFinishResultSuccses = false;
    bool isReporting_ = false;  // the battle's result is on its way to the game's server
    int _disconnectNum = 0, _connectNumToReconnect = 0;
    double _connectTicks = 0, _battlePreparedStartTicks = 0, updatedAt_ = 0;

    bool _isCheckReceiveWaitTime = false;
    int _oldReceiveDataCount = 0;
    double _receiveWaitTime = 0, _stopPlayReceiveLogTime = 0;

    std::vector<std::string> _serializeList, _trySerializeList;  // what was packed: names and sizes
    int _currentTryNum = 0, _emitLogNum = 0;
};

// Against people, and for rooms: plays what has come one by one, as soon as the battle can take it.
struct RealTimeNetworkBattleAgent : RealTimeNetworkAgent {
    RealTimeNetworkBattleAgent() : RealTimeNetworkAgent(false) {}
};
// Against a computer that was matched like a player: plays at once whatever comes without a number.
struct RealTimeAINetworkBattleAgent : RealTimeNetworkAgent {
    RealTimeAINetworkBattleAgent() : RealTimeNetworkAgent(true) {}
};
}  // namespace quivel
