// The values of cards, hands and leaders. What tags add to them: tags/ai_evaluate_tags.h.
#pragma once
#include "battle/ai/moves/ai_moves.h"
#include "battle/ai/moves/ai_tokens.h"

namespace battle::ai {
// ---- `AILeaderLifeEvaluationUtility`, `AIInstantAttackUtility`, `AIEvalAttackRemoveUtility` (ai_leader_life.cpp,
// ai_instant_attack.cpp)
float EvaluateLeaderLife(int currentLife, int defaultLife, bool isAllyLeader, bool isAllyOwner);
float EvalInstantAttack(int attack, int life, int count, const PlayPtn&, AIVirtualCard& owner, AISituationInfo*,
                        bool isRush);
float EvalAttackRemove(AIVirtualCard& tagOwner, AIVirtualField&, const PlayPtn&, AISituationInfo*, AITokens args);

// ---- `AIMathematicsLibrary` (ai_mathematics.cpp)
std::vector<std::vector<int>> EnumerateCombinations(int count, int selectCount);  // of the numbers below `count`
const std::vector<std::vector<int>>& EnumerateIndexListPermutations(int count);   // cached; at most 7

// ---- `AIHandPtnCalculator`, `AIPlayPtnUtility`, `AIPlayptnBaseStatsRateUtility` (ai_play_patterns.cpp)
std::vector<std::pair<int, PlayPtn>> CreateSortedPlayPtnList(AIContext&);
PlayPtn ConvertHandPtnIndexToList(int handPtnIndex, int handCount);
void PrioritySortHand(AIContext&, PlayPtn& handList);
std::uint64_t CalculatePlayPtnHash(AIVirtualField&, const PlayPtn&);
bool IsInPlayPtn(AIVirtualCard&, const PlayPtn&);
int GetPlayPtnCardCount(AITokens filters, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*);
int GetBeforePlayPtnCount(AITokens filters, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*);

// ---- doubled last words, cards that come back, plays that damage their own leader (ai_reincarnation.cpp)
void SortEnemyTargetByBreakBonus(AIVirtualField&, std::vector<int>& enemyTargets);
float ValueOfComingBack(AIVirtualCard&, const PlayPtn&, bool isAfterSimulation);  // seen from its own side
float EvalMaxReincarnationBonus(AIVirtualCard& actCard, const PlayPtn&);
float CalcReincarnationValueAfterSimulation(AIVirtualField&, const PlayPtn&, AISituationInfo*,
                                            const AICardList& selfRemainings, const AICardList& opponentRemainings);
int GetLifePenaltyOnPlay(const BattleCardBase&, AIContext&);
}  // namespace battle::ai
