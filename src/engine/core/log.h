// Log lines, and where they go.
#pragma once
#include <functional>
#include <string_view>

namespace engine {
enum class LogLevel { Info, Warning, Error };

void Log(LogLevel, std::string_view text);  // from any thread
inline void LogInfo(std::string_view text) { Log(LogLevel::Info, text); }
inline void LogWarning(std::string_view text) { Log(LogLevel::Warning, text); }
inline void LogError(std::string_view text) { Log(LogLevel::Error, text); }

// Sets where log lines go; the default is standard error. Returns the old sink, so that a test can restore it.
using LogSink = std::function<void(LogLevel, std::string_view)>;
LogSink SetLogSink(LogSink);
}  // namespace engine
