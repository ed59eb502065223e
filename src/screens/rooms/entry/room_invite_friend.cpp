#include "screens/rooms/entry/room_invite_friend.h"

#include "game/dialog/dialog_base.h"
#include "net/ask_server.h"
#include "net/requests/rooms/invitations.h"
#include "screens/guild/ways/invite_user.h"
#include "screens/people/friend_request.h"
#include "screens/people/user_list_view.h"
#include "screens/rooms/room_base.h"
#include "screens/shared/texts.h"

namespace quivel::RoomMatch {
using engine::Ref;

void RoomInviteFriend::Initialize(RoomBase& room) {
    room_ = room;
    auto const onClick = [this](engine::Button& button, void (RoomInviteFriend::*run)()) {
        button.onClick.Set([this, run] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            (this->*run)();
        });
    };
    onClick(*inviteButton_, &RoomInviteFriend::OnInviteFriendButton);
    onClick(*cancelButton_, &RoomInviteFriend::OnClickInviteCancel);
    onClick(*friendAddButton_, &RoomInviteFriend::OnFriendAddButton);
    Refresh();
}
void RoomInviteFriend::Refresh() {
    auto const& session = room_->Room();
    auto const& other = session.Opponent();
    bool const isOpenRoom = !session.IsWatch() && !session.IsConvention && !session.IsGathering;
    inviteButton_->gameObject().SetActive(isOpenRoom && !other.IsValid() && !other.IsFriendInviting);
    cancelButton_->gameObject().SetActive(isOpenRoom && !other.IsValid() && other.IsFriendInviting);
    friendAddButton_->gameObject().SetActive(isOpenRoom && other.IsValid() && (!other.IsFriend || CanInviteToGuild()));
    if (other.IsValid()) DialogAllClose();
}

// ---- inviting a friend to the room

void RoomInviteFriend::OnInviteFriendButton() {
    auto const task = InviteGetFriendListTask();
    AskServer(task,
              [self = Ref(*this), raw = task.get()] {
                  if (self) self->ShowPeople({raw->answer.begin(), raw->answer.end()});
              },
              {});
}
void RoomInviteFriend::ShowPeople(const std::vector<UserInfoBase>& people) {
    if (room_->Room().Opponent().IsValid()) return;  // the seat has been taken in the meantime
    if (people.empty())
        return Add(UiHost::Get().OpenDialog({.title = Text("RoomBattle_0122"),
                                             .text = Text("RoomBattle_0059"),
                                             .layout = DialogButtonLayout::CloseBtn}));
    auto* const list = UserListView::CreateDialog({.userList = people,
                                                   .OnSelect =
                                                       [self = Ref(*this)](const UserInfoBase& person) {
                                                           if (self) self->InviteFriendDialog(person);
                                                       },
                                                   .actionButtonLabel = Text("RoomBattle_0058")});
    if (!list) return;
    list->Dialog->SetTitleLabel(Text("RoomBattle_0122"));
    Add(list->Dialog.Get());
}
void RoomInviteFriend::InviteFriendDialog(const UserInfoBase& person) {
    auto* const question = UserDataDialog::Create(person, Text("Common_0021"));
    if (!question) return;
    question->SetDiscriptionLabel(Text("RoomBattle_0060"));
    auto& dialog = *question->Dialog;
    dialog.SetButtonText(Text("RoomBattle_0058"));
    dialog.onPushButton1.Set([self = Ref(*this), person] {
        if (self) self->InviteConnect(person);
    });
    Add(&dialog);
}
void RoomInviteFriend::InviteConnect(const UserInfoBase& person) {
    enum RoomType { Normal = 1, TwoPick = 2 };
    auto const& session = room_->Room();
    bool const isDraft = session.BattleParameterInstance.BattleType == BattleParameter::ServerBattleType::RoomTwoPick;
    AskServer(InviteFriendTask(person.ViewerId, isDraft ? TwoPick : Normal, session.RoomID),
              [self = Ref(*this), person] {
                  if (self) self->InviteSuccessDialog(person);
              },
              {});
}
void RoomInviteFriend::InviteSuccessDialog(const UserInfoBase& person) {
    if (room_->Room().Opponent().IsValid()) return;
    SetInvited(person);
    Add(UiHost::Get().OpenDialog(
        {.title = Text("Common_0021"), .text = Text("RoomBattle_0061"), .onClose = [self = Ref(*this)] {
             if (self) self->DialogAllClose();
         }}));
}
void RoomInviteFriend::SetInvited(const UserInfoBase& person) {
    InviteFriend = person;
    room_->Room().Opponent().IsFriendInviting = true;
    room_->UpdateUI();
}
// The seat becomes free at once, whatever the server answers. The invited friend may still come.
void RoomInviteFriend::OnClickInviteCancel() {
    room_->Room().Opponent().IsFriendInviting = false;
    room_->UpdateUI();
    AskServer(InviteCancelTask(InviteFriend->ViewerId, PlayerStaticData::UserViewerID()), [] {}, {});
}

void RoomInviteFriend::Add(DialogBase* dialog) {
    if (!dialog) return;
    DialogList.emplace_back(*dialog);
    room_->Keep(dialog);
}
void RoomInviteFriend::DialogAllClose() {
    for (auto const& dialog : std::exchange(DialogList, {}))
        if (dialog && dialog->IsOpen()) dialog->Close();
}

// ---- friend requests and guild invitations to the opponent

bool RoomInviteFriend::CanInviteToGuild() const {
    auto const& session = room_->Room();
    return session.IsEnableGuildInviteButton && !session.Opponent().IsJoinGuild;
}
void RoomInviteFriend::OnFriendAddButton() {
    if (!CanInviteToGuild()) return AskToBeFriends();
    auto* const question = UserDataDialog::Create(OpponentOf(room_->Room()), Text("RoomBattle_0119"));
    if (!question) return;
    question->SetDiscriptionLabel("");
    auto& dialog = *question->Dialog;
    dialog.SetButtonLayout(DialogButtonLayout::BlueButton_BlueButton);
    dialog.SetButtonText(Text("Guild_List_0009"), Text("OtherFriend_0031"));
    dialog.onPushButton1.Set([self = Ref(*this)] {
        if (self) self->AskIntoGuild();
    });
    dialog.onPushButton2.Set([self = Ref(*this)] {
        if (self) self->AskToBeFriends();
    });
    dialog.SetButtonDisable(false, room_->Room().Opponent().IsFriend);
    room_->Keep(&dialog);
}
// The result's dialog doesn't open once both players are ready, because it would disturb the start of the battle.
std::function<void(const std::function<DialogBase*()>&)> RoomInviteFriend::UnlessReady() const {
    return [room = room_](const std::function<DialogBase*()>& open) {
        if (!room || room->IsRoomReadyComplete()) return;
        auto* const dialog = open();
        if (dialog) dialog->SetTier(DialogTier::Question);
        room->Keep(dialog);
    };
}
void RoomInviteFriend::AskIntoGuild() {
    room_->Keep(GuildInviteUserDialog::Create(OpponentOf(room_->Room()), {}, UnlessReady()));
}

void RoomInviteFriend::AskToBeFriends() {
    auto person = OpponentOf(room_->Room());
    person.Rank = room_->Room().Opponent().HighFormatRank;
    room_->Keep(AskAndDo(FriendRequest::Send,
                         {.task = FriendApplySendTask(person.ViewerId), .person = &person, .tell = UnlessReady()}));
}

void RoomInviteFriend::Fields(engine::Binder& b) {
    b("friendInviteButton", inviteButton_), b("inviteCancelButton", cancelButton_),
        b("friendAddButton", friendAddButton_);
}
}  // namespace quivel::RoomMatch
