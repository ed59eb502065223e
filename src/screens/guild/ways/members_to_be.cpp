// Leaders and sub-leaders manage new members here: applications to the guild, and invitations.
#include <cstdlib>

#include "game/dialog/dialog_base.h"
#include "game/dialog/id_input.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "net/requests/friends/friend_tasks.h"
#include "screens/guild/guild_manager.h"
#include "screens/guild/ways/invite_user.h"
#include "screens/people/deed.h"
#include "screens/people/list_or_none.h"
#include "screens/people/user_action_plate.h"
#include "screens/people/user_list_view.h"
#include "screens/shared/texts.h"

namespace quivel {
// The request is built here, but AskAndDo sends it after the player has confirmed. Its dialog is
// passed on unchanged, so a caller that needs it must be ready for null.
DialogBase* GuildInviteUserDialog::Create(const UserInfoBase& user, std::function<void()> done, Tell tell) {
    static constexpr Deed Invite{"Guild_List_0009", "Guild_List_0010", "Guild_List_0011", "Guild_List_0012"};
    return AskAndDo(Invite, {.task = GuildInviteTask(user.ViewerId, ""),
                             .person = &user,
                             .done = std::move(done),
                             .tell = std::move(tell)});
}

namespace {
using engine::Ref;
using Rows = GuildRequestUsers;

// The base of both lists: players with a time, and actions for each.
class GuildUserList : public GuildCategoryBase {
public:
    void OpenCategory(Opened opened) override { Load(std::move(opened)); }
    void Fields(engine::Binder& b) override { b("people", people_); }

protected:
    virtual std::shared_ptr<AnsweredTask<Rows>> Ask() const = 0;
    virtual void OnTold(const Rows&) {}
    virtual void Fill(const GuildRequestUserInfo&, UserActionPlate&) = 0;
    // Makes a callback that reloads the list after an action has changed it. It holds a Ref
    // instead of this, because the player may have left the view by the time the server answers;
    // then it does nothing.
    std::function<void()> ReadAnew() {
        return [self = Ref(*this)] {
            if (self) self->Load([](bool) {});
        };
    }

private:
    // Requests the list and reports through shown: true once the rows are displayed, false if the
    // request fails. If the view is gone when the answer comes, shown isn't called.
    void Load(Opened shown) {
        auto const task = Ask();
        // Holds the task as a raw pointer, so the callback doesn't keep it alive. The shared
        // pointer given to AskServer must do that until told has run.
        auto const told = [self = Ref(*this), task = task.get(), shown] {
            if (self) self->Show(task->answer, [shown] { shown(true); });
        };
        AskServer(task, told, [shown] { shown(false); });
    }
    void Show(const Rows& list, std::function<void()> shown) {
        OnTold(list);
        // Copies the list, since rows can be filled after Show has returned and the answer is
        // gone.
        auto const fill = [this, list](int row, engine::GameObject& plate) {
            Fill(list[std::size_t(row)], *plate.GetComponent<UserActionPlate>());
        };
        auto const filesOf = [this, list](int row) {
            return people_->Rows().Original().GetComponent<UserActionPlate>()->FilesOf(list[std::size_t(row)].UserData);
        };
        people_->Show(int(list.size()), fill, filesOf, std::move(shown));
    }
    Ref<ListOrNone> people_;
};

// Applications by players who want to join. Accepting or rejecting ends in ReadAnew, which brings
// the new list through OnTold, so the number in the notification follows without being counted
// here.
class GuildRequested : public GuildUserList {
    std::shared_ptr<AnsweredTask<Rows>> Ask() const override { return GuildJoinRequestListTask(0, 0); }
    void OnTold(const Rows& list) override { Manager().UpdateApplyNotificationNum(int(list.size())); }
    void Fill(const GuildRequestUserInfo& request, UserActionPlate& plate) override {
        // Must be static: the buttons keep references to these deeds and use them after Fill has
        // returned.
        static constexpr Deed Reject{"Guild_Join_Agree_0002", "Guild_Join_Agree_0003", "Guild_Join_Agree_0004",
                                     "Guild_Join_Agree_0005", 4470},
            Accept{"Guild_Join_Agree_0007", "Guild_Join_Agree_0008", "Guild_Join_Agree_0009", "Guild_Join_Agree_0010"};
        // Builds the action of a button from a deed and the function that makes its request. The
        // player is copied, but the function is kept by reference, so pass a plain function here;
        // a temporary lambda would be gone when the button is pressed.
        auto const about = [this, user = request.UserData](const Deed& deed, const auto& request) {
            return [this, user, &deed, &request] {
                AskAndDo(deed, {.task = request(user.ViewerId), .person = &user, .done = ReadAnew()});
            };
        };
        plate.Show(request.UserData, Text("Guild_Join_Request_0006", {request.TimeText()}),
                   {Text("Guild_Join_Agree_0006"), about(Accept, GuildJoinRequestAcceptTask)},
                   {Text("Guild_Join_Agree_0001"), about(Reject, GuildJoinRequestRejectTask)});
    }
};

// Invitations that the guild has sent, and two ways to send more: by ID or to a friend. Both end
// in GuildInviteUserDialog, whose done callback reads this list anew.
class GuildInvite : public GuildUserList {
public:
    void OpenCategory(Opened opened) override {
        _btnInviteFromIdAll->onClick.Set([this] { InviteFromId(); });
        _btnInviteFromFriendAll->onClick.Set([this] { InviteFromFriend(); });
        GuildUserList::OpenCategory(std::move(opened));
    }
    void Fields(engine::Binder& b) override {
        // Without this call people_ would stay unbound, and the base couldn't show its rows.
        GuildUserList::Fields(b);
        b("btnInviteFromIdAll", _btnInviteFromIdAll), b("btnInviteFromFriendAll", _btnInviteFromFriendAll);
    }

private:
    std::shared_ptr<AnsweredTask<Rows>> Ask() const override { return GuildInviteUserListTask(0, 0); }
    void Fill(const GuildRequestUserInfo& invite, UserActionPlate& plate) override {
        static constexpr Deed TakeBack{"Guild_List_0009", "Guild_List_0015", "Guild_List_0016", "Guild_List_0017",
                                       4475};
        plate.Show(invite.UserData, Text("Guild_Invite_List_0013", {invite.TimeText()}),
                   {Text("Guild_List_0014"), [this, id = invite.InviteId] {
                        AskAndDo(TakeBack, {.task = GuildCancelInviteTask(id), .done = ReadAnew()});
                    }});
    }

    void InviteFromId() {
        // Nine digits give at most 999999999, which fits into a 32-bit int (2147483647). With ten,
        // atoi below could overflow.
        constexpr int digits = 9;
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        auto const search = [self = Ref(*this)](const std::string& id) {
            auto const task = FriendUserSearchTask(std::atoi(id.c_str()));
            // The answer is empty if no player has this ID. self is checked first, as ReadAnew
            // needs the view.
            auto const found = [self, task = task.get()] {
                if (!self) return;
                if (task->answer)
                    GuildInviteUserDialog::Create(*task->answer, self->ReadAnew());
                else
                    Notify("OtherFriend_Nobody", {}, "Guild_List_0002");
            };
            AskServer(task, found, {});
        };
        if (auto* const dialog = IDInput::StartInputDialog(Text("Guild_List_0002"), digits, search))
            dialog->SetButtonText(Text("Guild_List_0005"));
    }
    void InviteFromFriend() {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        auto const task = GuildFriendListTask();
        auto const told = [self = Ref(*this), task = task.get()] {
            if (self) self->ShowInviteFriendDialog(task->answer);
        };
        AskServer(task, told, {});
    }
    void ShowInviteFriendDialog(const std::vector<InviteFriendData>& friends) {
        if (friends.empty()) return void(Notify("Guild_List_0008", {}, "Guild_List_0009"));
        UserListView::Param param{.userList = {}, .OnSelect = {}, .actionButtonLabel = Text("Guild_List_0011")};
        std::vector<int> bound;  // players who already belong to a guild
        for (auto const& [user, isJoinedGuild] : friends) {
            param.userList.push_back(user);
            param.userList.back().IsFriend = {};
            if (isJoinedGuild) bound.push_back(user.ViewerId);
        }
        // Players in a guild stay in the list but lose their button: a ViewerId found once in
        // bound gives !1, so false, and one not found gives !0, so true.
        param.PlateCustomize = [bound](UserListViewPlate& plate, const UserInfoBase& user) {
            plate.SetButtonVisible(!std::ranges::count(bound, user.ViewerId));
        };
        // OnSelect has to close the dialog of the list, but it goes into param before that dialog
        // exists. So both share this Ref, which is filled at the end.
        auto const dialog = std::make_shared<Ref<DialogBase>>();
        param.OnSelect = [self = Ref(*this), dialog](const UserInfoBase& user) {
            if (!self) return;
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            GuildInviteUserDialog::Create(user, [dialog, readAnew = self->ReadAnew()] {
                if (*dialog) (*dialog)->Close();
                readAnew();
            });
        };
        auto* const list = UserListView::CreateDialog(std::move(param));
        if (!list) return;
        list->Dialog->SetTitleLabel(Text("Guild_List_0006"));
        *dialog = list->Dialog;
    }
    Ref<engine::Button> _btnInviteFromIdAll, _btnInviteFromFriendAll;
};
}  // namespace
// The classes are local to this file, so others get at them through these functions.
const engine::ComponentType& GuildRequestedType() { return engine::TypeOf<GuildRequested>(); }
const engine::ComponentType& GuildInviteType() { return engine::TypeOf<GuildInvite>(); }
}  // namespace quivel
