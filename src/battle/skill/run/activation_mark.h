// The mark of a card whose skills begin to act.
#pragma once
#include "battle/skill/run/skill_base.h"

namespace battle {
// On this card, by a skill of that one; isInvoked: another skill has called it.
Vfx ActivationMark(BattleCardBase&, WhenPlayEffectType, const BattleCardBase& owner, bool isInvoked);
}  // namespace battle
