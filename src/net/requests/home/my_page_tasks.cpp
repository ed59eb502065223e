#include "net/requests/home/my_page_tasks.h"

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/data/numbers.h"
#include "framework/device/device_manager.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/player/player_holdings.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/player_records.h"
#include "masterdata/player_static_data.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/home/received_reward.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;
using Prefs = PlayerPrefsWrapper;

// ---- home's news

bool GuildNotification::IsNew() const {
    if (!GuildId) return IsInvited;
    return *GuildId != Prefs::GetValue(Prefs::JOINING_GUILD_ID) ||
           (GuildRoomMessageId && *GuildRoomMessageId > Prefs::GetValue(Prefs::READ_LATEST_GUILD_CHAT_MESSAGE_ID)) ||
           IsJoinRequest;
}

// A time that can't be read is left out: it opens no door.
static std::optional<DateTime> TimeIn(const Json& data, std::string_view key) {
    auto const text = data.Get(key, "");
    if (text.empty()) return {};
    try {
        return TimeUtil::ParseServerTime(text);
    } catch (const std::exception& e) {
        engine::LogError("home: " + std::string(key) + ": " + e.what());
        return {};
    }
}
// Of features that the server may not offer: nothing is new there.
static const Json& PartOf(const Json& data, std::string_view key) {
    static const Json none;
    auto* const part = data.Find(key);
    return part ? *part : none;
}
static std::optional<int> NumberIn(const Json& data, std::string_view key) {
    auto* const value = data.Find(key);
    return value && !value->IsNull() ? std::optional(value->ToInt()) : std::nullopt;
}

static MyPageDetail DetailOf(const Json& data) {
    MyPageDetail detail;
    detail.unread_mail_count = data["unread_present_count"].ToInt();
    detail.unreceived_mission_reward_count = data["unreceived_mission_reward_count"].ToInt();
    detail.last_announce_id = data["last_announce_id"].ToInt();
    detail.last_announce_time = TimeIn(data, "last_announce_update_time").value_or(DateTime());
    detail.IsExistUnfinishedBattle = data.Get("unfinished_battle_exists", false);
    if (detail.IsExistUnfinishedBattle) detail.BattleFinishWaitTime = data["battle_finish_wait_time"].ToInt();
    detail.IsExistUnfinishedRoom = data.Get("is_joined_room", false);
    detail.CanGiveDailyLoginBonus = data.Get("can_give_daily_login_bonus", false);
    detail.MaintenanceTime = TimeIn(data, "maintenance_time");
    auto& background = data["user_mypage_info"]["user_mypage_setting"];
    detail.BGInfo.BGType = BGType(background["select_type"].ToInt());
    detail.BGInfo.Id = background["mypage_id"].ToText();
    for (auto& id : PartOf(background, "mypage_id_list").Items()) detail.BGInfo.RandomIdList.push_back(id.ToText());
    return detail;
}
static MyPageMyPageNotificationDetail NotificationsOf(const Json& data) {
    MyPageMyPageNotificationDetail news = *Data::MyPageNotifications;
    auto& guild = PartOf(data, "guild_notification");
    news.GuildNotification = {NumberIn(guild, "guild_id"), NumberIn(guild, "guild_room_message_id"),
                              guild.Get("is_join_request", false), guild.Get("is_invited", false)};
    auto& quest = PartOf(data, "quest");
    news.QuestOpenInfo.IsOpen = quest.Get("is_open", false);
    news.QuestOpenInfo.IsDisplayBadge = quest.Get("is_display_badge", false);
    news.QuestOpenInfo.QuestPanelBandText = quest.Get("name", "");
    if (auto const end = TimeIn(quest, "end_time")) news.QuestOpenInfo.EndTime = *end;
    news.IsStoryBadge = PartOf(data, "story_notification").Get("is_display_badge", false);
    news.IsPracticePuzzleBadgeEnable = PartOf(data, "basic_puzzle").Get("is_display_badge", false);
    news.ReceiveFriendApplyCount = data.Get("receive_friend_apply_count", 0);
    auto& gathering = PartOf(data, "gathering_info");
    if (!gathering.IsNull()) news.IsInviteGathering = gathering.Get("has_invite", 0) != 0;
    news.GatheringMatching = gathering.Get("matching_established_message", "");
    return news;
}
void ParseBadgeInfos(const Json& data) {
    MyPageMyPageNotificationDetail news = *Data::MyPageNotifications;
    auto const isNew = [&](std::string_view feature) { return PartOf(data, feature).Get("is_display_badge", false); };
    news.QuestOpenInfo.IsDisplayBadge = isNew("quest");
    news.IsStoryBadge = isNew("story_notification");
    news.IsPracticePuzzleBadgeEnable = isNew("basic_puzzle");
    news.ReceiveFriendApplyCount = data.Get("receive_friend_apply_count", 0);
    auto& gathering = PartOf(data, "gathering_info");
    news.GatheringMatching = gathering.IsNull() ? "" : gathering.Get("matching_established_message", "");
    news.IsInviteGathering = !gathering.IsNull() && gathering.Get("has_invite", 0) != 0;
    Data::MyPageNotifications.Set(std::move(news));
}

// The time before a new card set goes on, or ends, while the program runs.
static void UpdatePrerelease(const Json& data) {
    enum { None, PreRotation, DisplayDeckOnly };
    auto& prerelease = CardRules::Current().prerelease;
    auto const status = NumberIn(data, "pre_release_status");
    if (!prerelease || !status) return;
    prerelease->isPreRotation = *status == PreRotation;
    if (*status == None) prerelease.reset();
}

void ReadMyPage(const Json& data, const std::string&) {
    auto detail = DetailOf(data);
    auto news = NotificationsOf(data);
    auto const name = data["user_info"]["name"].ToText();
    auto const nextReset = TimeIn(PartOf(data, "master_point_ranking_period"), "end_time");
    std::optional<std::map<int, int>> items;
    if (auto* const list = data.Find("user_item_list"))
        for (items.emplace(); auto& row : list->Items()) (*items)[row["item_id"].ToInt()] = row["number"].ToInt();
    auto& load = *Data::Load->data;
    auto config = load.userConfig;
    config.Parse(data["user_config"]);

    Data::MyPage.Set(std::move(detail));
    Data::MyPageNotifications.Set(std::move(news));
    PlayerStaticData::SetUserName(name);
    load.userConfig = config;
    load.receiveInviteCount = data.Get("friend_battle_invite_count", 0);
    if (load.masterResetNextTime == DateTime() && nextReset) load.masterResetNextTime = *nextReset;
    if (items) PlayerRecords::Current().userItemDict = std::move(*items);
    Data::ParseMaintenance(PartOf(data, "feature_maintenance_list"));
    UpdatePrerelease(data);
    Data::IsBattlePassPeriod = data.Get("is_battle_pass_period", false);
}
static constexpr Request<void(std::string)> myPage{ApiType::Mypage, {"carrier"}, ReadMyPage};
TaskPtr MyPageTask() { return myPage(Toolbox::DeviceManager ? Toolbox::DeviceManager->GetCarrier() : ""); }

// ---- a battle that was left

FinishedBattle::Message FinishedBattle::GetMessage() const {
    switch (CheckUnfinishedBattle) {
        case 1:
            if (!IsWin) return {"Battle_0410", "Battle_0402"};
            if (*IsWin < 0 || *IsWin > 2) return {"", ""};
            return {"Battle_0410", *IsWin == 0 ? "Battle_0478" : *IsWin == 1 ? "Battle_0479" : "Battle_0480"};
        case 3:
            return {"Battle_0410", "Battle_0413"};
        case 4:
            return {"Battle_0410", "Battle_0474"};
        default:
            return {"Battle_0412", "Battle_0401"};
    }
}
static FinishedBattle ReadFinishedBattle(const Json& data, const int&) {
    FinishedBattle battle{NumberIn(data, "check_unfinished_battle").value_or(0), {}};
    if (!battle.CheckUnfinishedBattle) return battle;
    if (auto* const isWin = data.Find("is_win")) battle.IsWin = ParseNumber<int>(isWin->ToText());
    PlayerHoldings::Current().SetClassPrm(data["user_class_list"], data["user_rank_match_list"]);
    ParseUserRank(data);
    if (auto* const rewards = data.Find("reward_list"); rewards && Data::MyPage->IsExistUnfinishedBattle)
        UpdateHaveUserGoodsNum(*rewards);
    return battle;
}
std::shared_ptr<AnsweredTask<FinishedBattle>> MyPageFinishBattleTask() {
    static constexpr Request<FinishedBattle(int)> finish{ApiType::MypageFinishBattle, {"SDTRB"}, ReadFinishedBattle};
    int const hasCutItself = int(Prefs::GetValue(Prefs::SELF_DISCONNECT_OPEN_STATUS_TO_REPLACE_LOG));
    Prefs::SetValue(Prefs::SELF_DISCONNECT_OPEN_STATUS_TO_REPLACE_LOG, 0.f);
    return finish(hasCutItself);
}

void ReadRefresh(const Json& data) {
    Data::Load->data->receiveInviteCount = data.Get("friend_battle_invite_count", 0);
    Data::MyPageNotifications->GatheringMatching =
        PartOf(data, "gathering_notification").Get("matching_established_message", "");
}
}  // namespace quivel
