// Runs the whole program.
#pragma once
#include "options.h"

namespace quivel {
int RunProgram(const Options&);  // returns the exit code

// Makes freed memory go back to the system. Call it before anything else.
void GiveBackMemory();

// Sets the folder of the packed content, and registers all templates and components for its layouts.
void ConnectContent(const std::string& folder);

bool IsScreenUp(const std::string& name);  // true if this screen is open and not covered, or if this scene has loaded
}  // namespace quivel
