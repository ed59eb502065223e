/*
 * Estimates what buffs, heals, damage to a leader and shorter countdowns would bring, without
 * carrying them out. Helpers such as ValueOfBuff, ValueOfHeal and GainOfCountdown value one
 * outcome, and the public functions combine the results by how targets are reached: together or as
 * a sum for all, an average for random ones and a maximum for a choice. Buffs are tried on copied
 * numbers, and a changed countdown is put back.
 */
#include "battle/ai/effects/effect_values.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"
#include "masterdata/cards/card_parameter.h"

namespace battle::ai {
// ---- buffs: filters ; attack ; life ; TEMP or PERM
namespace {
struct Buff {
    int Attack, Life;
    bool IsTemp;
};
// The indexes count from the end, so however many filters stand in front, attack is third from
// last, life second from last and TEMP or PERM last.
Buff ReadBuff(const AIScriptCall& c) { return {c.Number(3), c.Number(2), c.Word(1) == AIScriptTokenArgType::TEMP}; }
AICardList BuffTargets(const AIScriptCall& c) {
    if (c.Arguments.size() < 4) return {};
    return WithoutAmulets(c.Pass(c.Field.CardListSet.BothClassAndInplayCards, c.Filters(3), true));
}
float ValueOfBuff(const AIScriptCall& c, const AICardList& targets, const Buff& buff) {
    AIStatusList sides[2];  // [isAlly]
    for (bool const isAlly : {true, false})
        for (auto& card : c.Field.InplayCards(isAlly))
            if (card.IsUnit && !card.IsDead) sides[isAlly].push_back({&card, card.Attack(), card.Life()});
    float value = 0;
    for (auto& card : targets) {
        auto& side = sides[card.IsAlly];
        auto const status = std::find_if(side.begin(), side.end(), [&](auto const& s) { return s.BaseCard == &card; });
        if (status == side.end()) continue;
        // A follower with 2 life and a buff of -3 dies: it counts as destroyed and leaves its
        // side, so it takes no part in the fights valued below.
        if (status->Life + buff.Life < 1) {
            value += SideOf(card) * DestroyedValue(card, c.Pattern, c.Situation);
            side.erase(status);
            continue;
        }
        status->Attack += buff.Attack;
        status->Life += buff.Life;
        value -= SideOf(card) * float(buff.Attack + buff.Life);
        // Takes back the attack counted just above. A temporary +2/+0 thus adds nothing here and
        // matters only through the fights valued below.
        if (buff.IsTemp && buff.Attack > 0) value += SideOf(card) * float(buff.Attack);  // it ends after the attack
    }
    if (!sides[true].empty() && !sides[false].empty())
        value += EvaluateAttackValueAfterAllSkill(sides[true], sides[false], c.Pattern, c.Situation);
    return value;
}
}  // namespace
float EvalAllBuff(const AIScriptCall& c) {
    auto const targets = BuffTargets(c);
    return targets.Empty() ? 0 : ValueOfBuff(c, targets, ReadBuff(c));
}
float EvalRandomBuff(const AIScriptCall& c) {
    auto const targets = BuffTargets(c);
    float sum = 0;
    // Each target is tried alone on fresh copies; values of 4 and 1 give 2.5.
    for (auto& card : targets) sum += ValueOfBuff(c, {&card}, ReadBuff(c));
    return targets.Empty() ? 0 : sum / float(targets.Count());
}
float EvalTargetingBuff(const AIScriptCall& c) {
    std::optional<float> most;
    for (auto& card : BuffTargets(c))
        if (!card.IsIndependent && CanBeChosen(card, c.Owner))
            most = std::max(most.value_or(LowestValue), ValueOfBuff(c, {&card}, ReadBuff(c)));
    // 0 stands for having no possible target. If every choice hurts, say -3 and -5, the result is
    // -3.
    return most.value_or(0);
}

// ---- heals
static float ValueOfHeal(const AIScriptCall& c, AIVirtualCard& card, int heal) {
    heal = CalcHealModifier(card, c.Pattern, nullptr, heal);
    if (card.IsUnit) return -SideOf(card) * float(std::min(heal, card.MaxLife() - card.Life()));
    if (!card.IsLeader) return 0;
    return EvaluateLeaderLife(std::min(card.MaxLife(), card.Life() + heal), card.Life(), card.IsAlly, c.Owner.IsAlly);
}
// The value of a heal if the AI waits until the card has fought.
std::optional<float> ValueOfHealAfterAttack(AIVirtualCard& card, int heal) {
    if (!card.IsAlly || !card.IsUnit) return 0;
    auto& field = card.SelfField();
    bool const canEvolve = card.IsAbleEvolution();
    std::optional<float> most;
    for (auto& foe : field.EnemyInplayCards) {
        if (foe.IsDead || foe.IsCantUnderAttack(card, EmptyPlayPtn) ||
            (!canEvolve && !IsAttackPossible(field, card, foe)))
            continue;
        int const taken = card.SimulateDamageAmount(foe.Attack() + field.EnemyAddDamageFromAll, AIDamageBy::Attack);
        int missing = card.MaxLife() - card.Life();
        // The card would die in the fight unless evolving saves it. With an EvolutionLife of 4, an
        // EvoLife of 5 and 3 damage, it survives; 1 life is missing before the fight and 4 after
        // it.
        if (taken >= card.Life()) {
            if (!canEvolve || taken >= card.EvolutionLife() || !card.BaseParameter.Master) continue;
            missing = card.BaseParameter.Master->EvoLife - card.EvolutionLife();
        }
        // A card with 4 of 5 life that takes 3 will miss 4, so a heal of 4 is worth 4 after the
        // fight but only 1 before it.
        most = std::max(most.value_or(LowestValue), float(std::min(heal, taken + missing)));
    }
    return most;
}
static AICardList HealTargets(const AIScriptCall& c) {
    return MultipleFiltering(c.Field.CardListSet.BothClassAndInplayCards, c.Filters(1), &c.Owner, c.Pattern, nullptr,
                             true);
}
float EvalTargetingHeal(const AIScriptCall& c) {
    std::optional<float> most;
    for (auto& card : HealTargets(c)) {
        if (!CanBeChosen(card, c.Owner)) continue;
        float const now = ValueOfHeal(c, card, c.Number(1));
        // ValueOfHeal applies the modifier itself, but ValueOfHealAfterAttack takes a heal that is
        // already modified. If no fight is possible, `later` is empty and the value of healing now
        // counts.
        auto const later = ValueOfHealAfterAttack(card, CalcHealModifier(card, c.Pattern, nullptr, c.Number(1)));
        most = std::max(most.value_or(LowestValue), std::max(now, later.value_or(now)));
    }
    return most.value_or(0);
}
float EvalAllHeal(const AIScriptCall& c) {
    float sum = 0;
    for (auto& card : HealTargets(c))
        if (card.IsAlly == c.Owner.IsAlly) sum += ValueOfHeal(c, card, c.Number(1));
    return sum;
}
static AIVirtualCard* NamedLeader(const AIScriptCall& c) {
    bool const isOwn = c.Word(2) == AIScriptTokenArgType::ALLY_CLASS;
    return isOwn || c.Word(2) == AIScriptTokenArgType::ENEMY_CLASS ? &c.Field.Leader(c.Owner.IsAlly == isOwn) : nullptr;
}
float EvalLeaderHeal(const AIScriptCall& c) {
    auto* const leader = NamedLeader(c);
    return leader && leader->Life() > 0 ? ValueOfHeal(c, *leader, c.Number(1)) : 0;
}
float EvalLeaderDamage(const AIScriptCall& c) {
    auto* const named = NamedLeader(c);
    if (!named) return 0;
    auto& leader = StruckBySkill(*named);
    int const lost = leader.SimulateDamageAmount(c.Number(1), DamageOf(c.Owner));
    return EvaluateLeaderLife(leader.Life() - lost, leader.Life(), leader.IsAlly, c.Owner.IsAlly);
}

// ---- countdowns
static float GainOfCountdown(const AIScriptCall& c, AIVirtualCard& card, int amount) {
    constexpr AIValuing WithoutStyle{.useStyle = false, .useIgnoreInBattle = true};
    float const before = EvaluateValueOnField(card, c.Pattern, c.Situation, WithoutStyle);
    // With a count of 2 and an amount of 3 the countdown runs out, so the break value replaces the
    // value on the field.
    if (amount >= card.ChantCount) return EvaluateBreakValue(card, c.Pattern, true) - before;
    // Lowers the count on the real card just for the second valuation. It must be restored before
    // returning, or the estimate would change the field.
    auto const count = std::exchange(card.ChantCount, std::int16_t(card.ChantCount - amount));
    float const after = EvaluateValueOnField(card, c.Pattern, c.Situation, WithoutStyle);
    card.ChantCount = count;
    return after - before;
}
float EvalChantCountChange(const AIScriptCall& c, bool isSelect) {
    float sum = 0, most = 0;
    for (auto& card : c.Field.GetMemberCardList(c.Pattern)) {
        if (!card.IsCountdownAmulet || card.IsDead ||
            (card.CardIndex == c.Owner.CardIndex && card.IsAlly == c.Owner.IsAlly))
            continue;
        float const gain = GainOfCountdown(c, card, c.Number(1));
        sum += gain;
        // This starts at 0, so a choice is never worth less than nothing, while the sum can be
        // negative: gains of 2 and -3 give 2 or -1.
        most = std::max(most, gain);
    }
    return isSelect ? most : sum;
}
}  // namespace battle::ai
