#include "battle/ai/effects/effects.h"

namespace battle::ai {
void ExecuteWhenChangeInplayTags(AIVirtualField&, const PlayPtn&, AISituationInfo*) {}
void ChangeInplayTagsAtTurnStart(AIVirtualCard&, AISituationInfo&) {}
void TakeOverChangeInplayTags(AIVirtualCard&, const AIVirtualCard&) {}
}  // namespace battle::ai
