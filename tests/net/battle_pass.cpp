/*
 * Checks how a level and a point total become the fill of a gauge and the points missing to the
 * next level. The level table is global, so it is set before any gauge is built and reset at the
 * end.
 */
#include <gtest/gtest.h>

#include "engine/data/json.h"
#include "net/requests/battle_pass/battle_pass_tasks.h"

using namespace quivel;
using engine::Json;

TEST(BattlePass, TellsHowFarAPlayerIs) {
    Data::BattlePassLevelInfoList.Set({{1, 0}, {2, 100}, {3, 250}, {4, 450}});
    // Level 2 runs from 100 to 250 points: with 175, the gauge is (175 - 100) / 150 = 0.5 full and
    // 75 are missing. The last level is full and lacks nothing, even with 999 points.
    struct {
        int level, points;
        float filled;
        int missing;
    } const cases[] = {{1, 0, 0, 100}, {2, 175, 0.5f, 75}, {3, 250, 0, 200}, {4, 450, 1, 0}, {4, 999, 1, 0}};
    for (auto const& it : cases) {
        // The values before and after the gain are equal, so both gauges must agree.
        BattlePassGaugeInfo const gauge(Json::Parse(
            "{\"current_level\": " + std::to_string(it.level) + ", \"current_point\": " + std::to_string(it.points) +
            ", \"before_target_level\": " + std::to_string(it.level) +
            ", \"before_current_point\": " + std::to_string(it.points) +
            R"(, "point_add": 1, "daily_mission_point": 0, "battle_pass_mission_point": 0, "battle_result_point": 1, "is_premium": false})"));
        EXPECT_EQ(gauge.CurrentGaugeValue(), it.filled) << it.points;
        EXPECT_EQ(gauge.NextLevelRequiredPoint(), it.missing) << it.points;
        EXPECT_EQ(gauge.BeforeGaugeValue(), it.filled) << it.points;
        EXPECT_EQ(gauge.BeforeLevelNextLevelRequiredPoint(), it.missing) << it.points;
        EXPECT_EQ(gauge.IsMaxPoint(), it.level == 4) << it.points;
    }
    Data::BattlePassLevelInfoList.Set({{1, 0}, {3, 250}});  // the season's table lacks a level
    EXPECT_EQ(BattlePassUtility::BattlePassMaxPoint(), 250);
    // Without a row for level 2 there is no target, so the result is 0.
    EXPECT_EQ(BattlePassUtility::NextLevelRequiredPoint(1), 0);

    BattlePassGaugeInfo const withoutGain(
        Json::Parse(R"({"current_level": 2, "current_point": 250, "is_premium": true})"));
    // Without the members about a gain, is_premium isn't taken over either.
    EXPECT_FALSE(withoutGain.HasGain || withoutGain.IsPremium);
    Data::BattlePassLevelInfoList.Reset();
}
