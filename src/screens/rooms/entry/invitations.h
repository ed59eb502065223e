// Friends are asked into a room, and he goes where others have asked him.
#pragma once
#include "engine/ui/controls.h"
#include "screens/people/user_list_view.h"

namespace quivel::RoomMatch {
void ShowReceivedInvitations();  // at home

// Below the empty seat: asks a friend to come, or takes it back.
class RoomInviteFriend : public engine::Component {
public:
    void Start() override;
    void Update() override;
    void Fields(engine::Binder& b) override { b("inviteButton", invite_), b("inviteCancelButton", cancel_); }

private:
    void OnInviteFriendButton();
    void Ask(const UserInfoBase&);
    void InviteConnect(const UserInfoBase&);
    void OnClickInviteCancel();
    void DialogAllClose();
    void ShowInvited(const UserInfoBase&);
    engine::Ref<engine::Button> invite_, cancel_;
    std::vector<engine::Ref<DialogBase>> dialogs_;
    std::optional<UserInfoBase> InviteFriend;  // asked to come, and not here yet
    AssetGroup files_;                         // of his pictures
};
}  // namespace quivel::RoomMatch
