/*
 * Defines the functions that give, take back and force off attack and life modifiers; each body
 * only passes its name to NotBuilt.
 */
#include "battle/rules.h"

namespace battle {
Vfx GiveCombatValueModifier(BattleCardBase&, ICardOffenseModifier*, ICardLifeModifier*, SkillProcessor*) {
    NotBuilt("GiveCombatValueModifier");
}
Vfx DepriveCombatValueModifire(BattleCardBase&, ICardOffenseModifier*, ICardLifeModifier*) {
    NotBuilt("DepriveCombatValueModifire");
}
Vfx ForceDepriveCombatValueModifire(BattleCardBase&) { NotBuilt("ForceDepriveCombatValueModifire"); }
}  // namespace battle
