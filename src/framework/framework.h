// The framework of one run of the program. Make it after the world's settings and before the first frame; then load the
// scene "_Boot". Libraries above add their managers to the objects "_Network" and "_Game" when these scenes are loaded
// (World::onSceneLoaded), and fill GameLink, IGameStart and IAskPlayer.
#pragma once
#include <string>
#include <string_view>

namespace engine {
class World;
}

namespace quivel {
struct Framework {
    // persistentData: where the program stores what it downloads and writes; package: what came with it.
    static void Begin(engine::World&, const std::string& persistentData, const std::string& package);
    // Where a deployment's servers are, as "http://127.0.0.1:8080/" or without a scheme for https. The API lies below
    // "vantrel/".
    static void UseServer(std::string_view address);
};
}  // namespace quivel
