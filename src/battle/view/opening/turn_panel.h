// Announces each turn. The base class does nothing and is used until the table exists.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class ITurnPanelControl {
public:
    virtual ~ITurnPanelControl() = default;
    virtual void Initialize(bool /*isEvoEnableP*/, bool /*isEvoEnableE*/) {}
    virtual void StartUI(int /*turn*/, int /*evo*/, bool /*isP*/) {}
    virtual Vfx LoadResource() { return {}; }
    virtual void Hide() {}
};
}  // namespace battle
