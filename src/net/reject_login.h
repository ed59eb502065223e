// Called when the server refuses an account because it was moved to another company. The code that shows dialogs sets
// it.
#pragma once
#include <functional>

namespace quivel {
inline std::function<void()> OnRejectLogin;
}
