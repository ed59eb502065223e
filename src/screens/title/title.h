// The first screens: from the splash to the title.
#pragma once

namespace engine {
class World;
}

namespace quivel {
// Adds the scene "Title" and the screens before it. Call this after Framework::Begin.
void AddTitle(engine::World&);
}  // namespace quivel
