#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_tag_occasions.h"

namespace battle::ai {
void RegisterLastwordTags(AISkillProcessInformation& process, AIVirtualCard& destroyed, AISituationInfo& situation) {
    RegisterTags(AITagFamily::Lastword, destroyed, {&destroyed, &process}, destroyed.SelfField().BestPlayPtn,
                 situation);
}
bool HasLastwordTags(const AIVirtualCard& card) { return card.Tags.HasAnyTag(AITagFamily::Lastword); }
int LastwordTimes(AIVirtualCard&) { return 1; }
std::optional<float> OneMoreLastwordThreshold(AIVirtualCard&) { return {}; }
void ExecuteLeaveTags(AIVirtualCard&, AISituationInfo*) {}
void RegisterOtherLeaveTags(AIVirtualCard&, AIVirtualCard&, AISituationInfo*) {}
bool IsRemoveByDestroy(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return false; }
AITokenIdCollection GetLastwordTokenIds(AIVirtualCard&, const PlayPtn&) { return {}; }
std::vector<int> GetLeaveTokenIds(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return {}; }
}  // namespace battle::ai
