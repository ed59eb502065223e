#include "battle/rules.h"

namespace battle {
void SkillCollectionBase::Add(SkillBase&) { NotBuilt("SkillCollectionBase::Add"); }
void SkillCollectionBase::FirstAdd(SkillBase&) { NotBuilt("SkillCollectionBase::FirstAdd"); }
void SkillCollectionBase::InitTimingInfo() { NotBuilt("SkillCollectionBase::InitTimingInfo"); }
std::vector<SkillBase*> GetSelectTypeSkill(const SkillCollectionBase&, bool, bool, bool) {
    NotBuilt("GetSelectTypeSkill");
}
bool HaveChoiceTransformSkill(const SkillCollectionBase&) { NotBuilt("HaveChoiceTransformSkill"); }
bool HaveBeforeChoiceSkill(const SkillCollectionBase&) { NotBuilt("HaveBeforeChoiceSkill"); }
bool CheckWhenPlayCondition(const BattleCardBase&, bool) { NotBuilt("CheckWhenPlayCondition"); }
bool CheckWhenPlaySelectTargetSkillCondition(const SkillCollectionBase&) {
    NotBuilt("CheckWhenPlaySelectTargetSkillCondition");
}
bool HasEvolutionSkillWithSelection(const SkillCollectionBase&) { NotBuilt("HasEvolutionSkillWithSelection"); }
int GetIndividualId(const SkillCollectionBase&) { NotBuilt("GetIndividualId"); }
void SetAndAddPublishedActiveSkillsCount(SkillCollectionBase&) { NotBuilt("SetAndAddPublishedActiveSkillsCount"); }
}  // namespace battle
