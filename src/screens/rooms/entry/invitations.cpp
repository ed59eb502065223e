/*
 * Handles both ends of a room invitation. At home, the received invitations are fetched and
 * listed, and choosing one accepts it on the server and then joins the room as a visitor. In the
 * room, the component asks for the friend list, confirms the chosen friend, sends the invitation
 * and shows that friend in the empty seat. InviteFriend remembers who is asked and decides which
 * of the two buttons is visible. The callbacks look up the screen again, because it may have
 * closed while a request or a loading was under way.
 */
#include "screens/rooms/entry/invitations.h"

#include "game/dialog/dialog_base.h"
#include "net/ask_server.h"
#include "net/requests/rooms/invitations.h"
#include "net/requests/rooms/room_recovery.h"
#include "screens/rooms/entry/room_menu.h"
#include "screens/rooms/room_base.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
using engine::Ref;

// A list of people, or a word that there is nobody.
static DialogBase* OpenList(const std::vector<UserFriend>& people, std::string_view title, std::string_view nobody,
                            std::string_view action, std::function<void(const UserInfoBase&)> onSelect) {
    if (people.empty()) return UiHost::Get().OpenDialog({.title = Text(title), .text = Text(nobody)});
    auto* const list = UserListView::CreateDialog({.userList = {people.begin(), people.end()},
                                                   .OnSelect = std::move(onSelect),
                                                   .actionButtonLabel = Text(action)});
    if (!list) return nullptr;
    list->Dialog->SetTitleLabel(Text(title));
    return list->Dialog.Get();
}

// ---- at home

static void Accept(const UserInfoBase& friendly, const Ref<DialogBase>& list) {
    auto const task = InviteAcceptTask(friendly.ViewerId);
    // Closes the list whether the server accepts or refuses. The reference is checked because the
    // player may have closed the list first.
    auto const close = [list] {
        if (list) list->Close();
    };
    // The callback holds a plain pointer into the task, so it may only run while the task is
    // alive.
    auto const enter = [close, answer = &task->answer] {
        close();
        JoinRoom({.PositionModeType = PositionMode::VISITOR,
                  .BattleParameterInstance = {.BattleType = BattleParameter::ServerBattleType::OpenRoom,
                                              .DeckFormat = Format::None,
                                              .Rule = answer->Battle ? answer->Battle->Rule : RoomBattleRule::None},
                  .RoomId = answer->RoomId});
    };
    AskServer(task, enter, close);
}
void ShowReceivedInvitations() {
    auto const task = InviteGetListTask();
    auto const show = [answer = &task->answer] {
        // The click handler has to exist before the dialog that it will close. Both share this
        // slot, which is empty at first and filled as soon as the dialog is created.
        auto const list = std::make_shared<Ref<DialogBase>>();
        auto const accept = [list](const UserInfoBase& person) { Accept(person, *list); };
        if (auto* const dialog = OpenList(*answer, "RoomBattle_0069", "RoomBattle_0067", "RoomBattle_GoThere", accept))
            *list = *dialog;
    };
    AskServer(task, show, {});
}

// ---- in the room

void RoomInviteFriend::Start() {
    // Both buttons differ only in the method they run, so it is passed as a member pointer. The
    // click handlers hold a plain this and must not outlive the component.
    auto const onClick = [this](const Ref<engine::Button>& button, void (RoomInviteFriend::*run)()) {
        button->onClick.Set([this, run] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            (this->*run)();
        });
    };
    onClick(invite_, &RoomInviteFriend::OnInviteFriendButton);
    onClick(cancel_, &RoomInviteFriend::OnClickInviteCancel);
    auto* const screen = RoomBase::GetInstance();
    auto const recovery = screen ? screen->Room().Recovery : nullptr;
    // After a restart, the room may still have an open invitation. Without one, the seat stays
    // empty.
    if (!recovery || !recovery->InviteData) return;
    auto const& told = *recovery->InviteData;
    UserInfoBase person;
    person.ViewerId = told.ViewerId;
    person.Name = told.Name;
    person.EmblemId = told.EmblemId;
    person.CountryCode = told.CountryCode;
    person.Rank = told.Rank;
    person.DegreeId = told.DegreeId;
    ShowInvited(person);
}
// In the empty seat, until he comes.
void RoomInviteFriend::ShowInvited(const UserInfoBase& person) {
    auto* const screen = RoomBase::GetInstance();
    // The friend may already have arrived when the answer comes, and a taken seat must not be
    // covered.
    if (!screen || screen->IsExistOppo()) return;
    InviteFriend = person;
    screen->Room().Opponent().IsFriendInviting = true;
    files_.Load(screen->OpponentSeat().FilesOf(person), [self = Ref(*this)] {
        auto* const shown = RoomBase::GetInstance();
        // The pictures can finish loading after the invitation was withdrawn or the screen closed,
        // so all three are checked again. The friend shown is the one stored now, not the one from
        // the start of the loading.
        if (self && self->InviteFriend && shown) shown->OpponentSeat().ShowInvited(*self->InviteFriend);
    });
}
void RoomInviteFriend::Update() {
    auto const* const screen = RoomBase::GetInstance();
    if (!screen) return;
    auto const& room = screen->Room();
    // Only the owner of an ordinary room with an empty seat can invite. This is checked on each
    // frame, so an arriving opponent ends the invitation and closes its dialogs without a separate
    // event.
    bool const isOpen = room.IsOwner() && !room.IsConvention && !room.IsGathering && !screen->IsExistOppo();
    if (!isOpen) {
        InviteFriend.reset();
        if (!dialogs_.empty()) DialogAllClose();
    }
    invite_->gameObject().SetActive(isOpen && !InviteFriend);
    cancel_->gameObject().SetActive(isOpen && InviteFriend);
}
void RoomInviteFriend::DialogAllClose() {
    // The list is emptied before the first dialog closes, so anything that a closing dialog
    // triggers finds no dialogs left to close. Those already closed by hand are skipped.
    for (auto const& dialog : std::exchange(dialogs_, {}))
        if (dialog) dialog->Close();
}
void RoomInviteFriend::OnInviteFriendButton() {
    auto const task = InviteGetFriendListTask();
    auto const show = [self = Ref(*this), answer = &task->answer] {
        if (!self) return;
        auto const ask = [self](const UserInfoBase& person) {
            if (self) self->Ask(person);
        };
        if (auto* const dialog = OpenList(*answer, "RoomBattle_0122", "RoomBattle_0059", "RoomBattle_0058", ask))
            self->dialogs_.push_back(*dialog);
    };
    AskServer(task, show, {});
}
void RoomInviteFriend::Ask(const UserInfoBase& person) {
    auto* const question = UserDataDialog::Create(person, Text("Common_0021"));
    if (!question) return;
    question->SetDiscriptionLabel(Text("RoomBattle_0060"));
    question->Dialog->SetButtonText(Text("RoomBattle_0058"));
    question->Dialog->onPushButton1.Set([self = Ref(*this), person] {
        if (self) self->InviteConnect(person);
    });
    // The question is remembered along with the friend list below it, so both disappear once the
    // invitation is sent or the seat is taken.
    dialogs_.push_back(question->Dialog);
}
void RoomInviteFriend::InviteConnect(const UserInfoBase& person) {
    constexpr int normal = 1, twoPick = 2;
    auto* const screen = RoomBase::GetInstance();
    if (!screen) return;
    auto const& room = screen->Room();
    auto const sent = [self = Ref(*this), person] {
        if (!self) return;
        // The old dialogs are closed before the confirmation is added, as it would otherwise close
        // with them.
        self->DialogAllClose();
        self->ShowInvited(person);
        if (auto* const told =
                UiHost::Get().OpenDialog({.title = Text("Common_0021"), .text = Text("RoomBattle_0061")}))
            self->dialogs_.push_back(*told);
    };
    AskServer(InviteFriendTask(person.ViewerId, room.IsTwoPick() ? twoPick : normal, room.RoomID), sent, {});
}
void RoomInviteFriend::OnClickInviteCancel() {
    auto* const screen = RoomBase::GetInstance();
    if (!InviteFriend || !screen) return;
    auto const taken = [self = Ref(*this)] {
        auto* const shown = RoomBase::GetInstance();
        if (!self || !shown) return;
        // The invitation is forgotten only after the server has confirmed. If the request fails,
        // the friend stays in the seat and the cancel button stays available.
        self->InviteFriend.reset();
        // While this flag is set, the seat isn't drawn as a normal one, so it must be cleared
        // before the refresh.
        shown->Room().Opponent().IsFriendInviting = false;
        shown->UpdateUI();
    };
    AskServer(InviteCancelTask(InviteFriend->ViewerId, PlayerStaticData::UserViewerID()), taken, {});
}
}  // namespace quivel::RoomMatch
