// The client's side of the connection to the battle server, for one match with its battle, or for one room. Numbered
// messages arrive once and in order in both directions, even on unreliable connections. See docs/online.md.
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
        Prepared = 50,  // from here on, matchmaking is over: a battle, a closed connection or a room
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

    // The objects that this agent works with. One that is deleted earlier must reset its pointer.
    MatchingLink* matching = nullptr;
    BattleLink* battle = nullptr;
    BattleStartLink* battleStart = nullptr;

    // ---- the connection
    void Connect(int viewerId, std::string battleId, std::function<void()> onEveryTimeFail, MatchingLink* = nullptr,
                 bool isBeforeBattleStartRetry = false);
    void ReconnectSocket();  // replaces the current connection
    void ReconnectSocketAndLogFlagOn();
    bool IsOpen() const { return _manager && _manager->IsOpen(); }
    bool IsInitNetworkSuccess() const { return _manager && _initNetworkSuccess; }  // the server has answered
    bool IsNormalNetworkBattle() const;
    void StartRidizur();
    virtual void StopNetworkBattle(bool isNotCloseWindow);  // also closes the connection
    void DestroyObj(DESTROY_OBJECT_LOG);                    // its object is destroyed at the end of the frame

    void SetCurrentMatchingStatus(MatchingStatus);  // never decreases, and never changes again after Disconnected
    void InitCurrentMatchingStatus() { CurrentMatchingStatus = MatchingStatus::OffLine; }
    MatchingStatus GetCurrentMatchingStatus() const { return CurrentMatchingStatus; }

    // ---- sending
    // Options for a message of the battle.
    // isGetableAck: the message is numbered and repeated until the server has it.
    // fixedSeqNumber: used instead of the next number.
    // isStockData: if false, the message is sent at once and only once.
    // onFinishedSend: called when no message is waiting any more. isNotActionSeq: doesn't count as a player's action.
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
    // Sends what the player touches or points at. Some kinds may get lost, the others are numbered.
    void EmitHandData(engine::Json parameters, HAND_URI_TYPE, bool isSkipDuplicateCheck = false);
    void AddActionSequence();
    // the server has all messages up to this number, so the later ones are sent again
    void ResendPubSeqData(int resendOrderNum);
    engine::Json CreateEmitData(std::string_view uri, engine::Json sendData, bool isTrySend) const;

    // ---- receiving
    virtual void PlayReceiveData();  // once a frame: handles the next message if the battle is ready for it
    virtual bool IsPlayReceiveDataOk(std::string_view uri, bool isWatchCheck);
    virtual void PlayReceiveData(const engine::Json& message);
    void UpdateReciveSeqNumber(const NetworkMessage& playData);  // rooms call it when they have handled a message
    bool IsDataHaveSequenceNumber(const engine::Json& message) const {
        return !stockReceiveMessageMgr.IsNoStockData(message);
    }
    engine::Event<void(const engine::Json&)> OnReceivedEvent;  // for every message that is handled
    engine::Event<void(NetworkBattleURI, const engine::Json&)> OnMatchingReceiveUri;  // until the battle is ready
    engine::Event<void(NetworkBattleURI)> OnEmit;  // before each message of the battle is sent
    // the message that the server has acknowledged; none if the number is unknown
    engine::Event<void(const engine::Json*)> OnAck;
    engine::Event<void(int)> OnResultCodeError;  // the argument is a ReceiveNodeResultCode

    // ---- status codes of the server, and the end
    // true: the message needs no further handling
    bool HandleingNodeResultCodeIfNeeded(const engine::Json& receivedMessage);
    void HandleResultCode(int errorCode, bool isMatching);
    void CallMaintenanceError() { ShowMaintenanceError(); }
    // Reports the result to the game server and passes on its answer. Matchmaking sets it.
    using Finished = std::function<void(int result)>;
    static inline std::function<void(BattleLink*, Finished)> FinishTaskBase;
    void FinishBattleTask() { FinishBattleTask(battle); }
    void FinishBattleTask(BattleLink*);

    // ---- resuming an interrupted battle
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
    bool IsBattleStart = false;  // the local player's information has arrived

    // ---- status
    int GetViewId() const { return viewerId; }
    std::int64_t GetBattleId() const;  // -1: no battle yet
    void SetbattleId(std::string id) { bid = std::move(id); }
    int GetIsFirstPlayer() const { return battleStart ? battleStart->ReceivedTurnState() : -1; }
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
    bool IsExistTitleReturnError = false;  // the player must return to the title
    bool IsNotPlayReceivingData = false;   // set by the prefab
    std::shared_ptr<INetworkLogger> NetworkLogger = std::make_shared<NetworkNullLogger>();
    std::string NowSocketID;

    // ---- for the agent's own parts
    using Log = RealTimeHost::Log;
    RealTimeHost& Host() const { return *host_; }
    double Now() const { return host_->Now(); }
    void LastTrace(std::string_view text) const { host_->Write(Log::LastTrace, text); }
    void LogBoth(std::string_view text) const;  // also writes to NetworkLogger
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

    // connection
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
    bool PreparePlay();  // false: there is nothing to handle in this frame
    void CheckStoppedPlayback();

    // status codes
    bool CheckReceiveMaintenanceToDestroy(std::string_view uri);
    void ShowMaintenanceError();

    RealTimeHost* host_ = nullptr;
    std::shared_ptr<SocketIo> _manager;  // none while closed
    std::function<void()> _onEveryTimeFail, _onFinishedEmit;
    MatchingStatus CurrentMatchingStatus = MatchingStatus::OffLine;
    int viewerId = 0;
    std::string battleRoomId, bid, errorLog;
    bool _initNetworkSuccess = false, _notEmit = false, _isAlreadyDestroyedObject = false;
    bool _failedRecoveryToNotSendFinishTask = false, _isFinishResultSuccses = false;
    bool isReporting_ = false;  // the result is being sent to the game server
    int _disconnectNum = 0, _connectNumToReconnect = 0;
    double _connectTicks = 0, _battlePreparedStartTicks = 0, updatedAt_ = 0;

    bool _isCheckReceiveWaitTime = false;
    int _oldReceiveDataCount = 0;
    double _receiveWaitTime = 0, _stopPlayReceiveLogTime = 0;

    std::vector<std::string> _serializeList, _trySerializeList;  // names and sizes of sent messages
    int _currentTryNum = 0, _emitLogNum = 0;
};

// For battles against players, and for rooms. Handles numbered messages one by one, as soon as the battle is ready.
struct RealTimeNetworkBattleAgent : RealTimeNetworkAgent {
    RealTimeNetworkBattleAgent() : RealTimeNetworkAgent(false) {}
};
// For matches in which an AI replaces the opponent. Handles messages without a number at once.
struct RealTimeAINetworkBattleAgent : RealTimeNetworkAgent {
    RealTimeAINetworkBattleAgent() : RealTimeNetworkAgent(true) {}
};
}  // namespace quivel
