/*
 * Changes the fighting numbers of a card in the AI's simulated field and values its attacks.
 * Damage goes through the barriers before it reaches life, then wakes the damage tags; AfterClash
 * settles what follows an attack. Buffs and direct settings of life destroy a card that falls to
 * 0, while AddDamage just marks it dead. Temporary changes are summed in TempAtkBuff and
 * TempLifeBuff, so that RemoveTempBuff can take them back in one step.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/moves/damage.h"

namespace battle::ai {
// ---- the value of a card's best single attack, if the attack destroys its target
static int RealDamage(BattleCardBase* from, BattleCardBase* to, bool isAttacking) {
    // Uses the battle's own damage calculation on the real cards. Without a real card on either
    // side, the damage counts as 0.
    if (!from || !to) return 0;
    auto const damage = isAttacking ? DamageCalculationAtkTypeAttack(*from) : DamageCalculationAtkTypeBeAttacked(*from);
    return CalculateFinalDamageAmount(*to, damage.Damage, false, false);
}
// Tries all attackable enemy units and returns the best change in value for the AI. Say the target
// is worth 6 on the field and 1 when it breaks: the gain is 5. If this card is worth 3 on the
// field, 0.5 when broken, and dies in return, `own` is -2.5 and the outcome 2.5.
float AIVirtualCard::EvalKillerAttackValue(const PlayPtn& playPtn, AISituationInfo* situation) {
    auto& field = SelfField();
    constexpr AIValuing InBattle{.useIgnoreInBattle = true};
    float const own = IsUnit ? EvaluateBreakValue(*this, playPtn, true) -
                                   EvaluateValueOnField(*this, playPtn, situation, InBattle) +
                                   EvaluateLeaveValue(*this, playPtn, true, nullptr)
                             : 0;
    bool isGuarded = false;
    for (auto const& card : field.EnemyInplayCards) isGuarded |= card.IsGuard;
    std::optional<float> best;
    for (auto& target : field.EnemyInplayCards) {
        // While the enemy has a guard, other units can't be attacked unless this card ignores
        // guards.
        if (!target.IsUnit || target._isCantUnderAttack || (isGuarded && !target.IsGuard && !IsIgnoreGuard)) continue;
        AISituationInfo attack(AIVirtualActionInfo::AttackOn(*this, target));
        if (WillTargetDestroyByAttackTags(attack, field, playPtn, target)) continue;
        // The target is assumed to die, however small the damage. Just an independent or
        // indestructible one must really lose all its life; otherwise it brings no gain.
        bool const survives = (target.IsIndependent || target.IsIndestructible) &&
                              RealDamage(BaseCard, target.BaseCard, true) < target.Life();
        float const gain = survives ? 0
                                    : EvaluateValueOnField(target, EmptyPlayPtn, nullptr, InBattle) -
                                          EvaluateBreakValue(target, EmptyPlayPtn, true) -
                                          EvaluateLeaveValue(target, EmptyPlayPtn, true, nullptr);
        // This card's own loss counts only if the damage it takes in return is at least its life.
        float const outcome = RealDamage(target.BaseCard, BaseCard, false) < Life() ? gain : own + gain;
        if (!best || outcome > *best) best = outcome;
    }
    // The best outcome may be negative. Without an attackable target the result is 0.
    return best.value_or(0);
}

// ---- damage and healing
int AIVirtualCard::SimulateDamageAmount(int damage, AIDamageBy by) const {
    if (!BarrierInfoCollection.HasBarrier()) return std::max(0, damage);
    return std::max(0, BarrierInfoCollection.CalcDamageAmount(*this, damage, by));
}
// Asks just for full shields. Cuts and limited clips are ignored, and damage that isn't stopped is
// returned unchanged.
int AIVirtualCard::SimulateDamageShield(int damage, AIDamageBy by) const {
    auto const& barriers = BarrierInfoCollection;
    bool const isStopped = by == AIDamageBy::Attack  ? barriers.HasShieldAttack()
                           : by == AIDamageBy::Skill ? barriers.HasShieldSkill()
                                                     : barriers.HasShieldSpell();
    return isStopped ? 0 : damage;
}
int AIVirtualCard::AddDamage(AISituationInfo& situation, int baseDamage, bool isSkillDamage) {
    if (IsDead) return 0;
    // Damage while a spell is being played counts as spell damage, whatever `isSkillDamage` says.
    bool const isSpell = situation.ActionType == AIOperationType::PLAY && situation.Actor && situation.Actor->IsSpell;
    int const damage = SimulateDamageAmount(baseDamage, isSpell         ? AIDamageBy::Spell
                                                        : isSkillDamage ? AIDamageBy::Skill
                                                                        : AIDamageBy::Attack);
    auto& field = SelfField();
    auto& p = CardParameter();
    p.Life -= damage;
    // A killed card keeps the LastLife it had before the hit: with life 3 and damage 5, Life
    // becomes -2 and LastLife stays 3. It also isn't listed among the damaged cards. It is marked
    // dead here, not yet removed from the field.
    if (p.Life < 1)
        IsDead = true;
    else {
        p.LastLife = p.Life;
        field.DamagedCardsByLastAction.Add(*this, damage);
    }
    // Comes after the damage was worked out, so a barrier that ends after damage has still acted
    // on this hit.
    field.TagPreprocessContainer.SimulateAfterDamageInfo(*this);
    // The tags get the damage from before the barriers, and they run even if the barriers reduced
    // it to 0 or the card died.
    ExecuteWhenDamageTags(*this, baseDamage, field, field.BestPlayPtn, situation);
    return damage;
}
void AIVirtualCard::AfterClash(AIVirtualCard& clashTarget, int finalDamage, bool isAttacker, const PlayPtn& playPtn,
                               AISituationInfo& situation) {
    // A killer destroys whatever it clashed with, regardless of life. This counts as destruction
    // by a skill, so an indestructible target survives it.
    if (IsKiller && !clashTarget.IsIndependent) {
        clashTarget.TryDestroyCard(&situation, true);
        clashTarget.RemoveTempBuff();
    }
    if (isAttacker) {
        if (IsSneak) DepriveSneakWithGiveSneakTag();
        DealDamageDrain(finalDamage, playPtn, situation);
    }
    // Loss of life isn't destruction by a skill, so being indestructible doesn't help here. Cards
    // already marked dead are skipped.
    if (Life() < 1 && !IsDead) {
        TryDestroyCard(&situation, false);
        RemoveTempBuff();
    }
}
void AIVirtualCard::DealDamageDrain(int damage, const PlayPtn& playPtn, AISituationInfo& situation) {
    auto& field = SelfField();
    // Damage of 0 still calls HealSingle, with 0; negative damage doesn't.
    if (damage >= 0 && IsDrain) HealSingle(field.Leader(IsAlly), field, damage, playPtn, situation);
}
void AIVirtualCard::Heal(int healLife) {
    if (IsDead) return;
    auto& p = CardParameter();
    int const before = p.Life;
    // Added in 64 bits so that a huge heal can't overflow before the limit applies. With life 18
    // of 20, a heal of 5 gives 20 and LastHealAmount 2.
    p.Life = p.LastLife = int(std::min<std::int64_t>(std::int64_t(p.Life) + healLife, p.MaxLife));
    LastHealAmount = p.Life - before;
    // Recorded even if the card was already at full life, so the count is of heals and not of life
    // gained.
    SelfField().HealRecorderCollection.AppendHealCount(AI().TurnCountOf(IsAlly), *this, IsAlly);
}
void AIHealRecorderCollection::AppendHealCount(int turn, const AIVirtualCard& healedCard, bool) {
    List.Add(healedCard.Name(), turn);
}
// Counts heals in that turn on cards that are among `checkTargets`. A card healed twice counts
// twice; one that appears twice in `checkTargets` doesn't count double.
int AIHealRecorderCollection::GetTurnHealCount(int turn, const AICardList& checkTargets, bool isAlly) const {
    int count = 0;
    for (auto const& record : List)
        count += record.TurnCount == turn && record.Card.IsAlly == isAlly &&
                 std::any_of(checkTargets.begin(), checkTargets.end(),
                             [&](const AIVirtualCard& card) { return card.Name() == record.Card; });
    return count;
}

// ---- values; a card without life is destroyed at once
static void DieIfLifeless(AIVirtualCard& card, AISituationInfo* situation) {
    if (card.Life() > 0) return;
    card.TryDestroyCard(situation, false);
    card.RemoveTempBuff();
}
static int Changed(int value, int buff, bool isMultiply) {
    return Bounded(isMultiply ? std::int64_t(value) * buff : std::int64_t(value) + buff);
}
void AIVirtualCard::ModifyAttack(int buff, bool isMultiply, bool isTemp) {
    auto& p = CardParameter();
    int const before = p.Attack;
    p.Attack = Changed(p.Attack, buff, isMultiply);
    // Stores the real difference and not the buff: attack 3 doubled adds 3, so removing it later
    // gives 3 again.
    if (isTemp) TempAtkBuff += p.Attack - before;
}
// Life and maximum change by the same rule, so 2 of 5 becomes 3 of 6 with +1 and 4 of 10 when
// doubled.
void AIVirtualCard::ModifyLife(AISituationInfo* situation, int buff, bool isMultiply, bool isTemp) {
    auto& p = CardParameter();
    int const before = p.Life;
    p.Life = Changed(p.Life, buff, isMultiply);
    DieIfLifeless(*this, situation);
    SetMaxLife(situation, Changed(p.MaxLife, buff, isMultiply));
    // A card that just died has already had its temporary buffs removed, so nothing may be added
    // to them again.
    if (isTemp && !IsDead) TempLifeBuff += p.Life - before;
    p.LastLife = p.Life;
}
// Lowers life to the new maximum but never raises it. LastLife is left to the callers.
void AIVirtualCard::SetMaxLife(AISituationInfo* situation, int newLife) {
    auto& p = CardParameter();
    p.MaxLife = newLife;
    p.Life = std::min(p.Life, newLife);
    DieIfLifeless(*this, situation);
}
void AIVirtualCard::GiveBuff(AISituationInfo* situation, const AIBuffExecutingInfo& buff, bool isTemp) {
    // Kept so that the record below gets the change that really happened, after multiplication and
    // limits.
    int const attack = Attack(), life = Life();
    ModifyAttack(buff.AttackValue, buff.IsMultiplyAttack, isTemp);
    ModifyLife(situation, buff.LifeValue, buff.IsMultiplyLife, isTemp);
    BuffRecorderCollection.Add(AI().TurnCountOf(IsAlly), Attack() - attack, Life() - life, IsSelfTurn);
    if (!isTemp) return;
    // Filed for both sides' turn ends, so the buff can end at whichever comes first.
    for (auto const event : {AIStopEvent::AllyTurnEnd, AIStopEvent::OpponentTurnEnd}) {
        AIStopRecord end{event, AITagPreprocessInfoType::STATUS_CHANGE_STOP};
        end.TargetCard = *this;
        SelfField().TagPreprocessContainer.Append(end);
    }
}
// The sums are set to 0 as they are taken back, so a second call changes nothing. LastLife is
// touched just when there was a life buff; a card killed by damage otherwise keeps its last living
// value.
void AIVirtualCard::RemoveTempBuff() {
    auto& p = CardParameter();
    p.Attack -= std::exchange(TempAtkBuff, 0);
    if (TempLifeBuff) p.LastLife = p.Life -= std::exchange(TempLifeBuff, 0);
}
void AIVirtualCard::SetLife(int newLife, AISituationInfo* situation) {
    auto& p = CardParameter();
    p.Life = p.MaxLife = newLife;
    // Cleared before the death check, which would otherwise subtract the old buff from the new
    // life.
    TempLifeBuff = 0;
    DieIfLifeless(*this, situation);
}
void AIVirtualCard::SetNewStatus(AISituationInfo* situation, int newAttack, int newLife) {
    auto& p = CardParameter();
    p.Attack = newAttack;
    p.Life = newLife;
    SetMaxLife(situation, newLife);
    p.LastLife = p.Life;
    // The new values replace temporary buffs too, so these are forgotten and won't be subtracted
    // at the end of the turn.
    TempAtkBuff = TempLifeBuff = 0;
}
// Life and maximum rise equally, so damage stays: 2 of 5 with an EvoLifePlus of 2 becomes 4 of 7.
void AIVirtualCard::EvolveStatusUp() {
    auto& p = CardParameter();
    p.Life += p.EvoLifePlus;
    p.LastLife = p.Life;
    p.MaxLife += p.EvoLifePlus;
    p.Attack += p.EvoAttackPlus;
    IsEvolution = true;
}

// ---- keywords
void AIVirtualCard::DepriveSneakWithGiveSneakTag() {
    IsSneak = false;
    while (!_giveSneakTagList.Empty()) {
        // The entry is taken out of this list before its tag is removed from the card, so the list
        // never points to a removed tag.
        auto const* tag = _giveSneakTagList[0];
        _giveSneakTagList.RemoveAt(0);
        Tags.RemoveOneTagWithUpdatingFieldCardList(*this, *tag);
    }
}
void AIVirtualCard::RemoveAllSkills(AISituationInfo* situation) {
    // Must come first, because it removes single tags that have to be still there.
    DepriveSneakWithGiveSneakTag();
    HasSpellboost = IsUntouchable = IsForceTargeting = IsUnbanishable = IsDestroyWhenAttack = IsKiller = IsDrain =
        IsRush = IsQuick = false;
    _destroyByBanishCount = _bounceByBanishCount = _banishByDestroyCount = 0;
    Tags.RemoveAllTagWithUpdatingFieldCardList(*this, situation);
    // RunLastwords checks this flag, so the card's last words stay silent even if it is destroyed
    // later.
    IsSkillLost = true;
}
// Takes one from each counter but never goes below 0, since the comparison gives 1 or 0.
void AIVirtualCard::DepriveRemoveByBanish() {
    _destroyByBanishCount -= _destroyByBanishCount > 0;
    _bounceByBanishCount -= _bounceByBanishCount > 0;
}
}  // namespace battle::ai
