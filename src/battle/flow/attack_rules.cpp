#include "battle/rules.h"

namespace battle {
bool CanCardAttackTarget(const BattleCardBase&, const BattleCardBase&) { NotBuilt("CanCardAttackTarget"); }
}  // namespace battle
