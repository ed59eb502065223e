/*
 * Answers questions about attacks from the tags of a card: whether it can or must attack, how
 * early, how hard, and whether a given attacker fits. `HoldsFor` serves tags that only have a
 * condition, `Matches` those that also filter another card; both stop at the first tag that fits.
 * `GetRealAttack` and `ChangeAttackableClassStatus` also change a card, so it matters when and how
 * often they are called.
 */
#include "battle/ai/field/ai_virtual_field.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
static bool HoldsFor(AIVirtualCard& card, AIPlayTagType type, const PlayPtn& playPtn, AISituationInfo* situation) {
    return !card.IsDead && card.Tags.CheckHasTagAndPassedCondition(type, card, playPtn, situation);
}
bool CantAttackByTags(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return HoldsFor(card, AIPlayTagType::CantAttack, playPtn, situation);
}
bool IsForceBerserk(AIVirtualCard& tagOwner, const PlayPtn& playPtn, AISituationInfo* situation) {
    return HoldsFor(tagOwner, AIPlayTagType::ForceBerserk, playPtn, situation);
}
// Asks the tags directly instead of going through `HoldsFor`, so here and in `IsNoInstantAttack` a
// dead card can still get a yes.
bool IsNoSkipAttack(AIVirtualCard& tagOwner, const PlayPtn& playPtn) {
    return tagOwner.Tags.CheckHasTagAndPassedCondition(AIPlayTagType::NoSkipAttack, tagOwner, playPtn, nullptr);
}
bool IsNoInstantAttack(AIVirtualCard& card, const PlayPtn& playPtn) {
    return card.Tags.CheckHasTagAndPassedCondition(AIPlayTagType::NoInstantAttack, card, playPtn, nullptr);
}
bool IsTurnStartAttack(AIVirtualCard& card, const PlayPtn& playPtn, float& priority) {
    auto& field = card.SelfField();
    return card.Tags.EachTag(AIPlayTagType::TurnStartAttack, [&](const AIPlayTag& tag) {
        // False moves on to the next tag, so the first one whose condition holds sets the
        // priority. If none does, `priority` keeps the caller's value.
        if (!tag.CheckCondition(&card, playPtn, field, nullptr)) return false;
        priority = tag.EvalArg(&card, playPtn, field, nullptr, 0);
        return true;
    });
}
// Known behaviour: INF means "less than" here and SUP "more than". In filters, it's the other way round. The tag's
// condition doesn't matter.
bool MayBeAttackedBy(AIVirtualCard& owner, AIVirtualCard& attacker, const PlayPtn& playPtn) {
    auto& field = owner.SelfField();
    return owner.Tags.EachTag(AIPlayTagType::CantBeAttacked, [&](const AIPlayTag& tag) {
        using enum AIScriptTokenArgType;
        // Argument 0 picks the comparison and argument 1 is its limit. With ATK_SUP and 4, an
        // attacker with 5 attack gives true, one with 4 doesn't. One fitting tag is enough; with
        // no tag of this type the result is false.
        int const limit = ToInt(tag.EvalArg(&owner, playPtn, field, nullptr, 1));
        switch (AIScriptTokenArgType(ToInt(tag.EvalArg(&owner, playPtn, field, nullptr, 0)))) {
            case LIFE_INF:
                return attacker.Life() < limit;
            case ATK_INF:
                return attacker.Attack() < limit;
            case LIFE_SUP:
                return attacker.Life() > limit;
            case ATK_SUP:
                return attacker.Attack() > limit;
            case ATK_EQL:
                return attacker.Attack() == limit;
            case LIFE_EQL:
                return attacker.Life() == limit;
            default:
                return false;
        }
    });
}

// Is there a tag of this type whose condition holds and whose filters accept `card`?
static bool Matches(AIVirtualCard& tagOwner, AIPlayTagType type, AIVirtualCard& card, const AICardList* candidates,
                    const PlayPtn& playPtn, AISituationInfo* situation) {
    return tagOwner.Tags.EachTag(type, [&](const AIPlayTag& tag) {
        // The cast gives null for a tag with another kind of argument; such a tag never matches,
        // and the walk goes on.
        auto const* filters = dynamic_cast<const AIFiltersArgument*>(tag.ArgumentExpressions.get());
        return filters && tag.CheckCondition(&tagOwner, playPtn, tagOwner.SelfField(), situation) &&
               CheckMatchTargetFiltering(card, candidates, filters->Filters, playPtn, &tagOwner, situation);
    });
}
bool IsForceAttackUnit(AIVirtualCard& tagOwner, AIVirtualCard& attacker, const PlayPtn& playPtn,
                       AISituationInfo* situation) {
    return !tagOwner.IsDead && Matches(tagOwner, AIPlayTagType::ForceAttackUnit, attacker, nullptr, playPtn, situation);
}
int GetRealAttack(AIVirtualCard& tagOwner, AIVirtualCard& fighter, int attack) {
    // The type check comes first because building the candidate list below is more work.
    if (fighter.IsDead || !tagOwner.Tags.HasTag(AIPlayTagType::AttackByLife)) return attack;
    auto& field = tagOwner.SelfField();
    AICardList const candidates = field.InplayCards(tagOwner.IsAlly);
    if (!Matches(tagOwner, AIPlayTagType::AttackByLife, fighter, &candidates, field.BestPlayPtn, nullptr))
        return attack;
    // From here on life replaces attack: a 2/5 fighter hits for 5. The count rises with each
    // matching call, even if two calls are about the same attack.
    ++fighter.AttackByLifeCount;
    return fighter.Life();
}
void ChangeAttackableClassStatus(AIVirtualCard& tagOwner, const PlayPtn& playPtn) {
    // Can only lift the restriction. If the condition fails, the flag stays as it was.
    if (tagOwner.IsUnit && HoldsFor(tagOwner, AIPlayTagType::AttackableClass, playPtn, nullptr))
        tagOwner.IsSkillCantAttackClass = false;
}
}  // namespace battle::ai
