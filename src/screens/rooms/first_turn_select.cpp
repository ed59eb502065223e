/*
 * Shows who plays first and lets the owner step through the choices. A click sends a request and
 * blocks the button; the label changes when UpdateFirstTurnSetting delivers the server's value,
 * which also ends the wait.
 */
#include "screens/rooms/first_turn_select.h"

#include "game/ui/ui_manager.h"
#include "screens/rooms/room_base.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
void RoomFirstTurnSelect::Initialize(RoomBase& room) {
    _parent = room;
    auto const& session = room.Room();
    gameObject().SetActive(session.IsEnableTurnSelect);
    title_->text = Text(session.IsWatch() ? "RoomBattle_OwnersTurn" : "RoomBattle_FirstTurn");
    // Has to be set before UpdateFirstTurnSetting below, whose refresh depends on it.
    _isEnableFirstTurnButton = session.IsOwner() && !session.IsGathering;
    _firstTurnChangeButton->gameObject().SetActive(_isEnableFirstTurnButton);
    _firstTurnChangeButton->onClick.Set([this] { OnClickFirstTurnChange(); });
    UpdateFirstTurnSetting(session.FirstTurnType);
}
void RoomFirstTurnSelect::OnClickFirstTurnChange() {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    auto& room = _parent->Room();
    int const next = int(room.FirstTurnType) + 1;
    // The choices form a circle: stepping past the last value before MAX leads back to RANDOM.
    // FirstTurnType itself isn't changed here.
    room.OwnCtrl->FirstTurnSelect(next >= int(FirstTurn::MAX) ? FirstTurn::RANDOM : FirstTurn(next));
    _isFirstTurnResponseWait = true;
    RefreshEnableFirstTurnChange();
}
void RoomFirstTurnSelect::UpdateFirstTurnSetting(FirstTurn turn) {
    _isFirstTurnResponseWait = false;
    RefreshEnableFirstTurnChange();
    if (turn == FirstTurn::INVALID) {
        _isEnableFirstTurnButton = false;
        return;
    }
    bool const isVisitor = _parent->Room().PositionModeValue == PositionMode::VISITOR;
    // The setting is told from the owner's side, so a visitor's view is turned round:
    // OWNER_FIRST_TURN gives true != false, first, for the owner, and true != true, second, for
    // the visitor. Watchers see the owner's side.
    bool const isFirst = (turn == FirstTurn::OWNER_FIRST_TURN) != isVisitor;
    _firstTurnLabel->text = Text(turn == FirstTurn::RANDOM ? "RoomBattle_0102"
                                 : isFirst                 ? "Battle_0430"
                                                           : "Battle_0431");
}
void RoomFirstTurnSelect::RefreshEnableFirstTurnChange() {
    if (!_isEnableFirstTurnButton) return;
    auto& room = _parent->Room();
    bool const isBlocked = room.Own().IsReadySend || room.Opponent().IsReady || _isFirstTurnResponseWait;
    UIManager::SetObjectToGrey(_firstTurnChangeButton->gameObject(), isBlocked);
}
void RoomFirstTurnSelect::Fields(engine::Binder& b) {
    b("firstTurnChangeButton", _firstTurnChangeButton), b("firstTurnLabel", _firstTurnLabel),
        b("firstTurnTitle", title_);
}
}  // namespace quivel::RoomMatch
