// Registers the game's common components for layouts, and the root component of each of their templates.
#pragma once

namespace quivel {
void AddGameComponents();
}
