// The start's step about a private room that the player still belongs to: he goes back, or leaves it.
#pragma once
#include "game_setup.h"

namespace quivel {
struct RoomRecovery : ITitleProc {
    void Start() override;
};
}  // namespace quivel
