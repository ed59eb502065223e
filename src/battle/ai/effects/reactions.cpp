#include "battle/ai/effects/effects.h"

namespace battle::ai {
void ExecuteWhenDamageTags(AIVirtualCard&, int, AIVirtualField&, const PlayPtn&, AISituationInfo&) {}
int CalcDamageModifier(AIVirtualField&, AIVirtualCard&, const PlayPtn&, AISituationInfo*, int damage) { return damage; }
int CalcHealModifier(AIVirtualCard&, const PlayPtn&, AISituationInfo*, int heal) { return heal; }
int GetDamagedLifeBuff(AIVirtualCard&, AISituationInfo*) { return 0; }
void HealSingle(AIVirtualCard& target, AIVirtualField&, int heal, const PlayPtn&, AISituationInfo&) {
    target.Heal(heal);
}
void RegisterResonanceTags(AIVirtualCard&, bool, const PlayPtn&, AISituationInfo*) {}
std::vector<int> GetDiscardedTokenIds(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return {}; }
float CalcAllDiscardedBonus(AIVirtualField&, AISituationInfo&, const PlayPtn&) { return 0; }
std::vector<int> GetAllDiscardedTokenIds(const AIDiscardInfo&, AIVirtualField&, const PlayPtn&, AISituationInfo*) {
    return {};
}
}  // namespace battle::ai
