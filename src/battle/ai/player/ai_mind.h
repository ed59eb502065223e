// What a thought is made of. Each step looks at the board as it is and may answer an operation; then the next thought
// begins anew. Hand: ai_hand_play.cpp; attacks and evolutions: ai_attack.cpp; small decisions: ai_decisions.cpp.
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
    bool LeaveOut(const Operation&);  // not in this thought: it can't be done, or mustn't

    // ---- attacks (ai_attack.cpp)
    AIAnswer ImmediateAttack();
    AIAnswer TurnStartAttack();
    AIAnswer UseHighSimu();
    AIAnswer TurnEndAttack();
    AIAnswer LastStand();   // before a turn ends after which its leader would fall (ai_last_stand.cpp)
    AIAnswer UnseenWin();   // one that its tables don't show (ai_unseen_win.cpp)
    AIAnswer WildStrike();  // by who hits anyone (ai_wild_strike.cpp)
    AIAnswer NextSettled();
    bool GivesUp(const Operation&);  // nothing saves its leader after this move, but now something does: a last stand
    AIFieldState FieldForPlan();     // the current one, with the best plan for the hand
    PlannedOperation Attack(const AIVirtualActionInfo&) const;
    PlannedOperation Evolve(AIVirtualCard&);
    PlannedOperation Carry(const AIVirtualActionInfo&);
    PlannedOperation WithTargets(AIOperationType, AIVirtualCard&, const AISelectedTargetInfoSet* decided = nullptr);

    // ---- the lowest level's (ai_weak_logic.cpp)
    AIAnswer AttackWeak();
    AIAnswer EvoWeak();

    // ---- the hand (ai_hand_play.cpp)
    AIAnswer HandPlay();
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
    bool areTurnsTold = false;  // else it notices only its own
    std::minstd_rand stableRandom;

    // ---- of this turn
    std::optional<AICardName> CurrentBattleSimEvoCard;
    std::vector<Operation> settled;  // moves of a last stand or a win that are left, the next one last

    // ---- of this thought
    static constexpr float DEFAULT_TURN_START_ATTACK_LIMIT = 99;
    float TurnStartAttackLimit = DEFAULT_TURN_START_ATTACK_LIMIT;
    bool IsBreakBeforePlay = false, IsTurnEndLethal = false;
    bool IsWinning = false;  // with what it answers
    std::shared_ptr<IBattleSimulationAI> SimulationResultWithEmptyPlayPtn;
    AIBestHandPatterns Patterns;
    const PlayPtnWithToken* BestPlayPtnWithToken = nullptr;
    std::optional<AIVirtualActionInfo> InstantAttackActionInfo;  // must free a place first
    AIVirtualCard* PriorityCard = nullptr;
    std::optional<AIVirtualActionInfo> FusionPattern;  // goes before the play of a card
};
float CalcFieldAdvantage(AIVirtualField&);
AICardList GetSuicideAllyFollowerSequence(const AIFieldState&);
std::string Describe(std::span<const AIVirtualActionInfo>);  // a plan for readers
}  // namespace battle::ai
