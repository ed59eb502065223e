/*
 * Applies skill effects that change cards directly: class, tribe, cost, spellboost, stack counts,
 * evolution and evolution points. Most entry points hand FindTargets a rule, often with a function
 * that picks the most fitting card, and then change each card that comes back. The pickers score
 * cards on the live field, so whatever they alter for a trial has to be put back. Merging stacks
 * and evolving also need care with order, since they change the field while its cards are being
 * handled.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/effects/skills/effect_targets.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// Gives no function for picking, unlike the cost, spellboost and evolution effects, which bring
// their own.
static AICardList ChosenOrAll(const AIEffectCall& c, bool isAnyTargetTaken) {
    return FindTargets(c, {.Name = nullptr, .Pick = nullptr, .IsAnyTargetTaken = isAnyTargetTaken});
}
void ChangeClassOfTargets(const AIEffectCall& c, int clanType) {
    for (auto& card : ChosenOrAll(c, true))
        if (!card.IsDead && !card.IsIndependent) card.ChangeClass(clanType);
}
void ChangeTribeOfTargets(const AIEffectCall& c, int tribeType) {
    for (auto& card : ChosenOrAll(c, true))
        if (!card.IsDead && !card.IsIndependent) card.ChangeTribe(tribeType);
}

// ---- costs
AIVirtualCard* SelectTargetForChangeCost(const AIVirtualCard& owner, const AICardList& candidates,
                                         AISelectTargetPattern pattern) {
    // Best looks for the highest cost and any other pattern for the lowest. The comparisons are
    // strict, so the earlier card wins a tie: of costs 3, 5 and 5, Best takes the first 5. An
    // empty list gives null.
    bool const isBest = pattern == AISelectTargetPattern::Best;
    AIVirtualCard* chosen = nullptr;
    for (auto& card : candidates)
        if (!chosen || (!card.IsSameCard(owner) && (isBest ? card.Cost > chosen->Cost : card.Cost < chosen->Cost)))
            chosen = &card;
    return chosen;
}
void ChangeCostOfTargets(const AIEffectCall& c, AIScriptTokenArgType changeType, int cost) {
    auto const pick = [&c](const AICardList& cards, AISelectTargetPattern pattern) {
        return ListOf(SelectTargetForChangeCost(c.Owner, cards, pattern));
    };
    for (auto& card : FindTargets(c, {.Name = nullptr, .Pick = pick, .IsPredicted = false})) {
        // The owner changes its own cost only when the effect covers all cards. Other change types
        // than the two below leave the cost alone.
        if (c.SelectType != AIScriptTokenArgType::ALL_SELECT && card.IsSameCard(c.Owner)) continue;
        if (changeType == AIScriptTokenArgType::COST_ADD) card.AddCurrentCost(cost);
        if (changeType == AIScriptTokenArgType::COST_SET) card.SetCurrentCost(cost);
    }
}

// ---- spellboost
void SpellboostTargets(const AIEffectCall& c, int count) {
    auto const best = [&](const AICardList& cards, AISelectTargetPattern) {
        return ListOf(SelectBestTargetForSpellboost(c.Field, count, cards));
    };
    for (auto& card : FindTargets(c, {.Name = nullptr, .Pick = best, .IsChoiceNoted = true})) card.Spellboost(count);
}
void SpellboostWhenPlaySpell(AIVirtualCard& played, AIVirtualField& field) {
    if (!played.IsAlly) return;
    // The spell being played may still be in the hand list, and it mustn't boost itself.
    for (auto& card : field.AllyHandCards)
        if (!card.IsSameCard(played)) card.Spellboost(1);
}
void SpellboostWhenPlaySpellAtEvaluation(AIVirtualCard&, AIVirtualField& field) {
    for (auto& card : field.AllyHandCards) card.Spellboost(1);
}
// Scores each card by how much the boost adds to its value when it is played alone, hand bonus
// included. A card worth 4 before and 6.5 after scores 2.5. Cards outside the allied hand get no
// score.
AIVirtualCard* SelectBestTargetForSpellboost(AIVirtualField& field, int boostCount, const AICardList& candidates) {
    return Greatest(candidates, [&](AIVirtualCard& card) -> std::optional<float> {
        int const at = field.AllyHandCards.IndexOf(card);
        if (at < 0) return {};
        PlayPtn const alone{at};
        auto const value = [&] {
            return EvaluatePlayValue(&card, alone, nullptr) + GetHandBonus(card, alone, nullptr);
        };
        float const before = value();
        // The boost is tried on the real card, not on a copy, so the count is saved here and put
        // back after the second valuation. Otherwise merely comparing the candidates would leave
        // all of them boosted.
        auto const count = card.SpellboostCount;
        card.Spellboost(boostCount);
        float const after = value();
        card.SpellboostCount = count;
        return after - before;
    });
}

// ---- stacks
void SimulateStack(AIVirtualCard& stackOwner, AIVirtualField& field, AISituationInfo* situation, int defaultStack) {
    // Merges the side's other stacks into the new one: with a default of 1 and amulets holding 2
    // and 3, the owner ends with 6. The list is copied because RemoveCard changes the cards in
    // play during the loop.
    for (auto& card : AICardList(field.InplayCards(stackOwner.IsAlly))) {
        if (card.IsSameCard(stackOwner) || card.IsDead || !card.IsAmulet || !card.IsStackWhiteRitual ||
            card.WhiteRitualCount < 1)
            continue;
        // Read before the removal, which may change it. The count is added only if the card really
        // went, so a stack that stays in play isn't counted twice.
        int const count = card.WhiteRitualCount;
        card.RemoveCard(situation, AIRemovalType::Banish, true);
        if (card.IsDead) defaultStack += count;
    }
    stackOwner.SetWhiteRitual(defaultStack);
}
void AddWhiteRitualToTarget(const AIEffectCall& c, int count) {
    if (c.Candidates.Empty()) return LogError("AddWhiteRitualSingle : target is missing!");
    // Only one card gets the increase: the loop ends at the first that accepts it and goes on past
    // those that refuse.
    for (auto& card : c.Candidates)
        if (!card.IsIndependent && card.WhiteRitualCount > 0 && card.AddWhiteRitual(count)) return;
}

// ---- evolutions
void AutoEvolveSingle(AIVirtualCard& card, AIVirtualField& field, AISituationInfo& situation) {
    if (!card.IsEvolution && !card.IsDead) AutoEvolve(card, field, situation);
}
void EvolveTargets(const AIEffectCall& c) {
    if (!c.Situation) return;
    auto const worst = [&](const AICardList& cards, AISelectTargetPattern) {
        return ListOf(Greatest(cards, [&](AIVirtualCard& card) {
            float const value = EvaluateValueOnField(card, c.Pattern, c.Situation, {.useIgnoreInBattle = true});
            // Picks the result that helps the AI least: its own least valuable card or the enemy's
            // most valuable one. Allies worth 3 and 5 score -3 and -5, so the one worth 3 is
            // taken.
            return card.IsAlly ? -value : value;
        }));
    };
    auto targets = FindTargets(c, {.Name = nullptr, .Pick = worst, .IsPredicted = false});
    // Filters the whole list before the first evolution, as evolving one card can change the state
    // of others.
    targets.Keep([](const AIVirtualCard& card) { return card.IsUnit && !card.IsEvolution && !card.IsDead; });
    for (auto& card : targets) AutoEvolve(card, c.Field, *c.Situation);
}
void SpareEpOfTargets(const AIEffectCall& c) {
    // Uses |= so that a card already spared stays spared, even if it fails the test now.
    for (auto& card : ChosenOrAll(c, false)) card.IsNotConsumeEp |= card.IsUnit && !card.IsDead;
}
}  // namespace battle::ai
