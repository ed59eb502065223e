// A card that is hit or healed: the number over it, the blow that it takes, and the screen that shakes with a strong
// one.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardView;
class ShownBattle;

struct HitEffects {
    static constexpr int STRONG_DAMAGE_VALUE = 7;
    static Vfx Damage(BattleCardView&, int damage, bool isReflected);
    static Vfx Healing(BattleCardView&, int amount);
    static void HideNumbers();                            // that still float: the table changes under them
    static void ShakeScreen(ShownBattle&, int strength);  // table and stage; 10 is the most
};
}  // namespace battle
