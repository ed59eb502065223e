// Keywords that give an ability or a state to each target.
#include <algorithm>

#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"

namespace battle {
// ---- the frame
void TellOfAttachedAbility(SkillBase& skill, BattleCardBase& target, SkillProcessor& queue) {
    constexpr TimingMask timing{Timing::OnWhenAttachAbility};
    if (!target.Skills().Answers(timing)) return;
    SkillConditionCheckerOption event;
    event.AttachingAbility = {&skill, {&target}};
    queue.Register(CreateProcessInfo(target, timing, event));
}

void SkillGrant::SetDuplicateBanSkillNum() {
    auto const ban = GetOption(ContentKeyword::duplicate_ban);
    if (ban.empty()) return;
    auto const parts = Split(ban, ':');
    IsDuplicateBanSelfSkill = parts[0] == "self_skill";
    DuplicateBanSkillNum = parts.back();
}
CardList SkillGrant::WithoutBanned(const CardList& targets) const {
    CardList cards = targets;
    if (!DuplicateBanSkillNum.Empty())
        cards.Keep([&](const BattleCardBase& card) {
            return !card.SkillApplyInformation.AnyInfo<GrantInfo>(Gives(), [&](const GrantInfo& info) {
                return info.DuplicateBanSkillNum == DuplicateBanSkillNum &&
                       (!IsDuplicateBanSelfSkill || info.OwnerCard.Get() == OwnerCard.Get());
            });
        });
    return cards;
}
VfxWithLoading SkillGrant::Start(CallParameter& parameter) {
    auto& queue = parameter.skillProcessor;
    auto const targets = WithoutBanned(parameter.targetCards);
    Sequence oneByOne;
    Parallel together;
    for (auto& card : targets) {
        auto* info = CreateGrantInfo(card);
        if (info) {
            if (!info->OwnerCard) info->OwnerCard = OwnerCard;
            info->Skill = *this;
            info->DuplicateBanSkillNum = DuplicateBanSkillNum;
        }
        bool const isNew = HasIcon() && !card.SkillApplyInformation.Has(Gives());
        Vfx given = Give(card, Gives(), info, &queue);
        if (isNew) together.Add(GetBattle().context->View(card).InitializeBattleCardIcon(card));
        auto& container = AddBuffInfo(card);
        container.Grant = info;
        SetOnLoseEvent(card, container);
        Given(card, container, queue);
        if (IsTold()) TellOfAttachedAbility(*this, card, queue);
        if (IsOneByOne())
            oneByOne.Add(std::move(given));
        else
            together.Add(std::move(given));
    }
    Sequence all;
    if (IsOneByOne()) {
        all = std::move(oneByOne);
        all.Add(CreateSkillEffect(targets));
    } else {
        all.Add(CreateSkillEffect(targets));
        all.Add(std::move(together));
    }
    if (ChangesAttack()) TellOfLook(targets, true);
    if (IsShownOnTargets()) GetBattle().context->events.operate.OnShowSkillEffect(*OwnerCard, targets);
    if (!ChangesAttack()) TellOfLook(targets, false);
    return all;
}
void SkillGrant::TellOfLook(const CardList& cards, bool useRecordAttackEffect) const {
    if (ChangesLook())
        GetBattle().context->events.operate.OnUpdateSkillEffect(*OwnerCard, cards, ChangesAttack(),
                                                                useRecordAttackEffect);
}
VfxWithLoading SkillGrant::Stop(SkillProcessor* queue) {
    Parallel all = SkillBase::Stop(queue).main;
    std::vector<BuffInfoContainer*> given;
    for (auto& container : BuffInfoContainers) given.push_back(&container);
    CardList cards;
    for (auto* container : given) {
        auto& card = *container->TargetCard;
        cards.Add(card);
        all.Add(Deprive(card, Gives(), container->Grant, queue));
        if (HasIcon()) all.Add(GetBattle().context->View(card).InitializeBattleCardIcon(card));
        Forget(*container);
    }
    TellOfLook(cards, false);
    return Vfx(std::move(all));
}
void SkillGrant::SetOnLoseEvent(BattleCardBase& target, BuffInfoContainer& container) {
    target.OnLoseSkillOneTime.Once<&SkillGrant::Lost>(*this, container);
}
Vfx SkillGrant::Lost(BuffInfoContainer& container, SkillBase*, SkillProcessor* queue, BattleCardBase& card) {
    Forget(container);
    return ForceDeprive(card, Gives(), queue);
}
void SkillGrant::Fields(StateHash& h) const {
    SkillBase::Fields(h);
    h(DuplicateBanSkillNum, IsDuplicateBanSelfSkill);
}

// ---- the keywords
namespace {
struct Skill_guard final : SkillGrantOf<Ability::Guard> {
    void Created() override { SetDuplicateBanSkillNum(); }
    GrantInfo* CreateGrantInfo(BattleCardBase&) override { return &GetBattle().Make<GuardInfo>(); }
    bool IsTold() const override { return true; }
};
struct Skill_rush final : SkillGrantOf<Ability::Rush> {
    void Created() override { SetDuplicateBanSkillNum(); }
    GrantInfo* CreateGrantInfo(BattleCardBase&) override { return &GetBattle().Make<RushInfo>(); }
    bool IsTold() const override { return true; }
    bool IsOneByOne() const override { return true; }
    bool ChangesAttack() const override { return true; }
};
struct Skill_quick final : SkillGrantOf<Ability::Quick> {
    bool IsTold() const override { return true; }
    bool IsOneByOne() const override { return true; }
    bool ChangesAttack() const override { return true; }
};
template <Ability A>
struct WithIcon final : SkillGrantOf<A> {
    bool HasIcon() const override { return true; }
};
using Skill_killer = WithIcon<Ability::Killer>;
using Skill_drain = WithIcon<Ability::Drain>;
struct Skill_ignore_guard final : SkillGrantOf<Ability::IgnoreGuard> {
    bool ChangesLook() const override { return false; }
};
struct Skill_independent final : SkillGrantOf<Ability::Independent> {
    bool IsShownOnTargets() const override { return false; }
};
using Skill_indestructible = SkillGrantOf<Ability::Indestructible>;

struct Skill_sneak final : SkillGrantOf<Ability::Sneak> {  // until its holder attacks or deals damage
    void Given(BattleCardBase& card, BuffInfoContainer& container, SkillProcessor&) override {
        card.OnAfterAddDamage.Once<&Skill_sneak::Seen>(*this, container);
    }
    Vfx Seen(BuffInfoContainer& container) {
        auto& card = *container.TargetCard;
        Forget(container);
        return ForceDeprive(card, Ability::Sneak);
    }
};

struct Skill_shield final : SkillGrant {
    Ability Gives() const override {
        auto const type = GetOption(ContentKeyword::type);
        return type == "skill"    ? Ability::ShieldSkill
               : type == "spell"  ? Ability::ShieldSpell
               : type == "attack" ? Ability::ShieldAttack
                                  : Ability::ShieldAll;
    }
    GrantInfo* CreateGrantInfo(BattleCardBase&) override {
        auto& info = GetBattle().Make<ShieldInfo>();
        info.preProcesses = PreprocessList;
        return &info;
    }
    void Given(BattleCardBase& card, BuffInfoContainer& container, SkillProcessor&) override {
        if (container.Buff && card.IsClass() && &card == OwnerCard.Get()) container.Buff->IsHiddenClassLogSkill = true;
    }
};
struct Skill_untouchable final : SkillGrant {
    Ability Gives() const override {
        return GetOption(ContentKeyword::type) == "spell" ? Ability::UntouchableBySpell : Ability::Untouchable;
    }
};
struct Skill_not_be_attacked final : SkillGrantOf<Ability::NotBeAttacked> {
    GrantInfo* CreateGrantInfo(BattleCardBase& target) override {
        auto& info = GetBattle().Make<NotBeAttackedInfo>();
        info.OwnerCard = target;
        info.Read(OptionValue().GetString(ContentKeyword::type), *this);
        return &info;
    }
};
}  // namespace

std::span<const SkillRow> AbilitySkills() {
    static constexpr SkillRow rows[] = {
        {SkillKeyword::guard, MakeSkill<Skill_guard>},
        {SkillKeyword::rush, MakeSkill<Skill_rush>},
        {SkillKeyword::quick, MakeSkill<Skill_quick>},
        {SkillKeyword::killer, MakeSkill<Skill_killer>},
        {SkillKeyword::drain, MakeSkill<Skill_drain>},
        {SkillKeyword::sneak, MakeSkill<Skill_sneak>},
        {SkillKeyword::shield, MakeSkill<Skill_shield>},
        {SkillKeyword::ignore_guard, MakeSkill<Skill_ignore_guard>},
        {SkillKeyword::independent, MakeSkill<Skill_independent>},
        {SkillKeyword::indestructible, MakeSkill<Skill_indestructible>},
        {SkillKeyword::untouchable, MakeSkill<Skill_untouchable>},
        {SkillKeyword::not_be_attacked, MakeSkill<Skill_not_be_attacked>},
    };
    return rows;
}
}  // namespace battle
