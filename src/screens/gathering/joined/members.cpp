// The members of a gathering, and the actions for each.
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_host.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/requests/friends/friend_tasks.h"
#include "screens/gathering/gathering_screen.h"
#include "screens/people/user_list_view.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
using engine::Ref;

// Lists a gathering's members and lets the player send a friend request, leave, or, as the owner,
// remove someone. The list stores the refreshed gathering, then fills each plate from it: Fill
// sets the plate's callbacks and calls Initialize, which decides which buttons are visible. Each
// action asks for confirmation in a dialog before it goes to Do or DoAndLeave. The dialogs hold a
// Ref to the list, since they may still be open when it is gone.
class GatheringMemberPlate : public UserPlateBase {
public:
    void Initialize(const GatheringInfo& info, const GatheringUserInfo& user) {
        InitializeBase(user);
        // Both values may be missing. This tests that they are present, not that they are true: a
        // known "not a friend" still counts as known.
        bool const isKnown = user.IsFriend && user.IsFriendRequestSending;
        // Leaving and kicking exclude each other. An ordinary member sees the leave button on
        // their own plate only, and the owner sees the kick button on every plate but their own.
        SetButton(*_dropOutButton, !info.IsOwner() && user.IsSelf(), OnClickDropOut);
        SetButton(*_kickButton, info.IsOwner() && !user.IsSelf(), OnClickKick);
        // isKnown must come before the two dereferences, because the short circuit keeps missing
        // values from being read. With both known and false, another member's plate shows the
        // button. If either is missing, it stays hidden.
        SetButton(*_friendRequestButton, !user.IsSelf() && isKnown && !*user.IsFriend && !*user.IsFriendRequestSending,
                  OnClickFriendRequest);
        _ownerOrGuestLabel->text = Text(user.IsOwner ? "Gathering_Information_0013" : "Gathering_Member_0001");
    }
    // Set these before calling Initialize, which copies them into the buttons. A later assignment
    // has no effect until Initialize runs again.
    std::function<void()> OnClickFriendRequest, OnClickDropOut, OnClickKick;
    void Fields(engine::Binder& b) override {
        UserPlateBase::Fields(b);
        b("friendButton", _friendRequestButton), b("leaveButton", _dropOutButton), b("kickButton", _kickButton);
        b("roleLabel", _ownerOrGuestLabel);
    }

private:
    static void SetButton(engine::Button& button, bool isVisible, const std::function<void()>& run) {
        button.gameObject().SetActive(isVisible);
        button.onClick.Set([run] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            run();
        });
    }
    Ref<engine::Button> _friendRequestButton, _dropOutButton, _kickButton;
    Ref<engine::Label> _ownerOrGuestLabel;
};

// Asks the owner to confirm a kick and whether it is for good. Create builds the dialog and its
// content, and reports the choice through onKickDecide. Closing the dialog without the first
// button reports nothing.
class GatheringKickConfirm : public engine::Component {
public:
    static void Create(const GatheringUserInfo& user, std::function<void(bool isForGood)> onKickDecide) {
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        dialog->SetSize(DialogSize::S);
        dialog->SetTitleLabel(Text("Gathering_Member_0012"));
        dialog->SetButtonLayout(DialogButtonLayout::RedBtn_CancelBtn);
        dialog->SetButtonText(Text("Gathering_Member_0005"));
        auto& content = FillDialog<GatheringKickConfirm>(*dialog, "UI/Gathering/Kick");
        content.plate_->InitializeBase(user);
        // The plate is filled once at once and again when its files have loaded. The user is
        // captured by value and the plate is checked, since the dialog may be closed before
        // loading ends.
        content.files_.Load(content.plate_->FilesOf(user), [plate = content.plate_, user] {
            if (plate) plate->InitializeBase(user);
        });
        auto& toggle = *content.toggle_;
        toggle.onChange.Set([&toggle, isFirst = std::make_shared<bool>(true)] {  // the first call is the first state
            if (std::exchange(*isFirst, false)) return;
            UiHost::Get().PlaySe(toggle.Value() ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
        });
        // The toggle is read when the button is pushed, so the callback gets its state at that
        // moment and not the one at creation.
        dialog->onPushButton1.Set([&toggle, onKickDecide = std::move(onKickDecide)] { onKickDecide(toggle.Value()); });
    }
    void Fields(engine::Binder& b) override { b("eternal", toggle_), b("userPlate", plate_); }

private:
    Ref<engine::Toggle> toggle_;
    Ref<UserPlateBase> plate_;
    AssetGroup files_;
};

class GatheringMemberList : public GatheringCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        Refresh(opened, WhenMoved::ShowBehind, [this, opened](const GatheringSelf& self) {
            // Must be stored before the list is created, because fill and filesOf read the rows
            // through info_.
            info_ = self.Info;
            // The label and the "none" mark follow CurrentMemberCount, while the number of rows
            // below follows MemberList.
            _memberCount->text = Text("Guild_0005", {info_->CurrentMemberCount, info_->Rule.MaxMember});
            _memberNoneObject->SetActive(info_->CurrentMemberCount == 0);
            auto const fill = [this](int row, engine::GameObject& object) {
                Fill(*object.GetComponent<GatheringMemberPlate>(), info_->MemberList[std::size_t(row)]);
            };
            auto const filesOf = [this](int row) {
                return list_->Original().GetComponent<GatheringMemberPlate>()->FilesOf(
                    info_->MemberList[std::size_t(row)]);
            };
            list_->CreateScrollView(int(info_->MemberList.size()), fill, filesOf, [opened] { opened(true); });
        });
    }
    void Fields(engine::Binder& b) override {
        b("list", list_), b("memberCount", _memberCount), b("none", _memberNoneObject);
    }

private:
    void Fill(GatheringMemberPlate& plate, const GatheringUserInfo& user) {
        plate.OnClickFriendRequest = [this, user] { AskForFriendship(user); };
        // The callbacks capture the user by value, so an open dialog keeps acting on the same
        // member even if info_ is replaced by a refresh.
        plate.OnClickKick = [this, user] {
            GatheringKickConfirm::Create(user, [self = Ref(*this), user](bool isForGood) {
                if (self)
                    self->Do(GatheringKickTask(std::to_string(user.ViewerId), isForGood), "Gathering_Member_0006");
            });
        };
        plate.OnClickDropOut = [this] {
            UiHost::Get().OpenDialog({.title = Text("Gathering_Member_0011"),
                                      .text = Text("Gathering_Member_0008"),
                                      .layout = DialogButtonLayout::RedBtn_CancelBtn,
                                      .button1 = Text("Gathering_Member_0009"),
                                      .onPushButton1 = [self = Ref(*this)] {
                                          // Leaving uses DoAndLeave, unlike the other actions
                                          // here, which use Do.
                                          if (self) self->DoAndLeave(GatheringLeaveTask(), "Gathering_Member_0010");
                                      }});
        };
        // Comes last, since it copies the three callbacks set above into the buttons.
        plate.Initialize(*info_, user);
    }
    void AskForFriendship(const GatheringUserInfo& user) {
        auto* const question = UserDataDialog::Create(user, Text("Guild_Profile_0014"));
        if (!question) return;
        question->SetDiscriptionLabel(Text("Guild_Profile_0015"));
        question->Dialog->SetButtonText(Text("OtherFriend_0032"));
        question->Dialog->onPushButton1.Set([self = Ref(*this), id = user.ViewerId] {
            if (self) self->Do(FriendApplySendTask(id), "Guild_Profile_0016");
        });
    }
    Ref<SimpleScrollViewUI> list_;
    Ref<engine::Label> _memberCount;
    Ref<engine::GameObject> _memberNoneObject;
    GatheringPtr info_;
};
const engine::ComponentType& GatheringKickConfirmType() { return engine::TypeOf<GatheringKickConfirm>(); }
const engine::ComponentType& GatheringMemberPlateType() { return engine::TypeOf<GatheringMemberPlate>(); }
const engine::ComponentType& GatheringMemberListType() { return engine::TypeOf<GatheringMemberList>(); }
}  // namespace quivel
