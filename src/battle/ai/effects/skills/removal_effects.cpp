/*
 * Carries out removals on the virtual field: destroying, banishing, bouncing, and transforming
 * cards on the field or in the AI's hand. The first three share one way to find targets and differ
 * in which cards resist and in what follows. Transforming instead creates a token, sets it up from
 * the old card and puts it in that card's place in the lists. Dead and independent cards on the
 * field are passed over.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/effects/skills/effect_targets.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
static AICardList TargetsToRemove(const AIEffectCall& c, AIRemovalType type, const char* name) {
    // A null name means that a missing target isn't logged, as for bouncing. The choice is noted
    // together with the removal type, for later effects of the move.
    return FindTargets(c, {.Name = name,
                           .Pick =
                               [&c, type](const AICardList& cards, AISelectTargetPattern pattern) {
                                   return SelectMultipleRemovalTargets(cards, &c.Owner, c.Field, c.Pattern, c.Situation,
                                                                       pattern, type, std::max(1, c.SelectCount));
                               },
                           .IsChoiceNoted = true,
                           .RemovalType = type});
}
void DestroyTargets(const AIEffectCall& c) {
    // The state is tested right before each removal, so a card that died earlier in this loop
    // isn't removed twice.
    for (auto& card : TargetsToRemove(c, AIRemovalType::Destroy, "DestroyTarget"))
        if (!card.IsDead && !card.IsIndependent) card.RemoveCard(c.Situation, AIRemovalType::Destroy, true);
}
void BanishTargets(const AIEffectCall& c) {
    // Unlike destroying, this also spares cards with IsUnbanishable.
    for (auto& card : TargetsToRemove(c, AIRemovalType::Banish, "BanishTarget"))
        if (!card.IsDead && !card.IsIndependent && !card.IsUnbanishable)
            card.RemoveCard(c.Situation, AIRemovalType::Banish, true);
}
void BounceTargets(const AIEffectCall& c) {
    for (auto& card : TargetsToRemove(c, AIRemovalType::Bounce, nullptr)) {
        if (card.IsDead || card.IsIndependent) continue;
        card.RemoveCard(c.Situation, AIRemovalType::Bounce, true);
        // The holders react once for each bounced card: two bounced cards mean two runs of the
        // same holder. One that has died or left the field by then is skipped.
        for (auto& holder : c.Field.CardListSet.GetTagHolders(AITagHolder::Bounce))
            if (!holder.IsDead && holder.IsOnField) ExecuteBounceSkills(holder, card, c.Situation);
    }
}

// ---- transforming: a token replaces the card
static BattleCardBase* ModelOf(AIVirtualField& field, int tokenId, bool isAlly) {
    auto* const model = field.AI->tokenManager->GetTokenFromId(tokenId, isAlly);
    // While IsPlagueCityTagged is set, the zombie token takes the place of every unit token. Null
    // and tokens that aren't units are returned as they are.
    if (!model || !model->IsUnit() || !field.AI->IsPlagueCityTagged) return model;
    return field.AI->tokenManager->GetZombieToken(isAlly);
}
void ExecuteMetamorphose(AIVirtualCard& target, int tokenId, AIVirtualCard& actor, AIVirtualField& field,
                         AISituationInfo* situation) {
    // The side comes from the target, not from the actor, so an enemy card turns into an enemy
    // token.
    auto* const model = ModelOf(field, tokenId, target.IsAlly);
    // Checked before the target leaves, so that an unknown token id leaves the field unchanged.
    if (!model) return LogError("MetamorphoseTokenOnVirtualField: baseTokenCard is null");
    target.MetamorphoseLeave(situation);
    auto& token = field.AI->ParamQuery.processMetamorphose(*model, field);
    token.InitAtMetamorphose(target, actor);
    field.CardListSet.ReplaceInplayCard(target.IsAlly, token, target);
    target.IsMetamorphosed = true;
    auto& side = field.InplayCards(target.IsAlly);
    // The token takes over the exact position of the old card, so the order on that side is kept.
    // A negative index means that the target is no longer in the list.
    if (int const at = side.IndexOf(target); at >= 0) side.At(at) = token;
    if (!target.IsAlly) field.EnemyTokenQueue.Add(target, token);
    // Comes last, so that the tags find the token already in place.
    ExecuteWhenChangeInplayTags(field, EmptyPlayPtn, situation);
}
void MetamorphoseTargets(const AIEffectCall& c, int tokenId) {
    auto* const model = c.SelectType == AIScriptTokenArgType::ALL_SELECT
                            ? nullptr  // nothing to choose, so no values are needed
                            : c.Field.AI->tokenManager->GetTokenFromId(tokenId, c.Owner.IsAlly);
    // This token only serves to value the choice. Those that enter the field are created one by
    // one in ExecuteMetamorphose, which looks them up for the target's side instead of the
    // owner's.
    AIRemovalEvaluationOption const option{
        &c.Owner, model ? &c.Field.AI->ParamQuery.processMetamorphose(*model, c.Field) : nullptr};
    auto const pick = [&](const AICardList& cards, AISelectTargetPattern pattern) -> AICardList {
        // Reached only if a target must be picked; targets that the move chose don't need the
        // model here.
        if (!model) return LogError("MetamorphoseTargetPrediction() error!! failed create option"), AICardList();
        return SelectMultipleRemovalTargets(cards, &c.Owner, c.Field, c.Pattern, c.Situation, pattern,
                                            AIRemovalType::Metamorphose, std::max(1, c.SelectCount), &option);
    };
    // Since chosen targets needn't be candidates, leaders and cards off the field have to be
    // sorted out here.
    for (auto& card : FindTargets(c, {.Name = "MetamorphoseSelectedTarget()", .Pick = pick, .IsAnyTargetTaken = true}))
        if (!card.IsDead && !card.IsIndependent && card.IsOnField && !card.IsLeader)
            ExecuteMetamorphose(card, tokenId, c.Owner, c.Field, c.Situation);
}

static void MetamorphoseInHand(const AIEffectCall& c, AIVirtualCard& target, int tokenId) {
    // The position is looked up before the replacement because the token is put there at the end.
    // Only the AI's own hand is searched, hence the fixed ally side below.
    int const at = c.Field.AllyHandCards.IndexOf(target);
    if (at < 0) return LogError("MetamorphoseHandOnVirtualField: Targeted enemy hand card");
    // Takes the token directly, so the zombie swap of ModelOf doesn't apply in hand.
    auto* const model = c.Field.AI->tokenManager->GetTokenFromId(tokenId, true);
    if (!model) return LogError("MetamorphoseHandOnVirtualField: baseTokenCard is null");
    auto& token = c.Field.AI->ParamQuery.processMetamorphose(*model, c.Field);
    token.InitAtHandMetamorphose(target, c.Owner);
    c.Field.CardListSet.ReplaceAllyHandCard(token, target);
    target.IsMetamorphosed = true;
    target.IsInHand = false;
    c.Field.AllyHandCards.At(at) = token;
}
void MetamorphoseHandTargets(const AIEffectCall& c, int tokenId) {
    // The pattern can be ignored: predictions are off, so FindTargets calls this only for the
    // worst case. It yields one card at most, whatever the select count.
    auto const dearest = [&](const AICardList& cards, AISelectTargetPattern) {  // the worst case: the most valuable
        return ListOf(Greatest(cards, [&](AIVirtualCard& card) {
            return EvaluatePlayValue(&card, c.Pattern, c.Situation) + GetHandBonus(card, c.Pattern, c.Situation);
        }));
    };
    for (auto& card : FindTargets(c, {.Name = "MetamorphoseHandTarget", .Pick = dearest, .IsPredicted = false}))
        MetamorphoseInHand(c, card, tokenId);
}
}  // namespace battle::ai
