// Moves on a virtual field. They are simulated in ai_play_simulator.cpp, ai_attack_simulator.cpp,
// ai_evolution_simulator.cpp and ai_turn_simulators.cpp. The checks before them are in ai_attack_rules.cpp and
// ai_play_cards.cpp. Each function works on the field of its cards.
#pragma once
#include "battle/ai/cards/ai_situation.h"
#include "battle/ai/field/ai_virtual_field.h"

namespace battle::ai {
struct PlaySimulationInfo {
    AIVirtualCard* Actor = nullptr;
    int UseCost = 0;
    PlaySimulationType Type = PlaySimulationType::Undefined;
};
void PlayCard(AISituationInfo&, AIVirtualField&, const std::optional<PlaySimulationInfo>&);
void Attack(AISituationInfo&, AIVirtualField&);  // IsAttackSuccessed tells whether the attack happened
void ManualEvolve(AISituationInfo&, AIVirtualField&);
void AutoEvolve(AIVirtualCard& evolver, AIVirtualField&, AISituationInfo&);
void TurnStart(AISituationInfo&, AIVirtualField&);
void TurnEnd(AISituationInfo&, AIVirtualField&);

// ---- what moves add to a field's value (ai_field_bonuses.cpp)
void ApplyAttackBonus(AIVirtualField&, AISituationInfo& attack);
void ApplyClashBonus(AIVirtualField&, AISituationInfo& attack);
void ApplyBuffBonus(AIVirtualField&, AIVirtualCard& buffed, const PlayPtn&, AISituationInfo*);
void ApplyMoveFirstBonus(AIVirtualField&, const AIVirtualActionInfo& first);

// ---- predictions of an attack
struct EvalInstantAttackInformation {
    explicit EvalInstantAttackInformation(AISituationInfo&);
    AISituationInfo* Situation;
    int AttackerAttackBuff = 0, AttackerLifeBuff = 0, TargetLifeBuff = 0, AttackerTotalDamage = 0;
    bool IsAttackerDestroyWhenAttack = false;
    AIBarrierPseudoSimulationInfo AttackerBarrierInfo, TargetBarrierInfo;
};
void PseudoSimulateForEvalInstantAttack(AISituationInfo&, AIVirtualField&, const PlayPtn&,
                                        EvalInstantAttackInformation&);
bool WillTargetDestroyByAttackTags(AISituationInfo&, AIVirtualField&, const PlayPtn&, AIVirtualCard& asked);
bool WillAnyOtherAttackerDestroyed(AISituationInfo&, AIVirtualField&, const PlayPtn&);

// ---- `AIAttackSimulationUtility`
bool HasRandomAttack(const AIVirtualCard&);  // it has RandomAttack, so it may hit any card, even on its own side
bool IsAttackPossible(AIVirtualField&, AIVirtualCard& attacker, AIVirtualCard& target,
                      const AICardList* defenders = nullptr);
bool SimulateAttackIfValuable(AISituationInfo&, AIVirtualField&, bool usesLeaderAttackPreCheck, bool& isUsedUp);
bool IsExecuteAttackValuable(AIVirtualField&, AIVirtualCard& attacker, int attack, int life, int preDamage,
                             const AISimulationBuffInfo* buff, float attackBonus);
bool IsUsePreCheckBuff(const AIPlayTag&, const AISituationInfo&);

// ---- `AIPlayCardSimulationUtility`
std::optional<PlaySimulationInfo> CreatePlaySimulationInfo(AIVirtualCard& actor, AISituationInfo*, AIVirtualField&);
bool IsAbleToPlayCard(AISituationInfo& play, AIVirtualField&, const PlayPtn&);
bool CheckTargetSelectPlayCondition(AISituationInfo& play, AIVirtualField&, PlaySimulationType);
bool SetRealActorToPlaySituation(AISituationInfo& play, AIVirtualField&, int usedCost, PlaySimulationType);
int GetTransformCardId(AIVirtualCard& played, AIVirtualField&, const PlayPtn&, AISituationInfo&, int usedCost,
                       PlaySimulationType);
void SetChoiceTargetAsActor(AISituationInfo& play);
void CreateWhenPlayTagExecutingQueue(AISituationInfo& play, AIVirtualField&);
void UpdateFieldWhenEvaluateSpellCard(AIVirtualCard& played, AIVirtualField&);
void ExecuteRestPlayPtnAfterAttack(AIVirtualField&);
}  // namespace battle::ai
