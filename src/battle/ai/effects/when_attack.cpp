/*
 * Handles the tags around an attack in three stages: registering what acts before the damage,
 * forecasting what those tags would do, and registering what follows. Registration puts actions
 * into processes of the attack's situation, while the forecasts walk the same tag families and
 * collect damage, barriers and buffs in local or caller-owned records. Buffs for an attack on a
 * leader are calculated ahead and later found again by the tag's hash. Many functions use the
 * attack's Actor without testing it, so callers need a complete attack.
 */
#include "battle/ai/effects/effect_values.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_occasions.h"

namespace battle::ai {
using Word = AIScriptTokenArgType;

// ---- tags that act before the damage
bool HasClashTag(const AIVirtualCard& card) { return card.Tags.HasAnyTag(ClashTagTypes); }
static bool IsAttackerOf(const AISituationInfo& attack, const AIVirtualCard& card) {
    return attack.Actor && attack.Actor->IsSameCard(card);
}
// Clash tags act for both fighters, but not in an attack on a leader. AttackQuick always acts for both. All other tags
// only act for the attacker.
static bool IsActingNow(const AIPlayTag& tag, AIVirtualCard& owner, AISituationInfo& attack, const PlayPtn& playPtn) {
    // AttackTarget is read without a null test, so AreFightersAlive must have passed first, as it
    // has in RegisterAttackTags.
    bool const isActing = ClashTagTypes.Has(tag.Type)
                              ? attack.AttackTarget->IsUnit
                              : tag.Type == AIPlayTagType::AttackQuick || IsAttackerOf(attack, owner);
    if (!isActing) return false;
    return tag.CheckCondition(&owner, playPtn, owner.SelfField(), &attack);
}
// Also false when the situation isn't an attack or a fighter is missing, so after a true result
// both pointers can be used.
static bool AreFightersAlive(const AISituationInfo& attack) {
    return attack.IsAttack() && attack.Actor && attack.AttackTarget && !attack.Actor->IsDead &&
           !attack.AttackTarget->IsDead;
}
// Gives the buff that was calculated before an attack on a leader, even if things have changed since.
static void ApplyPrecheckedBuff(const AIExecutingAction& action, AISituationInfo& attack) {
    auto& field = action.Owner->SelfField();
    // Tested when the action runs, not when it is registered, because the owner may have died from
    // an action before it.
    if (action.Owner->IsDead || !attack.PreCheckInformation) return;
    for (auto const& [targets, buff, hash] : attack.PreCheckInformation->BuffInfo) {
        // The hash ties the stored entry to this tag. The first match is applied to its stored
        // targets and ends the search; with no match nothing happens.
        if (hash != action.Tag->Hash) continue;
        BuffTargets({*action.Owner, field, field.BestPlayPtn, &attack, targets},
                    {buff.TotalAttackBuff, buff.TotalLifeBuff}, buff.TempAttackBuff > 0 || buff.TempLifeBuff > 0);
        return;
    }
}
void RegisterAttackTags(AIVirtualCard& owner, AISituationInfo& attack) {
    if (!AreFightersAlive(attack)) return;
    auto const& playPtn = owner.SelfField().BestPlayPtn;
    // Created by the first tag that acts and then shared, so a card whose tags all fail leaves no
    // empty process in the attack.
    AISkillProcessInformation* process = nullptr;
    owner.Tags.EachTag(AITagFamily::Attack, [&](const AIPlayTag& tag) {
        bool const isPrechecked = IsUsePreCheckBuff(tag, attack);
        // A prechecked tag skips the test of its condition here, since that was done when its buff
        // was calculated; a second test could give another answer by now.
        if (!isPrechecked && !IsActingNow(tag, owner, attack, playPtn)) return;
        if (!process) process = &attack.RegisterNewProcessInfo(attack.Actor, TriggerType::Undefined);
        process->AddExecutingAction(isPrechecked ? AIExecutingAction{ApplyPrecheckedBuff, &owner, attack.Actor, &tag}
                                                 : ActionOf(tag, owner, attack.Actor, playPtn));
    });
}
void RegisterOtherAttackTags(AIVirtualCard& owner, AISituationInfo& attack) {
    // A target that is already dead doesn't stop these tags, unlike those in RegisterAttackTags; a
    // dead attacker does.
    if (attack.Actor && attack.AttackTarget && !attack.Actor->IsDead)
        RegisterTags(AITagFamily::OtherAttack, owner, {attack.Actor}, owner.SelfField().BestPlayPtn, attack);
}

// ---- predictions: what those tags would do; nothing on the field changes
namespace {
// Owner is the card in whose name conditions, targets and values are evaluated. It can differ from
// the card whose tags are walked, which is handed to Each separately.
struct AttackForecast {
    AIVirtualCard& Owner;
    AISituationInfo& Attack;
    const PlayPtn& Pattern;

    // The effects for which Kills has a case of its own; it returns false for the rest.
    static bool IsCounted(AITagEffect effect) {
        using enum AITagEffect;
        return effect == Damage || effect == Destroy || effect == Banish || effect == Shield || effect == DamageClip;
    }
    // Answers for one card whether the effect counts as hitting it. With ALL_SELECT being among
    // the targets is enough. With RANDOM_SELECT the card must be the one that the Worst pattern
    // picks, so of three candidates just one gets true. Other ways of selecting give false.
    bool IsHit(const AIEffectArgument& argument, AIVirtualCard& card, const AICardList& targets, int damage) const {
        if (!card.IsSameCardIncluded(targets)) return false;
        if (argument.SelectType != Word::RANDOM_SELECT) return argument.SelectType == Word::ALL_SELECT;
        // A damage effect is picked for with its amount, the other removals with their removal
        // type, so the worst choice can differ between them.
        auto const removal = FindTagEffect(argument.Row.Effect)->RemovalType;
        auto* const worst =
            removal == AIRemovalType::Damage
                ? SelectDamageTarget(targets, Pattern, &Attack, damage, false, AISelectTargetPattern::Worst)
                : SelectRemovalTarget(targets, &Owner, Owner.SelfField(), Pattern, &Attack,
                                      AISelectTargetPattern::Worst, removal);
        return worst && worst->IsSameCard(card);
    }
    int DamageTo(const AIEffectArgument& argument, AIVirtualCard& card, AIBarrierPseudoSimulationInfo& barriers) const {
        if (card.IsIndependent || !argument.IsTrigger(Attack.Actor, Owner, Pattern, &Attack)) return 0;
        auto const targets = argument.GetTargets(Owner, Pattern, &Attack);
        // The value isn't evaluated without targets; 0 then leads to the early return below.
        int const damage = targets.Empty() ? 0 : argument.GetValue(0, Owner, Pattern, &Attack);
        if (damage < 1 || !IsHit(argument, card, targets, damage)) return 0;
        auto const by = DamageOf(Owner);
        // The card's shield reduces the damage first and the collected barriers work on what is
        // left. Swapping the two could change the result, as the barriers would see the full
        // amount.
        int const taken = barriers.SimulateDamageAmount(card.SimulateDamageShield(damage, by), by);
        // Barriers that end after damage are taken off now, so the next damage tag in the same
        // forecast no longer meets them.
        barriers.DepriveBarrier(AIBarrierStopTiming::AfterDamage);
        return taken;
    }
    // The barrier goes into the forecast's record, not onto the card, and lowers the damage of
    // tags that are evaluated after this one.
    void AddBarrier(const AIEffectArgument& argument, AIVirtualCard& card, AIBarrierPseudoSimulationInfo& to) const {
        if (CheckMatchTargetFiltering(card, nullptr, argument.Filters, Pattern, &Owner, &Attack))
            to.AddBarrierInfo(MakeBarrier(BarrierOf(argument, Owner, Pattern, &Attack), Owner));
    }
    // `total` is the damage of previous tags to the card.
    bool Kills(const AIEffectArgument& argument, AIVirtualCard& card, AIBarrierPseudoSimulationInfo& barriers,
               int& total) const {
        switch (argument.Row.Effect) {
            case AITagEffect::Damage:
                // Damage builds up over several calls with the same `total`: on a card with life
                // 5, 3 gives false, and another 2 makes 5 >= 5 and gives true.
                total += DamageTo(argument, card, barriers);
                return total >= card.Life();
            case AITagEffect::Destroy:
            case AITagEffect::Banish: {
                bool const isSafe =
                    argument.Row.Effect == AITagEffect::Destroy ? card.IsIndestructible : card.IsUnbanishable;
                // Destroying and banishing have no amount, so IsHit gets 0 as its damage.
                return !card.IsIndependent && !isSafe &&
                       IsHit(argument, card, argument.GetTargets(Owner, Pattern, &Attack), 0);
            }
            case AITagEffect::Shield:
            case AITagEffect::DamageClip:
                // A barrier doesn't kill, but it must be added before false is returned, because
                // later damage tags in the walk have to go through it.
                AddBarrier(argument, card, barriers);
                return false;
            default:
                return false;
        }
    }
    // Calls `act` for each tag of the family whose condition holds, until it returns true.
    template <class F>
    bool Each(AIVirtualCard& holder, AITagFamily family, F&& act) const {
        // Conditions are tested for Owner even if the holder is another card, and right before
        // `act`, tag by tag. Tags without an effect argument are skipped.
        return holder.Tags.EachTag(family, [&](const AIPlayTag& tag) {
            auto const* argument = EffectArgumentOf(tag);
            return argument && tag.CheckCondition(&Owner, Pattern, Owner.SelfField(), &Attack) && act(tag, *argument);
        });
    }
};
// Adds one tag's effect to `info`. Neither fighter is changed; both must exist, as they are
// dereferenced here.
void AddToForecast(const AttackForecast& forecast, const AIEffectArgument& argument,
                   EvalInstantAttackInformation& info) {
    auto& attack = forecast.Attack;
    if (argument.Row.Effect == AITagEffect::Buff) {
        if (!argument.IsTrigger(attack.Actor, forecast.Owner, forecast.Pattern, &attack)) return;
        auto const targets = argument.GetTargets(forecast.Owner, forecast.Pattern, &attack);
        auto const value = [&](int which) {
            return argument.GetValue(which, forecast.Owner, forecast.Pattern, &attack);
        };
        // Value 0 is the attack buff and value 1 the life buff. For the target just the life part
        // is recorded. One tag can reach both fighters, so these are two separate tests.
        if (attack.Actor->IsSameCardIncluded(targets))
            info.AttackerAttackBuff += value(0), info.AttackerLifeBuff += value(1);
        if (attack.AttackTarget->IsSameCardIncluded(targets)) info.TargetLifeBuff += value(1);
    } else if (argument.Row.Effect == AITagEffect::Shield || argument.Row.Effect == AITagEffect::DamageClip) {
        // Each fighter is tested against the filters on its own and has its own barrier record, so
        // one tag may protect both, one or neither.
        forecast.AddBarrier(argument, *attack.Actor, info.AttackerBarrierInfo);
        forecast.AddBarrier(argument, *attack.AttackTarget, info.TargetBarrierInfo);
    } else if (AttackForecast::IsCounted(argument.Row.Effect)) {
        int total = info.AttackerTotalDamage;
        if (forecast.Kills(argument, *attack.Actor, info.AttackerBarrierInfo, total))
            info.IsAttackerDestroyWhenAttack = true, info.AttackerTotalDamage = total;
    }
}
}  // namespace
void PseudoExecuteAttackTags(AIVirtualCard& owner, EvalInstantAttackInformation& info, const PlayPtn& playPtn) {
    AttackForecast const forecast{owner, *info.Situation, playPtn};
    bool const isAttacker = IsAttackerOf(*info.Situation, owner);
    forecast.Each(owner, AITagFamily::Attack, [&](const AIPlayTag& tag, const AIEffectArgument& argument) {
        // The owner may be either fighter. For the attacked card, tags outside the clash types are
        // left out. Returning false afterwards keeps the walk going to the last tag.
        if (isAttacker || ClashTagTypes.Has(tag.Type)) AddToForecast(forecast, argument, info);
        return false;
    });
}
void PseudoExecuteOtherAttackTags(AIVirtualCard& owner, EvalInstantAttackInformation& info, const PlayPtn& playPtn) {
    AttackForecast const forecast{owner, *info.Situation, playPtn};
    auto& attacker = *info.Situation->Actor;
    forecast.Each(owner, AITagFamily::OtherAttack, [&](const AIPlayTag&, const AIEffectArgument& argument) {
        if (argument.Row.Effect == AITagEffect::Buff) AddToForecast(forecast, argument, info);
        if (argument.Row.Effect == AITagEffect::Damage) {
            // The sum is kept in `info`, so calls for several owners add up: with attacker life 4,
            // one owner's 1 and another's 3 reach 4 and set the flag.
            info.AttackerTotalDamage += forecast.DamageTo(argument, attacker, info.AttackerBarrierInfo);
            if (info.AttackerTotalDamage >= attacker.Life()) info.IsAttackerDestroyWhenAttack = true;
        }
        return false;
    });
}
bool WillDestroyByAttackTags(AIVirtualCard& owner, AISituationInfo& attack, const PlayPtn& playPtn,
                             AIVirtualCard& target, const AIPlayTagTypes& except) {
    if (!AreFightersAlive(attack) || target.IsDead) return false;
    AttackForecast const forecast{*attack.Actor, attack, playPtn};  // also for tags of the target
    bool const isAttacker = IsAttackerOf(attack, owner);
    // Barriers and total live as long as this walk. Two tags of 2 damage therefore destroy a
    // target with life 4 at the second tag, where the walk stops.
    AIBarrierPseudoSimulationInfo barriers(target);
    int total = 0;
    return forecast.Each(owner, AITagFamily::Attack, [&](const AIPlayTag& tag, const AIEffectArgument& argument) {
        // Tag types in `except` are passed over completely: neither their damage nor their
        // barriers enter the forecast.
        return (isAttacker || ClashTagTypes.Has(tag.Type)) && !except.Has(tag.Type) &&
               forecast.Kills(argument, target, barriers, total);
    });
}
// The caller owns `barriers`, so what one holder's damage uses up is gone for the next holder if
// the same record is passed again.
static int OtherAttackDamageTo(AIVirtualCard& holder, AISituationInfo& attack, const PlayPtn& playPtn,
                               AIVirtualCard& card, AIBarrierPseudoSimulationInfo& barriers) {
    int damage = 0;
    AttackForecast const forecast{holder, attack, playPtn};
    forecast.Each(holder, AITagFamily::OtherAttack, [&](const AIPlayTag&, const AIEffectArgument& argument) {
        if (argument.Row.Effect == AITagEffect::Damage) damage += forecast.DamageTo(argument, card, barriers);
        return false;
    });
    return damage;
}
bool WillDestroyByOtherAttackTags(AIVirtualCard& owner, AISituationInfo& attack, const PlayPtn& playPtn,
                                  AIVirtualCard& target) {
    // The tag test comes before the forecast, so a card without OtherAttackDamage costs no
    // simulation.
    if (!AreFightersAlive(attack) || target.IsDead || !owner.Tags.HasTag(AIPlayTagType::OtherAttackDamage))
        return false;
    AIBarrierPseudoSimulationInfo barriers(target);
    return OtherAttackDamageTo(owner, attack, playPtn, target, barriers) >= target.Life();
}
// Returns the summed damage from tags, without the attack's own damage and without a cap at the
// card's life. If the attacker's tags do 3 and two other holders 1 each, the result is 5.
int GetAttackDamageToCertainCard(AIVirtualField& field, AISituationInfo& attack, AIVirtualCard& card) {
    auto& attacker = *attack.Actor;
    bool const doOthersReact = field.CardListSet.HasTagHolders(AITagHolder::OtherAttackDamage);
    if (card.IsIndependent || (!doOthersReact && !attacker.Tags.HasAnyTag(AITagFamily::Attack))) return 0;
    AIBarrierPseudoSimulationInfo barriers(card);
    int damage = 0;
    AttackForecast const forecast{attacker, attack, field.BestPlayPtn};
    // The attacker's tags must come before those of the other holders: the barriers they give stay
    // in the record and reduce the damage that is added below.
    forecast.Each(attacker, AITagFamily::Attack, [&](const AIPlayTag&, const AIEffectArgument& argument) {
        if (argument.Row.Effect == AITagEffect::Damage)
            damage += forecast.DamageTo(argument, card, barriers);
        else if (argument.Row.Effect == AITagEffect::Shield || argument.Row.Effect == AITagEffect::DamageClip)
            forecast.AddBarrier(argument, card, barriers);
        return false;
    });
    if (doOthersReact)
        for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::OtherAttackDamage))
            damage += OtherAttackDamageTo(holder, attack, field.BestPlayPtn, card, barriers);
    return damage;
}
// Tells whether an AttackDiscard tag of the attacker could take a card that the play pattern means
// to use. One matching card is enough; which card would really be discarded isn't decided here.
bool CheckAttackDiscardTargetInPlayPtn(AIVirtualField& field, const PlayPtn& playPtn, AISituationInfo& attack) {
    if (!attack.IsAttack() || !attack.Actor->Tags.HasTag(AIPlayTagType::AttackDiscard)) return false;
    auto& attacker = *attack.Actor;
    AICardList const hand = field.AllyHandCards;
    return attacker.Tags.EachTag(AIPlayTagType::AttackDiscard, [&](const AIPlayTag& tag) {
        if (!tag.CheckCondition(&attacker, playPtn, field, &attack)) return false;
        for (auto& card : field.GetPlayptnCards(playPtn))
            if (CheckMatchTargetFiltering(card, &hand, EffectArgumentOf(tag)->Filters, playPtn, &attacker, &attack))
                return true;
        return false;
    });
}

// ---- buffs that an attack on a leader will give
static void RegisterBuffInfo(AIVirtualCard& owner, AIPlayTagType type, AISituationInfo& attack,
                             AISimulationBuffInfoCollection& buffs) {
    auto& field = owner.SelfField();
    owner.Tags.EachTag(type, [&](const AIPlayTag& tag) {
        auto const& argument = *EffectArgumentOf(tag);
        if (!tag.CheckCondition(&owner, field.BestPlayPtn, field, &attack) ||
            !argument.IsTrigger(attack.Actor, owner, field.BestPlayPtn, &attack))
            return;
        auto call = argument.CallOf(owner, attack.Actor, field.BestPlayPtn, &attack);
        // Without candidates no entry is stored, so a later search for this tag's hash finds
        // nothing from here.
        if (call.Candidates.Empty()) return;
        auto const buff = GetBuffExecutingInfo(call, *argument.Values[0], *argument.Values[1]);
        // Entries are added up as plain amounts later on, and a factor can't be expressed that
        // way.
        if (buff.IsMultiplyAttack || buff.IsMultiplyLife) return;
        bool const isTemp = argument.Word == Word::TEMP;
        // The buff has to be calculated before this, because the candidates are moved out of
        // `call`. A temporary +2/+0 is stored as 2, 0, 2, 0 and a permanent one as 0, 0, 2, 0: the
        // totals hold the buff in both cases.
        buffs.push_back({std::move(call.Candidates),
                         {isTemp ? buff.AttackValue : 0, isTemp ? buff.LifeValue : 0, buff.AttackValue, buff.LifeValue},
                         tag.Hash});
    });
}
AISimulationBuffInfoCollection GetBuffInfoListWhenCertainAttack(AIVirtualField& field, AISituationInfo& attack) {
    AISimulationBuffInfoCollection buffs;
    auto& attacker = *attack.Actor;
    bool const doOthersReact = field.CardListSet.HasTagHolders(AITagHolder::OtherAttackBuff);
    // Leaves before the preprocess is simulated, so there is nothing to reset on this path.
    if (!doOthersReact && !attacker.Tags.HasTag(AIPlayTagType::AttackBuff)) return buffs;
    // Conditions and values below are read with this preprocess in effect. ResetPreprocess must
    // follow on every path from here, or the simulated state would stay on the field.
    SimulatePreprocess(attacker, attack, field, Word::WHEN_ATTACK, true);
    RegisterBuffInfo(attacker, AIPlayTagType::AttackBuff, attack, buffs);
    if (doOthersReact)
        for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::OtherAttackBuff))
            if (!holder.IsSameCard(attacker)) RegisterBuffInfo(holder, AIPlayTagType::OtherAttackBuff, attack, buffs);
    ResetPreprocess(attack, field);
    return buffs;
}
// Sums the entries that have the card among their targets. Temporary 2, 0, 2, 0 and permanent 0,
// 0, 1, 1 give a temporary part of 2/0 and a total of 3/1.
std::optional<AISimulationBuffInfo> GetBuffInfoToCertainCard(const AISimulationBuffInfoCollection& buffs,
                                                             const AIVirtualCard& card) {
    AISimulationBuffInfo sum;
    for (auto const& [targets, buff, hash] : buffs) {
        if (!card.IsSameCardIncluded(targets)) continue;
        sum.TempAttackBuff += buff.TempAttackBuff, sum.TempLifeBuff += buff.TempLifeBuff;
        sum.TotalAttackBuff += buff.TotalAttackBuff, sum.TotalLifeBuff += buff.TotalLifeBuff;
    }
    // Empty if no entry matched, and also if the buffs cancel out in all four sums.
    if (!sum.TempAttackBuff && !sum.TempLifeBuff && !sum.TotalAttackBuff && !sum.TotalLifeBuff) return {};
    return sum;
}

// ---- the damage, and what follows
void ExecuteAttackByLife(AIVirtualField& field, AIVirtualCard& attacker, AIVirtualCard& target, int& attack,
                         int& targetAttack) {
    // Reset before the early return, so that counts from a previous attack don't remain when no
    // holder exists.
    attacker.AttackByLifeCount = target.AttackByLifeCount = 0;
    if (!field.CardListSet.HasTagHolders(AITagHolder::AttackByLife)) return;
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::AttackByLife)) {
        if (holder.IsDead) continue;
        // Works on the caller's value, so a later holder starts from what an earlier one left.
        // Once a fighter's count is 1 or more, further holders no longer change its value;
        // attacker and target are handled independently.
        if (attacker.AttackByLifeCount < 1) attack = GetRealAttack(holder, attacker, attack);
        if (target.AttackByLifeCount < 1) targetAttack = GetRealAttack(holder, target, targetAttack);
    }
}
static void RegisterAfterAttackTags(AIVirtualCard& holder, AISituationInfo& attack) {
    static constexpr AIPlayTagTypes Always{
        AIPlayTagType::AfterAttackEvo, AIPlayTagType::AfterAttackHeal,
        AIPlayTagType::AfterAttackDraw};  // the others only act if the target is dead
    // The attacker's death silences the tags of other holders as well, not just its own.
    if (attack.Actor->IsDead || !holder.Tags.HasAnyTag(AITagFamily::AfterAttack)) return;
    // A null `Only` sets no limit on the types. The list is static because its address is passed
    // on.
    RegisterTags(AITagFamily::AfterAttack, holder,
                 {.Card = attack.Actor, .Only = attack.AttackTarget->IsDead ? nullptr : &Always},
                 holder.SelfField().BestPlayPtn, attack);
}
void ApplyOtherAfterAttackOrClashTags(AIVirtualField& field, AISituationInfo& attack) {
    if (!attack.Actor || !attack.AttackTarget) return;
    auto& attacker = *attack.Actor;
    if (!attacker.IsDead) RegisterAfterAttackTags(attacker, attack);
    // An attack on a leader is no clash. Each surviving fighter is registered with itself as the
    // card, so one may act although the other has died.
    if (attack.AttackTarget->IsUnit)
        for (auto* card : {&attacker, attack.AttackTarget})
            // The family's other tags only act if the card has this one, too.
            if (!card->IsDead && card->Tags.HasTag(AIPlayTagType::AfterClashHeal))
                RegisterTags(AITagFamily::AfterClash, *card, {card}, field.BestPlayPtn, attack);
    // A quick way out before walking all cards; the attacker's own tags are already registered by
    // now.
    if (!field.CardListSet.MayHold(AITagFamily::AfterAttack)) return;
    for (auto& card : AICardList(field.CardListSet.BothClassAndInplayCards))
        if (!card.IsSameCard(attacker)) RegisterAfterAttackTags(card, attack);
}
}  // namespace battle::ai
