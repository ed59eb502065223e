// Whom the player asks in a room: a friend to come in while the other seat is empty, and whoever sits there to be his
// friend or to join his guild. Stands on that seat, with a button for each.
#pragma once
#include "engine/ui/controls.h"
#include "net/requests/account/user_info_base.h"

namespace quivel {
class DialogBase;
}
namespace quivel::RoomMatch {
class RoomBase;

class RoomInviteFriend : public engine::Component {
public:
    void Initialize(RoomBase&);
    void Refresh();                            // who sits there may have changed
    void SetInvited(const UserInfoBase&);      // he is seen there in the shade, until somebody comes
    std::optional<UserInfoBase> InviteFriend;  // the last one who was asked
    void Fields(engine::Binder&) override;

private:
    void OnInviteFriendButton();
    void ShowPeople(const std::vector<UserInfoBase>&);
    void InviteFriendDialog(const UserInfoBase&);
    void InviteConnect(const UserInfoBase&);
    void InviteSuccessDialog(const UserInfoBase&);
    void OnClickInviteCancel();
    bool CanInviteToGuild() const;
    void MeetAgain();
    void AskIntoGuild();
    void AskToBeFriends();
    std::function<void(const std::function<DialogBase*()>&)> UnlessReady() const;
    void Add(DialogBase*);
    void DialogAllClose();
    engine::Ref<RoomBase> room_;
    engine::Ref<engine::Button> inviteButton_, cancelButton_, friendAddButton_;
    std::vector<engine::Ref<DialogBase>> DialogList;
};
}  // namespace quivel::RoomMatch
