#include "battle/ai/effects/effects.h"

namespace battle::ai {
void EnqueueWhenPlayTags(AIVirtualCard&, AISituationInfo&, AIVirtualField&) {}
void EnqueueOtherPlayTags(AIVirtualCard&, AISituationInfo&, AIVirtualField&, const PlayPtn&) {}
void ExecuteWhenPlayTagsForEvaluation(AIVirtualCard&, AIVirtualField&, const PlayPtn&, AISituationInfo&) {}
void PseudoExecuteWhenPlayTags(AIVirtualCard&, AIVirtualField&, AISinglePlayptnRecord&, PlayedCardInfo&,
                               AISituationInfo&) {}
void AddWhenPlaySelectInfo(AIVirtualCard&, AIVirtualField&, AISituationInfo&, AITargetSelects&) {}
bool HasEnoughTargets(AIVirtualCard&, AISituationInfo&, AIVirtualField&, AIScriptTokenArgType) { return true; }
bool IsDelayHeal(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return false; }
int GetWhenPlayHealCount(AIVirtualCard&, const AICardList&, const PlayPtn&, AISituationInfo*) { return 0; }
int GetWhenPlayRecoverPp(AIVirtualCard&, AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return 0; }
int GetOtherPlayRecoverPp(AIVirtualCard&, AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return 0; }
AITokenIdCollection GetWhenPlayReanimateTokenIds(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return {}; }
int GetPlayDrawCount(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return 0; }
std::vector<int> GetAddedCardIdsWhenPlayout(AIVirtualCard&, const PlayPtn&) { return {}; }
void GetPlaySkipInformation(AIVirtualCard&, const PlayPtn&, AISituationInfo*,
                            std::vector<std::shared_ptr<PlaySkipInformation>>&) {}
bool IsPlayoutNextTurn(AIVirtualCard&, const PlayPtn&) { return false; }
}  // namespace battle::ai
