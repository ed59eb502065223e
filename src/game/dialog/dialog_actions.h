// Actions of dialog buttons that need other parts of the game. These set them at start. If an action is unset, the
// dialog just closes.
#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/core/routine.h"

namespace quivel {
class NetworkTask;

struct DialogActions {
    using Request = std::shared_ptr<NetworkTask>;  // can be null
    std::function<void(const Request&)> retry, goToStore;
    std::function<void(std::function<void()> sent)> sendLog;  // sends the program's log to the game server
    std::function<void()> closeWebPage;
    static DialogActions& Get();
};

// Returns to the home screen. In a battle, use the battle's own way to end. On the title screen, restarts the game.
void GoHome();

// Returns the address of the page in a text. If the text has no server, the page is on the game's server.
std::string PageAddress(std::string_view textId);
// Opens a page in the system's browser, after muting the music. Only http and https.
void OpenUrl(const std::string& url);
void PrepareOpenUrl(std::function<void()> leave);
}  // namespace quivel
