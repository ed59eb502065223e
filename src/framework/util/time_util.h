// Game time: the server's last word plus the device's uptime since. The device's clock never counts.
#pragma once
#include <chrono>
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/routine.h"

namespace engine {
class Component;
}

namespace quivel {
// A moment; how it reads depends on the place, see DateFields.
using DateTime = std::chrono::sys_time<std::chrono::microseconds>;

struct DateFields {
    int year = 1970, month = 1, day = 1, hour = 0, minute = 0, second = 0;
};
DateFields ToLocal(DateTime);  // in the device's time zone
DateFields ToUtc(DateTime);
DateTime FromLocal(const DateFields&);

struct TimeUtil {
    static constexpr DateTime UNIX_EPOCH{};
    static constexpr int DAY_HOUR = 24, DAY_SECOND = 86400, HOUR_SECOND = 3600, MINUTE_SECOND = 60, MILLI_SECOND = 1000;

    struct TimeLeftParam {
        TimeLeftParam() = default;
        // consumingTime: how long one charge of a recharging counter takes; 0: no such counter.
        TimeLeftParam(std::int64_t seconds, std::int64_t consumingTime);
        int day = 0, hour = 0, minute = 0, second = 0, millisecond = 0, count = 0;
        bool isEnd = true, isCharge = true;
        std::string ToString() const;
    };

    // Seconds since the first call. Goes on while the device sleeps and heeds no change of its clock.
    static double Uptime();
    static void SetUptime(std::function<double()>);  // for tests and fast programs; none: the device's own again

    static DateTime GetNowTime(std::int64_t serverTime, std::int64_t connectClientTime);
    static DateTime GetAbsoluteTime();                            // for measuring, no calendar time
    static std::int64_t ToUnixTime(std::string_view serverTime);  // 0 for an empty text
    static std::int64_t ToUnixTime(DateTime);
    static double ToUnixTimeDouble(DateTime);
    static DateTime FromUnixTime(std::int64_t seconds);
    static DateTime MicroTimeToFromUnixTime(std::int64_t milliseconds) { return FromUnixTime(milliseconds / 1000); }
    static TimeLeftParam GetTimeLeft(std::int64_t nowTime, std::int64_t endTime, std::int64_t consumingTime = 0) {
        return {endTime - nowTime, consumingTime};
    }
    static std::int64_t GetElapsedTime(DateTime baseDateTime, DateTime dateTime) {
        return ToUnixTime(dateTime) - ToUnixTime(baseDateTime);
    }
    static std::chrono::microseconds GetElapsedTimeByTimeSpan(DateTime later, DateTime earlier) {
        return later - earlier;
    }
    // "2026-01-31 18:00:00", also with slashes, with "T", a zone or fractions. Without a zone it is UTC, as servers write
    // it. Throws FormatError.
    static DateTime ParseServerTime(std::string_view);
};

class TimeData {
public:
    void Set(std::int64_t setServerTime);
    DateTime GetNowTime() const { return TimeUtil::GetNowTime(serverTime, connectClientTime); }
    TimeUtil::TimeLeftParam GetTimeLeft(std::int64_t endTime, std::int64_t consumingTime = 0) const;
    float GetTimeLeftLong(std::int64_t endTime) const;
    // Tells what is left in every frame until the end, as long as the component lives; this clock must live as long.
    engine::RunningRoutine StartTimeLeft(engine::Component&, std::int64_t endTime, std::int64_t consumingTime,
                                         std::function<void(const TimeUtil::TimeLeftParam&)>) const;
    std::string GetNowTimeString() const;  // "2026-01-31 18:00:00", local

    std::int64_t serverTime = 0, connectClientTime = 0;
};
}  // namespace quivel
