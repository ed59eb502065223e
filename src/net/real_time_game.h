// The game around a real-time connection.
#pragma once

namespace quivel {
void InstallRealTimeGame();  // its agents, and what the diary tells of them
}
