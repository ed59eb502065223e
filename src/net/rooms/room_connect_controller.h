// A private room on this device, from the wish to make, enter or watch one until it is left: what it is, by which rules
// it is played, who sits in it, and its line to the battle server. It knows no screen, only IRoomScreen.
//     auto const room = RoomConnectController::Begin({PositionMode::VISITOR, {}, "12345"});
//     co_await room->StartConnect();
//     if (room->IsIn()) … change to ViewScene::Room
// Bodies: room_connect_controller.cpp; how it is connected, again or after a break: room_connection.cpp.
#pragma once
#include <memory>

#include "engine/core/ref.h"
#include "engine/core/routine.h"
#include "net/rooms/i_room_screen.h"
#include "net/rooms/player_controller.h"
#include "net/rooms/room_rules.h"

namespace quivel {
struct ConventionInfo;
struct GatheringAutoJoinTaskInfo;  // net/requests/gathering/gathering_tasks.h
struct GatheringInfo;
struct RoomMade;  // net/requests/rooms/room_tasks.h
}  // namespace quivel

namespace quivel::RoomMatch {
struct RoomRecoveryAnswer;  // net/requests/rooms/room_recovery.h
class PlayerControllerForWatching;
enum class PositionMode { OWNER, VISITOR, WATCHER };

class RoomConnectController : public std::enable_shared_from_this<RoomConnectController> {
public:
    // Above 0: why the server has refused the entry. REMOVED_MEANWHILE: the room ended as he came.
    enum ConnectRoomResult {
        IDLE = -1,
        TIMEOUT = -2,
        ERROR = -3,
        CONNECT_ERROR = -4,
        REMOVED_MEANWHILE = -5,
        SUCCESS = 0
    };
    static constexpr int TIMEOUT_SEC = 10,  // without any sign of life, while an answer is awaited
        ID_NUMBER_OF_DIGIT = 5;

    struct InitializeParameter {
        PositionMode PositionModeType = PositionMode::OWNER;
        BattleParameter BattleParameterInstance{};                     // who enters learns the true ones
        std::string RoomId;                                            // as it was typed
        std::shared_ptr<const quivel::ConventionInfo> ConventionInfo;  // of an official event
        std::shared_ptr<const GatheringInfo> Gathering;                // of a gathering
        std::shared_ptr<const GatheringAutoJoinTaskInfo> AutoJoin;     // where its server has found him a room
        bool IsPermitFriendWatch = false, IsPermitGuildWatch = false, IsEnableTurnSelect = true,
             IsGuildChatPost = false;
    };
    static std::shared_ptr<RoomConnectController> Begin(InitializeParameter);  // in place of the present one
    static std::shared_ptr<RoomConnectController> Begin(RoomRecoveryAnswer);   // he still belongs to it
    // The server says whether there still is one, and he is connected to it. gone: there isn't, or nobody answers; the
    // scene is where he finds what belonged to it. Where he can't be connected, he has been told, and is led to the title.
    static void GoBack(std::function<void()> isIn, std::function<void(ViewScene)> gone);
    static const std::shared_ptr<RoomConnectController>& Current();  // none: in no room
    static bool IsActive() { return Current() && Current()->IsConnect; }
    static void End();    // of the present one, whatever it does: line, requests and waits end
    static void Leave();  // the same, and the game's server hears of it
    ~RoomConnectController();

    // ---- the ways in. Each ends: with success, or after its dialog has been opened
    engine::Routine StartConnect();
    engine::Routine ConnectRecoveryRoom();    // after the program was ended: Recovery tells what there was
    engine::Routine ReSetConnectCoroutine();  // after a battle
    int ConnectRoomResultType = IDLE;
    bool IsIn() const { return IsConnect && ConnectRoomResultType >= SUCCESS; }
    void DestroyRealTimeNetwork();
    void ExitRoomTask();  // tells the game's server only

    // ---- a battle. Its end leads back to the screen of rooms, which calls ReSetConnectCoroutine
    void BeginBattle();                            // both are ready: with the chosen deck, on the room's line
    void OnBattleEnded();                          // its result has been shown
    static ApiType::Type BattlePath(TwoPickStep);  // also of one that goes on after a restart, without a session

    // ---- what it is
    PositionMode PositionModeValue;
    BattleParameter BattleParameterInstance;
    std::string RoomID, DisplayRoomID;
    std::shared_ptr<const quivel::ConventionInfo> ConventionInfo;
    std::shared_ptr<const GatheringInfo> Gathering;
    std::shared_ptr<const GatheringAutoJoinTaskInfo> AutoJoin;
    bool IsPermitFriendWatch = false, IsPermitGuildWatch = false, IsEnableTurnSelect = true, IsGuildChatPost = false,
         IsGathering = false, IsConvention = false, IsConventionRematchEnable = false,
         IsEnableGuildInviteButton = false,
         CanUseNonPossessionCard = false;  // decks may hold cards that nobody of them has
    FirstTurn FirstTurnType = FirstTurn::RANDOM;
    std::int64_t SelfSleeveIdForTwoPick =
        DeckData::DEFAULT_SLEEVE_ID;  // of decks drafted here; who watches: the owner's
    int TotalBattleNum = 0;
    bool IsConnect = true, IsAlreadyStartBattle = false, IsTournamentSettled = false, IsEnterErrorDeckCount = false;
    // Whose line is silent, since this opponent is here; the last one: he has been away for so long that he has to go.
    bool IsSelfDisconnect = false, IsDispOpponentDisconnect = false, IsOpponentTimeout = false;
    bool IsWatch() const { return PositionModeValue == PositionMode::WATCHER; }
    bool IsOwner() const { return PositionModeValue == PositionMode::OWNER; }
    bool IsTwoPick() const { return BattleParameterInstance.IsTwoPick(); }
    bool IsChaosFormat() const { return IsTwoPick() && BattleParameterInstance.TwoPickFormat == TwoPickFormat::Chaos; }
    bool IsTournament() const;  // a match of a gathering's bracket: both may leave and come back until it is decided
    bool IsEntered() const;     // the other one was there first; also an owner who has come back
    const RuleRow& Rule() const { return RuleOf(BattleParameterInstance.Rule); }
    std::shared_ptr<const RoomRecoveryAnswer> Recovery;  // until the screen has taken it over

    // ---- who sits in it. For who watches, the own seat is the owner's.
    std::unique_ptr<PlayerControllerForOwn> OwnCtrl;
    std::unique_ptr<PlayerControllerForOpponent> OppoCtrl;
    std::unique_ptr<PlayerControllerForWatching> Watching;  // of who watches
    Player& Own() const { return *OwnCtrl->Target; }
    Player& Opponent() const { return *OppoCtrl->Target; }
    void Take(const RoomMade&);       // what the server calls it
    void InitializeOpponentPlayer();  // somebody else, or nobody; the screen goes on listening

    IRoomScreen* Screen = nullptr;  // the one that shows it; takes itself out
    engine::Ref<RealTimeNetworkAgent> NetworkAgent;
    engine::Event<void()> OnConnectDone;

private:
    struct Line;
    explicit RoomConnectController(InitializeParameter);
    static engine::Routine ConnectRealTimeNetworkAgent(std::shared_ptr<RoomConnectController>);
    static engine::Routine WaitForResult(std::shared_ptr<RoomConnectController>);
    static engine::Routine WaitForAnswer(std::shared_ptr<RoomConnectController>);
    enum class ErrorAction { Leave, GoHome, GoTitle };
    bool ResultCheck(ErrorAction);
    void ResultCodeError(int code);
    std::unique_ptr<Line> line_;  // until a battle takes it
};
}  // namespace quivel::RoomMatch
