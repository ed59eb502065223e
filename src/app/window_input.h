// Passes the window's mouse, key and other events to the game.
#pragma once
namespace engine {
class World;
}
namespace quivel {
bool TakeWindowEvents(engine::World&);  // returns true if there were any
void FillScreen(bool isFull);           // otherwise the window has its own size
}  // namespace quivel
