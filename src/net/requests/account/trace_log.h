// Sends the program's log to the server, without showing anything to the player.
#pragma once
#include <functional>

namespace quivel {
// onSended is called once: when the request has ended in any way, or at once if there is nothing to send.
void SendClientInfoTraceLog(std::function<void()> onSended);
void SendLastTraceLog(std::function<void()> onSended);       // the last two turns of a battle
void SendAllClientTraceLog(std::function<void()> onSended);  // includes the last turns and data for support

// Whether the home screen sends the log of the last turns. This is so from the start of a battle's connection until the
// server knows the result.
struct TaskManager {
    static void MyPageSend();
    static void NotMyPageSend();
    static bool IsMyPageSend();
    static void ClearLastLogKey();  // nothing is left to send
};
}  // namespace quivel
