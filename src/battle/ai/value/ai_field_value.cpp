/*
 * Turns a whole field into one number. EvaluateField rates the position for the AI: it starts from
 * the sum in ValueOfBoard, then adds the end of the game, returning cards, evolution and the
 * leaders' life. EvaluateThreaten rates what the enemy's followers could do next turn: Threat
 * prepares every fight against one of our cards, then plays out the attack orders on local copies
 * of attack and life. There a higher value is better for the enemy, the reverse of EvaluateField.
 * Both look up the field's hash in a table of the AI before they calculate.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_skill_targets.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
// ---- the value of a field for the AI
// Adds up cards, hands and play points. Compares hands and points with those before the move.
static float ValueOfBoard(AIVirtualField& field) {
    auto& ai = *field.AI;
    float ours = 0, theirs = 0;
    for (auto& card : field.CardListSet.AllyClassAndInplayCards) {
        ours += card.UpdateValue(field.BestPlayPtn, true);
        if (card.IsUnit && card.IsRecoveredAttackableCount && ai.HasPlaySkipInfo)
            ours += EvalInstantAttack(card.Attack(), card.Life(), card.AttackableCount, EmptyPlayPtn, card, nullptr,
                                      card.IsRush && card.IsFirstTurn);
    }
    for (auto& card : field.AllyHandCards) {
        ours += GetHandBonus(card, field.BestPlayPtn, nullptr);
        // Known behaviour: for the AI's side, barriers count in the hand, not in play.
        if ((card.IsUnit || card.IsLeader) && !card.IsDead) ours += ai.StyleQuery.GetBarrierBonus(card);
    }
    for (auto& card : field.CardListSet.EnemyClassAndInplayCards) {
        theirs += card.UpdateValue(EmptyPlayPtn, true);
        if (card.IsDead || !(card.IsUnit || card.IsLeader)) continue;
        if (card.IsUnit) {
            // Small enough to decide only between nearly equal fields. A killer with 3 attack and
            // 4 life adds 0.003 and then 0.007, so 0.01 in all.
            theirs += 0.001f * float(card.Attack());
            if (card.IsKiller) theirs += 0.001f * float(card.Attack() + card.Life());
        }
        theirs += ai.StyleQuery.GetBarrierBonus(card);
    }
    // Points and hands count only as changes since the move began, so an unchanged field adds
    // nothing here. One more play point in total for us and one card fewer in hand give 4 - 0.1 =
    // 3.9.
    return ours - theirs + field.SimulationExtraBonus - 4.f * float(field.EnemyPpTotal - ai.Before.EnemyPpTotal) +
           4.f * float(field.AllyPpTotal - ai.Before.AllyPpTotal) -
           0.1f * float(field.EnemyHandCards.Count() - ai.Before.EnemyHand) +
           0.1f * float(field.AllyHandCards.Count() - ai.Before.AllyHand);
}
float AIVirtualField::EvaluateField() {
    auto& ai = *AI;
    // Taken before NextTurnLeaderDamage changes below, as that would change the hash; the result
    // has to be stored under the key that was looked up.
    auto const hash = GetHash();
    if (auto const known = ai.FieldHashAndValueTable.find(hash); known != ai.FieldHashAndValueTable.end())
        return known->second;
    // Without both leaders there is nothing to rate, and this 0 isn't stored.
    if (!AllyClass || !EnemyClass) return 0;
    float value = ValueOfBoard(*this);
    auto const keep = [&](float result) {
        ai.FieldHashAndValueTable.emplace(hash, result);
        return result;
    };
    // Our leader is tested first, so a move that kills both counts as a loss. A loss goes on
    // through the other terms, which still tell lost fields apart, while a win returns at once.
    // With a default life of 20, an enemy leader at -3 adds 23, so damage beyond the kill counts
    // too.
    if (AllyClass->IsDead)
        value -= PLAYOUT_VALUE;
    else if (EnemyClass->IsDead)
        return keep(value + PLAYOUT_VALUE + float(EnemyClass->CardParameter().DefaultLife - EnemyClass->Life()));

    if (!BestPlayPtn.Empty()) {
        auto const living = [](const AIVirtualCard& card) { return card.IsUnit && !card.IsDead; };
        // Followers that died and cards that aren't followers don't count as remaining.
        AICardList own = AllyInplayCards, other = EnemyInplayCards;
        own.Keep(living);
        other.Keep(living);
        value += CalcReincarnationValueAfterSimulation(*this, BestPlayPtn, nullptr, own, other);
    }
    if (EvoUsedCard) {
        // Cards over the hand limit after an evolution. An empty plan counts as one more card,
        // because the condition becomes 1. With one place left in hand, an EvoHandPlus of 2 and no
        // play, this is 2 and costs 4 points.
        int const overflow = BestPlayPtn.Empty() + EvoHandPlus + ai.ALLY->HandCardList.Count() - MaxHandCards;
        auto* const trial = ai.CurrentBattleSimEvoCard;
        // The evolution points to compare with: those from before the trial evolution if the trial
        // card can attack, else the player's current count. Each point fewer than this costs
        // EpValue.
        int const before = trial && trial->IsAttackable(EmptyPlayPtn) ? ai.CurrentBattleBeforeSimEvoEvolCount
                                                                      : ai.ALLY->CurrentEpCount;
        value = value + EvoBonus - 2.f * float(std::max(overflow, 0)) + EpValue * float(AllyEvolutionCount - before);
    }
    NextTurnLeaderDamage = 0;  // it's part of the field's hash, which the calculation uses
    NextTurnLeaderDamage = ToInt(CalcHandNextTurnDamage(*this));
    value += EvaluateLeaderLife(EnemyClass->Life(), EnemyClass->CardParameter().DefaultLife, false, true);
    // Damage that would finish the enemy leader next turn earns a large bonus, unless the leader
    // is fully shielded.
    if (!EnemyClass->IsAllShield() && NextTurnLeaderDamage >= EnemyClass->Life()) value += 500;
    if (int const whole = AllyClass->CardParameter().DefaultLife; AllyClass->Life() != whole)
        value += EvaluateLeaderLife(AllyClass->Life(), whole, true, true);
    return keep(value);
}

// ---- the threat of the enemy's followers next turn
namespace {
using Status = std::pair<int, int>;  // attack and life
// EnumerateIndexListPermutations accepts at most 7, so this can't be raised alone. Seven attackers
// already have 5040 orders for each target.
constexpr int MostAttackers = 7;     // all their orders are tried
using Statuses = std::array<Status, MostAttackers>;
class Threat {
public:
    explicit Threat(AIVirtualField& field) : field_(field) {
        // Living followers beyond the limit are left out of the threat.
        for (auto& card : field.EnemyInplayCards)
            if (card.IsUnit && !card.IsDead && attackers_.Count() < MostAttackers) attackers_.Add(card);
        // True if no buff on attack, attack tag or enemy turn-end tag is around that could make
        // the order matter. Most relies on it to try a single order against the leader, so a new
        // effect that depends on the order has to be tested here too.
        isPlain_ = !field.CardListSet.HasTagHolders(AITagHolder::OtherAttackBuff) &&
                   !field.CardListSet.HasTagHolders(AITagHolder::EnemyTurnEnd);
        for (auto const& card : field.CardListSet.BothClassAndInplayCards)
            isPlain_ = isPlain_ && (card.Tags.IsEmpty() || !(card.Tags.HasTag(AIPlayTagType::AttackBonus) ||
                                                             card.Tags.HasAnyTag(AITagFamily::Attack) ||
                                                             card.Tags.HasAnyTag(AITagFamily::OtherAttack)));
    }
    float Most() {
        // With nobody to attack, only the turn-end tags remain, and the leader keeps its life.
        if (attackers_.Empty()) return TurnEnd(start_, *field_.AllyClass, field_.AllyClass->Life());
        // The best attack can have a negative value, which a start at 0 would hide. If there is no
        // possible target, the result is 0.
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
                // If attacker 0 alone destroys the target in the order 0, 1, 2, the order 0, 2, 1
                // is skipped. The span points into the cached list of orders, so that list must
                // not change during the loop.
                if (end > 0) done = std::span(order).first(std::size_t(end));
                if (!isAny || value > most) most = value;
                isAny = true;
                if (target.IsLeader && isPlain_) break;  // the order makes no difference for the leader
            }
        }
        return most;
    }

private:
    struct Fight {  // one attacker against the target; prepared once for all orders
        std::optional<AISituationInfo> Situation;
        bool CanAttack = false;
        int PreDamage = 0, TargetPreDamage = 0;
        float Bonus = 0;
        AISimulationBuffInfoCollection Buffs;
        std::optional<AISimulationBuffInfo> OwnBuff;
    };
    // Has to run before Attack for each target, as it sets the target, the fights and the starting
    // values. Those are written anew each time, so an evolution assumed against the leader doesn't
    // carry over to the next target.
    void Prepare(AIVirtualCard& target) {
        target_ = &target;
        bool const hasBuffs = field_.CardListSet.HasTagHolders(AITagHolder::OtherAttackBuff);
        for (int i = 0; i < attackers_.Count(); ++i) {
            auto& attacker = attackers_[i];
            start_[std::size_t(i)] = {attacker.Attack(), attacker.Life()};
            auto& fight = fights_[std::size_t(i)];
            fight.Situation.emplace(AIVirtualActionInfo::AttackOn(attacker, target));
            fight.CanAttack = !attacker.IsCantAttack(EmptyPlayPtn, &*fight.Situation);
            // The remaining fields may still hold the fight against the previous target. Attack
            // doesn't read them, because it tests CanAttack first.
            if (!fight.CanAttack) continue;
            fight.PreDamage = GetAttackDamageToCertainCard(field_, *fight.Situation, attacker);
            fight.TargetPreDamage = GetAttackDamageToCertainCard(field_, *fight.Situation, target);
            fight.Bonus = GetAttackBonus(attacker, field_.BestPlayPtn, &*fight.Situation);
            if (hasBuffs) {
                fight.Buffs = GetBuffInfoListWhenCertainAttack(field_, *fight.Situation);
                fight.OwnBuff = GetBuffInfoToCertainCard(fight.Buffs, attacker);
            }
        }
        // Comes after the loop, which would otherwise overwrite the raised values.
        if (target.IsLeader) AddEvolution();
    }
    void AddEvolution() {  // for the follower that gains the most attack
        int best = -1, most = 0;
        for (int i = 0; i < attackers_.Count(); ++i) {
            auto const& card = attackers_[i];
            bool const mayEvolve = !card.IsEvolution && (card.IsNotConsumeEp || field_.EnemyEvolutionCount > 0);
            // Only one follower evolves: with gains of 2 and 3 the second is chosen, and on equal
            // gains the first. If no gain is above 0, nobody evolves.
            if (mayEvolve && card.CardParameter().EvoAttackPlus > most)
                best = i, most = card.CardParameter().EvoAttackPlus;
        }
        if (best < 0) return;
        start_[std::size_t(best)].first += most;
        start_[std::size_t(best)].second += attackers_[best].CardParameter().EvoLifePlus;
    }
    // Changes all attackers, not just the one attacking, so those later in the order fight with
    // what earlier attacks gave them. It runs once for each attack, so a follower that attacks
    // twice gives its buffs twice.
    void ApplyBuffs(const Fight& fight, Statuses& status) {
        for (int i = 0; i < attackers_.Count(); ++i)
            if (auto const buff = GetBuffInfoToCertainCard(fight.Buffs, attackers_[i])) {
                status[std::size_t(i)].first += buff->TotalAttackBuff;
                status[std::size_t(i)].second += buff->TotalLifeBuff;
            }
    }
    // `end` is the number of attackers that it took to destroy the target, or 0.
    float Attack(const std::vector<int>& order, int& end) {
        auto& target = *target_;
        // Each order needs its own copy, or damage and buffs from one order would carry over to
        // the next.
        Statuses status = start_;
        int life = target.Life(), dealt = 0;
        float bonus = 0, value = 0;
        bool isDestroyed = false;
        for (std::size_t p = 0; p < order.size() && !isDestroyed; ++p) {
            auto const at = std::size_t(order[p]);
            auto& attacker = attackers_[int(at)];
            auto& fight = fights_[at];
            auto& own = status[at];
            if (!fight.CanAttack) continue;
            for (int left = attacker.MaxAttackableCount(); left > 0 && !isDestroyed; --left) {
                if (!IsExecuteAttackValuable(field_, attacker, own.first, own.second, fight.PreDamage,
                                             fight.OwnBuff ? &*fight.OwnBuff : nullptr, fight.Bonus))
                    continue;
                if (attacker.IsDestroyWhenAttack) {
                    isDestroyed = target.IsUnit && !target.IsIndependent && !target.IsIndestructible;
                    break;
                }
                if (!fight.Buffs.empty()) ApplyBuffs(fight, status);
                int const addOurs = field_.EnemyAddDamageFromAll, addTheirs = field_.AllyAddDamageFromAll;
                // An attacker that strikes with its life uses what PreDamage leaves: 6 life and 1
                // damage make an attack of 5.
                int attack = attacker.IsAttackByLife() ? own.second - fight.PreDamage : own.first;
                int targetPower = target.Attack();
                if (target.IsUnit) {
                    if (attacker.Tags.HasTag(AIPlayTagType::ClashBonus)) bonus += attacker.EvaluateClashBonus();
                    if (target.Tags.HasTag(AIPlayTagType::ClashBonus)) bonus -= target.EvaluateClashBonus();
                }
                ExecuteAttackByLife(field_, attacker, target, attack, targetPower);
                // Damage from skills and from the attack itself is simulated separately, because
                // the target may reduce the two differently.
                int const damage = target.SimulateDamageAmount(addOurs + fight.TargetPreDamage, AIDamageBy::Skill) +
                                   target.SimulateDamageAmount(attack + addOurs, AIDamageBy::Attack);
                int const taken = attacker.SimulateDamageAmount(targetPower + addTheirs, AIDamageBy::Attack);
                own.second -= fight.PreDamage + taken;
                life -= damage;
                dealt += damage;
                bonus += fight.Bonus;
                if (!target.IsUnit) {
                    // Attacks on the leader go on while it lives and cost the attacker's side no
                    // value.
                    if (life > 0) continue;
                    // Damage beyond the leader's life doesn't count: two hits of 4 on 5 life are
                    // cut from 8 to 5.
                    dealt = target.Life();
                    isDestroyed = true;
                    break;
                }
                // A killer destroys a follower however much life it has left.
                isDestroyed = life < 1 || attacker.IsKiller;
                if (isDestroyed) value += target.Value;
                bool const survives = own.second >= 1 && !target.IsKiller;
                // A survivor costs the damage it took, a lost attacker its whole value. An
                // attacker worth 6 that takes 2 costs 2 with 5 life before the hit, but 6 with
                // only 2 life.
                value -= survives ? float(taken) : attacker.Value;
                // A dead attacker can't use its remaining attacks.
                if (!survives) break;
            }
            if (isDestroyed) end = int(p) + 1;
        }
        value += TurnEnd(status, target, life);
        // The current life is passed as the default life, so the rating is of this turn's loss,
        // unlike in EvaluateField.
        if (target.IsLeader) value += EvaluateLeaderLife(target.Life() - dealt, target.Life(), true, false);
        return bonus + value;
    }
    float TurnEnd(const Statuses& status, const AIVirtualCard& target, int targetLife) {
        if (!field_.CardListSet.HasTagHolders(AITagHolder::EnemyTurnEnd)) return 0;
        AICardList const all = field_.CardListSet.BothClassAndInplayCards;
        // Attack and life after the fights, one entry for each card in `all` and in the same
        // order. Cards that took no part keep their present values.
        std::vector<Status> then;
        for (auto& card : all) {
            then.push_back({card.Attack(), &card == &target ? targetLife : card.Life()});
            // Cards are matched by address, so the attackers must be the same objects as in the
            // field's lists, not copies.
            for (int i = 0; i < attackers_.Count(); ++i)
                if (&attackers_[i] == &card) then.back() = status[std::size_t(i)];
        }
        float value = 0;
        for (auto& holder : field_.CardListSet.GetTagHolders(AITagHolder::EnemyTurnEnd)) {
            if (holder.IsDead || holder.IsSkillLost) continue;
            float const of = CalculateEnemyTurnEndTagThreaten(holder, all, then);
            // The result is seen from the enemy's side, so what our own holders do is subtracted.
            value += holder.IsAlly ? -of : of;
        }
        return value;
    }

    AIVirtualField& field_;
    AICardList attackers_;
    AIVirtualCard* target_ = nullptr;
    // Shares its indexes with attackers_ and start_; the numbers in an order are these indexes
    // too.
    std::array<Fight, MostAttackers> fights_;
    Statuses start_{};
    bool isPlain_;
};
}  // namespace

// The table is separate from that of EvaluateField, since the same hash has a different value in
// each.
float AIVirtualField::EvaluateThreaten() {
    auto const hash = GetHash();
    auto& memo = AI->FieldHashAndThreatenTable;
    if (auto const known = memo.find(hash); known != memo.end()) return known->second;
    float const value = Threat(*this).Most();
    memo.emplace(hash, value);
    return value;
}
}  // namespace battle::ai
