// A request whose caller cannot go on without it.
#pragma once
#include <functional>

#include "engine/core/routine.h"
#include "net/engine/network_manager.h"

namespace quivel {
// Calls back with one of the two. done: it has succeeded, perhaps at another try. givenUp: it has failed, and the player
// has closed the dialog about that without another try.
void AskServer(TaskPtr, std::function<void()> done, std::function<void()> givenUp, ConnectOptions = {});

// For requests that others send: calls back when no request is under way and no dialog could lead to one.
engine::Routine WhenGivenUp(std::function<void()> givenUp);
}  // namespace quivel
