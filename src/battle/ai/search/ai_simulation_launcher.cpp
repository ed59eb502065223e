/*
 * Chooses how a field is searched and scores single attack sequences. LaunchSimulation uses the
 * full search for few moves and the in-play search for many, and falls back to the time-over
 * simulator when time is up. RunSequence plays one given sequence on a working copy and replaces
 * the caller's best result only if the new one beats it.
 */
#include "battle/ai/search/ai_simulation.h"

namespace battle::ai {
std::shared_ptr<IBattleSimulationAI> LaunchSimulation(AIContext& ai, const AIFieldState& field, bool doesUseEvo,
                                                      std::span<const PlayPtnWithToken> patterns,
                                                      const SimulationAdditionalActionInfoSet* set,
                                                      std::shared_ptr<IBattleSimulationAI> emptyPlan) {
    bool const isPlanEmpty = !ai.BestPlayPtnRecord || ai.BestPlayPtnRecord->PlayPtn.Empty();
    // An earlier search can stand in only if evolving is allowed and no plays are planned.
    // Otherwise it is dropped here, and the checks below then ignore it.
    if (!doesUseEvo || !isPlanEmpty) emptyPlan = {};
    if (!ai.IsTimeUp()) {
        // 16 moves still get the full search, 17 do not.
        bool const isSmall =
            GetAllMovesForFullSimulation(*field, doesUseEvo, set).size() <= FULL_SIMULATION_MOVE_COUNT_TURESHOLD;
        if (!isSmall && emptyPlan) return emptyPlan;
        std::shared_ptr<IBattleSimulationAI> search = isSmall ? MakeFullSimulationAI(ai) : MakeBestInPlayMoveAI(ai);
        search->Simulate(field, doesUseEvo, patterns, set);
        // A search that ran out of time is discarded, and the quick one below starts afresh.
        if (!ai.IsTimeUp()) return search;
    } else if (emptyPlan)
        return emptyPlan;
    std::shared_ptr<IBattleSimulationAI> quick = MakeTimeOverAttackSimulator(ai);
    quick->Simulate(field, doesUseEvo, patterns, set);
    return quick;
}

bool AIRuleBaseBattleSimulator::RunSequence(const AIFieldState& original, const Sequence& sequence,
                                            const SimulationAdditionalActionInfoSet* set, SimulationResult& best) {
    if (work_)
        work_->Assign(original);
    else
        work_ = std::make_unique<AIFieldState>(original);
    auto& field = **work_;
    std::optional<AIVirtualActionInfo> forced;
    if (set && set->ForceEvoAction) forced = CreateActionInfoOnField(field, *set->ForceEvoAction);
    bool isAttackFollower[16];
    std::fill(std::begin(isAttackFollower), std::end(isAttackFollower), true);
    // With a forced evolution the sequence is built without one of its own (-1). If the forced
    // action's cards are not on this field, EvoIndex counts again.
    auto actions = GetActionInfoSequence(field, sequence.Attackers,
                                         {isAttackFollower, std::min<std::size_t>(16, sequence.Attackers.size())},
                                         forced ? -1 : sequence.EvoIndex);
    if (forced) {
        // The evolution goes directly before the first action of the same card, or to the end if
        // that card has none.
        auto const own = std::find_if(actions.begin(), actions.end(), [&](const AIVirtualActionInfo& action) {
            return action.Actor->IsSameCard(*forced->Actor);
        });
        actions.insert(own, *forced);
    }
    AICardList targets;
    for (int const at : sequence.Targets)
        if (at < field.EnemyInplayCards.Count()) targets.Add(field.EnemyInplayCards[at]);
    ExecSimulation(field, actions, targets,
                   {.IsHandRemovalValid = true,
                    .UseLeaderAttackPreCheck = true,
                    .NoSkipAttack = field.IsNoSkipAttackInPlayPtn(),
                    .CheckFirstActionFailure = sequence.CheckFirstActionFailure});
    if (IsOver()) return false;
    OnAfterExecuteAttackCommon(field, true);
    if (IsOver()) return false;
    float const selfTurn = field.EvaluateField();
    if (IsOver()) return false;
    // The threat from the enemy is subtracted only if no plans exist and the enemy leader still
    // lives.
    float const value = hasPlans_ || field.EnemyClass->IsDead ? selfTurn : selfTurn - field.EvaluateThreaten();
    if (!IsBestRecord(field, value, selfTurn, best)) return false;
    best.Keep(*work_, actions, value, selfTurn);
    // With no targets this is true, so a new best result is enough.
    return std::all_of(targets.begin(), targets.end(), [](const AIVirtualCard& card) { return card.IsDead; });
}
}  // namespace battle::ai
