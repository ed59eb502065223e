// The game's face: from the splash to the title.
#pragma once

namespace engine {
class World;
}

namespace quivel {
// The scene "Title" and what comes before it. After Framework::Begin.
void AddTitle(engine::World&);
}  // namespace quivel
