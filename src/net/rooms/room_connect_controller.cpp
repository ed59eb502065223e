#include "net/rooms/room_connect_controller.h"

#include "framework/custom_preference.h"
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
