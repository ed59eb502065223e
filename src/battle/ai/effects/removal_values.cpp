/*
 * Estimates what it is worth to destroy, banish, transform or reanimate cards, for use in AI
 * scripts. Filters from the script call first select the matching cards, then a value function
 * prices one card at a time. Sum, MeanOfChoices and BestChoice combine these prices for effects
 * that hit all cards, random cards or one chosen card. Transforming is priced by comparing the
 * field before and after a token stands in the target's place, and that exchange is undone
 * afterwards. When no card matches, the result is 0.
 */
#include "battle/ai/effects/effect_values.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// ---- several cards
namespace {
using Value = float (*)(const AIScriptCall&, AIVirtualCard&);
AICardList InPlay(const AIScriptCall& c, AITokens filters, AISituationInfo* situation) {
    return MultipleFiltering(c.Field.CardListSet.BothInplayCards, filters, &c.Owner, c.Pattern, situation, true);
}
float Sum(const AIScriptCall& c, const AICardList& cards, Value value) {
    float sum = 0;
    for (auto& card : cards) sum += value(c, card);
    return sum;
}
// Each card is chosen equally often.
float MeanOfChoices(const AIScriptCall& c, const AICardList& cards, int count, Value value) {
    // Also keeps the division below from dividing by zero.
    if (count <= 0 || cards.Empty()) return 0;
    // With n cards and k hits, each card is hit with a chance of k / n, so the expected total is
    // the sum times that share. Values 6, 3 and 0 with two hits give 9 * 2 / 3 = 6. The minimum
    // keeps the share at 1 when there are more hits than cards.
    return Sum(c, cards, value) * float(std::min(count, cards.Count())) / float(cards.Count());
}
float BestChoice(const AIScriptCall& c, const AICardList& cards, Value value) {
    // Empty means that no card can be chosen, which counts as 0. If cards can be chosen but all
    // have negative values, the best of those is returned: -4 and -2 give -2, since the choice
    // can't be declined.
    std::optional<float> most;
    for (auto& card : SelectCandidatesWithForceTargeting(cards, c.Owner, c.Pattern))
        if (CanBeChosen(card, c.Owner)) most = std::max(most.value_or(LowestValue), value(c, card));
    return most.value_or(0);
}
}  // namespace

// ---- destroying
static float DestroyValue(const AIScriptCall& c, AIVirtualCard& card) {
    // A card that would survive is worth 0 but stays in the list, which matters for the random
    // case.
    return card.IsIndependent || card.IsIndestructible ? 0
                                                       : SideOf(card) * DestroyedValue(card, c.Pattern, c.Situation);
}
float EvalTargetingDestroy(const AIScriptCall& c) {
    return BestChoice(c, InPlay(c, c.Arguments, c.Situation), DestroyValue);
}
float EvalAllDestroy(const AIScriptCall& c) { return Sum(c, InPlay(c, c.Arguments, c.Situation), DestroyValue); }
float EvalRandomDestroy(const AIScriptCall& c) {
    // Indestructible cards can use up a random hit, so they lower the mean: values 8 and 0 with
    // one hit give 4.
    return MeanOfChoices(c, InPlay(c, c.Filters(1), c.Situation), c.Number(1), DestroyValue);
}
float EvalTargetingMultiDestroy(const AIScriptCall& c) {
    int picks = c.Number(1);
    if (!picks) return 0;
    auto cards = InPlay(c, c.Filters(1), c.Situation);
    cards.Keep([&](const AIVirtualCard& card) { return CanBeChosen(card, c.Owner); });
    // There are enough picks for every card that can be chosen, so neither order nor attraction
    // matters.
    if (picks >= cards.Count()) return Sum(c, cards, DestroyValue);
    float sum = 0;
    auto const first = SelectCandidatesWithForceTargeting(cards, c.Owner, c.Pattern);
    // More attracting cards than picks means that all picks must fall among them. Otherwise they
    // are all taken first, whatever their value, and only the remaining picks are free. With three
    // picks, an attracting card worth 2 and others worth 5, 4 and 1, the result is 2 + 5 + 4 = 11.
    if (first.Count() > picks)
        cards = first;
    else if (first.Count() < cards.Count())
        for (auto& card : first) {
            sum += DestroyValue(c, card);
            cards.Remove(card);
            if (--picks == 0) return sum;
        }
    std::vector<float> values;
    for (auto& card : cards) values.push_back(DestroyValue(c, card));
    std::stable_sort(values.begin(), values.end(), std::greater<>());
    // The number of picks is fixed, so negative values are added too once the better ones are used
    // up.
    for (std::size_t i = 0; i < values.size() && int(i) < picks; ++i) sum += values[i];
    return sum;
}
// The player chooses some cards that stay. The other matching cards are destroyed.
float EvalTargetingOtherDestroy(const AIScriptCall& c) {
    if (c.Arguments.empty()) return 0;
    int const kept = c.Number(1);
    auto const args = c.Filters(1);
    std::size_t split = args.size();
    // Searches backwards for the last side word. The filters before it select the cards to choose
    // from, and those from that word on decide which of them are really hit. For X, Y, ALLY, Z the
    // split is 2: X, Y select the candidates and ALLY, Z test them. Without a side word, all
    // filters belong to the test.
    while (split > 0) {
        auto const word = args[--split].ArgumentType();
        if (word == AIScriptTokenArgType::ALLY || word == AIScriptTokenArgType::OPPONENT ||
            word == AIScriptTokenArgType::BOTH)
            break;
    }
    auto const candidates = InPlay(c, args.first(split), c.Situation);
    AICardList const hand = c.Field.AllyHandCards;
    auto const attracting = SelectCandidatesWithForceTargeting(candidates, c.Owner, c.Pattern);
    std::vector<float> values, others, first;  // values: in the order in which the cards are destroyed
    for (auto& card : candidates) {
        bool const isHit =
            CheckMatchTargetFiltering(card, &hand, args.subspan(split), c.Pattern, &c.Owner, c.Situation);
        (card.CantBeFocusedSkill() ? values
         : attracting.Has(card)    ? first
                                   : others)
            .push_back(isHit ? DestroyValue(c, card) : 0);
    }
    // With five candidates and two that stay, three are destroyed. The checks below give 0 when
    // nothing would be destroyed, when no card would stay, or when fewer cards can be chosen than
    // must stay.
    int const destroyed = candidates.Count() - kept;
    if (candidates.Empty() || destroyed < 1 || destroyed >= candidates.Count() ||
        (!values.empty() && candidates.Count() - int(values.size()) < kept))
        return 0;
    // Cards that can't be chosen are destroyed for sure. Cards that attract skills are chosen first, so they stay.
    for (auto* group : {&others, &first}) {
        // Higher values come first within a group, so the cards that stay are the ones least worth
        // destroying. Take an unchoosable card worth 3, others worth 6 and 1, an attracting one
        // worth 4, and one card to keep: 3 + 6 + 1 = 10, and the attracting card stays.
        std::stable_sort(group->begin(), group->end(), std::greater<>());
        values.insert(values.end(), group->begin(), group->end());
    }
    float sum = 0;
    for (int i = 0; i < destroyed; ++i) sum += values[std::size_t(i)];
    return sum;
}

// ---- banishing
static float BanishValue(const AIScriptCall& c, AIVirtualCard& card) {
    if (card.IsIndependent || card.IsUnbanishable) return 0;
    // The break bonus raises the value because a banished card loses it, while bonuses for being
    // banished or leaving lower it. A field value of 5, a break bonus of 2 and a leave bonus of 1
    // give 6 before the side factor.
    return SideOf(card) *
           (EvaluateValueOnField(card, c.Pattern, c.Situation) + GetAllBreakBonus(card, c.Pattern, false) -
            GetAllBanishBonus(card, c.Pattern, false) - GetAllLeaveBonus(card, c.Pattern, false, nullptr));
}
// For cards that nobody picks. Unlike BanishValue it doesn't check whether the card can be
// banished, so callers must pass the list through Banishable first.
static float UnchosenBanishValue(const AIScriptCall& c, AIVirtualCard& card) {
    return SideOf(card) * (EvaluateValueOnField(card, c.Pattern, c.Situation, {.useIgnoreInBattle = true}) +
                           EvaluateBreakValue(card, c.Pattern, true) - GetAllBanishBonus(card, c.Pattern, true) -
                           EvaluateLeaveValue(card, c.Pattern, true, nullptr));
}
static AICardList Banishable(AICardList cards) {
    cards.Keep([](const AIVirtualCard& card) { return !card.IsIndependent && !card.IsUnbanishable; });
    return cards;
}
float EvalTargetingBanish(const AIScriptCall& c) {
    // Attraction is settled before unbanishable cards are dropped. An attracting card that can't
    // be banished therefore still draws the choice to itself, and the result can be 0 although
    // other cards match.
    auto const cards = SelectCandidatesWithForceTargeting(InPlay(c, c.Arguments, nullptr), c.Owner, c.Pattern);
    return BestChoice(c, Banishable(cards), BanishValue);
}
float EvalAllBanish(const AIScriptCall& c) {
    return Sum(c, Banishable(InPlay(c, c.Arguments, nullptr)), UnchosenBanishValue);
}
float EvalRandomBanish(const AIScriptCall& c) {
    auto const cards = InPlay(c, c.Filters(1), nullptr);
    // Unlike in EvalRandomDestroy, cards that would stay are removed before the mean is taken.
    // Values 6 and 2 with one hit give 4, even if a third matching card can't be banished.
    auto const banishable = Banishable(cards);
    int const count = c.Number(1);
    return count >= cards.Count() ? Sum(c, banishable, UnchosenBanishValue)
                                  : MeanOfChoices(c, banishable, count, UnchosenBanishValue);
}

// ---- transforming: the new card takes the old one's place while it is valued
namespace {
// Puts the token into the target's position in the field's card lists for as long as the object
// lives, so that valuations which look at the field find the token there. The destructor restores
// the lists and the token's side on every way out of the scope. Copying is forbidden because a
// second destructor would undo the exchange again.
class TakesPlace {
public:
    // The token's own side is saved in the initializer list, before the body overwrites it with
    // the target's side.
    TakesPlace(AIVirtualCard& token, AIVirtualCard& target) : token_(token), target_(target), isAlly_(token.IsAlly) {
        token.IsAlly = target.IsAlly;
        Swap(target, token);
    }
    ~TakesPlace() {
        Swap(token_, target_);
        token_.IsAlly = isAlly_;
    }
    TakesPlace(const TakesPlace&) = delete;

private:
    // The target's side is never changed here, so both directions work on the same in-play list.
    // Positions are kept, and lists that don't contain the card are left alone.
    void Swap(AIVirtualCard& from, AIVirtualCard& to) {
        auto& field = target_.SelfField();
        auto& lists = field.CardListSet;
        for (auto* list : {&field.InplayCards(target_.IsAlly), &lists.AllAllyCards, &lists.AllyClassAndInplayCards,
                           &lists.EnemyClassAndInplayCards, &lists.AllReferableCards, &lists.BothClassAndInplayCards,
                           &lists.BothInplayCards})
            if (int const at = list->IndexOf(from); at >= 0) list->At(at) = to;
    }
    AIVirtualCard &token_, &target_;
    bool isAlly_;
};
}  // namespace
float EvaluateMetamorphose(AIVirtualCard& target, AIVirtualCard& token, AIVirtualCard& tagOwner, const PlayPtn& playPtn,
                           AISituationInfo* situation) {
    constexpr AIValuing InBattle{.useIgnoreInBattle = true};
    // Must be computed before the exchange below, while the target still stands on the field.
    float const before = EvaluateValueOnField(target, playPtn, situation) + GetAllBreakBonus(target, playPtn, false) +
                         GetAllBanishBonus(target, playPtn, false) + GetAllLeaveBonus(target, playPtn, false, nullptr);
    TakesPlace const swapped(token, target);
    // The token's break and leave values are scaled by a rate, whereas the old card's bonuses
    // counted in full.
    float const after = EvaluateValueOnField(token, playPtn, situation, InBattle) +
                        (EvaluateBreakValue(token, playPtn, true) + EvaluateLeaveValue(token, playPtn, true, nullptr)) *
                            AIContext::BREAKBONUS_RATE_IN_HAND;
    // The gain is seen from the tag owner's side. Turning an enemy card worth 7 into a token worth
    // 2 gives 5, and so does turning an own card worth 2 into one worth 7.
    return target.IsAlly == tagOwner.IsAlly ? after - before : before - after;
}
namespace {
// Token is null only when Targets is empty, so ValueOn may be called just for cards from Targets.
struct Transformation {
    AIVirtualCard* Token = nullptr;
    AICardList Targets;
    float ValueOn(const AIScriptCall& c, AIVirtualCard& card) const {
        return card.IsIndependent ? 0 : EvaluateMetamorphose(card, *Token, c.Owner, c.Pattern, c.Situation);
    }
    float Sum(const AIScriptCall& c) const {
        float sum = 0;
        for (auto& card : Targets) sum += ValueOn(c, card);
        return sum;
    }
};
// The offset is the place of the token id counted from the end: 1 if the id comes last, 2 if a
// number follows it. A missing id, an unknown token or no matching card gives an empty result, and
// the token is built only after these checks.
Transformation ReadTransformation(const AIScriptCall& c, int idOffset) {
    auto const* id = c.FromEnd(idOffset);
    if (!id || id->Type != AIScriptTokenType::ID) return {};
    auto* const model = c.Field.AI->tokenManager->GetTokenFromId(id->ID, c.Owner.IsAlly);
    if (!model) return {};
    auto targets = MultipleFiltering(c.Field.CardListSet.BothClassAndInplayCards, c.Filters(idOffset), &c.Owner,
                                     c.Pattern, nullptr, true);
    if (targets.Empty()) return {};
    return {&c.Field.AI->ParamQuery.processToken(*model, c.Field), std::move(targets)};
}
}  // namespace
float EvalTargetingMetamorphose(const AIScriptCall& c) {
    auto const change = ReadTransformation(c, 1);
    std::optional<float> most;
    for (auto& card : SelectCandidatesWithForceTargeting(change.Targets, c.Owner, c.Pattern))
        if (!card.IsIndependent && CanBeChosen(card, c.Owner))
            most = std::max(most.value_or(LowestValue), change.ValueOn(c, card));
    return most.value_or(0);
}
float EvalRandomMetamorphose(const AIScriptCall& c) {
    auto const change = ReadTransformation(c, 2);
    int const count = c.Number(1), all = change.Targets.Count();
    // The same expected total as in MeanOfChoices. The test of the number of targets comes first
    // and prevents a division by zero.
    return all && count > 0 ? change.Sum(c) * float(std::min(count, all)) / float(all) : 0;
}
float EvalAllMetamorphose(const AIScriptCall& c) {
    auto const change = ReadTransformation(c, 1);
    return c.Owner.IsAlly ? change.Sum(c) : -change.Sum(c);
}

// ---- reanimation: one of the cards with the highest cost allowed
static AICardList DestroyedOf(AIVirtualField& field, bool isAlly) {
    return isAlly ? field.CardListSet.AllyDestroyedCards() : field.CardListSet.EnemyDestroyedCards();
}
float IsReanimate(const AIScriptCall& c) {
    auto const cards = DestroyedOf(c.Field, c.Owner.IsAlly);
    return cards.CountOf([&](const AIVirtualCard& card) { return card.IsUnit && card.Cost <= c.Number(1); }) > 0;
}
// Returns all cards that share the highest cost within the limit. Destroyed units costing 2, 4, 4
// and 7 with a limit of 5 leave the two that cost 4.
AICardList GetReanimateCandidates(AIVirtualField& field, bool isAlly, int cost) {
    auto cards = DestroyedOf(field, isAlly);
    cards.Keep([&](const AIVirtualCard& card) { return card.IsUnit && card.Cost <= cost; });
    int dearest = 0;
    for (auto& card : cards) dearest = std::max(dearest, card.Cost);
    cards.Keep([&](const AIVirtualCard& card) { return card.Cost == dearest; });
    return cards;
}
float EvalReanimateTargetValue(AIVirtualCard& card, AIVirtualField& field, const PlayPtn& playPtn,
                               AISituationInfo* situation) {
    auto const& style = field.AI->StyleQuery;
    auto const& face = card.CardParameter();
    // Uses the printed stats, so changes made during the battle don't count. Attack 3 with two
    // attacks and life 4 give 10 before the style bonus.
    float const base = float(face.DefaultAttack * face.DefaultMaxAttackableCount + face.DefaultLife) +
                       style.GetUnitBonus(field, card, playPtn);
    // The rates scale only the stats and the style bonus. The field and reanimate bonuses are
    // added afterwards, unscaled.
    return base * style.GetUnitRate(field, card, playPtn) * EvaluateAllBattleBonusRate(card, playPtn, {}, situation) +
           GetFieldBonus(card, playPtn) + GetReanimateBonus(card, playPtn);
}
float EvalReanimate(const AIScriptCall& c) {
    bool const isOwn = c.Word(2) == AIScriptTokenArgType::ALLY;
    if (!isOwn && c.Word(2) != AIScriptTokenArgType::OPPONENT) return 0;
    // The side word is relative to the owner: for an enemy owner, OPPONENT leads to the destroyed
    // cards of the ally side.
    auto const cards = GetReanimateCandidates(c.Field, c.Owner.IsAlly == isOwn, c.Number(1));
    float sum = 0;
    for (auto& card : cards) sum += EvalReanimateTargetValue(card, c.Field, c.Pattern, c.Situation);
    // Any of the candidates may come back, so their mean is taken. It is negative if the opponent
    // gets the card: values 10 and 6 give 8 or -8.
    return cards.Empty() ? 0 : (isOwn ? sum : -sum) / float(cards.Count());
}
}  // namespace battle::ai
