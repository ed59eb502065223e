// The whole program between its start and its end.
#pragma once
#include "options.h"

namespace quivel {
int RunProgram(const Options&);  // 0: ended as it should

// Before anything else: what is freed then goes back to the system.
void GiveBackMemory();

// The packed content, and all templates and components that its layouts may name.
void ConnectContent(const std::string& folder);

bool IsScreenUp(const std::string& name);  // one of the game's screens, open and uncovered, or a scene around them
}  // namespace quivel
