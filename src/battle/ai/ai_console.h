// `AIConsoleUtility`: faults of the opponent's data and thinking. They never stop it; whoever listens can read them:
// the program duel, tests, the battle's log. Each text is told once a battle.
#pragma once
#include <functional>
#include <string>

namespace battle::ai {
void LogError(const std::string& text);  // from any thread
// Receives what is logged from now on; none: it is forgotten. Answers the one before. (ai_console.cpp)
using AIConsole = std::function<void(const std::string&)>;
AIConsole SetAIConsole(AIConsole);
}  // namespace battle::ai
