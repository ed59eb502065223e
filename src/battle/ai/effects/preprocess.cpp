#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
void SimulatePreprocess(AIVirtualCard&, AISituationInfo&, AIVirtualField&, AIScriptTokenArgType, bool) {}
void ResetPreprocess(AISituationInfo&, AIVirtualField&) {}
void ExecuteRecordingToPlayedCardInfo(PlayedCardInfo&, AIVirtualCard&, AIVirtualField&, AISituationInfo&, bool) {}
bool IsCannotPlayByTag(AIVirtualField&, AISituationInfo&, const PlayPtn&) { return false; }
CardList GetBurialSelectableCards(SkillBase&, BattleCardBase&) { return {}; }
AITargetSlot GetBurialSelectTargets(AISituationInfo&, AIVirtualField&, const AIVirtualTargetSelectInfo&,
                                    const PlayPtn&) {
    return {};
}
AIVirtualCard* GetBestBurialRiteTarget(AIVirtualCard&, AIVirtualField&, const PlayPtn&, AISituationInfo&,
                                       const AICardList&) {
    return nullptr;
}
std::optional<AIVirtualTargetSelectInfo> GetBurialSelectInfo(AIVirtualCard&, AIVirtualField&, AISituationInfo&, bool) {
    return {};
}
}  // namespace battle::ai
