#include "net/realtime/links.h"

#include <chrono>
#include <cstdio>

#include "net/realtime/network_log.h"

namespace quivel {
namespace {
RealTimeHost* usedHost = nullptr;
}

double RealTimeHost::Now() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}
RealTimeHost& RealTimeHost::Current() {
    static RealTimeHost nobody;
    return usedHost ? *usedHost : nobody;
}
void RealTimeHost::Use(RealTimeHost* host) { usedHost = host; }

std::string NetworkLog::ToString() const {
    static constexpr const char* levels[] = {"Info", "Warning", "Error"};
    auto const day = std::chrono::floor<std::chrono::days>(Time);
    std::chrono::year_month_day const date(day);
    std::chrono::hh_mm_ss const time(std::chrono::floor<std::chrono::milliseconds>(Time - day));
    char text[80];
    std::snprintf(text, sizeof text, "%04d-%02u-%02u %02d:%02d:%02d.%03d:[%s]", int(date.year()),
                  unsigned(date.month()), unsigned(date.day()), int(time.hours().count()), int(time.minutes().count()),
                  int(time.seconds().count()), int(time.subseconds().count()), levels[int(Level)]);
    return text + Message;
}
}  // namespace quivel
