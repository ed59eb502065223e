// Log lines with a category, such as "[AI] …". Code that needs no category uses engine/core/log.h.
#pragma once
#include <string>
#include <string_view>

#include "engine/core/log.h"

namespace quivel {
enum class LogCategory { Undefined, AI, Battle, UI, Network, Tool, Story };

struct Util {
    static void Log(LogCategory tag, std::string_view log) { engine::LogInfo(Tagged(tag, log)); }
    static void LogError(LogCategory tag, std::string_view log) { engine::LogError(Tagged(tag, log)); }
    static void LogWarning(LogCategory tag, std::string_view log) { engine::LogWarning(Tagged(tag, log)); }

private:
    static std::string Tagged(LogCategory tag, std::string_view log) {
        static constexpr std::string_view names[] = {"Undefined", "AI", "Battle", "UI", "Network", "Tool", "Story"};
        return "[" + std::string(names[static_cast<int>(tag)]) + "] " + std::string(log);
    }
};
}  // namespace quivel
