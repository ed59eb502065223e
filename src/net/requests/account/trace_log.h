// Sends the program's own diary to the server. The player sees nothing of it.
#pragma once
#include <functional>

namespace quivel {
// onSended comes once: when the request has ended, however it did, or at once if there is nothing to send.
void SendClientInfoTraceLog(std::function<void()> onSended);
void SendLastTraceLog(std::function<void()> onSended);       // the last two turns of a battle
void SendAllClientTraceLog(std::function<void()> onSended);  // with the last turns and what support may ask for

// Whether home sends the last turns: from a battle's connection on, until the server knows its result.
struct TaskManager {
    static void MyPageSend();
    static void NotMyPageSend();
    static bool IsMyPageSend();
    static void ClearLastLogKey();  // there is nothing left to send
};
}  // namespace quivel
