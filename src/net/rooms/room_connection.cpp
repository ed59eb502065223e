// Connects a room: first a request to the game server, then the connection to the battle server, then a message that
// registers the player. Each step ends by setting ConnectRoomResultType, and the first value counts.
#include "framework/boot/software_reset.h"
#include "framework/custom_preference.h"
#include "framework/util/system_text.h"
#include "game/decks/last_deck.h"
#include "game/dialog/dialog_actions.h"
#include "game/dialog/error_dialog.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "net/engine/network_manager.h"
#include "net/matching/ipv6_toggle.h"
#include "net/matching/matching.h"
#include "net/realtime/links.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/rooms/room_recovery.h"
#include "net/rooms/room_connect_checker.h"
#include "net/rooms/room_connect_controller.h"
#include "net/rooms/watch/player_controller_for_watching.h"

namespace quivel::RoomMatch {
using engine::Routine;
using Self = std::shared_ptr<RoomConnectController>;

// Lives from ConnectRealTimeNetworkAgent until BeginBattle or DestroyRealTimeNetwork deletes it.
// Both also clear the agent's matching pointer.
struct RoomConnectController::Line : MatchingLink {
    explicit Line(RoomConnectController& owner) : room(owner), silence(owner) {}
    RoomConnectController& room;
    MatchingNetworkConnectChecker checker;
    RoomConnectChecker silence;
    void UpdateMatching() override {
        checker.Update();
        if (room.Watching) return room.Watching->Update();
        silence.Update();  // either call may close the room, and this object with it
    }
    void StopMatchingAction() override { checker.Stop(); }
};
// For a spectator the players are made as for an owner: Player(true) goes to OwnCtrl and
// Player(false) to OppoCtrl. IsGathering and IsConvention test the members, because the pointers
// in p have already been moved from; this needs the members to be declared before the flags.
RoomConnectController::RoomConnectController(InitializeParameter p)
    : PositionModeValue(p.PositionModeType),
      BattleParameterInstance(p.BattleParameterInstance),
      RoomID(p.RoomId),
      DisplayRoomID(p.RoomId),
      ConventionInfo(std::move(p.ConventionInfo)),
      Gathering(std::move(p.Gathering)),
      AutoJoin(std::move(p.AutoJoin)),
      IsPermitFriendWatch(p.IsPermitFriendWatch),
      IsPermitGuildWatch(p.IsPermitGuildWatch),
      IsEnableTurnSelect(p.IsEnableTurnSelect),
      IsGuildChatPost(p.IsGuildChatPost),
      IsGathering(bool(Gathering)),
      IsConvention(bool(ConventionInfo)) {
    if (BattleParameterInstance.DeckFormat != Format::None) Data::SetCurrentFormat(BattleParameterInstance.DeckFormat);
    if (auto& load = Data::Load) SelfSleeveIdForTwoPick = load->data->challengeConfig.TwoPickSleeveId;
    bool const isVisitor = PositionModeValue == PositionMode::VISITOR;
    OwnCtrl = std::make_unique<PlayerControllerForOwn>(std::make_shared<Player>(!isVisitor), *this);
    OppoCtrl = std::make_unique<PlayerControllerForOpponent>(std::make_shared<Player>(isVisitor), *this);
    if (IsWatch()) Watching = std::make_unique<PlayerControllerForWatching>(*this);
}
RoomConnectController::~RoomConnectController() { DestroyRealTimeNetwork(); }
// Can be called repeatedly: the exchange empties NetworkAgent first, so a second call returns
// early, and a running WaitForAnswer sees the empty reference and ends. The handlers are removed
// before DestroyObj so that it can't call back into the session through them.
void RoomConnectController::DestroyRealTimeNetwork() {
    line_.reset();
    auto const agent = std::exchange(NetworkAgent, {});
    if (!agent) return;
    IsConnect = false;
    agent->matching = nullptr;
    agent->OnAck.Clear();
    agent->OnResultCodeError.Clear();
    agent->DestroyObj(RealTimeNetworkAgent::DESTROY_OBJECT_LOG::Room);
}

// ---- steps

// Waits for a request, which always ends.
Routine RoomConnectController::WaitForResult(Self room) {
    // Callers set the result to IDLE before they start what decides it; a value left from the
    // previous step would end the wait at once. A replaced session ends it too, possibly with the
    // result still IDLE.
    std::function<bool()> const decided = [room] { return room->ConnectRoomResultType != IDLE || Current() != room; };
    co_await engine::Until(decided);
}
// Waits for the answer to a message. Because messages may get lost, the keep-alive is sent more often, which finds
// missing ones. The wait continues as long as anything arrives from the server.
Routine RoomConnectController::WaitForAnswer(Self room) {
    constexpr int again = StockEmitMgr::WAIT_ACK_TIMEOUT, most = 2 * TIMEOUT_SEC;
    struct Times {
        double begun = RealTimeHost::Current().Now(), asked = begun, heard = begun;
        static bool IsOver(double since, int seconds) {
            return NetworkUtility::GetTimeSpanSecond(since, RealTimeHost::Current().Now()) >= seconds;
        }
    };
    auto const times = std::make_shared<Times>();
    engine::Event<void()>::Token alive;
    std::function<void()> const hear = [times] { times->heard = RealTimeHost::Current().Now(); };
    if (room->NetworkAgent) alive = room->NetworkAgent->PlayerNetworkStatus.OnAlive.Follow(hear);
    std::function<bool()> const decided = [room, times] {
        if (room->ConnectRoomResultType != IDLE || Current() != room || !room->NetworkAgent) return true;
        if (Times::IsOver(times->asked, again)) {
            times->asked = RealTimeHost::Current().Now();
            if (room->NetworkAgent->IsOpen()) room->NetworkAgent->EmitAlive();
        }
        // If the last message came 4 seconds after the start, the wait ends at 14 seconds; if
        // messages keep arriving, it ends at 20.
        return Times::IsOver(times->heard, TIMEOUT_SEC) || Times::IsOver(times->begun, most);
    };
    co_await engine::Until(decided);
    // Keeps a result that was set meanwhile. If there is none, a replaced session or a lost agent
    // also counts as a timeout.
    if (room->ConnectRoomResultType == IDLE) room->ConnectRoomResultType = TIMEOUT;
}
// Gets a new agent through the checker, attaches the session's handlers and waits for a result.
// The result stays for the caller, which must set it to IDLE again before the next step. The Self
// parameter keeps the session alive while the coroutine is suspended.
Routine RoomConnectController::ConnectRealTimeNetworkAgent(Self room) {
    room->ConnectRoomResultType = IDLE;
    ToolboxGame::DestroyNetworkAgent();
    room->line_ = std::make_unique<Line>(*room);
    // Weak, so that a stored callback neither prolongs the session's life nor touches a deleted
    // one.
    auto const decide = [weak = std::weak_ptr(room)](int result) {
        return [weak, result] {
            if (auto const room = weak.lock()) room->ConnectRoomResultType = result;
        };
    };
    room->line_->checker.Start(*room->line_, {.battleId = room->RoomID,
                                              .OnConnected = decide(SUCCESS),
                                              .OnConnectError = decide(CONNECT_ERROR),
                                              .OnTimeoutInitNetwork = decide(TIMEOUT)});
    // Only valid after Start: DestroyNetworkAgent has removed the former agent, and Start has to
    // provide the new one.
    auto& agent = *ToolboxGame::RealTimeNetworkAgent;
    room->NetworkAgent = &agent;
    agent.IsRecovery = bool(room->Recovery);
    agent.SetRoomWatchMode(room->IsWatch());
    agent.OnResultCodeError.Set([weak = std::weak_ptr(room)](int code) {
        if (auto const room = weak.lock()) room->ResultCodeError(code);
    });
    if (!room->IsWatch())
        agent.OnAck.Set([weak = std::weak_ptr(room)](const engine::Json* sent) {
            if (auto const room = weak.lock()) room->OwnCtrl->OnAck(sent);
        });
    co_await WaitForResult(room);
    // An error code may have arrived through ResultCodeError, or End may have taken the agent away
    // during the wait.
    if (room->ConnectRoomResultType != SUCCESS || !room->NetworkAgent) co_return;
    room->NetworkAgent->SetCurrentMatchingStatus(RealTimeNetworkAgent::MatchingStatus::RoomReady);
    room->NetworkAgent->StartRidizur();
    if (!room->IsWatch()) room->OppoCtrl->OnConnectSuccess(*room->NetworkAgent);
}
// Returns true to continue. Otherwise the player was told and sent to another screen.
bool RoomConnectController::ResultCheck(ErrorAction action) {
    if (Current().get() != this) return false;  // another session has replaced this one
    if (ConnectRoomResultType >= SUCCESS) return true;
    // Copied together with action into the dialog's function, which must not depend on the
    // session: it may be gone when the button is pressed.
    int const result = ConnectRoomResultType;
    DestroyRealTimeNetwork();
    IsConnect = false;
    if (action != ErrorAction::GoTitle) ExitRoomTask();  // a room without a connection is useless
    if (result == ERROR) return false;                   // the player was already told
    ErrorDialog::Dialog::Surely([result, action] {
        auto const isTimeOut = result == TIMEOUT;
        auto* const dialog = ErrorDialog::Dialog::Create(ErrorDialog::Data::TIMEOUT_NORETRY);
        if (!dialog) return;
        auto const text = [](std::string_view key) { return std::string(SystemText::Current().Get(key)); };
        // The most specific reason wins: a removed room first, then the IPv6 hint, then a timeout
        // or another error. For example, CONNECT_ERROR without the IPv6 hint gets
        // ErrorHeader_0012.
        if (result == REMOVED_MEANWHILE) {
            dialog->SetTitleLabel(text("Common_0021"));
            dialog->SetText(text("RoomBattle_0026"));
        } else if (MatchingNetworkConnectChecker::IsOpenIpv6Dialog()) {
            dialog->SetTitleLabel(text("ErrorHeader_0016"));
            dialog->SetText("");
            AddMatchingIPv6Toggle(*dialog);
        } else {
            dialog->SetTitleLabel(text(isTimeOut ? "ErrorHeader_0006" : "ErrorHeader_0012"));
            dialog->SetText(text("RoomBattle_NoAnswer"));
        }
        dialog->SetButtonText(text(action == ErrorAction::GoTitle  ? "System_0006"
                                   : action == ErrorAction::GoHome ? "System_0010"
                                                                   : "Common_0004"));
        dialog->onPushButton1.Set([action] {
            if (action == ErrorAction::GoTitle) return SoftwareReset::exec();
            if (action == ErrorAction::GoHome) GoHome();
        });
    });
    return false;
}

// ---- ways to enter

Routine RoomConnectController::StartConnect() {
    // Keeps the session alive over every co_await, even if End drops it meanwhile.
    auto const room = shared_from_this();
    ConnectRoomResultType = IDLE;
    // IsEntered is true for visitors, spectators and owners whose assigned room has IsEntryRoom
    // set, so only an owner without such a room creates one.
    if (!IsEntered())
        OwnCtrl->CreateRoomServer();
    else if (Watching)
        Watching->EnterRoomServer();
    else
        OwnCtrl->EnterRoomServer();
    co_await WaitForResult(room);
    // This attempt has no connection yet, so ResultCheck isn't used. A value above 0 is a refusal
    // and gets a dialog here; negative values get none.
    if (ConnectRoomResultType != SUCCESS || Current() != room) {
        IsConnect = false;
        if (ConnectRoomResultType > SUCCESS)
            UiHost::Get().OpenDialog({.title = std::string(SystemText::Current().Get("Common_0021")),
                                      .text = std::string(SystemText::Current().Get(
                                          IsWatch() ? "RoomBattle_WatchRefused" : "RoomBattle_EntryRefused"))});
        co_return;
    }
    UiHost::Get().LoadingViews().CreateInSceneCenter({.force = true});
    co_await ConnectRealTimeNetworkAgent(room);
    // Spectators send no registration message; for them the connection itself completes the entry.
    if (ConnectRoomResultType == SUCCESS && !IsWatch() && Current() == room) {
        ConnectRoomResultType = IDLE;
        if (!IsEntered())
            OwnCtrl->CreateRoomBattleServer();
        else
            OwnCtrl->EnterRoomBattleServer();
        co_await WaitForAnswer(room);
    }
    UiHost::Get().LoadingViews().CloseInSceneCenter(true, false);
    if (!ResultCheck(ErrorAction::Leave)) co_return;
    IsConnect = true;
    OnConnectDone();
}
// Takes both parameters by value: they are stored in the coroutine, while references could dangle
// after the first co_await.
static Routine ConnectAgain(RoomRecoveryAnswer answer, std::function<void()> isIn) {
    auto const room = RoomConnectController::Begin(std::move(answer));
    co_await room->ConnectRecoveryRoom();
    if (room->IsIn()) isIn();
}
void RoomConnectController::GoBack(std::function<void()> isIn, std::function<void(ViewScene)> gone) {
    auto const task = OpenRoomBattleGetRecoveryParamTask();
    auto const told = [answer = &task->answer, isIn = std::move(isIn), gone] {
        if (answer->ResultReason == 0) return void(UiHost::Get().Run(ConnectAgain(std::move(*answer), isIn)));
        auto const go = [gone, to = answer->Gathering ? ViewScene::Gathering : ViewScene::MyPage] { gone(to); };
        if (!answer->LeftBattle.CheckUnfinishedBattle) return go();
        auto notice = DialogAbout(answer->LeftBattle);
        notice.onClose = go;
        // If the notice can't open, its onClose would not run, so the next screen opens at once.
        if (!UiHost::Get().OpenDialog(notice)) go();
    };
    AskServer(task, told, [gone] { gone(ViewScene::MyPage); });
}
// Needs Recovery, which Begin sets from the server's answer. On failure ResultCheck sends no exit
// request and offers only the way to the title.
Routine RoomConnectController::ConnectRecoveryRoom() {
    auto const room = shared_from_this();
    co_await ConnectRealTimeNetworkAgent(room);
    if (ConnectRoomResultType == SUCCESS) {
        OppoCtrl->SetSkipSeqNumber(Recovery->SkipSeqNumber);
        ConnectRoomResultType = IDLE;
        OwnCtrl->Init(true);
        co_await WaitForAnswer(room);
    }
    if (NetworkAgent) NetworkAgent->IsRecovery = false;
    if (!ResultCheck(ErrorAction::GoTitle)) co_return;
    OwnCtrl->RecoverRoomSuccess(*Recovery);
    IsConnect = true;
    OnConnectDone();
}
// Repeats the entry in three checked steps. If the connection itself fails, the dialog leads to
// the title; if a later step fails, the player leaves the room and goes home. Each step sets the
// result to IDLE first, since SUCCESS from the step before would end its wait at once.
Routine RoomConnectController::ReSetConnectCoroutine() {
    auto const room = shared_from_this();
    Own().IsReady = Opponent().IsReady = false;
    if (Screen) Screen->RefreshEnableFirstTurnChange();
    co_await ConnectRealTimeNetworkAgent(room);
    if (!ResultCheck(ErrorAction::GoTitle)) co_return;
    ConnectRoomResultType = IDLE;
    OwnCtrl->InitilizeRoomBattleServer();
    co_await WaitForResult(room);
    if (!ResultCheck(ErrorAction::GoHome)) co_return;
    ConnectRoomResultType = IDLE;
    OwnCtrl->Init(false);
    co_await WaitForAnswer(room);
    if (!ResultCheck(ErrorAction::GoHome)) co_return;
    IsConnect = true;
    OnConnectDone();
}

// ---- a battle takes over the connection

void RoomConnectController::BeginBattle() {
    if (Watching) return Watching->BeginBattle();
    OwnCtrl->StopEscapeRoomReceiveCorutineAndCloseDialog();
    if (NetworkAgent) {
        NetworkAgent->OnAck.Clear();
        NetworkAgent->matching = nullptr;
    }
    line_.reset();
    auto const type = RoomRuleToBattleType(BattleParameterInstance);
    if (auto const deck = Own().SelectedDeck()) TakeIntoBattle(*deck, type, IsConvention);
    UiHost::Get().LoadingViews().CreateInSceneMatching(true, true);
    Matching::Begin(type, GameMgr::GetIns()->GetDataMgr().GetSelectDeckId());
}

// ---- leaving without messages

void RoomConnectController::ExitRoomTask() {
    if (IsWatch()) return;
    auto const kind = OwnCtrl->Kind();
    TaskPtr task;
    if (IsOwner() && !IsTournament())
        task = OpenRoomBattleCloseRoomTask.At(PathOf(ApiType::OpenRoomBattleCloseRoom, kind));
    else
        task = OpenRoomBattleLeaveRoomTask.At(PathOf(ApiType::OpenRoomBattleLeaveRoom, kind), RoomID);
    task->SkipAllNetworkChecks();
    if (auto const engine = NetworkManager::Current()) engine->StartRoutine(NetworkManager::Connect(task));
}

// ---- status codes of the battle server

// Codes that mean that the gathering has ended the room. Two of them are for spectators.
static constexpr struct GatheringEnd {
    int code;
    ViewScene to;
    std::string_view title, text;
} gatheringEnds[] = {{RoomResultCode::GatheringClosed, ViewScene::MyPage, "ErrorHeader_5304", "Error_5304"},
                     {RoomResultCode::WatcherNotJoined, ViewScene::MyPage, "ErrorHeader_5304", "Error_5304"},
                     {RoomResultCode::GatheringOver, ViewScene::Gathering, "ErrorHeader_5311", "Error_5311"},
                     {RoomResultCode::WatchedRoomGone, ViewScene::Gathering, "Common_0021", "RoomBattle_0026"},
                     {RoomResultCode::PlayerIsLate, ViewScene::Gathering, "ErrorHeader_5311", "Gathering_Room_0006"},
                     {RoomResultCode::OpponentIsLate, ViewScene::Gathering, "ErrorHeader_5311", "Gathering_Room_0005"},
                     {RoomResultCode::TournamentOver, ViewScene::Gathering, "ErrorHeader_5311", "Gathering_Room_0007"}};

// With an open screen, the codes in the table are handled there and the result isn't changed.
// Codes outside it, except RemovedUser, depend on the phase: while the result is IDLE,
// CONNECT_ERROR ends the running wait; afterwards the screen leaves the room unless a dialog is
// open.
void RoomConnectController::ResultCodeError(int code) {
    OwnCtrl->StopEscapeRoomReceiveCorutineAndCloseDialog();
    if (auto const end = std::ranges::find(gatheringEnds, code, &GatheringEnd::code); end != std::end(gatheringEnds)) {
        if (Screen) return Screen->LeaveGathering(end->to, end->title, end->text);
        UiHost::Get().OpenDialog({.title = std::string(SystemText::Current().Get(end->title)),
                                  .text = std::string(SystemText::Current().Get(end->text))});
        // ERROR makes ResultCheck close the connection without a second dialog.
        ConnectRoomResultType = ERROR;  // the player was entering and stays on the current screen
        return;
    }
    if (code != RoomResultCode::RemovedUser) {
        if (ConnectRoomResultType == IDLE)
            ConnectRoomResultType = CONNECT_ERROR;
        else if (Screen && !UiHost::Get().Dialogs().isOpenDialog())  // otherwise the open dialog continues
            Screen->DisconnectForceExitRoom();
        return;
    }
    // With RemovedUser an owner stays and removes the opponent, while a visitor or spectator
    // leaves the room.
    if (IsOwner()) {
        if (Screen) OwnCtrl->ForceKickRoom();
    } else if (Screen) {
        Screen->LeaveTo(ViewScene::MyPage, "Common_0021", "RoomBattle_0026");
    }
}
}  // namespace quivel::RoomMatch
