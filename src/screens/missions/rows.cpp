/*
 * Turns missions and achievements into the rows that the list windows show. Each of the three row
 * builders starts with Basis, which fills in the title, reward and progress, and then adds what
 * differs: a waiting text, the time left, a button, stars or points. No state is kept here; a
 * callback that is passed in moves into the button of the row.
 */
#include "screens/missions/rows.h"

#include <algorithm>
#include <cmath>

#include "game/widgets/convert_time.h"
#include "screens/shared/texts.h"

namespace quivel {
using Row = AchievementWindowBase::Row;

std::string WaitText(std::string_view key, std::int64_t seconds) {
    // 34560 seconds give 0 days, 9 hours and 576 % 60 = 36 minutes. hours isn't reduced by whole
    // days, but it is used only if days is 0, so it stays below 24.
    auto const days = seconds / 86400, hours = seconds / 3600, minutes = seconds / 60 % 60;
    return Text(key, {days    ? Text("Mission_WaitDays", {days})
                      : hours ? Text("Mission_WaitHours", {hours, minutes})
                              : Text("Mission_WaitMinutes", {minutes})});
}
void Light(const Lanterns& lanterns, float done) {
    // Rounds to the nearest lantern: with eight of them, 0.3 gives 2.4 and lights two, and from
    // 0.9375 (7.5) on all eight are lit.
    auto const lit = std::lround(done * float(lanterns.size()));
    for (int i = 0; auto const& lantern : lanterns) lantern->gameObject().SetActive(i++ < lit);
}
static Row Basis(const std::string& title, const ReceivedReward& reward, int done, int required) {
    return {.title = title,
            .type = UserGoods::Type(reward.reward_type),
            .id = reward.rewardUserGoodsId,
            .count = reward.reward_count,
            .done = done,
            .required = required};
}

Row MissionRow(const UserMission& mission, std::function<void()> onChange, bool canChange) {
    auto const now = NowUnixTime();
    auto row = Basis(mission.mission_name, mission.reward, mission.total_count, mission.require_number);
    auto const toStart = mission.start_time - now + 60;  // so that it never says "in 00:00"
    // The same as start_time >= now, because of the added minute. A start 30 seconds away gives 90
    // and reads as 1 minute. The branches exclude each other, so a row has a waiting text, a time
    // left or an exchange button, but not two of them.
    if (mission.mission_status == 0 && toStart >= 60) {
        row.waiting = WaitText(mission.IsGemMission() ? "Mission_0073" : "Mission_0041", toStart);
        if (mission.IsGemMission()) row.notice = Text("Mission_0074");
    } else if (mission.end_time > 0 && !mission.IsGemMission()) {  // missions with an end time can't be exchanged
        row.timeLeft = ConvertTime::GetRemainingTime(std::chrono::seconds(mission.GetMissionPeriodSec(now)));
    } else if (onChange && !mission.default_flag) {
        row.button = {Text("Mission_0029"), std::move(onChange), !canChange};
    }
    return row;
}

Row AchievementRow(const UserAchievement& achievement, std::function<void()> onReceive) {
    using enum UserAchievement::Status;
    constexpr int ACHIEVEMENT_STARS_MAX = 5;
    auto row =
        Basis(achievement.achievement_name, achievement.reward, achievement.total_count, achievement.require_number);
    row.isReceived = achievement.achievement_status == Received;
    bool const isReceivable = achievement.achievement_status == Receivable;
    if (!row.isReceived) row.button = {Text("Mail_0023"), std::move(onReceive), !isReceivable, isReceivable};
    int level = achievement.level;
    if (achievement.maxLevel > ACHIEVEMENT_STARS_MAX) {  // shows five at a time
        // Level 7 of 10 is the second star of the second five. Levels 5 and 10 would give 0 with
        // the remainder alone, so they count as a full five.
        bool const isFull = level == achievement.maxLevel || (level > 0 && level % ACHIEVEMENT_STARS_MAX == 0);
        level = isFull ? ACHIEVEMENT_STARS_MAX : level % ACHIEVEMENT_STARS_MAX;
    }
    row.stars = std::clamp(achievement.maxLevel, 0, ACHIEVEMENT_STARS_MAX);
    // The star of the current level is lit only once its reward is received: level 7 of 10 lights
    // one star before that and two after.
    row.litStars = level - !row.isReceived;
    return row;
}

Row MonthlyMissionRow(const BattlePassMonthlyMission::MissionDetail& mission) {
    auto row =
        Basis(mission.Name, mission.Reward.value_or(ReceivedReward()), mission.DoneNumber, mission.RequireNumber);
    auto const points = Text("BattlePass_0010", {mission.BattlePassPoint});
    // Without a reward, the type and id come from an empty ReceivedReward, so the text names the
    // points alone and the row gets an icon of its own.
    row.reward = mission.Reward ? RewardTitle(row.type, row.id, row.count) + "  " + points : points;
    if (!mission.Reward) row.icon = "Missions/pass_points";
    row.isReceived = mission.IsCleared;
    return row;
}
}  // namespace quivel
