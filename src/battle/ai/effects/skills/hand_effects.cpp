/*
 * Values the discarding of hand cards, selects the cards to discard and carries out the discard on
 * the virtual field. DiscardTargets finds the targets, takes them out of the hand, records them in
 * the situation's DiscardInfo, and then adds bonuses and registers tags. CalcAllDiscardedBonus and
 * GetAllDiscardedTokenIds work from such a DiscardInfo and return nothing of value unless it is
 * valuable.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/effects/skills/effect_targets.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// ---- the value of discarding a card
float EvaluateDiscardedBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation,
                             bool isIgnoreInBattle, bool isCalcCostDiff, bool isCalcTokenValue) {
    constexpr float TURN_COST_DIFF_BONUS_RATE = 0.001f, PlannedCardPenalty = 1000;
    auto& field = card.SelfField();
    // What the discard brings minus what the card is worth in hand: 3 against 1 gives 2.
    float value =
        GetDiscardedBonus(card, playPtn, situation, isIgnoreInBattle) - GetHandBonus(card, playPtn, situation);
    if (isCalcTokenValue) value += GetDiscardedTokenBonus(card, playPtn, situation, isIgnoreInBattle);
    // Small enough to order cards that are otherwise about equal: cost 2 at 7 total PP adds 0.005.
    // The further the cost is from the total, the better the card is to discard.
    if (isCalcCostDiff) value += float(std::abs(field.AllyPpTotal - card.Cost)) * TURN_COST_DIFF_BONUS_RATE;
    // The penalty puts cards of the play pattern last when the best discard is sought, and first
    // when the worst is.
    return field.GetPlayptnCards(playPtn).Has(card) ? value - PlannedCardPenalty : value;
}
float CalcAllDiscardedBonus(AIVirtualField& field, AISituationInfo& play, const PlayPtn& playPtn) {
    if (!play.DiscardInfo.IsValuable()) return 0;
    float sum = 0;
    for (auto& card : play.DiscardInfo.TargetList)
        sum += EvaluateDiscardedBonus(card, playPtn, &play, false, false, false);
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::AfterDiscard))
        sum += GetAllyDiscardBonus(holder, playPtn, &play);
    return sum;
}
std::vector<int> GetAllDiscardedTokenIds(const AIDiscardInfo& info, AIVirtualField&, const PlayPtn& playPtn,
                                         AISituationInfo* situation) {
    std::vector<int> all;
    if (!info.IsValuable()) return all;
    for (auto& card : info.TargetList) {
        auto const ids = GetDiscardedTokenIds(card, playPtn, situation);
        all.insert(all.end(), ids.begin(), ids.end());
    }
    return all;
}

// ---- discarding; only simulated for the AI's own hand
AICardList SelectDiscardTargets(const AIEffectCall& c, AISelectTargetPattern pattern) {
    // All candidates are hit, so scoring is skipped and their order is kept.
    if (c.SelectCount >= c.Candidates.Count()) return c.Candidates;
    std::vector<std::pair<float, AIVirtualCard*>> scored;
    // Flipping the sign lets one descending sort serve both patterns: for the worst case, values 2
    // and -1 become -2 and 1, so the second card comes first. The stable sort keeps the
    // candidates' order on ties.
    float const sign = pattern == AISelectTargetPattern::Best ? 1 : -1;
    for (auto& card : c.Candidates)
        scored.emplace_back(sign * EvaluateDiscardedBonus(card, c.Pattern, c.Situation, false, true, true), &card);
    std::stable_sort(scored.begin(), scored.end(), [](auto const& a, auto const& b) { return a.first > b.first; });
    AICardList chosen;
    for (auto const& [value, card] : scored)
        if (chosen.Count() < c.SelectCount) chosen.Add(*card);
    return chosen;
}
void DiscardTargets(const AIEffectCall& c) {
    if (!c.Owner.IsAlly || !c.Situation || c.Field.AllyHandCards.Empty()) return;
    // Ignores the list it is given and always selects from c.Candidates.
    auto const pick = [&c](const AICardList&, AISelectTargetPattern pattern) {
        return SelectDiscardTargets(c, pattern);
    };
    auto const targets = FindTargets(c, {.Name = nullptr, .Pick = pick, .IsAnyTargetTaken = true});
    if (targets.Empty()) return;
    for (auto& card : targets)
        if (c.Field.AllyHandCards.Has(card))
            c.Field.RemoveAllyHandCard(card);
        else
            LogError("ExecuteDiscard() error!! " + std::string(card.CardName()) + " is not found in hand");
    // Must be set before the loops below, since they pass the situation on to bonuses and tags
    // that may read the discard.
    c.Situation->DiscardInfo = {&c.Owner, targets, true, false};
    // From here on the field's best pattern counts, while SelectDiscardTargets scores with
    // c.Pattern.
    auto const& playPtn = c.Field.BestPlayPtn;
    for (auto& card : targets) {
        c.Field.SimulationExtraBonus += EvaluateDiscardedBonus(card, playPtn, c.Situation, true, false, false);
        if (card.Tags.HasAnyTag(AITagFamily::Discarded)) RegisterDiscardedTags(card, playPtn, *c.Situation);
    }
    // Runs after the loop above, so the tags of the discarded cards are registered before those of
    // cards that react to a discard.
    for (auto& holder : c.Field.CardListSet.GetTagHolders(AITagHolder::AfterDiscard))
        RegisterAfterDiscardTags(holder, playPtn, *c.Situation);
}
}  // namespace battle::ai
