// Hooks of the common parts that others fill in at the start. A forgotten one shows no fault, so "--stand-ins" lists
// them.
#pragma once
#include <string_view>
#include <vector>

namespace quivel {
std::vector<std::string_view> UnsetHooks();
}
