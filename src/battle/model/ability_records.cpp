/*
 * Defines the member functions through which ability records answer questions about a card, such
 * as whether it can be attacked or played. All are const, and each body is a single call to
 * NotBuilt with the function's qualified name, so no argument is read here.
 */
#include "battle/rules.h"

namespace battle {
bool DamageClippingInfo::IsClipping(const BattleCardBase&, int) const { NotBuilt("DamageClippingInfo::IsClipping"); }
bool DamageModifier::IsEffective(std::string_view, bool) const { NotBuilt("DamageModifier::IsEffective"); }
int HealModifier::Calc(int, const BattleCardBase&, const BattleCardBase&) const { NotBuilt("HealModifier::Calc"); }
bool NotBeAttackedInfo::CheckAttacked(const BattleCardBase&) const { NotBuilt("NotBeAttackedInfo::CheckAttacked"); }
bool NotConsumeEpModifierInfo::CheckNotConsumedCard(const BattleCardBase&) const {
    NotBuilt("NotConsumeEpModifierInfo::CheckNotConsumedCard");
}
bool CantPlayCardFilterInfo::CheckCantPlay(const BattleCardBase&) const {
    NotBuilt("CantPlayCardFilterInfo::CheckCantPlay");
}
bool CantPlayCardFilterInfo::CheckCantPlayTransformId(const BattleCardBase&) const {
    NotBuilt("CantPlayCardFilterInfo::CheckCantPlayTransformId");
}
}  // namespace battle
