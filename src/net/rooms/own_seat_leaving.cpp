// The local player leaves, closes the room, or removes the other player. First a message is sent. The server's answer
// to it (opponent_seat.cpp) leads to the request. Without an answer, the player can retry or return to the title.
#include "framework/boot/software_reset.h"
#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"
#include "net/engine/network_manager.h"
#include "net/realtime/real_time_network_agent.h"
#include "net/requests/rooms/room_tasks.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel::RoomMatch {
using engine::Json;

// The flag is set before the message goes out. The method passes itself on as the retry, so
// pressing the button repeats all of it.
void PlayerControllerForOwn::ExitRoom() {
    IsEmitLeave = true;
    EmitMsg(ROOM_URI::Leave);
    WaitForEscape(&PlayerControllerForOwn::ExitRoom);
}
void PlayerControllerForOwn::KickRoom() {
    auto& room = _roomConnectController;
    // This also guards the retry: if the other player has gone by the time the button is pressed,
    // nothing is sent and no new wait starts.
    if (!room.Screen || !room.Screen->IsExistOppo()) return;
    if (room.NetworkAgent) room.NetworkAgent->SetEnableTimeOutCallBack(false);
    EmitMsg(ROOM_URI::Kick);
    WaitForEscape(&PlayerControllerForOwn::KickRoom);
}
void PlayerControllerForOwn::ForceKickRoom() {
    // Does nothing once the local player has begun to close the room. No answer is awaited, so no
    // retry is offered.
    if (!IsEmitRelease) EmitMsg(ROOM_URI::Kick, Saying({{"isForce", true}}));
}
void PlayerControllerForOwn::CloseRoom() {
    // From here on ForceKickRoom sends nothing.
    IsEmitRelease = true;
    EmitMsg(ROOM_URI::Release);
    WaitForEscape(&PlayerControllerForOwn::CloseRoom);
}
void PlayerControllerForOwn::ForceCloseRoom() { EmitMsg(ROOM_URI::ForceRelease); }

// ---- no answer

struct EscapeWait {
    // The routine can outlive the seat, so self may be used only after checking that here has not
    // expired.
    static engine::Routine Run(std::weak_ptr<int> here, PlayerControllerForOwn* self,
                               void (PlayerControllerForOwn::*again)()) {
        // With a working network this takes about 50 steps of 0.1 seconds. Losing the network ends
        // the wait early, while an open memory question prolongs it without limit.
        constexpr float FAILURE_RETRY_INTERVAL = 5, step = 0.1f;
        // Waits while another question is open.
        for (float waited = 0;
             (waited < FAILURE_RETRY_INTERVAL && NetworkManager::IsReachability()) || UiHost::Get().IsNoAvailMemory();
             waited += step)
            co_await engine::Seconds(step);
        if (here.expired() || !self->_roomConnectController.Screen) co_return;
        auto const text = [](const char* key) { return std::string(SystemText::Current().Get(key)); };
        DialogSpec spec{.size = DialogSize::M,
                        .title = text("ErrorHeader_0012"),
                        .text = text("RoomBattle_NoAnswer"),
                        .layout = DialogButtonLayout::BlueBtn_GrayBtn,
                        .button1 = text("System_0012"),
                        .button2 = text("System_0006"),
                        .canCloseBeside = false};
        // The dialog may still be open after the seat is deleted, hence the second check. Retrying
        // goes through WaitForEscape, which closes this dialog and starts a new wait.
        spec.onPushButton1 = [here, self, again] {
            if (!here.expired()) (self->*again)();
        };
        spec.onPushButton2 = [] { SoftwareReset::exec(); };
        self->_escapeRoomDialog = UiHost::Get().OpenDialog(spec);
    }
};
void PlayerControllerForOwn::WaitForEscape(void (PlayerControllerForOwn::*again)()) {
    // Ends the previous attempt first, so at most one wait and one dialog exist.
    StopEscapeRoomReceiveCorutineAndCloseDialog();
    _receiveAliveForDisconnect = false;
    _escapeRoomWaitCoroutine = UiHost::Get().Run(EscapeWait::Run(alive_, this, again));
}
void PlayerControllerForOwn::StopEscapeRoomReceiveCorutineAndCloseDialog() {
    // The members are emptied before the routine is stopped and the dialog closed, so calling this
    // again finds nothing left to do.
    std::exchange(_escapeRoomWaitCoroutine, {}).Stop();
    if (auto const dialog = std::exchange(_escapeRoomDialog, {})) dialog->Close();
}
void PlayerControllerForOwn::Release() {
    StopEscapeRoomReceiveCorutineAndCloseDialog();
    // Without this the routine would go on asking the server to close the room.
    std::exchange(forceClose_, {}).Stop();
}

// ---- the server has agreed

void PlayerControllerForOwn::PlayExitRoom() {
    auto& room = _roomConnectController;
    // The local player leaves only if the request succeeds. After a failure Target is unchanged.
    ConnectAPI(OpenRoomBattleLeaveRoomTask.At(PathOf(ApiType::OpenRoomBattleLeaveRoom, Kind()), room.RoomID),
               [this] { Target->ExitRoom(); });
}
void PlayerControllerForOwn::PlayKick(bool isForced) {
    auto const request = isForced ? ApiType::OpenRoomBattleForceKickRoom : ApiType::OpenRoomBattleKickRoom;
    auto const task = OpenRoomBattleKickRoomTask.At(PathOf(request, Kind()));
    // Keeps the Player who was in the seat when the request was sent. Holding the pointer keeps
    // that object alive, so a newcomer can't get the same address and be mistaken for it.
    ConnectAPI(task, [this, answer = &task->answer, sentOut = _roomConnectController.OppoCtrl->Target] {
        auto const& now = _roomConnectController.OppoCtrl->Target;
        // Compares objects, not player ids, because a returning player would have the same id.
        bool const hasComeSince = now->IsValid() && now != sentOut;  // perhaps the same player again
        if (hasComeSince || !*answer) {                              // the new player stays
            _roomConnectController.IsOpponentTimeout = false;
            return;
        }
        _roomConnectController.OppoCtrl->OnExitGuest();
        Target->KickRoom();
    });
}
void PlayerControllerForOwn::PlayClose() {
    ConnectAPI(OpenRoomBattleCloseRoomTask.At(PathOf(ApiType::OpenRoomBattleCloseRoom, Kind())),
               [this] { Target->CloseRoom(); });
}

// The owner is gone. The server closes the room when it is sure of that. Until then the owner may return.
struct ForceClose {
    static engine::Routine Run(std::weak_ptr<int> here, PlayerControllerForOwn* self) {
        constexpr int pause = 10;
        for (;;) {
            auto const task = OpenRoomBattleForceCloseRoomTask.At(PathOf(ApiType::OpenRoomForceClose, self->Kind()));
            // Shared with the callbacks, because an answer may arrive after this routine has been
            // stopped and its locals are gone.
            auto const isAnswered = std::make_shared<bool>(false);
            std::function<void()> const ended = [isAnswered] { *isAnswered = true; };
            // Success and failure both end the wait; task->answer decides what follows.
            self->ConnectAPI(task, ended, ended);
            // If the seat is deleted, ConnectAPI calls neither function, so expiry must end the
            // wait too.
            std::function<bool()> const done = [isAnswered, here] { return *isAnswered || here.expired(); };
            co_await engine::Until(done);
            // Checked before the answer: if the owner has shown up meanwhile, even a positive
            // answer is ignored.
            if (here.expired() || self->_receiveAliveForDisconnect) co_return;
            if (task->answer) break;
            // After a negative answer the next request follows 10 seconds later, unless the owner
            // returns during the pause.
            co_await engine::RealSeconds(pause);
            if (here.expired() || self->_receiveAliveForDisconnect) co_return;
        }
        self->_roomConnectController.Opponent().ForceCloseRoom();
    }
};
void PlayerControllerForOwn::StartForceCloseRoom() {
    // The room of a tournament match can't be closed, so the player just leaves it.
    if (auto const& room = _roomConnectController; room.IsTournament()) return room.Opponent().ForceCloseRoom();
    // Must be cleared before the start. A value left from an earlier sign of life would end the
    // routine after its first request.
    _receiveAliveForDisconnect = false;
    forceClose_ = UiHost::Get().Run(ForceClose::Run(alive_, this));
}
}  // namespace quivel::RoomMatch
