// The screen of guilds: what the player sees of his guild, or how he finds one. It shows one of these views at a time
// (CategoryShell). A view reads the guild from the manager, and tells him when it has changed.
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
    using GuildPtr = std::shared_ptr<const quivel::GuildInfo>;  // whoever keeps it keeps it as it was
    const GuildPtr& GuildInfo() const { return guildInfo_; }

    // With an answer, or after asking anew. He may belong to another one now, or to none: then another view opens.
    void ShowGuild(GuildPtr);
    void RefreshGuildInfo();
    void UpdateGuildInfo(std::function<void()> callbackOnSuccess, std::function<void()> givenUp = {});  // only asks
    // For views of members: he is told if he no longer is one. done: once.
    void UpdateJoinedGuild(std::function<void(bool isThere)> done);
    void ChangeGuildInfo(const std::function<void(quivel::GuildInfo&)>& change);  // by what another answer has told
    void UpdateCategoryMenu(eCATEGORY);  // offers what he may see now, and opens that, or his first one
    void UpdateApplyNotificationNum(int applyNum);
    void UpdateInvitedNotificationNum(int invitedNum);

    bool HasAuthorityInviteAndApproval() const;  // he leads it, or helps to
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
    Look LookForNews() override;  // whoever has applied is told to wait, and stays where he is: he may be taken in

protected:
    GuildManager& Manager() const { return *gameObject().GetComponentInParent<GuildManager>(); }
};
}  // namespace quivel
