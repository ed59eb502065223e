// A wait that a touch ends.
#pragma once
#include "battle/show/vfx_blocks.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"

namespace battle {
inline Vfx WaitOrTouch(float seconds) {
    auto const isTouched = [] {
        auto* const game = quivel::GameMgr::GetIns();
        return game && game->GetInputMgr().IsDown();
    };
    return WaitEventVfx::Create(isTouched, seconds);
}
}  // namespace battle
