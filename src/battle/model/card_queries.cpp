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
bool BattleCardBase::HasAnySkill() const { NotBuilt("BattleCardBase::HasAnySkill"); }
bool BattleCardBase::HasSkillEnhance() const { NotBuilt("BattleCardBase::HasSkillEnhance"); }
bool BattleCardBase::HasSkillWhenDestroy() const { NotBuilt("BattleCardBase::HasSkillWhenDestroy"); }
bool BattleCardBase::HasSkillWhenPlay(bool) const { NotBuilt("BattleCardBase::HasSkillWhenPlay"); }
bool BattleCardBase::HasSkillBurialRite() const { NotBuilt("BattleCardBase::HasSkillBurialRite"); }
bool BattleCardBase::HasSkillReanimate() const { NotBuilt("BattleCardBase::HasSkillReanimate"); }
bool BattleCardBase::HasSkillNecromance() const { NotBuilt("BattleCardBase::HasSkillNecromance"); }
bool BattleCardBase::HasSkillDestroyTribe(int) const { NotBuilt("BattleCardBase::HasSkillDestroyTribe"); }
bool BattleCardBase::HasSkillStackWhiteRitual() const { NotBuilt("BattleCardBase::HasSkillStackWhiteRitual"); }
bool BattleCardBase::HasFusionSkill() const { NotBuilt("BattleCardBase::HasFusionSkill"); }
bool BattleCardBase::HasSpellCharge() const { NotBuilt("BattleCardBase::HasSpellCharge"); }
bool BattleCardBase::HasDeckSelfSkill() const { NotBuilt("BattleCardBase::HasDeckSelfSkill"); }
bool BattleCardBase::HasTroupeFlare() const { NotBuilt("BattleCardBase::HasTroupeFlare"); }
bool BattleCardBase::HasAeroLance() const { NotBuilt("BattleCardBase::HasAeroLance"); }
bool BattleCardBase::HasSuperAeroLance() const { NotBuilt("BattleCardBase::HasSuperAeroLance"); }
SkillBase* BattleCardBase::GetAccelerateOrCrystallizeTransformSkill() const {
    NotBuilt("BattleCardBase::GetAccelerateOrCrystallizeTransformSkill");
}
CardList BattleCardBase::FusionIngredients() const { NotBuilt("BattleCardBase::FusionIngredients"); }
}  // namespace battle
