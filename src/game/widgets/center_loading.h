#pragma once
#include <memory>

#include "game/ui/ui_host.h"

namespace quivel {
// Shows the loading indicator in the centre, which blocks touches, until the last copy of the result is destroyed.
// isTouchable: the player can continue to use the screen.
inline std::shared_ptr<void> ShowCenterLoading(bool isTouchable = false) {
    UiHost::Get().LoadingViews().CreateInSceneCenter(
        {.notBlack = isTouchable, .notCollider = isTouchable, .force = true});
    return {nullptr, [](void*) {
                if (auto* const host = UiHost::Find()) host->LoadingViews().CloseInSceneCenter(true, false);
            }};
}
}  // namespace quivel
