// The two seats of a room. The own one tells the server and the other player what its player does; the other one hears
// what comes and changes both players.
// Bodies: own_seat.cpp, own_seat_drafts.cpp, own_seat_leaving.cpp, opponent_seat.cpp, room_requests.cpp.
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

engine::Json Saying(std::initializer_list<engine::Json::Member>);  // what a message says

void TakePerson(Player&, const RoomPerson&);

class PlayerController {
public:
    PlayerController(std::shared_ptr<Player> target, RoomConnectController& room)
        : Target(std::move(target)), _roomConnectController(room) {}
    virtual ~PlayerController();  // its requests end with it
    std::shared_ptr<Player> Target;

    // Every request of the room goes through here: while it runs no dialog of the room opens; whatever the server
    // refuses ends in ServerError. Calls back with one of the two, once.
    void ConnectAPI(TaskPtr, std::function<void()> done = {}, std::function<void()> failed = {});
    bool IsConnectingAPI() const { return requests_ > 0; }
    void ServerError(int code);
    void ParseWinCount(const engine::Json& received);    // any message may tell it
    void ParseTurnSelect(const engine::Json& received);  // likewise

protected:
    RoomConnectController& _roomConnectController;
    int requests_ = 0;
    std::vector<std::weak_ptr<NetworkTask>> sent_;
    std::shared_ptr<int> alive_ = std::make_shared<int>();  // answers that come later ask it
};

class PlayerControllerForOwn : public PlayerController {
public:
    PlayerControllerForOwn(std::shared_ptr<Player>, RoomConnectController&);
    ~PlayerControllerForOwn() override;

    // ---- coming in: the game's server first, then the battle server
    void CreateRoomServer();
    void EnterRoomServer();
    void InitilizeRoomBattleServer();  // each battle anew; its answer tells the score
    void CreateRoomBattleServer();
    void EnterRoomBattleServer();
    void Init(bool isRecovery);  // back again
    void RecoverRoomSuccess(const RoomRecoveryAnswer&);
    RoomKind Kind() const;  // by which paths it asks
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
    void CheckGatheringRoom();  // nobody is here but him: whether the gathering still wants him to wait
    void FirstTurnSelect(FirstTurn);
    void Emote(int id);
    void SendMultiDeckRematch();

    // ---- drafts. What the server has answered stands in Data::RoomTwoPickInfo; of done and failed one is called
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

    // ---- the end. Each waits for its answer, and offers another try or the title when none comes
    void ExitRoom();
    void KickRoom();
    void ForceKickRoom();
    void CloseRoom();
    void ForceCloseRoom();
    void StopEscapeRoomReceiveCorutineAndCloseDialog();
    void OnReceiveAlive() { _receiveAliveForDisconnect = true; }
    void Release();

    // ---- for the other seat, which hears the server's answers
    void OnAck(const engine::Json* sent);
    void EmitRetry(ROOM_URI);  // the last one of its kind, after a second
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
    std::map<ROOM_URI, engine::Json> _alreadyEmitList;  // the last of each kind, for a server that wants it again
    bool _receiveAliveForDisconnect = false;
    engine::RunningRoutine _escapeRoomWaitCoroutine, forceClose_;
    engine::Ref<DialogBase> _escapeRoomDialog;
};

class PlayerControllerForOpponent : public PlayerController {
public:
    PlayerControllerForOpponent(std::shared_ptr<Player>, RoomConnectController&);
    ~PlayerControllerForOpponent() override;
    void OnConnectSuccess(RealTimeNetworkAgent&);
    void OnRoomInitializeStart() { _isNotPlayReceive = true; }  // messages wait while the screen prepares itself
    void StartReceive() { _isNotPlayReceive = false; }

    // ---- a room that goes on after a break
    void SetSkipSeqNumber(int seq);  // up to there the recovery has told it all
    void DisableSkipSeqNumber() { _enableSkipSeq = false; }
    int LastReceiveSeqNo = 0;
    bool IsRecoveryOpponentStatusOffLineForExitRoom = false;
    struct RecoveryReSendCheckData {  // the server has the own draft up to here
        enum RECEIVE_SCENE { NOT_RECEIVE, RECEIVE_BEGIN_CREATE_DECK, RECEIVE_SELECT_CLASS } ReceiveScene{};
        int ReceiveSelectCardNum = 0;
    } RecoveryReSendCheckDataInstance;

    static std::vector<DeckData> ParseDeckList(const engine::Json&, const BattleParameter&);
    void OnExitGuest();  // the seat is empty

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
