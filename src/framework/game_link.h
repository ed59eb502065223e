// What the framework asks of the game above it. The game fills in what it has; without it, these answers hold.
#pragma once
#include <cstdint>
#include <functional>
#include <string>

#include "engine/core/routine.h"

namespace quivel {
struct GameLink {
    std::function<std::int64_t()> viewerId = [] { return std::int64_t(0); };
    std::function<std::string()> udid = [] { return std::string(); };  // "": the device has not signed up yet
    std::function<bool()> isTutorialEnd = [] { return true; };

    // Signs in; tells whether the server let the game start.
    std::function<engine::Routine(std::function<void(bool)>)> login;
    std::function<engine::Routine()> changeFonts;  // those that stay for the whole run

    std::function<void()> showSplashView;  // the first screen of the game's own
    // Crash reports and messages from the cloud. `then` gets what is wrong with them, or "", from any thread.
    std::function<void(std::function<void(std::string problem)> then)> startCloudServices;

    std::function<float()> backgroundDownloadSize = [] { return 0.0f; };  // megabytes; 0: none is running

    // Messages that arrive while the game is open, for the home screen.
    std::function<void()> receivedInvite, receivedGathering;

    static GameLink& Get() {
        static GameLink link;
        return link;
    }
};
}  // namespace quivel
