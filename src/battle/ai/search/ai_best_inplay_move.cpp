/*
 * Searches for a good turn by fixing three choices up front: the enemy followers to destroy, the
 * ally that evolves and the order of the attackers. RunAllBreakPattern walks through the target
 * sets and hands them to RunOnePattern, which lets the simulator play the evolutions and attack
 * orders and collect the best in Result. The simulator is a local object of Simulate, so the
 * private search methods work only while Simulate runs. At the end the first action of the best
 * sequence becomes FirstAction.
 */
#include <numeric>

#include "battle/ai/search/ai_simulation.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
namespace {
template <class Fits>
std::vector<int> PositionsOf(const AICards& cards, Fits&& fits) {
    std::vector<int> positions;
    for (int i = 0; i < cards.Count(); ++i)
        if (fits(cards[i])) positions.push_back(i);
    return positions;
}

// Tries which enemy followers to destroy, which ally evolves, and in which order to attack. Each combination is
// simulated once.
class BestInPlayMoveAI final : public IBattleSimulationAI {
public:
    explicit BestInPlayMoveAI(AIContext& ai) : ai_(ai) {}
    void Simulate(const AIFieldState& original, bool doesUseEvo, std::span<const PlayPtnWithToken> patterns,
                  const SimulationAdditionalActionInfoSet* set) override {
        ai_.IsInVirutalSimulation = true;
        AIRuleBaseBattleSimulator simulator(ai_, !patterns.empty(), false);
        simulator_ = &simulator;
        set_ = set;
        original_ = &original;
        doesUseEvo_ = doesUseEvo;
        RunAllBreakPattern();
        simulator_ = nullptr;
        // The actions in Result point at cards of the best result's field, so the first one is
        // moved onto the original field before it is handed out.
        if (Result.BestResultField && !Result.ActionSequence.empty()) {
            auto& best = **Result.BestResultField;
            if (auto const* first = GetFirstActionInfo(Result.ActionSequence, best, best.BestPlayPtn))
                FirstAction = OnCopy(*first, *original);
        }
        ai_.IsInVirutalSimulation = false;
    }

private:
    bool Stops() const { return ai_.IsBattleEnd() || ai_.IsTimeUp(); }
    void RunAllBreakPattern() {
        auto& field = **original_;
        auto const followers = PositionsOf(field.EnemyInplayCards, [](auto& card) { return card.IsUnit; });
        // The positions come out in ascending order, which next_permutation needs in RunOnePattern
        // to reach every order.
        attackers_ = PositionsOf(field.AllyInplayCards,
                                 [](auto& card) { return card.IsUnit && !card.IsDead && card.AttackableCount > 0; });
        // The empty target set goes first, so turns without a planned kill are tried even when the
        // enemy has no followers.
        RunOnePattern({});
        std::vector<std::uint64_t> seen;
        // Large sets come first, so the smaller ones are what is dropped when time runs out.
        for (int size = int(followers.size()); size > 0; --size)
            for (int const mask : GetPatternGroup(size)) {
                if (Stops()) return;
                auto targets = GetEnemyTargets(field, followers, mask);
                auto const hash = CalculateTargetSequenceHash(targets, field);
                if (std::find(seen.begin(), seen.end(), hash) != seen.end()) continue;
                bool const isSupposedBest = IsExactlyTheValuable(field, targets);
                SortEnemyTargetByBreakBonus(field, targets);
                // The search ends early only if the set holds exactly the enemies with a positive
                // Value and the run succeeded with it.
                if (RunOnePattern(targets) && isSupposedBest) return;
                seen.push_back(hash);
            }
    }
    // With Values 3, 0 and 2 only the targets {0, 2} pass: {0} leaves out a valuable enemy and {0,
    // 1, 2} adds a worthless one.
    static bool IsExactlyTheValuable(AIVirtualField& field, const std::vector<int>& targets) {
        for (int i = 0; i < field.EnemyInplayCards.Count(); ++i) {
            bool const isTarget = std::find(targets.begin(), targets.end(), i) != targets.end();
            if (isTarget != (field.EnemyInplayCards[i].Value > 0)) return false;
        }
        return true;
    }
    // Returns true if this is the new best result and all targets were destroyed.
    bool RunOnePattern(const std::vector<int>& targets) {
        auto& field = **original_;
        if (!IsValidEnemyTargetIndexes(field, targets)) return false;
        bool isBroken = false;
        // The index -1 stands for no evolution, and it is the only pass when doesUseEvo_ is false.
        for (int evo = -1; evo < (doesUseEvo_ ? field.AllyInplayCards.Count() : 0); ++evo) {
            if (!IsValuableEvoIndex(evo, field)) continue;
            std::vector<std::uint64_t> seen;
            auto order = attackers_;
            do {
                if (ai_.IsTimeUp()) return isBroken;
                auto const hash = CalculateAttackSequenceHash(order, field);
                // Here continue jumps to the loop condition, so next_permutation still moves on.
                // With attackers {0, 2} the orders are {0, 2} and {2, 0}.
                if (std::find(seen.begin(), seen.end(), hash) != seen.end()) continue;
                seen.push_back(hash);
                // RunSequence stands left of the || so that it still runs after an earlier order
                // has succeeded.
                isBroken = simulator_->RunSequence(*original_, {order, targets, evo, true}, set_, Result) || isBroken;
            } while (std::next_permutation(order.begin(), order.end()));
        }
        return isBroken;
    }

    AIContext& ai_;
    AIRuleBaseBattleSimulator* simulator_ = nullptr;
    const SimulationAdditionalActionInfoSet* set_ = nullptr;
    const AIFieldState* original_ = nullptr;
    bool doesUseEvo_ = false;
    std::vector<int> attackers_;
};
}  // namespace
std::unique_ptr<IBattleSimulationAI> MakeBestInPlayMoveAI(AIContext& ai) {
    return std::make_unique<BestInPlayMoveAI>(ai);
}
}  // namespace battle::ai
