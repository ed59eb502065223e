#include "net/rooms/room_connect_controller.h"

#include "framework/custom_preference.h"
#include "game/decks/last_deck.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_host.h"
#include "net/matching/matching.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/rooms/room_tasks.h"

namespace quivel::RoomMatch {
static std::shared_ptr<RoomConnectController> current;

const std::shared_ptr<RoomConnectController>& RoomConnectController::Current() { return current; }
std::shared_ptr<RoomConnectController> RoomConnectController::Begin(InitializeParameter parameter) {
    End();
    current.reset(new RoomConnectController(std::move(parameter)));
    return current;
}
void RoomConnectController::End() {
    if (auto const room = std::exchange(current, {})) {
        room->OwnCtrl->Release();
        room->DestroyRealTimeNetwork();
        room->IsConnect = false;
    }
}

void RoomConnectController::Leave() {
    if (!current) return;
    current->ExitRoomTask();
    End();
}

// ---- a battle

ApiType::Type RoomConnectController::BattlePath(TwoPickStep step) const {
    using A = ApiType;
    auto const& battle = BattleParameterInstance;
    bool const isBegin = step == TwoPickStep::DoMatching;
    if (battle.DeckFormat == Format::Windfall)
        return isBegin ? A::OpenRoomBattleBattleDoMatchingWindFall : A::OpenRoomMatchFinishWindFall;
    if (battle.DeckFormat == Format::Hof)
        return isBegin ? A::OpenRoomBattleBattleDoMatchingHOF : A::OpenRoomMatchFinishHof;
    if (battle.BattleType == BattleParameter::ServerBattleType::RoomTwoPick)
        return TwoPickApi(battle.TwoPickFormat, battle.Rule, step);
    return PathOf(isBegin ? A::OpenRoomBattleBattleDoMatching : A::OpenRoomMatchFinish, OwnCtrl->Kind());
}
void RoomConnectController::BeginBattle() {
    OwnCtrl->StopEscapeRoomReceiveCorutineAndCloseDialog();
    if (NetworkAgent) NetworkAgent->OnAck.Clear();
    auto const type = RoomRuleToBattleType(BattleParameterInstance);
    if (auto const deck = Own().SelectedDeck()) TakeIntoBattle(*deck, type);
    UiHost::Get().LoadingViews().CreateInSceneMatching(true, true);
    Matching::Begin(type, GameMgr::GetIns()->GetDataMgr().GetSelectDeckId());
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
    if (!told.RoomID.empty()) RoomID = told.RoomID;
    DisplayRoomID = told.DisplayRoomID.empty() ? RoomID : told.DisplayRoomID;
    IsEnableGuildInviteButton = told.IsEnableGuildInviteButton;
    CanUseNonPossessionCard = told.CanUseNonPossessionCard;
    CustomPreference::SetNodeServerURL(told.NodeServerUrl);
}
}  // namespace quivel::RoomMatch
