/*
 * Collects newly achieved missions, achievements and rewards from an answer in which any of the
 * lists may be absent. Several lists feed the same vector, so the order of the calls in the
 * constructor is the order of the entries. The two device hooks run last, after all the reading,
 * because what they start outside the program can't be taken back if a later field fails to read.
 */
#include "net/requests/home/achieved_info.h"

#include "engine/data/json.h"
#include "masterdata/player_static_data.h"

namespace quivel {
using engine::Json;

namespace {
// The span points into data and must not outlive it.
std::span<const Json> ListOf(const Json& data, std::string_view key) {  // empty if there is no such list
    auto* const list = data.Find(key);
    return list ? list->Items() : std::span<const Json>();
}
// A missing key and a null both give an empty text, which later means that there is nothing to
// unlock on the device.
std::string TextOf(const Json& row, std::string_view key) {
    auto* const text = row.Find(key);
    return text && !text->IsNull() ? text->ToText() : std::string();
}

struct MissionStart {
    std::string name;
    // 0 means that no mission has been found yet.
    std::int64_t time = 0;
};
// The next mission to start, unless it starts within seconds.
MissionStart NextMission(const Json& data) {
    MissionStart next;
    auto const soon = TimeUtil::ToUnixTime(PlayerStaticData::UserTime.GetNowTime()) +
                      AchievedInfo::DONT_NOTIFY_IF_SMALLER_THAN_SECONDS;
    for (auto& mission : ListOf(data, "mission_start_data")) {
        if (mission["lot_type"].ToInt() == UserMission::GEM_MISSION_TYPE) continue;
        auto const time = mission["start_time"].ToLong();
        // If it is 1000 now, the limit is 1010: a start at 1010 is passed over, one at 1011
        // counts. Of equal times the first row wins.
        if (time > soon && (!next.time || time < next.time)) next = {mission["mission_name"].ToText(), time};
    }
    return next;
}
}  // namespace

AchievedInfo::AchievedInfo(const Json& data) {
    auto const addMissions = [&](std::string_view key) {
        for (auto& row : ListOf(data, key)) missions.push_back({.achieved_message = row["achieved_message"].ToText()});
    };
    auto const addRewards = [&](std::string_view key, ReceivedReward (*create)(const Json&)) {
        for (auto& row : ListOf(data, key)) rewards.push_back(create(row));
    };
    addMissions("achieved_mission_list");
    // Worked out here but announced only at the end, since reading these rows can fail too.
    auto const next = NextMission(data);
    for (auto& row : ListOf(data, "achieved_achievement_list"))
        achievements.push_back(
            {.achieved_message = row["achieved_message"].ToText(), .OsId = TextOf(row, "achievement_android")});
    addRewards("grand_master_reward_list", ReceivedReward::CreateFromBattleResultGrandMaster);
    addRewards("achieved_mission_reward_list", ReceivedReward::CreateFromBattleResult);
    for (auto& row : ListOf(data, "win_reward_list"))
        victoryRewards.push_back(ReceivedReward::CreateVictoryReward(row));
    addRewards("achieved_beginner_mission_reward_list", ReceivedReward::CreateFromCommonResponce);
    addMissions("achieved_beginner_mission_list");
    addRewards("battle_pass_reward_list", ReceivedReward::CreateFromCommonResponce);
    addMissions("battle_pass_message_list");
    lottery = LotteryApplyData::Parse(data);

    // Nothing above has thrown: the answer is complete, and the outside services may be told.
    if (!next.name.empty() && ScheduleNotification) ScheduleNotification(next.name, next.time);
    // A hook is empty where the device has no such service, and calling an empty std::function
    // would throw.
    if (ReleaseAchievement)
        for (auto& achievement : achievements)
            if (!achievement.OsId.empty()) ReleaseAchievement(achievement.OsId);
}
}  // namespace quivel
