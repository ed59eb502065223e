// `AIEvaluateTagExtension`: the values that a card's tags give. Without the tag, a default is returned. Single answers:
// ai_evaluate_tags.cpp; sums of a card's own tags: ai_own_bonuses.cpp; rules for attacks: ai_attack_rule_tags.cpp;
// values of cards: ai_card_worth.cpp. Effects of tags: effects/effects.h.
#pragma once
#include "battle/ai/cards/ai_situation.h"
#include "battle/ai/moves/ai_tokens.h"

namespace battle::ai {
inline constexpr float DEFAULT_HAND_BONUS = 0.1f;
struct AIValuing {  // what counts for a card's value on the field
    bool useStyle = true;
    bool doesUseLostLife = true;  // false: lost life hardly lowers the value
    bool useOthersTag = true;     // what other cards' tags add
    // True for values after simulated moves. Leaves out what tags mark with IGNORE_IN_BATTLE, because the simulation
    // has already shown it.
    bool useIgnoreInBattle = false;
};

// ---- values
float EvaluateValueOnField(AIVirtualCard&, const PlayPtn&, AISituationInfo*, const AIValuing& = {});
float EvaluateUnitBase(AIVirtualCard&, const PlayPtn&, bool useStyle, bool doesUseLostLife);
float GetFieldBonus(AIVirtualCard&, const PlayPtn&);
float GetBattleBonus(AIVirtualCard&, const PlayPtn&);
float EvaluateAllBattleBonusRate(AIVirtualCard&, const PlayPtn&, const AIValuing&, AISituationInfo*);
float EvaluatePlayValue(AIVirtualCard*, const PlayPtn&, AISituationInfo*);
float GetPriority(AIVirtualCard*, const PlayPtn&);
float EvaluateAllEvoBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo&);
float EvaluateBounceValue(AIVirtualCard&, const PlayPtn&, int restPp, bool useStyle);
// With `useIgnoreInBattle`, these two also add the value of the tokens that the card leaves behind.
float EvaluateLeaveValue(AIVirtualCard&, const PlayPtn&, bool useIgnoreInBattle, AISituationInfo*);
float EvaluateBreakValue(AIVirtualCard&, const PlayPtn&, bool useIgnoreInBattle);
float GetAllBreakBonus(AIVirtualCard&, const PlayPtn&, bool useIgnoreInBattle);
float GetAllBanishBonus(AIVirtualCard&, const PlayPtn&, bool useIgnoreInBattle);
float GetAllLeaveBonus(AIVirtualCard&, const PlayPtn&, bool useIgnoreInBattle, AISituationInfo*);
float GetLeaveBonus(AIVirtualCard*, const PlayPtn&, bool useIgnoreInBattle, AISituationInfo*);
float GetGetOffTokenValue(AIVirtualCard&, const PlayPtn&, bool useIgnoreInBattle);
float GetLeaveTokenBonus(AIVirtualCard*, const PlayPtn&, bool useIgnoreInBattle, AISituationInfo*);
float GetDiscardedTokenBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*, bool useIgnoreInBattle);
float GetLastwordTokenBonus(AIVirtualCard&, const PlayPtn&, bool useIgnoreInBattle);
int GetAllPlayoutDamageBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
int GetEvoTokenCount(AIVirtualCard& evolver, const PlayPtn&, AISituationInfo&);

// ---- sums of the card's own tags
float GetPlayBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
float GetPlayBonusRate(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
float GetFanfareBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
bool IsEnableIgnoreFanfareBonus(AIVirtualCard&, const PlayPtn&);
float GetPlayPtnBonus(AIVirtualCard&, const PlayPtn&);
int GetPlayoutDamageBonus(AIVirtualCard*, const PlayPtn&, AISituationInfo*);
int GetPlayoutAttackBonus(AIVirtualCard*, const PlayPtn&, AISituationInfo*);
int GetCostBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
float GetPlayLimit(AIVirtualCard&, const PlayPtn&);  // LowestValue: no limit
int GetPlayPlusCount(AIVirtualCard*, const PlayPtn&);
int GetHandPlusCount(AIVirtualCard&, const PlayPtn&);
float GetHandBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*, bool isIgnoreInFusion = false);
float GetEvoBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
int GetEvoHandPlusCount(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
float GetClashBonus(AIVirtualCard&);  // seen from the AI's side
float GetClashBonusOfTags(AIVirtualCard&, const PlayPtn&);
float GetAttackBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
float GetBattleBonusRate(AIVirtualCard&, const PlayPtn&);
float GetBreakBonus(AIVirtualCard&, const PlayPtn&, bool useIgnoreInBattle);
float GetBanishBonus(AIVirtualCard*, const PlayPtn&);
float GetBounceBonus(AIVirtualCard&);
float GetReanimateBonus(AIVirtualCard&, const PlayPtn&);
float GetFusionBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
float GetBuffBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
float GetDiscardedBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*, bool isIgnoreInBattle);

// ---- rules for attacks
bool IsNoInstantAttack(AIVirtualCard&, const PlayPtn&);
bool IsTurnStartAttack(AIVirtualCard&, const PlayPtn&, float& priority);
// Does the card have a CantAttack tag that applies?
bool CantAttackByTags(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
// True: this attacker may attack the card, even if others can't. The tag names the exceptions.
bool MayBeAttackedBy(AIVirtualCard& owner, AIVirtualCard& attacker, const PlayPtn&);
bool IsForceAttackUnit(AIVirtualCard& tagOwner, AIVirtualCard& attacker, const PlayPtn&, AISituationInfo*);
bool IsForceBerserk(AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*);
bool IsNoSkipAttack(AIVirtualCard& tagOwner, const PlayPtn&);
// If a tag makes the fighter strike with its life, returns its life and marks it (IsAttackByLife).
int GetRealAttack(AIVirtualCard& tagOwner, AIVirtualCard& fighter, int attack);
void ChangeAttackableClassStatus(AIVirtualCard& tagOwner, const PlayPtn&);

// ---- single answers
bool IsBreakBeforePlay(AIVirtualCard&, const PlayPtn&);
bool IsBreakFirst(AIVirtualCard&, const PlayPtn&);
bool IsBreakLast(AIVirtualCard&, const PlayPtn&);
bool IsPlagueCity(AIVirtualCard&, const PlayPtn&);
bool IsEnhanced(AIVirtualCard*, const PlayPtn&, AISituationInfo*);
bool IsAccelerated(AIVirtualCard*, const PlayPtn&, AISituationInfo*);
bool IsCrystalize(AIVirtualCard*, const PlayPtn&, AISituationInfo*);
bool HasBreakBonus(AIVirtualCard&);
bool HasDestroyPlayPtnTag(AIVirtualCard& actor, AIOperationType);
bool HasWhenPlayRemovalTag(AIVirtualCard&);
bool CheckAITribe(AIVirtualCard&, const PlayPtn&, AISituationInfo*, std::string_view tribe);
int GetAllyLastwordTokenCount(AIVirtualCard&, const PlayPtn&);
AIVirtualCard& FindRealActor(AIVirtualCard&, AISinglePlayptnRecord*);
// Returns the choices that a move needs. Empty: none.
AITargetSelects CreateAIVirtualSelectInfo(AIVirtualCard& owner, AIVirtualField&, AISituationInfo&);
std::optional<AIVirtualTargetSelectInfo> GetBurialSelectInfo(AIVirtualCard& owner, AIVirtualField&, AISituationInfo&,
                                                             bool isEvolution);
}  // namespace battle::ai
