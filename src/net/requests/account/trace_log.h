// Sends the program's own diary to the server. The player sees nothing of it.
#pragma once
#include <functional>

namespace quivel {
// onSended comes once: when the request has ended, however it did, or at once if there is nothing to send.
void SendClientInfoTraceLog(std::function<void()> onSended);
void SendAllClientTraceLog(std::function<void()> onSended);  // with the last turns and what support may ask for
}  // namespace quivel
