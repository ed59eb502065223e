// The AI's searches and what they share. Each search tries actions on copies of a field and keeps the best result. In a
// copy, all cards have the same places in memory, so an action can be used in every copy of its field.
// `AISimulationUtility`: ai_move_lists.cpp, ai_target_orders.cpp. `BattleSequencer`: ai_battle_sequencer.cpp. If there
// are few moves, all sequences are tried: ai_full_simulation.cpp. Otherwise, orders of attacks:
// ai_best_inplay_move.cpp, ai_open_space_attacks.cpp, ai_time_over_attacks.cpp. ai_simulation_launcher.cpp chooses the
// search.
#pragma once
#include "battle/ai/value/ai_play_ptn_recorder.h"

namespace battle::ai {
using AIActions = std::vector<AIVirtualActionInfo>;

struct SimulationSetting {
    bool IsHandRemovalValid = false,      // doesn't attack followers that the planned plays will destroy
        UseLeaderAttackPreCheck = false,  // doesn't attack the leader if that loses more than it gains
        NoSkipAttack = false,             // also attacks followers that will die anyway
        CheckFirstActionFailure = false;  // stops if the first action fails
};
struct SimulationResult {
    float MaxFieldValue = LowestValue, MaxFieldValueAtSelfTurnEnd = LowestValue, MaxFieldValueFirstSkill = LowestValue;
    std::shared_ptr<AIFieldState> BestResultField;
    AIActions ActionSequence;  // its cards are in BestResultField
    bool IsLethalPlan = false;
    int MinActionLengthOfLethal = 2147483647;
    void Keep(const AIFieldState&, std::span<const AIVirtualActionInfo>, float value, float valueAtSelfTurnEnd);
};
struct SimulationAdditionalActionInfoSet {
    std::optional<AIVirtualActionInfo> ForceEvoAction;  // must be in every sequence
    AIActions ExtraActionBaseList;
    AISinglePlayptnRecord* PlayPtnRecord = nullptr;
};

// Plans for the hand after the attacks: one for each number of places that the attacks free.
struct AIPlansAfter {
    std::span<const PlayPtnWithToken> Patterns;
    std::vector<std::uint64_t> DefaultHashes;
    int InplayCount = 0;  // before the attacks
    AIPlansAfter(std::span<const PlayPtnWithToken>, AIVirtualField&);
    int OpenCount(AIVirtualField&) const;
};
int CountLivingInplay(AIVirtualField&, bool isAlly);

// A search. Simulate returns when it has finished or time is up.
struct IBattleSimulationAI {
    virtual ~IBattleSimulationAI() = default;
    virtual void Simulate(const AIFieldState& originalField, bool doesUseEvo,
                          std::span<const PlayPtnWithToken> bestPlayPtnsWithToken,
                          const SimulationAdditionalActionInfoSet*) = 0;
    SimulationResult Result;
    std::optional<AIVirtualActionInfo> FirstAction;  // the next move, on the original field
    const PlayPtnWithToken* BestPlayPtnWithToken = nullptr;
};
std::unique_ptr<IBattleSimulationAI> MakeFullSimulationAI(AIContext&);
std::unique_ptr<IBattleSimulationAI> MakeBestInPlayMoveAI(AIContext&);
std::unique_ptr<IBattleSimulationAI> MakeBestOpenSpaceAttackAI(AIContext&);
std::unique_ptr<IBattleSimulationAI> MakeTimeOverAttackSimulator(AIContext&);
// Chooses and runs a search for this field. `emptyPlan` is a search that has just ended. If the AI plans no plays, it
// is returned instead of a new long search.
std::shared_ptr<IBattleSimulationAI> LaunchSimulation(AIContext&, const AIFieldState&, bool doesUseEvo,
                                                      std::span<const PlayPtnWithToken>,
                                                      const SimulationAdditionalActionInfoSet*,
                                                      std::shared_ptr<IBattleSimulationAI> emptyPlan = {});
// Simulates one fixed sequence and keeps the result if it is better (`AIRuleBaseBattleSimulator`).
class AIRuleBaseBattleSimulator {
public:
    // canChangeToTimeOverLogic: ignores the time limit.
    AIRuleBaseBattleSimulator(AIContext& ai, bool hasPlans, bool canChangeToTimeOverLogic)
        : ai_(ai), hasPlans_(hasPlans), canChangeToTimeOverLogic_(canChangeToTimeOverLogic) {}
    struct Sequence {
        std::span<const int> Attackers, Targets;  // positions in play
        int EvoIndex = -1;                        // the attacker that evolves
        bool CheckFirstActionFailure = false;
    };
    // Returns true if this is the new best result and all targets were destroyed.
    bool RunSequence(const AIFieldState& original, const Sequence&, const SimulationAdditionalActionInfoSet*,
                     SimulationResult& best);

private:
    bool IsOver() const { return !canChangeToTimeOverLogic_ && ai_.IsTimeUp(); }
    AIContext& ai_;
    bool hasPlans_, canChangeToTimeOverLogic_;
    std::unique_ptr<AIFieldState> work_;
};

// ---- actions on other fields
AIVirtualActionInfo OnCopy(const AIVirtualActionInfo&, AIVirtualField& copy);
// Finds the action's cards on any field, not only on a copy. Returns nullopt if one is missing. Marks a card that is to
// evolve (`IsUseEvo`), because ExecuteVirtualAction refuses other evolutions.
std::optional<AIVirtualActionInfo> CreateActionInfoOnField(AIVirtualField&, const AIVirtualActionInfo&);

// ---- `AISimulationUtility`
inline constexpr int FULL_SIMULATION_MOVE_COUNT_TURESHOLD = 16;
AIActions GetAllMovesForFullSimulation(AIVirtualField&, bool doesUseEvo, const SimulationAdditionalActionInfoSet*);
// Prepares the field for the sequence, too: resets `ActionLength` and marks the card that is to evolve.
AIActions GetActionInfoSequence(AIVirtualField&, std::span<const int> attackers, std::span<const bool> isAttackFollower,
                                int evoIndex);
bool ExecuteVirtualAction(AIVirtualField&, AIVirtualActionInfo&, const AIVirtualActionInfo* evolution,
                          const AICardList& enemyTargets, const SimulationSetting&);
bool IsBestRecord(AIVirtualField&, float currentFieldValue, float valueAtSelfTurnEnd, const SimulationResult&);
float CalculateMoveFirstBonusValue(std::span<const AIVirtualActionInfo>);
float CalculateOneOnOneBothDeadBonus(std::span<const AIVirtualActionInfo>);

// ---- which cards to destroy, in which order
std::span<const int> GetPatternGroup(int count);  // masks of five bits with `count` bits set
std::vector<int> GetEnemyTargets(AIVirtualField&, std::span<const int> candidates, int breakPtnIndex);
bool IsValidEnemyTargetIndexes(AIVirtualField&, std::span<const int> targets);
bool IsValuableEvoIndex(int evoIndex, AIVirtualField&);
std::uint64_t CalculateTargetSequenceHash(std::span<const int>, AIVirtualField&);
std::uint64_t CalculateAttackSequenceHash(std::span<const int>, AIVirtualField&);

// ---- targets that tags choose (ai_target_select.cpp)
// The next card of the plan counts, too. Targets that are already set stay.
std::vector<AISelectedTargetInfoSet> GetAllTargetSelectSimulationPattern(const AITargetSelects&, AISituationInfo&,
                                                                         AIVirtualField&, AISinglePlayptnRecord*);
// Returns nullopt if the action needs no choice or finds no target. The action's cards must be in the field.
std::optional<AISelectedTargetInfoSet> SelectTargets(AIContext&, const AIFieldState&, const AIVirtualActionInfo&,
                                                     AISinglePlayptnRecord*);
// Finds the best targets for an evolution, and what can follow. Returns false without a result.
bool SimulateTargetSelect(AIContext&, const AIFieldState&, AIVirtualCard& evolver, AISinglePlayptnRecord*,
                          SimulationResult&);

// ---- winning with the cards of a plan (ai_lethal.cpp)
struct AILethalPlan {
    AIActions Actions;  // empty: no win found this turn; the cards have the same indexes as in the battle
    std::vector<std::shared_ptr<const AIFieldState>> Fields;  // these contain the cards
};
AILethalPlan SimulateLethal(AIContext&, const AIFieldState&, AISinglePlayptnRecord&);

// ---- `BattleSequencer`
void ExecSimulation(AIVirtualField&, AIActions&, AICardList enemyTargets, const SimulationSetting&);
void OnAfterExecuteAttackCommon(AIVirtualField&, bool isAttackToLeaderAgain);
void ProcessAllyTurnEndToOpponentTurnStart(AIVirtualField&);
const AIVirtualActionInfo* GetFirstActionInfo(std::span<const AIVirtualActionInfo>, AIVirtualField&, const PlayPtn&);
}  // namespace battle::ai
