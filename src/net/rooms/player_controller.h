// The two seats of a room. PlayerControllerForOwn sends what the local player does. PlayerControllerForOpponent handles
// received messages and changes both players. Implemented in own_seat.cpp, own_seat_drafts.cpp, own_seat_leaving.cpp,
// opponent_seat.cpp and room_requests.cpp.
#pragma once
#include <memory>

#include "engine/core/ref.h"
#include "engine/core/routine.h"
#include "engine/data/json.h"
#include "game/player/battle_parameter.h"
#include "net/engine/network_task.h"
#include "net/rooms/room_messages.h"
#include "net/rooms/room_player.h"

namespace quivel {
class DialogBase;
class RealTimeNetworkAgent;
enum class RoomKind;
struct RoomEntered;
struct RoomPerson;
}  // namespace quivel
namespace quivel::RoomMatch {
class RoomConnectController;
struct RoomRecoveryAnswer;

engine::Json Saying(std::initializer_list<engine::Json::Member>);  // builds the content of a message

void TakePerson(Player&, const RoomPerson&);

class PlayerController {
public:
    PlayerController(std::shared_ptr<Player> target, RoomConnectController& room)
        : Target(std::move(target)), _roomConnectController(room) {}
    virtual ~PlayerController();  // cancels its requests
    std::shared_ptr<Player> Target;

    // Sends a request of the room. No dialog of the room opens while it runs. If the server refuses it, ServerError is
    // called. Calls exactly one of the two functions, once, unless this object is deleted first.
    void ConnectAPI(TaskPtr, std::function<void()> done = {}, std::function<void()> failed = {});
    bool IsConnectingAPI() const { return requests_ > 0; }
    void ServerError(int code);
    void ParseWinCount(const engine::Json& received);    // any message may contain it
    void ParseTurnSelect(const engine::Json& received);  // any message may contain it

protected:
    RoomConnectController& _roomConnectController;
    int requests_ = 0;
    std::vector<std::weak_ptr<NetworkTask>> sent_;
    std::shared_ptr<int> alive_ = std::make_shared<int>();  // lets later answers detect that this object was deleted
};

class PlayerControllerForOwn : public PlayerController {
public:
    PlayerControllerForOwn(std::shared_ptr<Player>, RoomConnectController&);
    ~PlayerControllerForOwn() override;

    // ---- entering: first the game server, then the battle server
    void CreateRoomServer();
    void EnterRoomServer();
    void InitilizeRoomBattleServer();  // called for each battle; the answer contains the score
    void CreateRoomBattleServer();
    void EnterRoomBattleServer();
    void Init(bool isRecovery);  // returns to the room
    void RecoverRoomSuccess(const RoomRecoveryAnswer&);
    RoomKind Kind() const;  // decides which paths the requests use
    void SetBattleId(std::string id) { _battleID = std::move(id); }

    // ---- in the room
    void Ready();
    void CancelReady();
    void SelectDeckOpen();
    void SelectDeckClose();
    void SelectDeck(const DeckData&, std::function<void()> done = {}, std::function<void()> failed = {});
    void SendSetDeckForDeckOpenBo1(const DeckData&);
    void SendSetMultiDeck(std::vector<DeckData>);
    void SendBanDeck(const DeckData& opponents);
    void CheckGatheringRoom();  // asks whether a player who is alone here should still wait
    void FirstTurnSelect(FirstTurn);
    void Emote(int id);
    void SendMultiDeckRematch();

    // ---- drafts: the server's answers are stored in Data::RoomTwoPickInfo; one of done and failed is called
    using Then = std::function<void()>;
    void SendDeckReset(Then done, Then failed);
    void Send2PickBeginDeckCreateAPIAfterEmit(Then done, Then failed);
    void Send2PickSelectClassAPIAfterEmit(int classOrChaosId, Then done, Then failed);
    void Send2PickSelectCardAPIAfterEmit(int cardSetId, Then done, Then failed);
    void Emit2PickBeginDeckCreate();
    void Emit2PickSelectClass();
    void Emit2PickSelectCard();
    void EmitRetry2PickDeckCreate();
    void SendDraftChoiceDeckForWatch(const std::vector<DeckData>&);
    void SendOpponentResetForWatch();

    // ---- leaving: waits for an answer, and otherwise offers to retry or to return to the title
    void ExitRoom();
    void KickRoom();
    void ForceKickRoom();
    void CloseRoom();
    void ForceCloseRoom();
    void StopEscapeRoomReceiveCorutineAndCloseDialog();
    void OnReceiveAlive() { _receiveAliveForDisconnect = true; }
    void Release();

    // ---- called by the other seat when the server has answered
    void OnAck(const engine::Json* sent);
    void EmitRetry(ROOM_URI);  // repeats the last message of this type after a second
    void PlayExitRoom();
    void PlayKick(bool isForced);
    void PlayClose();
    void OnReceiveRematch();
    void ResetHistory(bool isRematch);
    void StartForceCloseRoom();
    bool IsEmitLeave = false, IsEmitRelease = false, IsSendRematch = false;
    static engine::Json CreateSendDeckParameter(const DeckData&);

private:
    friend struct EscapeWait;
    friend struct ForceClose;
    void EmitMsg(ROOM_URI, engine::Json payload = engine::Json::EmptyObject(), bool isGetableAck = true);
    void OnAck(ROOM_URI);
    void EnterRoomSuccess(const RoomEntered&);
    void UpdateSelfRank();
    ROOM_URI WayIn(ROOM_URI ordinary) const;
    TaskPtr SetDeckTask(int deckId) const;
    TaskPtr HistoryTask(bool isRematch) const;
    void AskForScore();
    void WaitForEscape(void (PlayerControllerForOwn::*again)());
    std::string _battleID;
    // the last message of each type, in case the server needs it again
    std::map<ROOM_URI, engine::Json> _alreadyEmitList;
    bool _receiveAliveForDisconnect = false;
    engine::RunningRoutine _escapeRoomWaitCoroutine, forceClose_;
    engine::Ref<DialogBase> _escapeRoomDialog;
};

class PlayerControllerForOpponent : public PlayerController {
public:
    PlayerControllerForOpponent(std::shared_ptr<Player>, RoomConnectController&);
    ~PlayerControllerForOpponent() override;
    void OnConnectSuccess(RealTimeNetworkAgent&);
    void OnRoomInitializeStart() { _isNotPlayReceive = true; }  // messages wait until StartReceive
    void StartReceive() { _isNotPlayReceive = false; }

    // ---- resuming a room
    void SetSkipSeqNumber(int seq);  // ignores messages up to this number, because the recovery data includes them
    void DisableSkipSeqNumber() { _enableSkipSeq = false; }
    int LastReceiveSeqNo = 0;
    bool IsRecoveryOpponentStatusOffLineForExitRoom = false;
    struct RecoveryReSendCheckData {  // how much of the local player's draft the server has received
        enum RECEIVE_SCENE { NOT_RECEIVE, RECEIVE_BEGIN_CREATE_DECK, RECEIVE_SELECT_CLASS } ReceiveScene{};
        int ReceiveSelectCardNum = 0;
    } RecoveryReSendCheckDataInstance;

    static std::vector<DeckData> ParseDeckList(const engine::Json&, const BattleParameter&);
    void OnExitGuest();  // the visitor has left

private:
    void OnReceiveFast(const engine::Json&);
    void OnReceived(const engine::Json&);
    bool MustWait(ROOM_URI) const;
    bool CheckSeqSkip(ROOM_URI, const engine::Json&);
    void Apply(ROOM_URI, const engine::Json&);
    void OnEntered(const engine::Json&);
    void OnKick(bool isSelf, bool isOk, bool isForced);
    void OnLeave(bool isSelf, bool isOk);
    void OnRelease(bool isForced, bool isOk);
    void TellClosed();
    void OnBan(int number);
    void OnRematch();
    void OnRecovery(const engine::Json&);
    bool _isNotPlayReceive = true, _enableSkipSeq = false;
    int _skipSeqNo = 0;
    engine::Event<void(const engine::Json&)>::Token following_;
    engine::Event<void()>::Token connected_;
};
}  // namespace quivel::RoomMatch
