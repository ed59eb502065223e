#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
// ---- the value of a field for the AI
float AIVirtualField::EvaluateField() {
    auto& ai = *AI;
    auto const hash = GetHash();
    if (auto const known = ai.FieldHashAndValueTable.find(hash); known != ai.FieldHashAndValueTable.end())
        return known->second;
    if (!AllyClass || !EnemyClass) return 0;

    float ours = 0, theirs = 0;
    for (auto& card : CardListSet.AllyClassAndInplayCards) {
        ours += card.UpdateValue(BestPlayPtn, true);
        if (card.IsUnit && card.IsRecoveredAttackableCount && ai.HasPlaySkipInfo)
            ours += EvalInstantAttack(card.Attack(), card.Life(), card.AttackableCount, EmptyPlayPtn, card, nullptr,
                                      card.IsRush && card.IsFirstTurn);
    }
    for (auto& card : AllyHandCards) {
        ours += GetHandBonus(card, BestPlayPtn, nullptr);
        if ((card.IsUnit || card.IsLeader) && !card.IsDead) ours += ai.StyleQuery.GetBarrierBonus(card);
    }
    for (auto& card : CardListSet.EnemyClassAndInplayCards) {
        theirs += card.UpdateValue(EmptyPlayPtn, true);
        if (card.IsDead || !(card.IsUnit || card.IsLeader)) continue;
        if (card.IsUnit) {
            theirs += 0.001f * float(card.Attack());
            if (card.IsKiller) theirs += 0.001f * float(card.Attack() + card.Life());
        }
        theirs += ai.StyleQuery.GetBarrierBonus(card);
    }
    float value = ours - theirs + SimulationExtraBonus - 4.f * float(EnemyPpTotal - ai.Before.EnemyPpTotal) +
                  4.f * float(AllyPpTotal - ai.Before.AllyPpTotal) -
                  0.1f * float(EnemyHandCards.Count() - ai.Before.EnemyHand) +
                  0.1f * float(AllyHandCards.Count() - ai.Before.AllyHand);

    auto const keep = [&](float result) {
        ai.FieldHashAndValueTable.emplace(hash, result);
        return result;
    };
    if (AllyClass->IsDead)
        value -= 9999;
    else if (EnemyClass->IsDead)
        return keep(value + 9999 + float(EnemyClass->CardParameter().DefaultLife - EnemyClass->Life()));

    if (!BestPlayPtn.Empty()) {
        auto const living = [](const AIVirtualCard& card) { return card.IsUnit && !card.IsDead; };
        AICardList own = AllyInplayCards, other = EnemyInplayCards;
        own.Keep(living);
        other.Keep(living);
        value += CalcReincarnationValueAfterSimulation(*this, BestPlayPtn, nullptr, own, other);
    }
    if (EvoUsedCard) {
        int const overflow = BestPlayPtn.Empty() + EvoHandPlus + ai.ALLY->HandCardList.Count() - MaxHandCards;
        auto* const trial = ai.CurrentBattleSimEvoCard;
        int const before = trial && trial->IsAttackable(EmptyPlayPtn) ? ai.CurrentBattleBeforeSimEvoEvolCount
                                                                      : ai.ALLY->CurrentEpCount;
        value = value + EvoBonus - 2.f * float(std::max(overflow, 0)) + EpValue * float(AllyEvolutionCount - before);
    }
    NextTurnLeaderDamage = 0;
    NextTurnLeaderDamage = ToInt(CalcHandNextTurnDamage(*this));
    value += EvaluateLeaderLife(EnemyClass->Life(), EnemyClass->CardParameter().DefaultLife, false, true);
    if (!EnemyClass->IsAllShield() && NextTurnLeaderDamage >= EnemyClass->Life()) value += 500;
    if (int const whole = AllyClass->CardParameter().DefaultLife; AllyClass->Life() != whole)
        value += EvaluateLeaderLife(AllyClass->Life(), whole, true, true);
    return keep(value);
}

// ---- the threat of the enemy's followers next turn
namespace {
using Status = std::pair<int, int>;  // attack and life
constexpr int MostAttackers = 7;     // all their orders are tried
using Statuses = std::array<Status, MostAttackers>;
class Threat {
public:
    explicit Threat(AIVirtualField& field) : field_(field) {
        for (auto& card : field.EnemyInplayCards)
            if (card.IsUnit && !card.IsDead && attackers_.Count() < MostAttackers) attackers_.Add(card);
        isPlain_ = !field.CardListSet.HasTagHolders(AITagHolder::OtherAttackBuff) &&
                   !field.CardListSet.HasTagHolders(AITagHolder::EnemyTurnEnd);
        for (auto const& card : field.CardListSet.BothClassAndInplayCards)
            isPlain_ = isPlain_ && (card.Tags.IsEmpty() || !(card.Tags.HasTag(AIPlayTagType::AttackBonus) ||
                                                             card.Tags.HasAnyTag(AITagFamily::Attack) ||
                                                             card.Tags.HasAnyTag(AITagFamily::OtherAttack)));
    }
    float Most() {
        if (attackers_.Empty()) return TurnEnd(start_, *field_.AllyClass, field_.AllyClass->Life());
        bool isAny = false;
        float most = 0;
        auto const& orders = EnumerateIndexListPermutations(attackers_.Count());
        for (auto& target : AICardList(field_.CardListSet.AllyClassAndInplayCards)) {
            if (target.IsDead || target.IsIndependent || target.IsSneak || (!target.IsUnit && !target.IsLeader))
                continue;
            Prepare(target);
            std::span<const int> done;  // orders with this beginning have the same result
            for (auto const& order : orders) {
                if (!done.empty() && std::equal(done.begin(), done.end(), order.begin())) continue;
                int end = 0;
                float const value = Attack(order, end);
                if (end > 0) done = std::span(order).first(std::size_t(end));
                if (!isAny || value > most) most = value;
                isAny = true;
                if (target.IsLeader && isPlain_) break;  // the order makes no difference for the leader
            }
        }
        return most;
    }

private:
    struct Blow {  // one attacker against the target, calculated once
        std::optional<AISituationInfo> Situation;
        bool CanAttack = false;
        int PreDamage = 0, TargetPreDamage = 0;
        float Bonus = 0;
        AISimulationBuffInfoCollection Buffs;
        std::optional<AISimulationBuffInfo> Own;
    };
    void Prepare(AIVirtualCard& target) {
        target_ = &target;
        bool const hasBuffs = field_.CardListSet.HasTagHolders(AITagHolder::OtherAttackBuff);
        for (int i = 0; i < attackers_.Count(); ++i) {
            auto& attacker = attackers_[i];
            start_[std::size_t(i)] = {attacker.Attack(), attacker.Life()};
            auto& blow = blows_[std::size_t(i)];
            blow.Situation.emplace(AIVirtualActionInfo::AttackOn(attacker, target));
            blow.CanAttack = !attacker.IsCantAttack(EmptyPlayPtn, &*blow.Situation);
            if (!blow.CanAttack) continue;
            blow.PreDamage = GetAttackDamageToCertainCard(field_, *blow.Situation, attacker);
            blow.TargetPreDamage = GetAttackDamageToCertainCard(field_, *blow.Situation, target);
            blow.Bonus = GetAttackBonus(attacker, field_.BestPlayPtn, &*blow.Situation);
            if (hasBuffs) {
                blow.Buffs = GetBuffInfoListWhenCertainAttack(field_, *blow.Situation);
                blow.Own = GetBuffInfoToCertainCard(blow.Buffs, attacker);
            }
        }
        if (target.IsLeader) AddEvolution();
    }
    void AddEvolution() {  // for the follower that gains the most attack
        int best = -1, most = 0;
        for (int i = 0; i < attackers_.Count(); ++i) {
            auto const& card = attackers_[i];
            bool const mayEvolve = !card.IsEvolution && (card.IsNotConsumeEp || field_.EnemyEvolutionCount > 0);
            if (mayEvolve && card.CardParameter().EvoAttackPlus > most)
                best = i, most = card.CardParameter().EvoAttackPlus;
        }
        if (best < 0) return;
        start_[std::size_t(best)].first += most;
        start_[std::size_t(best)].second += attackers_[best].CardParameter().EvoLifePlus;
    }
    void ApplyBuffs(const Blow& blow, Statuses& status) {
        for (int i = 0; i < attackers_.Count(); ++i)
            if (auto const buff = GetBuffInfoToCertainCard(blow.Buffs, attackers_[i])) {
                status[std::size_t(i)].first += buff->TotalAttackBuff;
                status[std::size_t(i)].second += buff->TotalLifeBuff;
            }
    }
    // `end` is the number of attackers that it took to destroy the target, or 0.
    float Attack(const std::vector<int>& order, int& end) {
        auto& target = *target_;
        Statuses status = start_;
        int life = target.Life(), dealt = 0;
        float bonus = 0, value = 0;
        bool isFelled = false;
        for (std::size_t p = 0; p < order.size() && !isFelled; ++p) {
            auto const at = std::size_t(order[p]);
            auto& attacker = attackers_[int(at)];
            auto& blow = blows_[at];
            auto& us = status[at];
            if (!blow.CanAttack) continue;
            for (int left = attacker.MaxAttackableCount(); left > 0 && !isFelled; --left) {
                if (!IsExecuteAttackValuable(field_, attacker, us.first, us.second, blow.PreDamage,
                                             blow.Own ? &*blow.Own : nullptr, blow.Bonus))
                    continue;
                if (attacker.IsDestroyWhenAttack) {
                    isFelled = target.IsUnit && !target.IsIndependent && !target.IsIndestructible;
                    break;
                }
                if (!blow.Buffs.empty()) ApplyBuffs(blow, status);
                int const addOurs = field_.EnemyAddDamageFromAll, addTheirs = field_.AllyAddDamageFromAll;
                int attack = attacker.IsAttackByLife() ? us.second - blow.PreDamage : us.first;
                int answer = target.Attack();
                if (target.IsUnit) {
                    if (attacker.Tags.HasTag(AIPlayTagType::ClashBonus)) bonus += attacker.EvaluateClashBonus();
                    if (target.Tags.HasTag(AIPlayTagType::ClashBonus)) bonus -= target.EvaluateClashBonus();
                }
                ExecuteAttackByLife(field_, attacker, target, attack, answer);
                int const damage = target.SimulateDamageAmount(addOurs + blow.TargetPreDamage, AIDamageBy::Skill) +
                                   target.SimulateDamageAmount(attack + addOurs, AIDamageBy::Attack);
                int const own = attacker.SimulateDamageAmount(answer + addTheirs, AIDamageBy::Attack);
                us.second -= blow.PreDamage + own;
                life -= damage;
                dealt += damage;
                bonus += blow.Bonus;
                if (!target.IsUnit) {
                    if (life > 0) continue;
                    dealt = target.Life();
                    isFelled = true;
                    break;
                }
                isFelled = life < 1 || attacker.IsKiller;
                if (isFelled) value += target.Value;
                bool const survives = us.second >= 1 && !target.IsKiller;
                value -= survives ? float(own) : attacker.Value;
                if (!survives) break;
            }
            if (isFelled) end = int(p) + 1;
        }
        value += TurnEnd(status, target, life);
        if (target.IsLeader) value += EvaluateLeaderLife(target.Life() - dealt, target.Life(), true, false);
        return bonus + value;
    }
    float TurnEnd(const Statuses& status, const AIVirtualCard& target, int targetLife) {
        if (!field_.CardListSet.HasTagHolders(AITagHolder::EnemyTurnEnd)) return 0;
        AICardList const all = field_.CardListSet.BothClassAndInplayCards;
        std::vector<Status> then;
        for (auto& card : all) {
            then.push_back({card.Attack(), &card == &target ? targetLife : card.Life()});
            for (int i = 0; i < attackers_.Count(); ++i)
                if (&attackers_[i] == &card) then.back() = status[std::size_t(i)];
        }
        float value = 0;
        for (auto& holder : field_.CardListSet.GetTagHolders(AITagHolder::EnemyTurnEnd)) {
            if (holder.IsDead || holder.IsSkillLost) continue;
            float const of = CalculateEnemyTurnEndTagThreaten(holder, all, then);
            value += holder.IsAlly ? -of : of;
        }
        return value;
    }

    AIVirtualField& field_;
    AICardList attackers_;
    AIVirtualCard* target_ = nullptr;
    std::array<Blow, MostAttackers> blows_;
    Statuses start_{};
    bool isPlain_;
};
}  // namespace

float AIVirtualField::EvaluateThreaten() {
    auto const hash = GetHash();
    auto& memo = AI->FieldHashAndThreatenTable;
    if (auto const known = memo.find(hash); known != memo.end()) return known->second;
    float const value = Threat(*this).Most();
    memo.emplace(hash, value);
    return value;
}
}  // namespace battle::ai
