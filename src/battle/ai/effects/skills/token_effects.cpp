/*
 * Simulates how cards come into play or into a hand: tokens made from ids, candidates that are
 * summoned themselves, reanimated followers and drawn tokens. For tokens, GetTokenIds first turns
 * the filters of a tag into ids with sides, and the collection then summons or draws them. A card
 * is initialised, put in the lists of the field and only then handed to the reactions, which may
 * change the field before the next card comes. The effects that take an AIEffectCall need its
 * Situation, and without one they summon and draw nothing.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effect_values.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/effects/skills/effect_targets.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
// ---- coming into play
static void PutInPlay(AIVirtualField& field, AIVirtualCard& card) {
    field.InplayCards(card.IsAlly).Add(card);
    // A card that CardListSet can already refer to, such as one from a hand, is moved between its
    // lists; adding it would register it a second time.
    if (field.CardListSet.AllReferableCards.Has(card))
        field.CardListSet.MoveHandCardToAllyInplay(card);
    else
        field.CardListSet.AddInplayCard(card);
}
// Reactions to a summon. They also run if there was no room for the card.
static void ReactToSummon(AIVirtualField& field, AIVirtualCard& card, const PlayPtn& playPtn,
                          AISituationInfo& situation) {
    RegisterOwnSummonedCard(&situation, card);
    ExecuteSummonTags(field, card, playPtn, situation);
    GetOnAtField(field, card, situation);
    ExecuteAppendRallyCount(field, card);
    situation.CountActivation(AIPlayTagType::SummonActivateCount, card, field.BestPlayPtn);
}
static bool HasRoom(AIVirtualField& field, bool isAlly) {
    // Dead cards can still be in the list, so its length says too little. With MaxInplayCards
    // cards of which one is dead, one more fits.
    int living = 0;
    for (auto const& card : field.InplayCards(isAlly)) living += !card.IsDead;
    return living < MaxInplayCards;
}
static BattleCardBase* ModelToSummon(AIContext& ai, int id, bool isAlly, bool isOwnerAlly) {
    auto* const model = ai.tokenManager->GetTokenFromId(id, isAlly);
    return model && ai.IsPlagueCityTagged && model->IsUnit() ? ai.tokenManager->GetZombieToken(isOwnerAlly) : model;
}
void SummonTokenOnVirtualField(const std::vector<int>& ids, AIVirtualCard& owner, AIVirtualField& field,
                               AISituationInfo& situation, bool isTokenAlly, TokenType type, bool isSkillSummon) {
    auto const playPtn = field.BestPlayPtn;
    for (int const id : ids) {
        auto* const model = ModelToSummon(*field.AI, id, isTokenAlly, owner.IsAlly);
        if (!model) {
            LogError("SummonTokenOnVirtualField: tokenId=" + std::to_string(id) + " is null");
            continue;
        }
        auto& card = field.AI->ParamQuery.processToken(*model, field);
        // Room is counted again for each token, since earlier ones take slots and reactions may
        // free some. With one free slot, three ids and reactions that kill nothing, the first
        // token is put in play and the other two only go through ReactToSummon.
        if (HasRoom(field, card.IsAlly)) {
            card.InitAtSummonToken(owner, situation, isSkillSummon, true);
            if (card.IsAlly && type == TokenType::ReanimateToken) card.Reanimate(situation);
            PutInPlay(field, card);
            if (!card.IsAlly) field.EnemyTokenQueue.Add(owner, card);
        }
        ReactToSummon(field, card, playPtn, situation);
    }
    // Runs once after the batch, so these tags see all the new tokens together and not a
    // half-filled board.
    ExecuteWhenChangeInplayTags(field, playPtn, &situation);
}
// For hidden cards of the enemy, reads the full card.
static AIVirtualCard& FormToSummon(const AIEffectCall& c, AIVirtualCard& card) {
    // Returns either the card itself or a newly made one; the caller compares addresses to tell
    // them apart. If there is no zombie token, a unit falls through to the last line and keeps its
    // usual form.
    auto& ai = *c.Field.AI;
    if (ai.IsPlagueCityTagged && card.IsUnit)
        if (auto* zombie = ai.tokenManager->GetZombieToken(card.IsAlly))
            return ai.ParamQuery.processToken(*zombie, c.Field);
    return !card.IsAlly && card.BaseCard ? ai.ParamQuery.processToken(*card.BaseCard, c.Field) : card;
}
AICardList SummonTargets(const AIEffectCall& c) {
    if (!c.Situation) return {};
    if (IsTargetSelect(c.SelectType) && c.Field.AllyInplayCards.Count() >= MaxInplayCards) return {};
    AICardList summoned;
    AITargetRule const rule{.Name = "ExecuteTargetSelectSummonToken()", .Pick = nullptr, .IsAnyTargetTaken = true};
    for (auto& source : FindTargets(c, rule)) {
        // Read before the summon, because FormToSummon may return the source itself, and clearing
        // IsInHand on the card then clears it on the source too.
        bool const wasInHand = source.IsInHand;
        auto& card = FormToSummon(c, source);
        card.InitAtSummonToken(c.Owner, *c.Situation, true, &card != &source && card.BaseCard != source.BaseCard);
        card.IsInHand = false;
        PutInPlay(c.Field, card);
        if (wasInHand) source.IsAlly ? c.Field.RemoveAllyHandCard(source) : c.Field.RemoveEnemyHandCard(source);
        ReactToSummon(c.Field, card, c.Field.BestPlayPtn, *c.Situation);
        // The reactions have already run, so a card in the result may be dead again.
        summoned.Add(card);
    }
    return summoned;
}
void ExecuteTokenDraw(AIVirtualCard& owner, AISituationInfo& situation, AIVirtualField& field, int tokenId,
                      bool isAlly) {
    auto* const model = field.AI->tokenManager->GetTokenFromId(tokenId, isAlly);
    if (!model)
        return LogError("AITokenDrawUtility.ExecuteTokenDraw() error!! tokenCard:" + std::to_string(tokenId) +
                        " is null");
    if (field.HandCards(isAlly).Count() >= MaxHandCards) return;
    // Cards drawn by the enemy are made as hidden hand cards, except on the field of the latest
    // action, where they are made in full.
    bool const isKnown = isAlly || field.IsLatestActionField;
    auto& card = field.MakeCard(*model, isKnown ? AIVirtualCardKind::Full : AIVirtualCardKind::EnemyHand);
    card.InitializeTags(field.AI->ParamQuery);
    card.InitAtDrawToken(owner, situation);
}

// ---- which tokens
static bool IsSelectedTargetArgument(AIScriptTokenArgType word) {
    using enum AIScriptTokenArgType;
    return word == CHOICED_TARGET || word == SELECTED_TARGET || word == SECOND_SELECTED_TARGET ||
           word == REAL_SKILL_TARGET;
}
// `side` is seen from the owner's side. `holder` is the card that has this id.
static void AddTokenId(AITokenIdCollection& ids, int id, AIScriptTokenArgType side, const AIVirtualCard& owner,
                       const AIVirtualCard* holder) {
    using enum AIScriptTokenArgType;
    // The second argument of Add is the absolute side, true for ally. If an enemy card owns the
    // tag, OPPONENT gives !false, so the token goes to the ally side.
    if (side == BOTH) ids.Add(id, true), ids.Add(id, false);
    if (side == ALLY) ids.Add(id, owner.IsAlly);
    if (side == OPPONENT) ids.Add(id, !owner.IsAlly);
    if (side != SELECTED_TARGET_SIDE) return;
    if (holder)
        ids.Add(id, holder->IsAlly);
    else
        LogError("AISummonTokenUtility.RegisterTokenIdToCollection() error!! idHolder is null!!!!!");
}
// The value of what is left after destroying these cards. Each enemy card reverses the sign of the whole sum so far, not
// only of its own value. That is a rule of the AI, no slip.
static float WorthOfDestroying(const AICardList& targets, const AIEffectCall& c) {
    // The order of the targets matters. An enemy card worth 3 followed by an ally worth 2 gives 3,
    // then -3, then -1; with the ally first it is 2, then 5, then -5.
    float score = 0;
    for (auto& card : targets) {
        score += card.IsIndestructible || card.IsIndependent
                     ? EvaluateValueOnField(card, c.Pattern, c.Situation)
                     : GetAllBreakBonus(card, c.Pattern, false) + GetAllLeaveBonus(card, c.Pattern, false, nullptr);
        if (!card.IsAlly) score = -score;
    }
    return score;
}
static AICardList BestToDestroy(const AIVirtualTargetSelectInfo& select, const AIEffectCall& c) {
    AICardList best;
    float most = LowestValue;
    int const count = std::min(select.Count, select.Candidates.Count());
    if (count < 1) return best;
    for (auto const& combination : EnumerateCombinations(select.Candidates.Count(), count)) {
        AICardList targets;
        for (int const at : combination) targets.Add(select.Candidates[at]);
        // Combinations are scored as a whole, because the changing sign keeps the sum from being
        // split into single cards. On a tie the earlier combination stays.
        if (float const score = WorthOfDestroying(targets, c); score > most) best = targets, most = score;
    }
    return best;
}
// Predicts the targets if the move hasn't chosen yet.
static AICardList PredictedHolders(const AIEffectCall& c) {
    AICardList holders;
    // Builds the owner's selections anew, as no targets are noted for the wanted word. Only
    // choices and selections that destroy give holders. Situation must not be null here;
    // GetTokenIds checks it first.
    for (auto const& select : CreateAIVirtualSelectInfo(c.Owner, c.Field, *c.Situation)) {
        if (select.Type == TargetSelectType::Choice)
            holders.AddAll(GetChoiceTargets(c.Owner, select, c.Field, c.Pattern));
        else if (select.Type == TargetSelectType::Default && select.RemovalType == AIRemovalType::Destroy) {
            auto const* chosen = c.Situation->SelectedTargets.Get(0);
            holders.AddAll(chosen ? chosen->Targets : BestToDestroy(select, c));
        }
    }
    return holders;
}
static AICardList SelectedHolders(const AIEffectCall& c, AIScriptTokenArgType which) {
    using enum AIScriptTokenArgType;
    if (which == REAL_SKILL_TARGET) {
        auto const* real = c.Situation->GetRealTargetInfo(c.Owner);
        return real ? real->TargetList : AICardList();
    }
    auto const slot = which == SELECTED_TARGET          ? TARGET_SELECT
                      : which == SECOND_SELECTED_TARGET ? SECOND_TARGET_SELECT
                                                        : which;
    if (auto const* chosen = c.Situation->GetSituationTarget(slot); chosen && chosen->HasTarget())
        return chosen->Targets;
    // A prediction is made only while the owner itself is being played or evolved. For another
    // actor or action, a choice that isn't noted gives no holders and so no ids.
    bool const canChoose =
        c.Situation->ActionType == AIOperationType::EVOLVE || c.Situation->ActionType == AIOperationType::PLAY;
    return canChoose && c.Situation->Actor == &c.Owner ? PredictedHolders(c) : AICardList();
}
AITokenIdCollection GetTokenIds(const AIEffectCall& c, AITokens filters, AIScriptTokenArgType side, int repeatCount) {
    AITokenIdCollection ids;
    if (repeatCount < 1) return ids;
    AITokenList others;
    auto which = AIScriptTokenArgType::NONE;
    // Sorts the filters into three kinds: written ids are added at once, words for chosen targets
    // wait for SelectedHolders, and the rest go to MultipleFiltering together. Written ids need no
    // Situation. If several words for chosen targets occur, the last one counts.
    for (auto const& filter : filters)
        if (filter.Type == AIScriptTokenType::ID)
            AddTokenId(ids, filter.ID, side, c.Owner, nullptr);
        else if (IsSelectedTargetArgument(filter.ArgumentType()))
            which = filter.ArgumentType();
        else
            others.push_back(filter);
    // Without such filters the candidates are left alone, so a tag that only writes ids doesn't
    // take the ids of its candidates as well.
    if (c.Situation && !others.empty())
        for (auto& card : MultipleFiltering(c.Candidates, others, &c.Owner, c.Pattern, c.Situation, false))
            AddTokenId(ids, card.BaseId(), side, c.Owner, &card);
    if (c.Situation && which != AIScriptTokenArgType::NONE)
        for (auto& card : SelectedHolders(c, which)) AddTokenId(ids, card.BaseId(), side, c.Owner, &card);
    ids.MultiplyByRepeatCount(repeatCount);
    return ids;
}
void SummonTokens(const AIEffectCall& c, AITokens filters, AIScriptTokenArgType side, int repeatCount) {
    if (c.Situation)
        GetTokenIds(c, filters, side, repeatCount)
            .SummonAllTokenToField(c.Field, c.Owner, *c.Situation, TokenType::DefaultToken);
}
void DrawTokens(const AIEffectCall& c, AITokens filters, AIScriptTokenArgType side, int repeatCount) {
    if (c.Situation) GetTokenIds(c, filters, side, repeatCount).DrawAllTokenToField(c.Field, c.Owner, *c.Situation);
}

// ---- reanimation
int EvalReanimateTokenID(AIVirtualCard& tagOwner, int cost, bool isTokenAlly, const PlayPtn& playPtn,
                         AISituationInfo* situation) {
    auto const cards = GetReanimateCandidates(tagOwner.SelfField(), isTokenAlly, cost);
    auto const countOf = [&](int id) {
        return cards.CountOf([&](const AIVirtualCard& c) { return c.BaseId() == id; });
    };
    int most = 0;
    for (auto& card : cards) most = std::max(most, countOf(card.BaseId()));
    // Say the ids are A, A, B, B and C, with A worth 5 and B worth 3. C drops out with one copy
    // against two. For an ally token the values are -5 and -3, so B is returned; for an enemy
    // token it is A.
    auto const* worst = Greatest(cards, [&](AIVirtualCard& card) -> std::optional<float> {
        if (countOf(card.BaseId()) < most) return {};  // only the most likely card; of those, the worst for the AI
        float const value = EvalReanimateTargetValue(card, tagOwner.SelfField(), playPtn, situation);
        return isTokenAlly ? -value : value;
    });
    return worst ? worst->BaseId() : -1;
}
void ReanimateFollower(const AIEffectCall& c, int cost, bool isTokenAlly) {
    if (!c.Situation) return;
    int const id = EvalReanimateTokenID(c.Owner, cost, isTokenAlly, c.Pattern, c.Situation);
    if (id != -1)
        SummonTokenOnVirtualField({id}, c.Owner, c.Field, *c.Situation, isTokenAlly, TokenType::ReanimateToken, true);
}
}  // namespace battle::ai
