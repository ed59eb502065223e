// The steps of a thought. Each step looks at the current board and may return an operation. Then the next thought
// starts from the beginning. The hand is in ai_hand_play.cpp, attacks and evolutions in ai_attack.cpp, small decisions
// in ai_decisions.cpp.
#pragma once
#include <chrono>
#include <random>

#include "battle/ai/player/ai_player.h"
#include "battle/ai/search/ai_simulation.h"

namespace battle::ai {
using AIAnswer = std::optional<PlannedOperation>;

struct EnemyAI::Mind {
    explicit Mind(EnemyAI& owner) : ai(owner) {}
    void Look(const BattleState&);
    void Repeat(const AIRealAction&, AIFieldState& field);
    void StartTurn();
    void StartIteration();
    AIAnswer Decide();
    bool LeaveOut(const Operation&);  // doesn't try this move again in this thought; false: it can't be left out

    // ---- attacks (ai_attack.cpp)
    AIAnswer ImmediateAttack();
    AIAnswer TurnStartAttack();
    AIAnswer UseHighSimu();
    SimulationAdditionalActionInfoSet ActionsBesideAttacks() const;
    AIVirtualCard* BestEvolutionWithTargets(SimulationResult&);
    AIAnswer FirstMoveOf(const IBattleSimulationAI&, const AIVirtualCard* evolved);
    AIAnswer TurnEndAttack();
    AIFieldState FieldForPlan();  // the current field with the best plan for the hand
    PlannedOperation Attack(const AIVirtualActionInfo&) const;
    PlannedOperation Evolve(AIVirtualCard&);
    PlannedOperation ToOperation(const AIVirtualActionInfo&);
    PlannedOperation WithTargets(AIOperationType, AIVirtualCard&, const AISelectedTargetInfoSet* decided = nullptr);

    // ---- what the tables don't know, found by trying moves with the real rules (moves/ai_trial.h)
    AIAnswer FindBetter(const AIAnswer& planned);  // tries the next three, but on lower levels only RiskyAttack
    AIAnswer UnseenWin();                          // a win this turn (ai_unseen_win.cpp)
    AIAnswer RiskyAttack();                        // an attack with RandomAttack (ai_risky_attack.cpp)
    AIAnswer LastStand();                          // if the leader would die next turn (ai_last_stand.cpp)
    // Returns false if the move is illegal, loses the battle, empties the deck or LosesLastRescue.
    bool Accepts(const PlannedOperation&);
    // Returns true if the leader can still be saved now, but not after this move. `plannedMoves` then has the moves that
    // save it.
    bool LosesLastRescue(const Operation&);
    AIAnswer NextPlannedMove();

    // ---- only for the lowest level (ai_weak_logic.cpp)
    AIAnswer AttackWeak();
    AIAnswer EvoWeak();

    // ---- the hand (ai_hand_play.cpp)
    AIAnswer HandPlay();  // runs the next steps in this order
    void ChooseHandPlan();
    AIAnswer WinWithHand();
    float ChoosePriorityCard();
    bool DoesFollowerAttackFirst(float priority);
    bool IsHandHeldBack();
    AIAnswer HandCardAction();
    bool HasRoomFor(AIVirtualCard& actor, AISituationInfo& play);
    bool MustMakeRoomFirst(AISituationInfo& play);
    bool Wins(const AILethalPlan&) const;
    const PlayPtn& BestPlayPtn() const { return ai.BestPlayPtnRecord ? ai.BestPlayPtnRecord->PlayPtn : EmptyPlayPtn; }

    EnemyAI& ai;
    bool isPlayerSide = false;
    IBattleContext silent;
    std::unique_ptr<BattleState> seen, seenBefore;
    std::atomic<bool> isThinking{false};
    std::unique_ptr<AIFieldState> field;  // `CurrentVirtualField`
    int turn = -1;
    bool isBeginTurnCalled = false;  // false: nobody reports turns, so StartTurn resets the counters of both sides
    std::minstd_rand stableRandom;

    // ---- for this turn
    std::optional<AICardName> CurrentBattleSimEvoCard;
    std::vector<Operation> plannedMoves;  // the remaining moves of a last stand or a win; the next one is at the end

    // ---- for this thought
    static constexpr float DEFAULT_TURN_START_ATTACK_LIMIT = 99;
    float TurnStartAttackLimit = DEFAULT_TURN_START_ATTACK_LIMIT;
    bool IsBreakBeforePlay = false, IsTurnEndLethal = false;
    bool IsWinning = false;  // with the current answer
    std::shared_ptr<IBattleSimulationAI> SimulationResultWithEmptyPlayPtn;
    AIBestHandPatterns Patterns;
    const PlayPtnWithToken* BestPlayPtnWithToken = nullptr;
    std::optional<AIVirtualActionInfo> InstantAttackActionInfo;  // an attack that must make room first
    AIVirtualCard* PriorityCard = nullptr;
    std::optional<AIVirtualActionInfo> FusionPattern;  // comes before playing a card
};
float CalcFieldAdvantage(AIVirtualField&);
AICardList GetSuicideAllyFollowerSequence(const AIFieldState&);
std::string Describe(std::span<const AIVirtualActionInfo>);  // describes a plan for people
}  // namespace battle::ai
