/*
 * Lists which key of the home answer goes to which reader, for ReadMyPage to run in this order. A
 * reader gets the draft and the value of its key, and takes d.answer if it needs the answer
 * itself. Most write only to the draft; what must wait until the draft is published goes into
 * whenRead. The flag after the key says whether a failure ends the whole reading.
 */
#include "engine/core/log.h"
#include "net/requests/gathering/home_news.h"
#include "net/requests/home/treasure_box_cp.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;

// A missing, empty or damaged time gives nullopt, and only the damaged one is logged. The caller
// chooses what nullopt means: no maintenance, a default time, or the old value.
std::optional<DateTime> TimeIn(const Json& data, std::string_view key) {
    auto const text = data.Get(key, "");
    if (text.empty()) return {};
    try {
        return TimeUtil::ParseServerTime(text);
    } catch (const std::exception& e) {
        engine::LogError("answer: " + std::string(key) + ": " + e.what());
        return {};
    }
}

namespace {
// Its row is required, so an exception here, even from one id in the list, makes the whole home
// answer fail.
void ReadBackground(HomeDraft& draft, const Json& info) {
    auto& setting = info["user_mypage_setting"];
    auto& background = draft.detail.BGInfo;
    background.BGType = BGType(setting["select_type"].ToInt());
    background.Id = setting["mypage_id"].ToText();
    if (auto* const ids = setting.Find("mypage_id_list"))
        for (auto& id : ids->Items()) background.RandomIdList.push_back(id.ToText());
}

void ReadGuild(HomeDraft& draft, const Json& guild) {
    // Missing and null both become nullopt rather than 0, because IsNew tests whether there is a
    // guild before it compares ids.
    auto const number = [&](const char* key) {
        auto* const value = guild.Find(key);
        return value && !value->IsNull() ? std::optional(value->ToInt()) : std::nullopt;
    };
    // Replaces all four fields at once, so nothing of a guild the player has left remains.
    draft.news.GuildNotification = {number("guild_id"), number("guild_room_message_id"),
                                    guild.Get("is_join_request", false), guild.Get("is_invited", false)};
}

void ReadQuest(HomeDraft& draft, const Json& quest) {
    auto& info = draft.news.QuestOpenInfo;
    info.IsOpen = quest.Get("is_open", false);
    info.IsDisplayBadge = quest.Get("is_display_badge", false);
    info.QuestPanelBandText = quest.Get("name", "");
    // An end time that can't be read leaves the one from the previous visit, while the fields
    // above fall back to their defaults.
    if (auto const end = TimeIn(quest, "end_time")) info.EndTime = *end;
}

void ReadGathering(HomeDraft& draft, const Json& gathering) {
    // For null the old invitation stays, but the message below is taken in either case.
    if (!gathering.IsNull()) draft.news.IsInviteGathering = gathering.Get("has_invite", 0) != 0;
    draft.news.GatheringMatching = gathering.Get("matching_established_message", "");
    // The info is built now, so damage counts as a failure of this row, but it is set only after
    // the draft is published. The callback owns a copy and doesn't refer to the answer.
    draft.whenRead.push_back([own = GatheringMyPageInfo(gathering)] { Data::GatheringMyPageInfo.Set(own); });
}

constexpr HomeRow homeRows[] = {
    {"unread_present_count", true, [](HomeDraft& d, const Json& v) { d.detail.unread_mail_count = v.ToInt(); }},
    {"unreceived_mission_reward_count", true,
     [](HomeDraft& d, const Json& v) { d.detail.unreceived_mission_reward_count = v.ToInt(); }},
    {"last_announce_id", true, [](HomeDraft& d, const Json& v) { d.detail.last_announce_id = v.ToInt(); }},
    {"last_announce_update_time", false,
     [](HomeDraft& d, const Json&) {
         // Takes the whole answer because TimeIn looks up the key itself.
         d.detail.last_announce_time = TimeIn(d.answer, "last_announce_update_time").value_or(DateTime());
     }},
    {"unfinished_battle_exists", false,
     [](HomeDraft& d, const Json& v) {
         // Leaving early keeps the flag false and the wait time 0.
         if (v.IsNull() || !v.ToBool()) return;
         // Read before the flag is set: if the wait time is damaged, the row fails and home sees
         // no unfinished battle.
         d.detail.BattleFinishWaitTime = d.answer["battle_finish_wait_time"].ToInt();
         d.detail.IsExistUnfinishedBattle = true;
     }},
    {"is_joined_room", false,
     [](HomeDraft& d, const Json& v) { d.detail.IsExistUnfinishedRoom = !v.IsNull() && v.ToBool(); }},
    {"can_give_daily_login_bonus", false,
     [](HomeDraft& d, const Json& v) { d.detail.CanGiveDailyLoginBonus = !v.IsNull() && v.ToBool(); }},
    {"dmm_crystal_recheck_result", false,
     [](HomeDraft& d, const Json& v) { d.detail.CreditedProduct = v.IsNull() ? "" : v.ToText(); }},
    {"maintenance_time", false,
     [](HomeDraft& d, const Json&) { d.detail.MaintenanceTime = TimeIn(d.answer, "maintenance_time"); }},
    {"user_mypage_info", true, ReadBackground},
    {"banner", false, [](HomeDraft& d, const Json& v) { d.detail._bannerList = ReadBanners(v); }},
    {"sub_banner_list", false,
     [](HomeDraft& d, const Json& v) {
         if (!v.IsNull()) d.news._subBannerInfoList = ReadBanners(v);  // null: the old ones stay
     }},
    {"home_dialog_list", false,
     [](HomeDraft& d, const Json& v) { d.detail.MyPageHomeDialogData = MyPageHomeDialogData::Read(&v); }},
    {"guild_notification", false, ReadGuild},
    {"quest", false, ReadQuest},
    {"story_notification", false,
     [](HomeDraft& d, const Json& v) { d.news.IsStoryBadge = v.Get("is_display_badge", false); }},
    {"basic_puzzle", false,
     [](HomeDraft& d, const Json& v) { d.news.IsPracticePuzzleBadgeEnable = v.Get("is_display_badge", false); }},
    {"receive_friend_apply_count", false,
     [](HomeDraft& d, const Json& v) { d.news.ReceiveFriendApplyCount = v.IsNull() ? 0 : v.ToInt(); }},
    {"gathering_info", false, ReadGathering},
    {"upgrade_treasure_box_info", false, [](HomeDraft& d, const Json&) { ReadTreasureBoxCp(d.answer); }},
    {"treasure_info", false,
     [](HomeDraft& d, const Json& v) {
         // The value is null both for a missing key and for a null one, so the answer is asked
         // again. Missing keeps the campaign, null ends it, and anything else is read into it.
         if (!d.answer.Has("treasure_info")) return;
         auto& campaign = d.news.CampaignBattleWin;
         if (v.IsNull())
             campaign = {};
         else
             campaign.Read(v);
     }},
};
}  // namespace

// The table goes into the part that ReadMyPage walks; the other part stays empty.
AnswerRows HomeAnswerRows() { return {{}, homeRows}; }
}  // namespace quivel
