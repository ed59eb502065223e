/*
 * Changes the numbers of cards on the virtual field: heals, buffs, fixed values and countdowns,
 * with the modifiers that tags put on damage and heals. The effects on targets give FindTargets a
 * rule, whose Pick, if set, says which card the AI would choose, and then change the cards that
 * come back. Heals and raising buffs change all their targets first and let tags react afterwards,
 * so a reaction sees the finished numbers.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/effects/skills/effect_targets.h"
#include "battle/ai/effects/skills/grant_arguments.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// ---- modifiers of damage and heals; the first tag that applies decides
static int Modified(AIPlayTagType type, AIVirtualCard& owner, const PlayPtn& playPtn, AISituationInfo* situation,
                    int value) {
    // Returning true ends the search. Tags with another kind of argument or an unmet condition are
    // passed over, and if none applies the value comes back unchanged.
    owner.Tags.EachTag(type, [&](const AIPlayTag& tag) {
        auto const* rule = dynamic_cast<const AIModifyValue*>(tag.ArgumentExpressions.get());
        if (!rule || !tag.CheckCondition(&owner, playPtn, owner.SelfField(), situation)) return false;
        value = rule->GetModifiedValue(owner, owner, playPtn, situation, value);
        return true;
    });
    return value;
}
int CalcDamageModifier(AIVirtualField&, AIVirtualCard& damageOwner, const PlayPtn& playPtn, AISituationInfo* situation,
                       int damage) {
    return Modified(AIPlayTagType::ModifyDamage, damageOwner, playPtn, situation, damage);
}
// Reads the tags of the card that is healed, while damage is modified by the card that deals it.
// The situation may be null, as when ValueOfHeal only estimates.
int CalcHealModifier(AIVirtualCard& target, const PlayPtn& playPtn, AISituationInfo* situation, int heal) {
    return Modified(AIPlayTagType::ModifyHeal, target, playPtn, situation, heal);
}

// ---- heals
static bool HealOne(AIVirtualCard& card, int heal, const PlayPtn& playPtn, AISituationInfo* situation) {
    // A card at full life still counts as healed, so tags that react to heals run for it too.
    if (!card.IsOnField || card.IsDead || card.IsAmulet || card.IsIndependent) return false;
    card.Heal(CalcHealModifier(card, playPtn, situation, heal));
    return true;
}
// Reactions of tags run after all cards are healed.
static void HealAll(const AICardList& targets, AIVirtualField& field, int heal, const PlayPtn& playPtn,
                    AISituationInfo* situation) {
    auto healed = targets;
    // Heals and filters in one step: cards that HealOne refuses drop out and cause no reactions.
    healed.Keep([&](AIVirtualCard& card) { return HealOne(card, heal, playPtn, situation); });
    auto const holders = field.CardListSet.GetTagHolders(AITagHolder::WhenHeal);
    // Without a situation the heals stand but no tag reacts. Otherwise each healed card meets each
    // holder, and IsDead is asked every time because an earlier reaction may have killed the
    // holder.
    if (holders.Empty() || !situation) return;
    for (auto& card : healed)
        for (auto& holder : holders)
            if (!holder.IsDead) RegisterHealTags(holder, card, playPtn, *situation);
}
void HealSingle(AIVirtualCard& target, AIVirtualField& field, int heal, const PlayPtn& playPtn,
                AISituationInfo& situation) {
    HealAll({&target}, field, heal, playPtn, &situation);
}
void HealTargets(const AIEffectCall& c, int heal) {
    auto const neediest = [heal](const AICardList& cards, AISelectTargetPattern pattern) {
        if (pattern == AISelectTargetPattern::Worst) return ListOf(&cards[0]);
        return ListOf(Greatest(cards, [&](const AIVirtualCard& card) -> std::optional<float> {
            if (card.IsIndependent) return {};
            // Only life that is really missing counts. For a heal of 3, a card missing 5 scores 3
            // and a card missing 1 scores 1.
            return float(std::min(heal, card.MaxLife() - card.Life()));
        }));
    };
    AITargetRule const rule{.Name = nullptr, .Pick = neediest, .IsAnyTargetTaken = true, .IsChoiceNoted = true};
    HealAll(FindTargets(c, rule), c.Field, heal, c.Pattern, c.Situation);
}

// ---- buffs
AIBuffExecutingInfo GetBuffExecutingInfo(const AIEffectCall& c, const AIPolishConvertedExpression& attack,
                                         const AIPolishConvertedExpression& life) {
    auto const value = [&](auto const& text) { return ToInt(text.EvalArg(&c.Owner, c.Pattern, c.Field, c.Situation)); };
    return {value(attack), value(life), attack.IsMultiplyMarked, life.IsMultiplyMarked};
}
static bool IsRaising(const AIBuffExecutingInfo& buff) {  // true if it lowers nothing
    // Adding 0 leaves a value alone, but multiplying by 0 wipes it out, so a factor must be above
    // 0. A buff of +2/-1 isn't raising.
    return (buff.IsMultiplyAttack ? buff.AttackValue > 0 : buff.AttackValue >= 0) &&
           (buff.IsMultiplyLife ? buff.LifeValue > 0 : buff.LifeValue >= 0);
}
// How much the AI gains by the buff.
static std::optional<float> GainOfBuff(AIVirtualCard& card, const AIBuffExecutingInfo& buff) {
    if (!card.IsUnit || card.IsDead) return {};
    auto const change = [](int value, int by, bool isMultiply) { return float(isMultiply ? value * by - value : by); };
    int const attacks = card.IsAttackable(card.SelfField().BestPlayPtn) ? card.AttackableCount : 0;
    // A 3/4 follower with one attack left and a buff of +2/+1 gives 97 * 2 + 103 * 1 = 297, or
    // -297 for an enemy. Without an attack left, only the life part of 103 remains.
    float const gain =
        float((100 - card.Attack()) * attacks) * change(card.Attack(), buff.AttackValue, buff.IsMultiplyAttack) +
        float(card.Attack() + 100) * change(card.Life(), buff.LifeValue, buff.IsMultiplyLife);
    return card.IsAlly ? gain : -gain;
}
void BuffTargets(const AIEffectCall& c, const AIBuffExecutingInfo& buff, bool isTemp) {
    if (buff.IsEmpty()) return;
    auto const pick = [&buff](const AICardList& cards, AISelectTargetPattern pattern) {
        // The worst choice turns the sign, so the card with the least gain wins.
        float const sign = pattern == AISelectTargetPattern::Best ? 1 : -1;
        return ListOf(Greatest(cards, [&](AIVirtualCard& card) -> std::optional<float> {
            auto const gain = GainOfBuff(card, buff);
            return gain ? std::optional(sign * *gain) : gain;
        }));
    };
    auto const targets = FindTargets(c, {.Name = nullptr, .Pick = pick});
    for (auto& card : targets)
        if (card.IsUnit && !card.IsDead) card.GiveBuff(c.Situation, buff, isTemp);
    if (!IsRaising(buff) || !c.Situation) return;
    for (auto& card : targets) {
        if (card.IsDead) continue;
        if (card.Tags.HasAnyTag(AITagFamily::BuffBonus)) ApplyBuffBonus(c.Field, card, c.Pattern, c.Situation);
        if (card.Tags.HasAnyTag(AITagFamily::BuffTrigger)) RegisterBuffTriggerTags(card, c.Pattern, *c.Situation);
    }
}
AIVirtualCard* SelectHandBuffTarget(const AICardList& candidates, AISelectTargetPattern pattern, const PlayPtn& playPtn,
                                    AISituationInfo* situation) {
    bool const isBest = pattern == AISelectTargetPattern::Best;
    AIVirtualCard* chosen = nullptr;
    float most = 0;
    for (auto& card : candidates) {
        float const value = GetHandBonus(card, playPtn, situation) * (isBest ? 1.f : -1.f);
        // If values are equal, prefers cheap cards, then strong ones. In the worst case, the other way round.
        auto const rank = [isBest](const AIVirtualCard& of) {
            // Tuples compare from the left. With equal bonuses and a cost of 2 each, a 3/1 has
            // (-2, 3, 1) and a 2/4 has (-2, 2, 4), so the best pick is the 3/1. In the worst case
            // the signs turn and the 2/4 is picked.
            return isBest ? std::tuple(-of.Cost, of.Attack(), of.Life())
                          : std::tuple(of.Cost, -of.Attack(), -of.Life());
        };
        if (!chosen || value > most || (value == most && rank(card) > rank(*chosen))) chosen = &card, most = value;
    }
    return chosen;
}
void BuffHandTargets(const AIEffectCall& c, const AIBuffExecutingInfo& buff) {
    auto const pick = [&](const AICardList& cards, AISelectTargetPattern pattern) {
        return ListOf(SelectHandBuffTarget(cards, pattern, c.Pattern, c.Situation));
    };
    for (auto& card : FindTargets(c, {.Name = nullptr, .Pick = pick, .IsAnyTargetTaken = true}))
        if (card.IsInHand && card.IsUnit) card.GiveBuff(c.Situation, buff, false);
}

// ---- fixed values
void SetStatusOfTargets(const AIEffectCall& c, int attack, int life) {
    // One negative number cancels the whole effect. SetMaxStatusOfTargets checks each number by
    // itself instead: there, -1 and 5 change only the life.
    if (attack < 0 || life < 0) return;
    for (auto& card : FindTargets(c, {.Name = "SetStatusTarget", .Pick = nullptr}))
        if (card.IsUnit && !card.IsDead) card.SetNewStatus(c.Situation, attack, life);
}
void SetMaxStatusOfTargets(const AIEffectCall& c, int attack, int life) {
    for (auto& card : FindTargets(c, {.Name = nullptr, .Pick = nullptr, .IsAnyTargetTaken = true})) {
        if (attack >= 0) card.SetAttack(attack);
        if (life >= 0) card.SetMaxLife(c.Situation, life);
    }
}
void SetMaxLifeOfLeader(const AIEffectCall& c, AIScriptTokenArgType side, int life) {
    bool const isOwn = side == AIScriptTokenArgType::ALLY;
    // The side is relative to the owner. For an enemy owner and OPPONENT, IsAlly and isOwn are
    // both false and therefore equal, so the ally leader is meant. Other words do nothing.
    if (isOwn || side == AIScriptTokenArgType::OPPONENT)
        c.Field.Leader(c.Owner.IsAlly == isOwn).SetMaxLife(c.Situation, life);
}

// ---- countdowns
void SubtractCountdownOfTargets(const AIEffectCall& c, int value) {
    auto const nearest = [value](const AICardList& cards, AISelectTargetPattern pattern) {
        if (pattern == AISelectTargetPattern::Worst) return AICardList();
        return ListOf(Greatest(cards, [&](AIVirtualCard& card) {
            float worth = EvaluateBreakValue(card, EmptyPlayPtn, false);
            // Each count that remains takes a quarter off the worth. A count of 4 lowered by 2
            // leaves two, so a break value of 8 becomes 4.5; if the count runs out, the full 8
            // stays.
            for (int left = card.ChantCount - value; left > 0; --left) worth *= 0.75f;
            return worth;
        }));
    };
    AITargetRule const rule{.Name = "SubtractCountdownTarget", .Pick = nearest, .IsChoiceNoted = true};
    for (auto& card : FindTargets(c, rule))
        if (card.IsCountdownAmulet && !card.IsDead) card.ChantCountDown(c.Situation, value);
}
}  // namespace battle::ai
