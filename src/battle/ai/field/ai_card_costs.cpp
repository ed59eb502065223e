/*
 * Finds what a card costs in each way of playing it, takes back what an estimate changed on the
 * card, and computes the card's share of the field hash. All cost queries end in GetPlayCost,
 * which reports through `playType` whether the wanted way can be paid, so a returned cost means
 * little until that value is checked. AIVirtualField::GetHash adds up the card hashes, which
 * differ in content by whether the card is in play, in the hand or a choice.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/field/card_skill_hash.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// ---- costs; if there are several of one kind, the highest that can be paid counts
int AIVirtualCard::GetPlayCost(PlaySimulationType wanted, int restPp, const PlayPtn& playPtn,
                               AISituationInfo* situation, PlaySimulationType& playType) {
    // Stays Undefined unless the wanted way turns out to be payable, whatever the caller had in it
    // before.
    playType = PlaySimulationType::Undefined;
    if (wanted == PlaySimulationType::Normal) {
        // A bonus can't push the cost below 0: cost 3 with a bonus of 5 gives 0. The cost is
        // returned even if it can't be paid, and then only `playType` tells so.
        int const cost = std::max(0, Cost - GetCostBonus(*this, playPtn, situation));
        if (restPp >= cost) playType = wanted;
        return cost;
    }
    // Stands for "nothing payable" and is also below every valid cost, so a cost of 0 can still
    // win. With prices of 4, 6 and 8 and 7 points left, the result is 6.
    int best = -1;
    for (auto const& price : FixedCosts) {
        if (price.Type != wanted) continue;
        auto& field = SelfField();
        if (price.Condition && !price.Condition->CheckCondition(this, playPtn, field, situation)) continue;
        // An expression takes precedence over the fixed number, so the price may depend on the
        // field and the pattern.
        int const cost =
            price.CostExpression ? ToInt(price.CostExpression->EvalArg(this, playPtn, field, situation)) : price.Cost;
        if (cost <= restPp && cost > best) best = cost;
    }
    if (best >= 0) playType = wanted;
    return best;
}
int AIVirtualCard::GetUseCost(int restPp, const PlayPtn& playPtn, AISituationInfo* situation,
                              PlaySimulationType& playType) {
    using enum PlaySimulationType;
    // The order is the priority. An enhanced play beats the normal one when it can be paid, and
    // the last two are reached only if the normal cost is too high. With 5 points, an enhance
    // price of 6 and a normal cost of 4, the answer is 4 as Normal.
    for (auto const way : {Enhance, ChoiceTransform, Normal, Accelerate, Crystalize}) {
        if (way != Normal && FixedCosts.Empty()) continue;
        int const cost = GetPlayCost(way, restPp, playPtn, situation, playType);
        if (playType == way) return cost;
    }
    playType = Undefined;
    return -1;
}

// Returns the cost for the asked way of playing. Accelerate and Crystallize only count if the normal cost is too high.
static int CostWhenAsked(AIVirtualCard& card, int restPp, const PlayPtn& playPtn, AISituationInfo* situation,
                         PlaySimulationType asked, PlaySimulationType& found, std::string_view caller) {
    using enum PlaySimulationType;
    found = Undefined;
    if (asked == Undefined) {
        LogError(std::string(caller) + "() : Check Target is Undefined Play Type!");
        return -1;
    }
    if (asked == Accelerate || asked == Crystalize) {
        int const normal = card.GetPlayCost(Normal, restPp, playPtn, situation, found);
        // Returns with `found` set to Normal, not to the asked way. Both callers compare the two,
        // so they answer false or -1 although a real cost comes back here.
        if (found == Normal) return normal;
    }
    return card.GetPlayCost(asked, restPp, playPtn, asked == ChoiceTransform ? nullptr : situation, found);
}
bool AIVirtualCard::IsPlayingSimulationType(int restPp, const PlayPtn& playPtn, AISituationInfo* situation,
                                            PlaySimulationType checkPlayType) {
    PlaySimulationType found;
    CostWhenAsked(*this, restPp, playPtn, situation, checkPlayType, found, "IsPlayingSimulationType");
    return found == checkPlayType && found != PlaySimulationType::Undefined;
}
int AIVirtualCard::GetPlaySimulationTypeCost(int restPp, const PlayPtn& playPtn, AISituationInfo* situation,
                                             PlaySimulationType checkPlayType) {
    PlaySimulationType found;
    int const cost =
        CostWhenAsked(*this, restPp, playPtn, situation, checkPlayType, found, "GetPlaySimulationTypeCost");
    return found == checkPlayType ? cost : -1;
}

void AIVirtualCard::SetCurrentCost(int newCost) {
    if (newCost < 0) LogError("SetCurrentCost: Set ilegal values [" + std::to_string(newCost) + "]");
    Cost = newCost;
}
bool AIVirtualCard::IsAbleToPlay(const PlayPtn& playPtn, AISituationInfo* playSituation) {
    if (playSituation) return IsAbleToPlayCard(*playSituation, SelfField(), playPtn);
    LogError("IsAbleToPlay() : situation is null");
    return false;
}
void AIVirtualCard::ResetParameterAfterPlayPtnEvaluation() {
    SpellboostCount = RealSpellboostCount;
    Cost = RealCost;
    // An unchanged count means that the estimate used no sigils, so IsDead is left alone and a
    // card that died for another reason stays dead.
    if (WhiteRitualCount == _originalWhiteRitualCount) return;
    // Only a card that had sigils and lost the last one is revived. This has to be decided before
    // the count is restored, as both numbers are needed.
    if (_originalWhiteRitualCount > 0 && WhiteRitualCount < 1) IsDead = false;
    WhiteRitualCount = _originalWhiteRitualCount;
}

// ---- identity
bool AIVirtualCard::IsSameCardIncluded(const AICardList& list) const {
    return std::any_of(list.begin(), list.end(), [&](const AIVirtualCard& card) { return IsSameCard(card); });
}
bool AIVirtualCard::IsEqual(const BattleCardBase& card) const {
    return card.Index == CardIndex && AI().IsAllyCard(card) == IsAlly && card.BaseCardId() == BaseId();
}
bool AIVirtualCard::IsHoldingBattleSkill(std::string_view hash) const {
    if (!BaseCard) return false;
    auto const hashes = GetSingleSkillHashStringList(BaseCard->Skills());
    return std::find(hashes.begin(), hashes.end(), hash) != hashes.end();
}
int AIVirtualCard::GetBaseSkillCount() const { return BaseCard ? BaseCard->Skills().Count() : 0; }

// ---- the card's part in the hash of a field
namespace {
// The table sizes must match the divisors 12 and 13 in GetHash. The index is unsigned there, so a
// negative clan value can't reach outside the table.
constexpr std::uint64_t ClanPrimes[] = {282143, 282157, 282167, 282221, 282229, 282239,
                                        282241, 282253, 282281, 282287, 282299, 282307};
constexpr std::uint64_t TribePrimes[] = {47521, 47527, 47533, 47543, 47563, 47569, 47581,
                                         47591, 47599, 47609, 47623, 47629, 47639};
// Goes through a signed 64-bit value so that negative numbers keep their meaning: -1 becomes the
// largest unsigned value, and adding it subtracts 1. Unsigned sums wrap around without undefined
// behaviour.
constexpr std::uint64_t Wide(int value) { return std::uint64_t(std::int64_t(value)); }

struct HashedMark {
    bool AIVirtualCard::*Mark;
    std::uint64_t Factor;
};
// The factors are multiplied in, so the order of the rows has no influence on the hash. All are
// odd, which matters because an even factor would shift bits out at the top and lose information.
constexpr HashedMark HashedMarks[] = {
    {&AIVirtualCard::IsUnit, 103},
    {&AIVirtualCard::IsEvolution, 59},
    {&AIVirtualCard::IsPreviousTurnAttacked, 9749},
    {&AIVirtualCard::IsCantAttackAll, 8089},
    {&AIVirtualCard::IsNotConsumeEp, 3527},
    {&AIVirtualCard::IsLastword, 809},
    {&AIVirtualCard::IsSneak, 811},
    {&AIVirtualCard::IsKiller, 821},
    {&AIVirtualCard::IsDrain, 823},
    {&AIVirtualCard::IsRush, 827},
    {&AIVirtualCard::IsQuick, 829},
    {&AIVirtualCard::IsDestroyWhenAttack, 839},
    {&AIVirtualCard::IsGuard, 853},
    {&AIVirtualCard::IsIgnoreGuard, 857},
    {&AIVirtualCard::IsUntouchable, 859},
    {&AIVirtualCard::IsForceTargeting, 863},
    {&AIVirtualCard::IsUnbanishable, 877},
};
std::uint64_t ExpressionHash(const std::shared_ptr<const AIPolishConvertedExpression>& expression) {
    return expression ? Wide(expression->Hash) : 0;
}
}  // namespace

std::uint64_t AIVirtualCard::GetHash() {
    bool const isChoice = Kind == AIVirtualCardKind::Choice;
    // Dead cards add nothing to a field's hash, so two fields that differ only in them can match.
    // Leaders and choices are hashed even when dead.
    if (IsDead && !IsLeader && !isChoice) return 0;
    auto const& p = CardParameter();
    std::uint64_t h = Wide(p.Attack) * 6337 + Wide(p.Life) * 11383 + Wide(p.DefLife) * 173 +
                      Wide(EvolutionAttack()) * 1488017 + Wide(EvolutionLife()) * 937477 + Wide(Cost) * 14401 +
                      ClanPrimes[unsigned(Clan) % 12];
    // Walks the set bits until nothing is left above the current one. Bits 0 and 2 add 47521 and
    // 47533; from bit 13 on the primes repeat.
    for (unsigned tribe = 0; _tribes >> tribe; ++tribe)
        if (_tribes >> tribe & 1) h += TribePrimes[tribe % 13];
    // A choice is told apart by its stats, cost, clan and tribes alone.
    if (isChoice) return h;
    h += Wide(SpellboostCount) * 8389 + Wide(WhiteRitualCount) * 3571 + Tags.GetHash(*this) * 5237 +
         Wide(FusionIngredients.Count()) * 55351;
    if (IsOnField) {
        h += Wide(ReferringSelfCount) * 558869 + Wide(ChantCount) * 5683 + BarrierInfoCollection.GetHash() +
             Wide(AttackableCount) * 557;
        if (!IsLeader && AIData) h += ExpressionHash(AIData->BattleBonusExpr) * 761;
        if (IsAlly) {
            h += IsFirstTurn ? 191 : 19;
            // The factor depends on what the card can attack: 151 if the enemy leader is within
            // reach, 37 if it can attack but not that target. An allied leader that can attack
            // gets 37.
            if (IsAttackable(EmptyPlayPtn))
                h *= !IsLeader && IsAttackPossible(SelfField(), *this, *SelfField().EnemyClass) ? 151 : 37;
            h *= 11;
        }
        // Comes after the sums for cards in play, so the marks scale all of them. A term added
        // below this loop would not be affected by the marks.
        for (auto const& [mark, factor] : HashedMarks)
            if (this->*mark) h *= factor;
        if (IsGetOn()) h *= 577;
    }
    // In the hand, the expressions that value the play and its priority count as well, since cards
    // with equal stats may still be worth different plays.
    if (IsInHand && !IsLeader && AIData)
        h += ExpressionHash(AIData->BattleBonusExpr) * 761 + ExpressionHash(AIData->PlayBonusExpr) * 12007 +
             ExpressionHash(AIData->PriorityExpr) * 101;
    return h;
}
}  // namespace battle::ai
