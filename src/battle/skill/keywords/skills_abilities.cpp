// Keywords that give an ability to each target.
#include <algorithm>

#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// ---- shared by all of them
void StartSkillsWhenAttached(SkillBase& skill, BattleCardBase& target, SkillProcessor& queue) {
    // Nothing runs here. The reacting skills are only put in the queue, and a target without a
    // skill for this timing costs no process info. The event carries the giving skill and the
    // target, so their conditions can look at both.
    constexpr TimingMask timing{Timing::OnWhenAttachAbility};
    if (!target.Skills().ReactsTo(timing)) return;
    SkillConditionCheckerOption event;
    event.AttachingAbility = {&skill, {&target}};
    queue.Register(CreateProcessInfo(target, timing, event));
}

BuffInfoContainer& AddListed(SkillBase& skill, BattleCardBase& target) {
    auto const& owner = *skill.OwnerCard;
    auto& line = skill.CreateBuffInfo(owner.BaseCardId(), owner.BaseParameter->NormalCardId);
    // The line is cut loose from its giver before it enters the target's list. IsPlayer is false
    // whichever side gave it.
    line.OwnerCard = nullptr;
    line.IsPlayer = false;
    line.DivergenceId = "";
    target.BuffInfoList.Add(line);
    if (target.IsClass()) skill.UpdateClassBuff(target);
    auto& container = skill.AddContainer(target);
    // Links the container to the line, because Given() may still change the line through
    // container.Buff.
    container.Buff = line;
    return container;
}

// "5" splits into one part, so the number is "5" and the self flag stays false. "self_skill:5"
// splits into two: the first sets the flag, the last is the number. Without the option both fields
// keep their defaults and nothing is banned.
void SkillGrant::SetDuplicateBanSkillNum() {
    auto const ban = GetOption(ContentKeyword::duplicate_ban);
    if (ban.empty()) return;
    auto const parts = Split(ban, ':');
    IsDuplicateBanSelfSkill = parts[0] == "self_skill";
    DuplicateBanSkillNum = parts.back();
}
// Start() calls this once before its loop, so abilities given in a run don't ban later targets of
// that same run.
CardList SkillGrant::WithoutBanned(const CardList& targets) const {
    CardList cards = targets;
    if (!DuplicateBanSkillNum.Empty())
        cards.Keep([&](const BattleCardBase& card) {
            // Only abilities with a record can ban. Where CreateGrantInfo() returns null, the
            // number is stored nowhere and this finds no match. With "self_skill:5", a record from
            // card A blocks A's next grant but not one from card B.
            return !card.SkillApplyInformation.AnyInfo<GrantInfo>(BannedBy(), [&](const GrantInfo& info) {
                return info.DuplicateBanSkillNum == std::string_view(DuplicateBanSkillNum) &&
                       (!IsDuplicateBanSelfSkill || info.OwnerCard.Get() == OwnerCard.Get());
            });
        });
    return cards;
}
// For each target: make the record, give the ability, add a container, then let the subclass and
// the target's own skills react. Log, effects and notifications follow once for the whole list.
VfxWithLoading SkillGrant::Start(CallParameter& parameter) {
    auto& queue = parameter.skillProcessor;
    auto const targets = WithoutBanned(parameter.targetCards);
    Sequence oneByOne;
    Parallel together;
    for (auto& card : targets) {
        auto* info = CreateGrantInfo(card);
        if (info) {
            // A subclass may have set another owner in CreateGrantInfo(), which must be kept.
            if (!info->OwnerCard) info->OwnerCard = OwnerCard;
            info->Skill = *this;
            info->DuplicateBanSkillNum = DuplicateBanSkillNum;
        }
        // Ask before Give(), since afterwards the card has the ability in any case. The icon is
        // then rebuilt only for a card that didn't have it.
        bool const isNew = Traits().hasIcon && !card.SkillApplyInformation.Has(Gives());
        Vfx given = Give(card, Gives(), info, &queue);
        if (isNew) together.Add(GetBattle().context->View(card).InitializeBattleCardIcon(card));
        auto& container = Traits().isAlwaysListed ? AddListed(*this, card) : AddBuffInfo(card);
        // Stop() reads the record from here to take back exactly this grant. It is null for
        // abilities without records.
        container.Grant = info;
        SetOnLoseEvent(card, container);
        // Comes after the container has its record and lose event, because overrides use the
        // container.
        Given(card, container, queue);
        if (Traits().triggersTargets) StartSkillsWhenAttached(*this, card, queue);
        if (Traits().isOneByOne)
            oneByOne.Add(std::move(given));
        else
            together.Add(std::move(given));
    }
    if (auto* log = Log(); log && !targets.Empty()) WriteLog(*log, targets);
    Vfx own = Traits().hasOwnEffect ? CreateSkillEffect(targets) : Vfx();
    Sequence all;
    // One by one, the abilities come first and the skill's own effect last. Otherwise the own
    // effect plays first, then all abilities together.
    if (Traits().isOneByOne) {
        all = std::move(oneByOne);
        all.Add(std::move(own));
    } else {
        all.Add(std::move(own));
        all.Add(std::move(together));
    }
    // Only one of the two NotifyOfLook() calls runs: before OnShowSkillEffect for keywords that
    // change attacks, after it for the others.
    if (Traits().changesAttack) NotifyOfLook(targets, true);
    if (Traits().isShownOnTargets) GetBattle().context->events.operate.OnShowSkillEffect(*OwnerCard, targets);
    if (!Traits().changesAttack) NotifyOfLook(targets);
    return all;
}
void SkillGrant::WriteLog(IBattleLog& log, const CardList& targets) const {
    if (Traits().gain != SkillGainType::Null) log.AddLogSkillGain(targets, *this, Traits().gain, 0);
}
void SkillGrant::NotifyOfLook(const CardList& cards, bool useRecordAttackEffect) const {
    if (Traits().changesLook)
        GetBattle().context->events.operate.OnUpdateSkillEffect(
            *OwnerCard, cards, {Traits().changesAttack, useRecordAttackEffect, Traits().isCantAttackSkill});
}
VfxWithLoading SkillGrant::Stop(SkillProcessor* queue) {
    Parallel all = SkillBase::Stop(queue).main;
    // Pointers are collected first, because Forget() in the loop below would disturb a walk over
    // BuffInfoContainers.
    std::vector<BuffInfoContainer*> given;
    for (auto& container : BuffInfoContainers) given.push_back(&container);
    CardList cards;
    for (auto* container : given) {
        auto& card = *container->TargetCard;
        cards.Add(card);
        auto* const info = container->Grant.Get();  // a later run may have given another ability
        // Ability::Count means that the record names no ability. Then, as without a record,
        // Gives() decides.
        all.Add(Deprive(card, info && info->Kind != Ability::Count ? info->Kind : Gives(), info, queue));
        if (Traits().hasIcon) all.Add(GetBattle().context->View(card).InitializeBattleCardIcon(card));
        // Must stay last in the loop, after the card and the record have been read from the
        // container.
        Forget(*container);
    }
    NotifyOfLook(cards);
    return Vfx(std::move(all));
}
void SkillGrant::SetOnLoseEvent(BattleCardBase& target, BuffInfoContainer& container) {
    // The container is bound to the event, so Lost() knows which grant to forget when one skill
    // has several targets.
    target.OnLoseSkillOneTime.Once<&SkillGrant::Lost>(*this, container);
}
// Unlike Stop(), this passes no record: it takes the ability named by Loses() as a whole, not just
// this skill's grant.
Vfx SkillGrant::Lost(BuffInfoContainer& container, SkillBase*, SkillProcessor* queue, BattleCardBase& card) {
    Forget(container);
    return ForceDeprive(card, Loses(), queue);
}
void SkillGrant::Fields(StateHash& h) const {
    // Both fields decide which targets a later run accepts, so they belong to the hashed state.
    SkillBase::Fields(h);
    h(DuplicateBanSkillNum, IsDuplicateBanSelfSkill);
}

// ---- the keywords
namespace {
using enum SkillGainType;

// Record needs a type other than GrantInfo, or no record is made and the ban can't match. `this->`
// is required because the base class depends on template parameters.
template <Ability A, class Record>
struct WithBan final : SkillGrantOf<A, Record> {
    void Created() override { this->SetDuplicateBanSkillNum(); }
};
using Skill_guard = WithBan<Ability::Guard, GuardInfo>;
using Skill_rush = WithBan<Ability::Rush, RushInfo>;

struct Skill_sneak final : SkillGrantOf<Ability::Sneak> {  // ends when the card attacks or deals damage
    void Given(BattleCardBase& card, BuffInfoContainer& container, SkillProcessor&) override {
        card.OnAfterAddDamage.Once<&Skill_sneak::Reveal>(*this, container);
    }
    Vfx Reveal(BuffInfoContainer& container) {
        // Read the card before Forget(), as the container shouldn't be used after it.
        auto& card = *container.TargetCard;
        Forget(container);
        return ForceDeprive(card, Ability::Sneak);
    }
};

struct Skill_shield final : SkillGrant {
    // A missing or unknown type falls through to ShieldAll.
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
        // Hides the line only when a leader shields itself; a shield from another card stays
        // visible.
        if (container.Buff && card.IsClass() && &card == OwnerCard.Get()) container.Buff->IsHiddenClassLogSkill = true;
    }
    // The gain depends on the option, so the keyword's row leaves `gain` unset and the base
    // version would write nothing.
    void WriteLog(IBattleLog& log, const CardList& targets) const override {
        log.AddLogSkillGain(targets, *this, OptionValue().GetShieldSkillGainType(ContentKeyword::type), 0);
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
        // The owner is the target here, not the giver. Start() keeps it, since it fills in only an
        // empty owner.
        info.OwnerCard = target;
        info.Read(OptionValue().GetString(ContentKeyword::type), *this);
        return &info;
    }
};
}  // namespace

std::span<const SkillRow> AbilitySkills() {
    using enum SkillKeyword;
    // Static, so the returned span stays valid. Traits left out of a row keep their defaults, and
    // those named must follow the order of declaration in SkillTraits.
    static constexpr SkillRow rows[] = {
        {guard, MakeSkill<Skill_guard>, {.gain = Guard, .triggersTargets = true}},
        {rush,
         MakeSkill<Skill_rush>,
         {.gain = Rush, .isOneByOne = true, .triggersTargets = true, .changesAttack = true}},
        {quick,
         MakeSkill<SkillGrantOf<Ability::Quick>>,
         {.gain = Quick, .isOneByOne = true, .triggersTargets = true, .changesAttack = true}},
        {killer, MakeSkill<SkillGrantOf<Ability::Killer>>, {.gain = Killer, .hasIcon = true}},
        {drain, MakeSkill<SkillGrantOf<Ability::Drain>>, {.gain = Drain, .hasIcon = true}},
        {sneak, MakeSkill<Skill_sneak>, {.gain = Sneak}},
        {shield, MakeSkill<Skill_shield>},
        {ignore_guard, MakeSkill<SkillGrantOf<Ability::IgnoreGuard>>, {.gain = IgnoreGuard, .changesLook = false}},
        {independent, MakeSkill<SkillGrantOf<Ability::Independent>>, {.gain = Independent, .isShownOnTargets = false}},
        {indestructible, MakeSkill<SkillGrantOf<Ability::Indestructible>>, {.gain = Indestructible}},
        {untouchable, MakeSkill<Skill_untouchable>, {.gain = Untouchable}},
        {not_be_attacked, MakeSkill<Skill_not_be_attacked>, {.gain = NotBeAttacked}},
    };
    return rows;
}
}  // namespace battle
