// The buttons on the opponent's seat: to invite a friend while it is empty, and to send the opponent a friend request
// or an invitation to the guild.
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
    void Refresh();                            // call this if the opponent may have changed
    void SetInvited(const UserInfoBase&);      // shows the invited friend as a silhouette until somebody comes
    std::optional<UserInfoBase> InviteFriend;  // the friend who was invited last
    void Fields(engine::Binder&) override;

private:
    void OnInviteFriendButton();
    void ShowPeople(const std::vector<UserInfoBase>&);
    void InviteFriendDialog(const UserInfoBase&);
    void InviteConnect(const UserInfoBase&);
    void InviteSuccessDialog(const UserInfoBase&);
    void OnClickInviteCancel();
    bool CanInviteToGuild() const;
    void OnFriendAddButton();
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
