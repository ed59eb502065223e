// The start's step for a private room that the player hasn't left: it offers to return to it, or leaves it.
#pragma once
#include "game_setup.h"

namespace quivel {
struct RoomRecovery : ITitleProc {
    void Start() override;
};
}  // namespace quivel
