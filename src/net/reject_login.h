// The server refuses an account that has moved to another firm: whoever shows dialogs sets how the player is told.
#pragma once
#include <functional>

namespace quivel {
inline std::function<void()> OnRejectLogin;
}
