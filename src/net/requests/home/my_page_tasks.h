// What home asks the server: its news, the end of a battle that was left, what has changed since, its background.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "net/requests/data.h"
#include "net/requests/home/offers.h"
#include "net/requests/home/win_campaign.h"
#include "net/requests/request.h"

namespace quivel {
// ---- home's news, told anew at every visit
// What stands behind home's tabs: the time of day with the player's deck, a picture that he chose, or one of several.
enum class BGType { Deck, CustomBG, RandomBG };
struct MyPageBGInfo {
    quivel::BGType BGType = BGType::Deck;
    std::string Id;
    std::vector<std::string> RandomIdList;
};
struct MyPageDetail {
    int unread_mail_count = 0, last_announce_id = 0, unreceived_mission_reward_count = 0;
    DateTime last_announce_time{};
    bool IsExistUnfinishedBattle = false, IsExistUnfinishedRoom = false, CanGiveDailyLoginBonus = false;
    int BattleFinishWaitTime = 0;             // milliseconds until its end may be asked for
    std::optional<DateTime> MaintenanceTime;  // of one to come
    std::string CreditedProduct;              // its purchase had been left open, and counts now; "": there is none
    MyPageBGInfo BGInfo;
    std::vector<BannerInfo> _bannerList;
    quivel::MyPageHomeDialogData MyPageHomeDialogData;
};

// What the footer and the tabs mark as new. It stays, and other answers change parts of it.
struct GuildNotification {
    std::optional<int> GuildId, GuildRoomMessageId;
    bool IsJoinRequest = false, IsInvited = false;
    bool IsNew() const;  // by what the player has seen of his guild
};
struct QuestOpenInfo {
    bool IsOpen = false, IsDisplayBadge = false;
    std::string QuestPanelBandText;
    DateTime EndTime{};
};
struct MyPageMyPageNotificationDetail {
    quivel::GuildNotification GuildNotification;
    quivel::QuestOpenInfo QuestOpenInfo;
    quivel::CampaignBattleWin CampaignBattleWin;
    std::vector<BannerInfo> _subBannerInfoList;
    bool IsStoryBadge = false, IsPracticePuzzleBadgeEnable = false, IsInviteGathering = false;
    int ReceiveFriendApplyCount = 0;
    std::string GatheringMatching;  // "": no opponent has been found
};
namespace Data {
inline Slot<MyPageDetail> MyPage;
inline Slot<MyPageMyPageNotificationDetail> MyPageNotifications;
}  // namespace Data
void ReadMyPage(const engine::Json&, const std::string& carrier);
void ParseBadgeInfos(const engine::Json&);  // of other answers that tell them, too
TaskPtr MyPageTask();

// ---- a battle that was left: the server ends it and tells how
struct FinishedBattle {
    int CheckUnfinishedBattle = 0;  // 0: there was none
    std::optional<int> IsWin;
    struct Message {
        const char *title, *text;
    };  // their keys; none: nothing is known of it
    Message GetMessage() const;
};
std::shared_ptr<AnsweredTask<FinishedBattle>> MyPageFinishBattleTask();

// ---- the game is in front again
void ReadRefresh(const engine::Json&);
inline constexpr Request<void()> MyPageRefreshTask{ApiType::MypageRefresh, {}, ReadRefresh};

inline constexpr Request<void(BGType, std::string, std::vector<std::string>)> MyPageSettingUpdateTask{
    ApiType::MyPageSettingUpdate, {"select_type", "mypage_id", "mypage_id_list"}};
}  // namespace quivel
