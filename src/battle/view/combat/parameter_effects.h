// Numbers that change on cards and panels: each shows the values of the moment in which it was made, when its turn
// comes. Bodies: parameter_effects.cpp.
#pragma once
#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace battle {
class BattleCardView;
class BattlePlayerBase;
class BattlePlayerViewBase;
class ShownBattle;
struct ParameterChangeInformation;

Vfx RefreshAttackVfx(BattleCardView&, int currentAtk, int baseAtk, bool forceUpdate = false);
Vfx RefreshHealthVfx(BattleCardView&, int currentHealth, int maxHealth, int baseHealth);
Vfx ParameterChangeVfx(BattleCardView&, const ParameterChangeInformation&, bool isDead, bool isEvolve, bool skipWait);

// What a number tells: green above the printed value, red when it is hurt.
struct ParameterColors {
    static engine::Color Text(int baseValue, int currentValue, int maxValue);
    static engine::Color AttackFrame(int baseValue, int currentValue, int maxValue);
    static engine::Color HealthFrame(int baseValue, int currentValue, int maxValue);
};

void UpdateHandCosts(BattlePlayerViewBase&);             // a price that has changed flashes
Vfx PpChangeVfx(ShownBattle&, const BattlePlayerBase&);  // a side's play points
Vfx EpChangeVfx(ShownBattle&, const BattlePlayerBase&);  // and those for evolving
}  // namespace battle
