// What an effect would be worth on the current field. Used by functions of the script language and to choose targets.
// Nothing on the field changes. Values are seen from the AI's side: its losses are negative.
#pragma once
#include "battle/ai/field/ai_virtual_card.h"
#include "battle/ai/script/ai_calculator.h"

namespace battle::ai {
// The value of a card that is destroyed, minus what its destruction brings.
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
struct AIVirtualCardStatusInfo {  // a card with the attack and life it would have
    AIVirtualCard* BaseCard;
    int Attack, Life;
    float ValueWhenDestroyed = 0;
};
using AIStatusList = std::vector<AIVirtualCardStatusInfo>;
float EvaluateAttackValueAfterAllSkill(AIStatusList allyAttackers, AIStatusList enemyRemains, const PlayPtn&,
                                       AISituationInfo*);

// ---- damage (damage_values.cpp)
// If a leader reflects skill damage, returns the other leader.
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
AICardList GetReanimateCandidates(AIVirtualField&, bool isAlly, int cost);  // those with the highest cost, up to `cost`
float EvalReanimateTargetValue(AIVirtualCard&, AIVirtualField&, const PlayPtn&, AISituationInfo*);
float EvalReanimate(const AIScriptCall&);
float IsReanimate(const AIScriptCall&);

// ---- buffs, heals, countdowns (support_values.cpp)
float EvalAllBuff(const AIScriptCall&);
float EvalRandomBuff(const AIScriptCall&);
float EvalTargetingBuff(const AIScriptCall&);
float EvalTargetingHeal(const AIScriptCall&);
std::optional<float> ValueOfHealAfterAttack(AIVirtualCard&, int heal);  // nullopt: no enemy it can fight
float EvalAllHeal(const AIScriptCall&);
float EvalLeaderHeal(const AIScriptCall&);
float EvalLeaderDamage(const AIScriptCall&);
float EvalChantCountChange(const AIScriptCall&, bool isSelect);
}  // namespace battle::ai
