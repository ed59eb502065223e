// A battle is always in one phase: loading, opening, replacing cards, playing, or result.
#pragma once
#include <memory>
#include <string_view>

#include "battle/model/vfx.h"
#include "engine/core/event.h"

namespace battle {
// Phases act immediately and return effects, which the queue plays later.
struct IPhase {
    virtual ~IPhase() = default;
    virtual std::string_view Name() const = 0;  // for the log
    virtual Vfx Setup() { return {}; }
    virtual VfxWith<std::shared_ptr<IPhase>> Update(float /*dt*/) { return {}; }  // with the next phase, or null
    virtual Vfx Teardown() { return {}; }
    virtual void Pause() {
    }  // interrupts the player's current action, for example when the program is in the background
};
using PhaseRef = std::shared_ptr<IPhase>;  // shared, because a phase may be replaced while it runs

struct IResultPhase : IPhase {
    engine::Event<void()> OnSetupEnd;  // the result starts to appear
};

// Creates the phases for one kind of battle, new ones each time.
struct IPhaseCreator {
    virtual ~IPhaseCreator() = default;
    virtual PhaseRef CreateFirstPhase() = 0;
    virtual PhaseRef CreateOpeningPhase() = 0;
    virtual PhaseRef CreateMulliganPhase() = 0;
    virtual PhaseRef CreateMainPhase() = 0;  // null: the current phase continues
    virtual std::shared_ptr<IResultPhase> CreateResultPhase(bool winnerIsPlayer) = 0;
};
}  // namespace battle
