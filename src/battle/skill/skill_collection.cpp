/*
 * Keeps a card's skills in order, together with the union of all timings they answer to. Add and
 * FirstAdd put in the skill, widen timings_ and then pass the new timings to the zones that hold
 * the owner. InitTimingInfo builds the union again from the skills that are there now. The
 * functions after it hand their own name to NotBuilt.
 */
#include "battle/rules.h"

namespace battle {
// A zone must hear of a gained skill at once.
static void Tell(const SkillBase& skill) {
    // The zones are those of the owner's side, so the owner must have its player before a skill is
    // added.
    auto& side = skill.Self();
    // Each of the three zones is asked separately. A card that is in none of them tells nobody,
    // and its skill still joins the collection.
    for (auto* zone : {&side.HandCardList, &side.DeckSkillCardList, &side.ClassAndInPlayCardList})
        if (zone->Has(*skill.OwnerCard)) zone->Hear(skill.Declaration().Timings);
}
void SkillCollectionBase::Add(SkillBase& skill) {
    skills_.Add(skill);
    // Timings are merged, not replaced: a collection that answers to A and gains a skill for B and
    // C then answers to A, B and C.
    timings_ |= skill.Declaration().Timings;
    Tell(skill);
}
void SkillCollectionBase::FirstAdd(SkillBase& skill) {
    // Same as Add, except that the skill goes before all others, so it comes first wherever the
    // skills are walked in order.
    skills_.InsertAt(0, skill);
    timings_ |= skill.Declaration().Timings;
    Tell(skill);
}
void SkillCollectionBase::InitTimingInfo() {
    // Add and FirstAdd can only widen the union. It has to be cleared first, or the timings of
    // skills that are no longer in the collection would remain. No zone is told here.
    timings_ = {};
    for (auto& skill : skills_) timings_ |= skill.Declaration().Timings;
}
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
