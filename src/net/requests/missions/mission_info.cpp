/*
 * Reads missions, achievements and the monthly battle pass missions, and answers questions about
 * their times by the server's clock. Building a MissionInfoDetail from an answer does more than
 * parse: at the end it picks the next mission that is still to start and passes it to the
 * notification hook. Constructing one therefore has an effect outside the object.
 */
#include "net/requests/missions/mission_info.h"

#include <algorithm>

#include "engine/core/game_object.h"
#include "engine/data/json.h"
#include "engine/text/pattern.h"
#include "framework/device/pella_impl.h"
#include "framework/util/system_text.h"
#include "masterdata/player_static_data.h"
#include "net/requests/home/achieved_info.h"

namespace quivel {
using engine::Json;

std::int64_t NowUnixTime() { return TimeUtil::ToUnixTime(PlayerStaticData::UserTime.GetNowTime()); }
void RemindOfMission(const std::string& name, std::int64_t startUnixTime) {
    auto* const object = engine::FindObject("PellaPlugin");
    auto* const push = object ? object->GetComponent<IPushService>() : nullptr;
    // Matches marks in brackets, so that they don't show up in the notification: in "[b]Win[/b]"
    // it finds "[b]" and "[/b]", while "[Win 3]" doesn't match because of its capital and space.
    // It is static so that the pattern is built only once.
    static engine::Pattern const tag(R"(\[[a-z0-9/-]*(rub<[^>]*>)*\])");
    if (push)
        push->ScheduleNotification(
            "mission", std::string(SystemText::Current().Get("Mission_0042")) + "\n" + tag.Replace(name, ""),
            startUnixTime);
}
// With an end of 1000 and a time of 940 this gives 60, and after the end it gives 0. A mission
// without a limit has end_time 0 and also gives 0, so callers must look at end_time to tell the
// two apart.
std::int64_t UserMission::GetMissionPeriodSec(std::int64_t nowUnixTime) const {
    return std::max<std::int64_t>(end_time - nowUnixTime, 0);
}
// The comparison is strict: if from is 100, this is false at 110 and true at 111. SecondsLeft
// already reaches 0 at 100, so a countdown can be over while the change is still closed.
bool ChangeTime::IsOpen() const {
    constexpr int CAN_CHANGE_MISSION_CHECK_MARGIN_SECONDS = 10;
    return isNow || NowUnixTime() - from > CAN_CHANGE_MISSION_CHECK_MARGIN_SECONDS;
}
std::int64_t ChangeTime::SecondsLeft() const { return std::max<std::int64_t>(from - NowUnixTime(), 0); }

BattlePassMonthlyMission::BattlePassMonthlyMission(const Json& data)
    : StartDate(TimeUtil::ParseServerTime(data["start_date"].ToText())), EndDate(data["end_date"].ToText()) {
    for (auto& row : data["mission_list"].Items()) {
        auto& mission = MissionList.emplace_back();
        mission.Name = row["name"].ToText();
        mission.IsCleared = row["is_cleared"].ToBool();
        mission.BattlePassPoint = row["battle_pass_point"].ToInt();
        mission.RequireNumber = row["require_number"].ToInt();
        mission.DoneNumber = row["done_number"].ToInt();
        if (auto* const reward = row.Find("reward_info"))
            mission.Reward = ReceivedReward::CreateFromCommonResponce(*reward);
    }
}

static UserMission ReadMission(const Json& row) {
    UserMission mission;
    mission.id = row["id"].ToInt();
    mission.mission_status = row["mission_status"].ToInt();
    mission.lot_type = row["lot_type"].ToInt();
    mission.total_count = row["total_count"].ToInt();
    mission.require_number = row["require_number"].ToInt();
    mission.mission_name = row["mission_name"].ToText();
    mission.reward = ReceivedReward::CreateFromCommonResponce(row);
    mission.start_time = row["start_time"].ToLong();
    // The end may be missing or null; end_time then keeps its 0, which stands for no limit.
    if (auto* const end = row.Find("end_time"); end && !end->IsNull()) mission.end_time = end->ToLong();
    mission.default_flag = row["default_flag"].ToBool();
    return mission;
}
static UserAchievement ReadAchievement(const Json& row) {
    UserAchievement achievement;
    achievement.achievement_type = row["achievement_type"].ToInt();
    achievement.achievement_status = row["achievement_status"].ToInt();
    achievement.level = row["level"].ToInt();
    achievement.maxLevel = row["max_level"].ToInt();
    achievement.total_count = row["total_count"].ToInt();
    achievement.require_number = row["require_number"].ToInt();
    achievement.achievement_name = row["achievement_name"].ToText();
    achievement.reward = ReceivedReward::CreateFromCommonResponce(row);
    return achievement;
}
static ChangeTime ReadChange(const Json& data, std::string_view flag, std::string_view time) {
    ChangeTime change{.isNow = data[flag].ToBool()};
    // The time is read only if the change isn't possible yet. Otherwise from stays 0, and
    // SecondsLeft gives 0.
    if (!change.isNow) change.from = data[time].ToLong();
    return change;
}

MissionInfoDetail::MissionInfoDetail(const Json& data)
    : changeMission(ReadChange(data, "is_change_mission", "can_change_mission_time")),
      changeReceiveType(ReadChange(data, "is_change_receive_type", "can_change_receive_type_time")) {
    for (auto& row : data["user_mission_list"].Items()) user_mission_list.push_back(ReadMission(row));
    for (auto& row : data["user_achievement_list"].Items()) user_achievement_list.push_back(ReadAchievement(row));
    if (auto* const monthly = data.Find("battle_pass_monthly_mission"); monthly && !monthly->IsNull())
        BattlePassMonthlyMissionData.emplace(*monthly);
    hasBeginnerMissions = data.Get("has_beginner_mission", false);
    // Any other number leaves the default, normal.
    if (data["mission_receive_type"].ToInt() == int(eMissionReceiveType::solo))
        missionReceiveType = eMissionReceiveType::solo;
    if (auto* const rewards = data.Find("total_receive_count_list"); rewards && !rewards->IsNull())
        for (auto& row : rewards->Items()) total_reward_list.emplace_back(row);

    // A status of 0 marks a mission that is still waiting for its start. Gem missions never cause
    // a notification.
    auto const isWaiting = [](const UserMission& mission) {
        return !mission.IsGemMission() && !mission.mission_status;
    };
    // Finds the earliest start; on a tie the first in the list wins, so starts of 300, 200 and 200
    // select the second mission. The pointer refers to an element of user_mission_list, so the
    // list must not grow before its last use below.
    const UserMission* next = nullptr;
    for (auto const& mission : user_mission_list)
        if (isWaiting(mission) && (!next || mission.start_time < next->start_time)) next = &mission;
    // The hook may be unset, and then nothing is scheduled.
    if (next && AchievedInfo::ScheduleNotification)
        AchievedInfo::ScheduleNotification(next->mission_name, next->start_time);
}
}  // namespace quivel
