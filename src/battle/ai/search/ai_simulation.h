// The searches of the opponent and what they share. Each tries actions on copies of a field and keeps the best. A copy
// has its cards at the same places, so an action is taken over to any field that was copied from its own.
// `AISimulationUtility`: ai_move_lists.cpp, ai_target_orders.cpp. `BattleSequencer`: ai_battle_sequencer.cpp. Every
// sequence of few moves: ai_full_simulation.cpp; attack orders against targets to break: ai_best_inplay_move.cpp,
// ai_open_space_attacks.cpp, ai_time_over_attacks.cpp. Who searches when: ai_simulation_launcher.cpp.
#pragma once
#include "battle/ai/value/ai_play_ptn_recorder.h"

namespace battle::ai {
using AIActions = std::vector<AIVirtualActionInfo>;

struct SimulationSetting {
    bool IsHandRemovalValid = false, UseLeaderAttackPreCheck = false, NoSkipAttack = false,
         CheckFirstActionFailure = false;
};
struct SimulationResult {
    float MaxFieldValue = LowestValue, MaxFieldValueAtSelfTurnEnd = LowestValue, MaxFieldValueFirstSkill = LowestValue;
    std::shared_ptr<AIFieldState> BestResultField;
    AIActions ActionSequence;  // its cards lie in the best field
    bool IsLethalPlan = false;
    int MinActionLengthOfLethal = 2147483647;
    void Keep(const AIFieldState&, std::span<const AIVirtualActionInfo>, float value, float valueAtSelfTurnEnd);
};
struct SimulationAdditionalActionInfoSet {
    std::optional<AIVirtualActionInfo> ForceEvoAction;  // must be in every sequence
    AIActions ExtraActionBaseList;
    AISinglePlayptnRecord* PlayPtnRecord = nullptr;
};

// Hand plans to follow the attacks, one for each number of places that these free.
struct AIPlansAfter {
    std::span<const PlayPtnWithToken> Patterns;
    std::vector<std::uint64_t> DefaultHashes;
    int InplayCount = 0;  // before the attacks
    AIPlansAfter(std::span<const PlayPtnWithToken>, AIVirtualField&);
    int OpenCount(AIVirtualField&) const;
};
int CountLivingInplay(AIVirtualField&, bool isAlly);

// A search: called once, it answers when it has ended or time is up.
struct IBattleSimulationAI {
    virtual ~IBattleSimulationAI() = default;
    virtual void Simulate(const AIFieldState& originalField, bool doesUseEvo,
                          std::span<const PlayPtnWithToken> bestPlayPtnsWithToken,
                          const SimulationAdditionalActionInfoSet*) = 0;
    SimulationResult Result;
    std::optional<AIVirtualActionInfo> FirstAction;  // to be done now, on the original field
    const PlayPtnWithToken* BestPlayPtnWithToken = nullptr;
};
std::unique_ptr<IBattleSimulationAI> MakeFullSimulationAI(AIContext&);
std::unique_ptr<IBattleSimulationAI> MakeBestInPlayMoveAI(AIContext&);
std::unique_ptr<IBattleSimulationAI> MakeBestOpenSpaceAttackAI(AIContext&);
std::unique_ptr<IBattleSimulationAI> MakeTimeOverAttackSimulator(AIContext&);
// Chooses the search for this field. `emptyPlan`: one that has just ended, for a hand without plans.
std::shared_ptr<IBattleSimulationAI> LaunchSimulation(AIContext&, const AIFieldState&, bool doesUseEvo,
                                                      std::span<const PlayPtnWithToken>,
                                                      const SimulationAdditionalActionInfoSet*,
                                                      std::shared_ptr<IBattleSimulationAI> emptyPlan = {});
// Plays one fixed sequence out and keeps the result if it is better (`AIRuleBaseBattleSimulator`).
class AIRuleBaseBattleSimulator {
public:
    AIRuleBaseBattleSimulator(AIContext& ai, bool hasPlans, bool canChangeToTimeOverLogic)
        : ai_(ai), hasPlans_(hasPlans), goesOn_(canChangeToTimeOverLogic) {}
    struct Sequence {
        std::span<const int> Attackers, Targets;  // positions in play
        int EvoIndex = -1;                        // of the attacker that evolves
        bool CheckFirstActionFailure = false;
    };
    // True: this is the new best, and every target has fallen.
    bool RunSequence(const AIFieldState& original, const Sequence&, const SimulationAdditionalActionInfoSet*,
                     SimulationResult& best);

private:
    bool IsOver() const { return !goesOn_ && ai_.IsTimeUp(); }
    AIContext& ai_;
    bool hasPlans_, goesOn_;
    std::unique_ptr<AIFieldState> work_;
};

// ---- actions on other fields
AIVirtualActionInfo OnCopy(const AIVirtualActionInfo&, AIVirtualField& copy);
std::optional<AIVirtualActionInfo> CreateActionInfoOnField(AIVirtualField&, const AIVirtualActionInfo&);  // any field

// ---- `AISimulationUtility`
inline constexpr int FULL_SIMULATION_MOVE_COUNT_TURESHOLD = 16;
inline constexpr float ILLEGAL_PLAYPTN_VALUE = -1000;
AIActions GetAllMovesForFullSimulation(AIVirtualField&, bool doesUseEvo, const SimulationAdditionalActionInfoSet*);
AIActions GetActionInfoSequence(AIVirtualField&, std::span<const int> attackers, std::span<const bool> isAttackFollower,
                                int evoIndex);
bool ExecuteVirtualAction(AIVirtualField&, AIVirtualActionInfo&, const AIVirtualActionInfo* evolution,
                          const AICardList& enemyTargets, const SimulationSetting&);
bool IsBestRecord(AIVirtualField&, float currentFieldValue, float valueAtSelfTurnEnd, const SimulationResult&);
float CalculateMoveFirstBonusValue(std::span<const AIVirtualActionInfo>);
float CalculateOneOnOneBothDeadBonus(std::span<const AIVirtualActionInfo>);

// ---- whom to break, in which order
std::span<const int> GetPatternGroup(int count);  // masks of five bits, `count` of them set
std::vector<int> GetEnemyTargets(AIVirtualField&, std::span<const int> candidates, int breakPtnIndex);
bool IsValidEnemyTargetIndexes(AIVirtualField&, std::span<const int> targets);
bool IsValuableEvoIndex(int evoIndex, AIVirtualField&);
std::uint64_t CalculateTargetSequenceHash(std::span<const int>, AIVirtualField&);
std::uint64_t CalculateAttackSequenceHash(std::span<const int>, AIVirtualField&);

// ---- whom a move takes as its targets, told by tags (ai_target_select.cpp). The next card of the plan chooses with
// it. What the action has already settled stays.
std::vector<AISelectedTargetInfoSet> GetAllTargetSelectSimulationPattern(const AITargetSelects&, AISituationInfo&,
                                                                         AIVirtualField&, AISinglePlayptnRecord*);
// None: its tags ask for no choice, or find nobody. The action's cards lie in the field.
std::optional<AISelectedTargetInfoSet> SelectTargets(AIContext&, const AIFieldState&, const AIVirtualActionInfo&,
                                                     AISinglePlayptnRecord*);
// An evolution that asks for targets, with the best of them and what can follow. False: no result.
bool SimulateTargetSelect(AIContext&, const AIFieldState&, AIVirtualCard& evolver, AISinglePlayptnRecord*,
                          SimulationResult&);

// ---- a win with the cards of a plan (ai_lethal.cpp)
struct AILethalPlan {
    AIActions Actions;  // none: no way to win this turn was found. Their cards have the numbers of the battle.
    std::vector<std::shared_ptr<const AIFieldState>> Fields;  // where the cards lie
};
AILethalPlan SimulateLethal(AIContext&, const AIFieldState&, AISinglePlayptnRecord&);

// ---- `BattleSequencer`
void ExecSimulation(AIVirtualField&, AIActions&, AICardList enemyTargets, const SimulationSetting&);
void OnAfterExecuteAttackCommon(AIVirtualField&, bool isAttackToLeaderAgain);
void ProcessAllyTurnEndToOpponentTurnStart(AIVirtualField&);
const AIVirtualActionInfo* GetFirstActionInfo(std::span<const AIVirtualActionInfo>, AIVirtualField&, const PlayPtn&);
}  // namespace battle::ai
