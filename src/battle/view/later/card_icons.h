// Icons of a card's states in play, one after the other. This form shows none.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardBase;

class BattleCardIconAnimations {
public:
    Vfx Initialize(const BattleCardBase&) { return {}; }
    Vfx UpdateLabelNumber() { return {}; }
    Vfx ShowIcon() { return {}; }
    Vfx HideIcon() { return {}; }
};
}  // namespace battle
