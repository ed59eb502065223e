/*
 * Resolves which cards an effect hits, in one of three ways by select type: targets chosen by the
 * move, random targets, or the plain candidate list. For chosen targets the situation is asked
 * first, and a choice is predicted only if it has no entry for the select type. For random effects
 * the targets recorded from the battle go before the worst-case pick. A noted prediction is
 * written back to the situation, where later effects of the move can find it.
 */
#include "battle/ai/effects/skills/effect_targets.h"

#include "battle/ai/ai_console.h"

namespace battle::ai {
static AICardList OnlyCandidates(const AIEffectCall& c, AICardList cards) {
    cards.Keep([&](const AIVirtualCard& card) { return c.Candidates.Has(card); });
    return cards;
}
// While a real move is repeated: the targets that the battle drew.
static const RealSkillTargetAIVirtualInformation* RealRandomTargets(const AIEffectCall& c) {
    auto const* real = c.Situation ? c.Situation->GetRealTargetInfo(c.Owner) : nullptr;
    return real && !real->TargetList.Empty() ? real : nullptr;
}
static AICardList PredictChoice(const AIEffectCall& c, const AITargetRule& rule) {
    auto const best = AISelectTargetPattern::Best;
    auto chosen = rule.Pick(SelectCandidatesWithForceTargeting(c.Candidates, c.Owner, c.Pattern), best);
    if (!rule.IsChoiceNoted || chosen.Empty()) return chosen;
    if (c.SelectCount > 1)
        c.Situation->SetMultipleTargetsInInfo(chosen, TargetSelectType::Default, rule.RemovalType, c.SelectType);
    else
        c.Situation->SetSingleTargetInInfo(&chosen[0], TargetSelectType::Default, c.SelectType);
    return chosen;
}
static AICardList ChosenTargets(const AIEffectCall& c, const AITargetRule& rule) {
    if (!c.Situation) return {};
    // An existing entry ends the search: even if its list is empty, no prediction is made.
    if (!c.Situation->IsTargetExists(c.SelectType))
        return rule.IsPredicted && rule.Pick ? PredictChoice(c, rule) : AICardList();
    auto const& chosen = c.Situation->GetSituationTarget(c.SelectType)->Targets;
    // Chosen cards that are no candidates are dropped without a log entry; the error below is only
    // for a list that was empty from the start.
    if (!chosen.Empty()) return rule.IsAnyTargetTaken ? chosen : OnlyCandidates(c, chosen);
    if (rule.Name) LogError(std::string(rule.Name) + " error!! No target!!!!!");
    return {};
}
AICardList FindTargets(const AIEffectCall& c, const AITargetRule& rule) {
    if (IsTargetSelect(c.SelectType)) return ChosenTargets(c, rule);
    if (IsRandomSelect(c.SelectType)) {
        if (auto const* real = RealRandomTargets(c)) {
            // Filter before cutting: if A, B and C were drawn, A is no candidate and SelectCount
            // is 2, the result is B and C. Cutting first would leave only B.
            auto hit = OnlyCandidates(c, real->TargetList);
            hit.Cut(c.SelectCount);
            return hit;
        }
        return rule.Pick && !c.Candidates.Empty() ? rule.Pick(c.Candidates, AISelectTargetPattern::Worst)
                                                  : AICardList();
    }
    // A select type that no branch handles ends with this empty list.
    AICardList all;
    if (c.SelectType == AIScriptTokenArgType::ALL_SELECT || c.SelectType == AIScriptTokenArgType::FIRST_SELECT)
        all = c.Candidates;
    if (c.SelectType == AIScriptTokenArgType::FIRST_SELECT) all.Cut(1);
    return all;
}
}  // namespace battle::ai
