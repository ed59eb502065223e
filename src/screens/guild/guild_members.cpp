// The members of the player's guild, and the leader's actions for each.
#include "game/ui/ui_manager.h"
#include "net/requests/friends/friend_tasks.h"
#include "screens/guild/guild_manager.h"
#include "screens/people/deed.h"
#include "screens/people/list_or_none.h"
#include "screens/people/user_action_plate.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
namespace {
using engine::Ref;
using Role = GuildMemberInfo::RoleType;

// Each question keeps only its fixed texts here. What depends on the member or the moment, such as
// the task, the person and the follow-up, is given to AskAndDo when the player clicks.
constexpr Deed Befriend{"Guild_Profile_0014", "Guild_Profile_0015", "OtherFriend_0032", "Guild_Profile_0016"},
    Dismiss{"Common_0021", "Guild_Member_0002", "Guild_Member_0003", "Guild_Member_0004", 0, true},
    ChangeRole{"Common_0021", "Guild_Member_0011", "Guild_Member_0012", "Guild_Member_0013"},
    Leave{"Common_0021", "Guild_Member_0015", "Guild_Member_0016", "Guild_Member_0017", 0, true};

// Fills its labels but decides nothing itself. The three buttons are public because
// GuildMember::ShowManageMemberDialog attaches their actions.
class GuildManageMemberDialog : public UserPlateBase {
public:
    void SetMemberInfo(const GuildMemberInfo& member) {
        InitializeBase(member.UserData);
        _labelRole->text = GuildMemberInfo::GetRoleText(member.Role);
    }
    // With num 1 and maxNum 3, the text ends in "1 / 3".
    void SetSubleaderNum(int num, int maxNum) {
        _labelSubleaderNum->text =
            Text("Guild_SubLeaders") + " " + std::to_string(num) + " / " + std::to_string(maxNum);
    }
    void Fields(engine::Binder& b) override {
        UserPlateBase::Fields(b);
        b("labelRole", _labelRole), b("labelSubleaderNum", _labelSubleaderNum), b("btnRemoveMember", _btnRemoveMember);
        b("btnAppointLeader", _btnAppointLeader), b("btnAppointSubLeader", _btnAppointSubLeader);
    }
    Ref<engine::Button> _btnRemoveMember, _btnAppointLeader, _btnAppointSubLeader;

private:
    Ref<engine::Label> _labelRole, _labelSubleaderNum;
};

// Opening the view requests the guild and then fills one plate for each member. Befriending and
// dismissing lead to a new request through ReadAnew, a change of role takes the members from its
// own answer, and leaving hands over to the manager.
class GuildMember : public GuildCategoryBase {
public:
    void OpenCategory(Opened opened) override { UpdateGuildMemberList(std::move(opened)); }
    void Fields(engine::Binder& b) override { b("people", people_), b("labelMemberNum", _labelMemberNum); }

private:
    // Reports true only once the list says that it is shown, and false if the player is no longer
    // in a guild. If the view is gone when the answer comes, shown isn't called.
    void UpdateGuildMemberList(Opened shown) {
        Manager().UpdateJoinedGuild([self = Ref(*this), shown = std::move(shown)](bool isThere) {
            if (!self) return;
            if (isThere)
                self->DisplayGuildMemberList([shown] { shown(true); });
            else
                shown(false);
        });
    }
    // Draws the guild that the manager holds now, without a request. Both lambdas keep their own
    // pointer to it, so a row number still fits the same MemberList if the manager takes a new
    // guild while the list is being filled.
    void DisplayGuildMemberList(std::function<void()> shown) {
        auto const guild = Manager().GuildInfo();
        _labelMemberNum->text = Text("Guild_0005", {int(guild->MemberList.size()), guild->Common.MaxMemberNum});
        // The files of a row are asked of the original plate, so they can be named without a plate
        // for that row.
        auto const filesOf = [this, guild](int row) {
            return people_->Rows().Original().GetComponent<UserActionPlate>()->FilesOf(
                guild->MemberList[std::size_t(row)].UserData);
        };
        auto const fill = [this, guild](int row, engine::GameObject& plate) {
            InitializePlate(*guild, guild->MemberList[std::size_t(row)], *plate.GetComponent<UserActionPlate>());
        };
        people_->Show(int(guild->MemberList.size()), fill, filesOf, std::move(shown));
    }
    void InitializePlate(const GuildInfo& guild, const GuildMemberInfo& member, UserActionPlate& plate) {
        using Action = UserActionPlate::Action;
        auto const& user = member.UserData;
        bool const isLeader = guild.OwnRole == Role::LEADER, isSelf = member.IsSelf();
        // An unknown friendship counts as none, so befriending is offered. A request that is
        // already on its way counts as known, so it can't be sent twice from here.
        bool const isKnown = user.IsFriend.value_or(false) || user.IsFriendRequestSending.value_or(false);
        // The lambdas copy the member, because a click can come after the manager has replaced the
        // guild that the reference points into.
        Action const leave{Text("Guild_Leave"), [this] { OnClickLeaveBtn(); }},
            manage{Text("Guild_Manage"), [this, member] { ShowManageMemberDialog(member); }},
            befriend{Text("Guild_Befriend"), [this, member] {
                         AskAndDo(Befriend, {.task = FriendApplySendTask(member.UserData.ViewerId),
                                             .person = &member.UserData,
                                             .done = ReadAnew()});
                     }};
        // isSelf == isLeader holds for the leader's own plate (both true) and for another member's
        // plate seen by someone who isn't the leader (both false); neither gets a first action.
        // What remains is the own plate of a non-leader, with leave, and the others as the leader
        // sees them, with manage.
        plate.Show(user, GuildMemberInfo::GetRoleText(member.Role),
                   isSelf == isLeader ? Action{}
                   : isSelf           ? leave
                                      : manage,
                   isSelf || isKnown ? Action{} : befriend);
    }
    // The empty callback is enough here, as the view is already open and nobody waits for the
    // result of opening it.
    std::function<void()> ReadAnew() {
        return [self = Ref(*this)] {
            if (self) self->UpdateGuildMemberList([](bool) {});
        };
    }
    // Uses the manager's refresh, which opens another view once the player has left. ReadAnew
    // would go through UpdateJoinedGuild and show its error about the missing guild.
    void OnClickLeaveBtn() {
        AskAndDo(Leave, {.task = GuildLeaveTask(), .noticed = [manager = Ref(Manager())] {
                             if (manager) manager->RefreshGuildInfo();
                         }});
    }

    // ---- actions of the leader
    void ShowManageMemberDialog(const GuildMemberInfo& member) {
        auto* const dialog = UiHost::Get().CreateDialogClose();
        if (!dialog) return;
        dialog->SetSize(DialogSize::M);
        dialog->SetTitleLabel(Text("Guild_Profile_0018"));
        dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
        auto& content = FillDialog<GuildManageMemberDialog>(*dialog, "UI/Guild/ManageMember");
        content.SetMemberInfo(member);
        // DetailInfo must be filled at this point, since value() fails on an empty optional. Only
        // the leader gets the button that leads here.
        auto const& guild = *Manager().GuildInfo();
        int const subLeaders = guild.DetailInfo.value().SubLeaderNum, most = guild.Common.MaxSubLeaderNum;
        content.SetSubleaderNum(subLeaders, most);

        // Each choice also closes this dialog.
        auto const bind = [dialog = Ref(dialog)](engine::Button& button, std::function<DialogBase*()> ask) {
            // ask opens the question and returns its dialog, or null if there is none. This dialog
            // closes with the question's first button and not on the click itself, so the leader
            // can still turn back to it.
            button.onClick.Set([ask = std::move(ask), dialog] {
                UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                if (auto* const question = ask())
                    question->onPushButton1.Add([dialog] {
                        if (dialog) dialog->Close();
                    });
            });
        };
        bind(*content._btnRemoveMember, [this, member] {
            return AskAndDo(
                Dismiss,
                {.task = GuildRemoveTask(member.UserData.ViewerId), .person = &member.UserData, .done = ReadAnew()});
        });
        bind(*content._btnAppointLeader, [this, member] { return AskForRole(member, Role::LEADER); });
        bool const isSubLeader = member.Role == Role::SUB_LEADER;
        auto& sub = *content._btnAppointSubLeader;
        // One button serves both directions: a sub-leader becomes a regular member again, and
        // anyone else becomes a sub-leader.
        bind(sub, [this, member, isSubLeader] {
            return AskForRole(member, isSubLeader ? Role::REGULAR : Role::SUB_LEADER);
        });
        sub.gameObject().GetComponentInChildren<engine::Label>(true)->text =
            Text(isSubLeader ? "Guild_Member_0010" : "Guild_Member_0009");
        // The limit only concerns appointing. With 2 of 2 places taken, the button is grey for a
        // regular member but not for a sub-leader, whose change frees a place.
        UIManager::SetObjectToGrey(sub.gameObject(), !isSubLeader && subLeaders >= most);
    }
    DialogBase* AskForRole(const GuildMemberInfo& member, Role role) {
        auto const task = GuildChangeRoleTask(member.UserData.ViewerId, role);
        return AskAndDo(ChangeRole, {.task = task,
                                     .person = &member.UserData,
                                     .name = GuildMemberInfo::GetRoleText(role),
                                     .done = [self = Ref(*this), task = task.get()] {
                                         // This also runs when the server refuses, so the result
                                         // is tested, and null makes TakeMembers request the guild
                                         // again. The callback holds a plain pointer and relies on
                                         // the task still existing while it runs.
                                         if (self) self->TakeMembers(task->IsResultSuccess() ? &task->answer : nullptr);
                                     }});
    }
    // members points into the answer of the task, so it is used up before the list is drawn from
    // the manager's new guild object.
    void TakeMembers(const std::vector<GuildMemberInfo>* members) {
        if (!members) return UpdateGuildMemberList([](bool) {});  // refused, because the guild has changed
        Manager().ChangeGuildInfo([members](GuildInfo& guild) { guild.SetGuildMemberInfo(*members); });
        // If the player has handed over the lead, the allowed categories can differ, so the menu
        // is built again, asking for this same view.
        DisplayGuildMemberList([this] {
            if (Manager().GuildInfo()->OwnRole != Role::LEADER)
                Manager().UpdateCategoryMenu(GuildManager::GUILD_MEMBER);
        });
    }

    Ref<ListOrNone> people_;
    Ref<engine::Label> _labelMemberNum;
};
}  // namespace
// The classes are local to this file, so the table of guild screens reaches them through these two
// functions.
const engine::ComponentType& GuildMemberType() { return engine::TypeOf<GuildMember>(); }
const engine::ComponentType& GuildManageMemberDialogType() { return engine::TypeOf<GuildManageMemberDialog>(); }
}  // namespace quivel
