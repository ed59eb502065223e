/*
 * Passes the AI's error texts to one listener; a single mutex guards both the listener and the set
 * of texts already told.
 */
#include "battle/ai/ai_console.h"

#include <mutex>
#include <set>
#include <utility>

namespace battle::ai {
namespace {
struct ConsoleState {
    std::mutex lock;
    AIConsole listener;
    std::set<std::string> told;
};
ConsoleState& TheConsole() {
    // Never destroyed, so a thread that logs during program exit still finds a valid mutex.
    static ConsoleState& state = *new ConsoleState;
    return state;
}
}  // namespace

void LogError(const std::string& text) {
    auto& console = TheConsole();
    std::lock_guard guard(console.lock);
    // The listener runs under the lock, so it must not call LogError or SetAIConsole. After 1000
    // different texts, new ones are dropped until the listener is set again.
    if (console.listener && console.told.size() < 1000 && console.told.insert(text).second) console.listener(text);
}
AIConsole SetAIConsole(AIConsole listener) {
    auto& console = TheConsole();
    std::lock_guard guard(console.lock);
    console.told.clear();
    return std::exchange(console.listener, std::move(listener));
}
}  // namespace battle::ai
