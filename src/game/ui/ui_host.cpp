#include "ui_host.h"

namespace quivel {
UiHost& UiHost::Get() {
    if (!now_) engine::ThrowNone();
    return *now_;
}

void UiHost::SetIsNoAvailMemory(bool now) {
    if (std::exchange(isNoAvailMemory_, now) && !now) onAvailMemory();
}
}  // namespace quivel
