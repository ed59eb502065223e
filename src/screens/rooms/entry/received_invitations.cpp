/*
 * Keeps the invitation mark up to date and lets the player accept from a list. The count in the
 * loaded account data drives it: the mark asks for news at intervals and shows whether the count
 * is above 0. Accepting closes the list and joins the room, and the mark is cleared if that was
 * the last invitation. The onNoneLeft callback travels through each step so that the opener learns
 * when none remain.
 */
#include "screens/rooms/entry/received_invitations.h"

#include "engine/core/world.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/rooms/invitations.h"
#include "screens/home/footer.h"
#include "screens/home/my_page_menu.h"
#include "screens/people/user_list_view.h"
#include "screens/rooms/entry/room_menu.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
using engine::Ref;
using Action = std::function<void()>;

bool RoomInviteReceiveDialog::IsInvited() { return Data::Load->data->receiveInviteCount > 0; }
void RoomInviteMark::Update() {
    constexpr double interval = 10;  // seconds between requests
    if (double const now = engine::World::Get().clock().unscaledTime; now >= nextRequestAt_) {
        // The next time is set before the request goes out, so a slow answer doesn't cause one
        // request per frame. A request at 25 seconds allows the next at 35.
        nextRequestAt_ = now + interval;
        MyPageMenu::LookForInvitations();
    }
    mark_->alpha = RoomInviteReceiveDialog::IsInvited() ? 1 : 0;
}

static void ClearInviteIcon(const Action& onNoneLeft) {
    // The answer may come after the player has left this scene. In that case the count, the badges
    // and the callback are all left alone.
    if (!UIBase::Ui().IsCurrentScene(ViewScene::MyPage)) return;
    Data::Load->data->receiveInviteCount = 0;
    if (auto* const footer = dynamic_cast<Footer*>(UIBase::Ui().Footer())) footer->UpdateBadges();
    onNoneLeft();
}
// Removes the mark if this was the last invitation.
static void ClearIfLast(const Action& onNoneLeft) {
    // The count still includes the invitation being handled: 1 means that none will remain, while
    // 2 leaves the mark in place.
    if (Data::Load->data->receiveInviteCount <= 1) ClearInviteIcon(onNoneLeft);
}

static void AcceptSuccess(const InviteFriendBattle& invitation, const Action& onNoneLeft) {
    BattleParameter battle{.BattleType = BattleParameter::ServerBattleType::OpenRoom, .DeckFormat = Format::None};
    if (invitation.Battle) battle.Rule = invitation.Battle->Rule;
    JoinRoom(
        {.PositionModeType = PositionMode::VISITOR, .BattleParameterInstance = battle, .RoomId = invitation.RoomId},
        [onNoneLeft](const RoomConnectController& room) {
            // Entry can fail because of the number of decks. The invitation then keeps its mark.
            if (!room.IsEnterErrorDeckCount) ClearIfLast(onNoneLeft);
        });
}
static void Accept(int viewerId, Ref<DialogBase> list, const Action& onNoneLeft) {
    auto const task = InviteAcceptTask(viewerId);
    // The common error popup is turned off, as the refused branch shows its own dialog.
    task->SkipAllOndriResultCodeCheckErrorPopup();
    auto const accepted = [list, onNoneLeft, raw = task.get()](auto) {
        // If the player closed the list while waiting, the answer no longer takes them into the
        // room.
        if (!list || !list->IsOpen()) return;
        list->Close();
        AcceptSuccess(raw->answer, onNoneLeft);
    };
    auto const refused = [list, onNoneLeft](int code) {
        ClearIfLast(onNoneLeft);
        if (list) list->Close();
        ErrorDialog::Dialog::Create(code);
    };
    UiHost::Get().Run(NetworkManager::Connect(task, accepted, {}, refused));
}

static void SetFriendList(const std::vector<UserFriend>& people, const Action& onNoneLeft) {
    if (people.empty()) {
        UiHost::Get().OpenDialog({.title = Text("RoomBattle_0068"), .text = Text("RoomBattle_0067")});
        // The count can be out of date. An empty list proves that nothing is left, so the mark is
        // cleared whatever the count says.
        return ClearInviteIcon(onNoneLeft);
    }
    // The handler is needed to create the dialog, yet it has to close that dialog later. The
    // shared slot is filled once the dialog exists.
    auto const list = std::make_shared<Ref<DialogBase>>();
    auto const choose = [list, onNoneLeft](const UserInfoBase& person) {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        Accept(person.ViewerId, *list, onNoneLeft);
    };
    auto* const view = UserListView::CreateDialog({.userList = {people.begin(), people.end()},
                                                   .OnSelect = choose,
                                                   .actionButtonLabel = Text("RoomBattle_Accept")});
    if (!view) return;
    *list = view->Dialog;
    view->Dialog->SetTitleLabel(Text("RoomBattle_0069"));
}
void RoomInviteReceiveDialog::Open(Action onNoneLeft) {
    auto const task = InviteGetListTask();
    task->SkipAllOndriResultCodeCheckErrorPopup();
    AskServer(task, [raw = task.get(), onNoneLeft = std::move(onNoneLeft)] { SetFriendList(raw->answer, onNoneLeft); },
              {});
}
}  // namespace quivel::RoomMatch
