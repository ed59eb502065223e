// All ways to leave a room: by the player, by the opponent, or by a lost connection. Each one leads out of the room,
// whatever the server answers.
#include "game/ui/ui_manager.h"
#include "screens/gathering/gathering_screen.h"
#include "screens/rooms/first_turn_select.h"
#include "screens/rooms/room_base.h"
#include "screens/shared/home_places.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
using engine::Ref;

RoomOrigin OriginOf(const RoomConnectController& room) {
    if (room.IsGathering) return {ViewScene::Gathering, {}};
    if (!room.ConventionInfo) return {ViewScene::MyPage, HomePlaces::Rooms()};
    return {ViewScene::MyPage, room.IsWatch() ? HomePlaces::Arena() : HomePlaces::OfficialEvent(room.ConventionInfo)};
}
void RoomBase::GoBack() {
    auto const [scene, place] = OriginOf(*room_);
    UIBase::Ui().ChangeViewScene(scene, place);
}

// ---- the player wants to leave

void RoomBase::AskToLeave(std::function<void()> then) {
    if (phase_ == Phase::Over) return then();
    if (phase_ != Phase::Open) return;
    bool const isClosed = room_->IsOwner() && !room_->IsTournament();
    CreateDialog({.title = Text(isClosed ? "RoomBattle_0025" : "RoomBattle_0035"),
                  .text = Text(IsTournamentRoomEnd()    ? "Gathering_Room_0004"
                               : !LeavingText().empty() ? LeavingText()
                               : isClosed               ? "RoomBattle_0034"
                                                        : "RoomBattle_0036"),
                  .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                  .button1 = Text(isClosed ? "RoomBattle_0038" : "RoomBattle_0037"),
                  .onPushButton1 =
                      [self = Ref(*this), then = std::move(then)] {
                          if (self) self->ExitOrRelease(then);
                      }},
                 Notice::LeavingQuestion);
}
void RoomBase::ExitOrRelease(std::function<void()> then) {
    if (phase_ >= Phase::Leaving) return;
    phase_ = Phase::Leaving;
    afterLeaving_ = std::move(then);
    UIBase::Ui().OpenNotTouch();
    if (!room_->NetworkAgent || room_->IsWatch()) {  // only the game's server needs to know
        room_->ExitRoomTask();
        return FinishLeaving();
    }
    auto& on = room_->Own().EventHolder;
    for (auto* const event : {&on.OnExitRoom, &on.OnCloseRoom}) event->Set([this] { FinishLeaving(); });
    if (room_->IsOwner() && !room_->IsTournament())
        room_->OwnCtrl->CloseRoom();
    else
        room_->OwnCtrl->ExitRoom();
}
// If the connection is closed and no request is running, but no message has confirmed the exit, it counts as done.
void RoomBase::WatchLeaving() {
    if (!room_->NetworkAgent && !room_->OwnCtrl->IsConnectingAPI() && !UIBase::Ui().isOpenDialog()) FinishLeaving();
}
void RoomBase::FinishLeaving() {
    if (phase_ != Phase::Leaving) return;
    phase_ = Phase::Over;
    UIBase::Ui().offNotTouch();
    RoomConnectController::End();
    auto const then = std::exchange(afterLeaving_, {});
    if (then) then();
    if (!IsTimeoutRelease() && !UIBase::Ui().IsLocked()) GoBack();  // `then` hasn't opened another screen
}

// ---- the room is closed for this player

void RoomBase::LeaveTo(ViewScene scene, std::string_view title, std::string_view text) {
    Leave(title, text, [self = Ref(*this), scene] {
        if (!self) return;
        if (scene == ViewScene::MyPage) return self->GoBack();
        UIBase::Ui().ChangeViewScene(scene);
    });
}
void RoomBase::LeaveGathering(ViewScene scene, std::string_view title, std::string_view text) {
    if (phase_ < Phase::Leaving) room_->ExitRoomTask();
    Leave(title, text, [scene] {
        if (scene == ViewScene::MyPage) return GatheringJoining::BackToMyPageForDrop();
        UIBase::Ui().ChangeViewScene(scene);
    });
}
void RoomBase::Leave(std::string_view title, std::string_view text, std::function<void()> go) {
    if (phase_ == Phase::Leaving) return FinishLeaving();
    if (std::exchange(phase_, Phase::Over) == Phase::Over && !IsTimeoutRelease()) return;
    CloseAllDialog();
    UIBase::Ui().offNotTouch();
    UIBase::Ui().closeInSceneCenterLoading(true);
    if (RoomConnectController::Current() == room_) RoomConnectController::End();
    auto* const dialog = UIBase::Ui().OpenDialog({.title = Text(title), .text = Text(text), .onClose = go});
    if (!dialog) go();
}
void RoomBase::DisconnectForceExitRoom() {
    if (room_->IsTournament())
        return Leave("Common_0021", "RoomBattle_0049", [] { UIBase::Ui().ChangeViewScene(ViewScene::MyPage); });
    LeaveTo(ViewScene::MyPage, "Common_0021", room_->IsOwner() ? "RoomBattle_0026" : "RoomBattle_0049");
}
// Called if the battle server refuses to let the player leave, remove the opponent or close the room. A player who
// wanted to leave does so all the same.
void RoomBase::ExitFailuredErrorDialog() {
    if (phase_ != Phase::Leaving)
        return CreateDialog({.title = Text("Common_0021"), .text = Text("RoomBattle_NoAnswer")});
    room_->ExitRoomTask();
    FinishLeaving();
}

// ---- only the opponent has left

void RoomBase::OnOpponentLeft(std::string_view text) {
    if (phase_ >= Phase::Leaving) return;
    isExistOppo_ = false;
    opponent_->SetAliveCheckDisp(false);
    SetReady(false);
    TellThatSomebodyLeft(text);
    room_->OwnCtrl->CheckGatheringRoom();
    OnOpponentGoes();
    FirstTurnSelect->RefreshEnableFirstTurnChange();
}
void RoomBase::TellThatSomebodyLeft(std::string_view text) {
    UIBase::Ui().PlaySe(SeType::SYS_ROOM_OUT);
    CreateDialog({.title = Text("Common_0021"), .text = Text(text)}, Notice::SomebodyLeft);
    UpdateUI();
}
}  // namespace quivel::RoomMatch
