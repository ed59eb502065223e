// One line for whatever went wrong, and who listens to such lines.
#pragma once
#include <functional>
#include <string_view>

namespace engine {
enum class LogLevel { Info, Warning, Error };

void Log(LogLevel, std::string_view text);  // from any thread
inline void LogInfo(std::string_view text) { Log(LogLevel::Info, text); }
inline void LogWarning(std::string_view text) { Log(LogLevel::Warning, text); }
inline void LogError(std::string_view text) { Log(LogLevel::Error, text); }

// Replaces where lines go (standard error at first); answers the former one, so that a test can put it back.
using LogSink = std::function<void(LogLevel, std::string_view)>;
LogSink SetLogSink(LogSink);
}  // namespace engine
