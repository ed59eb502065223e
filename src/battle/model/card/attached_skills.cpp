// Skills that other cards' skills give to a card. Each is added to the card's skills, and recorded with the skill that
// gave it.
#include "battle/rule_types.h"

namespace battle {
static constexpr int CardThatGivesDiscardsOnce = 900344060;

// The gift of that card doesn't stack.
static bool IsRefused(const SkillCollectionBase& skills, const SkillBuildInfo& info, const SkillBase* creator) {
    // Only the last skill is compared, so the same gift is accepted again once another skill has
    // been added behind it.
    auto const* last = skills.Empty() ? nullptr : &skills[skills.Count() - 1];
    if (!creator || !last || info.Declaration->Keyword != SkillKeyword::discard ||
        !IsKind(*last, SkillKeyword::discard) || last->GetAttachSkill() != creator)
        return false;
    // Goes one step further back: the creator must itself have been given by a skill of that card.
    auto const* giver = creator->GetAttachSkill();
    return giver && giver->OwnerCard->BaseCardId() == CardThatGivesDiscardsOnce;
}

// Returns null if the gift is refused, before anything on the card has changed.
SkillBase* AttachSkill(BattleCardBase& card, SkillBuildInfo& info, const AttachedSkill& from,
                       bool isAttachEvolveSkill) {
    // A card that hasn't evolved keeps such a skill in EvolveSkills until it evolves. If it has
    // evolved but EvolveSkills is empty, the skill joins those of the current form instead.
    bool const isForEvolved = isAttachEvolveSkill && !(card.IsEvolution && card.EvolveSkills.Empty());
    auto& skills = isForEvolved ? card.EvolveSkills : card.Skills();
    auto* creator = from.CreatorSkill.Get();
    if (IsRefused(skills, info, creator)) return nullptr;
    auto& skill = CreateSkill(card, info, skills, true, creator);
    skills.Add(skill);
    auto& record = card.SkillApplyInformation.Remember().AttachedSkillsInfo.Add(from);
    record.Skill = skill;
    if (creator) record.CreatorSkillIndex = creator->OwnerCard->Skills().IndexOf(*creator);
    if (card.IsClass()) SetAndAddPublishedActiveSkillCount(skill);
    card.GetBattle().context->events.card.OnAttachSkill(card, skill);
    // Cleared only after the event, so until then the flag stays as the steps above left it.
    skill.IsNotAssignPublishedActiveSkillCount = false;
    return &skill;
}

// Removes it from both forms, because the card may have changed form since.
void RemoveSkill(BattleCardBase& card, SkillBase& attached) {
    for (auto* skills : {&card.NormalSkills, &card.EvolveSkills}) {
        if (!skills->Has(attached)) continue;
        skills->Remove(attached);
        skills->InitTimingInfo();
    }
    auto const isIt = [&](const AttachedSkill& record) { return record.Skill.Get() == &attached; };
    if (card.SkillApplyInformation.Memory().AttachedSkillsInfo.Count())
        card.SkillApplyInformation.Remember().AttachedSkillsInfo.RemoveFirst(isIt);
}

// Copies the first skill that creatorSkill gave to the card "from". Null if there is none, or if
// AttachSkill refuses the copy.
SkillBase* CloneAttachSkill(BattleCardBase& from, BattleCardBase& to, SkillBase& creatorSkill) {
    for (auto& record : from.SkillApplyInformation.Memory().AttachedSkillsInfo) {
        if (record.CreatorSkill.Get() != &creatorSkill) continue;
        auto& original = *record.Skill;
        AttachedSkill given{nullptr, creatorSkill, record.OwnerCardId};
        given.DuplicateBanNum = creatorSkill.OptionValue().GetLong(ContentKeyword::duplicate_ban_id, 0);
        // The copy gets its own build info, but shares the original's declaration and
        // presentation.
        auto& info = to.GetBattle().Make<SkillBuildInfo>(original.BuildInfo->Declaration, nullptr,
                                                         original.BuildInfo->Presentation);
        // Set only while AttachSkill runs, and cleared again even if that returns null.
        creatorSkill.IsNotAssignPublishedActiveSkillCount = true;
        auto* skill = AttachSkill(to, info, given);
        creatorSkill.IsNotAssignPublishedActiveSkillCount = false;
        // If one list has 3 entries and the other 2, only the first two are carried over.
        if (skill)  // its limits go on where the original's stand
            for (int i = 0; i < std::min(skill->PreprocessList.Count(), original.PreprocessList.Count()); ++i)
                skill->PreprocessList[i].Clone(original.PreprocessList[i], *skill);
        return skill;
    }
    return nullptr;
}
}  // namespace battle
