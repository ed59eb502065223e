/*
 * Keeps the skills of a card form in order, with a mask of the events they react to, and answers
 * questions about them for plays, evolutions and choices. Adding a skill widens the mask and then
 * informs the zones that hold its owner. The questions mostly go through CheckCondition with an
 * empty event, since the move has not happened yet. The last functions give skills the numbers by
 * which they are published, drawn from one counter in the battle.
 */
#include <algorithm>

#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"

namespace battle {
// The zone must know at once which events the new skill reacts to.
static void UpdateZone(const SkillBase& skill) {
    // A card that is in none of these three zones changes no mask here.
    auto& side = skill.Self();
    for (auto* zone : {&side.HandCardList, &side.DeckSkillCardList, &side.ClassAndInPlayCardList})
        if (zone->Has(*skill.OwnerCard)) zone->ListenFor(skill.Declaration().Timings);
}
void SkillCollectionBase::Add(SkillBase& skill) {
    skills_.Add(skill);
    timings_ |= skill.Declaration().Timings;
    UpdateZone(skill);
}
// Puts the skill before all others, so the index of each earlier skill grows by one.
void SkillCollectionBase::FirstAdd(SkillBase& skill) {
    skills_.InsertAt(0, skill);
    timings_ |= skill.Declaration().Timings;
    UpdateZone(skill);
}
// The mask is rebuilt from nothing because a removed skill may share an event with one that stays,
// so its bits can't simply be cleared. Until this runs, the mask still has the events of removed
// skills. The zones' masks are not touched.
void SkillCollectionBase::InitTimingInfo() {
    timings_ = {};
    for (auto& skill : skills_) timings_ |= skill.Declaration().Timings;
}

// ---- which skills need a choice
std::vector<SkillBase*> GetSelectTypeSkill(const SkillCollectionBase& skills, bool isEvolve, bool isFusion,
                                           bool isActivateFanfare) {
    auto const& event = NothingHappened;
    // Outside evolution and fanfare, a choice skill doesn't count by its type alone if the
    // collection reacts to being played and has no choice directly followed by a transform. It can
    // still count through a user selection or a burial rite.
    bool const isChoiceOff = !isEvolve && !isActivateFanfare && skills.ReactsTo({Timing::OnWhenPlayStart}) &&
                             !HaveChoiceTransformSkill(skills);
    bool const isPrePlay = !isEvolve;
    std::vector<SkillBase*> all;
    for (auto& skill : skills) {
        if (IsKind(skill, SkillKeyword::fusion) != isFusion) continue;
        bool const selects = skill.IsUserSelectType() || (skill.IsChoiceType() && !isChoiceOff);
        if (!selects && !skill.IsBurialRite()) continue;
        bool needed = selects && skill.CheckCondition(event, isPrePlay);
        // A burial rite can need a choice even if the skill selects no targets itself. One fitting
        // preprocess is enough, whatever its word. In an evolution the burial rite is asked with
        // IsRight, because the checks before a play don't apply there.
        if (!needed && skill.IsBurialRite())
            for (auto& preprocess : skill.PreprocessList) {
                if (!skill.CheckCondition(event, isPrePlay)) continue;
                needed = isEvolve && preprocess.Word == ContentKeyword::burial_rite
                             ? preprocess.IsRight(skill, event)
                             : preprocess.IsRightPrePlay(skill, event);
                if (needed) break;
            }
        if (needed) all.push_back(&skill);
    }
    return all;
}
bool HaveChoiceTransformSkill(const SkillCollectionBase& skills) {
    // Only direct neighbours count: choice, transform gives true, but choice, draw, transform
    // gives false. With fewer than two skills the loop doesn't run.
    for (int i = 0; i + 1 < skills.Count(); ++i)
        if (IsKind(skills[i], SkillKeyword::choice) && IsKind(skills[i + 1], SkillKeyword::transform)) return true;
    return false;
}
bool HaveBeforeChoiceSkill(const SkillCollectionBase& skills) {
    return skills.Any(
        [](const SkillBase& s) { return s.GetOption(ContentKeyword::is_before_choice_transform) == "true"; });
}
bool CheckWhenPlayCondition(const BattleCardBase& card, bool isPrePlay) {
    bool isBuiltIn = card.IsSpell();
    for (auto& skill : card.Skills()) {
        if (!skill.IsWhenPlaySkill()) continue;
        // Only the first spell_charge of a spell is taken as built in. If the spell has two that
        // react to being played, the second is checked like any other skill.
        if (isBuiltIn && IsKind(skill, SkillKeyword::spell_charge)) {
            isBuiltIn = false;
            continue;
        }
        if (skill.CheckCondition(NothingHappened, isPrePlay)) return true;
    }
    return false;
}
static bool AnySelection(const SkillCollectionBase& skills, Timing timing) {
    auto const& event = NothingHappened;
    return skills.Any([&](SkillBase& skill) {
        if (!skill.ReactsTo(timing) || !skill.CheckCondition(event, true)) return false;
        // For a skill with a user selection, the selectable cards alone decide. Its burial rite is
        // not looked at, even if no card can be selected.
        if (skill.IsUserSelectType()) return !skill.GetSelectableCards(event).Empty();
        for (auto& preprocess : skill.PreprocessList)
            if (preprocess.Word == ContentKeyword::burial_rite && preprocess.IsRightPrePlay(skill, event)) return true;
        return false;
    });
}
bool CheckWhenPlaySelectTargetSkillCondition(const SkillCollectionBase& skills) {
    return AnySelection(skills, Timing::OnWhenPlayStart);
}
bool HasEvolutionSkillWithSelection(const SkillCollectionBase& skills) {
    return AnySelection(skills, Timing::OnWhenEvolveStart);
}
bool CheckWhenPlayChoice(const SkillCollectionBase& skills) {
    return skills.Any(
        [](SkillBase& skill) { return skill.IsChoiceType() && skill.CheckCondition(NothingHappened, true); });
}
static bool HasChoiceCount(const SkillBase& skill) {
    auto const& select = skill.Declaration().ApplyFilterCollection.ApplySelectFilter;
    return select && select->Is(ContentKeyword::choice_count);
}
int GetNumberOfCardsToSelect(const SkillBase& choiceSkill) {
    return HasChoiceCount(choiceSkill)
               ? choiceSkill.Declaration().ApplyFilterCollection.ApplySelectFilter->CalcCount(choiceSkill.Call())
               : 1;
}
int GetNumberOfCardsToSelect(const BattleCardBase& card, bool isEvolve) {
    // Takes the first skill with a choice_count in the chosen form. Without one, the player picks
    // a single card.
    auto* choice = (isEvolve ? card.EvolveSkills : card.NormalSkills).Find(HasChoiceCount);
    return choice ? GetNumberOfCardsToSelect(*choice) : 1;
}
bool DoesChoiceCardHaveSelectSkill(const BattleCardBase& choiceCard, const SkillBase& choiceSkill) {
    return std::ranges::any_of(GetSelectTypeSkill(choiceCard), [&](auto* skill) { return skill != &choiceSkill; });
}
bool DoesDuplicateCardNotExistInHand(const BattleCardBase& actingCard) {
    // The acting card may itself be in the hand, so it is skipped by address. Otherwise it would
    // count as its own duplicate.
    for (auto& card : actingCard.Self().HandCardList)
        if (&card != &actingCard && card.CardId() == actingCard.CardId()) return false;
    return true;
}
CardList SortSelectedChoiceCards(const CardList& allChoiceCards, const CardList& selectedChoiceCards) {
    // Starts from the full list instead of the selection to keep the shown order. With A, B, C
    // shown and C, A selected, the result is A, C. A selected card that was not shown is dropped.
    CardList cards = allChoiceCards;
    cards.Keep([&](const BattleCardBase& card) { return selectedChoiceCards.Has(card); });
    return cards;
}
int GetIndividualId(const SkillCollectionBase& skills) {
    auto const* skill = skills.Find([](const SkillBase& s) { return s.HasIndividualId(); });
    return skill ? skill->IndividualId : -1;
}
// Clients identify a skill by this number.
void SetAndAddPublishedActiveSkillCount(SkillBase& skill) {
    auto& battle = skill.GetBattle();
    if (battle.IsVirtualBattle || IsKind(skill, SkillKeyword::none) || skill.IsNotAssignPublishedActiveSkillCount)
        return;
    // The skill gets the value from before the increase: at 5 it gets 5 and the counter becomes 6.
    // A second call for the same skill gives it a new number, so call this once per skill.
    skill.PublishedActiveSkillCount = battle.AllPublishedActiveSkillCount++;
    battle.context->Execution().AddPublishedSkillList(skill);
}
void SetPublishedActiveSkillCount(SkillBase& skill, int count) {
    // A number that is already set is kept. The battle's counter and the list of published skills
    // stay unchanged.
    if (!skill.GetBattle().IsVirtualBattle && !IsKind(skill, SkillKeyword::none) &&
        skill.PublishedActiveSkillCount == -1)
        skill.PublishedActiveSkillCount = count;
}
void SetAndAddPublishedActiveSkillsCount(SkillCollectionBase& skills) {
    // Numbers follow the order of the collection, so a different order of skills would give them
    // different numbers.
    for (auto& skill : skills) SetAndAddPublishedActiveSkillCount(skill);
}
}  // namespace battle
