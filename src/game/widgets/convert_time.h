// Server times as text for players: in the device's time zone and the usual order of the language. Also elapsed and
// remaining time.
#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "framework/util/time_util.h"

namespace quivel {
struct ConvertTime {
    enum class FORMAT { TIME_DATE_LONG, TIME_DATE_SHORT, DATE_LONG, DATE_SHORT, TIME, YEAR_MONTH };
    using Span = std::chrono::microseconds;
    static std::string ToLocal(DateTime, FORMAT);
    static std::string ToLocal(std::string_view serverTime, FORMAT);  // throws FormatError
    static std::string ToLocal(DateTime begin, DateTime end, FORMAT);
    // If `end` isn't a time, it is a text for players and is shown as it is.
    static std::string GetLocalPeriod(DateTime begin, std::string_view end, FORMAT);
    static std::optional<DateTime> GetDateTime(std::string_view serverTime);
    // pattern: such as "yyyy/MM/dd HH:mm" or "MMM d, yyyy h:mm tt".
    static std::string Format(const DateFields&, std::string_view pattern);

    static std::string DateTimeToAgoText(DateTime past);                // such as "3 hours ago"
    static std::string GetRemainingTime(Span left);                     // such as "3 hours left"
    static Span GetTimeSpan(std::int64_t startUnixTime, DateTime end);  // in whole seconds, at least 0
};

// The time until the server's clock reaches a certain time, without another request. Doesn't use the device's clock.
class RemainTime {
public:
    RemainTime() = default;
    RemainTime(std::string_view endTime, double serverUnixTime);  // throws FormatError
    RemainTime(DateTime endTime, double serverUnixTime);
    double NowUnixTime() const;
    int Second() const;  // at least 0
    std::string GetShowText(std::string_view minuteId = "MyPage_0058", std::string_view hourId = "MyPage_0057",
                            std::string_view dayId = "MyPage_0056") const;
    DateTime EndTime{};
    std::string LocalTime;  // the end, as text for players

private:
    double _serverUnixTime = 0, _sinceTime = 0;
};
}  // namespace quivel
