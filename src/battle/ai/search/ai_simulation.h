// The searches of the opponent and what they share. `AISimulationUtility`: ai_move_lists.cpp, ai_target_orders.cpp. The
// launcher and the rule-based simulator: ai_simulation_launcher.cpp; the searches: ai_full_simulation.cpp,
// ai_best_inplay_move.cpp, ai_time_over_attacks.cpp; a fixed sequence: ai_battle_sequencer.cpp.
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
    AIActions ActionSequence;  // the first of them is to be done
    std::shared_ptr<AIFieldState> BestResultField;
    std::shared_ptr<const AISelectedTargetInfoSet> SelectedTargets;
    bool IsLethalPlan = false, IsRecentlyUpdated = false;
    int MinActionLengthOfLethal = 2147483647;
};
struct SimulationAdditionalActionInfoSet {
    std::optional<AIVirtualActionInfo> ForceEvoAction;  // must be in every sequence
    AIActions ExtraActionBaseList;
    AISinglePlayptnRecord* PlayPtnRecord = nullptr;
    bool HasPlaySkipWithAction() const { return !ExtraActionBaseList.empty(); }
};

// A search: called once, it answers when it has ended or time is up. Its results are read afterwards.
struct IBattleSimulationAI {
    virtual ~IBattleSimulationAI() = default;
    virtual void Simulate(const AIFieldState& originalField, bool doesUseEvo,
                          std::span<const PlayPtnWithToken> bestPlayPtnsWithToken,
                          const SimulationAdditionalActionInfoSet*) = 0;
    const AIVirtualActionInfo* Cr_FirstActionInfo() const {
        return Result.ActionSequence.empty() ? nullptr : &Result.ActionSequence.front();
    }
    SimulationResult Result;  // its actions name cards of the original field
    const PlayPtnWithToken* Cr_BestPlayPtnWithToken = nullptr;
};
std::unique_ptr<IBattleSimulationAI> MakeFullSimulationAI(AIContext&, AIActions allMoves);
std::unique_ptr<IBattleSimulationAI> MakeBestInPlayMoveAI(AIContext&);
std::unique_ptr<IBattleSimulationAI> MakeTimeOverAttackSimulator(AIContext&);
// Chooses the search for this field.
std::unique_ptr<IBattleSimulationAI> LaunchSimulation(AIContext&, const AIFieldState&, bool doesUseEvo,
                                                      std::span<const PlayPtnWithToken>,
                                                      const SimulationAdditionalActionInfoSet*);

// ---- `AISimulationUtility`
inline constexpr int FULL_SIMULATION_MOVE_COUNT_TURESHOLD = 16;
inline constexpr float ILLEGAL_PLAYPTN_VALUE = -1000;
enum class EvaluationType : std::uint8_t { FULL, SELF_TURN, SIMPLE };
AIActions GetAllMovesForFullSimulation(AIVirtualField&, bool doesUseEvo, const SimulationAdditionalActionInfoSet*);
AIActions GetAllVirtualInplayMove(AIVirtualField&);
AIActions GetAllVirtualEvolMove(AIVirtualField&);
AIActions GetAllVirtualAttackMove(AIVirtualField&);
std::optional<AIVirtualActionInfo> CreateActionInfoOnField(AIVirtualField&, const AIVirtualActionInfo&);
float EvaluateField(AIVirtualField&, EvaluationType);
bool IsBestRecord(AIVirtualField&, float currentFieldValue, float valueAtSelfTurnEnd, const SimulationResult&);
float CalculateMoveFirstBonusValue(std::span<const AIVirtualActionInfo>);
float CalculateOneOnOneBothDeadBonus(std::span<const AIVirtualActionInfo>);
}  // namespace battle::ai
