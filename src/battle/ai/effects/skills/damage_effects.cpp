/*
 * Deals skill damage to simulated cards, as one blow or in repeated rounds. DamageTargets chooses
 * the way by select type: a chosen target takes all hits, while the other types find their targets
 * anew each round. A DamageEffect gathers the cards that die and removes them only when the blow
 * is complete, so every path has to end with RemoveDead. The situation must exist before anything
 * is hit.
 */
#include "battle/ai/effects/effect_values.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/effects/skills/effect_targets.h"

namespace battle::ai {
namespace {
struct DamageEffect {  // the damage of one effect; collects destroyed cards
    const AIEffectCall& Call;
    AICardList Dead = {};

    int AddedBySide() const {
        return Call.Owner.IsAlly ? Call.Field.AllyAddDamageFromAll : Call.Field.EnemyAddDamageFromAll;
    }
    int Modified(int damage) const {
        return CalcDamageModifier(Call.Field, Call.Owner, Call.Pattern, Call.Situation, damage);
    }
    void Hit(AIVirtualCard& aimedAt, int amount) {
        // The card struck may differ from the one aimed at, so all the checks below look at the
        // struck one.
        auto& card = StruckBySkill(aimedAt);
        if ((!card.IsUnit && !card.IsLeader) || card.IsDead || card.IsIndependent) return;
        card.AddDamage(*Call.Situation, amount, true);
        // Cards already dead were turned away above, so none gets into the list twice.
        if (card.IsDead) Dead.Add(card);
    }
    // Called after all hits, so that a death doesn't change which cards are hit.
    void RemoveDead() {
        for (auto& card : Dead) card.RemoveCard(Call.Situation, AIRemovalType::Destroy, false);
        Dead.Clear();
    }
};
}  // namespace

int ModifiedDamage(const AIEffectCall& c, int damage) {
    DamageEffect const effect{c};
    // The side's bonus goes in before the modifiers: with damage 3 and a bonus of 1, they work on
    // 4.
    return effect.Modified(damage + effect.AddedBySide());
}
static void HitDifferentOnes(const AIEffectCall& c, int damage) {
    DamageEffect effect{c};
    int const amount = ModifiedDamage(c, damage);
    // A copy, from which each card is taken once it has been aimed at, so that no card is chosen
    // twice in a round.
    auto left = c.Candidates;
    for (int i = 0; i < c.SelectCount; ++i) {
        auto* const card =
            SelectDamageTarget(left, c.Pattern, c.Situation, damage, c.Owner.IsSpell, AISelectTargetPattern::Worst);
        if (!card || card->IsDead) break;
        effect.Hit(*card, amount);
        left.Remove(*card);
    }
    effect.RemoveDead();
}
// Each target takes as much as it has life, the oldest first. The enemy leader takes the rest; without one, the last
// target does.
static void HitInOrder(const AIEffectCall& c, int damage) {
    DamageEffect effect{c};
    // The side's bonus is added once to the whole sum, not to each share. The modifiers are
    // applied to each share as it is dealt, and `rest` counts damage before them.
    int rest = damage + effect.AddedBySide();
    AIVirtualCard* leader = nullptr;
    for (int i = 0; i < c.Candidates.Count() && rest > 0; ++i) {
        auto& card = c.Candidates[i];
        if (card.IsLeader && card.IsAlly != c.Owner.IsAlly) {
            leader = &card;
            continue;
        }
        if (card.IsDead || card.IsIndependent || (!card.IsUnit && !card.IsLeader)) continue;
        // With a sum of 7 and units of life 2 and 3, the shares are 2 and 5 if there is no enemy
        // leader among the candidates. With the leader listed first, they are 2 and 3, and the
        // leader takes the last 2.
        int const share = !leader && i + 1 == c.Candidates.Count() ? rest : std::min(card.Life(), rest);
        rest -= share;
        effect.Hit(card, effect.Modified(share));
    }
    if (leader && rest > 0) effect.Hit(*leader, effect.Modified(rest));
    effect.RemoveDead();
}
static constexpr int MaxHits = 100;  // because counts come from data
void DamageTargets(const AIEffectCall& c, int damage, int times) {
    using enum AIScriptTokenArgType;
    if (!c.Situation || c.Candidates.Empty()) return;
    times = std::min(times, MaxHits);
    auto const once = [&](const AICardList& cards, AISelectTargetPattern pattern) {
        bool const isSpell = pattern == AISelectTargetPattern::Best && c.Owner.IsSpell;
        return ListOf(SelectDamageTarget(cards, c.Pattern, c.Situation, damage, isSpell, pattern));
    };
    // The prediction is asked for only with a single hit, since further rounds choose again on a
    // changed field.
    AITargetRule const rule{.Name = nullptr, .Pick = once, .IsPredicted = times == 1, .IsChoiceNoted = true};
    if (IsTargetSelect(c.SelectType)) {
        DamageEffect effect{c};
        int const amount = ModifiedDamage(c, damage);
        for (auto& card : FindTargets(c, rule))
            for (int i = 0; i < times && card.Life() > 0; ++i) effect.Hit(card, amount);
        return effect.RemoveDead();
    }
    // Each round works out damage and targets again, after the dead of the round before have gone.
    // The rounds end as soon as either leader is dead, because the game is then decided.
    for (int i = 0; i < times && !c.Field.Leader(true).IsDead && !c.Field.Leader(false).IsDead; ++i) {
        if (c.SelectType == RANDOM_MULTI_SELECT) {
            HitDifferentOnes(c, damage);
        } else if (c.SelectType == OLDEST_SELECT) {
            HitInOrder(c, damage);
        } else {
            DamageEffect effect{c};
            int const amount = ModifiedDamage(c, damage);
            auto const targets = FindTargets(c, rule);
            // Ends the whole effect, not just this round, when no living target is found.
            if (targets.CountOf([](const AIVirtualCard& card) { return !card.IsDead; }) == 0) return;
            for (auto& card : targets) effect.Hit(card, amount);
            effect.RemoveDead();
        }
    }
}
}  // namespace battle::ai
