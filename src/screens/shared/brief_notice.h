// A notice that something is done. Nobody has to confirm it.
#pragma once
#include "game/dialog/dialog_base.h"

namespace quivel {
inline void CloseSoon(DialogBase* notice) {
    constexpr float seconds = 3;
    if (notice) notice->AutoClose(seconds);
}
}  // namespace quivel
