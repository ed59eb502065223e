#include "battle/view/touch/attack_select_control.h"

#include "battle/view/cards/battle_card_view.h"

namespace battle {
void AttackSelectControl::RegisterAttackInitiator(BattleCardView& view) {
    current_ = {._attackInitiator = &view};
    view._attackTargetSelectInfo._isBeingSelectedInAttack = true;
}
void AttackSelectControl::RegisterAttackTarget(BattleCardView* view) { current_._attackTarget = view; }
void AttackSelectControl::CancelAttackSelect(bool) {
    if (current_._attackInitiator)
        current_._attackInitiator->_attackTargetSelectInfo._isBeingSelectedInAttack = false;
    current_ = {};
}
}  // namespace battle
