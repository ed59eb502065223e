/*
 * Passes each member's own name to NotBuilt, without reading a parameter or changing the queue.
 * The call must not return, because no return statement follows in the members that promise a
 * value.
 */
#include "battle/rules.h"

namespace battle {
bool ProcessInfo::IsContainDeckSkill() const { NotBuilt("ProcessInfo::IsContainDeckSkill"); }
void SkillProcessor::Register(std::optional<ProcessInfo>, bool) { NotBuilt("SkillProcessor::Register"); }
void SkillProcessor::InsertRegister(std::vector<ProcessInfo>, bool) { NotBuilt("SkillProcessor::InsertRegister"); }
Vfx SkillProcessor::Process(BattlePlayerBase&, bool) { NotBuilt("SkillProcessor::Process"); }
std::vector<SkillBase*> SkillProcessor::GetDeckSkils() const { NotBuilt("SkillProcessor::GetDeckSkils"); }
Vfx SkillProcessor::ProcessOneSkill(ProcessInfo&, BattlePlayerBase&) { NotBuilt("SkillProcessor::ProcessOneSkill"); }
}  // namespace battle
