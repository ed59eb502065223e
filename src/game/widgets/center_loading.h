#pragma once
#include <memory>

#include "game/ui/ui_host.h"

namespace quivel {
// The indicator in the centre, which takes all touches. It closes with the last copy of this, whatever way he leaves.
// isTouchable: the player may choose something else meanwhile.
inline std::shared_ptr<void> ShowCenterLoading(bool isTouchable = false) {
    UiHost::Get().LoadingViews().CreateInSceneCenter(
        {.notBlack = isTouchable, .notCollider = isTouchable, .force = true});
    return {nullptr, [](void*) {
                if (auto* const host = UiHost::Find()) host->LoadingViews().CloseInSceneCenter(true, false);
            }};
}
}  // namespace quivel
