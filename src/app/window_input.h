// What the window system tells of mouse, finger and keys.
#pragma once
namespace engine {
class World;
}
namespace quivel {
bool TakeWindowEvents(engine::World&);  // whether there were any
}
