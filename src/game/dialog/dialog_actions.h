// What buttons of dialogs do that belongs to other parts. Those parts fill it in at the start; what nobody has filled
// in leads nowhere, and the dialog closes as usual.
#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/core/routine.h"

namespace quivel {
class NetworkTask;

struct DialogActions {
    using Request = std::shared_ptr<NetworkTask>;  // may be none
    std::function<void(const Request&)> retry, goToStore;
    std::function<void(std::function<void()> sent)> sendLog;  // the program's own diary, to the game server
    std::function<void()> closeWebPage;
    static DialogActions& Get();
};

// To the home screen, and a battle ends with its own. Before the game has started there is none: it starts anew.
void GoHome();

// The address of a page that a text names: on the game's server, if it names none itself.
std::string PageAddress(std::string_view textId);
// Leaves the game for a page in the system's browser: a moment of silence first. http and https only.
void OpenUrl(const std::string& url);
void PrepareOpenUrl(std::function<void()> leave);
}  // namespace quivel
