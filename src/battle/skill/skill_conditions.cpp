/*
 * Answers questions about a skill from its compiled declaration: whether the player picks targets,
 * whether it concerns the card in the deck, whether it is an enhance skill. The answers are worked
 * out anew on each call and nothing is stored. Two of them need more than the declaration:
 * IsHaveLastTarget asks the battle, and IsEnhance looks at the other skills of the owner card.
 */
#include <algorithm>

#include "battle/rules.h"

namespace battle {
using enum ContentKeyword;

// ---- what its texts ask for
static bool IsUserSelect(const SkillDeclaration& skill) {
    // The select filter is optional, so it is tested before it is read. Only a select_count filter
    // counts; other ways to narrow the targets don't make it a choice of the user.
    auto const& select = skill.ApplyFilterCollection.ApplySelectFilter;
    return select && select->Is(select_count);
}
bool SkillBase::IsUserSelectType() const {
    // A skill whose keyword is select counts even without a select_count filter.
    return IsUserSelect(Declaration()) || Declaration().Keyword == SkillKeyword::select;
}
bool SkillBase::IsEmptyHandedUserSelectType() const {
    // IsUserSelect has to come first: it proves that the filter exists before the right side
    // dereferences it. A skill that is a user select by its keyword alone gives false here.
    return IsUserSelect(Declaration()) && Declaration().ApplyFilterCollection.ApplySelectFilter->IsEmptyHanded;
}
// FindPreprocess looks at the outer preprocesses only, so a burial_rite inside an any_condition
// list isn't found.
bool SkillBase::IsBurialRite() const { return Declaration().FindPreprocess(burial_rite) != nullptr; }
bool SkillBase::IsDeckSelfSkill() const {
    // Either place is enough: deck_self as the card that the condition looks at, or as the card
    // that the skill applies to.
    return Declaration().ConditionFilterCollection.TargetFilter.Is(deck_self) ||
           Declaration().ApplyFilterCollection.TargetFilter.Is(deck_self);
}
bool SkillBase::IsHaveLastTarget() const {  // and a peer has to be told of it
    auto const& apply = Declaration().ApplyFilterCollection;
    // Outside a network battle the answer is false whatever the text says. The word may stand in
    // the main target filter or in any piece of ApplyAndFilter, so both are searched.
    return GetBattle().IsNetworkBattle &&
           (apply.TargetFilter.Is(last_target) ||
            std::ranges::any_of(apply.ApplyAndFilter, [](auto& piece) { return piece.TargetFilter.Is(last_target); }));
}
// A fanfare that more play points bring about, and that the card's own skills know by the same number.
bool SkillBase::IsEnhance() const {
    if (!IsWhenPlaySkill()) return false;
    // The first checker that sets a lower bound on pp_count decides; later ones aren't looked at,
    // because the loop returns from there.
    for (auto const& checker : Declaration().ConditionFilterCollection.ConditionCheckerFilterList) {
        // Only "at least" and "more than" describe a price to reach. Equality or an upper bound on
        // play points is passed over.
        if (!checker.Is(pp_count) || (checker.Op != CompareOp::GreaterEqual && checker.Op != CompareOp::Greater))
            continue;
        // With pp_count>=6 here, a normal skill that compares pp_count with 6 makes this true,
        // whatever its operator. A skill that is itself among NormalSkills finds its own checker;
        // any other skill needs a normal one with the same number.
        return OwnerCard->NormalSkills.Any([&](const SkillBase& skill) {
            return std::ranges::any_of(skill.Declaration().ConditionFilterCollection.ConditionCheckerFilterList,
                                       [&](auto& c) { return c.Is(pp_count) && c.Number == checker.Number; });
        });
    }
    return false;
}

bool SkillBase::CheckCondition(const SkillConditionCheckerOption&, bool) { NotBuilt("SkillBase::CheckCondition"); }
bool SkillBase::VisualCheckCondition(const SkillConditionCheckerOption&, bool) {
    NotBuilt("SkillBase::VisualCheckCondition");
}
void SkillBase::SetScanCondition(const SkillConditionCheckerOption&, bool) { NotBuilt("SkillBase::SetScanCondition"); }
CardList SkillBase::GetSelectableCards(const SkillConditionCheckerOption&, bool, const CardList&) {
    NotBuilt("SkillBase::GetSelectableCards");
}
CardList SkillBase::CalcApplyTargets(const SkillConditionCheckerOption&, bool) {
    NotBuilt("SkillBase::CalcApplyTargets");
}
int SkillBase::GetSkillSelectCount() const { NotBuilt("SkillBase::GetSkillSelectCount"); }
bool SkillBase::IsReferencePreviousSkill() const { NotBuilt("SkillBase::IsReferencePreviousSkill"); }
}  // namespace battle
