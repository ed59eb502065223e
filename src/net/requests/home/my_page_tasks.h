// Requests of the home screen: its news, the end of an unfinished battle, changes since the last visit, the background.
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
// ---- news at home; every visit requests them again
// The background behind home's tabs: by the time of day, with the player's deck; one chosen picture; or a random one of
// several.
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
    int BattleFinishWaitTime = 0;             // milliseconds to wait before asking how the battle ended
    std::optional<DateTime> MaintenanceTime;  // when the next maintenance begins
    std::string CreditedProduct;              // a pending purchase that has now been credited; "": none
    MyPageBGInfo BGInfo;
    std::vector<BannerInfo> _bannerList;
    quivel::MyPageHomeDialogData MyPageHomeDialogData;
};

// The "new" marks on the footer and the tabs. They are kept between visits, and other answers update some of them.
struct GuildNotification {
    std::optional<int> GuildId, GuildRoomMessageId;
    bool IsJoinRequest = false, IsInvited = false;
    bool IsNew() const;  // compares with what the player has seen of the guild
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
    std::string GatheringMatching;  // "": no opponent yet
};
namespace Data {
inline Slot<MyPageDetail> MyPage;
inline Slot<MyPageMyPageNotificationDetail> MyPageNotifications;
}  // namespace Data
void ReadMyPage(const engine::Json&, const std::string& carrier);
void ParseBadgeInfos(const engine::Json&);  // also called for other answers with such marks
TaskPtr MyPageTask();

// ---- an unfinished battle: the server ends it and says how
struct FinishedBattle {
    int CheckUnfinishedBattle = 0;  // 0: there was none
    std::optional<int> IsWin;
    struct Message {
        const char *title, *text;
    };  // keys of the texts; "": nothing is known of the battle
    Message GetMessage() const;
};
std::shared_ptr<AnsweredTask<FinishedBattle>> MyPageFinishBattleTask();

// ---- the game comes back to the front
void ReadRefresh(const engine::Json&);
inline constexpr Request<void()> MyPageRefreshTask{ApiType::MypageRefresh, {}, ReadRefresh};

inline constexpr Request<void(BGType, std::string, std::vector<std::string>)> MyPageSettingUpdateTask{
    ApiType::MyPageSettingUpdate, {"select_type", "mypage_id", "mypage_id_list"}};
}  // namespace quivel
