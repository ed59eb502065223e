// The whole program between its start and its end.
#pragma once
#include "options.h"

namespace quivel {
int RunProgram(const Options&);  // 0: ended as it should
}
