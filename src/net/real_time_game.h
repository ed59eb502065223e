// Connects real-time connections to the game.
#pragma once

namespace quivel {
void InstallRealTimeGame();  // their agents, and what the log contains about them
}
