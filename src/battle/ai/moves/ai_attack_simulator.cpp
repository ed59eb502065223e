#include "battle/ai/effects/effects.h"

namespace battle::ai {
namespace {
using Word = AIScriptTokenArgType;

// Does any card in play react to attacks of other cards? Checked first, because it is usually false.
bool DoOthersReactToAttacks(const AIVirtualField& field) {
    static auto const& types = TypesOf(AITagFamily::OtherAttack);
    if (!field.CardListSet.HeldTypes.Meets(types)) return false;
    for (auto const& card : field.CardListSet.BothClassAndInplayCards)
        if (card.Tags.HasAnyTag(types)) return true;
    return false;
}
void BeforeDamage(AISituationInfo& attack, AIVirtualField& field) {
    auto& attacker = *attack.Actor;
    auto& target = *attack.AttackTarget;
    if (attacker.IsDead || target.IsDead) return;
    attacker.IsNotAttackYet = false;
    if (attacker.Tags.HasAnyTag(AITagFamily::Attack)) RegisterAttackTags(attacker, attack);
    ExecuteRemoveTag(attacker, Word::WHEN_ATTACK, attacker, attack);
    if (target.IsUnit) {
        ExecuteRemoveTag(attacker, Word::WHEN_CLASH, target, attack);
        if (HasClashTag(target)) RegisterAttackTags(target, attack);
        ExecuteRemoveTag(target, Word::WHEN_CLASH, attacker, attack);
    }
    if (DoOthersReactToAttacks(field)) field.RegisterOtherCardAttackTags(attack);
}
int AddDamageFromAll(const AIVirtualField& field, const AIVirtualCard& card) {
    return card.IsAlly ? field.AllyAddDamageFromAll : field.EnemyAddDamageFromAll;
}
bool DoLeadersLive(const AIVirtualField& field) { return field.AllyClass->Life() > 0 && field.EnemyClass->Life() > 0; }

void Destroy(AIVirtualCard& card, AISituationInfo& attack) {
    card.TryDestroyCard(&attack, false);
    card.RemoveTempBuff();
}

void HitLeader(AISituationInfo& attack, AIVirtualField& field) {
    auto& attacker = *attack.Actor;
    auto& leader = *attack.AttackTarget;
    if (attacker.Life() < 1) return;
    int const damage = CalcDamageModifier(field, attacker, field.BestPlayPtn, &attack,
                                          attacker.Attack() + AddDamageFromAll(field, attacker));
    attacker.DepriveSneakWithGiveSneakTag();
    leader.AddDamage(attack, damage, false);
    if (leader.IsDead) Destroy(leader, attack);
    if (!DoLeadersLive(field)) return;
    attacker.DealDamageDrain(damage, field.BestPlayPtn, attack);
    attack.ExecuteAllSkillProcess();
    if (attacker.Life() < 1) Destroy(attacker, attack);
    if (attacker.IsDead) return;
    ApplyOtherAfterAttackOrClashTags(field, attack);
    attack.ExecuteAllSkillProcess();
}
void HitFollower(AISituationInfo& attack, AIVirtualField& field) {
    auto& attacker = *attack.Actor;
    auto& target = *attack.AttackTarget;
    if (attacker.IsDead || target.IsDead) return;
    int power = attacker.Attack(), targetPower = target.Attack();
    ExecuteAttackByLife(field, attacker, target, power, targetPower);
    power = CalcDamageModifier(field, attacker, field.BestPlayPtn, &attack, power + AddDamageFromAll(field, attacker));
    targetPower =
        CalcDamageModifier(field, target, field.BestPlayPtn, &attack, targetPower + AddDamageFromAll(field, target));
    int const dealt = target.AddDamage(attack, power, false), taken = attacker.AddDamage(attack, targetPower, false);
    attack.ExecuteAllSkillProcess();
    for (auto* card : {&target, &attacker})
        if (card->IsDead) Destroy(*card, attack);
    // Killer and drain act after both took damage.
    attacker.AfterClash(target, dealt, true, field.BestPlayPtn, attack);
    target.AfterClash(attacker, taken, false, field.BestPlayPtn, attack);
    ApplyOtherAfterAttackOrClashTags(field, attack);
    attack.ExecuteAllSkillProcess();
}
}  // namespace

void Attack(AISituationInfo& attack, AIVirtualField& field) {
    attack.IsAttackSuccessed = false;
    if (!attack.IsAttack() || !attack.Actor || !attack.AttackTarget ||
        !IsAttackPossible(field, *attack.Actor, *attack.AttackTarget))
        return;
    field.AI->CountSimulatedMove();
    --attack.Actor->AttackableCount;
    ++field.ActionLength;
    attack.IsAttackSuccessed = true;
    ApplyAttackBonus(field, attack);
    ApplyClashBonus(field, attack);
    SimulatePreprocess(*attack.Actor, attack, field, Word::WHEN_ATTACK, false);
    BeforeDamage(attack, field);
    attack.CountActivation(AIPlayTagType::AttackActivateCount, *attack.Actor, field.BestPlayPtn);
    attack.CombinePreprocessToProcessQueue();
    attack.ExecuteAllSkillProcess();
    if (DoLeadersLive(field)) attack.AttackTarget->IsLeader ? HitLeader(attack, field) : HitFollower(attack, field);
}

// ---- predictions
EvalInstantAttackInformation::EvalInstantAttackInformation(AISituationInfo& attack)
    : Situation(&attack), AttackerBarrierInfo(*attack.Actor), TargetBarrierInfo(*attack.AttackTarget) {}

void PseudoSimulateForEvalInstantAttack(AISituationInfo& attack, AIVirtualField& field, const PlayPtn& playPtn,
                                        EvalInstantAttackInformation& information) {
    SimulatePreprocess(*attack.Actor, attack, field, Word::WHEN_ATTACK, true);
    if (attack.Actor->Tags.HasAnyTag(AITagFamily::Attack)) PseudoExecuteAttackTags(*attack.Actor, information, playPtn);
    if (HasClashTag(*attack.AttackTarget)) PseudoExecuteAttackTags(*attack.AttackTarget, information, playPtn);
    if (DoOthersReactToAttacks(field))
        for (auto& card : AICardList(field.CardListSet.BothClassAndInplayCards))
            if (card.Tags.HasAnyTag(AITagFamily::OtherAttack)) PseudoExecuteOtherAttackTags(card, information, playPtn);
    ResetPreprocess(attack, field);
}
bool WillTargetDestroyByAttackTags(AISituationInfo& attack, AIVirtualField& field, const PlayPtn& playPtn,
                                   AIVirtualCard& asked) {
    auto& attacker = *attack.Actor;
    auto& target = *attack.AttackTarget;
    if (attacker.Tags.HasAnyTag(AITagFamily::Attack) && WillDestroyByAttackTags(attacker, attack, playPtn, asked))
        return true;
    if (HasClashTag(target) && WillDestroyByAttackTags(target, attack, playPtn, asked)) return true;
    if (!DoOthersReactToAttacks(field)) return false;
    for (auto& card : AICardList(field.CardListSet.BothClassAndInplayCards))
        if (card.Tags.HasAnyTag(AITagFamily::OtherAttack) && WillDestroyByOtherAttackTags(card, attack, playPtn, asked))
            return true;
    return false;
}
bool WillAnyOtherAttackerDestroyed(AISituationInfo& attack, AIVirtualField& field, const PlayPtn& playPtn) {
    using enum AIPlayTagType;
    static const AIPlayTagTypes Risked{AttackBanish, ClashBanish, ClashDestroy};  // the AI tries such attacks anyway
    for (auto* owner : {attack.Actor, attack.AttackTarget}) {
        if (!owner->Tags.HasAnyTag(AITagFamily::Attack)) continue;
        for (auto& card : AICardList(field.AllyInplayCards))
            if (card.IsAttackable(EmptyPlayPtn) && WillDestroyByAttackTags(*owner, attack, playPtn, card, Risked))
                return true;
    }
    return false;
}
}  // namespace battle::ai
