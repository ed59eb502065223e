// Starts the framework. Call Begin after SavedataManager::UseStore and before the first frame, then load the scene
// "_Boot". When the scenes "_Network" and "_Game" have loaded (World::onSceneLoaded), libraries above add their
// managers to the objects with these names. They also set GameLink, IGameStart and IAskPlayer.
#pragma once
#include <string>
#include <string_view>

namespace engine {
class World;
}

namespace quivel {
struct Framework {
    // persistentData: folder for downloads and stored data. package: folder of the files that came with the program.
    static void Begin(engine::World&, const std::string& persistentData, const std::string& package);
    // Sets the address of the servers, such as "http://127.0.0.1:8080/", or without a scheme for https. The API is
    // below "vantrel/".
    static void UseServer(std::string_view address);
};
}  // namespace quivel
