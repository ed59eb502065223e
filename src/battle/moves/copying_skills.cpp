// A card copies or steals skills of another card, or loses its own.
#include "battle/moves/copying_skills.h"

#include <algorithm>
#include <cctype>

#include "battle/rule_types.h"
#include "battle/skill/run/skill_processor.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
// Ties the two forms of a kind together: the word is compared with the timing text of
// declarations, and the Timing is what finished skills react to.
struct CopyKind {
    std::string_view word;
    Timing timing;
};
// Keep the words in lower case, because FindKind lowers only the text it is given.
constexpr CopyKind Kinds[] = {{"when_attack", Timing::OnBeforeAttackStart},
                              {"when_destroy", Timing::OnWhenDestroyStart},
                              {"when_fight", Timing::OnWhenFightStart}};
const CopyKind* FindKind(std::string_view word) {
    // "When_Attack" therefore finds "when_attack". The cast is needed because std::tolower is
    // undefined for negative char values.
    auto const same = [](char a, char b) { return a == std::tolower(static_cast<unsigned char>(b)); };
    for (auto const& kind : Kinds)
        if (std::ranges::equal(kind.word, word, same)) return &kind;
    return nullptr;
}
using Infos = Vec<Link<SkillBuildInfo>>;

// A card that dies keeps its copied skills. A card that leaves the board alive loses them.
void LoseCopied(BattleCardBase& card, SkillBuildInfo& taken, bool, SkillProcessor*) {
    if (card.IsDead()) return;
    // TakeDeclarations may have added it to both lists, so both are cleaned.
    card.NormalSkillBuildInfos.Remove(taken);
    card.EvolveSkillBuildInfos.Remove(taken);
}
std::vector<SkillBuildInfo*> TakeDeclarations(BattleCardBase& card, BattleCardBase& target, const CopyKind& kind,
                                              bool isEvolution, bool isRemain) {
    auto& source = isEvolution ? target.EvolveSkillBuildInfos : target.NormalSkillBuildInfos;
    auto const isOfKind = [&](const SkillBuildInfo& info) { return info.Declaration->timing == kind.word; };
    // Collected before anything is added, so the loop doesn't run over a list that it is growing,
    // even if card and target are the same.
    std::vector<SkillBuildInfo*> taken;
    for (auto& info : source)
        if (isOfKind(info)) taken.push_back(&info);
    // An evolved target without a matching evolved declaration falls back to its normal ones. The
    // call passes false for isEvolution, so it can't repeat a second time.
    if (taken.empty() && isEvolution) return TakeDeclarations(card, target, kind, false, isRemain);
    for (auto* info : taken) {
        card.NormalSkillBuildInfos.Add(*info);
        // A card without evolved declarations keeps that list empty and gets the skill in the
        // normal list alone.
        if (!card.EvolveSkillBuildInfos.Empty()) card.EvolveSkillBuildInfos.Add(*info);
        // The first owner stays. If a skill goes from A to B and then to C, it still names A, and
        // GetCopiedCardList reports A.
        if (!info->PreviousSkillOwner) info->PreviousSkillOwner = target;
        card.OnRemoveFromInPlayAfterOneTime.Once<&LoseCopied>(card, *info);
    }
    if (!isRemain) source.RemoveAll(isOfKind);
    return taken;
}

// Creates the card's skills again from its current declarations. It keeps built-in skills (spell charge first,
// countdown last), and lasting skills that have started, because only they can take back what they gave.
void Recreate(BattleCardBase& card, const Infos& infos, SkillCollectionBase& skills) {
    // Remembers the old skills before the list is cleared, so that the ones worth keeping can be
    // put back.
    std::vector<SkillBase*> before;
    for (auto& skill : skills) before.push_back(&skill);
    skills.Clear();
    auto const addBuiltIn = [&] {
        // Built-in means neither attached nor made from one of the declarations. Attached skills
        // are dropped here; CombineVirtualCardSkill puts them back.
        for (auto* skill : before)
            if (!skill->IsAttachedSkill && !infos.Has(*skill->BuildInfo)) skills.Add(*skill);
    };
    if (card.IsSpell()) addBuiltIn();
    for (auto& info : infos) {
        // With a started lasting skill A and another skill B, the existing object of A is used
        // again and B is created anew.
        auto const lasts = std::ranges::find_if(
            before, [&](auto* skill) { return skill->BuildInfo.Get() == &info && skill->IsStopTiming(); });
        skills.Add(lasts != before.end() ? **lasts : CreateSkill(card, info, skills));
    }
    if (!card.IsSpell()) addBuiltIn();
}
void DropEvolutionEndStop(SkillCollectionBase& skills) {
    auto const isIt = [](const SkillPreprocessBase& p) { return p.Word == ContentKeyword::evolution_end_stop; };
    for (auto& skill : skills) {
        skill.PreprocessList.RemoveAll(isIt);
        skill.ConditionCheckerList.RemoveAll(isIt);
    }
}
void CombineVirtualCardSkill(BattleCardBase& card) {
    card.IsSkillLost = false;
    Recreate(card, card.NormalSkillBuildInfos, card.NormalSkills);
    Recreate(card, card.EvolveSkillBuildInfos, card.EvolveSkills);
    DropEvolutionEndStop(card.EvolveSkills);
    // Has to follow the rebuild, since it depends on whether any evolved skills came out of it.
    card.IsEvolveSkills = card.IsEvolution && !card.EvolveSkills.Empty();
    for (auto& attached : card.SkillApplyInformation.Memory().AttachedSkillsInfo) {
        // An attached skill comes back only while its creator exists and still holds buff info for
        // this card. The check below keeps it from being added twice.
        if (!attached.CreatorSkill || !attached.CreatorSkill->GetBuffInfo(card)) continue;
        if (!card.Skills().Has(*attached.Skill)) card.Skills().Add(*attached.Skill);
        attached.Skill->IsNotAssignPublishedActiveSkillCount = false;
    }
}

void MarkAsCopied(BuffInfoContainer& container, const SkillBase& creator, CopySkillInfo& result) {
    if (!container.Buff) return;  // null if a lasting skill gives something to its own card, which isn't shown
    auto& buff = *container.Buff;
    buff.IsCopied = true;
    buff.IsCopiedEvolutionSkill = creator.OwnerCard->EvolveSkills.Has(creator);
    buff.PreviousOwner = creator.OwnerCard;
    result.AttachBuffs.push_back(&buff);
}
void CopyAttached(BattleCardBase& card, BattleCardBase& target, SkillBase& creator, CopySkillInfo& result) {
    // If no clone can be made, nothing is recorded either.
    auto* skill = CloneAttachSkill(target, card, creator);
    if (!skill) return;
    auto& battle = card.GetBattle();
    auto const* original = creator.GetBuffInfo(target);
    // The copied container still shares its Buff with the target's. The branch below gives it a
    // Buff of its own, so that changes for this card don't reach the target, and enters both by
    // hand.
    auto& container = original ? battle.Make<BuffInfoContainer>(*original) : creator.AddBuffInfo(card);
    container.TargetCard = card;
    container.AttachSkill = skill;
    if (original) {
        creator.BuffInfoContainers.Add(container);
        if (container.Buff) {
            container.Buff = battle.Make<BuffInfo>(*container.Buff);
            container.Buff->TargetCard = nullptr;
            container.Buff->SpecialSkillInfo = nullptr;
            card.BuffInfoList.Add(*container.Buff);
        }
    }
    MarkAsCopied(container, creator, result);
}
void RobAttached(BattleCardBase& card, BattleCardBase& target, const AttachedSkill& attached, CopySkillInfo& result) {
    // CopySkill skips records without a creator, so the pointer is set here.
    auto& creator = *attached.CreatorSkill;
    auto* skill = AttachSkill(card, *attached.Skill->BuildInfo, attached);
    RemoveSkill(target, *attached.Skill);
    auto* container = creator.GetBuffInfo(target);
    // The creator has no record for the target, so a new one is made and entered with the creator,
    // as if it had been there.
    if (!container) {
        container = &card.GetBattle().Make<BuffInfoContainer>();
        container->Buff =
            creator.CreateBuffInfo(creator.OwnerCard->BaseCardId(), creator.OwnerCard->BaseParameter->NormalCardId);
        creator.BuffInfoContainers.Add(*container);
    }
    // The target has lost the skill by now, even though the card couldn't take it. The record then
    // has no holder and is dropped.
    if (!skill) return creator.Forget(*container);
    container->TargetCard = card;
    container->AttachSkill = skill;
    if (container->Buff) {
        // The buff changes cards together with the skill, so it is listed under the new holder.
        target.BuffInfoList.Remove(*container->Buff);
        card.BuffInfoList.Add(*container->Buff);
    }
    MarkAsCopied(*container, creator, result);
}
}  // namespace

CardList GetCopiedCardList(const BattleCardBase& card) {
    CardList cards;
    for (auto* infos : {&card.NormalSkillBuildInfos, &card.EvolveSkillBuildInfos})
        for (auto& info : *infos)
            if (info.PreviousSkillOwner) cards.AddDistinct(*info.PreviousSkillOwner);
    return cards;
}

// With isRemain the target keeps its skills, otherwise they are taken from it. An unknown kind
// finds no skills, but the card is still rebuilt and its icon set up again.
CopySkillInfo CopySkill(BattleCardBase& card, BattleCardBase& target, std::string_view copyKind, bool isRemain) {
    CopySkillInfo result;
    auto const* kind = FindKind(copyKind);
    // Both lists are copies made up front, because the steps below remove skills from the target.
    std::vector<SkillBase*> skills;
    std::vector<AttachedSkill> attached;
    if (kind) {
        for (auto& skill : target.Skills())
            if (skill.ReactsTo(kind->timing)) skills.push_back(&skill);
        for (auto& record : target.SkillApplyInformation.Memory().AttachedSkillsInfo)
            if (record.Skill->ReactsTo(kind->timing)) attached.push_back(record);
    }
    // Must be read before the skills are removed. The first one found decides for the whole
    // result.
    result.IsEvolutionSkill = !skills.empty() && target.EvolveSkills.Has(*skills[0]);
    bool isDeclared = false;
    for (auto* skill : skills) {
        // Attached skills have no declaration on the target and are handled further down. One
        // skill that isn't attached is enough to take the declarations.
        isDeclared |= !skill->GetAttachSkill();
        if (isRemain) continue;
        // The target hasn't evolved yet, so the same skill is also removed from its evolved list.
        // Otherwise it would get the skill back by evolving.
        if (!target.IsEvolution) {
            std::vector<SkillBase*> same;
            for (auto& other : target.EvolveSkills)
                if (other.IsSameSkill(*skill)) same.push_back(&other);
            for (auto* other : same) target.EvolveSkills.Remove(*other);
        }
        target.Skills().Remove(*skill);
    }
    std::vector<SkillBuildInfo*> taken;
    if (isDeclared) taken = TakeDeclarations(card, target, *kind, target.IsEvolution, isRemain);

    // The card's effects stop before its skills are rebuilt, and start again once the new ones are
    // in place.
    Sequence all = AllSkillEffectStop(card);
    // Must run before the attached skills are copied, because the rebuild clears both skill lists.
    CombineVirtualCardSkill(card);
    for (auto const& record : attached) {
        if (!record.CreatorSkill) continue;
        if (isRemain)
            CopyAttached(card, target, *record.CreatorSkill, result);
        else
            RobAttached(card, target, record, result);
    }
    // Both cards can have changed, so the timing info of all four lists is set up again after the
    // last addition or removal.
    for (auto* one : {&target, &card})
        for (auto* list : {&one->NormalSkills, &one->EvolveSkills}) list->InitTimingInfo();
    SetAndAddPublishedActiveSkillsCount(card.NormalSkills);
    SetAndAddPublishedActiveSkillsCount(card.EvolveSkills);

    auto& context = *card.GetBattle().context;
    all.Add(context.View(target).InitializeBattleCardIcon(target));
    all.Add(context.View(card).InitializeBattleCardIcon(card));
    all.Add(AllSkillEffectRestart(card));
    context.events.card.OnCopySkillComplete(card);
    for (auto& skill : card.Skills()) {
        bool const isCopying = IsKind(skill, SkillKeyword::copy_skill) || IsKind(skill, SkillKeyword::rob_skill);
        // The rebuild may have replaced the copying skill by a new object, so the result names the
        // first one for this kind on the rebuilt card.
        if (!result.NewCopySkill && isCopying && kind && skill.GetOption(ContentKeyword::ability) == kind->word)
            result.NewCopySkill = &skill;
        if (std::ranges::find(taken, skill.BuildInfo.Get()) != taken.end()) result.CopiedSkillList.push_back(&skill);
    }
    result.Vfx = std::move(all);
    return result;
}

Vfx LoseSkill(BattleCardBase& card, SkillBase* lostSkill, SkillProcessor* queue) {
    auto& context = *card.GetBattle().context;
    card.IsSkillLost = true;
    // Becomes 1 if the card still had all its attacks, otherwise 0. With a maximum of 2, a count
    // of 2 gives 1 and a count of 1 gives 0. It is read before the skills and their information
    // are gone.
    card.AttackableCount = card.AttackableCount >= card.MaxAttackableCount();
    card.NormalSkills.Clear();
    card.EvolveSkills.Clear();
    // The declarations go as well, or a later rebuild would create the skills again.
    card.NormalSkillBuildInfos.Clear();
    card.EvolveSkillBuildInfos.Clear();
    Parallel lost = AllSkillEffectStop(card);
    InitializeInformationWithoutLifeOffenseModifier(card, false);
    lost.Add(card.OnLoseSkillOneTime(lostSkill, queue, card));
    // Cleared after the call, so these callbacks don't run for a second loss.
    card.OnLoseSkillOneTime.Clear();
    // Keeps just the buffs from powerup and power_down skills. A buff without a source skill is
    // removed too.
    card.BuffInfoList.RemoveAll([](const BuffInfo& buff) {
        return !buff.SkillFrom ||
               !(IsKind(*buff.SkillFrom, SkillKeyword::powerup) || IsKind(*buff.SkillFrom, SkillKeyword::power_down));
    });
    lost.Add(context.View(card).InitializeBattleCardIcon(card));
    card.IsSummonDrunkenness = card.IsFirstTurn;
    Sequence all = Vfx(std::move(lost));
    all.Add(AllSkillEffectRestart(card));
    // A virtual battle skips this display step. The callback holds the card through a Ptr, because
    // it may run after this function has returned.
    if (!card.GetBattle().IsVirtualBattle)
        all.Add(InstantVfx::Create(
            [card = Ptr<BattleCardBase>(card)] { card->GetBattle().context->View(*card).UpdateCanAttackEffect(); }));
    return all;
}
}  // namespace battle
