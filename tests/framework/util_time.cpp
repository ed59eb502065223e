/*
 * Checks server time, countdowns and date parsing. TimeUtil::SetUptime replaces the clock with a
 * local variable, so time passes when a test says so, and passing nullptr brings the real clock
 * back. TimeData combines the last time told by the server with the uptime since then, and
 * TimeLeftParam splits a number of seconds into fields for display. The last test runs a countdown
 * and the end of a thread pool as routines of a component, which advance with world.Step.
 */
#include <gtest/gtest.h>

#include "engine/core/world.h"
#include "framework/data/numbers.h"
#include "framework/util/lean_thread_pool.h"
#include "framework/util/time_util.h"

using namespace quivel;

TEST(Time, FollowsTheServerAndTheUptime) {
    double uptime = 100.9;
    TimeUtil::SetUptime([&] { return uptime; });
    TimeData time;
    time.Set(1'700'000'000);
    uptime = 160.5;
    // The uptime at the time of Set is cut to whole seconds: 160.5 - 100 gives 60.5, where the
    // exact difference would be 59.6.
    EXPECT_DOUBLE_EQ(TimeUtil::ToUnixTimeDouble(time.GetNowTime()), 1'700'000'060.5);
    // 9.5 seconds are left, which counts as 10.
    EXPECT_EQ(time.GetTimeLeft(1'700'000'070).second, 10);
    // The replaced clock refers to a local variable, so it must be taken out before the test ends.
    TimeUtil::SetUptime(nullptr);
    auto const first = TimeUtil::GetAbsoluteTime();
    EXPECT_GE(TimeUtil::GetAbsoluteTime(), first);
}

// With a charge time, count is the number of charges begun and the seconds belong to the current
// one: 25 seconds at 10 each are 3 charges, and 25 % 10 + 1 = 6. At 29 it is 10, a full charge, so
// isCharge is set. The field millisecond holds seconds: 61 for one minute and one second. Negative
// time equals none.
TEST(Time, Left) {
    struct {
        int seconds, charge, day, hour, minute, second, millisecond, count;
        bool isEnd, isCharge;
    } const cases[] = {
        {0, 0, 0, 0, 0, 0, 0, 0, true, true},        {-5, 10, 0, 0, 0, 0, 0, 0, true, true},
        {90061, 0, 1, 1, 1, 1, 61, 0, false, false}, {25, 10, 0, 0, 0, 6, 6, 3, false, false},
        {29, 10, 0, 0, 0, 10, 10, 3, false, true},
    };
    for (auto& c : cases) {
        TimeUtil::TimeLeftParam const left(c.seconds, c.charge);
        EXPECT_EQ(std::tie(left.day, left.hour, left.minute, left.second, left.millisecond, left.count, left.isEnd,
                           left.isCharge),
                  std::tie(c.day, c.hour, c.minute, c.second, c.millisecond, c.count, c.isEnd, c.isCharge))
            << c.seconds;
    }
    EXPECT_EQ(TimeUtil::TimeLeftParam(90061, 0).ToString(), "回数00残り01日 01:01:01");
}

TEST(Time, ReadsDates) {
    EXPECT_EQ(TimeUtil::ToUnixTime(""), 0);
    setenv("TZ", "JST-9", 1), tzset();  // servers send UTC, whatever the player's time zone is
    // All five mean 18:00 UTC: 19:30 less 01:30, 13:00 plus 5 hours, and two without a zone, which
    // are taken as UTC. The half second is cut off.
    for (auto text : {"2026-01-31T18:00:00Z", "2026-01-31 19:30:00+01:30", "2026/1/31 13:00:00.5 -5",
                      "2026-01-31 18:00:00", "01/31/2026 18:00:00"})
        EXPECT_EQ(TimeUtil::ToUnixTime(text), 1769882400) << text;
    // Nine hours ahead of UTC, 18:00 on 31 January is 03:00 on 1 February.
    auto const fields = ToLocal(TimeUtil::FromUnixTime(1769882400));
    EXPECT_EQ(std::tie(fields.year, fields.month, fields.day, fields.hour), std::make_tuple(2026, 2, 1, 3));
    // The time zone belongs to the whole process and would otherwise change later tests.
    unsetenv("TZ"), tzset();
    for (auto text : {"x", "2026-13-01", "2026-01-31 25:00:00", "2026-01-31 18:00:00 soon"})
        EXPECT_THROW(TimeUtil::ParseServerTime(text), FormatError) << text;
    // The number is divided by a thousand and cut, so 1500 is one second.
    EXPECT_EQ(TimeUtil::MicroTimeToFromUnixTime(1500), TimeUtil::FromUnixTime(1));
}

TEST(Time, CountdownsRunWithTheirHost) {
    double uptime = 0;
    TimeUtil::SetUptime([&] { return uptime; });
    engine::World world;
    auto& host = engine::GameObject::Create("host").AddComponent<engine::Component>();
    TimeData time;
    std::vector<int> left;
    time.StartTimeLeft(host, 2, 0, [&](auto& param) { left.push_back(param.second); });
    for (int i = 0; i < 5; ++i) {
        uptime += 0.7;
        world.Step(0.02f);
    }
    // After 0, 0.7, 1.4 and 2.1 seconds, 2, 1.3, 0.6 and 0 are left, rounded up. The later steps
    // add nothing, so the countdown stops at 0. It follows the uptime, not the 0.02 passed to
    // Step.
    EXPECT_EQ(left, (std::vector{2, 2, 1, 0}));

    LeanThreadPool pool(2);
    int quits = 0;
    host.StartRoutine(pool.KillAll([&] { ++quits; }));
    // The threads end in their own time, so the number of steps is unknown. The limit keeps the
    // loop finite if the callback never comes.
    for (int i = 0; i < 100000 && !quits; ++i) world.Step(0.001f);
    EXPECT_EQ(quits, 1);
    TimeUtil::SetUptime(nullptr);
}
