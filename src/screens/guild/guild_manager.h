// The screen of guilds: the player's guild, or the ways to join one. It shows one view at a time (CategoryShell). Views
// read the guild from the manager, and report changes to it.
#pragma once
#include "net/requests/guild/guild_tasks.h"
#include "screens/shared/category_shell.h"

namespace quivel {
class GuildManager : public engine::Component {
public:
    // clang-format off
    enum eCATEGORY {
        CHAT, GUILD_INFO, GUILD_MEMBER, GUILD_SEARCH, GUILD_ID_SEARCH, APPLY_RECEIVED, APPLY_OUT, INVITE, INVITE_RECEIVED
    };
    // clang-format on
    using GuildPtr = std::shared_ptr<const quivel::GuildInfo>;  // never changes; after an update, there is a new object
    const GuildPtr& GuildInfo() const { return guildInfo_; }

    // These update the guild, from an answer or by a new request. If the player has joined or left a guild in the
    // meantime, another view opens.
    void ShowGuild(GuildPtr);
    void RefreshGuildInfo();
    // Requests the guild without changing the view.
    void UpdateGuildInfo(std::function<void()> callbackOnSuccess, std::function<void()> givenUp = {});
    // For views that need a guild. If the player is no longer in one, an error dialog says so. done: called once.
    void UpdateJoinedGuild(std::function<void(bool isThere)> done);
    void ChangeGuildInfo(const std::function<void(quivel::GuildInfo&)>& change);  // applies data from another answer
    void UpdateCategoryMenu(eCATEGORY);  // shows the allowed categories; opens this one, or the first
    void UpdateApplyNotificationNum(int applyNum);
    void UpdateInvitedNotificationNum(int invitedNum);

    bool HasAuthorityInviteAndApproval() const;  // the player is the leader or a sub-leader
    bool IsOpenApprovalMenu() const;
    CategoryShell& Shell() const { return *shell_; }

    void Fields(engine::Binder& b) override { b("shell", shell_); }

private:
    eCATEGORY DefaultCategory() const { return guildInfo_->IsJoining() ? CHAT : GUILD_SEARCH; }
    GuildPtr guildInfo_;
    engine::Ref<CategoryShell> shell_;
};

class GuildCategoryBase : public CategoryView {
public:
    Look LookForNews() override;  // checks whether the guild has accepted the player's application

protected:
    GuildManager& Manager() const { return *gameObject().GetComponentInParent<GuildManager>(); }
};
}  // namespace quivel
