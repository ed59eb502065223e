/*
 * Holds the one current session in a static pointer and replaces or ends it. Begin ends the old
 * session before it builds the next, and the recovery form then fills the new session from the
 * server's answer. Waiting coroutines notice the end of their session by comparing it with
 * Current, so End empties the pointer before it releases anything. The rest derives values from
 * the session's settings, such as the API for a battle.
 */
#include "net/rooms/room_connect_controller.h"

#include "framework/custom_preference.h"
#include "net/requests/gathering/gathering_tasks.h"
#include "net/requests/replay/recovery_tasks.h"
#include "net/requests/rooms/room_recovery.h"

namespace quivel::RoomMatch {
static std::shared_ptr<RoomConnectController> current;

const std::shared_ptr<RoomConnectController>& RoomConnectController::Current() { return current; }
std::shared_ptr<RoomConnectController> RoomConnectController::Begin(InitializeParameter parameter) {
    // The old connection has to be closed before the new session is constructed; reset alone would
    // construct first and destroy afterwards.
    End();
    current.reset(new RoomConnectController(std::move(parameter)));
    return current;
}
std::shared_ptr<RoomConnectController> RoomConnectController::Begin(RoomRecoveryAnswer answer) {
    auto const room =
        Begin({.PositionModeType = answer.IsOwner ? PositionMode::OWNER : PositionMode::VISITOR,
               .BattleParameterInstance = *answer.Battle,
               .RoomId = answer.RoomID,
               .ConventionInfo =
                   answer.IsConvention ? std::make_shared<const quivel::ConventionInfo>(answer.Convention) : nullptr,
               .Gathering = answer.Gathering,
               .IsEnableTurnSelect = !answer.IsConvention || answer.Convention.IsSelectableTurn});
    room->Take(answer);
    room->OwnCtrl->SetBattleId(answer.BattleID);
    room->FirstTurnType = answer.FirstTurnType;
    // Moves the answer, so it has to follow every read of it.
    room->Recovery = std::make_shared<RoomRecoveryAnswer>(std::move(answer));
    return room;
}
void RoomConnectController::End() {
    if (auto const room = std::exchange(current, {})) {
        room->OwnCtrl->Release();
        room->DestroyRealTimeNetwork();
        // DestroyRealTimeNetwork leaves this unchanged if there is no agent.
        room->IsConnect = false;
    }
}

void RoomConnectController::Leave() {
    if (!current) return;
    // Needs the session's kind and RoomID, so it runs before End.
    current->ExitRoomTask();
    End();
}

bool RoomConnectController::IsTournament() const { return Gathering && Gathering->Rule.IsTournament(); }
bool RoomConnectController::IsEntered() const { return !IsOwner() || (AutoJoin && AutoJoin->IsEntryRoom); }

// ---- a battle

ApiType::Type RoomConnectController::BattlePath(TwoPickStep step) {
    using A = ApiType;
    // Without a session, the recovery data must be set. The deck format is tested before the
    // battle type, so a Windfall or Hof battle never gets a TwoPick path.
    auto const& battle = current ? current->BattleParameterInstance : Data::BattleRecoveryInfo->BattleParameterInstance;
    bool const isBegin = step == TwoPickStep::DoMatching;
    if (battle.DeckFormat == Format::Windfall)
        return isBegin ? A::OpenRoomBattleBattleDoMatchingWindFall : A::OpenRoomMatchFinishWindFall;
    if (battle.DeckFormat == Format::Hof)
        return isBegin ? A::OpenRoomBattleBattleDoMatchingHOF : A::OpenRoomMatchFinishHof;
    if (battle.BattleType == BattleParameter::ServerBattleType::RoomTwoPick)
        return TwoPickApi(battle.TwoPickFormat, battle.Rule, step);
    return quivel::PathOf(isBegin ? A::OpenRoomBattleBattleDoMatching : A::OpenRoomMatchFinish,
                          current ? current->OwnCtrl->Kind() : RoomKind::Open);
}
void RoomConnectController::OnBattleEnded() {
    ++TotalBattleNum;
    IsAlreadyStartBattle = true;
}

void RoomConnectController::InitializeOpponentPlayer() {
    auto const now = std::make_shared<Player>(Opponent().IsOwner);
    now->TakeListenersOf(Opponent());
    OppoCtrl->Target = now;
}
void RoomConnectController::Take(const RoomMade& told) {
    // An empty id keeps the one the session has: with RoomID "12345" and two empty ids from the
    // server, both members become "12345".
    if (!told.RoomID.empty()) RoomID = told.RoomID;
    DisplayRoomID = told.DisplayRoomID.empty() ? RoomID : told.DisplayRoomID;
    IsEnableGuildInviteButton = told.IsEnableGuildInviteButton;
    CanUseNonPossessionCard = told.CanUseNonPossessionCard;
    CustomPreference::SetNodeServerURL(told.NodeServerUrl);
}
}  // namespace quivel::RoomMatch
