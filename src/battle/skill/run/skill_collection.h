// The skills of one form of a card, in the order of its text.
#pragma once
#include "battle/skill/run/skill_base.h"

namespace battle {
class SkillCollectionBase {
public:
    void Add(SkillBase&);  // also updates the masks of the card's zones
    void FirstAdd(SkillBase&);
    void Remove(const SkillBase& skill) { skills_.Remove(skill); }
    void Clear() {
        skills_.Clear();
        timings_ = {};
    }
    int Count() const { return skills_.Count(); }
    bool Empty() const { return skills_.Empty(); }
    bool Has(const SkillBase& skill) const { return skills_.Has(skill); }
    int IndexOf(const SkillBase& skill) const { return skills_.IndexOf(skill); }
    SkillBase* Get(int index) const { return unsigned(index) < unsigned(Count()) ? &skills_[index] : nullptr; }
    SkillBase& operator[](int i) const { return skills_[i]; }
    auto begin() const { return skills_.begin(); }
    auto end() const { return skills_.end(); }

    // The events to which any of the skills reacts.
    const TimingMask& Timings() const { return timings_; }
    bool ReactsTo(Timing t) const { return timings_.Has(t); }
    bool ReactsTo(const TimingMask& t) const { return timings_.Meets(t); }
    void InitTimingInfo();  // needed after removing skills
    void Complete() { InitTimingInfo(); }

    template <class P>
    SkillBase* Find(P&& fits) const {
        for (auto& skill : skills_)
            if (fits(skill)) return &skill;
        return nullptr;
    }
    template <class P>
    bool Any(P&& fits) const {
        return Find(fits) != nullptr;
    }

    void Fields(StateHash& h) const { h(skills_, HasInductionSkillBeenActivated); }
    bool HasInductionSkillBeenActivated = false;

private:
    Vec<Link<SkillBase>> skills_;
    TimingMask timings_;
};

// ---- questions for plays, evolutions and choices (skill_collection.cpp)
std::vector<SkillBase*> GetSelectTypeSkill(const SkillCollectionBase&, bool isEvolve, bool isFusion,
                                           bool isActivateFanfare);
bool HaveChoiceTransformSkill(const SkillCollectionBase&);
bool HaveBeforeChoiceSkill(const SkillCollectionBase&);
bool CheckWhenPlayCondition(const BattleCardBase&, bool isPrePlay);  // ignores the built-in skill of spells
bool CheckWhenPlaySelectTargetSkillCondition(const SkillCollectionBase&);
bool CheckWhenPlayChoice(const SkillCollectionBase&);
bool HasEvolutionSkillWithSelection(const SkillCollectionBase&);
// For cards with a choice: how many forms the player picks, and whether a form needs targets.
int GetNumberOfCardsToSelect(const SkillBase& choiceSkill);
int GetNumberOfCardsToSelect(const BattleCardBase&, bool isEvolve);
bool DoesChoiceCardHaveSelectSkill(const BattleCardBase& choiceCard, const SkillBase& choiceSkill);
bool DoesDuplicateCardNotExistInHand(const BattleCardBase& actingCard);
CardList SortSelectedChoiceCards(const CardList& allChoiceCards, const CardList& selectedChoiceCards);  // as shown
int GetIndividualId(const SkillCollectionBase&);
void SetAndAddPublishedActiveSkillCount(SkillBase&);
void SetPublishedActiveSkillCount(SkillBase&, int count);  // a number from a message, if it has none yet
void SetAndAddPublishedActiveSkillsCount(SkillCollectionBase&);
}  // namespace battle
