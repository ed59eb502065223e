/*
 * Runs the guild screen and holds the guild that its category views share. Guild asks for the
 * player's guild and passes it to ShowGuild, which stores it and has the shell show the menu for a
 * member or for a player without a guild. guildInfo_ is replaced and not edited in place:
 * UpdateGuildInfo puts in the server's answer, ChangeGuildInfo an edited copy. Neither touches the
 * menu, so a change that affects the offered categories needs UpdateCategoryMenu afterwards.
 */
#include "screens/guild/guild_manager.h"

#include "game/dialog/error_dialog.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "screens/other/first_tips.h"
#include "screens/rows.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
using Manager = GuildManager;

// ---- views
static constexpr CategoryShell::Category categories[] = {
    {Manager::CHAT, "Guild_Menu_0005", "UI/Guild/Chat"},
    {Manager::GUILD_INFO, "Guild_Menu_0006", "UI/Guild/Information"},
    {Manager::GUILD_MEMBER, "Guild_Menu_0007", "UI/Guild/Members"},
    {Manager::GUILD_SEARCH, "Guild_Menu_0001", "UI/Guild/Search"},
    {Manager::GUILD_ID_SEARCH, "Guild_Menu_0004", "UI/Guild/IdSearch"},
    {Manager::APPLY_RECEIVED, "Guild_Menu_0008", "UI/Guild/Requested"},
    {Manager::APPLY_OUT, "Guild_Menu_0003", "UI/Guild/Apply"},
    {Manager::INVITE, "Guild_Menu_0009", "UI/Guild/Invite"},
    {Manager::INVITE_RECEIVED, "Guild_Menu_0002", "UI/Guild/ReceiveInvitation"}};

bool Manager::HasAuthorityInviteAndApproval() const {
    return guildInfo_->OwnRole != GuildMemberInfo::RoleType::REGULAR;
}
// Waiting requests keep the menu open after the guild stops asking for approval: with 3 left, a
// leader can still answer them. Regular members don't get it in either case.
bool Manager::IsOpenApprovalMenu() const {
    auto const& detail = guildInfo_->DetailInfo;
    return HasAuthorityInviteAndApproval() &&
           ((detail && detail->JoinCondition == GuildJoinCondition::APPROVAL) || guildInfo_->JoinRequestCount > 0);
}
void Manager::UpdateCategoryMenu(eCATEGORY wanted) {
    std::vector<CategoryShell::Category> shown;
    auto const offer = [&shown](eCATEGORY category, bool isOffered = true) {
        // The enum value is the index into categories, so the table must stay in the order of
        // eCATEGORY.
        if (isOffered) shown.push_back(categories[category]);
    };
    if (guildInfo_->IsJoining()) {
        offer(CHAT), offer(GUILD_INFO), offer(GUILD_MEMBER);
        offer(INVITE, HasAuthorityInviteAndApproval()), offer(APPLY_RECEIVED, IsOpenApprovalMenu());
    } else {
        offer(GUILD_SEARCH), offer(INVITE_RECEIVED), offer(APPLY_OUT), offer(GUILD_ID_SEARCH);
    }
    shell_->ShowMenu(shown, wanted);
    // Both calls are made, but only one sets a number, because they test IsJoining in opposite
    // ways.
    UpdateApplyNotificationNum(guildInfo_->JoinRequestCount);
    UpdateInvitedNotificationNum(guildInfo_->InvitedCount);
}
void Manager::UpdateApplyNotificationNum(int applyNum) {
    // A regular member gets 0 even if 3 requests wait, since the category isn't on that member's
    // menu.
    if (guildInfo_->IsJoining()) shell_->SetNotification(APPLY_RECEIVED, IsOpenApprovalMenu() ? applyNum : 0);
}
void Manager::UpdateInvitedNotificationNum(int invitedNum) {
    if (!guildInfo_->IsJoining()) shell_->SetNotification(INVITE_RECEIVED, invitedNum);
}

// ---- data from the server
void Manager::ShowGuild(GuildPtr guild) {
    guildInfo_ = std::move(guild);
    UpdateCategoryMenu(DefaultCategory());
}
void Manager::RefreshGuildInfo() {
    UpdateGuildInfo([this] { UpdateCategoryMenu(DefaultCategory()); });
}
void Manager::UpdateGuildInfo(std::function<void()> callbackOnSuccess, std::function<void()> givenUp) {
    auto const task = GuildInfoTask();
    auto const self = engine::Ref(*this);
    AskServer(
        task,
        [self, task = task.get(), done = std::move(callbackOnSuccess)] {
            if (!self || !task->answer) return;
            // Stored before done runs, so callbacks already read the new guild through guildInfo_.
            self->guildInfo_ = task->answer;
            if (done) done();
        },
        [self, givenUp = std::move(givenUp)] {
            if (self && givenUp) givenUp();
        });
}
void Manager::UpdateJoinedGuild(std::function<void(bool isThere)> done) {
    constexpr int notInOne = 4467;
    // Can capture this plainly, because UpdateGuildInfo runs it only while the manager still
    // exists.
    auto const check = [this, done] {
        if (!guildInfo_->IsJoining()) ErrorDialog::Dialog::Create(notInOne);
        done(guildInfo_->IsJoining());
    };
    // done(false) stands for a failed request as well as for a player without a guild; only the
    // latter opens the error dialog above.
    UpdateGuildInfo(check, [done] { done(false); });
}
void Manager::ChangeGuildInfo(const std::function<void(quivel::GuildInfo&)>& change) {
    // Works on a copy, so whoever still holds the old pointer keeps an unchanged guild.
    auto changed = std::make_shared<quivel::GuildInfo>(*guildInfo_);
    change(*changed);
    guildInfo_ = std::move(changed);
}

CategoryView::Look GuildCategoryBase::LookForNews() {
    // Only a player with an open application has news to wait for: being accepted.
    if (Manager().GuildInfo()->GuildStatus != GuildInfo::eGUILD_STATUS::APPLYING) return {};
    auto const task = GuildInfoTask();
    return {task, [this, task = task.get()] {
                if (task->answer && task->answer->IsJoining()) Manager().ShowGuild(task->answer);
                return false;  // this view needn't open again, because ShowGuild replaces it
            }};
}

// ---- the screen
class Guild : public AnsweredScreen {
public:
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("Guild_0001"), ViewScene::MyPage);
        UIBase::onFirstStart();
    }
    void onClose() override {
        // The views are closed while the screen is still whole, before the base class closes it.
        manager_->Shell().CloseAll();
        AnsweredScreen::onClose();
    }
    void Fields(engine::Binder& b) override { b("manager", manager_); }

private:
    // The task is kept so that AddFiles can read its answer.
    std::vector<TaskPtr> Ask() override { return {guild_ = GuildInfoTask()}; }
    void AddFiles(Names&) override {  // the first view loads its own files before the screen appears
        auto& shell = manager_->Shell();
        // Both handlers are set before ShowGuild, which starts opening a view and may already need
        // them.
        shell.OnNothingToShow = [this] { GiveUp(); };
        shell.OnOpened = [](int category) {
            if (category == Manager::GUILD_SEARCH) Ui().CheckFirstTips(FirstTips::GuildNotJoining);
            if (category == Manager::CHAT) Ui().CheckFirstTips(FirstTips::GuildJoining);
        };
        manager_->ShowGuild(guild_->answer);
    }
    // Holds the screen back until the shell has a view to show.
    bool IsReady() const override { return manager_->Shell().View(); }
    // Nothing is left to do, since AddFiles has already passed the guild on.
    void Show() override {}
    engine::Ref<Manager> manager_;
    decltype(GuildInfoTask()) guild_;
};

const engine::ComponentType& GuildType() { return engine::TypeOf<Guild>(); }
}  // namespace quivel
