/*
 * Defines the functions for all auras of a card; each body only passes its name to NotBuilt.
 */
#include "battle/rules.h"

namespace battle {
Vfx AllSkillEffectStop(BattleCardBase&, bool, bool, bool, bool) { NotBuilt("AllSkillEffectStop"); }
Vfx AllSkillEffectRestart(BattleCardBase&) { NotBuilt("AllSkillEffectRestart"); }
Vfx AllSkillEffectStartOnSummon(BattleCardBase&) { NotBuilt("AllSkillEffectStartOnSummon"); }
}  // namespace battle
