// Changes numbers on cards and panels. The values are those of the moment when the effect is made, not when it is
// played.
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

// Green: higher than the printed value. Red: damaged.
struct ParameterColors {
    static engine::Color Text(int baseValue, int currentValue, int maxValue);
    static engine::Color AttackFrame(int baseValue, int currentValue, int maxValue);
    static engine::Color HealthFrame(int baseValue, int currentValue, int maxValue);
};

void UpdateHandCosts(BattlePlayerViewBase&);             // a changed cost flashes
Vfx PpChangeVfx(ShownBattle&, const BattlePlayerBase&);  // play points
Vfx EpChangeVfx(ShownBattle&, const BattlePlayerBase&);  // evolution points
}  // namespace battle
