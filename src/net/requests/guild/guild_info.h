// Guilds: what everybody sees of one, its members, and the player's own guild.
#pragma once
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "net/requests/account/user_info_base.h"

namespace quivel {
using GuildUserInfo = UserInfoBase;

struct GuildDetailInfo {
    enum class JoinConditionType { FREE = 1, APPROVAL, ONLY_INVITE };
    // clang-format off
    enum class ActivityType {
        ALL = 1, BEGINER, ENJOY, STOIC, FRIEND_ONLY, ELF, ROYAL, WITCH, DRAGON, NECRO, VAMPIRE, BISHOP, NEMESIS,
        ROTATION, UNLIMITED, TWOPICK
    };
    // clang-format on
    GuildDetailInfo() = default;
    explicit GuildDetailInfo(const engine::Json&);

    int GuildId = 0;
    std::string GuildName;  // players write the name and the description
    std::int64_t GuildEmblemId = 0;
    std::string Description;
    JoinConditionType JoinCondition = JoinConditionType::FREE;
    ActivityType Activity = ActivityType::ALL;
    int MemberNum = 0, SubLeaderNum = 0;  // SubLeaderNum: only for the player's guild
    std::string LeaderName;
    int LeaderViewerId = 0;
    bool CanBeAsked() const {  // players without an invitation may join or ask
        return JoinCondition == JoinConditionType::FREE || JoinCondition == JoinConditionType::APPROVAL;
    }

    // Texts in the player's language. The lists are the choices in dialogs, in the order of the values.
    static std::string GetJoinConditionText(JoinConditionType);
    static std::string GetActivityText(ActivityType);
    static std::vector<std::string> GetJoinConditionTextList();
    static std::vector<std::string> GetActivityTextList();
};

struct GuildMemberInfo {
    enum class RoleType { REGULAR, LEADER, SUB_LEADER };
    explicit GuildMemberInfo(const engine::Json&);
    GuildUserInfo UserData;  // also says whether this is a friend
    bool OfficialUser = false;
    RoleType Role = RoleType::REGULAR;
    bool IsSelf() const { return UserData.IsSelf(); }

    static constexpr RoleType Roles[] = {RoleType::REGULAR, RoleType::SUB_LEADER, RoleType::LEADER};
    static std::string GetRoleText(RoleType);
    static std::vector<std::string> GetRoleTextList();  // in the order of Roles
};

struct GuildInfo {
    // clang-format off
    enum class eGUILD_STATUS { NOT_JOINING, APPLYING, JOINING, LEAVING, REJECTED, BREAKUP, CANCEL_APPLYING, REMOVED };
    // clang-format on
    static constexpr int INVALID_GUILD_ID = -1;
    static constexpr int IN_ONE_ALREADY = 4459;  // result code: the player is in another guild already
    struct GuildCommon {
        int MaxMemberNum = 0, MaxSubLeaderNum = 0;
    };
    GuildInfo() = default;
    explicit GuildInfo(const engine::Json& data);  // also saves the guild's id on the device
    bool IsJoining() const { return GuildStatus == eGUILD_STATUS::JOINING; }

    GuildCommon Common;
    eGUILD_STATUS GuildStatus = eGUILD_STATUS::NOT_JOINING;
    std::optional<GuildDetailInfo> DetailInfo;  // none: the player has no guild and hasn't asked to join one
    std::vector<GuildMemberInfo> MemberList;
    GuildMemberInfo::RoleType OwnRole = GuildMemberInfo::RoleType::REGULAR;
    int JoinRequestCount = 0, InvitedCount = 0;
    std::vector<int> StampList;

    void SetGuildDetailInfo(GuildDetailInfo);
    void SetGuildMemberInfo(std::vector<GuildMemberInfo>);
};
std::vector<GuildMemberInfo> ReadGuildMembers(const engine::Json& members);
}  // namespace quivel
