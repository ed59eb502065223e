// Writes errors to the trace log, which is sent to the server later. They don't appear on the console. If developers
// should see them, use engine::LogError, too.
#pragma once
#include <concepts>
#include <exception>
#include <string>
#include <string_view>

#include "framework/util/local_log.h"

namespace quivel {
struct Debug {
#ifdef NDEBUG
    static constexpr bool isDebugBuild = false;
#else
    static constexpr bool isDebugBuild = true;
#endif
    static void LogError(std::string_view message) { LocalLog::AccumulateTraceLog(message); }
    template <class T>
    requires std::integral<T> || std::floating_point<T>
    static void LogError(T message) { LogError(std::to_string(message)); }
    static void LogException(const std::exception& exception) { LogError(exception.what()); }
};
}  // namespace quivel
