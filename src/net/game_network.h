// Connects the requests with the program's start and its way back to the title.
#pragma once

namespace engine {
class World;
}

namespace quivel {
struct GameNetwork {
    // After Framework::Begin, before the first scene. The settings that client and servers share come with the package.
    static void Install(engine::World&);
};
}  // namespace quivel
