/*
 * Shares one spot on the screen between the step button and the ready button: ShowStep hides the
 * ready button, and ShowReady hides the step button. ShowRematch builds on ShowStep to offer the
 * next series, and the two event handlers refresh the view when a rematch is proposed or decided.
 */
#include "screens/rooms/series/room_steps_ui.h"

#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
void RoomStepsUI::AttachPlayerEvent() {
    Room().Opponent().EventHolder.OnMultiDeckRematch.Set([this] { UpdateUI(); });
    Room().Own().EventHolder.OnMultiDeckRematchDecide.Set([this] { UpdateUI(); });
}
void RoomStepsUI::ShowStep(std::string_view text, bool isEnabled, std::function<void()> onClick) {
    if (IsTournamentRoomEnd()) return ShowReady();  // only the button back to the bracket is left
    SetReadyButtonVisible(false);
    stepButton_->gameObject().SetActive(!Room().IsWatch());
    stepLabel_->text = Text(text);
    UIManager::SetObjectToGrey(stepButton_->gameObject(), !isEnabled);
    OnClick(*stepButton_, std::move(onClick));
}
void RoomStepsUI::ShowReady() {
    stepButton_->gameObject().SetActive(false);
    SetReadyButtonVisible(true);
}
bool RoomStepsUI::IsWinner(const Player& player) const {
    auto const& rule = Room().Rule();
    return rule.IsMultiDeck && player.IsValid() && player.IsMultiDeckWinner(rule.BattleDeckCount);
}
void RoomStepsUI::ShowRematch() {
    // The flag is false until the owner proposes. Owner: true != false, so the button is enabled,
    // then true != true disables it. Visitor: false != false waits, then false != true enables it.
    bool const isMyTurn = Room().IsOwner() != Room().Own().IsOwnerRematchSelected;
    ShowStep(isMyTurn ? "RoomBattle_NextSeries" : "RoomBattle_WaitOther", isMyTurn, [this] {
        Room().OwnCtrl->SendMultiDeckRematch();
        UpdateUI();
    });
}
void RoomStepsUI::Fields(engine::Binder& b) {
    RoomBase::Fields(b);
    b("stepButton", stepButton_), b("stepButtonLabel", stepLabel_);
}
}  // namespace quivel::RoomMatch
