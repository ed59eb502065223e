// The session of a private room, from creating, entering or watching it until it is left: settings, rules, players, and
// the connection to the battle server. It only knows its screen as IRoomScreen.
//   auto const room = RoomConnectController::Begin({PositionMode::VISITOR, {}, "12345"});
//   co_await room->StartConnect();
//   if (room->IsIn()) … change to ViewScene::Room
// Connecting and reconnecting are implemented in room_connection.cpp.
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
    // Values above 0 are the server's reason for refusing entry. REMOVED_MEANWHILE: the room was closed while the
    // player was entering.
    enum ConnectRoomResult {
        IDLE = -1,
        TIMEOUT = -2,
        ERROR = -3,
        CONNECT_ERROR = -4,
        REMOVED_MEANWHILE = -5,
        SUCCESS = 0
    };
    static constexpr int TIMEOUT_SEC = 10,  // seconds without any message from the server while waiting for an answer
        ID_NUMBER_OF_DIGIT = 5;

    struct InitializeParameter {
        PositionMode PositionModeType = PositionMode::OWNER;
        BattleParameter BattleParameterInstance{};                     // visitors get the real values from the server
        std::string RoomId;                                            // as the player typed it
        std::shared_ptr<const quivel::ConventionInfo> ConventionInfo;  // set in rooms of an official event
        std::shared_ptr<const GatheringInfo> Gathering;                // set in rooms of a gathering
        // set if the gathering's server has assigned the room
        std::shared_ptr<const GatheringAutoJoinTaskInfo> AutoJoin;
        bool IsPermitFriendWatch = false, IsPermitGuildWatch = false, IsEnableTurnSelect = true,
             IsGuildChatPost = false;
    };
    static std::shared_ptr<RoomConnectController> Begin(InitializeParameter);  // replaces the current session
    // for a player who still belongs to a room
    static std::shared_ptr<RoomConnectController> Begin(RoomRecoveryAnswer);
    // Asks the server whether the room still exists and returns to it. gone: the room doesn't exist any more, or the
    // server doesn't answer; the argument is the screen to open instead. If connecting fails, the player is told and
    // returns to the title, and neither function is called.
    static void GoBack(std::function<void()> isIn, std::function<void(ViewScene)> gone);
    static const std::shared_ptr<RoomConnectController>& Current();  // none: the player is in no room
    static bool IsActive() { return Current() && Current()->IsConnect; }
    static void End();    // ends the current session at any time: closes the connection and cancels requests and waits
    static void Leave();  // like End, but also tells the game server
    ~RoomConnectController();

    // ---- ways to enter; each ends with success or after an error dialog
    engine::Routine StartConnect();
    engine::Routine ConnectRecoveryRoom();    // after a restart of the program; Recovery has the server's data
    engine::Routine ReSetConnectCoroutine();  // after a battle
    int ConnectRoomResultType = IDLE;
    bool IsIn() const { return IsConnect && ConnectRoomResultType >= SUCCESS; }
    void DestroyRealTimeNetwork();
    void ExitRoomTask();  // only tells the game server

    // ---- battles; afterwards the room's screen opens again and calls ReSetConnectCoroutine
    void BeginBattle();    // both players are ready: starts the battle with the chosen deck over the room's connection
    void OnBattleEnded();  // the result was shown
    // works without a session, for battles that are resumed after a restart
    static ApiType::Type BattlePath(TwoPickStep);

    // ---- settings
    PositionMode PositionModeValue;
    BattleParameter BattleParameterInstance;
    std::string RoomID, DisplayRoomID;
    std::shared_ptr<const quivel::ConventionInfo> ConventionInfo;
    std::shared_ptr<const GatheringInfo> Gathering;
    std::shared_ptr<const GatheringAutoJoinTaskInfo> AutoJoin;
    bool IsPermitFriendWatch = false, IsPermitGuildWatch = false, IsEnableTurnSelect = true, IsGuildChatPost = false,
         IsGathering = false, IsConvention = false, IsConventionRematchEnable = false,
         IsEnableGuildInviteButton = false,
         CanUseNonPossessionCard = false;  // decks may contain cards that the players don't own
    FirstTurn FirstTurnType = FirstTurn::RANDOM;
    std::int64_t SelfSleeveIdForTwoPick =
        DeckData::DEFAULT_SLEEVE_ID;  // for decks that are drafted here; for spectators the owner's sleeve
    int TotalBattleNum = 0;
    bool IsConnect = true, IsAlreadyStartBattle = false, IsTournamentSettled = false, IsEnterErrorDeckCount = false;
    // Disconnect: the connection of the player or the opponent is lost now. IsOpponentTimeout: the opponent has been
    // away for so long that they are removed.
    bool IsSelfDisconnect = false, IsDispOpponentDisconnect = false, IsOpponentTimeout = false;
    bool IsWatch() const { return PositionModeValue == PositionMode::WATCHER; }
    bool IsOwner() const { return PositionModeValue == PositionMode::OWNER; }
    bool IsTwoPick() const { return BattleParameterInstance.IsTwoPick(); }
    bool IsChaosFormat() const { return IsTwoPick() && BattleParameterInstance.TwoPickFormat == TwoPickFormat::Chaos; }
    // a match in a gathering's bracket; both players may leave and return until it is decided
    bool IsTournament() const;
    bool IsEntered() const;  // the other player was there first; also true for an owner who has returned
    const RuleRow& Rule() const { return RuleOf(BattleParameterInstance.Rule); }
    std::shared_ptr<const RoomRecoveryAnswer> Recovery;  // set until the screen has used it

    // ---- players. For a spectator, Own() is the room's owner.
    std::unique_ptr<PlayerControllerForOwn> OwnCtrl;
    std::unique_ptr<PlayerControllerForOpponent> OppoCtrl;
    std::unique_ptr<PlayerControllerForWatching> Watching;  // only set for spectators
    Player& Own() const { return *OwnCtrl->Target; }
    Player& Opponent() const { return *OppoCtrl->Target; }
    void Take(const RoomMade&);  // stores the server's ids for the room
    // replaces the player on the opponent's seat; the screen's event handlers are kept
    void InitializeOpponentPlayer();

    IRoomScreen* Screen = nullptr;  // the open screen; it resets this pointer when it closes
    engine::Ref<RealTimeNetworkAgent> NetworkAgent;
    engine::Event<void()> OnConnectDone;

private:
    struct Line;  // what runs once a frame while the room uses the connection
    explicit RoomConnectController(InitializeParameter);
    static engine::Routine ConnectRealTimeNetworkAgent(std::shared_ptr<RoomConnectController>);
    static engine::Routine WaitForResult(std::shared_ptr<RoomConnectController>);
    static engine::Routine WaitForAnswer(std::shared_ptr<RoomConnectController>);
    enum class ErrorAction { Leave, GoHome, GoTitle };
    bool ResultCheck(ErrorAction);
    void ResultCodeError(int code);
    std::unique_ptr<Line> line_;  // none while a battle uses the connection
};
}  // namespace quivel::RoomMatch
