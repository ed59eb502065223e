/*
 * Provides the functions that AI scripts can call by a word, from the worth of a removal to the
 * number of cards summoned, healed or banished. FindScriptFunction turns the word into a handler,
 * which receives the owner, field, play pattern and arguments in one AIScriptCall. Filters come
 * first and vary in number, so the fixed arguments after them are read from the end. Several
 * counts add what the planned plays would do to what has already happened. As the pattern belongs
 * to the ally side, an enemy owner gets only the past part of those.
 */
#include "battle/ai/effects/effect_values.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"
#include "battle/moves/damage.h"
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle::ai {
namespace {
using Word = AIScriptTokenArgType;
using Call = const AIScriptCall&;
bool IsPeriod(Word word) { return word == Word::TURN || word == Word::GAME; }

// ---- what has happened to cards
float SummonCount(Call c) {  // filters ; TURN or GAME [ ; PLAYED or PLAYPTN ]
    // Doubles as an offset of 0 or 1: with a range word at the end, the period is the second
    // argument from the end and the filters stop one place earlier.
    bool const hasRange = c.Word(1) == Word::PLAYED || c.Word(1) == Word::PLAYPTN;
    auto const period = c.Word(1 + hasRange);
    if (c.Arguments.size() < 2 || !IsPeriod(period)) return 0;
    auto const filters = c.Filters(1 + hasRange);
    int count = 0;
    if (!hasRange || c.Word(1) == Word::PLAYED)
        count +=
            c.Pass(c.Field.PastOrSelf().SummonedCards[c.Owner.IsAlly][period == Word::GAME], filters, true).Count();
    // The planned part. An accelerated card doesn't count although it is a unit or amulet by type,
    // while a crystallized one counts in any case. Each card adds 0 or 1.
    if (c.Owner.IsAlly && (!hasRange || c.Word(1) == Word::PLAYPTN))
        for (auto& card : c.Field.GetPlayptnCards(c.Pattern))
            count += (((card.IsUnit || card.IsAmulet) && !IsAccelerated(&card, c.Pattern, c.Situation)) ||
                      IsCrystalize(&card, c.Pattern, c.Situation)) &&
                     CheckMatchTargetFiltering(card, nullptr, filters, c.Pattern, &c.Owner, c.Situation);
    return float(count);
}
float BanishedCount(Call c, BanishPlace place) {  // filters ; TURN or GAME
    if (c.Arguments.size() < 2 || !IsPeriod(c.Word(1))) return 0;
    // The place is compared for both periods, but the turn only for TURN.
    return float(
        c.Pass(c.Field.CardListSet.BanishedCards(), c.Filters(1), false).CountOf([&](const AIVirtualCard& card) {
            return card.BanishedInfo.Place == place &&
                   (c.Word(1) == Word::GAME || card.IsBanishedTargetTurn(c.Field.CurrentTurnCount));
        }));
}
float BuffCount(Call c) {  // filters ; TURN or GAME ; PLAYED
    // Counts only buffs that have already happened, so PLAYED is required and any other form gives
    // 0.
    if (c.Word(1) != Word::PLAYED || !IsPeriod(c.Word(2))) return 0;
    int count = 0;
    for (auto& card : c.Pass(c.Field.CardListSet.BothInplayCards, c.Filters(2), true)) {
        // For the whole game the card's running total is enough. For the turn each record is
        // checked, and besides the turn number it must match whose turn it was, as a buff from the
        // other player's turn can carry the same number.
        if (c.Word(2) == Word::GAME)
            count += card.BuffCount;
        else
            for (auto const& buff : card.BuffRecorderCollection)
                count += buff.Turn == c.Field.AI->TurnCountOf(card.IsAlly) && buff.IsSelfTurn == card.IsSelfTurn;
    }
    return float(count);
}
float HealCount(Call c) {  // filters ; TURN or GAME [ ; PLAYED, PLAYPTN or BEFORE_PLAYPTN ]
    if (c.Arguments.size() < 2) return 0;
    // If the last argument is the period, no range was given, and the filters end one place later
    // than they do with a range.
    auto const kind = IsPeriod(c.Word(1)) ? Word::NONE : c.Word(1);
    auto const filters = c.Filters(IsPeriod(c.Word(1)) ? 1 : 2);
    auto const healed = c.Pass(c.Field.CardListSet.BothClassAndInplayCards, filters, true);
    bool const isAlly = c.Owner.IsAlly;
    int const played = c.Field.HealRecorderCollection.GetTurnHealCount(c.Field.AI->TurnCountOf(isAlly), healed, isAlly);
    int planned = 0;
    if (isAlly)
        for (auto& card : c.Field.GetPlayptnCards(c.Pattern)) {
            // Only plays before the owner's own are added. If the owner isn't in the pattern, the
            // whole pattern counts.
            if (card.IsSameCard(c.Owner)) break;
            planned += GetWhenPlayHealCount(card, healed, c.Pattern, c.Situation);
        }
    // With 2 heals so far and 1 planned, PLAYED gives 2, PLAYPTN gives 1, and both BEFORE_PLAYPTN
    // and no range word give 3. An unknown word gives 0.
    switch (kind) {
        case Word::PLAYED:
            return float(played);
        case Word::PLAYPTN:
            return float(planned);
        case Word::BEFORE_PLAYPTN:
            return float(isAlly && !c.Pattern.IsNone() ? played + planned : 0);
        default:
            return kind == Word::NONE ? float(played + planned) : 0;
    }
}

// ---- how often a leader was damaged in its own turn
int SelfInjuries(const AIVirtualCard& card, AIContext& ai) {  // counts skills that could hit their own leader
    int count = 0;
    // The skills of the real card are examined, so a virtual card without one counts as 0. A skill
    // counts if it deals damage when played, its condition holds with no event given, and the ally
    // leader is among the cards it can select.
    if (card.BaseCard)
        for (auto& skill : card.BaseCard->Skills())
            count += skill.Declaration().Keyword == SkillKeyword::damage && skill.IsWhenPlaySkill() &&
                     skill.CheckCondition(NothingHappened, true) &&
                     skill.GetSelectableCards(NothingHappened).Has(ai.ALLY->Class());
    return count;
}
// There are no filters here, so the arguments are read from the front.
float DamageCount(Call c) {  // TURN or GAME [ ; PLAYED, PLAYPTN or BEFORE_PLAYPTN ]
    if (c.Arguments.empty() || !IsPeriod(c.Arguments[0].ArgumentType())) return 0;
    auto const& leader = c.Field.BattlePlayer(c.Owner.IsAlly).Class();
    // Both branches count how often damage was dealt, not how much: the turn's value comes from
    // the length of the damage list.
    int const played = c.Arguments[0].ArgumentType() == Word::GAME
                           ? leader.DamagedCounter.GetDamageCount(true)
                           : int(GetSpecificTurnDamageValueList(leader, {TurnPlayerInfo::Player::Me, false, 0}).size());
    int planned = 0, before = 0;
    bool isBefore = true;
    if (c.Owner.IsAlly)
        for (auto& card : c.Field.GetPlayptnCards(c.Pattern)) {
            // Turns false at the owner and stays false, so the owner's own hits are left out of
            // `before`. With hits of 1, then 1 from the owner, then 2, `planned` is 4 and `before`
            // is 1.
            isBefore = isBefore && !card.IsSameCard(c.Owner);
            int const hits = SelfInjuries(card, *c.Field.AI);
            planned += hits;
            before += isBefore ? hits : 0;
        }
    if (c.Arguments.size() == 1) return float(played + planned);
    switch (c.Arguments[1].ArgumentType()) {
        case Word::PLAYED:
            return float(played);
        case Word::PLAYPTN:
            return float(planned);
        case Word::BEFORE_PLAYPTN:
            return float(c.Owner.IsAlly ? before + played : 0);
        default:
            return 0;
    }
}

// ---- plans
AICardList MakeTokens(Call c, const std::vector<int>& ids, bool isAlly) {
    AICardList tokens;
    for (int const id : ids)
        if (auto* model = c.Field.AI->tokenManager->GetTokenFromId(id, isAlly))
            tokens.Add(c.Field.AI->ParamQuery.processToken(*model, c.Field));
    return tokens;
}
// For each card of the pattern: calls `act` with the card and the ids of the tokens that its play summons, until `act`
// returns false.
void EachPlannedSummon(Call c, const AISelectedTargetInfoSet* targets, auto&& act) {
    // An empty pattern has no record to look up. With a record, its real actor replaces the card
    // when the tokens are worked out, but `act` still gets the card from the pattern, which
    // callers compare with the owner.
    auto* const plan =
        c.Pattern.Empty() ? nullptr : c.Field.AI->PlayPtnRecorder->FindMatchedPlayPtnRecord(c.Pattern, c.Field);
    for (auto& card : c.Field.GetPlayptnCards(c.Pattern)) {
        auto& actor = plan ? plan->FindRealActor(card) : card;
        // Each play gets a fresh situation, so nothing carries over from one card to the next
        // except the selected targets, if the caller gave some.
        AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, actor, &card));
        if (targets) play.SelectedTargets = *targets;
        if (!act(card, GetAllySideTokenIdsOfPlaySituation(c.Field, actor, c.Pattern, play))) return;
    }
}
float PlayTokenCount(Call c) {
    int count = 0;
    EachPlannedSummon(c, c.Situation ? &c.Situation->SelectedTargets : nullptr, [&](auto& card, auto const& ids) {
        if (!c.Pass(MakeTokens(c, ids, card.IsAlly), c.Arguments, true).Empty()) count += int(ids.size());
        // Ends the walk at the owner's own play if that summons tokens. Otherwise later cards are
        // counted as well.
        return ids.empty() || !card.IsSameCard(c.Owner);
    });
    return float(count);
}
float PlayoutAttackerCount(Call c) {  // followers that could attack the enemy leader this turn
    constexpr int Enough = 5;
    AICardList const inplay = c.Field.AllyInplayCards;
    // One test for cards in play, planned cards and their tokens alike, so all three groups are
    // counted by the same rules.
    auto const counts = [&](AIVirtualCard& card) {
        return card.IsAlly && card.IsOnField && card.IsUnit && !card.IsDead &&
               IsAttackPossible(c.Field, card, *c.Field.EnemyClass) &&
               CheckMatchTargetFiltering(card, &inplay, c.Arguments, c.Pattern, &c.Owner, c.Situation);
    };
    int count = inplay.CountOf(counts);
    EachPlannedSummon(c, nullptr, [&](auto& card, auto const& ids) {
        count += counts(card) + MakeTokens(c, ids, true).CountOf(counts);
        // Stops asking for further tokens once more than five attackers are found, which saves
        // work. Above that the result is a lower bound, not an exact count, so scripts shouldn't
        // compare it with higher numbers.
        return ids.empty() || count <= Enough;
    });
    return float(count);
}
float SkillCountFromId(Call c) {
    auto const* id = c.FromEnd(1);
    if (!id || id->Type != AIScriptTokenType::ID) return 0;
    int count = 0;
    for (auto& card : c.Pass(c.Field.CardListSet.BothClassAndInplayCards, c.Filters(1), true))
        if (card.BaseCard)
            for (auto const& skill : card.BaseCard->SkillApplyInformation.Memory().AttachedSkillsInfo) {
                auto const* giver = c.Field.AI->Seen->Master->GetCardParameterFromId(skill.OwnerCardId);
                // Compared by the giver's base id, so variants that share a base id count as the
                // same card. If the giver isn't in the master data, its raw id is compared
                // instead.
                count += (giver ? giver->BaseCardId : skill.OwnerCardId) == id->ID;
            }
    return float(count);
}
float TagCountFromId(Call c) {
    auto const* id = c.FromEnd(1);
    if (!id || id->Type != AIScriptTokenType::ID) return 0;
    int count = 0;
    for (auto& card : c.Pass(c.Field.CardListSet.BothClassAndInplayCards, c.Filters(1), true))
        for (auto const& info : card.Tags.AttachedTags()) count += info.Provider.BaseId == id->ID;
    return float(count);
}

// Ties a script word to its handler. Functions with other parameters are wrapped in a lambda that
// takes the numbers from the end of the arguments and the filters from what stands before them.
struct FunctionRow {
    AIScriptTokenFuncType Word;
    AIScriptFunction Run;
};
// clang-format off
constexpr FunctionRow ValueFunctions[] = {
    {AIScriptTokenFuncType::EVAL_TARGETING_DAMAGE, EvalTargetingDamage},
    {AIScriptTokenFuncType::EVAL_TARGETING_AND_RANDOM_MULTI_DAMAGE, EvalTargetingDamageAndRandomMultiSelectDamage},
    {AIScriptTokenFuncType::EVAL_ECHO_DAMAGE, EvalEchoDamage},
    {AIScriptTokenFuncType::EVAL_OLDEST_DAMAGE, EvalOldestDamage},
    {AIScriptTokenFuncType::EVAL_ALL_DAMAGE, [](Call c) { return EvalMultiAllDamage(c, c.Filters(1), c.Number(1), 1); }},
    {AIScriptTokenFuncType::EVAL_ALL_MULTI_DAMAGE, [](Call c) { return EvalMultiAllDamage(c, c.Filters(2), c.Number(2), c.Number(1)); }},
    {AIScriptTokenFuncType::EVAL_RANDOM_MULTI_SELECT_DAMAGE, EvalRandomMultiSelectDamage},
    {AIScriptTokenFuncType::EVAL_RANDOM_MULTI_DAMAGE, [](Call c) { return EvaluateRandomDamage(c, c.Filters(2), c.Number(2), c.Number(1), false); }},
    {AIScriptTokenFuncType::EVAL_RANDOM_MULTI_DAMAGE_MAX, [](Call c) { return EvaluateRandomDamage(c, c.Filters(2), c.Number(2), c.Number(1), true); }},
    {AIScriptTokenFuncType::EVAL_LEADER_DAMAGE, EvalLeaderDamage},
    {AIScriptTokenFuncType::EVAL_TARGETING_DESTROY, EvalTargetingDestroy},
    {AIScriptTokenFuncType::EVAL_TARGETING_OTHER_DESTROY, EvalTargetingOtherDestroy},
    {AIScriptTokenFuncType::EVAL_TARGETING_MULTI_DESTROY, EvalTargetingMultiDestroy},
    {AIScriptTokenFuncType::EVAL_ALL_DESTROY, EvalAllDestroy},
    {AIScriptTokenFuncType::EVAL_RANDOM_DESTROY, EvalRandomDestroy},
    {AIScriptTokenFuncType::EVAL_TARGETING_BOUNCE, [](Call c) { return c.Field.EvalTargetingBounce(c.Arguments, c.Owner, c.Pattern); }},
    {AIScriptTokenFuncType::EVAL_ALL_BOUNCE, [](Call c) { return c.Field.EvalAllBounce(c.Arguments, c.Owner, c.Pattern); }},
    {AIScriptTokenFuncType::EVAL_RANDOM_BOUNCE, [](Call c) { return c.Field.EvalRandomBounce(c.Filters(1), c.Owner, c.Pattern, c.Number(1)); }},
    {AIScriptTokenFuncType::EVAL_TARGETING_BANISH, EvalTargetingBanish},
    {AIScriptTokenFuncType::EVAL_ALL_BANISH, EvalAllBanish},
    {AIScriptTokenFuncType::EVAL_RANDOM_BANISH, EvalRandomBanish},
    {AIScriptTokenFuncType::EVAL_TARGETING_METAMORPHOSE, EvalTargetingMetamorphose},
    {AIScriptTokenFuncType::EVAL_ALL_METAMORPHOSE, EvalAllMetamorphose},
    {AIScriptTokenFuncType::EVAL_RANDOM_METAMORPHOSE, EvalRandomMetamorphose},
    {AIScriptTokenFuncType::EVAL_TARGETING_BUFF, EvalTargetingBuff},
    {AIScriptTokenFuncType::EVAL_ALL_BUFF, EvalAllBuff},
    {AIScriptTokenFuncType::EVAL_RANDOM_BUFF, EvalRandomBuff},
    {AIScriptTokenFuncType::EVAL_TARGETING_HEAL, EvalTargetingHeal},
    {AIScriptTokenFuncType::EVAL_ALL_HEAL, EvalAllHeal},
    {AIScriptTokenFuncType::EVAL_LEADER_HEAL, EvalLeaderHeal},
    {AIScriptTokenFuncType::EVAL_REANIMATE, EvalReanimate},
    {AIScriptTokenFuncType::IS_REANIMATE, IsReanimate},
    {AIScriptTokenFuncType::EVAL_CHANT_COUNT_CHANGE, [](Call c) { return EvalChantCountChange(c, true); }},
    {AIScriptTokenFuncType::EVAL_CHANT_COUNT_CHANGE_ALL, [](Call c) { return EvalChantCountChange(c, false); }},
    {AIScriptTokenFuncType::SUMMON_COUNT, SummonCount},
    {AIScriptTokenFuncType::BANISH_COUNT, [](Call c) { return BanishedCount(c, BanishPlace::Field); }},
    {AIScriptTokenFuncType::HAND_BANISH_COUNT, [](Call c) { return BanishedCount(c, BanishPlace::Hand); }},
    {AIScriptTokenFuncType::BUFF_COUNT, BuffCount},
    {AIScriptTokenFuncType::HEAL_COUNT, HealCount},
    {AIScriptTokenFuncType::DAMAGE_COUNT, DamageCount},
    {AIScriptTokenFuncType::PLAY_TOKEN_COUNT, PlayTokenCount},
    {AIScriptTokenFuncType::PLAYOUT_ATTACKER_COUNT, PlayoutAttackerCount},
    {AIScriptTokenFuncType::SKILL_COUNT_FROM_ID, SkillCountFromId},
    {AIScriptTokenFuncType::TAG_COUNT_FROM_ID, TagCountFromId},
    {AIScriptTokenFuncType::IS_SELECTABLE, [](Call c) { return float(!c.Arguments.empty() && IsSelectable(c.Filters(1), c.FromEnd(1)->Value, c.Owner, c.Field, c.Pattern, c.Situation)); }},
};
// clang-format on
}  // namespace

AIScriptFunction FindScriptFunction(AIScriptTokenFuncType type) {
    // Built once, on the first call, so that each later lookup is a plain index. The extra element
    // makes NONE a valid index too. Words without a row keep an empty entry, so callers must check
    // the result before calling it. If a word had two rows, the later one would win.
    static auto const table = [] {
        std::array<AIScriptFunction, std::size_t(AIScriptTokenFuncType::NONE) + 1> all{};
        for (auto const& row : ValueFunctions) all[std::size_t(row.Word)] = row.Run;
        return all;
    }();
    return table[std::size_t(type)];
}
}  // namespace battle::ai
