#include "log.h"

#include <cstdio>
#include <mutex>
#include <string>
#include <utility>

namespace engine {
namespace {
std::mutex& Lock() {
    static std::mutex lock;
    return lock;
}
LogSink& Sink() {
    static LogSink sink;
    return sink;
}
}  // namespace

void Log(LogLevel level, std::string_view text) {
    LogSink sink;
    {
        std::lock_guard hold(Lock());
        sink = Sink();
    }
    if (sink) return sink(level, text);
    static constexpr std::string_view names[] = {"", "warning: ", "error: "};
    std::string line(names[int(level)]);
    line.append(text).push_back('\n');
    std::fwrite(line.data(), 1, line.size(), stderr);
}

LogSink SetLogSink(LogSink sink) {
    std::lock_guard hold(Lock());
    return std::exchange(Sink(), std::move(sink));
}
}  // namespace engine
