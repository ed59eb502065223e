// What the framework needs from the game. The game sets what it has; the defaults apply otherwise.
#pragma once
#include <cstdint>
#include <functional>
#include <string>

#include "engine/core/routine.h"

namespace quivel {
struct GameLink {
    std::function<std::int64_t()> viewerId = [] { return std::int64_t(0); };
    std::function<std::string()> udid = [] { return std::string(); };  // "": the device has no account yet
    std::function<bool()> isTutorialEnd = [] { return true; };

    // Signs in, then calls back with true if the server allows the game to start.
    std::function<engine::Routine(std::function<void(bool)>)> login;
    std::function<engine::Routine()> changeFonts;  // fonts for the whole run

    std::function<void()> showSplashView;  // the game's first screen
    // Starts crash reports and push messages. `then` gets the problem, or "", and can be called from any thread.
    std::function<void(std::function<void(std::string problem)> then)> startCloudServices;

    std::function<float()> backgroundDownloadSize = [] { return 0.0f; };  // in megabytes; 0: no download

    // Called for messages that arrive while the game is open, to update the home screen.
    std::function<void()> receivedInvite, receivedGathering;

    static GameLink& Get() {
        static GameLink link;
        return link;
    }
};
}  // namespace quivel
