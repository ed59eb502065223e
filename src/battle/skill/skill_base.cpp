/*
 * Gives a skill its place in the battle: its side, the other side and the battle itself. Self
 * starts from the owner card and Opponent starts from Self, so both need OwnerCard and its
 * SelfBattlePlayer to be set. The other functions hand their own name to NotBuilt.
 */
#include "battle/rules.h"

namespace battle {
bool BuffInfo::IsBuffGaveSkill(const SkillBase&) const { NotBuilt("BuffInfo::IsBuffGaveSkill"); }
VfxWithLoading SkillBase::Stop(SkillProcessor*) { NotBuilt("SkillBase::Stop"); }
bool SkillBase::IsInductionSkill() const { NotBuilt("SkillBase::IsInductionSkill"); }
bool SkillBase::IsSkipInduction(ProcessCallType) const { NotBuilt("SkillBase::IsSkipInduction"); }
bool SkillBase::ShowSideLog() const { NotBuilt("SkillBase::ShowSideLog"); }
// Neither pointer is tested for null here, so a skill must have an owner that belongs to a player
// before anyone asks for its side.
BattlePlayerBase& SkillBase::Self() const { return *OwnerCard->SelfBattlePlayer; }
BattlePlayerBase& SkillBase::Opponent() const { return Self().Opponent(); }
Battle& SkillBase::GetBattle() const { return Battle::Of(this); }
SkillBase* SkillBase::GetAttachSkill() const { NotBuilt("SkillBase::GetAttachSkill"); }
bool SkillBase::IsSameSkill(const SkillBase&) const { NotBuilt("SkillBase::IsSameSkill"); }
}  // namespace battle
