// Steps of the start-up whose features are still to be built: they have nothing to do yet, and are done at once.
#pragma once
#include "game_setup.h"

namespace quivel {
struct StepToCome : ITitleProc {
    void Start() override { isFinished = true; }
};
struct VideoHostingTitleProc : StepToCome {};  // tells that a recording was stopped
}  // namespace quivel
