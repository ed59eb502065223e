#include "battle/ai/effects/effects.h"

namespace battle::ai {
void ExecuteWhenChangeInplayTags(AIVirtualField&, const PlayPtn&, AISituationInfo*) {}
void ChangeInplayTagsAtTurnStart(AIVirtualCard&, AISituationInfo&) {}
void TakeOverChangeInplayTags(AIVirtualCard&, const AIVirtualCard&) {}
void EnqueueGiveSkill(AIVirtualCard&, AISituationInfo&, AIVirtualField&) {}
void ExecuteWhenAddTag(AIVirtualCard&, const AIPlayTag&, AISituationInfo*) {}
void ExecuteRemoveTag(AIVirtualCard&, AIScriptTokenArgType, AIVirtualCard&) {}
void RegisterWhenLastwordRemoveTag(AIVirtualCard&, AIVirtualField&, AISituationInfo*) {}
void RemoveTemporaryAttachedTag(AIVirtualCard&, const AIPlayTag&, AISituationInfo*) {}
bool HasSkill(AIVirtualCard& card, AIScriptTokenArgType skill, const PlayPtn&) {
    return card.IsHoldKeywordSkill(skill);
}
int GetAttachedTagCount(const AIContext&, int) { return 0; }
}  // namespace battle::ai
