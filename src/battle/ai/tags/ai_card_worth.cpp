/*
 * Turns cards into numbers that the AI can compare: their worth in play, when played, and when
 * they break, leave or return to the hand. The basic value comes from attack and life; bonuses
 * from tags are added, and rates multiply the sum. Tokens that a card would bring are valued
 * through `ValueOfTokens`, which sends each one back through `EvaluateValueOnField`. The
 * `useIgnoreInBattle` flag is handed down through these calls, and in some functions it also
 * decides whether tokens count at all.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
float EvaluateValueOnField(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation,
                           const AIValuing& how) {
    // Cards that aren't units have no attack or life to value, so neither the rates nor the style
    // apply to them.
    if (!card.IsUnit) return GetFieldBonus(card, playPtn);
    auto rate = EvaluateAllBattleBonusRate(card, playPtn, how, situation);
    if (how.useStyle) rate *= card.AI().StyleQuery.GetUnitRate(card.SelfField(), card, playPtn);
    return (EvaluateUnitBase(card, playPtn, how.useStyle, how.doesUseLostLife) + GetFieldBonus(card, playPtn)) * rate;
}
float EvaluateUnitBase(AIVirtualCard& card, const PlayPtn& playPtn, bool useStyle, bool doesUseLostLife) {
    int const life = card.Life(), defLife = card.DefLife();
    float value = float(card.Attack() * card.MaxAttackableCount());
    // A 3/2 unit with 5 default life and one attack per turn is worth 3 + 2 = 5 if lost life
    // counts. Otherwise it is 3 + 5 - 0.03 = 7.97, so damage hardly matters and mainly separates
    // otherwise equal units.
    value += doesUseLostLife ? float(life) : float(defLife) + float(defLife - life) * -0.01f;
    return useStyle ? value + card.AI().StyleQuery.GetUnitBonus(card.SelfField(), card, playPtn) : value;
}
float GetFieldBonus(AIVirtualCard& card, const PlayPtn& playPtn) {
    return GetBattleBonus(card, playPtn) + GetOtherBattleBonus(card, playPtn);
}
float EvaluateAllBattleBonusRate(AIVirtualCard& card, const PlayPtn& playPtn, const AIValuing& how,
                                 AISituationInfo* situation) {
    // Rates multiply, so an own rate of 2 and a rate of 0.5 from other cards cancel out.
    float const own = GetBattleBonusRate(card, playPtn);
    return how.useOthersTag ? own * GetOtherBattleBonusRate(card, playPtn, how.useIgnoreInBattle, situation) : own;
}
float EvaluatePlayValue(AIVirtualCard* card, const PlayPtn& playPtn, AISituationInfo* situation) {
    if (!card) return 0;
    auto const* expression = card->AIData ? card->AIData->PlayBonusExpr.get() : nullptr;
    // The rate applies to the whole sum, not only to the card's own expression: an expression
    // worth 2, tag bonuses of 1 in total and a rate of 2 give 6. A card without an expression
    // starts from 0.
    return ((expression ? expression->EvalArg(card, playPtn, card->SelfField(), situation) : 0) +
            GetPlayBonus(*card, playPtn, situation) + GetFanfareBonus(*card, playPtn, situation) +
            GetAllyPlayBonus(*card, playPtn, situation) + GetEnemyPlayBonus(*card, playPtn, situation)) *
           GetPlayBonusRate(*card, playPtn, situation);
}
float EvaluateAllEvoBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo& situation) {
    return GetEvoBonus(card, playPtn, &situation) + GetAllOtherEvoBonus(situation, playPtn);
}

// ---- leaving play
float GetAllBreakBonus(AIVirtualCard& card, const PlayPtn& playPtn, bool useIgnoreInBattle) {
    return GetBreakBonus(card, playPtn, useIgnoreInBattle) + GetOtherBreakBonus(card, playPtn, useIgnoreInBattle);
}
float GetAllBanishBonus(AIVirtualCard& card, const PlayPtn& playPtn, bool useIgnoreInBattle) {
    return GetBanishBonus(&card, playPtn) + GetOtherBanishBonus(card, playPtn, useIgnoreInBattle);
}
float GetAllLeaveBonus(AIVirtualCard& card, const PlayPtn& playPtn, bool useIgnoreInBattle,
                       AISituationInfo* situation) {
    return GetLeaveBonus(&card, playPtn, useIgnoreInBattle, situation) +
           GetOtherLeaveBonus(card, playPtn, useIgnoreInBattle);
}
float EvaluateBreakValue(AIVirtualCard& card, const PlayPtn& playPtn, bool useIgnoreInBattle) {
    // Tokens from lastwords count only when `useIgnoreInBattle` is set; without it the result is
    // the break bonuses alone.
    return GetAllBreakBonus(card, playPtn, useIgnoreInBattle) +
           (useIgnoreInBattle ? GetLastwordTokenBonus(card, playPtn, useIgnoreInBattle) : 0);
}
float EvaluateLeaveValue(AIVirtualCard& card, const PlayPtn& playPtn, bool useIgnoreInBattle,
                         AISituationInfo* situation) {
    // Uses only the card's own leave bonus. The bonuses that other cards give for leaving are in
    // `GetAllLeaveBonus`.
    return GetLeaveBonus(&card, playPtn, useIgnoreInBattle, situation) +
           (useIgnoreInBattle ? GetLeaveTokenBonus(&card, playPtn, useIgnoreInBattle, situation) : 0);
}
template <class Ids>
static float ValueOfTokens(const Ids& ids, AIVirtualCard& near, bool isAlly, const PlayPtn& playPtn,
                           AISituationInfo* situation, const AIValuing& how) {
    float sum = 0;
    auto& ai = near.AI();
    // An id that occurs twice counts twice, and an id without a model adds nothing. The sum has no
    // sign for the side, so callers must subtract the opponent's tokens themselves.
    for (int const id : ids)
        if (auto* model = ai.tokenManager->GetTokenFromId(id, isAlly))
            sum += EvaluateValueOnField(ai.ParamQuery.processToken(*model, near.SelfField()), playPtn, situation, how);
    return sum;
}

float GetGetOffTokenValue(AIVirtualCard& card, const PlayPtn& playPtn, bool useIgnoreInBattle) {
    // Here the flag works the other way round than in `EvaluateBreakValue`: when it is set, the
    // cards inside count for nothing.
    if (!card.IsGetOn() || useIgnoreInBattle) return 0;
    return ValueOfTokens(card._getOnCardList, card, card.IsAlly, playPtn, nullptr,
                         {.useIgnoreInBattle = useIgnoreInBattle});
}
float GetLeaveTokenBonus(AIVirtualCard* card, const PlayPtn& playPtn, bool useIgnoreInBattle,
                         AISituationInfo* situation) {
    if (!card) return 0;
    return ValueOfTokens(GetLeaveTokenIds(*card, playPtn, situation), *card, card->IsAlly, playPtn, situation,
                         {.useIgnoreInBattle = useIgnoreInBattle});
}
float GetDiscardedTokenBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation,
                             bool useIgnoreInBattle) {
    // Other cards' battle rates are left out, as for lastword tokens, so each token is rated by
    // its own tags.
    return ValueOfTokens(GetDiscardedTokenIds(card, playPtn, situation), card, card.IsAlly, playPtn, situation,
                         {.useOthersTag = false, .useIgnoreInBattle = useIgnoreInBattle});
}
float GetLastwordTokenBonus(AIVirtualCard& card, const PlayPtn& playPtn, bool useIgnoreInBattle) {
    auto const tokens = GetLastwordTokenIds(card, playPtn);
    float const value = ValueOfTokens(tokens.AllyTokenIdList, card, true, playPtn, nullptr,
                                      {.useOthersTag = false, .useIgnoreInBattle = useIgnoreInBattle}) -
                        ValueOfTokens(tokens.OpponentTokenIdList, card, false, playPtn, nullptr,
                                      {.useOthersTag = false, .useIgnoreInBattle = useIgnoreInBattle});
    // The difference is ally minus opponent, and the sign then turns it to the side of the card's
    // owner. Ally tokens worth 3 and opponent tokens worth 5 give -2 for an ally card and 2 for an
    // enemy card.
    return card.IsAlly ? value : -value;
}
float EvaluateBounceValue(AIVirtualCard& card, const PlayPtn& playPtn, int restPp, bool useStyle) {
    float const bounce = GetBounceBonus(card);
    float const leave =
        GetLeaveBonus(&card, playPtn, true, nullptr) + GetLeaveTokenBonus(&card, playPtn, true, nullptr);
    if (card.IsAlly && restPp >= card.Cost) {  // it can be played again and only loses its buffs
        auto const& base = card.BaseParameter;
        // A 4/5 card with a 2/3 base loses 2 + 2 = 4. Damage works the other way: at 2/1 it gains
        // 2, because it comes back with full life.
        return bounce + leave - float(card.Attack() - base.DefaultAttack) - float(card.Life() - base.DefaultLife);
    }
    // Reached by enemy cards and by ally cards that the remaining PP can't pay for. These lose
    // their whole value in play, and only here does `useStyle` have an effect.
    float const onField =
        EvaluateValueOnField(card, playPtn, nullptr, {.useStyle = useStyle, .useIgnoreInBattle = true});
    if (card.IsAlly) return bounce - onField + leave;
    // For an enemy card the signs are reversed: its value in play is the gain, and what its owner
    // gets from the return is subtracted.
    return onField + GetAllBreakBonus(card, playPtn, true) + GetLastwordTokenBonus(card, playPtn, true) - bounce -
           leave;
}

// ---- counts
int GetAllPlayoutDamageBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return GetPlayoutDamageBonus(&card, playPtn, situation) + GetOtherPlayoutDamageBonus(card, playPtn);
}
int GetEvoTokenCount(AIVirtualCard& evolver, const PlayPtn& playPtn, AISituationInfo& situation) {
    // The evolving card is counted here through its own tag and skipped in the loop, since it may
    // be among the holders too.
    int count =
        evolver.Tags.HasTag(AIPlayTagType::EvoToken) ? GetEvoTokenSummonCount(evolver, evolver, playPtn, situation) : 0;
    for (auto& holder : evolver.SelfField().CardListSet.GetTagHolders(AITagHolder::OtherEvo))
        if (!holder.IsSameCard(evolver)) count += GetEvoTokenSummonCount(holder, evolver, playPtn, situation);
    return count;
}
int GetAllyLastwordTokenCount(AIVirtualCard& card, const PlayPtn& playPtn) {
    // The type check saves building the token lists for cards that can't have any. Tokens for the
    // opponent's side aren't counted.
    if (!card.Tags.HasTag(AIPlayTagType::LastwordToken)) return 0;
    return int(GetLastwordTokenIds(card, playPtn).AllyTokenIdList.size());
}
}  // namespace battle::ai
