/*
 * Each function on damage, healing and points makes one call, to NotBuilt, with its own name as
 * text; the two Of functions put their type in front. Life, points and cards aren't read or
 * changed here. Functions with a result, such as HealLife, have no return statement, so NotBuilt
 * must not come back to them.
 */
#include "battle/rules.h"

namespace battle {
DamageParam DamageParam::Of(int, BattleCardBase&, std::string_view) { NotBuilt("DamageParam::Of"); }
HealParam HealParam::Of(int, BattleCardBase&, BattleCardBase&, bool) { NotBuilt("HealParam::Of"); }
DamageParam DamageCalculationAtkTypeAttack(BattleCardBase&) { NotBuilt("DamageCalculationAtkTypeAttack"); }
DamageParam DamageCalculationAtkTypeBeAttacked(BattleCardBase&) { NotBuilt("DamageCalculationAtkTypeBeAttacked"); }
int CalculateFinalDamageAmount(const BattleCardBase&, int, bool, bool) { NotBuilt("CalculateFinalDamageAmount"); }
BattleCardBase& GetDamageReflectionTarget(BattleCardBase&, bool) { NotBuilt("GetDamageReflectionTarget"); }
Vfx AfterAddDamage(BattleCardBase&) { NotBuilt("AfterAddDamage"); }
void DamageLife(BattleCardBase&, int) { NotBuilt("DamageLife"); }
int HealLife(BattleCardBase&, int) { NotBuilt("HealLife"); }
void CausedDamageLife(BattleCardBase&, int) { NotBuilt("CausedDamageLife"); }
void AddPp(BattleCardBase&, int) { NotBuilt("AddPp"); }
void AddSkillHealValue(BattleCardBase&, int) { NotBuilt("AddSkillHealValue"); }
Vfx LifeZeroActivateZadeSkill(BattleCardBase&) { NotBuilt("LifeZeroActivateZadeSkill"); }
}  // namespace battle
