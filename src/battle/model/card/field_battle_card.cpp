// Amulets, with or without a countdown.
#include "battle/moves/card_movements.h"
#include "battle/rule_types.h"

namespace battle {
bool FieldBattleCard::Movable(bool isCheckOnDraw, bool isSkipSelecting, MutationSkillType, bool isRecording) const {
    if (Self().Pp < Cost() && !HasSkillFixedUseCost()) return false;  // the most common reason
    auto const type = IsCheckActiveMutationSkill();
    return BattleCardBase::Movable(isCheckOnDraw, isSkipSelecting, type, isRecording) && IsMutationMovable(type);
}
bool FieldBattleCard::IsCantActivateFanfare() const {
    return Self().Class().SkillApplyInformation.Has(Ability::CantActivateFanfareField);
}
Vfx FieldBattleCard::StartPlayCard() {
    Sequence all = BattleCardBase::StartPlayCard();
    HandCardToField(*this);
    all.Add(GetBattle().context->VfxCreator(*this).CreatePick(*this));
    return all;
}
Vfx FieldBattleCard::ReturnCard(SkillProcessor& queue) {
    Sequence all = AllSkillEffectStop(*this);
    InitializeParameterOnWhenReturn();
    all.Add(BattleCardBase::ReturnCard(queue));
    return all;
}

Vfx ChantFieldBattleCard::SetUpInplay() {
    Parallel all = FieldBattleCard::SetUpInplay();
    all.Add(GetBattle().context->VfxCreator(*this).CreateChantCount(*this, ChantCount()));
    return all;
}
void ChantFieldBattleCard::FlagCardAsDestroyedBySkill() { IsDestroyedBySkill = DeathTypeInfo.ChantDestroy = true; }
}  // namespace battle
