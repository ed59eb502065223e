/*
 * Reduces a card's own tags of one type to a single number: a bonus, a rate, a count or a limit.
 * The public functions check whether the card is in a state where the tag matters and then leave
 * the work to a few helpers that add, multiply or count. Tags whose condition fails contribute
 * nothing, so without a match a sum stays 0 and a rate stays 1. The guards for dead cards return
 * the same neutral values.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
// Calls `add(value)` for each tag of this type whose condition holds.
template <class F>
static void EachBonus(AIVirtualCard& owner, AIPlayTagType type, const PlayPtn& playPtn, AISituationInfo* situation,
                      F&& add) {
    // The value is argument 0 of the tag, and it is evaluated only after the condition holds.
    owner.Tags.EachTag(type, [&](const AIPlayTag& tag) {
        auto& field = owner.SelfField();
        if (tag.CheckCondition(&owner, playPtn, field, situation))
            add(tag.EvalArg(&owner, playPtn, field, situation, 0));
    });
}
static float SumOf(AIVirtualCard& owner, AIPlayTagType type, const PlayPtn& playPtn, AISituationInfo* situation) {
    float sum = 0;
    EachBonus(owner, type, playPtn, situation, [&](float value) { sum += value; });
    return sum;
}
static int CountOf(AIVirtualCard& owner, AIPlayTagType type, const PlayPtn& playPtn, AISituationInfo* situation) {
    // Two tags worth 1.5 therefore count as 2, not 3. Summing first and truncating later would
    // change the result.
    int sum = 0;  // each value is truncated separately
    EachBonus(owner, type, playPtn, situation, [&](float value) { sum += ToInt(value); });
    return sum;
}
static float ProductOf(AIVirtualCard& owner, AIPlayTagType type, const PlayPtn& playPtn, AISituationInfo* situation) {
    // Starting at 1 leaves the rated value unchanged when no tag applies. A single tag worth 0
    // makes the whole product 0.
    float product = 1;
    EachBonus(owner, type, playPtn, situation, [&](float value) { product *= value; });
    return product;
}
// Leaves out tags that value other cards, because they could depend on themselves.
static float SumWithoutEVAL(AIVirtualCard& owner, AIPlayTagType type, const PlayPtn& playPtn) {
    float sum = 0;
    owner.Tags.EachTag(type, [&](const AIPlayTag& tag) {
        auto& field = owner.SelfField();
        // The EVAL test comes first, so for such tags not even the condition is evaluated.
        // Conditions and values get no situation here.
        if (!tag.IsHoldingEVAL() && tag.CheckCondition(&owner, playPtn, field, nullptr))
            sum += tag.EvalArg(&owner, playPtn, field, nullptr, 0);
    });
    return sum;
}
static float SumOfMarked(AIVirtualCard& owner, AIPlayTagType type, const PlayPtn& playPtn, AISituationInfo* situation,
                         bool useIgnore) {
    float sum = 0;
    owner.Tags.EachTag(type, [&](const AIPlayTag& tag) {
        // Tags whose argument is of another class are skipped without an error. What the flag
        // leaves out is decided in GetBonusValue, not here.
        auto const* bonus = dynamic_cast<const AIBonusArgumentWithIgnoreInBattle*>(tag.ArgumentExpressions.get());
        if (bonus && tag.CheckCondition(&owner, playPtn, owner.SelfField(), situation))
            sum += bonus->GetBonusValue(&owner, playPtn, situation, useIgnore);
    });
    return sum;
}

float GetPlayBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return SumOf(card, AIPlayTagType::PlayBonus, playPtn, situation);
}
float GetPlayBonusRate(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return card.IsDead ? 1 : ProductOf(card, AIPlayTagType::PlayBonusRate, playPtn, situation);
}
float GetFanfareBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    // The tag test comes first and spares cards without the tag the questions to the play
    // recorder. A card played by Accelerate or Crystalize gets no fanfare bonus, and neither does
    // any card while the field says to ignore them.
    if (!card.Tags.HasTag(AIPlayTagType::FanfareBonus) || card.IsDead || IsAccelerated(&card, playPtn, nullptr) ||
        IsCrystalize(&card, playPtn, nullptr) || card.SelfField().IsEnableIgnoreFanfareBonus(playPtn))
        return 0;
    return SumOf(card, AIPlayTagType::FanfareBonus, playPtn, situation);
}
bool IsEnableIgnoreFanfareBonus(AIVirtualCard& card, const PlayPtn& playPtn) {
    return !card.IsDead &&
           card.Tags.CheckHasTagAndPassedCondition(AIPlayTagType::IgnoreFanfareBonus, card, playPtn, nullptr);
}
float GetPlayPtnBonus(AIVirtualCard& card, const PlayPtn& playPtn) {
    return card.IsDead ? 0 : SumOf(card, AIPlayTagType::PlayptnBonus, playPtn, nullptr);
}
int GetPlayoutDamageBonus(AIVirtualCard* card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return card ? CountOf(*card, AIPlayTagType::PlayoutDamageBonus, playPtn, situation) : 0;
}
int GetPlayoutAttackBonus(AIVirtualCard* card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return card ? CountOf(*card, AIPlayTagType::PlayoutAttackBonus, playPtn, situation) : 0;
}
int GetCostBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    // A change of cost matters only before the card is played, so cards on the field get 0.
    return card.IsDead || card.IsOnField ? 0 : CountOf(card, AIPlayTagType::CostBonus, playPtn, situation);
}
float GetPlayLimit(AIVirtualCard& card, const PlayPtn& playPtn) {
    // No tag at all must stay distinct from a limit of 0. A card that has the tag returns 0 when
    // it is dead, on the field, or when no condition holds.
    if (!card.Tags.HasTag(AIPlayTagType::PlayLimit)) return LowestValue;
    return card.IsDead || card.IsOnField ? 0 : SumOf(card, AIPlayTagType::PlayLimit, playPtn, nullptr);
}
int GetPlayPlusCount(AIVirtualCard* card, const PlayPtn& playPtn) {
    return card ? CountOf(*card, AIPlayTagType::PlayPlus, playPtn, nullptr) : 0;
}
int GetHandPlusCount(AIVirtualCard& card, const PlayPtn& playPtn) {
    return CountOf(card, AIPlayTagType::HandPlus, playPtn, nullptr);
}
float GetHandBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation, bool isIgnoreInFusion) {
    // The default is added to the tags, not replaced by them: a tag worth 2 gives 2.1. The fusion
    // flag takes the place of the ignore-in-battle flag in SumOfMarked.
    return DEFAULT_HAND_BONUS + SumOfMarked(card, AIPlayTagType::HandBonus, playPtn, situation, isIgnoreInFusion);
}
float GetEvoBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return card.IsDead ? 0 : SumOf(card, AIPlayTagType::EvoBonus, playPtn, situation);
}
int GetEvoHandPlusCount(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return CountOf(card, AIPlayTagType::EvoHandPlus, playPtn, situation);
}
float GetClashBonus(AIVirtualCard& card) {
    if (!card.Tags.HasTag(AIPlayTagType::ClashBonus)) return 0;
    // The sign turns for enemy cards: a bonus of 3 on an enemy counts as -3.
    return card.IsAlly ? card.EvaluateClashBonus() : -card.EvaluateClashBonus();
}
// The plain sum, without the change of sign that GetClashBonus makes for enemies.
float GetClashBonusOfTags(AIVirtualCard& card, const PlayPtn& playPtn) {
    return SumOf(card, AIPlayTagType::ClashBonus, playPtn, nullptr);
}
float GetAttackBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return card.IsDead ? 0 : SumOf(card, AIPlayTagType::AttackBonus, playPtn, situation);
}
float GetBattleBonusRate(AIVirtualCard& card, const PlayPtn& playPtn) {
    return card.IsDead ? 1 : ProductOf(card, AIPlayTagType::BattleBonusRate, playPtn, nullptr);
}
float GetBattleBonus(AIVirtualCard& card, const PlayPtn& playPtn) {
    // The two parts have different guards: a lost skill drops the expression from the card's data
    // but not the tags, while death drops the tags but not the expression. In both, whatever holds
    // EVAL is left out.
    auto const* expression = card.AIData && !card.IsSkillLost ? card.AIData->BattleBonusExpr.get() : nullptr;
    float const ofData =
        expression && !expression->IsHoldingEVAL() ? expression->EvalArg(&card, playPtn, card.SelfField(), nullptr) : 0;
    return ofData + (card.IsDead ? 0 : SumWithoutEVAL(card, AIPlayTagType::BattleBonus, playPtn));
}
float GetBreakBonus(AIVirtualCard& card, const PlayPtn& playPtn, bool useIgnoreInBattle) {
    if (!card.Tags.HasTag(AIPlayTagType::Break)) return 0;
    // One IgnoreBreak tag whose condition holds cancels the whole Break sum, not just a part of
    // it. It has this effect only if the caller passes useIgnoreInBattle, and an IgnoreBreak tag
    // that holds EVAL does not count.
    bool const isIgnored =
        useIgnoreInBattle && card.Tags.EachTag(AIPlayTagType::IgnoreBreak, [&](const AIPlayTag& tag) {
            return !tag.IsHoldingEVAL() && tag.CheckCondition(&card, playPtn, card.SelfField(), nullptr);
        });
    return isIgnored ? 0 : SumWithoutEVAL(card, AIPlayTagType::Break, playPtn);
}
float GetBanishBonus(AIVirtualCard* card, const PlayPtn& playPtn) {
    return card ? SumOf(*card, AIPlayTagType::BanishBonus, playPtn, nullptr) : 0;
}
float GetBounceBonus(AIVirtualCard& card) {
    // The caller gives no playPtn, so the conditions are checked against the best one stored in
    // the field.
    return card.Tags.HasTag(AIPlayTagType::BounceBonus)
               ? SumOf(card, AIPlayTagType::BounceBonus, card.SelfField().BestPlayPtn, nullptr)
               : 0;
}
float GetReanimateBonus(AIVirtualCard& card, const PlayPtn& playPtn) {
    return SumOf(card, AIPlayTagType::ReanimateBonus, playPtn, nullptr);
}
float GetFusionBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return SumOf(card, AIPlayTagType::FusionBonus, playPtn, situation);
}
float GetBuffBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return card.IsDead ? 0 : SumOf(card, AIPlayTagType::BuffBonus, playPtn, situation);
}
float GetDiscardedBonus(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation,
                        bool isIgnoreInBattle) {
    // Only a card that is neither dead nor on the field can still be discarded, so the others get
    // 0.
    return card.IsDead || card.IsOnField
               ? 0
               : SumOfMarked(card, AIPlayTagType::DiscardedBonus, playPtn, situation, isIgnoreInBattle);
}
float GetLeaveBonus(AIVirtualCard* card, const PlayPtn& playPtn, bool useIgnoreInBattle, AISituationInfo* situation) {
    // Two parts are added, the LeaveBonus tags and the value of the get-off tokens. The flag goes
    // to both, so they must agree on what it leaves out.
    return card ? SumOfMarked(*card, AIPlayTagType::LeaveBonus, playPtn, situation, useIgnoreInBattle) +
                      GetGetOffTokenValue(*card, playPtn, useIgnoreInBattle)
                : 0;
}
float GetPriority(AIVirtualCard* card, const PlayPtn& playPtn) {
    if (!card) return 0;
    auto const* expression = card->AIData ? card->AIData->PriorityExpr.get() : nullptr;
    // The base priority from the card's data and the tags add up. Unlike in GetBattleBonus,
    // neither death, a lost skill nor EVAL leaves anything out.
    return (expression ? expression->EvalArg(card, playPtn, card->SelfField(), nullptr) : 0) +
           SumOf(*card, AIPlayTagType::Priority, playPtn, nullptr);
}
}  // namespace battle::ai
