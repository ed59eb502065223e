// Healing, and changes of damage and healing.
#include <algorithm>

#include "battle/moves/damage.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
namespace {
using enum ContentKeyword;

// Heals all targets first and only then registers their reactions, so every healing reaction
// starts from the state in which the whole group has already been healed.
struct Skill_heal final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        int const amount = GetInt(healing, 0);
        // An amount of -1 ends the run at once, with no visuals, event or log entry. A missing
        // option reads as 0 and does go on through the whole method.
        if (amount == -1) return {};
        auto const& targets = parameter.targetCards;
        auto& queue = parameter.skillProcessor;
        std::vector<int> healed;
        // The visuals of all targets are collected by phase, so that the group plays each phase
        // together instead of one card finishing before the next begins.
        Parallel before, now, after;
        for (auto& card : targets) {
            card.Self().HealingCards.Add(card);
            auto result = card.ApplyHealing(HealParam::Of(amount, *OwnerCard, card), &queue);
            AddSkillHealValue(*OwnerCard, result.HealAmount);
            // Holds one entry per target in target order, because the log and the heal event read
            // this list side by side with the targets.
            healed.push_back(result.HealAmount);
            before.Add(std::move(result.PrehealVfxVfx));
            now.Add(std::move(result.HealVfx));
            after.Add(std::move(result.PosthealVfxVfx));
        }
        // This needs its own loop: registered inside the loop above, the first card's reaction
        // would be queued before the later cards had been healed.
        for (auto& card : targets)
            if (card.Skills().ReactsTo({Timing::OnWhenHealing}))
                queue.Register(CreateProcessInfo(card, {Timing::OnWhenHealing}));
        StartSkillWhenHealingSelfAndOther(Self(), targets, queue);
        if (auto* log = Log()) log->AddLogSkillHeal(targets, healed, *this);
        // Playing order: the phase before healing, the skill's own effect, the healing itself,
        // then the phase after it.
        Sequence all(std::move(before));
        all.Add(CreateSkillEffect(targets));
        all.Add(std::move(now));
        all.Add(std::move(after));
        GetBattle().context->events.player.OnHeal(Self(), *OwnerCard, targets, healed);
        return all;
    }
};

// ---- damage reduction: by an amount, to a maximum, or so that some life remains
struct Skill_damage_cut final : SkillGrant {
    void Created() override { SetDuplicateBanSkillNum(); }
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        // The three numbers are kept as fields because Gives, WriteLog and Fields read them after
        // the options have gone out of scope.
        cut_ = options.GetInt(cut_amount, 0);
        most_ = options.GetInt(cut_clipping, DamageClippingInfo::DAMAGE_MAX_CLIPPING_NULL);
        least_ = options.GetInt(life_lower_limit, -1);
        // Drops the record of an earlier run, so that each run hands out only what it has built
        // itself.
        shared_ = nullptr;
        // A cut wins over a cap and a life limit. With cut_amount 2 and cut_clipping 3, the record
        // holds a cut of 2 and the cap isn't used.
        if (cut_ > 0) {
            auto& info = GetBattle().Make<DamageCutInfo>();
            info.CutAmount = cut_;
            if (options.IsDamageCutOfSkills()) info.Type = DamageCutInfo::DamageType::SKILL;
            shared_ = info;
        } else if (IsCapped() || least_ > 0) {
            // A cap and a life limit share one record. With a life limit of 1 and no cap,
            // ClippingMax keeps the value that means no cap.
            auto& info = GetBattle().Make<DamageClippingInfo>();
            info.ClippingMax = most_;
            info.LifeLowerLimit = least_;
            Bound(cut_clipping_range_max, info._clippingMaxRange, info.IsMaxSelfLife);
            Bound(cut_clipping_range_min, info._clippingMinRange, info.IsMinSelfLife);
            shared_ = info;
        } else {
            // With no cut, cap or positive life limit there is nothing to grant, so the run shows
            // its effect and returns before SkillGrant::Start.
            Vfx shown = CreateSkillEffect(parameter.targetCards);
            GetBattle().context->events.operate.OnShowSkillEffect(*OwnerCard, parameter.targetCards);
            NotifyOfLook(parameter.targetCards);
            return shown;
        }
        return SkillGrant::Start(parameter);
    }
    void Fields(StateHash& h) const override {
        SkillGrant::Fields(h);
        h(cut_, most_, least_);
    }

private:
    // A life limit has no ability of its own: it travels in the DamageMaxClipping record.
    Ability Gives() const override { return cut_ > 0 ? Ability::DamageCut : Ability::DamageMaxClipping; }
    Ability BannedBy() const override { return Ability::DamageCut; }
    GrantInfo* CreateGrantInfo(BattleCardBase&) override { return shared_; }
    void Given(BattleCardBase& card, BuffInfoContainer& container, SkillProcessor&) override {
        // Set only when a leader gives the effect to itself. Buff can be null, so it is tested
        // first.
        if (container.Buff && card.IsClass() && &card == OwnerCard.Get()) container.Buff->IsHiddenClassLogSkill = true;
    }
    // Logs one kind per run, tested in the same order as in Start. A cap of 3 with a life limit of
    // 1 is logged as the cap of 3.
    void WriteLog(IBattleLog& log, const CardList& targets) const override {
        if (cut_ > 0)
            log.AddLogSkillGain(targets, *this, SkillGainType::DamageCut, cut_);
        else if (IsCapped())
            log.AddLogSkillGain(targets, *this, SkillGainType::DamageMaxClipping, most_);
        else
            log.AddLogSkillGain(targets, *this, SkillGainType::LifeLowerLimit, least_);
    }
    bool IsCapped() const { return most_ != DamageClippingInfo::DAMAGE_MAX_CLIPPING_NULL; }
    // The text is either "self_life", which sets the flag and leaves the number alone, or a number
    // to parse. Empty text clears the flag and keeps the number that the record already had.
    void Bound(ContentKeyword option, int& number, bool& isOwnLife) const {
        auto const text = OptionValue().GetString(option);
        isOwnLife = text == "self_life";
        if (!isOwnLife && !text.empty()) number = OptionValue().ParseInt(text);
    }
    int cut_ = 0, most_ = DamageClippingInfo::DAMAGE_MAX_CLIPPING_NULL, least_ = -1;
    Link<GrantInfo> shared_;  // one record for all targets of a run
};

// ---- modifiers of damage and healing, in the order in which they were created
struct ModifierSkill : SkillGrant {
    // The handler is bound to the target and not to the container, since LostWithSkills ends the
    // whole skill and not one card's share.
    void SetOnLoseEvent(BattleCardBase& target, BuffInfoContainer&) override {
        target.OnLoseSkillOneTime.Once<&ModifierSkill::LostWithSkills>(*this, target);
    }

private:
    // One living target that loses its skills stops this skill for all its targets. A dead target
    // changes nothing here.
    Vfx LostWithSkills(BattleCardBase& target, SkillBase*, SkillProcessor* queue, BattleCardBase&) {
        return target.IsDead() ? Vfx() : Stop(queue).main;
    }
};
struct Skill_damage_modifier final : ModifierSkill {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        added_ = options.GetInt(add_damage, 0);
        int const fixed = options.GetInt(set_damage, -1);
        // For set_damage -1 means absent, so 0 is a real value. With add_damage 2 and set_damage 5
        // the addition wins: IsSet is false and Damage is 2.
        if (added_ || fixed != -1) {
            auto& info = GetBattle().Make<battle::DamageModifier>();
            info.DamageType = options.GetString(card_type, SkillOptionValue::OPTION_NULL);
            info.IsUseClass = options.GetString(owner, "all") == "all";
            info.IsSet = !added_;
            info.Damage = added_ ? added_ : fixed;
            info.OrderCount = GetBattle().PublishedDamageModifierCount++;
            info_ = info;
        }
        return info_ ? SkillGrant::Start(parameter) : VfxWithLoading(CreateSkillEffect(parameter.targetCards));
    }

private:
    Ability Gives() const override { return Ability::AddDamage; }
    // All targets share the record made in Start, so they also share one OrderCount.
    GrantInfo* CreateGrantInfo(BattleCardBase&) override { return info_; }
    void WriteLog(IBattleLog& log, const CardList& targets) const override {
        log.AddLogSkillGain(targets, *this, SkillGainType::AddDamage, added_);
    }
    Link<DamageModifier> info_;
    int added_ = 0;
};
struct Skill_heal_modifier final : ModifierSkill {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        added_ = options.GetInt(add_healing, 0);
        fixed_ = options.GetInt(set_healing, -1);
        // The same precedence as for damage: a nonzero addition wins, and set_healing 0 still
        // counts as a modifier.
        return added_ || fixed_ != -1 ? SkillGrant::Start(parameter)
                                      : VfxWithLoading(CreateSkillEffect(parameter.targetCards));
    }

private:
    Ability Gives() const override { return Ability::HealModifier; }
    // Each target gets its own record because OwnerCard names that target. Three targets therefore
    // take three successive order numbers.
    GrantInfo* CreateGrantInfo(BattleCardBase& target) override {
        auto& info = GetBattle().Make<battle::HealModifier>();
        info.OwnerCard = target;
        info.IsSet = !added_;
        info.HealAmount = added_ ? added_ : fixed_;
        info._isTargetSelfClass = OptionValue().GetString(type) == "be_healed";
        info.OrderCount = GetBattle().PublishedHealModifierCount++;
        return &info;
    }
    int added_ = 0, fixed_ = -1;
};
}  // namespace

std::span<const SkillRow> HealingSkills() {
    // Static storage keeps the rows alive after the return, as the span only points at them.
    static constexpr SkillRow rows[] = {
        {SkillKeyword::heal, MakeSkill<Skill_heal>},
        {SkillKeyword::damage_cut, MakeSkill<Skill_damage_cut>},
        {SkillKeyword::damage_modifier, MakeSkill<Skill_damage_modifier>, {.changesLook = false}},
        {SkillKeyword::heal_modifier,
         MakeSkill<Skill_heal_modifier>,
         {.gain = SkillGainType::HealModifier, .isShownOnTargets = false, .changesLook = false}},
    };
    return rows;
}
}  // namespace battle
