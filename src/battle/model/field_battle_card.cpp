/*
 * The methods of both field card classes hand their qualified name to NotBuilt and change no
 * state. The class in the text tells the two ReturnCard methods apart. Those with a result have no
 * return statement, so NotBuilt must not return to them.
 */
#include "battle/rules.h"

namespace battle {
bool FieldBattleCard::Movable(bool, bool, MutationSkillType) const { NotBuilt("FieldBattleCard::Movable"); }
bool FieldBattleCard::IsCantActivateFanfare() const { NotBuilt("FieldBattleCard::IsCantActivateFanfare"); }
Vfx FieldBattleCard::StartPlayCard() { NotBuilt("FieldBattleCard::StartPlayCard"); }
Vfx FieldBattleCard::ReturnCard(SkillProcessor&) { NotBuilt("FieldBattleCard::ReturnCard"); }
Vfx ChantFieldBattleCard::SetUpInplay() { NotBuilt("ChantFieldBattleCard::SetUpInplay"); }
Vfx ChantFieldBattleCard::ReturnCard(SkillProcessor&) { NotBuilt("ChantFieldBattleCard::ReturnCard"); }
void ChantFieldBattleCard::FlagCardAsDestroyedBySkill() {
    NotBuilt("ChantFieldBattleCard::FlagCardAsDestroyedBySkill");
}
void ChantFieldBattleCard::InitSkillApplyInformationOnWhenReturn() {
    NotBuilt("ChantFieldBattleCard::InitSkillApplyInformationOnWhenReturn");
}
}  // namespace battle
