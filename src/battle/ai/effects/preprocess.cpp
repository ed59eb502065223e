#include "battle/ai/effects/effects.h"

namespace battle::ai {
void SimulatePreprocess(AIVirtualCard&, AISituationInfo&, AIVirtualField&, AIScriptTokenArgType, bool) {}
void ResetPreprocess(AISituationInfo&, AIVirtualField&) {}
void ExecuteRecordingToPlayedCardInfo(PlayedCardInfo&, AIVirtualCard&, AIVirtualField&, AISituationInfo&, bool) {}
bool IsCannotPlayByTag(AIVirtualField&, AISituationInfo&, const PlayPtn&) { return false; }
CardList GetBurialSelectableCards(SkillBase&, BattleCardBase&) { return {}; }
}  // namespace battle::ai
