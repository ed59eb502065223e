// What an effect would bring on a field as it stands, for the functions of the script language and for choices of
// targets. Nothing is changed. Values speak from the opponent's own side: what it loses is negative.
#pragma once
#include "battle/ai/field/ai_virtual_card.h"
#include "battle/ai/script/ai_calculator.h"

namespace battle::ai {
// What a card is worth that is destroyed: without what its end brings.
float DestroyedValue(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
inline bool CanBeChosen(const AIVirtualCard& card, const AIVirtualCard& tagOwner) {
    return card.IsAlly == tagOwner.IsAlly || !card.CantBeFocusedSkill();
}
inline float SideOf(const AIVirtualCard& card) { return card.IsAlly ? -1.f : 1.f; }
inline AIDamageBy DamageOf(const AIVirtualCard& tagOwner) {
    return tagOwner.IsSpell ? AIDamageBy::Spell : AIDamageBy::Skill;
}
AICardList WithoutAmulets(AICardList);

// ---- fights that follow an effect (attack_values.cpp)
struct AIVirtualCardStatusInfo {  // a card with the values it would have
    AIVirtualCard* BaseCard;
    int Attack, Life;
    float ValueWhenDestroyed = 0;
};
using AIStatusList = std::vector<AIVirtualCardStatusInfo>;
float EvaluateAttackValueAfterAllSkill(AIStatusList allyAttackers, AIStatusList enemyRemains, const PlayPtn&,
                                       AISituationInfo*);

// ---- damage (damage_values.cpp)
// Some leaders are guarded: what skills would do to them hits the other one.
AIVirtualCard& StruckBySkill(AIVirtualCard& aimedAt);
int CalcLifeAfterDamage(AIVirtualCard& target, AISituationInfo*, int damage, bool isSpell);
float EvalDamageToCertainUnit(AIVirtualCard& tagOwner, AIVirtualCard& target, int damage, const PlayPtn&,
                              AISituationInfo*);
float EvalTargetingDamage(const AIScriptCall&);
float EvalTargetingDamageAndRandomMultiSelectDamage(const AIScriptCall&);
float EvalRandomMultiSelectDamage(const AIScriptCall&);
float EvalMultiAllDamage(const AIScriptCall&, AITokens filters, int damage, int damageCount);
float EvalEchoDamage(const AIScriptCall&);
float EvalOldestDamage(const AIScriptCall&);

// ---- hits on random targets (random_hits.cpp)
float EvaluateRandomDamage(const AIScriptCall&, AITokens filters, int damage, int damageCount, bool isMax);

// ---- destroying, banishing, transforming, bringing back (removal_values.cpp)
float EvalTargetingDestroy(const AIScriptCall&);
float EvalTargetingOtherDestroy(const AIScriptCall&);
float EvalTargetingMultiDestroy(const AIScriptCall&);
float EvalRandomDestroy(const AIScriptCall&);
float EvalAllDestroy(const AIScriptCall&);
float EvalTargetingBanish(const AIScriptCall&);
float EvalRandomBanish(const AIScriptCall&);
float EvalAllBanish(const AIScriptCall&);
float EvalTargetingMetamorphose(const AIScriptCall&);
float EvalRandomMetamorphose(const AIScriptCall&);
float EvalAllMetamorphose(const AIScriptCall&);
AICardList GetReanimateCandidates(AIVirtualField&, bool isAlly, int cost);  // the dearest that this allows
float EvalReanimateTargetValue(AIVirtualCard&, AIVirtualField&, const PlayPtn&, AISituationInfo*);
float EvalReanimate(const AIScriptCall&);
float IsReanimate(const AIScriptCall&);

// ---- buffs, heals, countdowns (support_values.cpp)
float EvalAllBuff(const AIScriptCall&);
float EvalRandomBuff(const AIScriptCall&);
float EvalTargetingBuff(const AIScriptCall&);
float EvalTargetingHeal(const AIScriptCall&);
std::optional<float> ValueOfHealAfterAttack(AIVirtualCard&, int heal);  // none: it can fight nobody
float EvalAllHeal(const AIScriptCall&);
float EvalLeaderHeal(const AIScriptCall&);
float EvalLeaderDamage(const AIScriptCall&);
float EvalChantCountChange(const AIScriptCall&, bool isSelect);
}  // namespace battle::ai
