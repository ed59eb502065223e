// A request whose caller cannot go on without it.
#pragma once
#include <functional>

#include "net/engine/network_manager.h"

namespace quivel {
// Calls back with one of the two, once. done: it has succeeded, perhaps at another try. givenUp: it has failed, and the
// player has closed the dialog about that without another try.
void AskServer(TaskPtr, std::function<void()> done, std::function<void()> givenUp, ConnectOptions = {});
// What the player hasn't asked for: he sees nothing of it, and never waits for it. So it may not be sent, or be taken
// back, and then done isn't called. Whoever asks again and again waits until no other request runs: two that are due
// together would stay so, and one of them never be sent.
void AskQuietly(TaskPtr, std::function<void()> done);
}  // namespace quivel
