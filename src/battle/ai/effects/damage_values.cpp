/*
 * Estimates what damage effects are worth to the AI, from one chosen target to area, random and
 * split damage. The script evaluators read filters and numbers from a call, gather the cards that
 * can be hit and compare life before and after. A destroyed follower counts with DestroyedValue, a
 * leader with EvaluateLeaderLife, and damage that doesn't kill may count for the attacks it makes
 * worthwhile. SelectDamageTarget instead predicts which card a hit lands on, for or against the
 * AI.
 */
#include "battle/ai/effects/effect_values.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
AIVirtualCard& StruckBySkill(AIVirtualCard& card) {
    // If damage to this leader is reflected to the other side, the other leader is the one struck.
    // This needs the real card; without one, the card itself is returned.
    bool const isGuarded = card.IsLeader && card.BaseCard &&
                           GetDamageReflectionTarget(*card.BaseCard, true).IsPlayer() != card.BaseCard->IsPlayer();
    return isGuarded ? card.SelfField().Leader(!card.IsAlly) : card;
}
// The result can be negative, and some callers use how far below 0 it falls. With 5 life, damage
// reduced from 3 to 2 and a buff of 1, 4 remains.
int CalcLifeAfterDamage(AIVirtualCard& target, AISituationInfo* situation, int damage, bool isSpell) {
    return target.Life() - target.SimulateDamageAmount(damage, isSpell ? AIDamageBy::Spell : AIDamageBy::Skill) +
           GetDamagedLifeBuff(target, situation);
}

// ---- one follower
namespace {
struct Attacker {
    int Attack, Life;
    float Value;
};
std::vector<Attacker> FollowUpAttackers(AIVirtualCard& tagOwner, const PlayPtn& playPtn, AISituationInfo* situation) {
    std::vector<Attacker> attackers;
    auto& field = tagOwner.SelfField();
    auto const worth = [&](AIVirtualCard& card) { return EvaluateValueOnField(card, playPtn, situation); };
    // A follower still in hand is counted only if it can evolve, and then with its evolved attack
    // and life.
    if (tagOwner.IsUnit && field.AllyHandCards.Has(tagOwner) && tagOwner.IsAbleEvolution())
        attackers.push_back({tagOwner.EvolutionAttack(), tagOwner.EvolutionLife(), worth(tagOwner)});
    for (auto& card : field.AllyInplayCards)
        if (card.IsUnit && !card.IsDead && card.IsAttackable(EmptyPlayPtn))
            attackers.push_back({card.Attack(), card.Life(), worth(card)});
    return attackers;
}
}  // namespace
float EvalDamageToCertainUnit(AIVirtualCard& tagOwner, AIVirtualCard& target, int damage, const PlayPtn& playPtn,
                              AISituationInfo* situation) {
    float const value = DestroyedValue(target, playPtn, situation);
    int const life = target.Life(), left = CalcLifeAfterDamage(target, situation, damage, tagOwner.IsSpell);
    // A target worth 4 and left at -2 gives 3.8 before the factor for its side.
    if (left <= 0) return SideOf(target) * (value + 0.1f * float(left));  // damage beyond its life lowers the value
    // Otherwise the damage only counts if it helps attackers to destroy the target.
    if (target.IsAlly || target._isCantUnderAttack ||
        (!target.IsGuard && !tagOwner.IsIgnoreGuard && target.AI().ParamQuery.GetEnemyGuardiansCount() > 0))
        return 0;
    auto const attackers = FollowUpAttackers(tagOwner, playPtn, situation);
    float most = 0;
    for (unsigned chosen = 1; chosen < 1u << attackers.size(); ++chosen) {
        int attack = 0;
        float lost = 0;
        for (std::size_t i = 0; i < attackers.size(); ++i)
            if (chosen >> i & 1) {
                attack += attackers[i].Attack;
                if (attackers[i].Life <= target.Attack()) lost += attackers[i].Value;
            }
        int const dealt = target.SimulateDamageAmount(attack, AIDamageBy::Attack);
        // Counts a group only if it kills the damaged target but couldn't kill it undamaged. With
        // life cut from 5 to 3, groups dealing 3 or 4 count, while one dealing 5 needs no help. A
        // target worth 6 then gives 4 if an attacker worth 2 dies.
        if (dealt >= left && dealt < life) most = std::max(most, value - lost);
    }
    return most;
}

// ---- a chosen target
namespace {
struct BestTarget {
    AIVirtualCard* Card = nullptr;
    float Value = 0;
};
float ValueOfHit(const AIScriptCall& c, AIVirtualCard& target, int damage) {
    if (!target.IsLeader) return EvalDamageToCertainUnit(c.Owner, target, damage, c.Pattern, c.Situation);
    return EvaluateLeaderLife(CalcLifeAfterDamage(target, c.Situation, damage, c.Owner.IsSpell), target.Life(),
                              target.IsAlly, c.Owner.IsAlly);
}
BestTarget FindTarget(const AIScriptCall& c, AITokens filters, int damage) {
    auto const candidates = WithoutAmulets(c.Pass(c.Field.CardListSet.BothClassAndInplayCards, filters, true));
    BestTarget best;
    for (auto& card : SelectCandidatesWithForceTargeting(candidates, c.Owner, c.Pattern)) {
        if (!CanBeChosen(card, c.Owner)) continue;
        float const value = ValueOfHit(c, card, damage);
        // The first legal target is taken even if its value is negative, so a choice among bad
        // targets shows up as a loss. Equal values keep the earlier card.
        if (!best.Card || value > best.Value) best = {&card, value};
    }
    return best;
}
}  // namespace
float EvalTargetingDamage(const AIScriptCall& c) { return FindTarget(c, c.Filters(1), c.Number(1)).Value; }

float EvalTargetingDamageAndRandomMultiSelectDamage(const AIScriptCall& c) {
    auto const args = c.Arguments;
    if (args.size() < 5) return 0;
    // The order is target filters, damage, random filters and two numbers. With seven arguments
    // and the first number at index 2, the random filters are those at 3 and 4.
    std::size_t split = 1;  // the target's damage is the first number after a filter
    while (split < args.size() && args[split].Type != AIScriptTokenType::NUMERIC) ++split;
    // Keeps the unsigned length below from wrapping around when too few arguments follow the
    // damage.
    if (split + 3 > args.size()) return 0;
    int const damage = ToInt(args[split].Value);
    auto const randomFilters = args.subspan(split + 1, args.size() - split - 3);
    // A function rather than a value, because with a target it must run after that card's life is
    // lowered.
    auto const random = [&] { return EvaluateRandomDamage(c, randomFilters, c.Number(2), c.Number(1), false); };
    auto* const target = FindTarget(c, args.first(split), damage).Card;
    if (!target) return random();

    int const lost = target->SimulateDamageAmount(damage, DamageOf(c.Owner)),
              left = CalcLifeAfterDamage(*target, c.Situation, damage, c.Owner.IsSpell);
    auto& life = target->CardParameter().Life;
    float value = left <= 0 ? SideOf(*target) * (DestroyedValue(*target, c.Pattern, c.Situation) + 0.1f * float(left))
                            : EvaluateValueOnField(*target, c.Pattern, c.Situation);
    // The life is lowered on the card itself so that the random damage is judged with the target
    // already wounded. The value before the hit must be read above this line and the value after
    // it below, and the life must be restored before returning.
    life -= lost;
    if (left > 0) value -= EvaluateValueOnField(*target, c.Pattern, c.Situation);
    value += random();
    life += lost;
    return value;
}

// ---- several at once
static float HitAll(const AIScriptCall& c, const AICardList& targets, int damage, int damageCount) {
    AIStatusList attackers, remains;
    for (auto& card : c.Field.AllyInplayCards) attackers.push_back({&card, card.Attack(), card.Life()});
    auto const by = DamageOf(c.Owner);
    float sum = 0;
    for (auto& card : targets) {
        // Tracks barriers across the hits on one card, so that a barrier used up by the first hit
        // doesn't reduce the second. Without barriers or other reductions, 4 life and two hits of
        // 3 go to 1, then to -2.
        AIBarrierPseudoSimulationInfo barriers(card);
        int life = card.Life();
        for (int hit = 0; hit < damageCount && life > 0; ++hit) {
            life -= barriers.SimulateDamageAmount(card.SimulateDamageShield(damage, by), by);
            barriers.DepriveBarrier(AIBarrierStopTiming::AfterDamage);
        }
        if (card.IsLeader)
            sum += EvaluateLeaderLife(life, card.Life(), card.IsAlly, c.Owner.IsAlly);
        else if (life <= 0) {
            sum += SideOf(card) * DestroyedValue(card, c.Pattern, c.Situation);
            // A destroyed ally can't take part in the attacks evaluated at the end.
            if (card.IsAlly) std::erase_if(attackers, [&](auto const& status) { return status.BaseCard == &card; });
        } else if (!card.IsAlly)
            remains.push_back({&card, card.Attack(), life});
    }
    return attackers.empty() || remains.empty()
               ? sum
               : sum +
                     EvaluateAttackValueAfterAllSkill(std::move(attackers), std::move(remains), c.Pattern, c.Situation);
}
static AICardList Hittable(const AIScriptCall& c, AITokens filters) {
    return WithoutAmulets(
        MultipleFiltering(c.Field.CardListSet.BothClassAndInplayCards, filters, &c.Owner, c.Pattern, nullptr, true));
}
float EvalMultiAllDamage(const AIScriptCall& c, AITokens filters, int damage, int damageCount) {
    auto const targets = Hittable(c, filters);
    return targets.Empty() ? 0 : HitAll(c, targets, damage, std::min(damageCount, AITokenIdCollection::MaxTokens));
}
float EvalRandomMultiSelectDamage(const AIScriptCall& c) {
    int const selectCount = c.Number(2), damage = c.Number(1);
    auto const targets = Hittable(c, c.Filters(2));
    if (targets.Empty() || selectCount < 1) return 0;
    // If all targets are chosen, nothing is left to chance, so the hits are simulated together,
    // including the attacks that can follow.
    if (selectCount >= targets.Count()) return HitAll(c, targets, damage, 1);
    float sum = 0;  // each card is chosen equally often
    for (auto& card : targets)
        sum += SideOf(card) * (CalcLifeAfterDamage(card, c.Situation, damage, c.Owner.IsSpell) <= 0
                                   ? DestroyedValue(card, c.Pattern, c.Situation)
                                   : float(damage));
    // This is the expected value: three targets that add 4, 2 and 3, with two chosen, give 9 * 2 /
    // 3 = 6.
    return sum * float(selectCount) / float(targets.Count());
}
float EvalEchoDamage(const AIScriptCall& c) {  // the card and all others with the same id
    int const damage = c.Number(1);
    float most = 0;
    for (auto& first : c.Pass(c.Field.CardListSet.BothInplayCards, c.Filters(1), true)) {
        float sum = 0;
        // Only the side of the first card is searched. Copies that survive add nothing, and
        // because `most` starts at 0, a loss is never returned.
        for (auto& card : c.Field.InplayCards(first.IsAlly)) {
            if (card.IsDead || (card.BaseId() != first.BaseId() && !card.IsSameCard(first))) continue;
            int hit = card.SimulateDamageAmount(damage, DamageOf(c.Owner));
            if (c.Situation && c.Situation->ActionType != AIOperationType::PLAY)
                hit = CalcDamageModifier(c.Field, c.Owner, c.Pattern, c.Situation, hit);
            if (hit >= card.Life()) sum += SideOf(card) * DestroyedValue(card, c.Pattern, c.Situation);
        }
        if (IsLargerThan(sum, most)) most = sum;
    }
    return most;
}
float EvalOldestDamage(const AIScriptCall& c) {  // hits one card after the other; the leader takes the rest
    int left = c.Number(1);
    AIVirtualCard* leader = nullptr;
    float sum = 0;
    for (auto& card : c.Pass(c.Field.CardListSet.BothClassAndInplayCards, c.Filters(1), true)) {
        // Only remembered here, because the leader is hit after the followers, wherever it stands
        // in the list.
        if (card.IsLeader && !leader) leader = &card;
        if (!card.IsUnit) continue;
        // A follower absorbs damage up to its life: 5 damage against 2 and 4 life splits into 2
        // and 3, and nothing reaches the leader.
        int const share = std::min(left, card.Life());
        sum += EvalDamageToCertainUnit(c.Owner, card, share, c.Pattern, c.Situation);
        left -= share;
        if (left <= 0) return sum;
    }
    if (!leader || left <= 0) return sum;
    auto const by = DamageOf(c.Owner);
    int const lost = leader->SimulateDamageAmount(leader->SimulateDamageShield(left, by), by);
    return sum + EvaluateLeaderLife(leader->Life() - lost, leader->Life(), leader->IsAlly, c.Owner.IsAlly);
}

// ---- which card the damage hits
namespace {
struct Hit {
    AIVirtualCard* Card = nullptr;
    int Left = 0;
    bool CanAttack = false;
};
// Is this hit worse for the AI? Of its own cards, dying and strong ones are worse; of the enemy's, surviving and weak
// ones.
bool IsWorse(const Hit& hit, const Hit& than, bool isOwn) {
    bool const dies = hit.Left <= 0, thanDies = than.Left <= 0;
    if (dies != thanDies) return dies == isOwn;
    if (isOwn && dies && hit.CanAttack && !than.CanAttack) return true;
    // If both die or both survive, the life left decides. Of the AI's own survivors, one with 1
    // left is worse than one with 4, but of its dying cards, the one closest to 0 is worse. For
    // enemy cards both are reversed.
    if (hit.Left != than.Left) return (hit.Left > than.Left) == (isOwn == dies);
    return isOwn ? hit.Card->Attack() > than.Card->Attack() : hit.Card->Attack() < than.Card->Attack();
}
AIVirtualCard* WorstTarget(const AICardList& candidates, AISituationInfo* situation, int damage, bool isSpell) {
    // One ally among the candidates is enough to leave the enemy's cards out of the comparison.
    bool const isOwn = candidates.CountOf([](const AIVirtualCard& card) { return card.IsAlly; }) > 0;
    auto const* actor = situation ? situation->Actor : nullptr;
    // The next statement reads the situation and the actor only for own cards, so this check must
    // come first.
    if (isOwn && !actor) return nullptr;
    bool const doAttacksCount =
        isOwn && situation->ActionType != (actor->IsAlly ? AIOperationType::TURNEND : AIOperationType::TURNSTART);
    Hit worst;
    for (auto& card : candidates) {
        if (card.IsDead || (!card.IsUnit && !card.IsLeader) || card.IsAlly != isOwn) continue;
        Hit const hit{&card, CalcLifeAfterDamage(card, situation, damage, isSpell),
                      doAttacksCount && card.IsAttackable(EmptyPlayPtn)};
        if (!worst.Card || IsWorse(hit, worst, isOwn)) worst = hit;
    }
    return worst.Card;
}
}  // namespace
// Patterns other than Worst get the card that is best for the AI. The result is null if no
// candidate is alive, so callers must be ready for that.
AIVirtualCard* SelectDamageTarget(const AICardList& candidates, const PlayPtn& playPtn, AISituationInfo* situation,
                                  int damage, bool isSpell, AISelectTargetPattern pattern) {
    if (pattern == AISelectTargetPattern::Worst) return WorstTarget(candidates, situation, damage, isSpell);
    AIVirtualCard* best = nullptr;
    float most = 0;
    for (auto& card : candidates) {
        if (card.IsDead) continue;
        int const left = CalcLifeAfterDamage(card, situation, damage, isSpell);
        // For a survivor, the life lost counts in full and its own value mostly breaks ties: 2
        // life lost on a card worth 5 gives 2.05.
        float const value = left <= 0
                                ? DestroyedValue(card, playPtn, situation)
                                : 0.01f * EvaluateValueOnField(card, playPtn, situation) + float(card.Life() - left);
        if (!best || SideOf(card) * value > most) best = &card, most = SideOf(card) * value;
    }
    return best;
}
}  // namespace battle::ai
