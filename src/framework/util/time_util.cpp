#include "framework/util/time_util.h"

#include <atomic>
#include <chrono>
#include <cstdio>
#include <ctime>

#include "engine/core/component.h"
#include "framework/data/numbers.h"

namespace quivel {
using std::chrono::microseconds;

namespace {
DateFields ToFields(const std::tm& t) {
    return {t.tm_year + 1900, t.tm_mon + 1, t.tm_mday, t.tm_hour, t.tm_min, t.tm_sec};
}
std::tm ToTm(const DateFields& f) {
    std::tm t{};
    t.tm_year = f.year - 1900, t.tm_mon = f.month - 1, t.tm_mday = f.day;
    t.tm_hour = f.hour, t.tm_min = f.minute, t.tm_sec = f.second, t.tm_isdst = -1;
    return t;
}
std::time_t WholeSeconds(DateTime time) {
    return std::chrono::floor<std::chrono::seconds>(time).time_since_epoch().count();
}
std::function<double()>& UptimeSource() {
    static std::function<double()> source;
    return source;
}
}  // namespace

DateFields ToLocal(DateTime time) {
    // The device's time zone can change while the program runs, for example on a journey.
    static std::atomic<std::int64_t> lookedAt = -1;
    auto const now = std::chrono::steady_clock::now().time_since_epoch() / std::chrono::seconds(10);
    if (lookedAt.exchange(now) != now) tzset();
    std::time_t const seconds = WholeSeconds(time);
    std::tm t{};
    localtime_r(&seconds, &t);
    return ToFields(t);
}
DateFields ToUtc(DateTime time) {
    std::time_t const seconds = WholeSeconds(time);
    std::tm t{};
    gmtime_r(&seconds, &t);
    return ToFields(t);
}
DateTime FromLocal(const DateFields& fields) {
    std::tm t = ToTm(fields);
    return DateTime(std::chrono::seconds(std::mktime(&t)));
}

TimeUtil::TimeLeftParam::TimeLeftParam(std::int64_t seconds, std::int64_t consumingTime) {
    if (seconds < 1) return;
    isEnd = isCharge = false;
    std::int64_t left = seconds;
    if (consumingTime != 0) {
        auto const charges = seconds / consumingTime;
        count = static_cast<int>(charges) + 1;
        left = seconds - charges * consumingTime + 1;
        isCharge = left == consumingTime;
    }
    int const t = static_cast<int>(left);
    day = t / DAY_SECOND;
    hour = t / HOUR_SECOND % DAY_HOUR;
    minute = t / MINUTE_SECOND % 60;
    second = t % 60;
    millisecond = t % MILLI_SECOND;
}

std::string TimeUtil::TimeLeftParam::ToString() const {
    char text[96];
    std::snprintf(text, sizeof text, "回数%02d残り%02d日 %02d:%02d:%02d", count, day, hour, minute, second);
    return text;
}

double TimeUtil::Uptime() {
    if (UptimeSource()) return UptimeSource()();
    auto const now = [] {
        timespec t{};
#ifdef CLOCK_BOOTTIME
        clock_gettime(CLOCK_BOOTTIME, &t);
#else
        clock_gettime(CLOCK_MONOTONIC, &t);
#endif
        return static_cast<double>(t.tv_sec) + static_cast<double>(t.tv_nsec) * 1e-9;
    };
    static double const first = now();
    return now() - first;
}
void TimeUtil::SetUptime(std::function<double()> source) { UptimeSource() = std::move(source); }

DateTime TimeUtil::GetNowTime(std::int64_t serverTime, std::int64_t connectClientTime) {
    auto const since = Uptime() - static_cast<double>(connectClientTime);
    return FromUnixTime(serverTime) + microseconds(static_cast<std::int64_t>(since * 1e6));
}
DateTime TimeUtil::GetAbsoluteTime() { return DateTime(microseconds(static_cast<std::int64_t>(Uptime() * 1e6))); }

std::int64_t TimeUtil::ToUnixTime(std::string_view text) {
    return text.empty() ? 0 : ToUnixTime(ParseServerTime(text));
}
std::int64_t TimeUtil::ToUnixTime(DateTime time) { return time.time_since_epoch().count() / 1000000; }
double TimeUtil::ToUnixTimeDouble(DateTime time) { return static_cast<double>(time.time_since_epoch().count()) / 1e6; }
DateTime TimeUtil::FromUnixTime(std::int64_t seconds) { return DateTime(std::chrono::seconds(seconds)); }

DateTime TimeUtil::ParseServerTime(std::string_view whole) {
    auto const fail = [&]() -> DateTime {
        throw FormatError("not a date: \"" + std::string(whole.substr(0, 40)) + "\"");
    };
    std::string_view text = Trim(whole);
    auto const number = [&](int& value) {
        auto const [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
        bool const good = error == std::errc() && value >= 0;
        if (good) text.remove_prefix(end - text.data());
        return good;
    };
    auto const skip = [&](std::string_view any) {
        bool const good = !text.empty() && any.find(text.front()) != any.npos;
        if (good) text.remove_prefix(1);
        return good;
    };
    DateFields f;
    auto const length = text.size();
    if (!number(f.year)) return fail();
    bool const yearFirst = length - text.size() > 2;
    if (!skip("-/") || !number(f.month) || !skip("-/") || !number(f.day)) return fail();
    if (!yearFirst) {  // the order is month/day/year
        int const month = f.year, day = f.month;
        f = {f.day, month, day};
    }
    std::int64_t fraction = 0;
    if (skip("T ")) {
        while (skip(" ")) {}
        if (!number(f.hour) || !skip(":") || !number(f.minute)) return fail();
        if (skip(":") && !number(f.second)) return fail();
        if (skip(".")) {
            std::int64_t unit = 100000;
            for (; !text.empty() && text[0] >= '0' && text[0] <= '9'; unit /= 10, text.remove_prefix(1))
                fraction += (text[0] - '0') * unit;
        }
    }
    static constexpr int days[] = {31, 29, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
    if (f.year < 1 || f.month < 1 || f.month > 12 || f.day < 1 || f.day > days[f.month - 1] || f.hour > 23 ||
        f.minute > 59 || f.second > 59)
        return fail();
    text = Trim(text);
    std::tm t = ToTm(f);
    DateTime utc = DateTime(std::chrono::seconds(timegm(&t))) + microseconds(fraction);
    if (!text.empty() && !skip("Z")) {
        int const sign = text.front() == '-' ? 1 : -1;
        int hours = 0, minutes = 0;
        if (!skip("+-") || !number(hours) || (skip(":") && !number(minutes))) return fail();
        utc += std::chrono::minutes(sign * (hours * 60 + minutes));
    }
    return text.empty() ? utc : fail();
}

void TimeData::Set(std::int64_t setServerTime) {
    serverTime = setServerTime;
    connectClientTime = static_cast<std::int64_t>(TimeUtil::Uptime());
}
TimeUtil::TimeLeftParam TimeData::GetTimeLeft(std::int64_t endTime, std::int64_t consumingTime) const {
    return TimeUtil::GetTimeLeft(TimeUtil::ToUnixTime(GetNowTime()), endTime, consumingTime);
}
// Despite its name, this is only a fraction of a second: the seconds that are left, modulo 1000, divided by 1000.
float TimeData::GetTimeLeftLong(std::int64_t endTime) const {
    return static_cast<float>(TimeUtil::GetTimeLeft(serverTime, endTime).millisecond) / 1000.0f;
}
namespace {
engine::Routine TellTimeLeft(const TimeData* time, std::int64_t endTime, std::int64_t consumingTime,
                             std::function<void(const TimeUtil::TimeLeftParam&)> callback) {
    for (;;) {
        auto const left = time->GetTimeLeft(endTime, consumingTime);
        callback(left);
        if (left.isEnd) break;
        co_await engine::NextFrame();
    }
}
}  // namespace

engine::RunningRoutine TimeData::StartTimeLeft(engine::Component& host, std::int64_t endTime,
                                               std::int64_t consumingTime,
                                               std::function<void(const TimeUtil::TimeLeftParam&)> callback) const {
    return host.StartRoutine(TellTimeLeft(this, endTime, consumingTime, std::move(callback)));
}

std::string TimeData::GetNowTimeString() const {
    auto const f = ToLocal(GetNowTime());
    char text[96];
    std::snprintf(text, sizeof text, "%04d-%02d-%02d %02d:%02d:%02d", f.year, f.month, f.day, f.hour, f.minute,
                  f.second);
    return text;
}
}  // namespace quivel
