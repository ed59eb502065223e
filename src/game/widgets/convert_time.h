// Server times as players read them: in the device's time zone and the language's own order.
#pragma once
#include <string>

#include "framework/util/time_util.h"

namespace quivel {
struct ConvertTime {
    enum class FORMAT { TIME_DATE_LONG, TIME_DATE_SHORT, DATE_LONG, DATE_SHORT, TIME, YEAR_MONTH };
    static std::string ToLocal(DateTime, FORMAT);
    // By a pattern such as "yyyy/MM/dd HH:mm" or "MMM d, yyyy h:mm tt".
    static std::string Format(const DateFields&, std::string_view pattern);
};
}  // namespace quivel
