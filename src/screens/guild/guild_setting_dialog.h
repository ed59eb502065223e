// The form with a guild's settings, for founding, changing or finding a guild. Options are chosen on a wheel, and then
// the form opens again.
#pragma once
#include "engine/core/component.h"
#include "net/requests/guild/guild_tasks.h"

namespace quivel {
struct GuildSettingDialog {
    static constexpr int MIN_GUILD_NAME_LENGTH = 2;  // in UTF-16 units
    // owner: receives the result. After a failure, the form only opens again if the owner still exists. takenIn: called
    // if another guild has accepted the player in the meantime.
    static void Create_GuildCreate(engine::Component& owner, std::function<void()> OnSuccessGuildCreate,
                                   std::function<void()> takenIn);
    static void Create_GuildSetting(engine::Component& owner, const GuildDetailInfo&,
                                    std::function<void(const GuildDetailInfo&)> OnSuccessUpdateSettings,
                                    std::function<void()> OnSuccessBreakupTask);
};

struct GuildSearchDialog {
    struct Conditions {  // "" and 0 mean any. The values are those of the request.
        std::string GuildName;
        int ActivityType = 0, JoinCondition = 0, MemberNumIndex = 0;
    };
    static void Create(const Conditions& now, std::function<void(const Conditions&)> OnSearch);
};
}  // namespace quivel
