// Requests whose result the caller needs to continue.
#pragma once
#include <functional>

#include "net/engine/network_manager.h"

namespace quivel {
// Calls exactly one of the two, once. done: the request has succeeded, perhaps after a retry. givenUp: it has failed,
// and the player has closed the error dialog without a retry.
void AskServer(TaskPtr, std::function<void()> done, std::function<void()> givenUp, ConnectOptions = {});
// For requests that the player hasn't asked for. The player doesn't see or wait for them. The request may not be sent
// at all, and then done isn't called. Callers that repeat a request should wait until no other request is running.
// Otherwise two that are due at the same time may block each other forever.
void AskQuietly(TaskPtr, std::function<void()> done);
}  // namespace quivel
