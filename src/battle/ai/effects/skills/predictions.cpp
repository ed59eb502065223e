/*
 * Estimates how an effect would change the life of one given card and writes the result to the
 * caller's LifeRecord. Only hits that are certain count: ALL_SELECT with matching filters or, for
 * removals, a random effect that draws at least as many cards as there are candidates. In other
 * cases the record stays as it is.
 */
#include "battle/ai/effects/skills/skill_effects.h"
#include "battle/ai/field/ai_virtual_field.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
static bool IsReached(const AIEffectCall& c, AITokens filters, AIVirtualCard& target) {
    AICardList const all = c.Field.CardListSet.BothClassAndInplayCards;
    return c.SelectType == AIScriptTokenArgType::ALL_SELECT &&
           CheckMatchTargetFiltering(target, &all, filters, c.Pattern, &c.Owner, c.Situation);
}
void PredictRemoval(const AIEffectCall& c, AITokens filters, AIRemovalType type, AIVirtualCard& target,
                    LifeRecord& life) {
    if (target.IsLeader || target.IsIndependent || (type == AIRemovalType::Destroy && target.IsIndestructible)) return;
    // Drawing 3 of 2 candidates hits both, so chance plays no part and being a candidate is
    // enough.
    bool const hitsAll = c.SelectType == AIScriptTokenArgType::RANDOM_SELECT && c.SelectCount >= c.Candidates.Count() &&
                         c.Candidates.Has(target);
    if (hitsAll || IsReached(c, filters, target)) life.CurrentLife = 0;
}
void PredictDamage(const AIEffectCall& c, AITokens filters, int damage, int times, AIVirtualCard& target,
                   LifeRecord& life) {
    if ((!target.IsLeader && !target.IsFollower(c.Pattern)) || !IsReached(c, filters, target)) return;
    int const lost = target.SimulateDamageAmount(damage, c.Owner.IsSpell ? AIDamageBy::Spell : AIDamageBy::Skill);
    // Hits stop once life is used up, and the last one may go below 0: life 5 with 2 lost per hit
    // goes to 3, 1 and -1, however many hits remain.
    if (lost > 0)
        for (; times > 0 && life.CurrentLife > 0; --times) life.CurrentLife -= lost;
}
void PredictBuff(const AIEffectCall& c, AITokens filters, int buff, AIVirtualCard& target, LifeRecord& life) {
    if (!IsReached(c, filters, target)) return;
    // For a negative buff, the lower maximum also caps current life: 3 of 3 with -2 becomes 1 of
    // 1. The maximum stops at 0.
    life.MaxLife = std::max(life.MaxLife + buff, 0);
    life.CurrentLife = std::min(life.CurrentLife, life.MaxLife);
}
}  // namespace battle::ai
