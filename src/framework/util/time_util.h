// Game time: the latest time from the server plus the device's uptime since then. The device's clock is never used.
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
// A point in time. For its date in a time zone, see DateFields.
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
        // consumingTime: seconds for one charge of a recharging counter; 0: not a counter.
        TimeLeftParam(std::int64_t seconds, std::int64_t consumingTime);
        // millisecond: despite its name, the remaining seconds modulo 1000. count: charges that are still missing.
        int day = 0, hour = 0, minute = 0, second = 0, millisecond = 0, count = 0;
        bool isEnd = true, isCharge = true;  // isCharge: a charge has just been added, or the time is up
        std::string ToString() const;
    };

    // Seconds since the first call. Includes sleep, and ignores changes of the device's clock.
    static double Uptime();
    static void SetUptime(std::function<double()>);  // for tests and fast programs; null restores the device's uptime

    static DateTime GetNowTime(std::int64_t serverTime, std::int64_t connectClientTime);
    static DateTime GetAbsoluteTime();                            // only for measuring, not a date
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
    // Reads "2026-01-31 18:00:00", also with slashes, "T", a time zone or fractions. Without a time zone it is UTC, as
    // on servers. Throws FormatError.
    static DateTime ParseServerTime(std::string_view);
};

class TimeData {
public:
    void Set(std::int64_t setServerTime);
    DateTime GetNowTime() const { return TimeUtil::GetNowTime(serverTime, connectClientTime); }
    TimeUtil::TimeLeftParam GetTimeLeft(std::int64_t endTime, std::int64_t consumingTime = 0) const;
    float GetTimeLeftLong(std::int64_t endTime) const;
    // Calls back with the remaining time in every frame until the end. It stops with the component. This object must
    // exist as long.
    engine::RunningRoutine StartTimeLeft(engine::Component&, std::int64_t endTime, std::int64_t consumingTime,
                                         std::function<void(const TimeUtil::TimeLeftParam&)>) const;
    std::string GetNowTimeString() const;  // such as "2026-01-31 18:00:00", in local time

    std::int64_t serverTime = 0, connectClientTime = 0;
};
}  // namespace quivel
