#include "battle/rules.h"

namespace battle {
Vfx SkillBase::CreateSkillEffect(const CardList&) const { NotBuilt("SkillBase::CreateSkillEffect"); }
Vfx SkillBase::CreateSkillInductionEffect() { NotBuilt("SkillBase::CreateSkillInductionEffect"); }
}  // namespace battle
