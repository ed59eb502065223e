// Getting ready and cancelling it. When both players are ready, the battle begins. After half an hour without a battle,
// the room closes.
#include "battle/view/watch/watch_line.h"
#include "engine/core/world.h"
#include "game/ui/ui_manager.h"
#include "net/requests/rooms/watch_tasks.h"
#include "screens/home/footer.h"
#include "screens/other/top_bar.h"
#include "screens/rooms/first_turn_select.h"
#include "screens/rooms/room_base.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
constexpr float WAIT_CANCEL_READY_TIME = 1;

// The player counts as ready before the request goes out, because SendReady in RoomMultiDeckUI
// asks IsReady again when its first request is answered.
void RoomBase::OnBtnReady() {
    if (isRoomReady_ || phase_ != Phase::Open || IsReady() || !isExistOppo_ || !CanGetReady()) return;
    if (auto const deck = room_->Own().SelectedDeck()) SetBattleDeckData(*deck);
    SetReady(true);
    SendReady();
}
void RoomBase::SendReady() { room_->OwnCtrl->Ready(); }
// Changes everything that depends on readiness together: the player's flags, the timer, the way
// back and the buttons. True only means that the request is on its way. The footer and the back
// button stay disabled until this is called with false.
void RoomBase::SetReady(bool isReady) {
    readiness_ = isReady ? Readiness::Sent : Readiness::No;
    room_->Own().IsReadySend = isReady;
    if (!isReady) room_->Own().IsReady = false;
    secondsSinceReady_ = 0;
    SetFooterBackBtnEnable(!isReady);
    FirstTurnSelect->RefreshEnableFirstTurnChange();
    UpdateUI();
}
// Only after a short delay, and when the server has confirmed that the player is ready.
bool RoomBase::CanCancelReady() const {
    // The time counts from SetReady, not from the confirmation. If the server confirms after 0.4
    // seconds, the button stays grey until more than 1 second has passed, and exactly 1 isn't
    // enough.
    return readiness_ == Readiness::Confirmed && secondsSinceReady_ > WAIT_CANCEL_READY_TIME;
}
void RoomBase::OnBtnCancelReady() {
    if (IsRoomReadyComplete() || !CanCancelReady()) return;
    UIBase::Ui().PlaySe(SeType::SYS_BTN_CANCEL);
    // CanCancelReady is false in this state, so a second tap sends nothing while the server's
    // answer is pending.
    readiness_ = Readiness::Cancelling;
    room_->OwnCtrl->CancelReady();
    UpdateUI();
}
void RoomBase::SuccessCancelReady() {
    // If the opponent left in the meantime, OnOpponentLeft has already withdrawn the readiness,
    // and there is nothing to reset.
    if (IsReady()) SetReady(false);
}
void RoomBase::UpdateReadyButton() {
    bool const isSeat = !room_->IsWatch(), isCancel = isExistOppo_ && IsReady();
    m_btnReady->gameObject().SetActive(isSeat && !isCancel);
    m_btnCancelReady->gameObject().SetActive(isSeat && isCancel);
    UIManager::SetObjectToGrey(m_btnReady->gameObject(), !isExistOppo_ || !CanGetReady());
    UIManager::SetObjectToGrey(m_btnCancelReady->gameObject(), !CanCancelReady());
    waiting_->text = Text("RoomBattle_Waiting");
    hint_->text = isExistOppo_ || !isSeat ? ""
                  : room_->IsGathering    ? Text("Gathering_Room_Waiting")
                                          : Text("RoomBattle_TellNumber");
    // This comes last, because at the end of a tournament match it overrides the buttons and texts
    // set above.
    ShowEnd();
}
// The match is decided, so this shows the button that leads back to the bracket.
void RoomBase::ShowEnd() {
    if (!ReturnTournamentButton) return;
    bool const isOver = IsTournamentRoomEnd();
    ReturnTournamentButton->gameObject().SetActive(isOver);
    if (!isOver) return;
    m_btnReady->gameObject().SetActive(false);
    m_btnCancelReady->gameObject().SetActive(false);
    waiting_->text = Text("Gathering_Room_0004");
    hint_->text = "";
}
void RoomBase::SetReadyButtonVisible(bool isVisible) {
    if (isVisible) return UpdateReadyButton();
    m_btnReady->gameObject().SetActive(false);
    m_btnCancelReady->gameObject().SetActive(false);
}
void RoomBase::SetFooterBackBtnEnable(bool isEnabled) {
    if (auto* const footer = dynamic_cast<Footer*>(UIBase::Ui().Footer()))
        footer->SetAllButtonEnableColorChange(isEnabled);
    if (!root_) return;
    if (auto* const bar = root_->gameObject().GetComponentInChildren<TopBar>(true)) bar->SetBackButtonEnable(isEnabled);
}
void RoomBase::RefreshEnableFirstTurnChange() { FirstTurnSelect->RefreshEnableFirstTurnChange(); }

// ---- starting the battle

void RoomBase::CheckMatching() {
    if (phase_ == Phase::Leaving) return WatchLeaving();
    if (phase_ != Phase::Open) return;
    if (IsReady()) {
        bool const couldCancel = CanCancelReady();
        // Adds the time of one frame, so this method must run once per frame. The display is
        // refreshed only when the limit is crossed, for example from 0.99 to 1.01 seconds.
        secondsSinceReady_ += engine::World::Get().clock().unscaledDeltaTime;
        if (CanCancelReady() != couldCancel) UpdateUI();
    }
    if (!isRoomReady_) return CountTimeout();
    bool const isUndecided = room_->IsWatch() && notice_ == Notice::LeavingQuestion;  // the spectator hasn't answered
    if (isUncovered_ && isInitializeDone_ && !isUndecided) OnRoomReady();
}
void RoomBase::OnRoomReady() {
    CloseAllDialog();
    // With this flag cleared and the phase changed, the next CheckMatching returns early, so it
    // doesn't begin the battle twice.
    isRoomReady_ = false;
    phase_ = Phase::Starting;
    room_->BeginBattle();
}
void RoomBase::WatchBattle(const WatchedBattle& battle) {
    if (phase_ == Phase::Over) return;
    phase_ = Phase::Starting;
    battle::BeginToWatch(std::make_shared<WayBack>(WayBack{.Scene = ViewScene::Room}), {},
                         {battle.GuestDeck, battle.HasAuthAdmin});
}
void RoomBase::OnNoBattleWatched() {
    if (phase_ == Phase::Starting) phase_ = Phase::Open;
    UpdateUI();
}
void RoomBase::CountTimeout() {
    bool const counts = room_->IsTournament() || room_->PositionModeValue != PositionMode::VISITOR;
    if (!counts || IsTimeoutRelease()) return;
    secondsWithoutBattle_ += engine::World::Get().clock().unscaledDeltaTime;
    // The test above ends the counting once the limit is reached, so this one is passed only in
    // the frame that crosses it.
    if (!IsTimeoutRelease()) return;
    ExitOrRelease([self = engine::Ref(*this)] {
        // The phase is already Over here. Leave still shows its dialog, because it makes an
        // exception for the timeout, and FinishLeaving skips GoBack for the same reason.
        if (self) self->LeaveTo(ViewScene::MyPage, "Common_0021", "RoomBattle_0026");
    });
}
}  // namespace quivel::RoomMatch
