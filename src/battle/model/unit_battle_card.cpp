#include "battle/rules.h"

namespace battle {
bool UnitBattleCard::Movable(bool, bool, MutationSkillType) const { NotBuilt("UnitBattleCard::Movable"); }
bool UnitBattleCard::IsCantActivateFanfare() const { NotBuilt("UnitBattleCard::IsCantActivateFanfare"); }
Vfx UnitBattleCard::SetUpInplay() { NotBuilt("UnitBattleCard::SetUpInplay"); }
Vfx UnitBattleCard::StartPlayCard() { NotBuilt("UnitBattleCard::StartPlayCard"); }
Vfx UnitBattleCard::TurnStart(SkillProcessor&) { NotBuilt("UnitBattleCard::TurnStart"); }
Vfx UnitBattleCard::TurnEndPostProcess() { NotBuilt("UnitBattleCard::TurnEndPostProcess"); }
AttackOpponentResult UnitBattleCard::AttackOpponent(BattleCardBase&, const DamageParam&, SkillProcessor&, bool) {
    NotBuilt("UnitBattleCard::AttackOpponent");
}
Vfx UnitBattleCard::StartAttack(BattleCardBase&) { NotBuilt("UnitBattleCard::StartAttack"); }
DamageResult UnitBattleCard::ApplyDamage(SkillBase*, const DamageParam&, bool, bool, SkillProcessor*, BattleCardBase*) {
    NotBuilt("UnitBattleCard::ApplyDamage");
}
HealResult UnitBattleCard::ApplyHealing(const HealParam&, SkillProcessor*) { NotBuilt("UnitBattleCard::ApplyHealing"); }
Vfx UnitBattleCard::Evolution(bool, SkillProcessor&, const SkillConditionCheckerOption&) {
    NotBuilt("UnitBattleCard::Evolution");
}
Vfx UnitBattleCard::ReturnCard(SkillProcessor&) { NotBuilt("UnitBattleCard::ReturnCard"); }
Vfx UnitBattleCard::Banish(SkillProcessor&, bool) { NotBuilt("UnitBattleCard::Banish"); }
Vfx UnitBattleCard::RemoveFromInPlay() { NotBuilt("UnitBattleCard::RemoveFromInPlay"); }
void UnitBattleCard::InitializeParameterOnWhenReturn() { NotBuilt("UnitBattleCard::InitializeParameterOnWhenReturn"); }
}  // namespace battle
