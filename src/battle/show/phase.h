// A battle is always in one phase: it loads, opens, exchanges cards, is played, shows its result.
#pragma once
#include <memory>
#include <string_view>

#include "battle/model/vfx.h"
#include "engine/core/event.h"

namespace battle {
// What a phase does it does at once; what that shows is answered, and played later in the order of the queue.
struct IPhase {
    virtual ~IPhase() = default;
    virtual std::string_view Name() const = 0;  // its own, for the log
    virtual Vfx Setup() { return {}; }
    virtual VfxWith<std::shared_ptr<IPhase>> Update(float /*dt*/) { return {}; }  // with the next phase; none: it stays
    virtual Vfx Teardown() { return {}; }
    virtual void Pause() {}  // the player looks away: interrupts what he was about to do
};
using PhaseRef = std::shared_ptr<IPhase>;  // shared: a phase may be replaced while it runs

struct IResultPhase : IPhase {
    engine::Event<void()> OnSetupEnd;  // its entry has begun to be shown
};

// Makes the phases of one kind of battle, new ones each time.
struct IPhaseCreator {
    virtual ~IPhaseCreator() = default;
    virtual PhaseRef CreateFirstPhase() = 0;
    virtual PhaseRef CreateOpeningPhase() = 0;
    virtual PhaseRef CreateMulliganPhase() = 0;
    virtual PhaseRef CreateMainPhase() = 0;  // none: the phase that goes on stays
    virtual std::shared_ptr<IResultPhase> CreateResultPhase(bool winnerIsPlayer) = 0;
};
}  // namespace battle
