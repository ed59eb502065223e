#include "battle/ai/effects/effects.h"

namespace battle::ai {
void RegisterLastwordTags(AISkillProcessInformation&, AIVirtualCard&, AISituationInfo&) {}
bool HasLastwordTags(const AIVirtualCard&) { return false; }
int LastwordTimes(AIVirtualCard&) { return 1; }
std::optional<float> OneMoreLastwordThreshold(AIVirtualCard&) { return {}; }
void ExecuteLeaveTags(AIVirtualCard&, AISituationInfo*) {}
void RegisterOtherLeaveTags(AIVirtualCard&, AIVirtualCard&, AISituationInfo*) {}
void RegisterBreakTags(AIVirtualCard&, AIVirtualCard&, AISituationInfo*) {}
void RegisterOtherBanishTags(AIVirtualCard&, AIVirtualCard&, AISituationInfo*) {}
void ExecuteBounceSkills(AIVirtualCard&, AIVirtualCard&, AISituationInfo*) {}
bool IsRemoveByDestroy(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return false; }
AITokenIdCollection GetLastwordTokenIds(AIVirtualCard&, const PlayPtn&) { return {}; }
std::vector<int> GetLeaveTokenIds(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return {}; }
}  // namespace battle::ai
