#include "battle/rules.h"

namespace battle {
bool BattleCardBase::CantBeFocusedAttack(const BattleCardBase&) const {
    NotBuilt("BattleCardBase::CantBeFocusedAttack");
}
bool BattleCardBase::IsCantPlay(const BattleCardBase&, MutationSkillType) const {
    NotBuilt("BattleCardBase::IsCantPlay");
}
bool BattleCardBase::IsMutationMovable(MutationSkillType) const { NotBuilt("BattleCardBase::IsMutationMovable"); }
MutationSkillType BattleCardBase::IsCheckActiveMutationSkill() const {
    NotBuilt("BattleCardBase::IsCheckActiveMutationSkill");
}
bool BattleCardBase::CanEvolution(bool) const { NotBuilt("BattleCardBase::CanEvolution"); }
bool BattleCardBase::IsFusionable() const { NotBuilt("BattleCardBase::IsFusionable"); }
bool BattleCardBase::IsAlreadyFusionInThisTurn() const { NotBuilt("BattleCardBase::IsAlreadyFusionInThisTurn"); }
bool BattleCardBase::HasSkillReanimate() const { NotBuilt("BattleCardBase::HasSkillReanimate"); }
SkillBase* BattleCardBase::GetAccelerateOrCrystallizeTransformSkill() const {
    NotBuilt("BattleCardBase::GetAccelerateOrCrystallizeTransformSkill");
}
}  // namespace battle
