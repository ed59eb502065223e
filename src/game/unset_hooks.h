// Hooks of the common parts that other parts must set at start. A missing one causes no visible error, so "--stand-ins"
// lists them.
#pragma once
#include <string_view>
#include <vector>

namespace quivel {
std::vector<std::string_view> UnsetHooks();
}
