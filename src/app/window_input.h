// What the window system tells of mouse, finger and keys.
#pragma once
namespace engine {
class World;
}
namespace quivel {
void TakeWindowEvents(engine::World&);
}
