#include "battle/ai/cards/ai_situation.h"

namespace battle::ai {
std::uint64_t AIVirtualActionInfo::GetHash() const {
    if (ActionType == AIOperationType::TURNEND) return 9999991;
    if (ActionType == AIOperationType::TURNSTART) return 99929;
    std::uint64_t h = 0;
    if (!IsAlreadyUsed && Actor) {
        h = Actor->GetHash() * 6343;
        auto const* target = PlannedTargets ? PlannedTargets->Get(0) : nullptr;
        if (target && target->HasTarget()) h += target->FirstTarget()->GetHash() * 211;
    }
    if (IsAttack()) return h * 1262293 + (AttackTarget ? AttackTarget->GetHash() : 0);
    return h * 320041;
}
}  // namespace battle::ai
