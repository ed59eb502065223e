// Views for players without a guild: they can look for one or found one.
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "screens/guild/guild_manager.h"
#include "screens/guild/guild_setting_dialog.h"
#include "screens/guild/ways/guild_list_plate.h"
#include "screens/people/deed.h"
#include "screens/people/id_field.h"
#include "screens/people/list_or_none.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
using engine::Ref;

// Call this after anything that may have brought the player into a guild.
std::function<void()> RefreshGuild(GuildManager& manager) {
    // A Ref, because this runs after a dialog has closed, when the guild screen may be gone.
    return [manager = Ref(manager)] {
        if (manager) manager->RefreshGuildInfo();
    };
}

// Lists guilds that match conditions_, starting with the default conditions. The filter dialog
// replaces them and searches again; a finished join request can also repeat the search with the
// same conditions.
class GuildSearch : public GuildCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        _btnFilter->onClick.Set([this] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            GuildSearchDialog::Create(conditions_, [self = Ref(*this)](const GuildSearchDialog::Conditions& chosen) {
                if (!self) return;
                self->conditions_ = chosen;
                self->guilds_->Rows().ResetScrollView();  // the new results start at the top
                self->GetSearchGuildList([](bool) {});
            });
        });
        _btnCreateGuild->onClick.Set([this] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            auto const refresh = RefreshGuild(Manager());
            GuildSettingDialog::Create_GuildCreate(
                *this, [refresh] { Notify("Guild_Find_List_0027", refresh); }, refresh);
        });
        GetSearchGuildList(std::move(opened));
    }
    void Fields(engine::Binder& b) override {
        b("guilds", guilds_), b("btnFilter", _btnFilter), b("foundButton", _btnCreateGuild);
    }

private:
    void GetSearchGuildList(Opened shown) {
        // Depends on the order of the members in Conditions: if two of the same type swapped
        // places, the code would still compile but search for the wrong thing.
        auto const& [name, activity, join, members] = conditions_;
        auto const task = GuildSearchTask(name, activity, join, members);
        auto const found = [self = Ref(*this), task = task.get(), shown] {
            if (self) self->UpdateSearchGuildList(task->answer, [shown] { shown(true); });
        };
        AskServer(task, found, [shown] { shown(false); });
    }
    void UpdateSearchGuildList(const std::vector<GuildDetailInfo>& list, std::function<void()> shown) {
        // The list is copied into both callbacks, because rows are requested by number after the
        // answer itself may be gone.
        auto const fill = [this, list](int row, engine::GameObject& plate) {
            InitializePlate(list[std::size_t(row)], *plate.GetComponent<GuildListPlate>());
        };
        auto const filesOf = [list](int row) { return GuildListPlate::FilesOf(list[std::size_t(row)]); };
        guilds_->Show(int(list.size()), fill, filesOf, std::move(shown));
    }
    void InitializePlate(const GuildDetailInfo& guild, GuildListPlate& plate) {
        auto const& common = Manager().GuildInfo()->Common;
        plate.SetGuildInfoText(guild, common);
        auto const join = [this, guild] {
            auto const searchAgain = [self = Ref(*this)] {
                if (self) self->GetSearchGuildList([](bool) {});
            };
            // The search is repeated if the list may be outdated; the manager is refreshed when
            // the player closes the result, since they may belong to the guild by then.
            JoinGuild(guild, false, searchAgain, RefreshGuild(Manager()));
        };
        bool const isOpen = guild.CanBeAsked();
        // Whether the guild can be asked counts first: one that needs approval but can't be asked
        // gets 0016, not 0015.
        char const* const text = !isOpen                                               ? "Guild_Find_List_0016"
                                 : guild.JoinCondition == GuildJoinCondition::APPROVAL ? "Guild_Find_List_0015"
                                                                                       : "Guild_Find_List_0014";
        // A full guild keeps its text, but the empty action disables the button. With a maximum of
        // 30, 29 members leave it enabled and 30 disable it.
        if (isOpen && guild.MemberNum < common.MaxMemberNum)
            plate.SetButtons({Text(text), join});
        else
            plate.SetButtons({Text(text), {}});
    }

    Ref<ListOrNone> guilds_;
    Ref<engine::Button> _btnFilter, _btnCreateGuild;
    GuildSearchDialog::Conditions conditions_;
};

// Finds one guild by its ID and goes straight to the dialog for joining. No list is shown here, so
// JoinGuild gets an empty changed callback.
class GuildIdSearch : public GuildCategoryBase {
public:
    void OpenCategory(Opened opened) override {
        field_->Begin([self = Ref(*this)](int id) {
            auto const task = GuildOthersInfoTask(id);
            auto const found = [self, task = task.get()] {
                if (!self) return;
                if (task->answer.CanBeAsked())
                    JoinGuild(task->answer, false, {}, RefreshGuild(self->Manager()));
                else
                    Notify("Guild_Find_List_0023", {}, "Guild_Find_List_0017");
            };
            AskServer(task, found, {});
        });
        // Nothing has to be loaded, so the view reports itself open at once.
        opened(true);
    }
    void Fields(engine::Binder& b) override { b("field", field_); }

private:
    Ref<IdField> field_;
};

// The guild to which the player has applied.
class GuildApply : public GuildCategoryBase {
public:
    void OpenCategory(Opened opened) override { UpdateApplyGuild(std::move(opened)); }
    Look LookForNews() override {  // the guild may accept or reject the application
        auto const task = GuildInfoTask();
        // The test compares the fresh status with the one the manager still holds; without an
        // answer, there is no news. It reads the task by raw pointer, while the shared pointer
        // next to it keeps the task alive.
        return {task, [this, task = task.get()] {
                    return task->answer && task->answer->GuildStatus != Manager().GuildInfo()->GuildStatus;
                }};
    }
    void Fields(engine::Binder& b) override { b("plate", plate_), b("labelNotApply", _labelNotApply); }

private:
    void UpdateApplyGuild(Opened shown) {
        // The manager's info is updated first, since UpdateDisply reads the guild from there and
        // not from an answer.
        Manager().UpdateGuildInfo(
            [self = Ref(*this), shown] {
                if (self) self->UpdateDisply([shown] { shown(true); });
            },
            [shown] { shown(false); });
    }
    void UpdateDisply(std::function<void()> shown) {
        auto const guild = Manager().GuildInfo();
        // shown isn't called on this path, as the view gives way to the chat.
        if (guild->IsJoining()) return Manager().UpdateCategoryMenu(GuildManager::CHAT);  // accepted in the meantime
        // The details are needed, too, because the plate is filled from them. An application
        // without details is displayed like none.
        bool const isApplying = guild->GuildStatus == GuildInfo::eGUILD_STATUS::APPLYING && guild->DetailInfo;
        plate_->gameObject().SetActive(isApplying);
        _labelNotApply->gameObject().SetActive(!isApplying);
        if (!isApplying) return shown();
        // The text and the button are set, and shown is called, once the files of the plate are
        // loaded.
        files_.Load(GuildListPlate::FilesOf(*guild->DetailInfo), [this, guild, shown = std::move(shown)] {
            plate_->SetGuildInfoText(*guild->DetailInfo, guild->Common);
            plate_->SetButtons({Text("Guild_Join_Request_0002"),
                                [this, name = guild->DetailInfo->GuildName] { CancelJoinRequest(name); }});
            shown();
        });
    }
    void CancelJoinRequest(const std::string& name) {
        static constexpr Deed TakeBack{"Guild_Find_List_0020", "Guild_Join_Request_0003", "Guild_Join_Request_0004",
                                       "Guild_Join_Request_0005", 4469};
        // The request itself names no guild; name just goes to AskAndDo. Afterwards the state is
        // read from the server again, which swaps the plate for the label once the application is
        // gone.
        AskAndDo(TakeBack, {.task = GuildJoinRequestCancelTask(), .name = name, .done = [self = Ref(*this)] {
                                if (self) self->UpdateApplyGuild([](bool) {});
                            }});
    }

    Ref<GuildListPlate> plate_;
    Ref<engine::Label> _labelNotApply;
    AssetGroup files_;
};

// Guilds that have invited the player.
class GuildReceiveInvitation : public GuildCategoryBase {
public:
    void OpenCategory(Opened opened) override { GetInvitedList(std::move(opened)); }
    void Fields(engine::Binder& b) override { b("guilds", guilds_); }

private:
    void GetInvitedList(Opened shown) {
        auto const task = GuildInvitedListTask(0);
        auto const told = [self = Ref(*this), task = task.get(), shown] {
            if (self) self->UpdateInvitedList(task->answer, [shown] { shown(true); });
        };
        AskServer(task, told, [shown] { shown(false); });
    }
    void UpdateInvitedList(const std::vector<GuildInviteInfo>& list, std::function<void()> shown) {
        // An empty list counts as 0 here, so the number also goes down when the last invitation is
        // rejected.
        Manager().UpdateInvitedNotificationNum(int(list.size()));
        auto const fill = [this, list](int row, engine::GameObject& object) {
            auto const& [id, guild] = list[std::size_t(row)];
            auto& plate = *object.GetComponent<GuildListPlate>();
            plate.SetGuildInfoText(guild, Manager().GuildInfo()->Common);
            // The guild is copied out of the row, as the button outlives this call. Joining can
            // change the membership, so the manager is refreshed; rejecting below can't, so it
            // just reads the list anew.
            auto const join = [this, guild = guild] { JoinGuild(guild, true, ReadAnew(), RefreshGuild(Manager())); };
            auto const reject = [this, id = id, name = guild.GuildName] {
                static constexpr Deed Reject{"Guild_Invite_List_0004", "Guild_Invite_List_0005",
                                             "Guild_Invite_List_0006", "Guild_Invite_List_0007", 4475};
                AskAndDo(Reject, {.task = GuildRejectInviteTask(id), .name = name, .done = ReadAnew()});
            };
            plate.SetButtons({Text("Guild_Invite_List_0003"), join}, {Text("Guild_Invite_List_0002"), reject});
        };
        auto const filesOf = [list](int row) { return GuildListPlate::FilesOf(list[std::size_t(row)].guildInfo); };
        guilds_->Show(int(list.size()), fill, filesOf, std::move(shown));
    }
    // For actions that end after the view may have closed: the Ref is then empty, and nothing is
    // requested.
    std::function<void()> ReadAnew() {
        return [self = Ref(*this)] {
            if (self) self->GetInvitedList([](bool) {});
        };
    }
    Ref<ListOrNone> guilds_;
};
}  // namespace
// The classes above are in an unnamed namespace, so other files reach them through these
// functions.
const engine::ComponentType& GuildSearchType() { return engine::TypeOf<GuildSearch>(); }
const engine::ComponentType& GuildIdSearchType() { return engine::TypeOf<GuildIdSearch>(); }
const engine::ComponentType& GuildApplyType() { return engine::TypeOf<GuildApply>(); }
const engine::ComponentType& GuildReceiveInvitationType() { return engine::TypeOf<GuildReceiveInvitation>(); }
}  // namespace quivel
