/*
 * Searches the turn depth first, one action at a time, and keeps the best end state. Step lists
 * the moves of a field, copies the field for each move and lets Run execute it there; Run then
 * either rates the outcome or calls Step for the next depth. sequence_ holds the actions of the
 * current path and fields_ one state per depth, so both must stay in line with the recursion. If a
 * position offers too many moves, the whole search gives way to the one from MakeBestInPlayMoveAI.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/search/ai_simulation.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
namespace {
// Compares the kind of action and the actor but not the target, so two attacks by one card on
// different enemies count as the same.
bool Contains(std::span<const AIVirtualActionInfo> moves, const AIVirtualActionInfo& wanted) {
    return std::any_of(moves.begin(), moves.end(), [&](const AIVirtualActionInfo& move) {
        return move.ActionType == wanted.ActionType && move.Actor && wanted.Actor &&
               move.Actor->IsSameCard(*wanted.Actor);
    });
}

// Tries every sequence of attacks and evolutions until the end of the turn. Each step works on its own copy.
class FullSimulationAI final : public IBattleSimulationAI {
public:
    explicit FullSimulationAI(AIContext& ai) : ai_(ai) {}
    void Simulate(const AIFieldState& original, bool doesUseEvo, std::span<const PlayPtnWithToken> patterns,
                  const SimulationAdditionalActionInfoSet* set) override {
        AIPlansAfter plans(patterns, *original);
        // Without patterns plans_ stays null, and UpdateBestRecord then subtracts the enemy's
        // threat instead of adding the value of later plays.
        plans_ = patterns.empty() ? nullptr : &plans;
        doesUseEvo_ = doesUseEvo;
        ai_.IsInVirutalSimulation = ai_.IsFullSimulation = true;
        Step(original, GetAllMovesForFullSimulation(*original, doesUseEvo, set), set, 0);
        ai_.IsFullSimulation = false;
        // plans is a local object, so the pointer to it must not outlive this call.
        plans_ = nullptr;
        // The flag makes the open steps return early, so Result is incomplete at this point and is
        // replaced as a whole.
        if (isOverComplexity_) {
            auto const simpler = MakeBestInPlayMoveAI(ai_);
            simpler->Simulate(original, doesUseEvo, patterns, set);
            Result = std::move(simpler->Result);
            FirstAction = simpler->FirstAction;
        } else if (!Result.ActionSequence.empty())
            FirstAction = OnCopy(Result.ActionSequence.front(), *original);
        ai_.IsInVirutalSimulation = false;
    }

private:
    bool Stops() const { return isOverComplexity_ || ai_.IsTimeUp() || ai_.IsBattleEnd(); }

    void Step(const AIFieldState& field, const AIActions& moves, const SimulationAdditionalActionInfoSet* set,
              std::size_t depth) {
        if (Stops()) return;
        if (moves.size() > FULL_SIMULATION_MOVE_COUNT_TURESHOLD) {
            isOverComplexity_ = true;
            return;
        }
        auto const* const forced = set && set->ForceEvoAction ? &*set->ForceEvoAction : nullptr;
        // The forced evolution is neither done on this path nor on offer here, so the branch is
        // cut.
        if (forced && !Contains(sequence_, *forced) && !Contains(moves, *forced)) return;
        std::vector<std::uint64_t> seen;
        for (auto const& move : moves) {
            auto const hash = move.GetHash();  // equal moves are only tried once
            if (std::find(seen.begin(), seen.end(), hash) != seen.end()) continue;
            auto const& copy = CopyFor(depth, field);
            // The moves point at cards of the parent field, so the action is shifted onto the copy
            // before Run changes that copy.
            sequence_.push_back(OnCopy(move, *copy));
            Run(copy, set, forced, depth);
            sequence_.pop_back();
            if (Stops()) return;
            if (move.ActionType != AIOperationType::TURNEND) seen.push_back(hash);
        }
    }
    // Moves at the same depth overwrite the same state, which saves allocations. The unique_ptr
    // keeps a state at its address when fields_ grows, so references held by outer steps stay
    // valid.
    AIFieldState& CopyFor(std::size_t depth, const AIFieldState& field) {
        if (depth == fields_.size())
            fields_.push_back(std::make_unique<AIFieldState>(field));
        else
            fields_[depth]->Assign(field);
        return *fields_[depth];
    }
    void Run(const AIFieldState& state, const SimulationAdditionalActionInfoSet* set, const AIVirtualActionInfo* forced,
             std::size_t depth) {
        auto& field = *state;
        auto& action = sequence_.back();
        if (action.ActionType == AIOperationType::TURNEND) {
            int open = 0;
            if (plans_)
                open = plans_->OpenCount(field);
            else
                OnAfterExecuteAttackCommon(field, true);
            UpdateBestRecord(state, plans_, open, forced);
            return;
        }
        Execute(field, action);
        if (sequence_.size() == 1) ApplyMoveFirstBonus(field, action);
        if (ai_.IsTimeUp()) return;
        // No later play matters once a leader is dead, so the state is rated without plans and the
        // branch ends.
        if (field.EnemyClass->IsDead || field.AllyClass->IsDead) {
            UpdateBestRecord(state, nullptr, 0, forced);
            return;
        }
        SimulationAdditionalActionInfoSet next;
        if (set) next = *set;
        // The forced evolution is no longer asked for after an evolution. Only the local copy
        // changes, so sibling branches keep their demand.
        if (action.ActionType == AIOperationType::EVOLVE) next.ForceEvoAction = {};
        Step(state, GetAllMovesForFullSimulation(field, doesUseEvo_, set ? &next : nullptr), set ? &next : nullptr,
             depth + 1);
    }
    void Execute(AIVirtualField& field, AIVirtualActionInfo& action) {
        AISituationInfo situation(action);
        switch (action.ActionType) {
            case AIOperationType::ATTACK:
                Attack(situation, field);
                if (situation.IsAttackSuccessed && action.Actor->Tags.HasTag(AIPlayTagType::PuppetAttack)) {
                    AIActions none;
                    ExecutePuppetAttack(situation, field, none, 0);
                }
                // Both results go back into the action in sequence_, because situation is a
                // separate object. CalculateOneOnOneBothDeadBonus reads IsBreakTarget from there.
                action.IsAttackSuccessed = situation.IsAttackSuccessed;
                action.IsBreakTarget = action.AttackTarget->IsDead;
                return;
            case AIOperationType::EVOLVE:
                if (action.Actor->IsDead || action.Actor->IsEvolution) return;
                action.Actor->IsUseEvo = true;
                ManualEvolve(situation, field);
                // AddEvolutions offers no evolution on this field or its copies once this is set.
                field.EvoUsedCard = action.Actor;
                return;
            case AIOperationType::PLAY:
                PlayCard(situation, field, CreatePlaySimulationInfo(*situation.Actor, &situation, field));
                return;
            default:
                return;
        }
    }
    void UpdateBestRecord(const AIFieldState& state, const AIPlansAfter* plans, int openCount,
                          const AIVirtualActionInfo* forced) {
        if (forced && !Contains(sequence_, *forced)) return;
        auto& field = *state;
        float const selfTurn = field.EvaluateField();
        float score = selfTurn;
        AIPatternAfterSimulation after{0, nullptr, 2147483647};
        if (plans) {
            after =
                EvaluateLegalPlayPtnAfterSimulation(field, sequence_, plans->Patterns, openCount, plans->DefaultHashes);
            score = score + CalculateOneOnOneBothDeadBonus(sequence_) + after.Value;
        } else if (!field.EnemyClass->IsDead)
            score -= field.EvaluateThreaten();
        // Each unit of ActionLength costs 0.001, so the shorter turn wins between otherwise equal
        // boards: lengths 3 and 5 lose 0.003 and 0.005.
        score += -0.001f * float(field.ActionLength) + CalculateMoveFirstBonusValue(sequence_);

        if (!IsBetter(field, score, selfTurn, plans, after.BestFirstDeadActionIndex)) return;
        // Keep copies the state, because later branches overwrite it.
        Result.Keep(state, sequence_, score, selfTurn);
        bestMoveCount_ = field.ActionLength;
        if (!plans) return;
        bestFirstDeadIndex_ = after.BestFirstDeadActionIndex;
        BestPlayPtnWithToken = after.Best;
    }
    // The first state with a dead enemy leader replaces a best state without one, whatever its
    // score. Between two such states the shorter turn wins, so length 3 beats length 4 even at a
    // lower score, and the score decides at equal length. While the enemy leader lives, the score
    // decides; ties go to the lower first-dead index with plans, or to the higher value at the end
    // of the own turn without them.
    bool IsBetter(AIVirtualField& field, float score, float selfTurn, const AIPlansAfter* plans, int firstDead) const {
        bool const isLarger = IsLargerThan(score, Result.MaxFieldValue);
        if (field.EnemyClass->IsDead) {
            if (!Result.BestResultField || !(*Result.BestResultField)->EnemyClass->IsDead) return true;
            return field.ActionLength < bestMoveCount_ || (field.ActionLength == bestMoveCount_ && isLarger);
        }
        return isLarger ||
               (IsSameValue(score, Result.MaxFieldValue) &&
                (plans ? firstDead < bestFirstDeadIndex_ : IsLargerThan(selfTurn, Result.MaxFieldValueAtSelfTurnEnd)));
    }

    AIContext& ai_;
    const AIPlansAfter* plans_ = nullptr;
    bool doesUseEvo_ = false, isOverComplexity_ = false;
    int bestMoveCount_ = 2147483647, bestFirstDeadIndex_ = 2147483647;
    AIActions sequence_;  // the cards of each action are in that step's copy
    std::vector<std::unique_ptr<AIFieldState>> fields_;
};
}  // namespace
std::unique_ptr<IBattleSimulationAI> MakeFullSimulationAI(AIContext& ai) {
    return std::make_unique<FullSimulationAI>(ai);
}
}  // namespace battle::ai
