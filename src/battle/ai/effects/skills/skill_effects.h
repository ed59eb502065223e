// What the tags of cards do on a virtual field: one function for each effect. Tags say which cards an effect may reach
// and how it chooses. All effects find their targets with effect_targets.h. Each section names its file.
#pragma once
#include "battle/ai/cards/ai_situation.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/moves/ai_tokens.h"

namespace battle::ai {
struct LifeRecord;

// One effect that is running. Its candidates have already passed the tag's filters.
struct AIEffectCall {
    AIVirtualCard& Owner;  // owner of the tag
    AIVirtualField& Field;
    const PlayPtn& Pattern;
    AISituationInfo* Situation = nullptr;  // null: effects that need it do nothing
    AICardList Candidates;
    AIScriptTokenArgType SelectType = AIScriptTokenArgType::ALL_SELECT;
    int SelectCount = 1;
};

// ---- removal (removal_effects.cpp)
void DestroyTargets(const AIEffectCall&);
void BanishTargets(const AIEffectCall&);
void BounceTargets(const AIEffectCall&);
void MetamorphoseTargets(const AIEffectCall&, int tokenId);
void MetamorphoseHandTargets(const AIEffectCall&, int tokenId);
void ExecuteMetamorphose(AIVirtualCard& target, int tokenId, AIVirtualCard& actor, AIVirtualField&, AISituationInfo*);

// ---- damage, heals, values (damage_effects.cpp, value_effects.cpp)
// OLDEST_SELECT spreads the damage over the targets; RANDOM_MULTI_SELECT hits SelectCount different ones.
void DamageTargets(const AIEffectCall&, int damage, int times = 1);
int ModifiedDamage(const AIEffectCall&, int damage);  // includes what the owner and its side add
void HealTargets(const AIEffectCall&, int heal);
AIBuffExecutingInfo GetBuffExecutingInfo(const AIEffectCall&, const AIPolishConvertedExpression& attack,
                                         const AIPolishConvertedExpression& life);
void BuffTargets(const AIEffectCall&, const AIBuffExecutingInfo&, bool isTemp);  // and triggers reactions to buffs
void BuffHandTargets(const AIEffectCall&, const AIBuffExecutingInfo&);
AIVirtualCard* SelectHandBuffTarget(const AICardList&, AISelectTargetPattern, const PlayPtn&, AISituationInfo*);
void SetStatusOfTargets(const AIEffectCall&, int attack, int life);
void SetMaxStatusOfTargets(const AIEffectCall&, int attack, int life);  // below 0: no change
void SetMaxLifeOfLeader(const AIEffectCall&, AIScriptTokenArgType side, int life);
void SubtractCountdownOfTargets(const AIEffectCall&, int value);

// ---- keywords and attacks (keyword_effects.cpp)
void GiveSkill(AIVirtualCard&, AIScriptTokenArgType skill);
bool IsFollowerOnlySkillType(AIScriptTokenArgType skill);
void GiveSkillToTargets(const AIEffectCall&, AIScriptTokenArgType skill);
void RemoveKeywordSkillOfTargets(const AIEffectCall&, AIScriptTokenArgType skill);
void RemoveSkillsOfTargets(const AIEffectCall&);
enum class AIBanAttackType : std::uint8_t { Null, All, Class, NotHasGuard, Unit };
void BanAttackOfTargets(const AIEffectCall&, AIBanAttackType);
void GiveNotBeAttackedToTargets(const AIEffectCall&);
void ChangeAttackableCountOfTargets(const AIEffectCall&, int count);
void RecoverAttackableCountOfTargets(const AIEffectCall&);
void GiveBarrierToTargets(const AIEffectCall&, const AIBarrierText&);

// ---- properties of cards (card_effects.cpp)
void ChangeClassOfTargets(const AIEffectCall&, int clanType);
void ChangeTribeOfTargets(const AIEffectCall&, int tribeType);
void ChangeCostOfTargets(const AIEffectCall&, AIScriptTokenArgType changeType, int cost);  // COST_ADD or COST_SET
AIVirtualCard* SelectTargetForChangeCost(const AIVirtualCard& owner, const AICardList&, AISelectTargetPattern);
void SpellboostTargets(const AIEffectCall&, int count);
AIVirtualCard* SelectBestTargetForSpellboost(AIVirtualField&, int boostCount, const AICardList&);
void AddWhiteRitualToTarget(const AIEffectCall&, int count);  // only the first that can take it
void SimulateStack(AIVirtualCard& stackOwner, AIVirtualField&, AISituationInfo*, int defaultStack);
void EvolveTargets(const AIEffectCall&);
void SpareEpOfTargets(const AIEffectCall&);  // their evolution costs no evolution point

// ---- cards that come and go (hand_effects.cpp, token_effects.cpp)
void DiscardTargets(const AIEffectCall&);
AICardList SelectDiscardTargets(const AIEffectCall&, AISelectTargetPattern);  // chooses SelectCount candidates
float EvaluateDiscardedBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*, bool isIgnoreInBattle,
                             bool isCalcCostDiff, bool isCalcTokenValue);
// Summons the candidates themselves, from a hand, a deck or the cemetery. Returns the cards that came into play.
AICardList SummonTargets(const AIEffectCall&);
// Returns the ids written in the filters, and the ids of candidates that pass the other filters. `side` is seen from
// the owner's side.
AITokenIdCollection GetTokenIds(const AIEffectCall&, AITokens filters, AIScriptTokenArgType side, int repeatCount);
void SummonTokens(const AIEffectCall&, AITokens filters, AIScriptTokenArgType side, int repeatCount);
void DrawTokens(const AIEffectCall&, AITokens filters, AIScriptTokenArgType side, int repeatCount);
int EvalReanimateTokenID(AIVirtualCard& tagOwner, int cost, bool isTokenAlly, const PlayPtn&, AISituationInfo*);
void ReanimateFollower(const AIEffectCall&, int cost, bool isTokenAlly);

// ---- tags that come and go (attached_tag_effects.cpp)
// `logic` chooses the targets where the battle would choose at random.
void AttachTagToTargets(const AIEffectCall&, const AIPlayTag&, AIScriptTokenArgType removeTiming,
                        const AISelectLogicArgument* logic = nullptr);
void SimulateAttachTagToSingle(AIVirtualCard& target, const AICardName& giver, const AIPlayTag&,
                               AIScriptTokenArgType removeTiming, AISituationInfo*);
// Copies the targets' abilities of these timings to the owner.
void CopyTagsOfTargets(const AIEffectCall&, std::span<const AIScriptTokenArgType> timings);
void SimulateRemoveTag(AIVirtualCard& tagOwner, const AIPlayTag&, AISituationInfo*);

// ---- predictions (predictions.cpp)
// How much life a target will have left. Only certain effects count. Nothing changes.
void PredictRemoval(const AIEffectCall&, AITokens filters, AIRemovalType, AIVirtualCard& target, LifeRecord&);
void PredictDamage(const AIEffectCall&, AITokens filters, int damage, int times, AIVirtualCard& target, LifeRecord&);
void PredictBuff(const AIEffectCall&, AITokens filters, int life, AIVirtualCard& target, LifeRecord&);
}  // namespace battle::ai
