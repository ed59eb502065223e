// What a guild is like: asked of whoever founds one, changes his own one, or looks for one. Choices open in a drum, and the
// dialog comes back with what has been chosen.
#pragma once
#include "engine/core/component.h"
#include "net/requests/guild/guild_tasks.h"

namespace quivel {
struct GuildSettingDialog {
    static constexpr int MIN_GUILD_NAME_LENGTH = 2;  // 16-bit units
    // owner: who hears of it. Once he is gone, the dialog doesn't come back after a failure.
    // takenIn: another guild has taken him in meanwhile.
    static void Create_GuildCreate(engine::Component& owner, std::function<void()> OnSuccessGuildCreate,
                                   std::function<void()> takenIn);
    static void Create_GuildSetting(engine::Component& owner, const GuildDetailInfo&,
                                    std::function<void(const GuildDetailInfo&)> OnSuccessUpdateSettings,
                                    std::function<void()> OnSuccessBreakupTask);
};

struct GuildSearchDialog {
    struct Conditions {  // "" and 0: any. The values are those of the request.
        std::string GuildName;
        int ActivityType = 0, JoinCondition = 0, MemberNumIndex = 0;
    };
    static void Create(const Conditions& now, std::function<void(const Conditions&)> OnSearch);
};
}  // namespace quivel
