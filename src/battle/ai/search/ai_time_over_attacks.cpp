/*
 * Simulates a limited set of attack plans and gathers the outcome of all runs in one `Result`.
 * `Simulate` sorts attackers and targets once, then lets `TryTargets` run that attacker order
 * against several target lists, first without an evolution and then with ally cards as evolution
 * candidates. After the last run it takes the first action and the play pattern from the best
 * field. Attackers, targets and evolutions are positions in the original field's card lists, so
 * those lists must keep their order meanwhile.
 */
#include "battle/ai/search/ai_simulation.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
namespace {
// Only attacks, in one good order. Used if the other searches took too long.
class AITimeOverAttackSimulator final : public IBattleSimulationAI {
public:
    explicit AITimeOverAttackSimulator(AIContext& ai) : ai_(ai) {}
    void Simulate(const AIFieldState& original, bool doesUseEvo, std::span<const PlayPtnWithToken> patterns,
                  const SimulationAdditionalActionInfoSet* set) override {
        // Cleared only after the result has been read; a return added in between would leave the
        // AI marked as simulating.
        ai_.IsInVirutalSimulation = true;
        AIPlansAfter const plans(patterns, *original);
        AIRuleBaseBattleSimulator simulator(ai_, !patterns.empty(), true);
        auto& field = *original;
        auto const attackers = SortByOneAttackBreak(field);
        auto const targets = GetSortedAttackTargetIndexList(field);
        // 3 ally cards in play give the values -1, 0, 1 and 2, where -1 stands for no evolution.
        // If `set` forces an evolution, only -1 is left.
        int const evolutions = doesUseEvo && !(set && set->ForceEvoAction) ? field.AllyInplayCards.Count() : 0;
        for (int evo = -1; evo < evolutions; ++evo)
            if (IsValuableEvoIndex(evo, field)) TryTargets(simulator, original, attackers, evo, targets, set);
        if (Result.BestResultField) {
            auto& best = **Result.BestResultField;
            if (auto const* first = GetFirstActionInfo(Result.ActionSequence, best, best.BestPlayPtn))
                FirstAction = OnCopy(*first, *original);
            // Starts at the open count, capped at the last index, and steps down to the nearest
            // pattern with a `Record`: a count of 3 with 2 patterns tries 1, then 0. Without
            // patterns, `i` starts below 0 and nothing is chosen.
            for (int i = std::min(plans.OpenCount(best), int(patterns.size()) - 1); i >= 0 && !BestPlayPtnWithToken;
                 --i)
                if (patterns[std::size_t(i)].Record) BestPlayPtnWithToken = &patterns[std::size_t(i)];
        }
        ai_.IsInVirutalSimulation = false;
    }

private:
    void TryTargets(AIRuleBaseBattleSimulator& simulator, const AIFieldState& original,
                    const std::vector<int>& attackers, int evo, const std::vector<int>& sorted,
                    const SimulationAdditionalActionInfoSet* set) {
        auto& field = *original;
        simulator.RunSequence(original, {attackers, {}, evo, false}, set, Result);
        // The run without targets has just been done, so its hash is entered here and an empty
        // target list isn't simulated again.
        std::vector<std::uint64_t> seen{CalculateTargetSequenceHash({}, field)};
        for (int n = int(sorted.size()); n > 0 && !ai_.IsBattleEnd(); --n)
            for (int const mask : GetPatternGroup(n)) {
                auto targets = GetEnemyTargets(field, sorted, mask);
                // Taken before the break bonus sort, so duplicates are recognised by the order
                // that `GetEnemyTargets` gives.
                auto const hash = CalculateTargetSequenceHash(targets, field);
                if (std::find(seen.begin(), seen.end(), hash) != seen.end()) continue;
                SortEnemyTargetByBreakBonus(field, targets);
                if (!IsValidEnemyTargetIndexes(field, targets)) return;
                simulator.RunSequence(original, {attackers, targets, evo, false}, set, Result);
                seen.push_back(hash);
            }
    }
    static std::vector<int> GetSortedAttackerIndexList(AIVirtualField& field) {
        std::vector<int> order;
        std::vector<bool> canHitLeader;
        for (int i = 0; i < field.AllyInplayCards.Count(); ++i) {
            auto& card = field.AllyInplayCards[i];
            // Non-units get an entry too, because the sort below looks up this list by field
            // position.
            canHitLeader.push_back(card.IsUnit && IsAttackPossible(field, card, *field.EnemyClass));
            if (card.IsUnit) order.push_back(i);
        }
        std::stable_sort(order.begin(), order.end(), [&](int a, int b) {
            auto const &one = field.AllyInplayCards[a], &other = field.AllyInplayCards[b];
            if (one.Attack() != other.Attack()) return one.Attack() < other.Attack();
            if (canHitLeader[std::size_t(a)] != canHitLeader[std::size_t(b)]) return !canHitLeader[std::size_t(a)];
            return one.Life() < other.Life();
        });
        return order;
    }
    static std::vector<int> SortByOneAttackBreak(AIVirtualField& field) {
        auto order = GetSortedAttackerIndexList(field);
        if (field.EnemyInplayCards.Empty()) return order;
        // The first enemy unit that this attacker would destroy in one attack decides: 0 if it
        // should break first, 2 if last, otherwise 1. Attackers that destroy nothing also get 2.
        // With attack 3 against an ordinary unit that would take 3 and has 3 life, the group is 1.
        auto const group = [&](int at) {
            int const attack = field.AllyInplayCards[at].Attack();
            for (auto& target : field.EnemyInplayCards)
                if (target.IsUnit && target.SimulateDamageAmount(attack, AIDamageBy::Attack) >= target.Life())
                    return IsBreakFirst(target, field.BestPlayPtn) ? 0 : IsBreakLast(target, field.BestPlayPtn) ? 2 : 1;
            return 2;
        };
        // The sort must be stable: within a group, the order by attack, leader access and life has
        // to survive.
        std::stable_sort(order.begin(), order.end(), [&](int a, int b) { return group(a) < group(b); });
        return order;
    }
    static std::vector<int> GetSortedAttackTargetIndexList(AIVirtualField& field) {
        std::vector<int> order;
        for (int i = 0; i < field.EnemyInplayCards.Count(); ++i)
            if (field.EnemyInplayCards[i].IsUnit) order.push_back(i);
        // Guards come first, then lower life, then higher attack: a 1/5 guard goes before a 4/2
        // without guard.
        std::stable_sort(order.begin(), order.end(), [&](int a, int b) {
            auto const &one = field.EnemyInplayCards[a], &other = field.EnemyInplayCards[b];
            if (one.IsGuard != other.IsGuard) return one.IsGuard;
            return one.Life() != other.Life() ? one.Life() < other.Life() : one.Attack() > other.Attack();
        });
        return order;
    }
    AIContext& ai_;
};
}  // namespace
std::unique_ptr<IBattleSimulationAI> MakeTimeOverAttackSimulator(AIContext& ai) {
    return std::make_unique<AITimeOverAttackSimulator>(ai);
}
}  // namespace battle::ai
