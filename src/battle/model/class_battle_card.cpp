#include "battle/rules.h"

namespace battle {
bool ClassBattleCardBase::IsDead() const { NotBuilt("ClassBattleCardBase::IsDead"); }
bool ClassBattleCardBase::IsLifeZeroDead() const { NotBuilt("ClassBattleCardBase::IsLifeZeroDead"); }
DamageResult ClassBattleCardBase::ApplyDamage(SkillBase*, const DamageParam&, bool, bool, SkillProcessor*,
                                              BattleCardBase*) {
    NotBuilt("ClassBattleCardBase::ApplyDamage");
}
HealResult ClassBattleCardBase::ApplyHealing(const HealParam&, SkillProcessor*) {
    NotBuilt("ClassBattleCardBase::ApplyHealing");
}
}  // namespace battle
