/*
 * Computes the functions that AI card scripts can call, such as card counts, cost sums and yes or
 * no questions about the current action. CalculateFunctionToken uses a function token's word as an
 * index into a constant table and runs the entry on one AIScriptCall, which carries the arguments,
 * owner card, field, play pattern and optional situation. Many entries pick a card list, narrow it
 * with Pass and reduce it to one float, where 1 and 0 stand for yes and no. Arguments are often
 * read from the end, so a period word can follow a filter list of varying length.
 */
#include <array>
#include <cmath>
#include <set>

#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
// An absent token or one that is not a number reads as 0, so a caller that must tell this from a
// written 0 checks the token first, as IsActivation does.
int AIScriptCall::Number(int offset) const {
    auto const* token = FromEnd(offset);
    return token && token->Type == AIScriptTokenType::NUMERIC ? ToInt(token->Value) : 0;
}
AICardList AIScriptCall::Pass(const AICardList& cards, AITokens filters, bool isBlockDeadCard) const {
    return MultipleFiltering(cards, filters, &Owner, Pattern, Situation, isBlockDeadCard);
}

namespace {
using Word = AIScriptTokenArgType;
using Call = const AIScriptCall&;
// Values for the last parameter of Pass. Destroyed cards go through with All, since blocking dead
// cards would empty the very list being counted.
constexpr bool Living = true, All = false;

// ---- which cards
AICardList Hand(Call c) { return c.Field.HandCards(c.Owner.IsAlly); }
// The side flag serves as an index: 0 holds the enemy's cards, 1 the ally's.
AICardList Deck(Call c) {
    AICardList cards = c.Field.PastOrSelf().DeckCards[c.Owner.IsAlly];
    cards.AddAll(c.Field.DummyDeck[c.Owner.IsAlly]);
    return c.Pass(cards, c.Arguments, Living);
}
AICardList Destroyed(Call c) {
    return c.Owner.IsAlly ? c.Field.CardListSet.AllyDestroyedCards() : c.Field.CardListSet.EnemyDestroyedCards();
}
AICardList Left(Call c) {
    return c.Owner.IsAlly ? c.Field.CardListSet.AllyLeftCards() : c.Field.CardListSet.EnemyLeftCards();
}
AICardList Referable(Call c) { return c.Pass(c.Field.CardListSet.AllReferableCards, c.Arguments, All); }

template <class Value>
float Sum(const AICardList& cards, Value&& value) {
    int sum = 0;
    for (auto& card : cards) sum += value(card);
    return float(sum);
}
// The maximum starts at 0, so a list with only negative values gives 0 as well.
template <class Value>
float Most(const AICardList& cards, Value&& value) {  // 0 if there are no cards
    int most = 0;
    for (auto& card : cards) most = std::max(most, int(value(card)));
    return float(most);
}
template <class Value>
float First(const AICardList& cards, Value&& value) {
    return cards.Empty() ? 0 : float(value(cards[0]));
}
// The set drops duplicates, so cards named A, A and B give 2.
float Names(const AICardList& cards) {
    std::set<std::string_view> names;
    for (auto& card : cards) names.insert(card.CardName());
    return float(names.size());
}
float AnyPasses(Call c, const AICardList& targets, AITokens filters) {
    for (auto& card : targets)
        if (CheckMatchTargetFiltering(card, &targets, filters, c.Pattern, &c.Owner, c.Situation)) return 1;
    return 0;
}
int BaseCost(const AIVirtualCard& card) { return card.BaseCost; }

// ---- functions that need more than one line
float HandCount(Call c) {
    AITokenList filters(c.Arguments.begin(), c.Arguments.end());
    // The negation flag must go over to the new token, or a filter for cards that are not
    // followers would turn into one for followers.
    for (auto& token : filters)  // in a hand, the card's type counts
        if (token.ArgumentType() == Word::FOLLOWER)
            token = AIScriptToken::Argument(Word::FOLLOWER_CARD_TYPE, token.IsNot);
        else if (token.ArgumentType() == Word::BUFFED_FOLLOWER)
            token = AIScriptToken::Argument(Word::BUFFED_FOLLOWER_CARD_TYPE, token.IsNot);
    // Virtual draws are a bare count with no card to filter, so they are added only when the
    // filters begin with ALL. With 4 cards passing and 2 virtual draws, ALL gives 6.
    bool const isAll = !filters.empty() && filters[0].ArgumentType() == Word::ALL;
    return float(c.Pass(Hand(c), filters, Living).Count() + (isAll ? c.Field.VirtualDrawCount : 0));
}
// TURN in last place is a period and not a filter, so it is cut off before filtering; with another
// last word the whole argument list is used as filters.
float BrokenCount(Call c) {
    if (c.Word(1) != Word::TURN) return float(c.Pass(Destroyed(c), c.Arguments, All).Count());
    return float(c.Pass(Destroyed(c), c.Filters(1), All).CountOf([](auto& card) { return card.DeadTurn; }));
}
// Looks only at the enemy's destroyed units and adds 1 for each skill entry with the asked id, so
// two units that list it once each give 2.
float DestroyedCount(Call c) {  // by the skills of one card
    auto const* id = c.FromEnd(1);
    if (!id || id->Type != AIScriptTokenType::ID) return 0;
    int count = 0;
    for (auto& card : c.Field.CardListSet.EnemyDestroyedCards())
        if (card.IsUnit && card.BaseCard)
            for (auto const& skill : card.BaseCard->DestroyedBySkillList) count += skill.BaseCardId == id->ID;
    return float(count);
}
// With 20 cards in the ally's deck, hand costs of 3 and 5 and an argument of 10, the sum of 28
// leaves 8.
float Random(Call c) {  // always the same for the same field
    float const n = c.Arguments.empty() ? 0 : c.FromEnd(1)->Value;
    // A missing argument has become 0 and is caught here, as fmod by 0 gives NaN, which would
    // spread through the rest of the expression.
    return n != 0 ? std::fmod(float(c.Field.AllyDeckCount) + Sum(c.Field.AllyHandCards, BaseCost), n) : 0;
}
float FusionCount(Call c) {
    auto const* before = c.Owner.BeforeTransformCard.Get();
    // If the owner has no ingredients of its own, those of the card it was before transforming are
    // used.
    auto const& mixed =
        c.Owner.FusionIngredients.Empty() && before ? before->FusionIngredients : c.Owner.FusionIngredients;
    AICardList cards;
    for (auto const& ingredient : mixed) cards.Add(*ingredient.Card);
    // While the owner itself is being fused, the selected targets count as if already mixed in.
    // The actor check keeps another card's fusion out.
    auto const* s = c.Situation;
    if (s && s->ActionType == AIOperationType::FUSION && s->Actor && s->Actor->IsSameCard(c.Owner))
        if (auto const* now = s->GetSituationTarget(Word::TARGET_SELECT)) cards.AddAll(now->Targets);
    return float(c.Pass(cards, c.Arguments, Living).Count());
}
// Unlike FusionCount, this leaves out the card before transformation and the targets being
// selected, and gives the filters no situation.
float NowFusionCount(Call c) {
    AICardList cards;
    for (auto const& ingredient : c.Owner.FusionIngredients) cards.Add(*ingredient.Card);
    return float(MultipleFiltering(cards, c.Arguments, &c.Owner, c.Pattern, nullptr, Living).Count());
}
// Only ally totals are read, so an enemy owner gets 0. Past may be null; if it is set, its cards
// are added to those of the current field.
float FusionCountInGame(Call c) {
    if (!c.Owner.IsAlly) return 0;
    AICardList cards;
    if (c.Field.Past) cards.AddAll(c.Field.Past->AllyGameFusedCards);
    cards.AddAll(c.Field.AllyGameFusedCards);
    return float(c.Pass(cards, c.Arguments, All).Count());
}
// Both callers dereference FromEnd(2) and depend on this check that the last two arguments are an
// id and a number. What stands before the pair is used as filters.
bool IsActivation(Call c) {
    return c.Arguments.size() > 1 && c.FromEnd(2)->Type == AIScriptTokenType::ID &&
           c.FromEnd(1)->Type == AIScriptTokenType::NUMERIC;
}
float IsSkillOccurred(Call c) {
    return IsActivation(c) && c.Field.SkillActivateCountRecorder.IsSkillOccurred(
                                  c.Owner, c.Filters(2), c.Pattern, c.Situation, c.FromEnd(2)->ID, c.Number(1));
}
float SkillActivateCount(Call c) {
    return IsActivation(c) ? float(c.Field.SkillActivateCountRecorder.GetSkillActivateCount(
                                 c.Owner, c.Filters(2), c.Pattern, c.Situation, c.FromEnd(2)->ID, c.Number(1)))
                           : 0;
}
// MAX_ATTACK is added to a copy of the filters, so the call's own arguments stay as written. The
// first card left gives the answer.
float HandMaxAttack(Call c) {
    AITokenList filters(c.Arguments.begin(), c.Arguments.end());
    filters.push_back(AIScriptToken::Argument(Word::MAX_ATTACK));
    return First(c.Pass(c.Field.AllyHandCards, filters, Living), [](auto& card) { return card.Attack(); });
}
// ALLY and OPPONENT are relative to the owner. For an enemy card asking for OPPONENT, both sides
// of the comparison below are false, so it comes out true and picks the ally leader.
float LeaderMaxLife(Call c) {
    if (c.Word(1) != Word::ALLY && c.Word(1) != Word::OPPONENT) return 0;
    return float(c.Field.Leader(c.Owner.IsAlly == (c.Word(1) == Word::ALLY)).MaxLife());
}
float FixedGenericValue(Call c) {
    auto const* key = c.FromEnd(1);
    if (!key || !c.Owner.BaseCard) return 0;
    auto const& records = c.Owner.BaseCard->SkillApplyInformation.Memory();
    if (key->Type == AIScriptTokenType::ID) {
        // Stored keys are text, so the id is turned into decimal digits to compare them; the first
        // equal key wins.
        auto const name = std::to_string(key->ID);
        for (auto const& entry : records.SkillGenericKeyAndValue)
            if (std::string_view(entry.Key) == name) return float(entry.Value);
        return 0;
    }
    // The cast to unsigned folds both bounds into one test: -1 becomes a huge number and fails,
    // just as an index equal to the count does.
    int const at = c.Number(1);
    return unsigned(at) < unsigned(records.SkillGenericValueArray.Count())
               ? float(records.SkillGenericValueArray.At(at))
               : 0;
}
// The last word picks the source: NOW the discards of the current action, PLAYED those recorded
// this turn, BEFORE_PLAYPTN those in the plan ahead of the owner. Another word leaves the plan
// null and gives 0.
float DiscardCount(Call c) {
    if (c.Word(1) == Word::NOW)
        return c.Situation && c.Situation->DiscardInfo.IsValuable() ? float(c.Situation->DiscardInfo.TargetList.Count())
                                                                    : 0;
    if (c.Word(1) == Word::PLAYED)  // in this turn
        return float(AICardList(c.Field.PastOrSelf().DiscardedCards).CountOf([&](const AIVirtualCard& card) {
            return card.IsSelfTurn == c.Field.AI->ALLY->IsSelfTurn &&
                   card.DestroyedTurn == c.Field.AI->Seen->CurrentTurn();
        }));
    auto* const plan = c.Word(1) == Word::BEFORE_PLAYPTN
                           ? c.Field.AI->PlayPtnRecorder->FindMatchedPlayPtnRecord(c.Pattern, c.Field)
                           : nullptr;
    int count = 0;
    // Without the search for the owner, a plan that lacks it would never reach the break below and
    // would count all its discards.
    if (plan && plan->FindPlayedCardInfo(c.Owner))
        for (auto const& play : plan->PlayedCardList) {
            // Only plays ahead of the owner count: if the plan is A, owner, B, where A discards 2
            // and B discards 1, the result is 2.
            if (play.Card->IsSameCard(c.Owner)) break;
            if (play.DiscardInfo && play.DiscardInfo->IsValuable()) count += play.DiscardInfo->TargetList.Count();
        }
    return float(count);
}
// Bounces of the current action are added to the stored counter. With 1 now and 2 stored for the
// turn, TURN gives 3, and a word other than TURN or GAME gives 1.
float BounceCount(Call c) {
    int const now = c.Situation ? c.Situation->BounceCardList.Count() : 0;
    return float(now + (c.Word(1) == Word::TURN   ? c.Field.TurnBounceCount
                        : c.Word(1) == Word::GAME ? c.Field.GameBounceCount
                                                  : 0));
}
// Expects TURN or GAME, then an optional range. PLAYED keeps to draws already counted, PLAYPTN to
// draws planned ahead of the owner, and no range adds the two. With 2 counted and 1 planned, these
// give 2, 1 and 3.
float DrawCount(Call c) {
    if (c.Arguments.empty() || c.Arguments.size() > 2) {
        LogError("DRAW_COUNT error!! argList.Count == " + std::to_string(c.Arguments.size()));
        return 0;
    }
    auto const period = c.Arguments[0].ArgumentType();
    if (period != Word::TURN && period != Word::GAME) {
        LogError("DRAW_COUNT error!!! period == " + std::string(ToString(period)));
        return 0;
    }
    auto const range = c.Arguments.size() == 2 ? c.Word(1) : Word::NONE;
    int count = 0;
    if (range != Word::PLAYPTN)
        count += c.Field.VirtualDrawCount + (period == Word::TURN ? c.Field.TurnDrawCount : c.Field.GameDrawCount);
    PlayPtn before;  // plays before this card
    // PLAYED swaps in the empty pattern, so no plan is looked up. Otherwise positions are gathered
    // until the owner is met: with pattern 2, 0, 1 and the owner at hand position 0, only 2 is
    // kept. If the owner is not met, the whole pattern is kept.
    for (int const at : range == Word::PLAYED ? EmptyPlayPtn : c.Pattern) {
        if (at < c.Field.AllyHandCards.Count() && c.Field.AllyHandCards[at].IsSameCard(c.Owner)) break;
        before.Add(at);
    }
    if (!before.Empty())
        if (auto* plan = c.Field.AI->PlayPtnRecorder->FindMatchedPlayPtnRecord(before, c.Field))
            count += plan->TotalDrawCount;
    return float(count);
}
// Judges the cards chosen for burial from the acting card's view: the filters get the situation's
// actor in place of the owner, and no play pattern.
float IsBurialRite(Call c) {
    auto const* target = c.Situation ? c.Situation->GetBurialRiteTarget() : nullptr;
    if (!target || target->Type != TargetSelectType::BurialRite) return 0;
    AICardList const hand = c.Field.AllyHandCards;
    for (auto& card : target->Targets)
        if (CheckMatchTargetFiltering(card, &hand, c.Arguments, PlayPtn::None(), c.Situation->Actor, c.Situation))
            return 1;
    return 0;
}
float BurialCount(Call c) {
    return float(c.Word(1) == Word::ALLY       ? c.Field.CardListSet.AllyBurialCards().Count()
                 : c.Word(1) == Word::OPPONENT ? c.Field.CardListSet.EnemyBurialCards().Count()
                                               : 0);
}
float ResonanceStartCount(Call c) {
    if (c.Arguments.size() < 2 || !c.Arguments[0].IsArg() || !c.Arguments[1].IsArg()) return 0;
    auto const side = c.Arguments[0].ArgumentType();
    // Turns the owner's view into the field's: ALLY from an ally card and OPPONENT from an enemy
    // card both select the ally counters.
    bool const isAlly = side == (c.Owner.IsAlly ? Word::ALLY : Word::OPPONENT);
    bool const isGame = c.Arguments[1].ArgumentType() == Word::GAME;
    auto const& f = c.Field;
    return float(isAlly ? (isGame ? f.AllyGameResonanceStartCount : f.AllyTurnResonanceStartCount)
                        : (isGame ? f.EnemyGameResonanceStartCount : f.EnemyTurnResonanceStartCount));
}
// The list of cards in play can hold dead cards, which add 0.
float StackCount(Call c) {
    if (c.Word(1) != Word::ALLY && c.Word(1) != Word::OPPONENT) return 0;
    return Sum(c.Field.InplayCards(c.Owner.IsAlly == (c.Word(1) == Word::ALLY)),
               [](auto& card) { return card.IsDead ? 0 : card.WhiteRitualCount; });
}
// The lists are indexed by side and then by period, where 1 is the whole game and 0 the turn. The
// period word is cut off before the rest is used as filters.
float AddHandCount(Call c) {
    if (c.Word(1) == Word::TURN || c.Word(1) == Word::GAME)
        return float(
            c.Pass(c.Field.PastOrSelf().HandAddedCards[c.Owner.IsAlly][c.Word(1) == Word::GAME], c.Filters(1), All)
                .Count());
    LogError("ADD_HAND_COUNT Arg Error : Last arg is only valid TURN or GAME");
    return 0;
}
// The filters are meant to leave one card. More than one is logged but still answered with the
// first card's cost, while none gives 0 without a log.
float BaseCostOfOne(Call c) {
    auto const cards = Referable(c);
    if (cards.Count() > 1) LogError("BASE_COST Func : Error!!! Multiple cards have been selected");
    return First(cards, BaseCost);
}
// A card can have several entries from the last action, and all are added: hits of 2 and 3 on one
// card give 5.
float ReceivedDamageSum(Call c) {
    int sum = 0;
    for (auto& card : c.Pass(c.Field.CardListSet.BothClassAndInplayCards, c.Arguments, Living))
        for (auto const& entry : c.Field.DamagedCardsByLastAction)
            if (entry.Card->IsSameCard(card)) sum += entry.Damage;
    return float(sum);
}
float IsPlayerCharaId(Call c) {
    if (!c.Arguments.empty()) return c.Number(1) == c.Field.AI->PlayerCharaId;
    LogError("IS_PLAYER_CHARA_ID error!! argList is invalid");
    return 0;
}
float IsPlayerAbilityId(Call c) {
    auto const& ids = c.Field.AI->_playerAbilityIdList;
    auto const* id = c.FromEnd(1);
    return id && id->Type == AIScriptTokenType::ID && std::find(ids.begin(), ids.end(), id->ID) != ids.end();
}
// The side word comes first and one or more class words follow. One match with the leader's clan
// or the subclass is enough.
float IsBothClass(Call c) {
    if (c.Arguments.size() < 2) {
        LogError("IS_BOTH_CLASS error!! arg count is not enough");
        return 0;
    }
    auto const side = c.Arguments[0].ArgumentType();
    if (side != Word::ALLY && side != Word::OPPONENT) {
        LogError("IS_BOTH_CLASS error!! side parameter is invalid");
        return 0;
    }
    bool const isAlly = c.Owner.IsAlly == (side == Word::ALLY);
    int const clan = c.Field.Leader(isAlly).Clan;
    int const subClass = isAlly ? c.Field.AI->AISubClassType : c.Field.AI->PlayerSubClassType;
    for (auto const& word : c.Arguments.subspan(1)) {
        // Words that name no class are passed over, or they would match a side whose subclass is
        // NoClass.
        int const asked = word.IsArg() ? ConvertTokenArgTypeToClanType(word.ArgumentType()) : NoClass;
        if (asked != NoClass && (asked == clan || asked == subClass)) return 1;
    }
    return 0;
}
// Tests the attacker if it is on the other side from the owner, otherwise the card attacked. The
// owner need not take part in the attack.
float IsClashTarget(Call c) {
    auto const* s = c.Situation;
    if (!s || !s->IsAttack() || !s->AttackTarget || !s->Actor) return 0;
    return AnyPasses(c, {s->Actor->IsAlly != c.Owner.IsAlly ? s->Actor : s->AttackTarget}, c.Arguments);
}
float IsSelectedTarget(Call c) {
    auto const* chosen = c.Situation ? c.Situation->GetSituationTarget(c.Word(1)) : nullptr;
    return chosen ? AnyPasses(c, chosen->Targets, c.Filters(1)) : 0;
}
// Only the first planned card is tested, and an empty plan must be caught before it is read.
float IsNextPlay(Call c) {
    auto const planned = c.Field.GetPlayptnCards(c.Pattern);
    AICardList const hand = c.Field.AllyHandCards;
    return !planned.Empty() &&
           CheckMatchTargetFiltering(planned[0], &hand, c.Arguments, c.Pattern, &c.Owner, c.Situation);
}
// The numbers are read from the end but handed over in written order. If only 2 and 3 are written,
// the call gets 0, 2, 3.
float InstantAttack(Call c, bool isRush) {
    return EvalInstantAttack(c.Number(3), c.Number(2), c.Number(1), c.Pattern, c.Owner, c.Situation, isRush);
}
float Skill(Call c, AIVirtualCard& card) {
    auto const* text = c.FromEnd(1);
    return text && card.IsHoldingBattleSkill(text->Text);
}

// Built at compile time, so the table cannot be read before it is filled. Entries must have no
// captures to fit in it.
constexpr auto Functions = [] {
    using enum AIScriptTokenFuncType;
    // The braces set each slot to null, which CalculateFunctionToken takes as a sign to ask
    // FindScriptFunction.
    std::array<AIScriptFunction, std::size_t(NONE) + 1> f{};
    auto const set = [&](AIScriptTokenFuncType word, AIScriptFunction function) { f[std::size_t(word)] = function; };
    // clang-format off
    set(MEMBER_COUNT, [](Call c) { return float(c.Pass(c.Field.GetFieldCountCardList(c.Pattern), c.Arguments, Living).Count()); });
    set(HAND_COUNT, HandCount);
    set(DECK_COUNT, [](Call c) { return float(Deck(c).Count()); });
    set(INPLAY_COUNT, [](Call c) { return float(c.Pass(c.Field.CardListSet.BothInplayCards, c.Arguments, Living).Count()); });
    set(BEFORE_PLAYPTN_COUNT, [](Call c) { return float(GetBeforePlayPtnCount(c.Arguments, c.Owner, c.Pattern, c.Situation)); });
    set(EVO_COUNT_IN_GAME, [](Call c) { return float(c.Field.GetEvolutionCountInGame(c.Owner, c.Word(1))); });
    set(EVO_COUNT_IN_PREVIOUS_TURN, [](Call c) { return float(c.Field.GetEvolutionCountInPreviosTurn(c.Owner, c.Word(1))); });
    set(LIFE, [](Call c) { return First(Referable(c), [](auto& card) { return card.Life(); }); });
    set(ATTACK, [](Call c) { return First(Referable(c), [](auto& card) { return card.Attack(); }); });
    set(POW, [](Call c) { return c.Arguments.size() < 2 ? 0 : std::pow(c.FromEnd(2)->Value, c.FromEnd(1)->Value); });
    set(CEILING, [](Call c) { return c.Arguments.empty() ? 0 : std::ceil(c.FromEnd(1)->Value); });
    set(FLOOR, [](Call c) { return c.Arguments.empty() ? 0 : std::floor(c.FromEnd(1)->Value); });
    set(DECK_NAME_COUNT, [](Call c) { return Names(Deck(c)); });
    set(BROKEN_COUNT, BrokenCount);
    set(BROKEN_NAME_COUNT, [](Call c) { return Names(c.Pass(Destroyed(c), c.Arguments, All)); });
    set(BROKEN_COST_SUM, [](Call c) { return Sum(c.Pass(Destroyed(c), c.Arguments, All), BaseCost); });
    set(LEAVE_NAME_COUNT, [](Call c) { return Names(c.Pass(Left(c), c.Arguments, All)); });
    set(LEAVE_COUNT, [](Call c) { return float(c.Pass(Left(c), c.Arguments, All).Count()); });
    set(DESTROYED_COUNT, DestroyedCount);
    set(IS_TRIBE, [](Call c) { return float(c.Owner.IsTribe(c.Word(1))); });
    set(PLAYED_COUNT, [](Call c) { return float(c.Field.SimulatePlayedCardContainer.GetPlayedCountInTurn(c.Owner, c.Arguments, c.Pattern, c.Situation)); });
    set(PLAYED_COUNT_IN_GAME, [](Call c) { return float(c.Field.SimulatePlayedCardContainer.GetPlayedCountInGame(c.Owner, c.Arguments, c.Pattern, c.Situation)); });
    set(RANDOM, Random);
    set(TOTAL_DAMAGE, [](Call c) { return float(c.Field.GetTotalDamage(c.Arguments, &c.Owner, c.Situation)); });
    set(FUSION_COUNT, FusionCount);
    set(NOW_FUSION_COUNT, NowFusionCount);
    set(IS_SKILL_OCCURRED, IsSkillOccurred);
    set(SKILL_ACTIVATE_COUNT, SkillActivateCount);
    set(HAND_MAX_ATTACK, HandMaxAttack);
    set(DECK_MAX_COST, [](Call c) { return Most(Deck(c), BaseCost); });
    set(INPLAY_LARGEST_LIFE, [](Call c) { return Most(c.Pass(c.Field.CardListSet.BothInplayCards, c.Arguments, Living), [](auto& card) { return card.Life(); }); });
    set(LEADER_MAX_LIFE, LeaderMaxLife);
    set(FIXED_GENERIC_VALUE, FixedGenericValue);
    set(IS_DISCARD_TARGET, [](Call c) { return c.Situation && c.Situation->DiscardInfo.IsValuable() ? AnyPasses(c, c.Situation->DiscardInfo.TargetList, c.Arguments) : 0; });
    set(DISCARD_COUNT, DiscardCount);
    set(BOUNCE_COUNT, BounceCount);
    set(EMOTE_PLAY_COUNT, [](Call c) { auto const& counts = c.Field.AI->EmotePlayCounts; auto const played = counts.find(c.Number(1)); return played == counts.end() ? 0 : float(played->second); });
    set(DRAW_COUNT, DrawCount);
    set(MEMBER_MAX_ATK, [](Call c) { return float(c.Field.GetMemberMaxAttack(&c.Owner, c.Arguments, c.Pattern, c.Situation)); });
    set(IS_BURIAL_RITE, IsBurialRite);
    set(BURIAL_COUNT, BurialCount);
    set(RESONANCE_START_COUNT, ResonanceStartCount);
    set(IS_HOLDING_BATTLE_SKILL, [](Call c) { return Skill(c, c.Owner); });
    set(IS_LEADER_HOLDING_BATTLE_SKILL, [](Call c) { return Skill(c, *c.Field.AllyClass); });
    set(STACK_COUNT, StackCount);
    set(OWN_DESTROY_COUNT, [](Call c) { auto const* record = CurrentProcessRecord(c.Situation); return record ? float(c.Pass(record->OwnDestroyedCards, c.Arguments, All).Count()) : 0; });
    set(IS_ENEMY_AI_ID, [](Call c) { return float(c.Number(1) == c.Field.AI->EnemyAIID); });
    set(ADD_HAND_COUNT, AddHandCount);
    set(BASE_COST, BaseCostOfOne);
    set(RECEIVED_DAMAGE_SUM, ReceivedDamageSum);
    set(FUSION_COUNT_IN_GAME, FusionCountInGame);
    set(IS_PLAYER_CHARA_ID, IsPlayerCharaId);
    set(IS_PLAYER_ABILITY_ID, IsPlayerAbilityId);
    set(IS_BOTH_CLASS, IsBothClass);
    set(IS_CLASH_TARGET, IsClashTarget);
    set(IS_ATTACK_TARGET, [](Call c) { return c.Situation && c.Situation->IsAttack() && c.Situation->AttackTarget ? float(HasSkill(*c.Situation->AttackTarget, c.Word(1), c.Pattern)) : 0; });
    set(IS_SELECTED_TARGET, IsSelectedTarget);
    set(IS_NEXT_PLAY, IsNextPlay);
    set(EVAL_INSTANT_ATTACK, [](Call c) { return InstantAttack(c, false); });
    set(EVAL_RUSH, [](Call c) { return InstantAttack(c, true); });
    set(EVAL_ATTACK_REMOVE, [](Call c) { return EvalAttackRemove(c.Owner, c.Field, c.Pattern, c.Situation, c.Arguments); });
    set(FORCED_EXCHANGE, [](Call c) { return c.Field.EvalForcedExchangeVirtual(c.Number(1), c.Pattern); });
    // clang-format on
    return f;
}();
}  // namespace

// A word with no function behind it gives 0, so the rest of the expression can still be worked
// out.
float CalculateFunctionToken(const AIScriptToken& function, const AIScriptCall& call) {
    auto const word = function.FuncType();
    // Keeps the index below inside the table. Tokens from CreateCalculationToken carry the word
    // NONE and so end here with 0.
    if (word >= AIScriptTokenFuncType::NONE) return 0;
    auto const own = Functions[std::size_t(word)];
    auto const run = own ? own : FindScriptFunction(word);
    return run ? run(call) : 0;
}
}  // namespace battle::ai
