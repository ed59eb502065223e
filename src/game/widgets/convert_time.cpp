#include "game/widgets/convert_time.h"

#include <string_view>

#include "framework/util/system_text.h"

namespace quivel {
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
        length = std::min(pattern.find_first_not_of(sign, i), pattern.size()) - i;
        int const hour = at.hour % 12 == 0 ? 12 : at.hour % 12;
        switch (sign) {
            case 'y':
                text += length == 2 ? Padded(at.year % 100, 2) : Padded(at.year, length);
                break;
            case 'M':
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
            case 't':
                // Nobody can tell which twelve o'clock "12:00 AM" is.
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
std::string ConvertTime::ToLocal(DateTime when, FORMAT format) {
    static constexpr std::string_view FORMAT_TEXT_ID[] = {"System_TimeDateLong", "System_TimeDateShort",
                                                          "System_DateLong",     "System_DateShort",
                                                          "System_Time",         "System_YearMonth"};
    return Format(quivel::ToLocal(when), SystemText::Current().Get(FORMAT_TEXT_ID[int(format)]));
}
}  // namespace quivel
