#pragma once

namespace engine {
class World;
}

namespace quivel {
void AddLoadingParts();                    // all that layouts may name of the loading views, and their templates
void InstallLoadingViews(engine::World&);  // the screens' manager gets them; after the game has joined the world
}  // namespace quivel
