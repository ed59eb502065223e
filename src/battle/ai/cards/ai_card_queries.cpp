/*
 * Answers the battle AI's questions about one card: whether it counts as a follower, may evolve,
 * attack or be attacked, and what it is worth. The attack tests mix the card's own flags with its
 * tags and the planned plays, so an answer can change with the PlayPtn passed in. Attack counts
 * and Value are stored on the card, so those methods change it, while the other queries just
 * return a result.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle::ai {
// In a deck, or once summoned or discarded, being a unit is enough. Elsewhere the card must be
// neither accelerated nor crystallized under the plan. An enemy hand card is tested with no plan,
// so playPtn can't change its answer.
bool AIVirtualCard::IsFollower(const PlayPtn& playPtn) {
    using enum AIVirtualCardKind;
    if (!IsUnit) return false;
    if (Kind == Deck || Kind == Summoned || Kind == Discarded) return true;
    auto const& plan = Kind == EnemyHand ? PlayPtn::None() : playPtn;
    return !IsAccelerated(this, plan, nullptr) && !IsCrystalize(this, plan, nullptr);
}
bool AIVirtualCard::IsHoldKeywordSkill(AIScriptTokenArgType skill) const {
    switch (skill) {
        case AIScriptTokenArgType::KILLER:
            return IsKiller;
        case AIScriptTokenArgType::SNEAK:
            return IsSneak;
        case AIScriptTokenArgType::QUICK:
            return IsQuick;
        case AIScriptTokenArgType::RUSH:
            return IsRush;
        case AIScriptTokenArgType::DRAIN:
            return IsDrain;
        case AIScriptTokenArgType::GUARD:
            return IsGuard;
        case AIScriptTokenArgType::UNTOUCHABLE:
            return IsUntouchable;
        case AIScriptTokenArgType::FORCE_TARGETING:
            return IsForceTargeting;
        case AIScriptTokenArgType::UNBANISHABLE:
            return IsUnbanishable;
        case AIScriptTokenArgType::IGNORE_GUARD:
            return IsIgnoreGuard;
        default:
            return false;
    }
}
bool AIVirtualCard::IsTribe(AIScriptTokenArgType word) const {
    int const tribe = ConvertTokenArgTypeToTribeType(word);
    // A word that converts to a number above SCHOOL gives false without asking the other overload.
    return tribe <= int(quivel::TribeType::SCHOOL) && IsTribe(tribe);
}
bool AIVirtualCard::IsAbleEvolution() const {
    auto const& field = SelfField();
    // IsNotConsumeEp replaces just the need for an evolution count above 0; the turn conditions
    // still apply.
    return IsUnit && !IsEvolution && field.IsExceededWaitEvolveTurn && field.IsLeftTurnEvol &&
           (field.AllyEvolutionCount > 0 || IsNotConsumeEp) && !IsDebuffCantEvolve;
}

// ---- attacking
bool AIVirtualCard::IsAttackable(const PlayPtn& playPtn) {
    // Evolution lifts the summon wait, but neither a ban on attacking nor a count of 0.
    if (AttackableCount >= 1 && (!IsSummonDrunkenness || IsEvolution) && !IsCantAttack(playPtn, nullptr)) return true;
    if (playPtn.Empty() || !IsAlly || !IsInHand) return false;
    for (auto& planned : SelfField().GetPlayptnCards(playPtn))  // it will be in play
        if (IsSameCard(planned))
            return HasSkill(*this, AIScriptTokenArgType::QUICK, playPtn) ||
                   HasSkill(*this, AIScriptTokenArgType::RUSH, playPtn);
    return false;
}
bool AIVirtualCard::IsCantAttack(const PlayPtn& playPtn, AISituationInfo* situation) {
    // With a CantAttack tag, the tags alone decide and IsCantAttackAll isn't read.
    return Tags.HasTag(AIPlayTagType::CantAttack) ? CantAttackByTags(*this, playPtn, situation) : IsCantAttackAll;
}
bool AIVirtualCard::IsCantAttackClass() const {
    return IsSkillCantAttackClass || (IsFirstTurn && !IsQuick);  // even if it's evolved or has Rush
}
bool AIVirtualCard::IsCantUnderAttack(AIVirtualCard& attacker, const PlayPtn& playPtn) {
    // The tag can lift the ban for this attacker, but can't impose one when the flag is off.
    if (_isCantUnderAttack && Tags.HasTag(AIPlayTagType::CantBeAttacked) && MayBeAttackedBy(*this, attacker, playPtn))
        return false;
    return _isCantUnderAttack;
}
void AIVirtualCard::RecoverAttackableCount() {
    AttackableCount = std::int16_t(MaxAttackableCount());
    IsRecoveredAttackableCount = true;
}
// A raise adds the difference to the attacks left, and a cut caps them. With a maximum of 1 and 0
// left, a count of 2 leaves min(2 + 0 - 1, 2) = 1. With a maximum of 2 and 2 left, a count of 1
// leaves 1. The old maximum is read before the new one is stored, because the difference depends
// on it.
void AIVirtualCard::GiveAttackableCount(int count) {
    int const most = MaxAttackableCount();
    if (count > most)
        AttackableCount = std::int16_t(std::min(count + AttackableCount - most, count));
    else if (count < most)
        AttackableCount = std::int16_t(std::min(count, int(AttackableCount)));
    CardParameter().MaxAttackableCount = std::int16_t(count);
}

// ---- value
float AIVirtualCard::UpdateValue(const PlayPtn& playPtn, bool doesUseLostLife) {
    // Life is checked for units alone, so a leader or other non-unit is valued whatever its life.
    if (IsDead || (IsUnit && Life() < 1)) return Value = 0;
    if (IsUnit) {
        AIValuing const valuing{true, doesUseLostLife, true, true};
        Value = EvaluateValueOnField(*this, playPtn, nullptr, valuing);
        Value += (GetAllBreakBonus(*this, playPtn, false) + GetAllLeaveBonus(*this, playPtn, false, nullptr)) *
                 AIContext::BREAKBONUS_RATE_ON_FIELD;
    } else
        Value = IsLeader ? GetBattleBonus(*this, playPtn) : GetFieldBonus(*this, playPtn);
    return Value;
}
float AIVirtualCard::EvaluateClashBonus() {
    return Tags.HasTag(AIPlayTagType::ClashBonus) ? GetClashBonusOfTags(*this, SelfField().BestPlayPtn) : 0;
}
}  // namespace battle::ai
