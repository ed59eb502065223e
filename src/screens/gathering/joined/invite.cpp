// The owner invites others: friends, players by ID, and everybody who reads a shared post.
#include <cstdlib>

#include "engine/device/device.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/input_dialog.h"
#include "game/formats/format_behavior.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_util.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/ask_server.h"
#include "net/requests/friends/friend_tasks.h"
#include "net/rooms/room_rules.h"
#include "screens/cards/sharing.h"
#include "screens/gathering/gathering_screen.h"
#include "screens/people/user_list_view.h"
#include "screens/shared/brief_notice.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

// A friend. Those who are already members or invited can't be selected.
class GatheringFriendInviteListPlate : public UserListViewPlate {
public:
    void Initialize(const GatheringFriend& friendData) {
        _alreadyAddGathering->SetActive(friendData.IsJoinGathering);
        _alreadyInvited->SetActive(friendData.IsInvited);
        // The button is the counterpart of the two marks: it shows only if both are off. A friend
        // with IsInvited true and IsJoinGathering false gets the invited mark and no button.
        SetButtonVisible(!friendData.IsJoinGathering && !friendData.IsInvited);
    }
    void Fields(engine::Binder& b) override {
        UserListViewPlate::Fields(b);
        b("joinedMark", _alreadyAddGathering), b("invitedMark", _alreadyInvited);
    }

private:
    Ref<engine::GameObject> _alreadyAddGathering, _alreadyInvited;
};

// Lists the invitations already sent and offers three ways to send more. The friend list and the
// ID search both end in AskToInvite, and cancelling goes through AskToCancel. Both of these use
// Ask, which sends its task only after the player confirms. The shared post is built from self_,
// which is stored on refresh.
class GatheringInvite : public GatheringCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        Refresh(opened, WhenMoved::Stop, [this, opened](const GatheringSelf& self) {
            self_ = self;
            auto const task = GatheringInviteUserListTask(0, 0);
            // Opening takes two steps: the refresh, then this request for the sent invitations. If
            // the request fails, opened gets false and the list is left alone.
            AskServer(
                task,
                [self = Ref(*this), answer = &task->answer, opened] {
                    // The pointer leads into the task and is valid only as long as the task
                    // exists. The vector is moved out, so the answer can be used once.
                    if (self) self->Show(std::move(*answer), opened);
                },
                [opened] { opened(false); });
        });
        auto const onClick = [](engine::Button& button, std::function<void()> run) {
            button.onClick.Set([run = std::move(run)] {
                UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                run();
            });
        };
        onClick(*_userIdSearchButton, [this] { SearchById(); });
        onClick(*_friendInviteButton, [this] { AskForFriends(); });
        onClick(*_twitterButton, [this] { Twitter::Post(GetTweetText(), "", ""); });
        onClick(*copyButton_, [this] {
            engine::Device::Get().SetClipboard(GetTweetText());
            CloseSoon(UiHost::Get().OpenDialog({.title = Text("RoomBattle_0186"), .text = Text("Gathering_0044")}));
        });
    }
    void Fields(engine::Binder& b) override {
        b("searchButton", _userIdSearchButton), b("friendButton", _friendInviteButton), b("postButton", _twitterButton);
        b("copyButton", copyButton_), b("list", list_), b("none", _inviteNoneRoot);
    }

private:
    // ---- sent invitations
    void Show(std::vector<GatheringInvited> invited, const Opened& opened) {
        // The new rows must be in place before CreateScrollView, because fill and filesOf look
        // them up in invited_ by row number.
        invited_ = std::move(invited);
        _inviteNoneRoot->SetActive(invited_.empty());
        auto const fill = [this](int row, engine::GameObject& object) {
            auto const& one = invited_[std::size_t(row)];
            auto& plate = *object.GetComponent<UserListViewPlate>();
            plate.Initialize(one.User, Text("Guild_List_0014"));
            // Captures a copy of the invitation, not the reference into invited_, so a click
            // doesn't depend on the vector, which the next Show replaces.
            plate.OnAction = [this, one](auto&) { AskToCancel(one); };
        };
        auto const filesOf = [this](int row) {
            // The files a row needs are asked from the list's original plate, so no plate of the
            // row's own is needed for it.
            return list_->Original().GetComponent<UserListViewPlate>()->FilesOf(invited_[std::size_t(row)].User);
        };
        list_->CreateScrollView(int(invited_.size()), fill, filesOf, [opened] { opened(true); });
    }
    // The views don't own their text. Ask keeps notice in a callback that outlives the Question,
    // so callers must pass text that stays alive, such as the string literals used below.
    struct Question {
        std::string_view text, button, notice;
    };
    // Shows the user with a question and keeps the finished task in the button's callback.
    // Creating the task sends nothing here. It goes to Do when the first button is pushed, and is
    // dropped with the callback otherwise.
    void Ask(const UserInfoBase& user, const Question& question, TaskPtr task) {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        auto* const dialog = UserDataDialog::Create(user, Text("Gathering_Invite_0002"));
        if (!dialog) return;
        dialog->SetDiscriptionLabel(Text(question.text));
        dialog->Dialog->SetButtonText(Text(question.button));
        dialog->Dialog->onPushButton1.Set([self = Ref(*this), task = std::move(task), notice = question.notice] {
            if (self) self->Do(task, notice);
        });
    }
    void AskToCancel(const GatheringInvited& one) {
        // A cancellation names the invitation by InviteId, while AskToInvite names the player by
        // ViewerId. The two numbers must not be swapped, though both are passed as strings.
        Ask(one.User, {"Guild_List_0015", "Guild_List_0016", ""},
            GatheringInviteCancelTask(std::to_string(one.InviteId)));
    }

    // ---- sending invitations
    void AskToInvite(const UserInfoBase& user) {
        Ask(user, {"Gathering_Invite_0003", "Guild_List_0011", "Gathering_Invite_0004"},
            GatheringInviteTask(std::to_string(user.ViewerId)));
    }
    void AskForFriends() {
        auto const task = GatheringFriendListTask();
        AskServer(task,
                  [self = Ref(*this), answer = &task->answer] {
                      if (self) self->ShowFriends(std::move(*answer));
                  },
                  {});
    }
    void ShowFriends(std::vector<GatheringFriend> friends) {
        // Without friends there is only a message, and no list dialog is created.
        if (friends.empty()) {
            UiHost::Get().OpenDialog({.text = Text("Gathering_Invite_0005")});
            return;
        }
        // OnSelect has to close the dialog, but it is built before the dialog exists. The shared
        // holder starts empty and is filled once CreateDialog has returned.
        auto const dialog = std::make_shared<Ref<DialogBase>>();
        std::vector<UserInfoBase> people;
        // The users must be copied out before the next statement moves friends into mark. After
        // that the vector can't be relied on to hold them.
        for (auto const& one : friends) people.push_back(one.User);
        auto const mark = [friends = std::move(friends)](UserListViewPlate& plate, const UserInfoBase& user) {
            // The list knows only UserInfoBase, so the joined and invited flags are found again by
            // ViewerId. A plate of another type, or a user who isn't found, is left as it is.
            auto const one = std::ranges::find(friends, user.ViewerId, [](auto& f) { return f.User.ViewerId; });
            if (auto* const own = dynamic_cast<GatheringFriendInviteListPlate*>(&plate); own && one != friends.end())
                own->Initialize(*one);
        };
        auto* const view = UserListView::CreateDialog({.userList = std::move(people),
                                                       .OnSelect =
                                                           [self = Ref(*this), dialog](const UserInfoBase& user) {
                                                               // The confirmation is opened first and the list
                                                               // closed afterwards, so the reference to user has
                                                               // been used before the list goes away.
                                                               if (self) self->AskToInvite(user);
                                                               if (*dialog) (*dialog)->Close();
                                                           },
                                                       .actionButtonLabel = Text("Guild_List_0007"),
                                                       .PlateCustomize = mark},
                                                      "UI/Gathering/Friends");
        if (!view) return;
        *dialog = view->Dialog;
        view->Dialog->SetTitleLabel(Text("Guild_List_0006"));
    }
    void SearchById() {
        // Nine digits keep the number within a 32-bit int: the largest input, 999999999, is below
        // 2147483647. A longer limit could overflow in atoi below.
        constexpr int most = 9;
        auto* const dialog = InputDialog::Create(most, most, InputDialog::Digits);
        if (!dialog) return;
        dialog->SetTitleLabel(Text("Guild_List_0002"));
        dialog->SetButtonText(Text("Guild_List_0005"));
        InputDialog::Of(*dialog)->SetTopLabelText(Text("Gathering_Invite_Hint"));
        InputDialog::Of(*dialog)->SetBottomLabelText("");
        dialog->onPushButton1.Set([self = Ref(*this), dialog] {
            auto const id = InputDialog::TextOf(*dialog);
            if (!self) return;
            // An ID that isn't valid ends here without a request. The player gets the same message
            // as for an ID the server doesn't find.
            if (!UIUtil::IsValidViewerId(id)) return self->TellOfNobody();
            auto const task = FriendUserSearchTask(std::atoi(id.c_str()));
            AskServer(task,
                      [self, answer = &task->answer] {
                          // The answer may be empty. The first star reaches it through the pointer
                          // and tests it, the second takes out the user.
                          if (self) *answer ? self->AskToInvite(**answer) : self->TellOfNobody();
                      },
                      {});
        });
    }
    void TellOfNobody() { UiHost::Get().OpenDialog({.text = Text("Gathering_Invite_Nobody")}); }

    // ---- sharing a post
    std::string GetTweetText() const {
        auto const& info = *self_.Info;
        auto const& battle = info.Rule.BattleParameterInstance;
        // The values fill the text's placeholders by position, so their order must match the text.
        // Format and win type are joined with a slash and count as one value, which makes five in
        // all.
        return Text("Gathering_0043", {self_.HashTags, info.Id, GatheringUtility::GetGatheringTypeString(info.Rule),
                                       FormatBehaviorManager::GetFormatName(battle.DeckFormat) + "/" +
                                           RoomMatch::RoomRuleSetting::GetWinTypeString(battle.Rule),
                                       info.BattleStartTimeShort});
    }
    Ref<engine::Button> _userIdSearchButton, _friendInviteButton, _twitterButton, copyButton_;
    Ref<SimpleScrollViewUI> list_;
    Ref<engine::GameObject> _inviteNoneRoot;
    // The state from the latest refresh. GetTweetText reads the gathering and the hash tags from
    // it.
    GatheringSelf self_;
    std::vector<GatheringInvited> invited_;
};
const engine::ComponentType& GatheringInviteType() { return engine::TypeOf<GatheringInvite>(); }
// The function's name is shorter than the class name. The row table registers it under the full
// name, GatheringFriendInviteListPlate.
const engine::ComponentType& GatheringFriendPlateType() { return engine::TypeOf<GatheringFriendInviteListPlate>(); }
}  // namespace quivel
