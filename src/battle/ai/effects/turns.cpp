#include "battle/ai/effects/effects.h"

namespace battle::ai {
void RegisterTurnEndTags(AIVirtualCard&, AISituationInfo&, AISkillProcessInformation&) {}
float CalculateEnemyTurnEndTagThreaten(AIVirtualCard&, const AICardList&, std::span<const std::pair<int, int>>) {
    return 0;
}
void RegisterTurnStartTags(AIVirtualCard&, AISituationInfo&, AIScriptTokenArgType) {}
}  // namespace battle::ai
