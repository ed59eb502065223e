// `AIConsoleUtility`: reports faults in the AI's data and thinking. They never stop the AI. The duel program, tests and
// the battle's log can listen. Each message is reported once per battle. Some messages have known texts, partly in
// Japanese. Don't translate them, because people search logs for them.
#pragma once
#include <functional>
#include <string>

namespace battle::ai {
void LogError(const std::string& text);  // may be called from any thread
// Sets who receives the messages, and returns the previous receiver. Without a receiver, messages are dropped.
// (ai_console.cpp)
using AIConsole = std::function<void(const std::string&)>;
AIConsole SetAIConsole(AIConsole);
}  // namespace battle::ai
