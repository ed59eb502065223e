// The mark on a card whose skills start to run.
#pragma once
#include "battle/skill/run/skill_base.h"

namespace battle {
// Shows the mark on the first card for a skill of `owner`. isInvoked: another skill called it.
Vfx ActivationMark(BattleCardBase&, WhenPlayEffectType, const BattleCardBase& owner, bool isInvoked);
}  // namespace battle
