/*
 * Turns server times into text for players and measures the time since or until a moment. A time
 * becomes local date fields, which Format writes by a pattern that SystemText supplies for the
 * chosen format. The texts for elapsed and remaining time pick a unit by the size of the span and
 * pass a whole number to a SystemText entry. RemainTime stores one server time together with the
 * uptime at that moment, so its later readings advance with the uptime alone.
 */
#include "game/widgets/convert_time.h"

#include <algorithm>

#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "masterdata/player_static_data.h"

namespace quivel {
// Only adds zeros and never shortens: 7 with length 2 gives "07", 2024 with length 1 stays "2024".
static std::string Padded(int number, std::size_t length) {
    auto text = std::to_string(number);
    return text.size() < length ? std::string(length - text.size(), '0') + text : text;
}
std::string ConvertTime::Format(const DateFields& at, std::string_view pattern) {
    static constexpr std::string_view months[] = {"January",   "February", "March",    "April",
                                                  "May",       "June",     "July",     "August",
                                                  "September", "October",  "November", "December"};
    std::string text;
    for (std::size_t i = 0, length; i < pattern.size(); i += length) {
        char const sign = pattern[i];
        // A run of equal characters is one field: "yyyy/MM" is read as "yyyy", "/" and "MM". For
        // the last run the search finds nothing, and min cuts the result to the pattern's end.
        length = std::min(pattern.find_first_not_of(sign, i), pattern.size()) - i;
        // Hours 0 and 12 both become 12, and 13 becomes 1.
        int const hour = at.hour % 12 == 0 ? 12 : at.hour % 12;
        switch (sign) {
            case 'y':
                text += length == 2 ? Padded(at.year % 100, 2) : Padded(at.year, length);
                break;
            case 'M':
                // Three letters give "Jan", more give "January". The month is used as an index
                // here, so it must be from 1 to 12.
                if (length > 2)
                    text += months[std::size_t(at.month - 1)].substr(0, length == 3 ? 3 : std::string_view::npos);
                else
                    text += Padded(at.month, length);
                break;
            case 'd':
                text += Padded(at.day, length);
                break;
            case 'H':
                text += Padded(at.hour, length);
                break;
            case 'h':
                text += Padded(hour, length);
                break;
            case 'm':
                text += Padded(at.minute, length);
                break;
            case 's':
                text += Padded(at.second, length);
                break;
            // The special case looks at the text written so far, so it needs hours, minutes and
            // one space directly before this field. With "h:mm tt" at hour 12, "12:00 " becomes
            // "12:00 noon", and removing the last ":00" leaves "12 noon".
            case 't':
                // "12:00 AM" is ambiguous, so write noon or midnight.
                if (hour == 12 && at.minute == 0 && text.ends_with("12:00 "))
                    text += at.hour == 0 ? "midnight" : "noon", text.erase(text.rfind(":00"), 3);
                else
                    text += at.hour < 12 ? "a.m." : "p.m.";
                break;
            default:
                text.append(pattern, i, length);
        }
    }
    return text;
}
static std::string TimeText(std::string_view key, std::initializer_list<TextValue> values) {
    return std::string(SystemText::Current().Get(key, values));
}

std::string ConvertTime::ToLocal(DateTime when, FORMAT format) {
    // The format's value is the index, so the order must match the enum FORMAT.
    static constexpr std::string_view FORMAT_TEXT_ID[] = {"System_TimeDateLong", "System_TimeDateShort",
                                                          "System_DateLong",     "System_DateShort",
                                                          "System_Time",         "System_YearMonth"};
    return Format(quivel::ToLocal(when), SystemText::Current().Get(FORMAT_TEXT_ID[int(format)]));
}
std::string ConvertTime::ToLocal(std::string_view serverTime, FORMAT format) {
    return ToLocal(TimeUtil::ParseServerTime(serverTime), format);
}
std::string ConvertTime::ToLocal(DateTime begin, DateTime end, FORMAT format) {
    return TimeText("System_Between", {ToLocal(begin, format), ToLocal(end, format)});
}
std::string ConvertTime::GetLocalPeriod(DateTime begin, std::string_view end, FORMAT format) {
    if (auto const time = GetDateTime(end)) return ToLocal(begin, *time, format);
    return TimeText("System_0064", {ToLocal(begin, format), std::string(end)});
}
// Turns the exception for unreadable text into an empty result. GetLocalPeriod relies on this to
// tell a time from a text for players.
std::optional<DateTime> ConvertTime::GetDateTime(std::string_view serverTime) try {
    return TimeUtil::ParseServerTime(serverTime);
} catch (const FormatError&) { return {}; }

// ---- elapsed and remaining time
using std::chrono::days, std::chrono::hours, std::chrono::minutes, std::chrono::seconds;

template <class Unit>
static int Whole(ConvertTime::Span span) {
    // Rounds down, and a negative span counts as 0: 119 minutes give 1 hour.
    return int(std::chrono::floor<Unit>(std::max(span, ConvertTime::Span(0))).count());
}
// A time that is still ahead gives a negative span, which fails the first two tests and ends as
// "just now".
std::string ConvertTime::DateTimeToAgoText(DateTime past) {
    Span const ago = PlayerStaticData::UserTime.GetNowTime() - past;
    if (ago >= days(1)) return TimeText("OtherFriend_0010", {Whole<days>(ago)});
    if (ago >= hours(1)) return TimeText("OtherFriend_0009", {Whole<hours>(ago)});
    if (ago < minutes(1)) return TimeText("OtherFriend_JustNow", {});
    return TimeText("OtherFriend_0008", {Whole<minutes>(ago)});
}
std::string ConvertTime::GetRemainingTime(Span left) {
    if (left >= days(1)) return TimeText("Mission_0061", {Whole<days>(left)});
    // From 59 minutes on, show "1 hour", because nobody says "60 minutes".
    if (left >= minutes(59)) return TimeText("Mission_0060", {std::max(Whole<hours>(left), 1)});
    // Counts the minute that has begun, so a span of 0 or less still gives 1. 58 minutes and 30
    // seconds give 59, the highest number here, since the hour text takes over from 59 minutes.
    return TimeText("Mission_0062", {Whole<minutes>(left) + 1});
}
ConvertTime::Span ConvertTime::GetTimeSpan(std::int64_t startUnixTime, DateTime end) {
    // An end before the start gives 0 instead of a negative span.
    return seconds(std::max<std::int64_t>(TimeUtil::ToUnixTime(end) - startUnixTime, 0));
}

RemainTime::RemainTime(std::string_view endTime, double serverUnixTime)
    : RemainTime(TimeUtil::ParseServerTime(endTime), serverUnixTime) {}
// LocalTime is made from EndTime, so EndTime must stay declared before it in the class.
RemainTime::RemainTime(DateTime endTime, double serverUnixTime)
    : EndTime(endTime),
      LocalTime(ConvertTime::ToLocal(EndTime, ConvertTime::FORMAT::TIME_DATE_LONG)),
      _serverUnixTime(serverUnixTime),
      _sinceTime(TimeUtil::Uptime()) {}
// Example: created with server time 1000 at uptime 50, it returns 1030 at uptime 80.
double RemainTime::NowUnixTime() const { return _serverUnixTime + TimeUtil::Uptime() - _sinceTime; }
int RemainTime::Second() const {
    // The upper limit keeps the value within the range of int, because converting a larger double
    // would be undefined behaviour. Fractions of a second are dropped.
    return int(std::clamp(TimeUtil::ToUnixTimeDouble(EndTime) - NowUnixTime(), 0.0, 2e9));
}
// Minutes include the one that has begun, so 59 seconds give 1 and 60 seconds give 2. Hours and
// days are rounded down.
std::string RemainTime::GetShowText(std::string_view minuteId, std::string_view hourId, std::string_view dayId) const {
    int const left = Second();
    if (left < TimeUtil::HOUR_SECOND) return TimeText(minuteId, {left / 60 + 1});
    if (left < TimeUtil::DAY_SECOND) return TimeText(hourId, {left / TimeUtil::HOUR_SECOND});
    return TimeText(dayId, {left / TimeUtil::DAY_SECOND});
}
}  // namespace quivel
