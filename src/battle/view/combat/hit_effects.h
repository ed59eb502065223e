// Effects of damage and healing: the number, the hit card's movement, and a shaking screen for strong hits.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;
class ShownBattle;

struct HitEffects {
    static constexpr int STRONG_DAMAGE_VALUE = 7;
    static Vfx Damage(BattleCardView&, int damage, bool isReflected);
    static Vfx Healing(BattleCardView&, int amount);
    static void HideNumbers();  // removes numbers that are still visible when the table changes
    static void ShakeScreen(ShownBattle&, int strength);  // shakes table and stage; strength is at most 10
};
}  // namespace battle
