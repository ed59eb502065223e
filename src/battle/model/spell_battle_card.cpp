#include "battle/rules.h"

namespace battle {
bool SpellBattleCard::Movable(bool, bool, MutationSkillType) const { NotBuilt("SpellBattleCard::Movable"); }
Vfx SpellBattleCard::StartPlayCard() { NotBuilt("SpellBattleCard::StartPlayCard"); }
bool SpellBattleCard::IsSelectableSkillTarget() const { NotBuilt("SpellBattleCard::IsSelectableSkillTarget"); }
}  // namespace battle
